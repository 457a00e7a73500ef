/*
 * Hands each text of its lists to the script runner, in list order, under the asset's own name.
 */
#include "client/core/LuaTestScript.h"

#include "client/core/ScriptCallTool.h"

void LuaTestScript::OnEnable() { RunAll(scripts); }

void LuaTestScript::OnStart() {
    RunAll(scripts);
    RunAll(scriptObjs);
}

void LuaTestScript::RunAll(RefList<TextAsset> texts) {
    for (int i = 0; i < texts->Count(); ++i) ScriptCallTool::RunScript(texts->At(i), texts->At(i)->name);
}
