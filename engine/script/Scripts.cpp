/*
 * Runs Lua for the engine and carries values, objects, classes and functions across the border
 * both ways. Push and Pull convert single values, and the rest builds on them. Lua reaches C++
 * through metamethods such as GetMember and GetClassMember, which look names up in a Type; method
 * calls go on through Overloads and CallAndPush. C++ reaches Lua through Scripts::Run and
 * ScriptFunction::Run, which both use Call. All share one lua_State, made on first use by
 * ScriptState, and two registry tables that keep the identity of objects and functions.
 */
#include "engine/script/Scripts.h"

#include "engine/base/Json.h"
#include "engine/base/Log.h"
#include "engine/base/MyDictionary.h"
#include "engine/script/Hooks.h"
#include "engine/script/Overloads.h"

#include <lua.hpp>

namespace {
// Null before the first use and after Close. Destructors that may run later check it and then
// leave Lua alone.
lua_State* state = nullptr;
int objectsTable = LUA_NOREF;    // object address -> its userdata, weak: one object is always the same value
// Its values are bare addresses that keep nothing alive, so ~ScriptFunction has to take its entry
// out.
int functionsTable = LUA_NOREF;  // function -> its ScriptFunction's address

void Push(lua_State* lua, const Value& value);
Value Pull(lua_State* lua, int index);

// ---- objects

Ref<Object>& Held(lua_State* lua, int index) { return *static_cast<Ref<Object>*>(lua_touserdata(lua, index)); }

// Tells our userdata from others by the "object" field that PushMetatable sets. The two pops are
// for the metatable and that field; without a metatable nothing was pushed.
bool IsObject(lua_State* lua, int index) {
    if (lua_type(lua, index) != LUA_TUSERDATA || !lua_getmetatable(lua, index)) return false;
    bool ours = lua_getfield(lua, -1, "object") != LUA_TNIL;
    lua_pop(lua, 2);
    return ours;
}

// The index must count from the bottom of the stack, because the key pushed here shifts indices
// that count from the top. The raw read keeps the class's own "__index" from running.
const Type* ClassAt(lua_State* lua, int index) {
    if (lua_type(lua, index) != LUA_TTABLE) return nullptr;
    lua_pushliteral(lua, "class");
    lua_rawget(lua, index);
    auto* type = lua_islightuserdata(lua, -1) ? static_cast<const Type*>(lua_touserdata(lua, -1)) : nullptr;
    lua_pop(lua, 1);
    return type;
}

/// The class whose metamethod runs. A script can have taken it out of its table with `rawset`.
const Type& OwnClass(lua_State* lua) {
    const Type* type = ClassAt(lua, 1);
    if (!type) throw ScriptError("this table is no class any more");
    return *type;
}

/// Scripts cannot reach the metatable on top of the stack, so its functions never run on another value.
void LockMetatable(lua_State* lua) {
    // With this field, "getmetatable" gives a script false, and "setmetatable" raises an error.
    lua_pushboolean(lua, false);
    lua_setfield(lua, -2, "__metatable");
}

/// Called with upvalues: class, name, and the object or class that it was looked up on.
int CallMethod(lua_State* lua) {
    return Protected(lua, [&] {
        auto& type = *static_cast<const Type*>(lua_touserdata(lua, lua_upvalueindex(1)));
        const char* name = lua_tostring(lua, lua_upvalueindex(2));
        // A colon passes the very userdata that the lookup saw, and PushObject reuses an object's
        // userdata, so identity tells a colon from a point. A class table is no userdata and does
        // not count.
        bool withColon = lua_isuserdata(lua, 1) && lua_rawequal(lua, 1, lua_upvalueindex(3));
        std::vector<Value> values = PullValues(lua, 1);
        // The overload is chosen here and not at the lookup, since the values are known only now.
        // Pick needs a method of this name to exist; both callers of PushMethod ask FindMethod
        // first.
        const Method& method =
            *Overloads::Pick(type, name, values, withColon ? Overloads::Call::WithColon : Overloads::Call::WithPoint);
        // Pick matched a static method without the object, so the call must leave it out as well.
        if (method.isStatic && withColon) values.erase(values.begin());
        return CallAndPush(lua, method, std::move(values), Dispatch::Virtual);
    });
}

/// For a lookup on the first value of the stack.
void PushMethod(lua_State* lua, const Type& type, const char* name) {
    // Stored as a bare address, so the type must live as long as the closure.
    lua_pushlightuserdata(lua, const_cast<Type*>(&type));
    lua_pushstring(lua, name);
    lua_pushvalue(lua, 1);
    lua_pushcclosure(lua, &CallMethod, 3);
}

/// Without an object for a static property.
void SetProperty(const Type& type, const Property& property, const Ref<Object>& object, const Value& value) {
    if (!property.setter) throw ScriptError(std::string(type.Name()) + "." + property.name + " can only be read");
    // The object is there for Pick alone. WithColon makes it skip the first value for static
    // setters too, so both sorts are matched on the new value, and that one is passed on.
    Value values[] = {Value(object), value};
    Overloads::Pick(type, property.setter, values, Overloads::Call::WithColon)->Invoke(object.Alive(), {values + 1, 1});
}

// The order decides when names are equal: field, property, method, static field. An unknown name
// reads as nil, as in a Lua table, whereas SetMember raises an error for it.
int GetMember(lua_State* lua) {
    return Protected(lua, [&] {
        Ref<Object>& object = Held(lua, 1);
        const Type& type = object.Get()->GetType();
        // Tests the type itself because Lua would turn a number into text, and object[1] would
        // then look for a field called "1".
        if (lua_type(lua, 2) != LUA_TSTRING) throw ScriptError("fields of " + std::string(type.Name()) + " have names");
        const char* name = lua_tostring(lua, 2);
        if (const Field* field = type.FindField(name)) {
            Push(lua, field->kind->read(field->In(*object)));
        } else if (const Property* property = type.FindProperty(name)) {
            Push(lua, property->getter->Invoke(object.Alive(), {}));
        } else if (type.FindMethod(name)) {
            PushMethod(lua, type, name);
        } else if (const StaticField* field = type.FindStatic(name)) {
            Push(lua, field->kind->read(field->address));
        } else {
            lua_pushnil(lua);
        }
        return 1;
    });
}

int SetMember(lua_State* lua) {
    return Protected(lua, [&] {
        Ref<Object>& object = Held(lua, 1);
        const Type& type = object.Get()->GetType();
        std::string name = luaL_checkstring(lua, 2);
        Value value = Pull(lua, 3);
        if (const Field* field = type.FindField(name)) {
            field->kind->write(field->In(*object), value);
            type.CountWrite();
        } else if (const Property* property = type.FindProperty(name)) {
            SetProperty(type, *property, object, value);
        } else if (const StaticField* field = type.FindStatic(name); field && !field->constant) {
            field->kind->write(field->address, value);
        } else {
            // Constant static fields and methods end here too, as neither can be assigned.
            throw ScriptError(std::string(type.Name()) + " has no field " + name);
        }
        return 0;
    });
}

// Ends the Ref that PushObject built inside the userdata. Lua owns the memory and frees it, so
// just the destructor is called.
int Release(lua_State* lua) {
    Held(lua, 1).~Ref();
    return 0;
}

int Describe(lua_State* lua) {
    lua_pushstring(lua, Value(Held(lua, 1)).ToText().c_str());
    return 1;
}

int CallCallable(lua_State* lua) {
    return Protected(lua, [&] {
        // Value 1 is the callable itself.
        std::vector<Value> arguments = PullValues(lua, 2);
        Push(lua, Pull(lua, 1).As<Callable>()->Run(arguments));
        return 1;
    });
}

/// What objects of one sort share. The name is its place in the registry.
void PushMetatable(lua_State* lua, const Object& object) {
    bool isList = dynamic_cast<const ListBase*>(&object),
         isDictionary = !isList && dynamic_cast<const DictionaryBase*>(&object);
    // Gives 0 when the registry already has a metatable of this name. That one is then on the
    // stack and complete, so the setup below runs once for each name.
    if (!luaL_newmetatable(lua, isList ? "list" : isDictionary ? "dictionary" : "object")) return;
    const luaL_Reg common[] = {
        {"__gc", &Release}, {"__tostring", &Describe}, {"__call", &CallCallable}, {nullptr, nullptr}};
    luaL_setfuncs(lua, common, 0);
    lua_pushboolean(lua, true);
    lua_setfield(lua, -2, "object");
    LockMetatable(lua);
    if (isList) {
        AddListFunctions(lua);
    } else if (isDictionary) {
        AddDictionaryFunctions(lua);
    } else {
        const luaL_Reg members[] = {{"__index", &GetMember}, {"__newindex", &SetMember}, {nullptr, nullptr}};
        luaL_setfuncs(lua, members, 0);
    }
}

// Pushes the userdata that already stands for the object, or makes one that holds a Ref to it
// until Lua collects it.
void PushObject(lua_State* lua, Object* object) {
    if (!object) return lua_pushnil(lua);
    lua_rawgeti(lua, LUA_REGISTRYINDEX, objectsTable);
    // The address alone is not enough: an entry counts if its Ref still points to this object.
    if (lua_rawgetp(lua, -1, object) != LUA_TNIL && Held(lua, -1).Raw() == object) {
        lua_remove(lua, -2);
        return;
    }
    lua_pop(lua, 1);
    // The Ref must be built before the metatable is set, since that brings the "__gc" which
    // destroys it.
    new (lua_newuserdatauv(lua, sizeof(Ref<Object>), 0)) Ref<Object>(object);
    PushMetatable(lua, *object);
    lua_setmetatable(lua, -2);
    // The copy goes into the table of objects, which lies below the userdata. Then that table is
    // removed and the userdata alone stays.
    lua_pushvalue(lua, -1);
    lua_rawsetp(lua, -3, object);
    lua_remove(lua, -2);
}

// ---- values

void PushParts(lua_State* lua, std::initializer_list<std::pair<const char*, double>> parts) {
    // A new table with copies of the numbers. A script that changes "x" in it changes no C++ value
    // until it assigns the table back.
    lua_createtable(lua, 0, static_cast<int>(parts.size()));
    for (auto& [name, number] : parts) {
        lua_pushnumber(lua, number);
        lua_setfield(lua, -2, name);
    }
}

void Push(lua_State* lua, const Value& value) {
    if (value.IsNone()) lua_pushnil(lua);
    else if (value.Is<bool>()) lua_pushboolean(lua, value.Get<bool>());
    else if (value.Is<int32_t>()) lua_pushinteger(lua, value.Get<int32_t>());
    else if (value.Is<int64_t>()) lua_pushinteger(lua, value.Get<int64_t>());
    else if (value.Is<float>()) lua_pushnumber(lua, static_cast<double>(value.Get<float>()));
    else if (value.Is<double>()) lua_pushnumber(lua, value.Get<double>());
    else if (value.Is<std::string>())
        lua_pushlstring(lua, value.Get<std::string>().data(), value.Get<std::string>().size());
    else if (value.Is<Vector3>()) {
        const Vector3& v = value.Get<Vector3>();
        PushParts(lua, {{"x", v.x}, {"y", v.y}, {"z", v.z}});
    } else if (value.Is<Boxed<Color>>()) {
        const Color& c = value.Get<Color>();
        PushParts(lua, {{"r", c.r}, {"g", c.g}, {"b", c.b}, {"a", c.a}});
    } else if (value.Is<Boxed<Region>>()) {
        const Region& r = value.Get<Region>();
        PushParts(lua, {{"x", r.x}, {"y", r.y}, {"width", r.width}, {"height", r.height}});
    } else if (Ref<ScriptFunction> function = value.As<ScriptFunction>()) {
        // The Lua function itself goes back instead of a wrapper, so it equals the one that the
        // script once gave.
        PushScriptFunction(lua, *function);
    } else {
        PushObject(lua, value.ObjectOrNull());
    }
}

// Without the table's metamethods: outside of a script's call nothing catches their errors, and the program ends.
float Part(lua_State* lua, int index, const char* name, float missing) {
    // As in ClassAt, the index must count from the bottom.
    lua_pushstring(lua, name);
    lua_rawget(lua, index);
    // Text that reads as a number counts as well: "2" gives 2. Anything else gives the default.
    float number = lua_isnumber(lua, -1) ? static_cast<float>(lua_tonumber(lua, -1)) : missing;
    lua_pop(lua, 1);
    return number;
}

// Only nil counts as missing, so a table with r = false is still a color, and Part then fills in
// the default.
bool HasPart(lua_State* lua, int index, const char* name) {
    lua_pushstring(lua, name);
    bool has = lua_rawget(lua, index) != LUA_TNIL;
    lua_pop(lua, 1);
    return has;
}

// Depths 0 to 99 can become lists; a list at depth 100 is refused.
constexpr int MaxTableDepth = 100;

// Tells the kind by the fields that are there, so the order of tests counts: {x=1, y=2, width=3,
// height=4} would become a Vector3 if "x" were tested before "width". A class gives its name.
// Without any of these fields the table becomes a list of its numbered values; other keys are
// dropped, so {} and {name="a"} both give an empty list.
Value PullTable(lua_State* lua, int index, int depth = 0) {
    if (const Type* type = ClassAt(lua, index)) return std::string(type->Name());
    if (HasPart(lua, index, "r"))
        return Color{Part(lua, index, "r", 1), Part(lua, index, "g", 1), Part(lua, index, "b", 1),
                     Part(lua, index, "a", 1)};
    if (HasPart(lua, index, "width"))
        return Region{Part(lua, index, "x", 0), Part(lua, index, "y", 0), Part(lua, index, "width", 0),
                      Part(lua, index, "height", 0)};
    if (HasPart(lua, index, "x"))
        return Vector3(Part(lua, index, "x", 0), Part(lua, index, "y", 0), Part(lua, index, "z", 0));
    // Each level keeps a value on the Lua stack and a call on the native one, so recursion needs
    // an end. After t[1] = t, converting t stops here at depth 100.
    if (depth >= MaxTableDepth || !lua_checkstack(lua, LUA_MINSTACK))
        throw ScriptError("a table contains itself, or is nested too deeply");
    Ref<List<Value>> list = New<List<Value>>();
    for (lua_Integer i = 1, count = static_cast<lua_Integer>(lua_rawlen(lua, index)); i <= count; ++i) {
        bool isTable = lua_rawgeti(lua, index, i) == LUA_TTABLE;
        // Nested tables do not go through Pull, which would start again at depth 0 and so never
        // reach the limit.
        list->Add(isTable ? PullTable(lua, lua_gettop(lua), depth + 1) : Pull(lua, lua_gettop(lua)));
        lua_pop(lua, 1);
    }
    return list;
}

Value Pull(lua_State* lua, int index) {
    // The helpers push keys before they read, so the index must not depend on the top of the
    // stack.
    index = lua_absindex(lua, index);
    switch (lua_type(lua, index)) {
        case LUA_TBOOLEAN: return lua_toboolean(lua, index) != 0;
        case LUA_TNUMBER:
            // Whole numbers take int32_t if they fit: 2147483647 does, 2147483648 becomes int64_t.
            // Lua's 2.0 is no integer and comes as a double. Overloads scores by these kinds.
            if (lua_isinteger(lua, index)) {
                lua_Integer number = lua_tointeger(lua, index);
                if (number == static_cast<int32_t>(number)) return static_cast<int32_t>(number);
                return static_cast<int64_t>(number);
            }
            return lua_tonumber(lua, index);
        case LUA_TSTRING: {
            size_t length;
            const char* text = lua_tolstring(lua, index, &length);
            return std::string(text, length);
        }
        case LUA_TFUNCTION: return ScriptFunctionAt(lua, index);
        case LUA_TTABLE: return PullTable(lua, index);
        case LUA_TUSERDATA:
            // Foreign userdata falls through and gives an empty Value, as nil and coroutines do.
            if (IsObject(lua, index)) return Held(lua, index);
            [[fallthrough]];
        default: return {};
    }
}

// ---- classes

int GetClassMember(lua_State* lua) {
    return Protected(lua, [&] {
        const Type& type = OwnClass(lua);
        std::string name = luaL_checkstring(lua, 2);
        const TypeTable* table = type.Table();
        // Just the constants of this class itself are searched here, not those of its bases.
        for (const Constant& constant : table->constants)
            if (constant.name && name == constant.name) {
                lua_pushinteger(lua, constant.value);
                return 1;
            }
        const Property* property = type.FindProperty(name);
        // Instance methods are found here too: Class.Method(object) passes the object as its first
        // value. A nested class comes last and is looked up by its full name, such as
        // "Outer.Inner".
        if (const StaticField* field = type.FindStatic(name)) Push(lua, field->kind->read(field->address));
        else if (property && property->getter->isStatic) Push(lua, property->getter->Invoke(nullptr, {}));
        else if (type.FindMethod(name)) PushMethod(lua, type, name.c_str());
        else if (const Type* inner = Type::Find(std::string(type.Name()) + "." + name)) PushClass(lua, *inner);
        else lua_pushnil(lua);
        return 1;
    });
}

// PushClass stores nothing but "class" in the table itself, so assignments to other names arrive
// here.
int SetClassMember(lua_State* lua) {
    return Protected(lua, [&] {
        const Type& type = OwnClass(lua);
        std::string name = luaL_checkstring(lua, 2);
        if (const Property* property = type.FindProperty(name); property && property->getter->isStatic) {
            SetProperty(type, *property, nullptr, Pull(lua, 3));
            return 0;
        }
        const StaticField* field = type.FindStatic(name);
        if (!field || field->constant)
            throw ScriptError(std::string(type.Name()) + " has no static field " + name + " to set");
        field->kind->write(field->address, Pull(lua, 3));
        return 0;
    });
}

int Construct(lua_State* lua) {
    return Protected(lua, [&] {
        const Type& type = OwnClass(lua);
        // Value 1 is the class table that is being called.
        std::vector<Value> arguments = PullValues(lua, 2);
        const Method* constructor = Overloads::PickConstructor(type, arguments);
        if (!constructor)
            throw ScriptError(std::string(type.Name()) + " has no constructor with " +
                              std::to_string(arguments.size()) + " arguments");
        Push(lua, constructor->Invoke(nullptr, arguments));
        return 1;
    });
}
}

