/*
 * Runs the Lua rules and connects them to the C++ side. The constructor prepares a Lua state with
 * the standard libraries, json and a table host, and then runs main.lua. After that, Call invokes
 * functions of the global table server by name, with texts as arguments. While they run, the
 * scripts reach the clock, the sessions and the files through host, whose functions find their
 * Rules object by an upvalue.
 */
#include "sandbox/Rules.h"

#include "engine/storage/Files.h"
#include "sandbox/LuaJson.h"

#include <lua.hpp>
#include <stdexcept>

namespace {
// Keeps the length, so zero bytes in the text survive. A value that is neither a string nor a
// number raises a Lua error, so outside a protected call the type has to be checked first.
std::string TextAt(lua_State* lua, int index) {
    size_t size = 0;
    const char* text = luaL_checklstring(lua, index, &size);
    return {text, size};
}

int Push(lua_State* lua, const std::string& text) {
    lua_pushlstring(lua, text.data(), text.size());
    return 1;
}
}

/// The functions of the rules' table `host`.
struct HostFunctions {
    // The upvalue is the plain address that the constructor stored, so the object has to stay
    // where it is as long as the Lua state lives.
    static Rules& Own(lua_State* lua) { return *static_cast<Rules*>(lua_touserdata(lua, lua_upvalueindex(1))); }
    static Rules::Host& Host(lua_State* lua) { return Own(lua).host_; }

    // The slash belongs to the comparison: with the folder "data", "data/a" passes and
    // "database/a" does not. The rest of the path must also be a safe relative one, so it cannot
    // climb out of the folder.
    static std::string PathIn(lua_State* lua, std::initializer_list<std::string> folders) {
        std::string path = TextAt(lua, 1);
        for (const std::string& folder : folders)
            if (path.starts_with(folder + "/") && Files::IsSafeRelative(path.substr(folder.size() + 1))) return path;
        luaL_error(lua, "%s is no file of the rules", path.c_str());
        // Not reached, since luaL_error does not return. The compiler wants a value all the same.
        return "";
    }
    // Scripts may read their own folder, the content and the storage, but change only the storage.
    static std::string Readable(lua_State* lua) {
        return PathIn(lua, {RULES_FOLDER, Own(lua).content_, Own(lua).storage_});
    }
    static std::string Writable(lua_State* lua) { return PathIn(lua, {Own(lua).storage_}); }

    static constexpr luaL_Reg All[] = {
        {"send",
         [](lua_State* lua) {
             Host(lua).SendTo(static_cast<int>(luaL_checkinteger(lua, 1)), TextAt(lua, 2));
             return 0;
         }},
        {"problem",
         [](lua_State* lua) {
             Host(lua).Report(TextAt(lua, 1));
             return 0;
         }},
        {"now",
         [](lua_State* lua) {
             lua_pushinteger(lua, Host(lua).Now());
             return 1;
         }},
        {"set_clock",
         [](lua_State* lua) {
             Host(lua).SetClock(luaL_checkinteger(lua, 1));
             return 0;
         }},
        {"read",
         [](lua_State* lua) {
             std::string file = Readable(lua);
             std::optional<std::string> text = Files::Read(file);
             // Else an account would begin anew and take the place of the old one.
             if (!text && Files::Exists(file)) luaL_error(lua, "%s cannot be read", file.c_str());
             // Only a file that does not exist gives nil. An empty one gives an empty string.
             if (!text) lua_pushnil(lua);
             return text ? Push(lua, *text) : 1;
         }},
        {"write",
         [](lua_State* lua) {
             lua_pushboolean(lua, Files::Write(Writable(lua), TextAt(lua, 2)));
             return 1;
         }},
        {"remove",
         [](lua_State* lua) {
             lua_pushboolean(lua, Files::Remove(Writable(lua)));
             return 1;
         }},
        {"move_aside", [](lua_State* lua) { return Push(lua, Files::MoveAside(Writable(lua))); }},
        {"list",
         [](lua_State* lua) {
             std::vector<std::string> files = Files::List(Readable(lua), Files::Depth::WholeTree);
             lua_newtable(lua);
             // Lua lists start at 1, hence the increment before the use.
             for (int position = 0; const std::string& file : files) {
                 Push(lua, file);
                 lua_rawseti(lua, -2, ++position);
             }
             return 1;
         }},
        {nullptr, nullptr}};
};

// json and host have to be in place before main.lua runs, because its top level may already use
// them.
Rules::Rules(Host& host, const std::string& content, const std::string& storage)
    : host_(host), content_(content), storage_(storage), lua_(luaL_newstate(), &lua_close) {
    lua_State* lua = lua_.get();
    luaL_openlibs(lua);
    OpenLuaJson(lua);

    lua_newtable(lua);
    lua_pushlightuserdata(lua, this);
    // Takes the address from the stack and gives it to each function as its first upvalue. The new
    // table is then on top again for the fields below.
    luaL_setfuncs(lua, HostFunctions::All, 1);
    const std::pair<const char*, std::string> texts[] = {
        {"rules", RULES_FOLDER},
        {"content", content},
        {"storage", storage},
        {"opcodes", Files::Read(RULES_FOLDER "/../../client/net/Opcodes.h").value_or("")}};
    for (const auto& [name, text] : texts) {
        Push(lua, text);
        lua_setfield(lua, -2, name);
    }
    lua_setglobal(lua, "host");

    // If loading fails, the message is already on the stack in place of the function. The call is
    // then skipped, and Finish throws that message.
    int status = luaL_loadfile(lua, RULES_FOLDER "/main.lua");
    Finish(status == LUA_OK ? lua_pcall(lua, 0, 1, 0) : status);
}

std::optional<std::string> Rules::Call(const char* function, const std::vector<std::string>& arguments) {
    lua_State* lua = lua_.get();
    lua_getglobal(lua, "server");
    lua_getfield(lua, -1, function);
    // Takes the table server out from under the function, as lua_pcall expects just the function
    // and its arguments.
    lua_remove(lua, -2);
    for (const std::string& argument : arguments) Push(lua, argument);
    return Finish(lua_pcall(lua, static_cast<int>(arguments.size()), 1, 0));
}

/// Takes the result or the error of a call from the stack.
std::optional<std::string> Rules::Finish(int status) {
    // Success and failure both leave one value, the result or the error. It is popped before
    // anything is thrown, so the stack is level for the next call. A result that is not a string,
    // such as nil or a number, gives no text.
    std::optional<std::string> text;
    if (lua_type(lua_.get(), -1) == LUA_TSTRING) text = TextAt(lua_.get(), -1);
    lua_pop(lua_.get(), 1);
    if (status != LUA_OK) throw std::runtime_error(text.value_or("an error without a text"));
    return text;
}
