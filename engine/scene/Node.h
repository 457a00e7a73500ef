#pragma once

#include "engine/base/List.h"
#include "engine/scene/Component.h"

#include <string>
#include <vector>

/// Draws the subtree of its node, and is notified when that subtree changes.
class Surface {
public:
    virtual ~Surface() = default;
    virtual void ContentMoved() = 0;
};

/// A 2D affine transform from one node's space to another's; z is only translated.
struct Transform {
    float a = 1, b = 0, c = 0, d = 1, x = 0, y = 0, z = 0;

    Vector3 Apply(const Vector3& point) const {
        return {a * point.x + c * point.y + x, b * point.x + d * point.y + y, point.z + z};
    }
    /// Applies the inverse; a singular transform maps everything to its origin.
    Vector3 Undo(const Vector3& point) const {
        float area = a * d - b * c;
        if (area == 0) return {0, 0, point.z - z};
        float dx = point.x - x, dy = point.y - y;
        return {(d * dx - c * dy) / area, (a * dy - b * dx) / area, point.z - z};
    }
    Transform operator*(const Transform& inner) const {
        return {a * inner.a + c * inner.b,
                b * inner.a + d * inner.b,
                a * inner.c + c * inner.d,
                b * inner.c + d * inner.d,
                a * inner.x + c * inner.y + x,
                b * inner.x + d * inner.y + y,
                inner.z + z};
    }
};

/// A node of the scene graph: a name, a transform, ordered children and components.
class Node final : public Object {
public:
    explicit Node(std::string name = "Node");
    ~Node() override;

    /// A new node below `parent`; without one it belongs to the current scene.
    static Ref<Node> Make(std::string name, const Ref<Node>& parent = nullptr);
    /// A deep copy with all children, components and their state. References into the tree, weak ones too, are
    /// remapped to the copy. Lists and dictionaries are copied, nested ones too, and so is a record whose field is
    /// initialized with `New`; other objects are shared. Creation hooks run before this returns, unless the copy is
    /// inactive.
    static Ref<Node> Copy(const Ref<Node>& original, const Ref<Node>& parent);
    /// A copy with another local position and scale, which creation hooks already see.
    static Ref<Node> Copy(const Ref<Node>& original, const Ref<Node>& parent, const Vector3& position,
                          const Vector3& scale);

    const std::string& Name() const { return name_; }
    void Name(std::string name) { name_ = std::move(name); }

    Ref<Node> Parent() const { return parent_; }
    /// Reparents the node, as the last of its new siblings. Local position and scale stay as they are.
    void Parent(const Ref<Node>& parent);

    int ChildCount() const { return static_cast<int>(children_.size()); }
    Ref<Node> Child(int index) const;
    /// The direct child of that name, or a path "a/b"; none when it is missing.
    Ref<Node> Find(std::string_view path) const;
    /// The first node of that name anywhere below, inactive ones too.
    Ref<Node> FindBelow(std::string_view name) const;
    /// The sibling index.
    int Place() const;
    void Place(int index);
    bool IsBelow(const Ref<Node>& other) const;

    bool Active() const { return active_; }
    void Active(bool active);
    /// Active with all its parents.
    bool ActiveInTree() const { return activeInTree_; }

    /// An object layer, for cameras and hit tests.
    int Layer() const { return layer_; }
    void Layer(int layer) { layer_ = static_cast<int16_t>(layer); }

    Vector3 Position() const { return position_; }
    void Position(const Vector3& position);
    Vector3 Scale() const { return scale_; }
    void Scale(const Vector3& scale);
    /// Degrees about the z axis, counter-clockwise.
    float Rotation() const { return rotation_.z; }
    void Rotation(float degrees) { Angles({rotation_.x, rotation_.y, degrees}); }
    /// Euler angles in degrees; 2D drawing only uses z.
    Vector3 Angles() const { return rotation_; }
    void Angles(const Vector3& degrees);

    Vector3 WorldPosition() const { return ToWorld({}); }
    void WorldPosition(const Vector3& position);
    Vector3 ToWorld(const Vector3& local) const;
    Vector3 ToLocal(const Vector3& world) const;
    /// Scale and rotation with those of all parents.
    Vector3 WorldScale() const;
    float WorldRotation() const;
    /// From this node's space to that of a node above it, or to the world.
    Transform To(const Node* ancestor) const;