// Makes a new table on each call. FindGlobal stores the one it gets, which is why a global class
// stays the same table.
void PushClass(lua_State* lua, const Type& type) {
    lua_newtable(lua);
    // Must come before the metatable is set. Afterwards this assignment would run SetClassMember,
    // which needs the very entry that is still missing.
    lua_pushlightuserdata(lua, const_cast<Type*>(&type));
    lua_setfield(lua, -2, "class");
    if (luaL_newmetatable(lua, "class")) {
        const luaL_Reg members[] = {
            {"__index", &GetClassMember}, {"__newindex", &SetClassMember}, {"__call", &Construct}, {nullptr, nullptr}};
        luaL_setfuncs(lua, members, 0);
        LockMetatable(lua);
    }
    lua_setmetatable(lua, -2);
}

const Type* ClassOf(lua_State* lua, int index) { return ClassAt(lua, index); }
void PushValue(lua_State* lua, const Value& value) { Push(lua, value); }
Value PullValue(lua_State* lua, int index) { return Pull(lua, index); }

std::vector<Value> PullValues(lua_State* lua, int from) {
    std::vector<Value> values;
    // Pull leaves the stack as it found it, so the top does not move during the loop.
    for (int i = from; i <= lua_gettop(lua); ++i) values.push_back(Pull(lua, i));
    return values;
}

