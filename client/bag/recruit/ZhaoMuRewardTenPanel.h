#pragma once

#include "client/ui/BasePanel.h"

class GuideTipPanel;
class RewardTenCell;
class StaticHeroVo;
class TweenController;

/// What a ten pull brought: the cards fly in one by one, and a new hero is revealed before its card.
class PANEL(ZhaoMuRewardTenPanel, "UI/ZhaoMuPanel/ZhaoMuRewardTenPanel") ZhaoMuRewardTenPanel : public BasePanel {
public:
    CHILDREN(10) RefList<RewardTenCell> items = NewList();  // once drawn, in the order in which they fly
    CHILDREN(11) RefList<Node> EftTrsList = NewList();      // the last is that of the blood essence
    CHILD Ref<Node> groupXueJing;
    CHILD Ref<Node> groupXueJingUp;
    CHILD Ref<Node> btnAgain;
    CHILD Ref<Node> btnSkip;
    CHILD Ref<Label> txtRmb;
    CHILD Ref<Node> groupSale;
    CHILD Ref<Label> txtItemNum;
    CHILD Ref<Node> tsFly;
    CHILD Ref<TweenPosition> tp;    // flies the blood essence in
    CHILD Ref<TweenController> tc;  // brings the closing controls
    CHILD Ref<GuideTipPanel> guideTip116;

    std::string drop;
    RefList<StaticHeroVo> firstGetHeros = NewList();  // still to be revealed
    bool blClose = false;
    int nowIndex = 0;

    void Create(std::string drops, RefList<StaticHeroVo> newHeroes);
    void OnStart() override;
    void OnFrame() override;
    void Remove() override;
    void ClickCloseBg(Ref<Node> clicked) override;
    void BtnClick(Ref<Node> clicked);
    void ShowView();
    void PlayAnims();
    void OnFinished();
    void OnPnClose(Value panel);
    void AddZhaoMuEft(int index);
    /// The better hero first.
    int SortDrop(Ref<StaticHeroVo> a, Ref<StaticHeroVo> b);
    /// The card that lands higher first.
    int SortByY(Ref<RewardTenCell> a, Ref<RewardTenCell> b);

private:
    void PullAgain();
    void Skip();

    bool leaving = false;  // it still takes taps while it fades
    float rested = 0;      // seconds without a finger since "ten more" came
};
