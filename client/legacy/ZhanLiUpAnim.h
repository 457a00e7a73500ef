#pragma once

#include "client/core/ListeningComponent.h"

/// A gain in power that appears after a while, rolls, and removes itself. For templates that scripts bring.
class ZhanLiUpAnim : public ListeningComponent {
public:
    CHILD Ref<Label> txtZhanLi;
    int zhanli = 0;
    float delayTime = 0;
    float destroyTime = 1;
    float startTime = 0;
    bool ifUpdate = false;
    float nowSpeedIndex = 0;

    void Create(int zhanli);
    /// Replaces the gain.
    void AddTotal(Value zhanli);

    void OnCreate() override;
    void OnFrame() override;

private:
    void DestroySelf(Value);
};
