#pragma once

#include "client/core/OpenRequest.h"
#include "client/ui/BasePanel.h"
#include "client/ui/lists/EndlessScrollerBar.h"
#include "engine/reflect/State.h"

class EndlessScrollView;
class SpineHeroView;
class YuanZhengHeroCell;

/// Four heroes of the team. Its data are their indexes and, last, the callback that selects one.
class TEMPLATE("UI/YuanZhengPanel/TempleOfTheLightPanel/YuanZhengReviveHeroBar") YuanZhengReviveHeroBar
    : public EndlessScrollerBar {
public:
    CHILD Ref<YuanZhengHeroCell> hero0;
    CHILD Ref<YuanZhengHeroCell> hero1;
    CHILD Ref<YuanZhengHeroCell> hero2;
    CHILD Ref<YuanZhengHeroCell> hero3;
    CHILD Ref<Node> gou1;
    CHILD Ref<Node> gou2;
    CHILD Ref<Node> gou3;
    CHILD Ref<Node> gou4;
    Value data;
    Callback<void(int)> func;

    void Create(Value row) override;
    void Show();
    void BtnClick(Ref<Node> clicked) override;

    void OnStart() override;
};

/// The player chooses the fallen hero who comes back.
class PANEL(YuanZhengRevivePanel, "UI/YuanZhengPanel/TempleOfTheLightPanel/YuanZhengRevivePanel") YuanZhengRevivePanel
    : public BasePanel {
public:
    LIVES_WITH(Scene) static int selectIndex;  // 0 for nobody
    LIVES_WITH(Scene) static bool Reviving;    // the request is out

    CHILD Ref<EndlessScrollView> scroller;
    CHILD Ref<Node> btnRevive;
    CHILD Ref<Node> heroGroup;
    CHILD Ref<Node> eftGroup;
    Ref<TweenAlpha> ta;
    Ref<SpineHeroView> heroView;

    void Show(Value);
    /// The selected one again selects nobody.
    void SelectHero(int index);
    void BtnClick(Ref<Node> clicked);
    void OnRevive(Value);
    /// The hero wakes.
    void OnRevive1(Value);
    /// The panel fades.
    void OnRevive2(Value);
    /// Those with the least life first.
    static int Sort(int a, int b);

    void OnStart() override;
    void Remove() override;

private:
    void ShowFigure();
    /// The request was refused or lost.
    void AskAgain(Value);
    void Close();

    OpenRequest request;
};
