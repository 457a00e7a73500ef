#pragma once

#include "engine/prelude.h"

/// A light that flashes up when it is asked to. Both times count from that moment.
class LightBase : public Component {
public:
    float lightTime = 0;  // when it goes out
    float delayTime = 0;  // when it shows

    virtual void StartPlay();
    virtual void StopPlay();
    virtual void DelayPlay(Value);
    virtual void EndPlay(Value);
    /// Forgets what is still to come.
    virtual void Destroy();

    void OnStart() override;
};