// The values are this call's own copy. The method writes its reference arguments into them, and
// they are pushed from there afterwards.
int CallAndPush(lua_State* lua, const Method& method, std::vector<Value> values, Dispatch dispatch) {
    size_t first = method.isStatic ? 0 : 1;
    Object* self = method.isStatic || values.empty() ? nullptr : values[0].ObjectOrNull();
    // Scripts can pass anything as self, so its class is checked before the call. It also ensures
    // that an instance method has a first value, without which the subtraction below would wrap
    // around.
    if (!method.isStatic && !(self && self->GetType().Is(*method.owner))) {
        std::string found(values.empty() ? "nothing" : values[0].KindName());
        throw ScriptError(std::string(method.name) + " needs a " + std::string(method.owner->Name()) +
                          " as self, found " + found + " (a point instead of a colon?)");
    }
    // References that were left out need a place to come back in.
    for (size_t i = values.size() - first; i < method.required && method.outs >> i; ++i) {
        // The loop goes on while references remain from i on. With three required parameters, the
        // last two of them references, outs is binary 110: one given value makes i run over 1 and
        // 2 and adds two empty values, while none at all throws at i = 0.
        if (!method.IsOut(static_cast<int>(i))) throw ScriptError(std::string(method.name) + " needs more arguments");
        values.emplace_back();
    }
    // Taken after the loop, because adding values can move the vector's memory.
    std::span<Value> arguments = std::span(values).subspan(first);
    Value result = dispatch == Dispatch::OwnBody ? method.InvokeOwn(self, arguments) : method.Invoke(self, arguments);
    luaL_checkstack(lua, method.count + 8, "too many results");
    // The difference is what Lua is told to take: a result and one reference argument make 2.
    int before = lua_gettop(lua);
    if (method.result) Push(lua, result);
    for (int i = 0; i < method.required; ++i)
        if (method.IsOut(i)) Push(lua, arguments[i]);
    return lua_gettop(lua) - before;
}

