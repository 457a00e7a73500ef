#pragma once

#include "client/core/TimeLine.h"

/// A swarm of coins: they burst out of one place, fly in bends to another and light it up.
class TEMPLATE("UI/PublicPanel/ItemEft/JinBiEft") TEMPLATE("UI/PublicPanel/ItemEft/ZuanShiEft")
    TEMPLATE("UI/PublicPanel/ItemEft/EXPEft") TEMPLATE("UI/PublicPanel/ItemEft/XueJingEft")
        TEMPLATE("UI/PublicPanel/ItemEft/HuoDeEft") ZuanShiEffect : public Component {
public:
    // The flight, in seconds: the middle, and how far a coin may differ.
    float duration = 0;
    float durationRange = 0;
    float randonRange = 0;  // how far a flight may bend
    float destroyDelay = 0;
    int num = 0;
    // The burst before it.
    float lineDuration = 1;
    float lineDurationRange = 1;
    float linebaseDis = 1;
    float lineRandomRange = 0;
    Ref<List<Curve>> lineCurves = NewList();
    Ref<List<Curve>> bezireCurves = NewList();
    // Templates: at the start, of a coin, at its landing.
    std::string path1;
    std::string path2;
    std::string path3;
    Vector3 from, to;
    float startTime = 0;
    float totalTime = 0;  // of the slowest coin
    CallFunction onFinish;
    Ref<Node> obj1;
    Ref<Node> obj3;

    /// Both places in this node's space. `onFinish` is called when all is over.
    void Create(Vector3 from, Vector3 to, CallFunction onFinish);

    void OnFrame() override;
    void OnDestroy() override;

private:
    void Burst();
    /// At a right angle to the way, with a length of 1.
    Vector3 GetOffsetVector(Vector3 way);
    void Fly(Ref<Node> coin);
    void Land(Ref<Node> coin);
};
