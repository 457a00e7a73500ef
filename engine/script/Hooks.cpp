/*
 * Lets scripts replace methods and add to constructors while the program runs. Hotfix stores a
 * script function under a method's slot together with the class it is meant for, and marks the
 * slot filled. A hooked method asks TakesHook and then calls RunHook, which converts the
 * arguments, runs the function of the nearest class and writes its results back. Meanwhile the
 * running stack tells original and base which method they stand for, and passOnce lets their call
 * through to the method's own body. Constructor hooks are kept apart, by class.
 */
#include "engine/script/Hooks.h"

#include "engine/script/CallHook.h"

#include <lua.hpp>

#include <thread>
#include <unordered_map>

namespace {
// The type is the class named in the hotfix, which may lie below the one that declares the method.
// Replacing a method of A for its subclass B stores A's method with type B.
struct Filled {
    const Method* method;
    const Type* type;
    Ref<ScriptFunction> function;
};

/// All that scripts replaced. The slots of the methods point into it.
struct Replaced {
    std::unordered_map<Hook*, std::vector<Filled>> methods;
    std::unordered_map<const Type*, Ref<ScriptFunction>> constructors;
};
Replaced& Now() {
    static auto* replaced = new Replaced;
    return *replaced;
}

const std::thread::id mainThread = std::this_thread::get_id();

/// The replaced methods that are running, the innermost last: `original` and `base` mean that one.
std::vector<std::pair<Hook*, const Filled*>> running;

/// The next object of this class is made without its constructor hooks.
const Type* postponed = nullptr;

// Without an object every entry fits. The pointer leads into the slot's vector, so it holds only
// until the next Fill for that slot or ForgetHooks.
const Filled* FindFilled(Hook& hook, const Object* self) {
    auto found = Now().methods.find(&hook);
    if (found == Now().methods.end()) return nullptr;
    const Filled* best = nullptr;
    for (const Filled& filled : found->second) {
        if (self && !self->GetType().Is(*filled.type)) continue;
        if (!best || filled.type->Is(*best->type)) best = &filled;  // the nearest class counts
    }
    return best;
}

/// Parameters without blanks and without the "=" of those that have a default.
std::string Compact(std::string_view text) {
    // For example, "int a, bool b =" becomes "inta,boolb", so spacing in a script's signature does
    // not matter.
    std::string result;
    for (char c : text)
        if (c != ' ' && c != '=') result += c;
    return result;
}

void Fill(const Type& type, const Method& method, const Ref<ScriptFunction>& function) {
    std::vector<Filled>& filled = Now().methods[method.hook];
    // Removing the old entry first keeps one function at most for each class in a slot. A null
    // function thus only removes.
    std::erase_if(filled, [&](const Filled& entry) { return entry.type == &type; });
    if (function) filled.push_back({&method, &type, function});
    method.hook->filled = !filled.empty();
}

int Hotfix(lua_State* lua) {
    try {
        const Type* type = ClassOf(lua, 1);
        if (!type) throw ScriptError("hotfix: the first argument is no class");
        std::string wanted = Compact(luaL_checkstring(lua, 2));
        Ref<ScriptFunction> function = lua_isnoneornil(lua, 3) ? nullptr : ScriptFunctionAt(lua, 3);
        if (wanted == "new") {
            if (function) Now().constructors[type] = function;
            else Now().constructors.erase(type);
            detail::anyConstructorHook = !Now().constructors.empty();
            return 0;
        }
        std::string name = wanted.substr(0, wanted.find('('));
        bool found = false, replaced = false;
        // The search ends at the first class that has a match. A bare name takes all forms of the
        // method there, while a name with parameters takes just the matching one.
        for (const Type* owner = type; owner && !found; owner = owner->Base())
            for (const Method& method : owner->Table()->methods) {
                if (name != method.name) continue;
                if (name != wanted && wanted != name + "(" + Compact(method.parameters) + ")") continue;
                found = true;
                // A method without a slot still counts as found, so the search does not go on to a
                // class above and the script gets the other error.
                if (!method.hook) continue;
                // The entry gets the class the script named, not the one that declares the method,
                // so objects of its parent classes keep their behaviour.
                Fill(*type, method, function);
                replaced = true;
            }
        if (!found) throw ScriptError(std::string(type->Name()) + " has no method " + wanted);
        if (!replaced) throw ScriptError(wanted + " cannot be replaced");
        return 0;
    } catch (const std::exception& error) {
        lua_pushstring(lua, error.what());
    }
    // Raised after the try block because lua_error may jump away without running destructors; the
    // strings and references above are gone by now.
    return lua_error(lua);
}

/// The same form of the method in the classes above: those that share only its name are others.
const Method* FindInherited(const Type& type, const Method& method) {
    std::string parameters = Compact(method.parameters);
    for (const Type* owner = type.Base(); owner && owner->Table(); owner = owner->Base())
        for (const Method& candidate : owner->Table()->methods)
            if (std::string_view(method.name) == candidate.name && Compact(candidate.parameters) == parameters)
                return &candidate;
    return nullptr;
}

/// Calls the running method's own body, or that of the class above.
int CallReplaced(lua_State* lua, bool inherited) {
    try {
        if (running.empty()) throw ScriptError("only a function in a method's place has an original");
        // Only the innermost replaced method counts, so a script function called by another one
        // gets its own original.
        auto [hook, filled] = running.back();
        const Method* method = filled->method;
        if (inherited) {
            method = FindInherited(*filled->type, *method);
            if (!method) throw ScriptError(std::string(filled->type->Name()) + " inherits no " + filled->method->name);
        }
        std::vector<Value> values = PullValues(lua, 1);
        // A class that only inherits the method shares its slot with the class above.
        if (method->hook == hook) hook->passOnce = true;
        int results = CallAndPush(lua, *method, std::move(values), Dispatch::OwnBody);
        // The check in the called body normally uses up the pass. If no check was reached, a pass
        // left behind would make the next ordinary call skip its script.
        hook->passOnce = false;
        return results;
    } catch (const std::exception& error) {
        if (!running.empty()) running.back().first->passOnce = false;
        lua_pushstring(lua, error.what());
    }
    return lua_error(lua);
}
}

