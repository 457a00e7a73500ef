/*
 * Draws the slots of a saved page and opens a popup for the piece that is clicked. ShowPage gives
 * each cell the first piece found for its slot, then decides on the lock, which depends on two
 * cells together. A cell without a template row counts as empty and shows the sign of its slot
 * instead of an icon.
 */
#include "client/equip/loadouts/EquipConfigBodyCell.h"

#include "client/config/StaticEquipPool.h"
#include "client/core/constants/EquipDefine.h"
#include "client/core/forms/AITool.h"
#include "client/equip/EquipLook.h"
#include "client/equip/EquipRules.h"
#include "client/equip/loadouts/EquipConfigInfoOnePanel.h"
#include "client/model/EquipSaveModel.h"
#include "client/model/EquipVo.h"
#include "client/prelude.h"

void EquipConfigBodyCell::ShowPage(RefList<EquipConfigBodyCell> cells, Ref<EquipSaveVo> page, bool editable) {
    // Slots count from 1 and cells from 0, so cell 0 gets slot 1.
    for (int i = 0; i < cells->Count(); ++i)
        cells->At(i)->Create(EquipRules::FirstInSlot(page->equips, i + 1), page, editable);
    // Has to follow the loop, because Create sets the `staticEquipVo` that is tested here. A
    // two-handed piece in ZHUSHOU locks FUSHOU; any other clears the lock.
    cells->At(EquipDefine::FUSHOU - 1)
        ->Lock(EquipRules::IsTwoHanded(cells->At(EquipDefine::ZHUSHOU - 1)->staticEquipVo));
}

void EquipConfigBodyCell::OnCreate() {
    OnClick(Bind(this, &EquipConfigBodyCell::ClickBtn), GetNode());
    Lock(false);
    // Looks like a repetition, but derives `colorStr` from the position set in the template.
    SetPos(pos);
    Show();
}

void EquipConfigBodyCell::SetPos(int position) {
    pos = position;
    // A position without a prefix leaves `colorStr` as it was.
    if (std::string prefix = EquipLook::SlotFramePrefix(pos); !prefix.empty()) colorStr = prefix;
}

void EquipConfigBodyCell::Create(Ref<EquipVo> piece, Ref<EquipSaveVo> page, bool showQiangHua) {
    equipVo = piece;
    saveVo = page;
    this->showQiangHua = showQiangHua;
    Show();
}

void EquipConfigBodyCell::Show() {
    staticEquipVo = EquipLook::RowOf(equipVo);
    bool empty = !staticEquipVo;
    txtWare->SpriteName(AITool::GetBodyWareSprite(pos));
    txtWare->GetNode()->Active(empty);
    if (di) di->Active(empty);
    skillIcon->GetNode()->Active(!empty);
    EquipLook::ShowIcon(skillIcon, staticEquipVo);
    txtName->SetText(empty ? "" : staticEquipVo->name + EquipLook::StrengthText(equipVo));
    EquipLook::ShowGrade(txtZhuangDeng, staticEquipVo);
    EquipLook::ShowRebirth(imgZhuanSheng, staticEquipVo);
    if (bg) ShowFrame();
}

void EquipConfigBodyCell::ShowFrame() {
    if (IfXie) EquipLook::ShowSlotFrame(bg, colorStr, staticEquipVo);
    else bg->SpriteName(staticEquipVo ? AITool::GetEquipColorBg(staticEquipVo) : "morendikang");
}

void EquipConfigBodyCell::Lock(bool locked) { suo->Active(locked); }

void EquipConfigBodyCell::ClickBtn(Ref<Node>) {
    if (!equipVo) return;
    Ref<EquipConfigInfoOnePanel> popup = Panels().Open<EquipConfigInfoOnePanel>();
    if (!popup) return;
    popup->Create(saveVo, equipVo);
    // `showQiangHua` holds what ShowPage got as `editable`; without it the popup's button is
    // hidden.
    if (!showQiangHua) popup->btnXieXia->Active(false);
}
