/*
 * Passes what happens to a node on to its handlers. The senders hand the node and a text that
 * describes the event to Handlers. For a click, the method named by a template stands in for a
 * missing `onClick`, and the added handlers get their turn either way. One more list, shared by
 * all listeners, serves every click.
 */
#include "engine/ui/Listener.h"

#include "engine/ui/Handlers.h"
#include "engine/ui/Touches.h"

namespace {
std::vector<Listener::Click> everyClick;

// The text is put together only when the result is called. `what` is kept as a pointer and has to
// outlive it, as literals do.
auto About(const Ref<Node>& node, const char* what) {
    return [node, what] { return std::string(what) + " \"" + (node ? node->Name() : "") + "\""; };
}
}

Listener::Listener(const Listener& original)
    : Component(original), boundTarget(original.boundTarget), boundMethod(original.boundMethod) {}

void Listener::AddClick(const Click& handler) { clicks_.push_back(handler); }
void Listener::RemoveClick(const Click& handler) { std::erase(clicks_, handler); }

void Listener::SendClick() {
    // A handler may destroy the node or set `onClick` anew, so both references and the copy in
    // `one` are held until the end.
    Ref<Listener> self(this);
    Ref<Node> node = GetNode();
    Click one = onClick;
    if (!one) Handlers::CallNamed(boundTarget, boundMethod, node);
    Handlers::Call(one, clicks_, About(node, "click on"), node);
}

void Listener::SendPress(bool down) {
    Ref<Listener> self(this);
    Ref<Node> node = GetNode();
    Handlers::Call(onPress, {}, About(node, down ? "press on" : "release of"), node, down);
}

void Listener::SendFocus(bool gained) {
    Handlers::Call(onFocus, {}, About(GetNode(), gained ? "focus of" : "lost focus of"), GetNode(), gained);
}
void Listener::SendDragStart() { Handlers::Call(onDragStart, {}, About(GetNode(), "drag start of"), GetNode()); }
void Listener::SendDrag(const Vector2& step) {
    Handlers::Call(onDrag, {}, About(GetNode(), "drag of"), GetNode(), step);
}
void Listener::SendDragEnd() { Handlers::Call(onDragEnd, {}, About(GetNode(), "drag end of"), GetNode()); }

void Listener::OnDestroy() {
    Touches::Lose(GetNode());  // while there is somebody to hear of it
    clicks_.clear();
}

void Listener::AddEveryClick(const Click& handler) { everyClick.push_back(handler); }
void Listener::RemoveEveryClick(const Click& handler) { std::erase(everyClick, handler); }
void Listener::SendEveryClick(const Ref<Node>& node) {
    Handlers::Call({}, everyClick, About(node, "every click, now on"), node);
}
