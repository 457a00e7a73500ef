#pragma once

// What the woven checks and the generated tables call when a script stands in a method's place. This is compiled
// into every method of the client, so it converts nothing itself: the type tables know the arguments.

#include "engine/base/Value.h"
#include "engine/reflect/Hook.h"

#include <initializer_list>

/// Whether a script takes this call: it is meant for the object's class, we are on the main thread, and
/// the script itself is not just calling the method that it replaced.
bool TakesHook(Hook& hook, const Object* self);

/// Runs the script with the arguments at these addresses. What it returns goes to `result`, then to the reference
/// arguments; nil leaves them as they are.
void RunHook(Hook& hook, const Object* self, std::initializer_list<const void*> arguments, void* result = nullptr);

template <class R>
R CallHook(Hook& hook, const Object* self, std::initializer_list<const void*> arguments) {
    std::remove_const_t<R> result{};
    RunHook(hook, self, arguments, &result);
    return result;
}

namespace detail {
/// Makes an object whose constructor hooks the caller runs later, when it is complete.
Ref<Object> MakeWithoutHooks(const Type& type);
/// The scripts get `argument` after the object.
void RunConstructorHooks(Object& made, const Value& argument);
}
