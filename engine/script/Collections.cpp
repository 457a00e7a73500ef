/*
 * Lets Lua scripts use the engine's lists and dictionaries through metatables and two global
 * constructors. Small functions read the collection from the first stack place and their arguments
 * from the following ones; Wrapped turns each into a Lua function that pushes its result. The
 * index functions decide whether a key means an item, a property or a method, and the last two
 * functions put everything into a metatable.
 */
#include "engine/base/MyDictionary.h"
#include "engine/script/Hooks.h"

namespace {
Ref<ListBase> ListAt(lua_State* lua) { return PullValue(lua, 1).As<ListBase>(); }
Ref<DictionaryBase> DictionaryAt(lua_State* lua) { return PullValue(lua, 1).As<DictionaryBase>(); }
int IndexAt(lua_State* lua, int index) { return PullValue(lua, index).Convert<int>(); }

/// The Lua function for one that has a single result, or none.
template <auto Function>
int Wrapped(lua_State* lua) {
    return Protected(lua, [&] {
        constexpr bool hasResult = !std::is_void_v<decltype(Function(lua))>;
        if constexpr (hasResult) PushValue(lua, Function(lua));
        else Function(lua);
        return hasResult ? 1 : 0;
    });
}

/// Pushes the function that the second value names, or nil.
int PushNamed(lua_State* lua, std::span<const luaL_Reg> functions) {
    // The type is tested first because lua_tostring would turn a number on the stack into a
    // string. Returning no value reads as nil in the script.
    if (lua_type(lua, 2) != LUA_TSTRING) return 0;
    for (const luaL_Reg& function : functions)
        if (std::string_view(lua_tostring(lua, 2)) == function.name) {
            lua_pushcfunction(lua, function.func);
            return 1;
        }
    return 0;
}

/// A step of `pairs`, with the next place as its upvalue. Gives a list's index or a dictionary's key, and the value.
int NextPair(lua_State* lua) {
    return Protected(lua, [&] {
        Ref<DictionaryBase> dictionary = DictionaryAt(lua);
        // A dictionary is walked by position: its keys and values are fetched anew at each step
        // and read at the same place.
        Ref<ListBase> values = dictionary ? dictionary->Values() : ListAt(lua);
        int place = IndexAt(lua, lua_upvalueindex(1));
        // No result means nil to the for loop, which ends it. A list of two items gives 0 and 1 as
        // indices, and place 2 stops.
        if (place >= values->Count()) return 0;
        lua_pushinteger(lua, place + 1);
        lua_replace(lua, lua_upvalueindex(1));
        PushValue(lua, dictionary ? dictionary->Keys()->ValueAt(place) : Value(place));
        PushValue(lua, values->ValueAt(place));
        return 2;
    });
}

// Gives the for loop the step function and the collection, which comes back as the step's first
// argument. The place is an upvalue because a dictionary's key does not tell its position.
int Pairs(lua_State* lua) {
    lua_pushinteger(lua, 0);
    lua_pushcclosure(lua, &NextPair, 1);
    lua_pushvalue(lua, 1);
    return 2;
}

// ---- lists

int CountItems(lua_State* lua) { return ListAt(lua)->Count(); }
void AddItem(lua_State* lua) { ListAt(lua)->AddValue(PullValue(lua, 2)); }
void RemoveItem(lua_State* lua) { ListAt(lua)->RemoveAt(IndexAt(lua, 2)); }
void ClearItems(lua_State* lua) { ListAt(lua)->Clear(); }
Value GetItem(lua_State* lua) { return ListAt(lua)->ValueAt(IndexAt(lua, 2)); }
void SetItem(lua_State* lua) { ListAt(lua)->PutValue(IndexAt(lua, 2), PullValue(lua, 3)); }

// Integer keys are items, counted from 0 as in pairs. A float such as 2.0 is no integer for
// lua_isinteger and no string either, so it gives nil. A method call like items:Add(x) puts the
// list first and x second, where AddItem reads them.
int IndexList(lua_State* lua) {
    static constexpr luaL_Reg methods[] = {{"Count", &Wrapped<CountItems>},
                                           {"Add", &Wrapped<AddItem>},
                                           {"RemoveAt", &Wrapped<RemoveItem>},
                                           {"Clear", &Wrapped<ClearItems>}};
    return lua_isinteger(lua, 2) ? Wrapped<GetItem>(lua) : PushNamed(lua, methods);
}

// Without a table, the script gets a new empty list.
Value MakeList(lua_State* lua) { return lua_istable(lua, 1) ? PullValue(lua, 1) : Value(New<List<Value>>()); }

// ---- dictionaries

int CountEntries(lua_State* lua) { return DictionaryAt(lua)->Count(); }
Value GetEntry(lua_State* lua) { return DictionaryAt(lua)->GetValue(PullValue(lua, 2)); }
void SetEntry(lua_State* lua) { DictionaryAt(lua)->SetValue(PullValue(lua, 2), PullValue(lua, 3)); }
bool HasEntry(lua_State* lua) { return DictionaryAt(lua)->HasKey(PullValue(lua, 2)); }

int IndexDictionary(lua_State* lua) {
    static constexpr luaL_Reg methods[] = {{"Count", &Wrapped<CountEntries>},
                                           {"Get", &Wrapped<GetEntry>},
                                           {"Set", &Wrapped<SetEntry>},
                                           {"Has", &Wrapped<HasEntry>}};
    std::string_view name = lua_type(lua, 2) == LUA_TSTRING ? lua_tostring(lua, 2) : "";
    // Entries are not reachable by indexing: a name that is neither a property nor a method gives
    // nil, even when the dictionary holds such a key. Scripts read them with Get.
    if (name != "key" && name != "value") return PushNamed(lua, methods);
    PushValue(lua, name == "key" ? DictionaryAt(lua)->Keys() : DictionaryAt(lua)->Values());
    return 1;
}

Value MakeDictionary(lua_State*) { return New<MyDictionary<Value, Value>>(); }
}

void DefineCollectionFunctions(lua_State* lua) {
    lua_register(lua, "list", &Wrapped<MakeList>);
    lua_register(lua, "MyDictionary", &Wrapped<MakeDictionary>);
}

void AddListFunctions(lua_State* lua) {
    const luaL_Reg functions[] = {{"__index", &IndexList},
                                  {"__newindex", &Wrapped<SetItem>},
                                  {"__len", &Wrapped<CountItems>},
                                  {"__pairs", &Pairs},
                                  {nullptr, nullptr}};
    // Expects the metatable on top of the stack, and stops at the entry with the null name.
    luaL_setfuncs(lua, functions, 0);
}

void AddDictionaryFunctions(lua_State* lua) {
    const luaL_Reg functions[] = {
        {"__index", &IndexDictionary}, {"__len", &Wrapped<CountEntries>}, {"__pairs", &Pairs}, {nullptr, nullptr}};
    luaL_setfuncs(lua, functions, 0);
}
