#pragma once

#include "engine/figure/Figure.h"
#include "engine/prelude.h"

/// One animation of a `SkeletonAnimQueue`.
class SkeletonAnimRef : public Object {
public:
    std::string anim;
    bool playEnd = true;  // once to its end; else over and over for `stopTime` seconds
    float stopTime = 0;
};

/// Plays animations of a figure one after the other. After the last one the figure may go.
class SkeletonAnimQueue : public Component {
public:
    Ref<Figure> skeleton;  // its own node's, when the template names no other
    RefList<SkeletonAnimRef> anims = NewList();
    bool destroyEnd = true;
    int nowIndex = 0;
    double targetTime = 0;

    void Play();
    void UpdateLogic();

    void OnStart() override;
    void OnFrame() override;

private:
    void Happened(std::string what);
};
