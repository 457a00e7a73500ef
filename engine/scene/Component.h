#pragma once

#include "engine/base/Callback.h"

#include <concepts>

class Node;

namespace detail {
/// What the scene must know about a component's class, found at compile time.
struct ComponentKind {
    enum Step : uint8_t {
        Create = 1,
        Enable = 2,
        Start = 4,
        Frame = 8,
        Fixed = 16,
        Late = 32,
        Disable = 64,
        Destroy = 128
    };
    uint8_t steps;
    Ref<Object> (*copy)(const Object& original);
};
template <class T>
const ComponentKind& KindOf();
}

/// A behaviour attached to a node. Its lifecycle hooks, in order:
/// - `OnCreate` while the node is made, its template fields already set, children before parents. On an
///   inactive node it waits until the node is first active.
/// - `OnEnable` right after it and at every later activation.
/// - whatever the maker calls, for example `Create(...)` of a panel;
/// - `OnStart` once, before the first frame step that the component sees;
/// - `OnFrame`, `OnFixedStep`, `OnLateFrame`;
/// - `OnDisable` when the node or the component is switched off;
/// - `OnDestroy` at the end of the frame in which the node was destroyed, parents before children.
///   What such a hook adds to a tree that is being destroyed is created as usual and destroyed in the same frame.
class Component : public Object {
public:
    Component() = default;
    Component(const Component& original);

    virtual void OnCreate() {}
    virtual void OnEnable() {}
    virtual void OnStart() {}
    virtual void OnFrame() {}
    virtual void OnFixedStep() {}
    virtual void OnLateFrame() {}
    virtual void OnDisable() {}
    virtual void OnDestroy() {}
    /// The node or one of its ancestors was reparented.
    virtual void OnMoved() {}

    /// The node it belongs to.
    Ref<Node> GetNode() const;

    /// A disabled component gets no frame steps.
    bool Enabled() const { return enabled_; }
    void Enabled(bool enabled);
    /// Enabled, on a node that is active with all its parents.
    bool Live() const { return live_; }

    /// Removes this component alone, at the end of the frame.
    void Destroy();

protected:
    /// The node without counting a reference, for the engine's inner loops.
    Node* OwnNode() const { return node_; }

private:
    friend class Node;
    friend class Frame;
    template <class T>
    friend const detail::ComponentKind& detail::KindOf();

    void Switch(bool live);
    /// Runs `OnDisable` and `OnDestroy`, after which no hook runs any more. False when that had happened before.
    bool End();

    Node* node_ = nullptr;
    const detail::ComponentKind* kind_ = nullptr;
    Component* copied_ = nullptr;  // while a tree is copied: this one's copy
    bool enabled_ = true;
    bool created_ = false;
    bool live_ = false;
    bool started_ = false;
    bool listed_ = false;  // is in the frame's update lists
    bool dying_ = false;
    bool ended_ = false;
};

template <class T>
const detail::ComponentKind& detail::KindOf() {
    using K = ComponentKind;
    // A hook that no class below `Component` declares keeps the base's type.
    static constexpr uint8_t steps = (std::same_as<decltype(&T::OnCreate), void (Component::*)()> ? 0 : K::Create) |
                                     (std::same_as<decltype(&T::OnEnable), void (Component::*)()> ? 0 : K::Enable) |
                                     (std::same_as<decltype(&T::OnStart), void (Component::*)()> ? 0 : K::Start) |
                                     (std::same_as<decltype(&T::OnFrame), void (Component::*)()> ? 0 : K::Frame) |
                                     (std::same_as<decltype(&T::OnFixedStep), void (Component::*)()> ? 0 : K::Fixed) |
                                     (std::same_as<decltype(&T::OnLateFrame), void (Component::*)()> ? 0 : K::Late) |
                                     (std::same_as<decltype(&T::OnDisable), void (Component::*)()> ? 0 : K::Disable) |
                                     (std::same_as<decltype(&T::OnDestroy), void (Component::*)()> ? 0 : K::Destroy);
    static constexpr K kind{steps, [](const Object& original) -> Ref<Object> {
                                if constexpr (std::copy_constructible<T>)
                                    return AsMade(new T(static_cast<const T&>(original)));
                                else throw std::runtime_error("this component cannot be copied");
                            }};
    return kind;
}
