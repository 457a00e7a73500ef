#pragma once

#include "client/core/OpenRequest.h"
#include "engine/prelude.h"

class HeroVo;
class SkillVo;

/// One of the main character's skill slots. A tap empties it.
class MainRoleSkill : public Component {
public:
    CHILD Ref<Image> icon;
    CHILD Ref<Label> txtName;
    CHILD Ref<Label> txtRate;
    CHILD Ref<Sprite> imgType;
    int chufaType = 0;  // active or passive
    int pos = 0;
    Ref<SkillVo> skillVo;
    Ref<HeroVo> nowHeroVo;

    void Create(int chufaType, int pos, Ref<HeroVo> hero);
    void Show();
    void ZhuangBei(Ref<Node> clicked);
    void OnStart() override;

private:
    OpenRequest emptying;
};
