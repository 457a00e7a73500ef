#include "client/equip/cells/EquipCell.h"

#include "client/config/StaticEquipPool.h"
#include "client/core/forms/AITool.h"
#include "client/core/resources/ResourceManager.h"
#include "client/equip/EquipConfigInfoPanel.h"
#include "client/equip/EquipInfoOnePanel.h"
#include "client/equip/EquipInfoTwoPanel.h"
#include "client/model/EquipVo.h"
#include "client/model/HeroVo.h"
#include "client/prelude.h"
#include "client/ui/effects/FlyEffect.h"

namespace {
constexpr float FlySeconds = 0.5f;
}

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

    skillIcon->SetPicture(ResourceManager::instance->GetEquipIcon(staticEquipVo->icon));
    txtName->SetText("");
    txtLevel->SetText("+" + std::to_string(equipVo->strengLevel));
    zhuangdeng->GetNode()->Active(true);
    zhuangdeng->SetText("R." + std::to_string(staticEquipVo->zhuangdeng));
    fly = equipVo->GetWareHeroIndex() != 0;
    bg->GetNode()->Active(true);
    bg->SpriteName(AITool::GetEquipColorBg(staticEquipVo));
    bg->MakePixelPerfect();
    imgStrengSuo->Active(equipVo->strengSuo);

    int rebirths = staticEquipVo->zhuanshen;
    imgZhuanSheng->GetNode()->Active(rebirths != 0);
    if (rebirths == 0) return;
    imgZhuanSheng->SetPicture(ResourceManager::instance->GetPicRes("ZhuanSheng/ZSD" + std::to_string(rebirths)));
    imgZhuanSheng->MakePixelPerfect();
}

void EquipCell::ShowEmpty() {
    skillIcon->SetPicture(ResourceManager::instance->GetPicRes("kong"));
    txtName->SetText("");
    txtLevel->SetText("");
    for (const Ref<Node>& part : {zhuangdeng->GetNode(), bg->GetNode(), imgStrengSuo, imgZhuanSheng->GetNode()})
        part->Active(false);
    fly = false;
}

void EquipCell::ShowFly() {
    Ref<Node> open = fly ? Panels().GetPanelById(PANEL_ID::EquipConfigInfoPanel) : nullptr;
    if (!open) return;
    Ref<EquipConfigInfoPanel> editor = open->Get<EquipConfigInfoPanel>();
    Make<FlyEffect>(editor->topPanel)
        ->Create(skillIcon->GetPicture(), FlySeconds, skillIcon->GetNode()->WorldPosition(),
                 editor->groupHero->WorldPosition());
}

void EquipCell::MarkSeen() {
    if (equipVo) equipVo->newEquip = false;
    groupNew->Active(false);
}

void EquipCell::OpenCard(Ref<HeroVo> hero) {
    if (!equipVo) return;
    MarkSeen();
    if (!staticEquipVo) return Log::Error("the equipment table has no row " + std::to_string(equipVo->equipTemlateId));
    if (Ref<EquipVo> worn = hero ? hero->GetEquip(staticEquipVo->wareType) : nullptr) {
        if (auto both = Panels().Open<EquipInfoTwoPanel>(PANEL_ID::EquipInfoTwoPanel))
            both->Create(hero, worn, equipVo);
    } else if (auto one = Panels().Open<EquipInfoOnePanel>(PANEL_ID::EquipInfoOnePanel)) {
        one->Create(hero, equipVo, false);
    }
}
