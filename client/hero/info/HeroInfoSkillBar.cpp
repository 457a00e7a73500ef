/*
 * Fills one skill line, either from a table row or from a text, and bl2 tells Show which of the
 * two it is.
 */
#include "client/hero/info/HeroInfoSkillBar.h"

#include "client/config/StaticSkillPool.h"
#include "client/core/resources/ResourceManager.h"
#include "client/hero/SkillDefine.h"

void HeroInfoSkillBar::Create(Ref<StaticSkillVo> skill) {
    skillVo = skill;
    bl2 = false;
    Show();
}

void HeroInfoSkillBar::CreateInfo(std::string info) {
    std::vector<std::string> fields = Text::Split(info, "|");
    // Filled apart from skillVo, so that a text with too few fields or a bad number leaves the
    // line as it was. Fields after the fourth are ignored.
    Ref<StaticSkillVo> skill = New<StaticSkillVo>();
    if (fields.size() < 4 || !Number::TryInt(fields[3], skill->chufaType))
        return Log::Error("\"" + info + "\" does not describe a skill");
    skill->icon = fields[0];
    skill->skillName = fields[1];
    skill->desc = fields[2];
    skillVo = skill;
    bl2 = true;
    Show();
}

void HeroInfoSkillBar::Show() {
    if (!skillVo) return;
    skillIcon->SetPicture(ResourceManager::instance->GetSkillIcon(skillVo->icon));
    txtName->SetText(skillVo->skillName);
    txtDesc->SetText(bl2 ? skillVo->desc : SkillDefine::GetSkillDesc(skillVo, 1, 0));
    imgBeidong->Active(false);
}
