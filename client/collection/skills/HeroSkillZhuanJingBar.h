#pragma once

#include "client/core/OpenRequest.h"
#include "client/ui/lists/SelfScrollBar.h"

class HeroVo;
class SkillVo;
class StaticHeroVo;
class StaticZhuanSheng6Vo;

/// The mastery of `UIDataModel::nowHeroPanelHero`, raised like a skill.
class HeroSkillZhuanJingBar : public SelfScrollBar {
public:
    CHILD Ref<Label> txtName;
    CHILD Ref<Label> txtLevel;
    CHILD Ref<Label> txtDesc;
    CHILD Ref<Label> txtYingBi;
    CHILD Ref<Label> txtYiJian;
    CHILD Ref<Node> redpoint;
    CHILD Ref<Node> btnUp;
    CHILD Ref<Node> btnYiJian;
    CHILD Ref<Node> btnReset;
    Ref<SkillVo> skillVo;  // at level -1 until the mastery is active
    Ref<HeroVo> nowHeroVo;
    Ref<StaticZhuanSheng6Vo> staticZhuanSheng6Vo;
    Ref<StaticHeroVo> staticHeroVo;
    int maxPrice = 0;

    /// The data is a `SkillVo`.
    void Create(Value data) override;
    void Show();
    void BtnClick(Ref<Node> clicked) override;
    void LevelUp();
    void BtnYiJian();
    void OnStart() override;

private:
    bool IsMastered();
    /// The key of the text that says why the mastery cannot rise for this price; empty when it can.
    std::string Refusal(int price);
    void Raise(int operation);
    void OnSkillYiJian(Value templateId);
    void Reset(Value);

    OpenRequest oneKey;
};
