#pragma once

#include "client/arena/wars/BettingPanel.h"
#include "engine/reflect/State.h"

class HeroIcon;
class HeroStarComponent;
class StaticXueZhanYaZhuVo;
class XueZhanBiWuVo;
class XueZhanModel;

/// Takes a bet on a match of the blood war's knockout rounds.
class PANEL(XueZhanYaZhuPanel, "UI/XueZhanPanel/XueZhanYaZhuPanel") XueZhanYaZhuPanel : public BettingPanel {
public:
    LIVES_WITH(Run) static int lastChoose;  // the tier of stakes that the player chose last

    CHILD Ref<Node> group;  // hidden until the match has arrived
    CHILD Ref<Label> txtZhanLi0;
    CHILD Ref<Label> txtZhanLi1;
    CHILD Ref<Node> groupBuff0;
    CHILD Ref<Label> txtBuff0;
    CHILD Ref<Node> groupBuff1;
    CHILD Ref<Label> txtBuff1;
    CHILD Ref<HeroStarComponent> heroStar1;
    CHILD Ref<HeroStarComponent> heroStar2;
    // The main role has no icon, but his team does not lose a place when he waits on the bench.
    CHILDREN(6) RefList<HeroIcon> heroIconMain1 = NewList();
    CHILDREN(5) RefList<HeroIcon> heroIconSub1 = NewList();
    CHILDREN(6) RefList<HeroIcon> heroIconMain2 = NewList();
    CHILDREN(5) RefList<HeroIcon> heroIconSub2 = NewList();
    Ref<XueZhanBiWuVo> xuezhanVo;
    Ref<XueZhanModel> nowXueZhanModel;
    Ref<StaticXueZhanYaZhuVo> staticYaZhuVo;

    /// A moment of this week's round of `index` players (32 to 2, else 0), on the server's clock. Type 1: bets open,
    /// 2: they close, any other: the matches are fought.
    static int64_t getTargetTime(int index, int type);

    void Create(Ref<XueZhanBiWuVo> vo, int rank, Ref<XueZhanModel> nowXueZhanModel);
    void Show(Value);

    void SuperAwake() override;

protected:
    bool TakesBets() override;
    void PlaceBet(Ref<BetSide> side, int stake) override;
    void RememberTier(int tier) override;
    std::string ClosedText() override;

private:
    void ShowTeams();
    void ShowPowers();
};
