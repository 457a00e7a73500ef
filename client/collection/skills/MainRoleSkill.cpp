/*
 * Draws one skill slot and empties it on a tap. Create finds the skill id at the slot's place in
 * the hero's list for that kind, and Show draws the skill or a blank. A tap sends DOWN with the
 * skill and the place, and the next Show closes that request so that another can follow.
 */
#include "client/collection/skills/MainRoleSkill.h"

#include "client/collection/skills/SkillLook.h"
#include "client/collection/skills/SkillRules.h"
#include "client/config/StaticSkillPool.h"
#include "client/core/resources/ResourceManager.h"
#include "client/model/HeroVo.h"
#include "client/net/HeroPackets.h"
#include "client/prelude.h"
#include "client/ui/WidgetTool.h"

void MainRoleSkill::OnStart() { OnClick(Bind(this, &MainRoleSkill::ZhuangBei), GetNode()); }

void MainRoleSkill::Create(int kind, int slot, Ref<HeroVo> hero) {
    chufaType = kind;
    pos = slot;
    nowHeroVo = hero;
    Ref<List<int>> slots = SkillRules::SlotsFor(hero, kind);
    // A kind without a list, a place past its end and an id of 0 all mean an empty slot: with two
    // ids, slot 2 is empty.
    int skillId = slots && slot < slots->Count() ? slots->At(slot) : 0;
    skillVo = skillId > 0 ? hero->GetSkill(skillId) : nullptr;
    Show();
}

void MainRoleSkill::Show() {
    emptying.Close();
    Ref<StaticSkillVo> row = SkillRules::RowOf(skillVo);
    txtRate->GetNode()->Active(static_cast<bool>(row));
    txtName->SetText(row ? row->skillName : "");
    if (!row) {
        imgType->GetNode()->Active(false);
        return icon->SetPicture(WidgetTool::Blank());
    }
    icon->SetPicture(ResourceManager::instance->GetSkillIcon(row->icon));
    txtRate->SetText(std::to_string(SkillRules::CastRate(skillVo)) + "%");
    SkillLook::ShowSkillMark(imgType, row);
}

void MainRoleSkill::ZhuangBei(Ref<Node>) {
    // TryOpen stands last so that a tap on an empty slot does not open the request.
    if (skillVo && nowHeroVo->isMainRole && emptying.TryOpen())
        Send<SkillCostPacket>(nowHeroVo->index, skillVo->skillId, SkillCostPacket::DOWN, pos);
}
