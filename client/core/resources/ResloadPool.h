#pragma once

#include "engine/assets/Asset.h"
#include "engine/prelude.h"

/// Assets from inside the app by their paths, for scripts. What is missing is remembered too.
class ResloadPool : public Object {
public:
    ResloadPool();

    static Ref<ResloadPool> instance;

    Ref<MyDictionary<std::string, Ref<Asset>>> dicArray = New<MyDictionary<std::string, Ref<Asset>>>();

    Ref<Asset> Load(std::string path);
    void ClearRes();
};
