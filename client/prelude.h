#pragma once

// What nearly every source of the game needs, compiled once. Sources include it; headers never do.
// What every feature adds a line to (panels, messages, events, models, tables) stands in headers of its own.

#include "client/core/EventCenter.h"
#include "client/core/GameMain.h"
#include "client/core/Listening.h"
#include "client/core/Tools.h"
#include "client/core/forms/Tr.h"
#include "client/net/BasePacket.h"
#include "client/ui/UIManager.h"

#include <algorithm>

/// The panel manager of the current scene.
inline UIManager& Panels() { return *UIManager::instance; }
inline EventCenter& Events() { return *EventCenter::instance; }

/// Shows a toast.
void Tip(const std::string& text);
/// Asks a question; `ok` gets `param` when the player agrees. A "no" does nothing.
void Confirm(const std::string& text, const Callback<void(Value)>& ok, const Value& param = {});

namespace detail {
void SendFilled(const Ref<BasePacket>& packet, std::initializer_list<Value> keys);
Ref<Node> MakeFirstTemplate(const Type& type, const Ref<Node>& parent, const Vector3& position);
}

/// Sends a request whose first fields, in the order of its header, get these values:
/// `Send<EmailPacket>(EmailPacket::READ, mail->id)`. A request that skips fields is filled by name and handed to
/// `GameMain::Send`.
template <class P, class... A>
void Send(const A&... keys) {
    detail::SendFilled(New<P>(), {Value(keys)...});
}

/// An instance of a template below `parent`; none when there is no such template.
Ref<Node> Make(const std::string& path, const Ref<Node>& parent, const Vector3& position = {});
/// The same, for the component at its root.
template <class T>
Ref<T> Make(const std::string& path, const Ref<Node>& parent, const Vector3& position = {}) {
    Ref<Node> node = Make(path, parent, position);
    return node ? node->Get<T>() : nullptr;
}
/// An instance of the first `TEMPLATE` that the class names.
template <class T>
Ref<T> Make(const Ref<Node>& parent, const Vector3& position = {}) {
    Ref<Node> node = detail::MakeFirstTemplate(TypeOf<T>(), parent, position);
    return node ? node->Get<T>() : nullptr;
}