// ---- functions

Ref<ScriptFunction> ScriptFunctionAt(lua_State* lua, int index) {
    index = lua_absindex(lua, index);
    lua_rawgeti(lua, LUA_REGISTRYINDEX, functionsTable);
    lua_pushvalue(lua, index);
    // One Lua function gives the same ScriptFunction as long as that lives.
    if (lua_rawget(lua, -2) != LUA_TNIL) {
        Ref<ScriptFunction> known(static_cast<ScriptFunction*>(lua_touserdata(lua, -1)));
        lua_pop(lua, 2);
        return known;
    }
    lua_pop(lua, 1);
    lua_pushvalue(lua, index);
    // luaL_ref pops the copy and keeps the function from being collected until ~ScriptFunction
    // gives the reference back.
    Ref<ScriptFunction> function = New<ScriptFunction>(luaL_ref(lua, LUA_REGISTRYINDEX));
    lua_pushvalue(lua, index);
    lua_pushlightuserdata(lua, function.Get());
    lua_rawset(lua, -3);
    lua_pop(lua, 1);
    return function;
}

void PushScriptFunction(lua_State* lua, ScriptFunction& function) {
    lua_rawgeti(lua, LUA_REGISTRYINDEX, function.Registered());
}

// The entry goes before the reference, since the reference is what leads to its key. If it stayed,
// ScriptFunctionAt would hand out a destroyed object.
ScriptFunction::~ScriptFunction() {
    if (!state) return;
    lua_rawgeti(state, LUA_REGISTRYINDEX, functionsTable);
    lua_rawgeti(state, LUA_REGISTRYINDEX, registered_);
    lua_pushnil(state);
    lua_rawset(state, -3);
    lua_pop(state, 1);
    luaL_unref(state, LUA_REGISTRYINDEX, registered_);
}

