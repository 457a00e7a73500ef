/*
 * Keeps the shown hero, its table row and the buttons of two groups, one for the main role and one
 * for other heroes. Create sets the hero and draws; the Update methods only switch marker nodes
 * and may be called separately.
 */
#pragma once

#include "client/core/ListeningComponent.h"
#include "engine/prelude.h"

class HeroVo;
class StaticHeroVo;

/// The hero panel's second tab: the ways to everything that makes a hero stronger. It sends nothing itself.
class TEMPLATE("UI/HeroPanel/New/HeroPanelTiShengComponent") HeroPanelTiShengComponent : public ListeningComponent {
public:
    // Shown for every hero but the main role; groupMain takes its place for that one.
    CHILD Ref<Node> groupHero;
    // The column that ShowHeroButtons centres; buttons outside it keep their own places.
    CHILD Ref<Widget> topBtnContainerHero;
    CHILD Ref<Node> btnJinJie;
    CHILD Ref<Node> btnJiBan;
    CHILD Ref<Node> btnYaoJi;
    CHILD Ref<Node> btnJueXing;
    CHILD Ref<Node> btnChaiFen;
    CHILD Ref<Node> btnShenQi;
    CHILD Ref<Node> btnZhuZhan;
    CHILD Ref<Node> jinJiePt;
    CHILD Ref<Node> jiBanPt;
    CHILD Ref<Node> danYaoHeroPt;
    CHILD Ref<Node> jueXingPt;
    CHILD Ref<Node> shenQiHeroPt;
    CHILD Ref<Node> zhuZhanPt;

    CHILD Ref<Node> groupMain;
    CHILD Ref<Widget> topBtnContainerMain;
    CHILD Ref<Node> btnYaoJiMain;
    CHILD Ref<Node> btnShenQiMain;
    CHILD Ref<Node> btnZhuZhanMain;
    CHILD Ref<Node> btnZhuanSheng;
    CHILD Ref<Node> btnChengHao;
    CHILD Ref<Node> btnChengJiu;
    CHILD Ref<Node> danYaoMainPt;
    CHILD Ref<Node> shenQiMainPt;
    CHILD Ref<Node> zhuanShengPt;
    CHILD Ref<Node> zhuZhanMainPt;

    // Replaced by the current object at each ShowView.
    Ref<HeroVo> nowHero;
    // Set by Create alone; its colour decides which buttons appear.
    Ref<StaticHeroVo> staticHero;
    int sysId = 0;  // the hero panel's formation

    void Create(Ref<HeroVo> hero, Ref<StaticHeroVo> row, int sysId);
    void BtnClick(Ref<Node> clicked);

    void UpdateJinJiePt(bool show);
    void UpdateJiBanPt(bool show);
    void UpdateDanYaoHeroPt(bool show);
    void UpdateDanYaoMainPt(bool show);
    void UpdateJueXingPt(bool show);
    void UpdateShenQiHeroPt(bool show);
    void UpdateShenQiMainPt(bool show);
    void UpdateZhuanShengPt(bool show);
    void UpdateZhuZhanPt(bool show);

    void OnStart() override;

private:
    void ShowView(Value);
    void ShowMainButtons();
    void ShowHeroButtons();
    // Depends on nowHero, so it is valid only after Create.
    bool CanAssist();
    void OpenAwakening();
    void OpenSplit();
};
