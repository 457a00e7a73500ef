#pragma once

#include "engine/script/Scripts.h"

#include <lua.hpp>

// Shared by the files of this folder only.

/// Runs native code for a script: its errors become the script's errors.
template <class F>
int Protected(lua_State* lua, F&& run) {
    try {
        return run();
    } catch (const std::exception& error) {
        lua_pushstring(lua, error.what());
    }
    return lua_error(lua);
}

lua_State* ScriptState();
void PushValue(lua_State* lua, const Value& value);
Value PullValue(lua_State* lua, int index);
/// All values on the stack from that index on.
std::vector<Value> PullValues(lua_State* lua, int from);
void PushClass(lua_State* lua, const Type& type);
const Type* ClassOf(lua_State* lua, int index);
Ref<ScriptFunction> ScriptFunctionAt(lua_State* lua, int index);
void PushScriptFunction(lua_State* lua, ScriptFunction& function);

enum class Dispatch { Virtual, OwnBody };
/// Calls a method, whose object is the first value unless it is static. Pushes its result, if it has one, and then its
/// reference arguments; returns how many values that are.
int CallAndPush(lua_State* lua, const Method& method, std::vector<Value> values, Dispatch dispatch);

/// `list`, `MyDictionary`, and what scripts can do with lists and dictionaries.
void DefineCollectionFunctions(lua_State* lua);
/// Each adds its functions to the metatable on top of the stack.
void AddListFunctions(lua_State* lua);
void AddDictionaryFunctions(lua_State* lua);

/// `hotfix`, `original` and `base`.
void DefineHookFunctions(lua_State* lua);
void ForgetHooks();
