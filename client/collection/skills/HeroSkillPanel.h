#pragma once

#include "client/ui/BasePanel.h"

class GuideTipPanel;
class HeroBeiDongSkillBar;
class HeroSkillBar;
class HeroSkillZhuanJingBar;
class HeroVo;
class NowHeroInfo;
class SkillVo;

/// A hero's skills. The second template adds the mastery.
class PANEL(HERO_JINENG_Panel, "UI/SkillPanel/HeroSkillPanel")
    PANEL(HERO_JINENG_PanelEx, "UI/SkillPanel/HeroSkillPanelEx") HeroSkillPanel : public BasePanel {
public:
    CHILD Ref<HeroSkillBar> zhudongSkill;
    CHILD Ref<HeroSkillBar> juexingSkill;
    CHILD Ref<HeroBeiDongSkillBar> beidongSkill0;
    CHILD Ref<HeroBeiDongSkillBar> beidongSkill1;
    CHILD_OR_NONE Ref<HeroSkillZhuanJingBar> zhuanjingSkill;
    CHILDREN(4) RefList<Widget> bars = NewList();  // main skill, awakening, and two that always show
    CHILD Ref<Node> btnBefore;
    CHILD Ref<Node> btnNext;
    CHILD_OR_NONE Ref<Node> btnYiJian;
    CHILD_OR_NONE Ref<Node> btnOpenZhuanJing;
    CHILD_OR_NONE Ref<Node> ptZhuanJing;
    CHILD_OR_NONE Ref<Label> txtLingQu;
    CHILD Ref<Label> txtAttackRate;
    Ref<Image> bgTexture;
    CHILD Ref<NowHeroInfo> nowHeroInfo;
    // The tips lead from raising a skill to the next hero and back, and at last out of the panel.
    CHILD_OR_NONE Ref<GuideTipPanel> guideTip96;
    CHILD_OR_NONE Ref<GuideTipPanel> guideTip97;
    CHILD_OR_NONE Ref<GuideTipPanel> guideTip101;
    CHILD_OR_NONE Ref<GuideTipPanel> guideTip102;
    CHILD_OR_NONE Ref<GuideTipPanel> guideTip103;
    CHILD_OR_NONE Ref<GuideTipPanel> guideTip104;
    CHILD_OR_NONE Ref<GuideTipPanel> guideTip105;
    CHILD_OR_NONE Ref<GuideTipPanel> guideTip106;
    CHILD_OR_NONE Ref<GuideTipPanel> guideTip107;
    CHILD_OR_NONE Ref<GuideTipPanel> guideTip122;
    Ref<HeroVo> hero;
    RefList<HeroVo> buzhenHero = NewList();
    int nowPos = -1;
    // As last drawn.
    RefList<SkillVo> nowSkills;
    int nowZS6Level = 0;
    RefList<Widget> showBars = NewList();

    /// Opens the layout that fits the hero, and fills it.
    static Ref<HeroSkillPanel> OpenFor(Ref<HeroVo> hero);

    void SuperAwake() override;
    void Remove() override;
    void Create(Ref<HeroVo> hero);
    void ShowView(Value message);
    void ShowZhuanJing(Value message);
    void ClickItem(Value tipId);
    void BtnClick(Ref<Node> clicked);

private:
    void ShowTips();
    bool IsDrawn();
    void ShowSkills();
    /// False when the hero has none.
    bool ShowAwakening();
    void StackBars();
    void OpenMastery();
    void Page(int step);
};
