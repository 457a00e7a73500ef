#pragma once

#include "client/ui/BasePanel.h"

class EndlessScrollView;
class HeroPinJiePanel;
class HeroShengJiPanel;
class HeroShengXingPanel;
class HeroVo;
class NowHeroInfo;
class SelectGroup;

/// Where a hero grows by what he is fed. It holds the pages for level, stars and grade, and their one grid of heroes.
class PANEL(HeroJinJiePanel, "UI/HeroPanel/New/HeroJinJiePanel/HeroJinJiePanel") HeroJinJiePanel : public BasePanel {
public:
    static constexpr int LevelTab = 1;
    static constexpr int StarTab = 2;
    static constexpr int GradeTab = 3;

    CHILD Ref<HeroShengJiPanel> shengJiPanel;
    CHILD Ref<HeroShengXingPanel> shengXingPanel;
    CHILD Ref<HeroPinJiePanel> shengJiePanel;
    CHILD Ref<SelectGroup> selectGroup;
    CHILD Ref<EndlessScrollView> scrollView;
    CHILD Ref<Node> ptShengJi;
    CHILD Ref<Node> ptShengXing;
    CHILD Ref<Node> ptShengJie;
    CHILD Ref<NowHeroInfo> nowHeroInfo;
    CHILD Ref<Image> bgTexture;
    CHILD Ref<Label> txtTitle;
    CHILD Ref<Node> btnLeft;
    CHILD Ref<Node> btnRight;
    CHILD Ref<Node> leveUpEftTrs;

    int nowType = LevelTab;
    Ref<HeroVo> nowHero;
    int sysId = -1;                          // the formation that the arrows go through
    RefList<HeroVo> buzhenHero = NewList();  // without the main character
    int nowPos = 0;

    void Create(Ref<HeroVo> hero, int sysId);
    void ChangeSelect(int index);
    void BtnClick(Ref<Node> clicked);
    /// Who may be fed on the current tab, in a new list.
    RefList<HeroVo> GetHeroList();
    /// The cheapest material first.
    static int SortHero(Ref<HeroVo> a, Ref<HeroVo> b);
    /// The same effect for all three kinds of growth.
    void AddLaXiangLeveUpEft(int kind);

    void OnStart() override;

private:
    void ShowPage();
    void ShowView(Value);
    void ShowHero(Value);
    void UpdatePt(Value);
    void OnHeroes(Value message);
    bool IsMaterial(Ref<HeroVo> hero);
};