bool detail::anyConstructorHook = false;

Ref<Object> detail::MakeWithoutHooks(const Type& type) {
    // Puts the former value back on every way out, also when construction throws, so nested calls
    // do not disturb each other.
    struct Restore {
        const Type* before;
        ~Restore() { postponed = before; }
    } restore{std::exchange(postponed, &type)};
    return type.Table()->make();
}

void detail::RunConstructorHooks(Object& made) {
    // The mark serves one object of exactly this class; later ones run their hooks again.
    if (postponed == &made.GetType()) postponed = nullptr;
    else RunConstructorHooks(made, Value());
}

void detail::RunConstructorHooks(Object& made, const Value& argument) {
    std::vector<const Type*> classes;
    for (const Type* type = &made.GetType(); type; type = type->Base()) classes.push_back(type);
    // The list starts with the object's own class, so walking it backwards runs the base class's
    // hook first, as constructors do.
    for (auto type = classes.rbegin(); type != classes.rend(); ++type) {
        auto found = Now().constructors.find(*type);
        if (found == Now().constructors.end()) continue;
        // Holds the function while it runs, since the script may remove its own entry with hotfix.
        Ref<ScriptFunction> function = found->second;
        Value arguments[] = {Value(Ref<Object>(&made)), argument};
        function->Run({arguments, argument ? 2u : 1u});
    }
}

bool TakesHook(Hook& hook, const Object* self) {
    // Comes before anything else because the tables and passOnce are shared without a lock.
    if (std::this_thread::get_id() != mainThread) return false;
    if (hook.passOnce) {
        hook.passOnce = false;
        return false;
    }
    return FindFilled(hook, self) != nullptr;
}

// Call it only after TakesHook said yes for the same slot and object: the entry found is used
// without a null check.
void RunHook(Hook& hook, const Object* self, std::initializer_list<const void*> arguments, void* result) {
    const Filled filled = *FindFilled(hook, self);  // the script may replace itself
    const Method& method = *filled.method;
    std::vector<Value> all;
    all.reserve(arguments.size() + 1);
    if (self) all.push_back(Value(Ref<Object>(const_cast<Object*>(self))));
    std::vector<std::pair<const FieldKind*, void*>> places;  // of the script's results, in order
    // For a method that returns a bool and has one out parameter, a script's "return true, 5" puts
    // true into the result and 5 into the parameter. Without a result, the first value goes to the
    // first out parameter.
    if (method.result) places.push_back({method.result, result});
    for (int i = 0; i < method.count; ++i) {
        const void* argument = arguments.begin()[i];
        all.push_back(method.kinds[i]->read(argument));
        if (method.IsOut(i)) places.push_back({method.kinds[i], const_cast<void*>(argument)});
    }
    struct Running {
        Running(Hook& hook, const Filled& filled) { running.push_back({&hook, &filled}); }
        // Popping in the destructor keeps the stack right when the script throws.
        ~Running() { running.pop_back(); }
    } now(hook, filled);
    // At least one place is needed, because the first result is stored even for a method that
    // takes none back.
    std::vector<Value> results(std::max<size_t>(places.size(), 1));
    results[0] = filled.function->Run(all, std::span(results).subspan(1));
    for (size_t i = 0; i < places.size(); ++i)
        if (results[i]) places[i].first->write(places[i].second, results[i]);
}

void DefineHookFunctions(lua_State* lua) {
    lua_register(lua, "hotfix", &Hotfix);
    lua_register(lua, "original", [](lua_State* state) { return CallReplaced(state, false); });
    lua_register(lua, "base", [](lua_State* state) { return CallReplaced(state, true); });
}

void ForgetHooks() {
    // The slots lie outside the table and would stay marked as filled without an entry, so they
    // are reset while the table still lists them.
    for (auto& [hook, filled] : Now().methods) hook->filled = false;
    Now().methods.clear();
    Now().constructors.clear();
    detail::anyConstructorHook = false;
}
