#pragma once

struct lua_State;

/// Gives a Lua state the table `json` with `encode` and `decode`. Keys are written in order, so equal values have equal
/// texts. An empty table is an array, a whole number has no fraction, and keys that are numbers come back as numbers.
void OpenLuaJson(lua_State* lua);
