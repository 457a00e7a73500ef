#pragma once

#include "client/core/TimeLine.h"

/// Calls that run in every frame, the newest first, as long as their owner exists.
class FrameCenterManager : public Object {
public:
    static Ref<FrameCenterManager> instance;

    Ref<List<CallFunction>> list = NewList();
    RefList<Node> goList = NewList();

    /// A callback is listed once, whoever its owner is.
    void AddListener(Ref<Node> owner, CallFunction callback);
    void RemoveListener(Ref<Node> owner, CallFunction callback);
    void Update();
};
