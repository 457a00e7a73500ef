/*
 * Runs the methods that templates name and tells whether a node is in play. Both forms of
 * CallNamed look a method up with FindCallable and pass it to Run, which guards the call; a name
 * without a method goes to LogMissing.
 */
#include "engine/ui/Handlers.h"

#include "engine/base/Log.h"

#include <set>

namespace {
/// The overload that fits best; a method may leave the argument out, or get an empty one.
const Method* FindCallable(const Component& target, const std::string& name, bool hasArgument) {
    const Method* method = target.GetType().FindMethod(name, hasArgument);
    return method ? method : target.GetType().FindMethod(name, !hasArgument);
}

void Run(const Ref<Component>& target, const Method& method, const Value& argument) {
    // The span is as long as the method's parameter count, so one without parameters gets none.
    // The count must not exceed 1, the size of the array.
    Value arguments[] = {argument};
    Guarded([&] { method.Invoke(target.Get(), std::span(arguments, method.count)); },
            [&] { return std::string(target->GetType().Name()) + "." + method.name + ", named by a template"; });
}

void LogMissing(std::string_view owner, const std::string& method) {
    static std::set<std::string> logged;
    std::string name = std::string(owner) + "." + method;
    if (logged.insert(name).second) Log::Error("a template names the method " + name + ", which does not exist");
}
}

void Handlers::CallNamed(const Ref<Component>& target, const std::string& method, const Value& argument) {
    if (!target || method.empty()) return;
    if (const Method* found = FindCallable(*target, method, !argument.IsNone())) Run(target, *found, argument);
    else LogMissing(target->GetType().Name(), method);
}

void Handlers::CallNamed(const Ref<Node>& node, const std::string& method, const Value& argument) {
    if (!node || method.empty()) return;
    for (const Ref<Component>& component : node->Components())
        if (const Method* found = component ? FindCallable(*component, method, !argument.IsNone()) : nullptr)
            return Run(Ref<Component>(component), *found, argument);
    LogMissing("\"" + node->Name() + "\"", method);
}

bool Handlers::InPlay(const Ref<Node>& node) {
    if (!node || !node->ActiveInTree()) return false;
    for (Ref<Node> above = node; above; above = above->Parent())
        if (above->Dying()) return false;
    return true;
}
