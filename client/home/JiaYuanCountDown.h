#pragma once

#include "client/core/ListeningComponent.h"

/// The clock beside a building of the player's own home. It is hidden while it has nothing to count.
class JiaYuanCountDown : public ListeningComponent {
public:
    static constexpr int64_t NONE = INT64_MAX;

    int type = 0;  // the building
    CHILD Ref<Node> container;
    CHILD Ref<Sprite> imgIcon;
    CHILD Ref<Label> txtCountDown;
    int64_t endTime = NONE;
    int time = 0;  // the seconds that are shown
    bool ifUpdate = false;

    void OnCreate() override;
    void OnStart() override;
    void OnFrame() override;
    void ShowView(Value message);

private:
    int64_t NextEvent();
};
