#pragma once

#include "engine/prelude.h"

/// Tells the player that the network takes its time. It shows itself only after half a second, for five at most.
class WaitingPanel : public Component {
public:
    Ref<Tween> tw;

    void Show();
    void Hide(Value);
    void ShowAnim(Value);

    void OnStart() override;
};