namespace {
/// Sets a name of the table on top of the stack and takes that. No metamethod of a script is asked.
void SetRaw(lua_State* lua, const std::string& name, const Value& value) {
    lua_pushlstring(lua, name.data(), name.size());
    Push(lua, value);
    lua_rawset(lua, -3);
    lua_pop(lua, 1);
}

/// Whatever a call leaves on the stack goes with it, also when a value that comes back is an error. The stack is as
/// long as the program runs, and a full one ends it.
class StackKept {
public:
    StackKept() : top_(lua_gettop(state)) {}
    StackKept(const StackKept&) = delete;
    ~StackKept() {
        // The state can have been closed while this object was alive.
        if (state) lua_settop(state, top_);
    }

private:
    int top_;
};

int AddPlace(lua_State* lua) {
    // Works as a message handler because the failed calls are still on the stack then; once
    // lua_pcall returns they are gone. Level 1 leaves the handler itself out of the trace.
    luaL_traceback(lua, lua, luaL_tolstring(lua, 1, nullptr), 1);
    return 1;
}

/// Calls what lies on the stack below its arguments; leaves `results` values.
void Call(lua_State* lua, int arguments, int results) {
    // The place of the function, into which the handler is moved. With a function at 1 and
    // arguments at 2 and 3, the handler goes to 1 and the others move up by one, so it can be
    // removed from there after the call.
    int handler = lua_gettop(lua) - arguments;
    lua_pushcfunction(lua, &AddPlace);
    lua_insert(lua, handler);
    int status = lua_pcall(lua, arguments, results, handler);
    lua_remove(lua, handler);
    if (status == LUA_OK) return;
    std::string error = luaL_tolstring(lua, -1, nullptr);
    // Two values go, the error and the text that luaL_tolstring pushed for it. The text has been
    // copied before.
    lua_pop(lua, 2);
    throw ScriptError(error);
}
}

