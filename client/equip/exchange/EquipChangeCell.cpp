/*
 * Shows one piece of the selector and tells a tap from a hold. Press passes the piece to Follow
 * with OnPressed as the callback, and OnPressed acts on what Touched reports by then.
 */
#include "client/equip/exchange/EquipChangeCell.h"

#include "client/config/StaticEquipPool.h"
#include "client/equip/EquipLook.h"
#include "client/equip/popups/EquipInfoOnePanel.h"
#include "client/model/EquipVo.h"
#include "client/prelude.h"
#include "client/ui/lists/EndlessScrollView.h"

void EquipChangeCell::OnCreate() { Listener::Of(GetNode())->onPress = Bind(this, &EquipChangeCell::Press); }

void EquipChangeCell::Create(Ref<EquipVo> piece, Callback<void(Value)> func, Ref<EndlessScrollView> scroller) {
    equipVo = piece;
    this->func = func;
    this->scroller = scroller;
    Show();
}

void EquipChangeCell::Show() {
    // The look of an empty cell comes from the same calls, which then get no row.
    Ref<StaticEquipVo> row = EquipLook::RowOf(equipVo);
    EquipLook::ShowIcon(skillIcon, row);
    EquipLook::ShowFrame(bg, row);
    EquipLook::ShowGrade(txtRare, row);
    EquipLook::ShowRebirth(imgZhuanSheng, row);
    txtName->SetText(row ? row->name : "");
    txtLevel->SetText(EquipLook::StrengthText(equipVo));
}

void EquipChangeCell::Press(Ref<Node>, bool down) {
    if (equipVo) Follow(down, equipVo, Bind(this, &EquipChangeCell::OnPressed));
}

void EquipChangeCell::OnPressed(Value piece) {
    // The piece sent along goes first, since Create may have put another into the cell after the
    // press.
    Ref<EquipVo> pressed = piece.IsNone() ? equipVo : piece.As<EquipVo>();
    if (!pressed) return;
    const Touch touch = Touched();
    if (touch == Touch::Tap) return func(pressed);
    // Whatever is neither tap nor hold does nothing.
    if (touch != Touch::Hold) return;
    if (auto card = Panels().Open<EquipInfoOnePanel>()) card->Create(nullptr, pressed, false);
}
