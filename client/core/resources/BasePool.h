#pragma once

#include "engine/prelude.h"

class Template;

/// Receives an instance of a pool, none when its template is missing, and what the caller gave along.
using PoolCallBack = Callback<void(Ref<Node>, Value)>;

/// Parked instances of one template, waiting to be used again.
class BasePool : public Object {
public:
    explicit BasePool(std::string url);

    std::string url;
    RefList<Node> goList = NewList();  // the longest parked first
    Ref<Template> bundle;

    Ref<Node> GetRes(Ref<Node> parent, Vector3 position, Vector3 scale, Value param, PoolCallBack callback);
    /// Runs for every instance that is handed out; for scripts to fill.
    void ReplaceUnSupportShader(Ref<Node> instance);
    void PutRes(Ref<Node> instance);
    void Clear();
};
