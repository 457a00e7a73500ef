/*
 * Picks the icons and signs that the skill and talent views share. The sign depends on two things,
 * whether the skill is active or passive and which talent page it belongs to. ShowSkillMark finds
 * the page through the talent table, while ShowTalentMark is told it; both leave the choice to
 * ShowMark.
 */
#include "client/collection/skills/SkillLook.h"

#include "client/collection/skills/SkillRules.h"
#include "client/collection/talents/Talents.h"
#include "client/config/StaticDataPool.h"
#include "client/config/StaticSkillPool.h"
#include "client/config/StaticTianFuPool.h"
#include "client/core/resources/ResourceManager.h"
#include "client/prelude.h"

namespace {
/// By talent page.
struct Marks {
    // Indexed by page minus Talents::Might, so each array needs its entries in page order from
    // Might to Support.
    const char* active[3];
    const char* passive[3];
};
constexpr Marks skillMarks{{"jineng (1)", "jineng (24)", "jineng (20)"}, {"jineng (22)", "jineng (23)", "jineng (21)"}};
constexpr Marks talentMarks{{"tianfu (20)", "tianfu (21)", "tianfu (2)"}, {"tianfu (12)", "tianfu (13)", "tianfu (4)"}};

void ShowMark(const Ref<Sprite>& mark, const Marks& marks, int trigger, int page) {
    bool active = trigger == SkillRules::Active;
    // The page is checked before it serves as an index. Kinds other than active and passive have
    // no sign.
    bool shown = (active || trigger == SkillRules::Passive) && page >= Talents::Might && page <= Talents::Support;
    mark->GetNode()->Active(shown);
    if (shown) mark->SpriteName((active ? marks.active : marks.passive)[page - Talents::Might]);
}
}

std::string SkillLook::PageSuffix(int talentType) {
    // Might has no suffix, so Icon goes straight to the plain picture for it.
    return talentType == Talents::Magic ? "_1" : talentType == Talents::Support ? "_2" : "";
}

Ref<Picture> SkillLook::Icon(std::string name, std::string suffix) {
    bool suffixed = !suffix.empty() && ResourceManager::instance->HasResource("PicRes/skillIcon/" + name + suffix);
    return ResourceManager::instance->GetSkillIcon(suffixed ? name + suffix : name);
}

void SkillLook::ShowSkillMark(Ref<Sprite> mark, Ref<StaticSkillVo> skill) {
    Ref<StaticHeroTianFuVo> talent = Tables().staticTianFuPool->GetStaticDataVoBySkillId(skill->templateId);
    ShowMark(mark, skillMarks, skill->chufaType, talent ? talent->type : 0);
}

void SkillLook::ShowTalentMark(Ref<Sprite> mark, Ref<StaticSkillVo> skill, int talentType) {
    // Without a skill the kind falls back to Basic, which ShowMark hides.
    ShowMark(mark, talentMarks, skill ? skill->chufaType : SkillRules::Basic, talentType);
}

void SkillLook::PlayLevelUp(Ref<Node> parent, Vector3 position) {
    Make("Effects/jinengSJ/shengjitexiao", parent, position);
}
