/*
 * Shows a string of rewards as cells, which are gathered in `SuperAwake` and filled anew by each
 * `Create`; closing is announced with an event.
 */
#pragma once

#include "client/ui/BasePanel.h"

class DropItem;

/// What a box would give.
class PANEL(BoxInfoPanel, "UI/PublicPanel/BoxInfoPanel")
    PANEL(WeiMianZhanBenFuBoxInfoPanel, "UI/WeiMianZhanPanel/WeiMianZhanRankingPanel/BoxInfoPanel") BoxInfoPanel
    : public BasePanel {
public:
    RefList<DropItem> drops = NewList();  // the cells below `groupDrop`
    CHILD Ref<Widget> groupDrop;
    std::string dropStr;

    void SuperAwake() override;
    void Create(std::string drops);
    void Remove() override;
};
