#pragma once

#include "client/ui/lists/EndlessScrollerBar.h"

class HeroIcon;
class HeroStarComponent;
class RankVo;

/// What all rows of rankings show: the place and the player.
class RankRow : public EndlessScrollerBar {
public:
    CHILD Ref<Image> iconHead;
    CHILD Ref<Label> txtRank;
    CHILD Ref<Node> txtWeiShangBang;  // not on the list
    CHILD Ref<Label> txtLv;
    CHILD Ref<Label> txtName;
    CHILD Ref<HeroStarComponent> heroStar;
    CHILD_OR_NONE Ref<Node> objTeamMember;
    Ref<RankVo> rankVo;

    void ShowPlayer();
    /// Opens the description of the hero on a touched icon; false for any other node.
    static bool OpenHero(Ref<Node> clicked);
    /// A stage that the table lacks leaves the labels as they are.
    static void ShowStage(int stage, Ref<Label> chapter, Ref<Label> number);
    static void ShowArenaTier(int score, Ref<Label> points, Ref<Image> badge, Ref<Label> name);
};