Value ScriptFunction::Run(std::span<Value> arguments, std::span<Value> outs) {
    if (!state) return {};
    StackKept kept;
    luaL_checkstack(state, static_cast<int>(arguments.size() + outs.size()) + 4, "too many arguments");
    lua_rawgeti(state, LUA_REGISTRYINDEX, registered_);
    for (const Value& argument : arguments) Push(state, argument);
    int results = static_cast<int>(outs.size()) + 1;
    Call(state, static_cast<int>(arguments.size()), results);
    // The result comes first and the references follow. With two of them, three values are asked
    // for: the result is at -3, the references at -2 and -1. Lua fills up with nil what the
    // function does not return.
    for (size_t i = 0; i < outs.size(); ++i) outs[i] = Pull(state, static_cast<int>(i) - static_cast<int>(outs.size()));
    return Pull(state, -results);
}

// ---- surroundings

ScriptTable::ScriptTable() {
    lua_State* lua = ScriptState();
    // Names that the table lacks are read from the globals, while assignments stay in the table,
    // so scripts with tables of their own do not overwrite each other's names.
    lua_newtable(lua);
    lua_newtable(lua);
    lua_pushglobaltable(lua);
    lua_setfield(lua, -2, "__index");
    lua_setmetatable(lua, -2);
    registered_ = luaL_ref(lua, LUA_REGISTRYINDEX);
}

