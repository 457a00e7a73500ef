#pragma once

#include "client/core/ListeningComponent.h"
#include "engine/prelude.h"

/// Queues the server's news of winning streaks and posts them as `ShowDanMu`, about one a second.
class ZhenYingZhanDanMuManager : public ListeningComponent {
public:
    float deltaTime = 1;  // seconds between two texts, give or take a half
    Ref<List<std::string>> list = NewList();
    float nextTime = 0;
    std::string newStr;    // the last text; a streak between two milestones repeats it
    std::string RoleName;  // the last winner

    void ShowView(Value);

    void OnStart() override;
    void OnFrame() override;
};
