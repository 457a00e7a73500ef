/*
 * Turns Lua values into JSON text and back, for scripts that use the global table json. Encoding
 * walks the value on top of the Lua stack recursively and feeds a rapidjson writer. Decoding
 * parses the text into a document first and then builds the Lua value from it. Both directions
 * count the depth, and both report trouble as Lua errors.
 */
#include "sandbox/LuaJson.h"

#include <rapidjson/document.h>
#include <rapidjson/error/en.h>
#include <rapidjson/writer.h>
#include <algorithm>
#include <charconv>
#include <lua.hpp>
#include <string>
#include <vector>

// Lua is built as C++ here: its errors unwind the stack like exceptions.
namespace {
using Writer = rapidjson::Writer<rapidjson::StringBuffer>;
constexpr int MaxDepth = 32;

// The outermost value has depth 0, so a table at depth 32 still passes and one at 33 is an error.
// A table that holds itself ends here too. Each level leaves values on the Lua stack while it goes
// deeper, so room is asked for at each of them.
void Deepen(lua_State* lua, int depth) {
    if (depth > MaxDepth) luaL_error(lua, "a value is nested too deeply, or holds itself");
    luaL_checkstack(lua, 4, nullptr);
}

/// Writes the value on top of the stack and pops it.
void Write(lua_State* lua, Writer& out, int depth);

// Keys are gathered and sorted first and values written afterwards, because lua_next gives no
// fixed order. The table stays on top of the stack between the steps.
void WriteTable(lua_State* lua, Writer& out, int depth) {
    Deepen(lua, depth);
    const auto length = static_cast<lua_Integer>(lua_rawlen(lua, -1));
    std::vector<lua_Integer> numbers;
    std::vector<std::string_view> names;
    for (lua_pushnil(lua); lua_next(lua, -2); lua_pop(lua, 1)) {
        // The type is tested before lua_tostring, which would turn a number key into a string in
        // place and confuse lua_next.
        if (lua_isinteger(lua, -2)) numbers.push_back(lua_tointeger(lua, -2));
        else if (lua_type(lua, -2) == LUA_TSTRING) names.emplace_back(lua_tostring(lua, -2));
        else luaL_error(lua, "a %s cannot be a key", luaL_typename(lua, -2));
    }
    std::ranges::sort(numbers);
    std::ranges::sort(names);
    // The integer keys are distinct and sorted, so n of them from 1 to n leave no gap. {10, 20}
    // becomes [10,20], but a table with only the keys 1 and 3 becomes an object with "1" and "3".
    const bool isArray = names.empty() && std::ssize(numbers) == length &&
                         (length == 0 || (numbers.front() == 1 && numbers.back() == length));
    isArray ? out.StartArray() : out.StartObject();
    for (lua_Integer number : numbers) {
        if (!isArray) out.Key(std::to_string(number).c_str());
        // Write pops this value again, so index -1 is the table in the next round.
        lua_rawgeti(lua, -1, number);
        Write(lua, out, depth + 1);
    }
    for (std::string_view name : names) {
        out.Key(name.data());
        lua_getfield(lua, -1, name.data());
        Write(lua, out, depth + 1);
    }
    isArray ? out.EndArray() : out.EndObject();
}

void Write(lua_State* lua, Writer& out, int depth) {
    switch (lua_type(lua, -1)) {
        case LUA_TNIL: out.Null(); break;
        case LUA_TBOOLEAN: out.Bool(lua_toboolean(lua, -1)); break;
        case LUA_TTABLE: WriteTable(lua, out, depth); break;
        case LUA_TSTRING: out.String(lua_tostring(lua, -1), static_cast<unsigned>(lua_rawlen(lua, -1))); break;
        case LUA_TNUMBER: {
            int isWhole = 0;
            // A float without a fraction counts as whole: 3.0 is written as 3, while 2.5 goes on
            // to Double, which refuses infinity and NaN.
            lua_Integer whole = lua_tointegerx(lua, -1, &isWhole);
            if (isWhole) out.Int64(whole);
            else if (!out.Double(lua_tonumber(lua, -1))) luaL_error(lua, "a number is not finite");
            break;
        }
        default: luaL_error(lua, "a %s cannot be written", luaL_typename(lua, -1));
    }
    lua_pop(lua, 1);
}

// A key becomes a number only if that number is written exactly the same way. "12" turns into 12,
// but "012" and "1.5" stay strings. If nothing can be read or the number is too large, it stays 0,
// which differs from the key.
void PushKey(lua_State* lua, std::string_view key) {
    lua_Integer number = 0;
    std::from_chars(key.data(), key.data() + key.size(), number);
    if (key == std::to_string(number)) lua_pushinteger(lua, number);
    else lua_pushlstring(lua, key.data(), key.size());
}

// Leaves exactly one value on the stack, which the caller then stores in its table.
void Push(lua_State* lua, const rapidjson::Value& value, int depth) {
    Deepen(lua, depth);
    if (value.IsObject()) {
        lua_createtable(lua, 0, static_cast<int>(value.MemberCount()));
        for (const auto& member : value.GetObject()) {
            PushKey(lua, member.name.GetString());
            Push(lua, member.value, depth + 1);
            lua_rawset(lua, -3);
        }
    } else if (value.IsArray()) {
        lua_createtable(lua, static_cast<int>(value.Size()), 0);
        for (unsigned i = 0; i < value.Size(); ++i) {
            Push(lua, value[i], depth + 1);
            lua_rawseti(lua, -2, i + 1);
        }
    } else if (value.IsString()) {
        lua_pushlstring(lua, value.GetString(), value.GetStringLength());
    } else if (value.IsInt64()) {
        lua_pushinteger(lua, value.GetInt64());
    } else if (value.IsNumber()) {
        lua_pushnumber(lua, value.GetDouble());
    } else if (value.IsBool()) {
        lua_pushboolean(lua, value.GetBool());
    } else {
        // Storing nil creates no entry, so a null member is missing from the table and a null in
        // an array leaves a hole.
        lua_pushnil(lua);
    }
}

int Encode(lua_State* lua) {
    rapidjson::StringBuffer text;
    Writer out(text);
    // Leaves exactly one argument: further ones are dropped, and a missing one becomes nil, which
    // is written as null.
    lua_settop(lua, 1);
    Write(lua, out, 0);
    lua_pushlstring(lua, text.GetString(), text.GetSize());
    return 1;
}

int Decode(lua_State* lua) {
    rapidjson::Document document;
    // The iterative parser does not recurse, so deeply nested text does not use up the C++ stack.
    // Push refuses it afterwards by its depth.
    document.Parse<rapidjson::kParseIterativeFlag | rapidjson::kParseFullPrecisionFlag>(luaL_checkstring(lua, 1));
    if (document.HasParseError()) luaL_error(lua, "no JSON: %s", rapidjson::GetParseError_En(document.GetParseError()));
    Push(lua, document, 0);
    return 1;
}
}

void OpenLuaJson(lua_State* lua) {
    const luaL_Reg functions[] = {{"encode", &Encode}, {"decode", &Decode}, {}};
    lua_newtable(lua);
    luaL_setfuncs(lua, functions, 0);
    lua_setglobal(lua, "json");
}
