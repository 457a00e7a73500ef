#pragma once

#include "client/core/resources/BasePool.h"

/// Instances that are made and thrown away often, such as flying rewards and hero figures, by the paths of their
/// templates. They are parked instead of destroyed, until the next scene was loaded.
class ActivePool : public Object {
public:
    ActivePool();

    static Ref<ActivePool> instance;

    Ref<MyDictionary<std::string, Ref<BasePool>>> dicArray = New<MyDictionary<std::string, Ref<BasePool>>>();

    /// A parked instance, or a new one; none when there is no such template.
    Ref<Node> GetRes(std::string url, Ref<Node> parent, Vector3 position, Vector3 scale, Value param = {},
                     PoolCallBack callback = nullptr);
    /// Each instance is put back once. Without a path it is destroyed.
    void PutRes(std::string url, Ref<Node> instance);
    void ClearRes();

private:
    Ref<BasePool> PoolOf(const std::string& url);
};
