#pragma once

#include "engine/prelude.h"

class SelectGroup;
class StaticHeroVo;
class StaticSkillVo;

/// Three tabs with a hero's skills: his own, his artifact's and the one of his awakening.
class GroupSkillsComponent : public Component {
public:
    CHILD Ref<SelectGroup> selectGroup;
    CHILD Ref<Image> imgSkillIcon;
    CHILD Ref<Label> txtSkillName;
    CHILD Ref<Label> txtSkillDesc;
    Ref<StaticHeroVo> staticHeroVo;
    Ref<StaticSkillVo> mainSkill;
    Ref<StaticSkillVo> shenQiSkill;
    Ref<StaticSkillVo> jueXingSkill;
    int nowIndex = 0;

    void Create(Ref<StaticHeroVo> hero);
    void OnSelect(int index);
    void ShowView();

    void OnStart() override;
};
