/*
 * Declares the hero page with its widgets grouped by tab and the little state behind them. A
 * caller gives the hero through Create, and the private Show methods each fill one part from
 * nowHero. The tab and story page numbers are kept beside it, as the buttons work from them.
 */
#pragma once

#include "client/ui/BasePanel.h"

class HeroInfoSkillBar;
class HeroShuXing;
class HeroShuXingMeshViewer;
class SelectGroup;
class SpineHeroView;
class StaticHeroVo;

/// A hero of the game, owned or not: attributes, skills, story and artifact.
class PANEL(HeroInfoPanel, "UI/HeroTuJianPanel/HeroInfoPanel/HeroInfoPanel") HeroInfoPanel : public BasePanel {
public:
    // The tabs.
    static constexpr int Attributes = 1;
    static constexpr int Skills = 2;
    static constexpr int Story = 3;
    // Less one, it is also the index of this tab's button in radioGroup->selects, so the numbers
    // must follow the order of the buttons.
    static constexpr int Artifact = 4;

    CHILD Ref<Image> imgBg;
    CHILD Ref<Node> groupHero;
    CHILD Ref<Node> groupEft;
    CHILD Ref<Label> txtName;
    CHILD Ref<Sprite> imgColor;
    CHILD Ref<Sprite> imgType;
    CHILDREN(6) RefList<Node> xxs = NewList();
    CHILD Ref<Node> btnType;
    CHILD Ref<Node> btnShare;
    CHILD Ref<SelectGroup> radioGroup;

    CHILD Ref<Node> groupShuXing;
    CHILD Ref<HeroShuXing> heroShuXing;
    CHILD Ref<HeroShuXingMeshViewer> meshViewer;

    CHILD Ref<Node> groupJiNeng;
    CHILD Ref<HeroInfoSkillBar> juexingSkill;
    CHILD Ref<Node> groupBeiDong;
    CHILDREN(5) RefList<HeroInfoSkillBar> skills = NewList();

    CHILD Ref<Node> groupZhuanJi;
    CHILD Ref<Label> txtStory;
    CHILD Ref<Label> txtPage;
    CHILD Ref<Node> btnLeft;
    CHILD Ref<Node> btnRight;
    // Not bound as children: SuperAwake takes them from btnLeft and btnRight, and TurnTo makes
    // them usable or not.
    Ref<TouchArea> boxLeft;
    Ref<TouchArea> boxRight;

    CHILD Ref<Node> groupShenQi;
    CHILD Ref<Label> txtShenQiName;
    CHILD Ref<Label> txtShenQiName1;
    CHILD Ref<Label> txtShenQiDesc;
    CHILD Ref<Image> imgShenQi;
    CHILD Ref<Label> txtShenQiSkill;
    CHILD Ref<Label> txtShenQiSkillName;
    CHILD Ref<Image> imgShenQiSkill;

    Ref<StaticHeroVo> nowHero;
    // Held by this panel, which destroys it before making another and again in Remove.
    Ref<SpineHeroView> heroView;
    int nowType = Attributes;
    // The position of txtStory is worked out from the change in this number, so only TurnTo should
    // set it.
    int nowPage = 0;  // of the story, from 0
    int allPage = 0;

    void Create(Ref<StaticHeroVo> hero);
    void ShowView();
    void ChangeSelect(int tab);
    void OnSelectDisable(int tab);
    void BtnClick(Ref<Node> clicked);

    void SuperAwake() override;
    void OnStart() override;
    void ClosePanel() override;
    void Remove() override;

private:
    void ShowHead();
    void ShowSkills();
    void ShowStory();
    void ShowArtifact();
    void TurnTo(int page);
};
