#pragma once

#include "client/core/resources/BasePool.h"

/// A request to a pool: where the instance goes and who receives it.
class CallBackVo : public Object {
public:
    Ref<Node> parent;
    Vector3 pos;
    Vector3 scale;
    Value param;
    PoolCallBack callback;
};
