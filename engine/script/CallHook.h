#pragma once

// What the woven checks and the generated tables call when a script stands in a method's place.

#include "engine/base/Callback.h"
#include "engine/base/List.h"
#include "engine/reflect/Hook.h"

#include <span>

/// Whether a script takes this call: it is meant for the object's class, we are on the main thread, and
/// the script itself is not just calling the method that it replaced.
bool TakesHook(Hook& hook, const Object* self);

/// Runs the script. `outs` receives what it returns beyond the method's own result.
Value RunHook(Hook& hook, const Object* self, std::span<Value> arguments, std::span<Value> outs);

/// An argument that the method gives a result back through.
template <class T>
struct OutArgument {
    T& place;
};
template <class T>
OutArgument<T> Out(T& place) {
    return {place};
}

namespace detail {
template <class T>
Value HookArgument(const T& argument) {
    return Value(argument);
}
template <class T>
Value HookArgument(const OutArgument<T>& argument) {
    return Value(argument.place);
}
template <class T>
constexpr int OutCount(const T*) {
    return 0;
}
template <class T>
constexpr int OutCount(const OutArgument<T>*) {
    return 1;
}
template <class T>
void TakeOut(const T&, Value*&) {}
template <class T>
void TakeOut(const OutArgument<T>& argument, Value*& outs) {
    if (!outs->IsNone()) argument.place = outs->Convert<T>();
    ++outs;
}
}

template <class R, class... A>
R CallHook(Hook& hook, const Object* self, const A&... arguments) {
    Value values[] = {detail::HookArgument(arguments)..., Value()};
    Value outs[(0 + ... + detail::OutCount(static_cast<const A*>(nullptr))) + 1];
    Value result = RunHook(hook, self, {values, sizeof...(A)}, {outs, std::size(outs) - 1});
    Value* next = outs;
    (detail::TakeOut(arguments, next), ...);
    if constexpr (!std::is_void_v<R>) {
        using Plain = std::remove_cvref_t<R>;
        static_assert(!std::is_reference_v<R>, "a method that scripts can replace returns no reference");
        return result.IsNone() ? Plain() : result.Convert<Plain>();
    }
}
