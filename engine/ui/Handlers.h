#pragma once

#include "engine/base/Callback.h"
#include "engine/base/Guard.h"
#include "engine/scene/Node.h"

#include <algorithm>
#include <vector>

/// How the user interface calls the client: always guarded, and in an order that handlers may rely on.
namespace Handlers {

/// Calls the primary handler, then the additional ones. They may add and remove handlers meanwhile: a new one
/// waits for the next time, a removed one is not called any more.
template <class... A, class D>
void Call(const Callback<void(A...)>& one, const std::vector<Callback<void(A...)>>& others, D&& describe,
          const std::type_identity_t<A>&... arguments) {
    std::vector<Callback<void(A...)>> waiting = others;
    if (Callback<void(A...)> first = one) Guarded([&] { first(arguments...); }, describe);
    for (const Callback<void(A...)>& handler : waiting)
        if (std::find(others.begin(), others.end(), handler) != others.end())
            Guarded([&] { handler(arguments...); }, describe);
}

/// Calls a method by the name that a template gives, with the argument when it takes one. A method that
/// is missing is logged once.
void CallNamed(const Ref<Component>& target, const std::string& method, const Value& argument = {});
/// The same on the node's first component that has the method.
void CallNamed(const Ref<Node>& node, const std::string& method, const Value& argument = {});

/// Whether the node is interactive: active, and neither it nor an ancestor is being destroyed.
bool InPlay(const Ref<Node>& node);

}
