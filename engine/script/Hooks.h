#pragma once

#include "engine/script/Scripts.h"

// Shared by the files of this folder only.

struct lua_State;

lua_State* ScriptState();
void PushValue(lua_State* lua, const Value& value);
Value PullValue(lua_State* lua, int index);
void PushClass(lua_State* lua, const Type& type);
const Type* ClassOf(lua_State* lua, int index);
Ref<ScriptFunction> ScriptFunctionAt(lua_State* lua, int index);
void PushScriptFunction(lua_State* lua, ScriptFunction& function);

/// `hotfix`, `original` and `base`.
void DefineHookFunctions(lua_State* lua);
void ForgetHooks();