    template <class T>
    Ref<T> Add() {
        return Add(detail::KindOf<T>(), *New<T>()).template As<T>();
    }
    Ref<Component> Add(const Type& type);
    /// For scripts, whose classes arrive as names: `node:Add(Label)`, `node:Get(Label)`. Throws for an unknown class.
    Ref<Component> Add(const std::string& className);
    Ref<Component> Get(const std::string& className) const;
    /// The first component of that class, also of a class below it; none when there is none.
    template <class T>
    Ref<T> Get() const {
        for (const Ref<Component>& component : components_)
            if (Ref<T> found = Cast<T>(component)) return found;
        return nullptr;
    }
    template <class T>
    Ref<T> GetOrAdd() {
        Ref<T> found = Get<T>();
        return found ? found : Add<T>();
    }
    /// On this node or the nearest one above.
    template <class T>
    Ref<T> GetAbove() const {
        for (const Node* node = this; node; node = node->parent_)
            if (Ref<T> found = node->Get<T>()) return found;
        return nullptr;
    }
    enum class Include { Active, Inactive };
    /// All on this node and below, in child order.
    template <class T>
    Ref<List<Ref<T>>> GetBelow(Include include = Include::Inactive) const;
    template <class T>
    Ref<T> GetFirstBelow() const;
    const std::vector<Ref<Component>>& Components() const { return components_; }

    /// Takes effect at the end of the frame. Until then the node keeps its place and all it holds.
    void Destroy();
    bool Dying() const { return dying_; }

    /// Marks the surface that draws this node dirty; it rebuilds its draw list before the next drawing.
    void NoteChange();
    /// The surface rooted at this node; null when it is drawn by an ancestor's.
    Surface* OwnSurface() const { return surface_; }
    void SetSurface(Surface* surface) { surface_ = surface; }

private:
    friend class Component;
    friend class Frame;
    friend class Template;

    struct Added {
        Component* component;
        template <class T>
        Ref<T> As() const {
            return Ref<T>::Known(component);
        }
    };
    Added Add(const detail::ComponentKind& kind, Component& component);

    static Ref<Node> CopyTree(Node& original, Node* parent);
    static void RemapTree(Node& original);
    static void RemapFields(Object& copy, int depth);
    static Ref<Object> Remapped(const Ref<Object>& held, int depth);
    static void RemapItems(ListBase& copy, int depth);
    static void ForgetCopies(Node& original);
    void Attach(Node* parent);
    void Detach();
    void SwitchTree(bool active);
    void GatherSwitched(bool active, std::vector<Ref<Component>>& switched);
    /// One pass over the tree; false when it found nothing left to end.
    bool RunDestroyHooks();
    void Release();
    static void ReleaseComponent(Component& component);
    Transform Local() const;
    void NoteMotion();

    std::string name_;
    Node* parent_ = nullptr;
    Surface* surface_ = nullptr;
    std::vector<Ref<Node>> children_;
    std::vector<Ref<Component>> components_;
    Vector3 position_;
    Vector3 scale_{1, 1, 1};
    Vector3 rotation_;
    int16_t layer_ = 0;
    bool active_ = true;
    bool activeInTree_ = false;
    bool dying_ = false;
    bool ended_ = false;      // its destruction hooks ran
    Node* copied_ = nullptr;  // while a tree is copied: this one's copy
};

template <class T>
Ref<List<Ref<T>>> Node::GetBelow(Include include) const {
    Ref<List<Ref<T>>> found = New<List<Ref<T>>>();
    std::vector<const Node*> waiting{this};
    while (!waiting.empty()) {
        const Node* node = waiting.back();
        waiting.pop_back();
        if (include == Include::Active && !node->activeInTree_) continue;
        for (const Ref<Component>& component : node->components_)
            if (Ref<T> match = Cast<T>(component)) found->Add(match);
        for (auto child = node->children_.rbegin(); child != node->children_.rend(); ++child)
            if (*child) waiting.push_back(child->Get());
    }
    return found;
}

template <class T>
Ref<T> Node::GetFirstBelow() const {
    if (Ref<T> own = Get<T>()) return own;
    for (const Ref<Node>& child : children_)
        if (child)
            if (Ref<T> found = child->GetFirstBelow<T>()) return found;
    return nullptr;
}
