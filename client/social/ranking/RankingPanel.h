#pragma once

#include "client/ui/BasePanel.h"
#include "engine/reflect/State.h"

class EndlessScrollView;
class RankingBar;
class RankingBossBar;
class RankingXueZhanBar;
class SelectGroup;

/// The server's rankings, one at a time: of all players or of the player's level band, with his own row below.
class PANEL(RankingPanel, "UI/RankingPanel/RankingPanel") RankingPanel : public BasePanel {
public:
    /// The ranking that any view asked for last; rows show what belongs to it.
    LIVES_WITH(Scene) static int nowRankType;

    CHILD Ref<SelectGroup> selectGroup;  // a tab's index is its ranking
    CHILD Ref<Node> btnWorldOn;          // turns to all players
    CHILD Ref<Node> btnWorldOff;
    CHILD Ref<Label> txtLevel0;
    CHILD Ref<Label> txtLevel1;
    CHILD Ref<EndlessScrollView> barScroller;
    CHILD Ref<RankingBar> rankingMe;
    CHILD Ref<RankingBossBar> rankingBossMe;
    CHILD Ref<RankingXueZhanBar> rankingXueZhanMe;
    int nowType = 3;
    int worldRank = 2;  // the scope

    /// Asks for a ranking of `RankPacket`. An opener may call it at once.
    void ChangeRank(int type);
    void ShowView(Value message);
    void BtnClick(Ref<Node> clicked);
    void OnStart() override;
    void Remove() override;

private:
    void ShowBand(int type);
    void HideOwnRows();
    /// The answer may have been lost with the link.
    void OnRelink(Value);
};