Ref<ScriptTable> ScriptTable::Globals() {
    lua_State* lua = ScriptState();
    lua_pushglobaltable(lua);
    // Refers to Lua's own table of globals. The destructor gives up the reference and not the
    // table.
    return AsMade(new ScriptTable(luaL_ref(lua, LUA_REGISTRYINDEX)));
}

ScriptTable::~ScriptTable() {
    if (state) luaL_unref(state, LUA_REGISTRYINDEX, registered_);
}

void ScriptTable::Set(const std::string& name, const Value& value) {
    lua_State* lua = ScriptState();
    lua_rawgeti(lua, LUA_REGISTRYINDEX, registered_);
    SetRaw(lua, name, value);
}

Value ScriptTable::Get(const std::string& name) {
    lua_State* lua = ScriptState();
    StackKept kept;
    lua_rawgeti(lua, LUA_REGISTRYINDEX, registered_);
    lua_pushlstring(lua, name.data(), name.size());
    // A raw read does not fall back to the globals: "print" gives an empty Value here, though a
    // script running in this table can call it.
    lua_rawget(lua, -2);
    return Pull(lua, -1);
}

Callback<void()> ScriptTable::GetFunction(const std::string& name) {
    return Callback<void()>::Of(Cast<Callable>(Get(name).As<ScriptFunction>()));
}

// ---- the environment

namespace {
// Lua calls this for a missing global, so a class gets its table when it is first named. Value 1
// is the table of globals even if the name was asked for in a ScriptTable, whose "__index" leads
// there. Returning 0 values reads as nil.
int FindGlobal(lua_State* lua) {
    const Type* type = lua_type(lua, 2) == LUA_TSTRING ? Type::Find(lua_tostring(lua, 2)) : nullptr;
    if (!type) return 0;
    PushClass(lua, *type);
    lua_pushvalue(lua, 2);
    lua_pushvalue(lua, -2);
    lua_rawset(lua, 1);  // found at once the next time
    return 1;
}

int Print(lua_State* lua) {
    std::string line;
    for (int i = 1; i <= lua_gettop(lua); ++i) {
        line += (i > 1 ? " " : "") + std::string(luaL_tolstring(lua, i, nullptr));
        // Takes off the text that luaL_tolstring pushed. Otherwise the top would grow with each
        // round and the loop would not end.
        lua_pop(lua, 1);
    }
    Log::Info(line);
    return 0;
}

void MakeWeakTable(lua_State* lua, int& place) {
    lua_newtable(lua);
    lua_newtable(lua);
    // Mode "v" makes the values weak, so being listed here does not keep a userdata from being
    // collected.
    lua_pushliteral(lua, "v");
    lua_setfield(lua, -2, "__mode");
    lua_setmetatable(lua, -2);
    place = luaL_ref(lua, LUA_REGISTRYINDEX);
}
}

