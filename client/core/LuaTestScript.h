#pragma once

#include "engine/assets/Asset.h"
#include "engine/prelude.h"

/// Runs the scripts that a template names.
class LuaTestScript : public Component {
public:
    Ref<List<Ref<TextAsset>>> scripts = New<List<Ref<TextAsset>>>();  // at every activation, and once more at the first
    Ref<List<Ref<TextAsset>>> scriptObjs = New<List<Ref<TextAsset>>>();  // at the first activation

    void OnEnable() override;
    void OnStart() override;

private:
    void RunAll(Ref<List<Ref<TextAsset>>> texts);
};
