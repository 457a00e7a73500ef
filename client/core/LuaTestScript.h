#pragma once

#include "engine/assets/Asset.h"
#include "engine/prelude.h"

/// Runs the scripts that a template names.
class LuaTestScript : public Component {
public:
    RefList<TextAsset> scripts = NewList();     // at every activation, and once more at the first
    RefList<TextAsset> scriptObjs = NewList();  // at the first activation

    void OnEnable() override;
    void OnStart() override;

private:
    void RunAll(RefList<TextAsset> texts);
};