lua_State* ScriptState() {
    if (state) return state;
    // Assigned before the setup, so that a call of ScriptState from within it gets this state
    // instead of making another.
    state = luaL_newstate();
    // Scripts change the game, not the phone: no files, no processes, no native libraries.
    const luaL_Reg libraries[] = {{LUA_GNAME, luaopen_base},        {LUA_TABLIBNAME, luaopen_table},
                                  {LUA_STRLIBNAME, luaopen_string}, {LUA_MATHLIBNAME, luaopen_math},
                                  {LUA_UTF8LIBNAME, luaopen_utf8},  {LUA_COLIBNAME, luaopen_coroutine}};
    for (const luaL_Reg& library : libraries) {
        luaL_requiref(state, library.name, library.func, 1);
        // luaL_requiref sets the global and also leaves the library on the stack.
        lua_pop(state, 1);
    }
    // These come with the base library, so they can be removed only after it has been opened.
    for (const char* closed : {"dofile", "loadfile", "load"}) {
        lua_pushnil(state);
        lua_setglobal(state, closed);
    }
    MakeWeakTable(state, objectsTable);
    lua_newtable(state);
    functionsTable = luaL_ref(state, LUA_REGISTRYINDEX);
    DefineCollectionFunctions(state);
    // Comes after the libraries because it replaces the "print" of the base library.
    lua_register(state, "print", &Print);
    DefineHookFunctions(state);
    lua_pushglobaltable(state);
    lua_newtable(state);
    lua_pushcfunction(state, &FindGlobal);
    lua_setfield(state, -2, "__index");
    lua_setmetatable(state, -2);
    lua_pop(state, 1);
    return state;
}

void Scripts::Run(const std::string& text, const std::string& chunkName) { Run(text, chunkName, nullptr); }

void Scripts::Run(const std::string& text, const std::string& chunkName, const Ref<ScriptTable>& surroundings) {
    lua_State* lua = ScriptState();
    // The "=" makes Lua show the name as it stands, and LineIn counts on it. Mode "t" accepts
    // source text and refuses precompiled chunks.
    if (luaL_loadbufferx(lua, text.data(), text.size(), ("=" + chunkName).c_str(), "t") != LUA_OK) {
        std::string error = lua_tostring(lua, -1);
        lua_pop(lua, 1);
        throw ScriptError(error);
    }
    if (surroundings) {
        // The first upvalue of a loaded chunk is "_ENV", where its global names are looked up.
        // Functions that the chunk defines share it, so they keep these surroundings when called
        // later.
        lua_rawgeti(lua, LUA_REGISTRYINDEX, surroundings->registered_);
        lua_setupvalue(lua, -2, 1);
    }
    Call(lua, 0, 0);
}

void Scripts::Define(const std::string& name, std::function<Value(std::span<Value>)> function) {
    // Reaches Lua as a userdata whose "__call" runs CallCallable, so what the function throws
    // becomes an error of the script.
    class Defined : public Callable {
    public:
        explicit Defined(std::function<Value(std::span<Value>)> function) : function_(std::move(function)) {}
        Value Run(std::span<Value> arguments) override { return function_(arguments); }

    private:
        std::function<Value(std::span<Value>)> function_;
    };
    lua_State* lua = ScriptState();
    lua_pushglobaltable(lua);
    SetRaw(lua, name, Value(Ref<Callable>(New<Defined>(std::move(function)))));
}

int Scripts::LineIn(const std::string& chunkName) {
    lua_Debug call;
    // Goes from the innermost call outwards, so the deepest one in that chunk counts. The + 1
    // skips the "=" that Run put before the name. 0 means that no such call is running.
    for (int level = 0; lua_getstack(ScriptState(), level, &call); ++level)
        if (lua_getinfo(ScriptState(), "Sl", &call) && call.source + 1 == chunkName) return call.currentline;
    return 0;
}

void Scripts::Close() {
    // Comes first, while the state still exists.
    ForgetHooks();
    if (!state) return;
    // Cleared before closing, because lua_close collects the userdata and their Refs end. A
    // ScriptFunction destroyed by this must not touch the closing state. A later ScriptState makes
    // a new one.
    lua_State* closing = std::exchange(state, nullptr);
    lua_close(closing);
}
