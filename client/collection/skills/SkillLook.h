#pragma once

#include "engine/prelude.h"

class StaticSkillVo;

/// What the views of the main character's skills and talents draw alike.
class SkillLook {
public:
    /// What follows an icon's name in the colours of a talent page.
    static std::string PageSuffix(int talentType);
    /// The plain icon where there is none with that suffix.
    static Ref<Picture> Icon(std::string name, std::string suffix);
    /// The sign of the talent page that a skill comes from; hidden for a skill that has none.
    static void ShowSkillMark(Ref<Sprite> mark, Ref<StaticSkillVo> skill);
    /// The same for the talent screen, where the skill may be none.
    static void ShowTalentMark(Ref<Sprite> mark, Ref<StaticSkillVo> skill, int talentType);
    static void PlayLevelUp(Ref<Node> parent, Vector3 position);
};
