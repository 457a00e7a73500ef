#pragma once

#include "engine/base/Callback.h"
#include "engine/scene/Node.h"

/// What happens to a node under the player's finger. Each kind has one handler that is replaced by
/// setting it anew; clicks have others beside it that are added and removed. The one runs first.
/// Handlers get the node, so one method can serve many buttons. They stay with the original when the node
/// is copied.
class Listener : public Component {
public:
    using Click = Callback<void(Ref<Node>)>;
    using Switch = Callback<void(Ref<Node>, bool)>;
    using Drag = Callback<void(Ref<Node>, Vector2)>;

    Listener() = default;
    Listener(const Listener& original);

    /// The node's listener, made on first use.
    static Ref<Listener> Of(const Ref<Node>& node) { return node->GetOrAdd<Listener>(); }

    /// A touch that went down and up on the node without scrolling or dragging.
    Click onClick;
    /// The finger came down (true) or went up again (false). Every press ends, also when the node is hidden
    /// or destroyed under the finger.
    Switch onPress;
    /// A text input gained or lost the focus.
    Switch onFocus;
    /// The finger moves on the node: the step in the node's parent's units. For areas that are no items.
    /// A node with an `onDrag` takes the drag for itself; the other two alone only tell of it, and the view
    /// behind the node scrolls.
    Click onDragStart;
    Drag onDrag;
    Click onDragEnd;

    void AddClick(const Click& handler);
    void RemoveClick(const Click& handler);

    /// A method that a template names; it runs when no handler was set by code.
    Ref<Component> boundTarget;
    std::string boundMethod;

    /// Code may click a button itself.
    void SendClick();
    void SendPress(bool down);
    void SendFocus(bool gained);
    void SendDragStart();
    void SendDrag(const Vector2& step);
    void SendDragEnd();

    void OnDestroy() override;

    /// Called after every click with the node it hit, none for a miss.
    static void AddEveryClick(const Click& handler);
    static void RemoveEveryClick(const Click& handler);
    static void SendEveryClick(const Ref<Node>& node);

private:
    std::vector<Click> clicks_;
};

/// Gives buttons their click handler. They are nodes, or components that stand for their nodes; an empty reference,
/// a button that this template lacks, is passed over.
template <class... B>
void OnClick(const Listener::Click& handler, const Ref<B>&... buttons) {
    auto bind = [&handler]<class T>(const Ref<T>& button) {
        if (!button) return;
        if constexpr (std::same_as<T, Node>) Listener::Of(button)->onClick = handler;
        else Listener::Of(button->GetNode())->onClick = handler;
    };
    (bind(buttons), ...);
}
