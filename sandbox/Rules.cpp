#include "sandbox/Rules.h"

#include "engine/storage/Files.h"
#include "sandbox/LuaJson.h"

#include <lua.hpp>
#include <stdexcept>

namespace {
Rules::Host& HostOf(lua_State* lua) { return *static_cast<Rules::Host*>(lua_touserdata(lua, lua_upvalueindex(1))); }

std::string TextAt(lua_State* lua, int index) {
    size_t size = 0;
    const char* text = luaL_checklstring(lua, index, &size);
    return {text, size};
}

int Push(lua_State* lua, const std::string& text) {
    lua_pushlstring(lua, text.data(), text.size());
    return 1;
}

const luaL_Reg hostFunctions[] = {
    {"send",
     [](lua_State* lua) {
         HostOf(lua).SendTo(static_cast<int>(luaL_checkinteger(lua, 1)), TextAt(lua, 2));
         return 0;
     }},
    {"problem",
     [](lua_State* lua) {
         HostOf(lua).Report(TextAt(lua, 1));
         return 0;
     }},
    {"now",
     [](lua_State* lua) {
         lua_pushinteger(lua, HostOf(lua).Now());
         return 1;
     }},
    {"set_clock",
     [](lua_State* lua) {
         HostOf(lua).SetClock(luaL_checkinteger(lua, 1));
         return 0;
     }},
    {"read",
     [](lua_State* lua) {
         std::optional<std::string> text = Files::Read(TextAt(lua, 1));
         if (!text) lua_pushnil(lua);
         return text ? Push(lua, *text) : 1;
     }},
    {"write",
     [](lua_State* lua) {
         lua_pushboolean(lua, Files::Write(TextAt(lua, 1), TextAt(lua, 2)));
         return 1;
     }},
    {"move_aside", [](lua_State* lua) { return Push(lua, Files::MoveAside(TextAt(lua, 1))); }},
    {"list",
     [](lua_State* lua) {
         std::vector<std::string> files = Files::List(TextAt(lua, 1), Files::Depth::WholeTree);
         lua_newtable(lua);
         for (int position = 0; const std::string& file : files) {
             Push(lua, file);
             lua_rawseti(lua, -2, ++position);
         }
         return 1;
     }},
    {},
};
}

Rules::Rules(Host& host, const std::string& content, const std::string& storage) : lua_(luaL_newstate(), &lua_close) {
    lua_State* lua = lua_.get();
    luaL_openlibs(lua);
    OpenLuaJson(lua);

    lua_newtable(lua);
    lua_pushlightuserdata(lua, &host);
    luaL_setfuncs(lua, hostFunctions, 1);
    const std::pair<const char*, std::string> folders[] = {
        {"rules", RULES_FOLDER}, {"content", content}, {"storage", storage}};
    for (const auto& [name, folder] : folders) {
        Push(lua, folder);
        lua_setfield(lua, -2, name);
    }
    lua_setglobal(lua, "host");

    int status = luaL_loadfile(lua, RULES_FOLDER "/main.lua");
    Finish(status == LUA_OK ? lua_pcall(lua, 0, 1, 0) : status);
}

std::optional<std::string> Rules::Call(const char* function, const std::vector<std::string>& arguments) {
    lua_State* lua = lua_.get();
    lua_getglobal(lua, "server");
    lua_getfield(lua, -1, function);
    lua_remove(lua, -2);
    for (const std::string& argument : arguments) Push(lua, argument);
    return Finish(lua_pcall(lua, static_cast<int>(arguments.size()), 1, 0));
}

/// Takes the result or the error of a call from the stack.
std::optional<std::string> Rules::Finish(int status) {
    std::optional<std::string> text;
    if (lua_type(lua_.get(), -1) == LUA_TSTRING) text = TextAt(lua_.get(), -1);
    lua_pop(lua_.get(), 1);
    if (status != LUA_OK) throw std::runtime_error(text.value_or("an error without a text"));
    return text;
}
