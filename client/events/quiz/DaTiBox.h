/*
 * Ties one chest's icon, touch area and glow to its number; Show refreshes the target and the
 * claimed flag, and IsDue compares that target with the player's score.
 */
#pragma once

#include "client/core/OpenRequest.h"
#include "engine/prelude.h"

class DropItem;
class TouchArea;

/// One of the quiz's five chests.
class DaTiBox : public Component {
public:
    CHILD Ref<DropItem> dropItem;
    CHILD Ref<TouchArea> box;
    CHILD Ref<Node> eft;
    CHILD_OR_NONE Ref<Label> txtTarget;
    int id = 0;  // from 1
    int target = 0;
    bool hadGetReward = false;

    void OnStart() override;
    void Create(int chest);
    void Show();
    void ClickBtn(Ref<Node> clicked);

private:
    bool IsDue();

    OpenRequest claiming;
};
