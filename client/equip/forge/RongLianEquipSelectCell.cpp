/*
 * Draws one piece of the smelting list and turns presses into changes of the shared selection.
 * Press hands the piece to Follow, and Pressed then tells taps, holds and drags apart. The
 * selection is the truth and `selectbool` only a copy for drawing, renewed whenever the cell is
 * shown again or `RongLianEquipChange` arrives. Rows are used again for other pieces, so Create
 * has to reset whatever belonged to the last one.
 */
#include "client/equip/forge/RongLianEquipSelectCell.h"

#include "client/config/StaticEquipPool.h"
#include "client/core/constants/GameEventTypeDefine.h"
#include "client/core/forms/AITool.h"
#include "client/equip/EquipLook.h"
#include "client/equip/popups/EquipInfoOnePanel.h"
#include "client/model/DataPool.h"
#include "client/model/EquipVo.h"
#include "client/model/UIDataModel.h"
#include "client/prelude.h"
#include "client/ui/lists/EndlessScrollView.h"

namespace {
// Fetched at each use, since RongLianEquip replaces the list as a whole.
RefList<EquipVo> Selection() { return Data().uiData->rongLianSelectEquips; }
}

void RongLianEquipSelectCell::OnCreate() {
    Listener::Of(GetNode())->onPress = Bind(this, &RongLianEquipSelectCell::Press);
    listening.Add(GameEventTypeDefine::RongLianEquipChange, Bind(this, &RongLianEquipSelectCell::Show));
    listening.Add(GameEventTypeDefine::ShowRongLianEft, Bind(this, &RongLianEquipSelectCell::ShowEft));
}

void RongLianEquipSelectCell::Create(Ref<EquipVo> vo, Ref<EndlessScrollView> scroller) {
    if (fire) fire->Destroy();
    fire = nullptr;
    equipVo = vo;
    this->scroller = scroller;
    Show({});
}

void RongLianEquipSelectCell::Show(Value) {
    staticEquipVo = EquipLook::RowOf(equipVo);
    bool locked = equipVo && equipVo->suo;
    // A piece locked meanwhile leaves the selection. This must come before ShowMark, which reads
    // it.
    if (locked) Selection()->Remove(equipVo);
    ShowMark();
    suo->Active(locked);
    EquipLook::ShowIcon(skillIcon, staticEquipVo);
    EquipLook::ShowGrade(txtLevel, staticEquipVo);
    EquipLook::ShowRebirth(imgZhuanSheng, staticEquipVo);
    txtQiangHua->SetText(EquipLook::StrengthText(equipVo));
    txtName->SetText(staticEquipVo ? staticEquipVo->name : "");
    // The name's colour and the frame both need a row, so an empty cell ends here.
    if (!staticEquipVo) return bg->SpriteName("img_public_wpkbai");
    txtName->TextColor(AITool::GetRareColor(staticEquipVo->color));
    EquipLook::ShowFrame(bg, staticEquipVo);
}

void RongLianEquipSelectCell::ShowMark() {
    selectbool = equipVo && Selection()->Contains(equipVo);
    selectImg->Active(selectbool);
}

void RongLianEquipSelectCell::Press(Ref<Node>, bool down) {
    if (equipVo) Follow(down, equipVo, Bind(this, &RongLianEquipSelectCell::Pressed));
}

void RongLianEquipSelectCell::Pressed(Value piece) {
    Ref<EquipVo> pressed = piece.IsNone() ? equipVo : piece.As<EquipVo>();
    const Touch touch = Touched();
    if (!pressed || touch == Touch::Drag) return;
    if (touch == Touch::Hold) return OpenCard(pressed);
    // If the cell still shows the piece, its own mark is all that has to change. Otherwise the
    // event below reaches whichever cell shows it now.
    if (pressed == equipVo && GetNode()->ActiveInTree()) return ClickBtn();
    Toggle(pressed);
    Events().CallEvent(GameEventTypeDefine::RongLianEquipChange, {});
}

void RongLianEquipSelectCell::ClickBtn() {
    if (!equipVo) return;
    Toggle(equipVo);
    ShowMark();
}

void RongLianEquipSelectCell::Toggle(Ref<EquipVo> piece) {
    // Remove tells whether the piece was selected, so a second tap ends here. Only a piece that
    // was not selected is tested for its lock.
    if (Selection()->Remove(piece)) return;
    if (piece->suo) OpenCard(piece);
    else Selection()->Add(piece);
}

void RongLianEquipSelectCell::OpenCard(Ref<EquipVo> piece) {
    if (auto card = Panels().Open<EquipInfoOnePanel>()) card->Create(nullptr, piece, false);
}

void RongLianEquipSelectCell::ShowEft(Value) {
    // Only marked pieces on show burn. The colour picks the effect: colour 4 loads the one ending
    // in "_4".
    if (selectbool && staticEquipVo && GetNode()->ActiveInTree())
        fire =
            Make("Effects/RongLian/ZhuangBei_RongLian_" + Number::ToText(staticEquipVo->color), GetNode(), {50, -50});
}
