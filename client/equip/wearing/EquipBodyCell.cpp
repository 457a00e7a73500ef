/*
 * Draws one equipment slot of a hero and opens the right panel when it is tapped. SetPos gives the
 * slot and Create the piece and hero; Show then draws, comparing the new piece with what it
 * remembered from the last drawing. That comparison starts the flight to the loadout button when a
 * piece that belongs to a loadout leaves the slot. The red dot, the strengthening effect and the
 * lock overlay are handled beside it.
 */
#include "client/equip/wearing/EquipBodyCell.h"

#include "client/config/StaticEquipPool.h"
#include "client/config/StaticEquipStrengPool.h"
#include "client/core/constants/GameEventTypeDefine.h"
#include "client/core/forms/AITool.h"
#include "client/equip/EquipLook.h"
#include "client/equip/Strengthening.h"
#include "client/equip/cells/HeroEquipSelectPanel.h"
#include "client/equip/loadouts/EquipConfigTip.h"
#include "client/equip/popups/EquipInfoOnePanel.h"
#include "client/equip/wearing/HeroPanelEquipComponent.h"
#include "client/hero/HeroPanel.h"
#include "client/model/DataPool.h"
#include "client/model/EquipSaveModel.h"
#include "client/model/EquipVo.h"
#include "client/model/HeroModel.h"
#include "client/model/HeroVo.h"
#include "client/model/RoleVo.h"
#include "client/prelude.h"
#include "client/ui/PanelId.h"

#include <utility>

void EquipBodyCell::OnStart() {
    OnClick(Bind(this, &EquipBodyCell::ClickBtn), GetNode());
    listening.Add(GameEventTypeDefine::YiJianEquipUp, Bind(this, &EquipBodyCell::ShowEft));
}

void EquipBodyCell::Create(Ref<EquipVo> piece, Ref<HeroVo> hero, bool showFly) {
    equipVo = piece;
    nowHero = hero;
    ifShowFly = showFly;
    Show();
}

void EquipBodyCell::SetPos(int position) { pos = position; }

void EquipBodyCell::Show() {
    staticEquipVo = EquipLook::RowOf(equipVo);
    // A piece without a table row is drawn as an empty slot.
    Ref<EquipVo> piece = staticEquipVo ? equipVo : nullptr;
    int index = piece ? piece->index : 0;
    // Must come before the fields below are overwritten and the icon is redrawn, because the
    // flight uses the old piece's picture. If piece 7 was in a loadout and the slot is now empty,
    // the index goes from 7 to 0 and it flies; a redraw with 7 still in place does nothing.
    if (ifShowFly && !firstInit && ifEquipInConfig && !lastEquipSourse.empty() && index != lastIndex) FlyToLoadouts();
    firstInit = false;
    lastIndex = index;
    // Remembered for the next drawing, when the piece may already have left.
    ifEquipInConfig = piece && Data().equipSaveModel->HaveEquip(index);
    lastEquipSourse = piece ? staticEquipVo->icon : "";

    // A position without a sign keeps the sprite it has.
    if (std::string sign = AITool::GetBodyWareSprite(pos); !sign.empty()) txtWare->SpriteName(sign);
    txtWare->GetNode()->Active(!piece);
    skillIcon->GetNode()->Active(static_cast<bool>(piece));
    EquipLook::ShowIcon(skillIcon, staticEquipVo);
    txtName->SetText(piece ? staticEquipVo->name : "");
    txtLevel->SetText(EquipLook::StrengthText(piece));
    EquipLook::ShowGrade(txtZhuangDeng, staticEquipVo);
    EquipLook::ShowSlotFrame(bg, EquipLook::SlotFramePrefix(pos), staticEquipVo);
    EquipLook::ShowRebirth(imgZhuanSheng, staticEquipVo);
    UpdateRedPoint();
}

void EquipBodyCell::FlyToLoadouts() {
    Ref<Node> heroPanel = Panels().GetPanelById(PANEL_ID::HeroPanel);
    Ref<HeroPanelEquipComponent> tab = heroPanel ? heroPanel->Get<HeroPanel>()->equipComponent : nullptr;
    // The flight needs the hero panel's equipment tab for its layer and its target.
    if (!tab) return;
    EquipLook::Fly(tab->topPanel->GetNode(), skillIcon->GetPicture(), GetNode()->WorldPosition(),
                   tab->btnEquipConfig->WorldPosition());
    // Reading the flag also clears it, so one wearing or taking off brings the tip once, even if
    // several cells fly.
    if (std::exchange(HeroPanel::ifZhuangBeiClick, false)) tab->equipConfigTip->Create(Tr("diwupi0009"));
}

void EquipBodyCell::UpdateRedPoint() {
    Ref<StaticStrengPriceVo> price = equipVo ? Strengthening::NextPrice(equipVo) : nullptr;
    // The gold must exceed the price: with 500 gold and a price of 500 there is no dot. An empty
    // slot has no price, so the piece is not read further on.
    redPoint->Active(price && price->needGold < Data().roleVo->gold && !Strengthening::IsAtCap(equipVo) &&
                     !equipVo->strengSuo);
}

void EquipBodyCell::ShowEft(Value) {
    Ref<HeroVo> mainRole = Data().heroModel->GetMainRole();
    // Plays only on a piece below the main hero's level whose strengthening is not locked. At
    // level 30 for both, nothing plays.
    if (equipVo && mainRole && equipVo->strengLevel < mainRole->level && !equipVo->strengSuo)
        EquipLook::PlayStrengthening(GetNode());
}

void EquipBodyCell::Lock(bool locked) {
    // Cells without a lock picture ignore the call.
    if (!objFuShouSuo) return;
    objFuShouSuo->Active(locked);
    // The empty slot's sign makes way for the lock and returns only if no piece is worn.
    txtWare->GetNode()->Active(!locked && !equipVo);
}

void EquipBodyCell::ClickBtn(Ref<Node>) {
    if (equipVo) {
        if (auto card = Panels().Open<EquipInfoOnePanel>()) card->Create(nowHero, equipVo, false);
    } else if (objFuShouSuo && objFuShouSuo->Active()) {
        Tip(Tr("dishiwupi0036"));
        Tip(Tr("fenhang0335"));
    } else if (auto picker = Panels().Open<HeroEquipSelectPanel>()) {
        picker->Create(pos, nowHero, GetNode()->WorldPosition());
    }
}
