/*
 * Draws one piece of equipment and opens its card. Create stores the piece and runs Show, which
 * also keeps the table row and whether a hero wears the piece. ShowFly and OpenCard work from
 * these kept values, so a change to the piece reaches them only after another Show.
 */
#include "client/equip/cells/EquipCell.h"

#include "client/config/StaticEquipPool.h"
#include "client/equip/EquipLook.h"
#include "client/equip/loadouts/EquipConfigInfoPanel.h"
#include "client/equip/popups/EquipInfoOnePanel.h"
#include "client/equip/popups/EquipInfoTwoPanel.h"
#include "client/model/EquipVo.h"
#include "client/model/HeroVo.h"
#include "client/prelude.h"
#include "client/ui/PanelId.h"

void EquipCell::Create(Ref<EquipVo> piece) {
    equipVo = piece;
    Show();
}

void EquipCell::Show() {
    groupNew->Active(equipVo && equipVo->newEquip);
    imgSuo->Active(equipVo && equipVo->suo);
    staticEquipVo = equipVo ? equipVo->GetTemplate() : nullptr;
    if (!equipVo) return ShowEmpty();
    if (!staticEquipVo) return;

    EquipLook::ShowIcon(skillIcon, staticEquipVo);
    txtName->SetText("");
    txtLevel->SetText(EquipLook::StrengthText(equipVo));
    EquipLook::ShowGrade(zhuangdeng, staticEquipVo);
    fly = equipVo->GetWareHeroIndex() != 0;
    EquipLook::ShowFrame(bg, staticEquipVo);
    imgStrengSuo->Active(equipVo->strengSuo);
    EquipLook::ShowRebirth(imgZhuanSheng, staticEquipVo);
}

void EquipCell::ShowEmpty() {
    EquipLook::ShowIcon(skillIcon, nullptr);
    txtName->SetText("");
    txtLevel->SetText("");
    // Show switches the strengthening lock by the piece's own flag, so a cell that is filled again
    // does not keep it hidden.
    for (const Ref<Node>& part : {zhuangdeng->GetNode(), bg->GetNode(), imgStrengSuo, imgZhuanSheng->GetNode()})
        part->Active(false);
    fly = false;
}

void EquipCell::ShowFly() {
    // Without a worn piece the panel is not even looked up, and without an open editor nothing
    // flies.
    Ref<Node> open = fly ? Panels().GetPanelById(PANEL_ID::EquipConfigInfoPanel) : nullptr;
    if (!open) return;
    Ref<EquipConfigInfoPanel> editor = open->Get<EquipConfigInfoPanel>();
    EquipLook::Fly(editor->topPanel, skillIcon->GetPicture(), skillIcon->GetNode()->WorldPosition(),
                   editor->groupHero->WorldPosition());
}

void EquipCell::MarkSeen() {
    if (equipVo) equipVo->newEquip = false;
    groupNew->Active(false);
}

void EquipCell::OpenCard(Ref<HeroVo> hero) {
    if (!equipVo) return;
    // Comes before the row check, so the mark goes even if the table lacks the piece.
    MarkSeen();
    if (!staticEquipVo) return Log::Error("the equipment table has no row " + std::to_string(equipVo->equipTemlateId));
    // No hero, or nothing worn in that place, leads to the single card.
    if (Ref<EquipVo> worn = hero ? hero->GetEquip(staticEquipVo->wareType) : nullptr) {
        if (auto both = Panels().Open<EquipInfoTwoPanel>()) both->Create(hero, worn, equipVo);
    } else if (auto one = Panels().Open<EquipInfoOnePanel>()) {
        one->Create(hero, equipVo, false);
    }
}
