#pragma once

#include "engine/prelude.h"
#include "engine/figure/Figure.h"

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
    Ref<List<Ref<SkeletonAnimRef>>> anims = New<List<Ref<SkeletonAnimRef>>>();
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
