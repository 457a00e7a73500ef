#pragma once

#include "client/model/UIDataModel.h"
#include "client/ui/BasePanel.h"
#include "engine/reflect/State.h"

class BuZhenGuide;
class EndlessScrollView;
class HeroVo;
class NowHeroInfo;
class YuanZhengBuZhenHero;
class YuanZhengBuZhenHeroInfo;

/// Sets six of the expedition's team into a formation. The player edits `UIDataModel::yuanzhengBuZhenData`; the server
/// hears of it when the panel closes.
class PANEL(YuanZhengBuZhenPanel, "UI/YuanZhengPanel/YuanZhengBuZhenPanel/YuanZhengBuZhenPanel") YuanZhengBuZhenPanel
    : public BasePanel {
public:
    LIVES_WITH(Scene) static Ref<HeroVo> currentHeroVo;  // waits for a place

    CHILDREN(6) RefList<YuanZhengBuZhenHero> heros;
    CHILDREN(6) RefList<YuanZhengBuZhenHeroInfo> herosInfo;
    CHILDREN(6) RefList<Node> shangzhenEft;
    CHILD Ref<Node> stageUp;
    CHILD Ref<Node> stageDown;
    CHILD Ref<Node> btnYiJianXuanZe;
    Ref<Tween> tw;        // for scripts
    bool moving = false;  // too: two places were changed in this frame
    // The members who wait, and the wheel that filters them.
    CHILD Ref<EndlessScrollView> scroller;
    CHILD Ref<Node> groupTab;
    CHILD Ref<EndlessScrollView> tabScroller;
    CHILD Ref<Node> tsSelect;
    int nowSortPos = -1;  // a class, or -1 for all
    bool moveToTop = true;
    // In their place while a hero waits for one.
    CHILD Ref<NowHeroInfo> nowSelectHero;
    CHILD Ref<BuZhenGuide> buzhenGuide;
    CHILD Ref<Sprite> hpBar;
    Ref<Node> groupZhuZhan;
    RefList<Sprite> imgZhuZhan = NewList();

    /// Drops what was not sent.
    void Reload(Value);
    void ShowView();
    void UpdateHero();
    void BuZhenShangZhen(Value hero);
    void ClickStage(Value);
    void BuZhenMove(Value dragged);
    void BtnClick(Ref<Node> clicked);

    /// The main role first, then the best.
    static int SortHero(Ref<HeroVo> a, Ref<HeroVo> b);
    /// For the front places: defenders before attackers, the strongest of a class first.
    static int SortYuanZhengBuZhenHero1(Ref<HeroVo> a, Ref<HeroVo> b);
    /// For the back places: attackers first.
    static int SortYuanZhengBuZhenHero2(Ref<HeroVo> a, Ref<HeroVo> b);

    void OnStart() override;
    void OnFrame() override;
    void RemovePanel() override;
    void Remove() override;

private:
    void OnFormation(Value message);
    void GoOn(Value);
    void OnWheelMove(Ref<ClipPanel>);
    void ShowChoice(bool choosing);
    void ClickPlace(Ref<YuanZhengBuZhenHero> place);
    void FillAll();

    Ref<UIDataModel::Formation> loaded;  // holds what the server sent; after a relink the draft is another
};
