/*
 * Declares a panel with one node for each band of ranks, filled when it starts.
 */
#pragma once

#include "client/ui/BasePanel.h"

/// What each band of ranks gets when the selection ends.
class PANEL(WeiMianZhanRankRewardPanel,
            "UI/WeiMianZhanPanel/WeiMianZhanRankingPanel/WeiMianZhanRankRewardPanel") WeiMianZhanRankRewardPanel
    : public BasePanel {
public:
    // The nodes are numbered by band and not by rank: from `itemObj5` on the two differ, as that
    // band starts at rank 11.
    CHILD Ref<Node> itemObj1;
    CHILD Ref<Node> itemObj2;
    CHILD Ref<Node> itemObj3;
    CHILD Ref<Node> itemObj4;
    CHILD Ref<Node> itemObj5;
    CHILD Ref<Node> itemObj6;
    CHILD Ref<Node> itemObj7;
    CHILD Ref<Node> itemObj8;
    CHILD Ref<Node> itemObj9;
    CHILD Ref<Node> itemObj10;
    CHILD Ref<Node> itemObj11;

    void OnStart() override;
};
