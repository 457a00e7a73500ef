/*
 * Declares the list row for one group of tasks, together with the nodes for its progress, rewards
 * and claim.
 */
#pragma once

#include "client/core/OpenRequest.h"
#include "client/ui/lists/EndlessScrollerBar.h"
#include "engine/prelude.h"

class Active30TotalCell;
class DropItem;

/// A group of tasks of the 30-day event.
class TEMPLATE("UI/ActivePanel/Active30Panel/Active30Bar") Active30Bar : public EndlessScrollerBar {
public:
    CHILD Ref<Label> txtTitle;
    CHILD Ref<Label> txtTime;  // the progress
    CHILDREN(1) RefList<Label> txtJiFen = NewList();
    CHILD Ref<Sprite> imgProgress;
    // Show turns on one of these three nodes and hides the other two.
    CHILD Ref<Node> objKeLingQu;
    CHILD Ref<Node> objJinXingZhong;
    CHILD Ref<Node> objYiLingQu;
    CHILD Ref<Node> groupDrop;
    CHILDREN(2) RefList<DropItem> drops = NewList();
    CHILD Ref<Node> btnLingQu;
    CHILD Ref<Node> groupEft;
    // Show and BtnClick read this without a check, so Create must have run before them.
    Ref<Active30TotalCell> staticVo;

    void OnStart() override;
    void Create(Value data) override;
    void Show();
    void BtnClick(Ref<Node> clicked) override;

private:
    void ShowProgress(int claimed, int reached);
    void ShowClaimEffect();

    // Closed by each Create, which lets the redrawn row claim its next task.
    OpenRequest claiming;
};
