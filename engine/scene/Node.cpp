/*
 * Keeps the tree of nodes: its order, activity, transforms, copies and end. A node holds its
 * children and components by counted references, while the way back up is a plain pointer that has
 * to be cleared when either side goes. `Attach` and `Active` lead to `SwitchTree`, which creates
 * components and switches them on or off. Copying builds and remaps the whole tree before it is
 * attached, so hooks meet finished fields. `Destroy` only queues the node; `Frame` then repeats
 * `RunDestroyHooks` until nothing is found and calls `Release`.
 */
#include "engine/scene/Node.h"

#include "engine/base/Guard.h"
#include "engine/base/MyDictionary.h"
#include "engine/base/Text.h"
#include "engine/scene/Frame.h"

#include <algorithm>
#include <cmath>

namespace {
/// Lists and records nested deeper than this can only be a cycle.
constexpr int MaxCopyDepth = 32;

const Type& ClassNamed(const std::string& name) {
    const Type* type = Type::Find(name);
    if (!type) throw std::runtime_error("there is no class " + name);
    return *type;
}
}

Node::Node(std::string name) : name_(std::move(name)) {}

Node::~Node() {
    // Others may still hold references to the components and children, so their plain pointers to
    // this node are cleared.
    for (const Ref<Component>& component : components_)
        if (component.Raw()) static_cast<Component*>(component.Raw())->node_ = nullptr;
    for (const Ref<Node>& child : children_) static_cast<Node*>(child.Raw())->parent_ = nullptr;
}

Ref<Node> Node::Make(std::string name, const Ref<Node>& parent) {
    Ref<Node> node = New<Node>(std::move(name));
    node->Attach((parent ? parent : Frame::SceneRoot()).Get());
    return node;
}

// ---- children

void Node::Attach(Node* parent) {
    parent_ = parent;
    // The node is in its parent's list before any hook runs, so hooks find it in its place.
    parent->children_.push_back(this);
    // A move between two active parents changes nothing here, because `SwitchTree` returns when
    // the state is the same; no enable or disable hook runs for it.
    if (active_ && parent->activeInTree_) SwitchTree(true);
    else if (activeInTree_) SwitchTree(false);
    NoteChange();
}

void Node::Detach() {
    // Nodes that `ReleaseNodes` has cut loose return here, which spares each of them a search
    // among its siblings.
    if (!parent_) return;
    auto& siblings = parent_->children_;
    auto own =
        std::find_if(siblings.begin(), siblings.end(), [this](const Ref<Node>& child) { return child.Raw() == this; });
    parent_ = nullptr;
    // This gives up the parent's reference, so callers that go on using the node hold one of their
    // own.
    if (own != siblings.end()) siblings.erase(own);
}

void Node::Parent(const Ref<Node>& parent) {
    Node* target = (parent ? parent : Frame::SceneRoot()).Get();
    // Once its destruction hooks have run, no move saves a node.
    if (target == parent_ || ended_) return;
    if (target == this || target->IsBelow(this)) throw std::runtime_error("\"" + name_ + "\" cannot move into itself");
    Ref<Node> self(this);
    // Tells the surface the node leaves; `Attach` tells the one it comes to.
    NoteChange();
    Detach();
    Attach(target);
    // Widgets that stay visible belong to another panel now.
    for (const Ref<Component>& component : *GetBelow<Component>())
        Guarded([&] { component->OnMoved(); },
                [&] { return std::string(component->GetType().Name()) + " in \"" + name_ + "\", moved"; });
}

Ref<Node> Node::Child(int index) const {
    if (index < 0 || index >= ChildCount())
        throw ListError("child " + std::to_string(index) + " of \"" + name_ + "\", which has " +
                        std::to_string(ChildCount()));
    return children_[index];
}

// Goes on to the next sibling when a path fails further down: with two children `a` of which only
// the second has a `b`, "a/b" still finds it.
Ref<Node> Node::Find(std::string_view path) const {
    size_t slash = path.find('/');
    std::string_view first = path.substr(0, slash);
    for (const Ref<Node>& child : children_) {
        if (!child || child->name_ != first) continue;
        if (slash == std::string_view::npos) return child;
        if (Ref<Node> found = child->Find(path.substr(slash + 1))) return found;
    }
    return nullptr;
}

// Searches depth first, so a match anywhere below the first child comes before a second child of
// that name.
Ref<Node> Node::FindBelow(std::string_view name) const {
    for (const Ref<Node>& child : children_) {
        if (!child) continue;
        if (child->name_ == name) return child;
        if (Ref<Node> found = child->FindBelow(name)) return found;
    }
    return nullptr;
}

int Node::Place() const {
    if (!parent_) return 0;
    auto& siblings = parent_->children_;
    return static_cast<int>(
        std::find_if(siblings.begin(), siblings.end(), [this](const Ref<Node>& child) { return child.Raw() == this; }) -
        siblings.begin());
}

void Node::Place(int index) {
    if (!parent_) return;
    auto& siblings = parent_->children_;
    Ref<Node> self(this);
    siblings.erase(siblings.begin() + Place());
    // The index counts without the node itself: in A, B, C, placing A at 1 gives B, A, C. Values
    // out of range go to the nearest end.
    siblings.insert(siblings.begin() + std::clamp(index, 0, static_cast<int>(siblings.size())), self);
    NoteChange();
}

// A node is not below itself, which is why `Parent` tests for that case separately.
bool Node::IsBelow(const Ref<Node>& other) const {
    for (const Node* node = parent_; node; node = node->parent_)
        if (node == other.Raw()) return true;
    return false;
}

// ---- activity

void Node::Active(bool active) {
    if (active == active_) return;
    active_ = active;
    // A node under an inactive parent only remembers the wish; it takes effect when the parent is
    // switched on.
    SwitchTree(active && parent_ && parent_->activeInTree_);
    NoteChange();
}

// Sets the flags of the whole subtree before any hook runs and puts the components of children
// before those of their parents. A child that is switched off itself, or already in the wanted
// state, is left out with everything below it.
void Node::GatherSwitched(bool active, std::vector<Ref<Component>>& switched) {
    activeInTree_ = active;
    for (const Ref<Node>& child : children_)
        if (child && child->active_ && child->activeInTree_ != active) child->GatherSwitched(active, switched);
    switched.insert(switched.end(), components_.begin(), components_.end());
}

/// Components are gathered before the first hook runs: hooks add, move and switch nodes.
void Node::SwitchTree(bool active) {
    if (activeInTree_ == active) return;
    // One vector serves all levels of nesting, so that copying a small tree allocates nothing here.
    static std::vector<Ref<Component>> shared;
    std::vector<Ref<Component>> switched;
    // While this call holds the vector, a nested call made by a hook finds `shared` empty and
    // gathers into storage of its own.
    switched.swap(shared);
    switched.clear();
    GatherSwitched(active, switched);

    if (active) {
        for (const Ref<Component>& component : switched) {
            if (!component || component->created_ || component->ended_) continue;
            // An earlier hook may have removed the component or switched its node off. It then
            // stays uncreated until its node is next activated.
            if (!component->node_ || !component->node_->activeInTree_) continue;
            // Set before the hook, so that a nested `SwitchTree` does not create it a second time.
            component->created_ = true;
            if (component->kind_->steps & detail::ComponentKind::Create)
                Guarded([&] { component->OnCreate(); },
                        [&] {
                            return std::string(component->GetType().Name()) + " on \"" + component->node_->name_ +
                                   "\", creation";
                        });
        }
    }
    // Enabling waits until the creation hooks of the whole subtree have run. It goes by the state
    // of now and not by `active`, as those hooks may have changed it.
    for (const Ref<Component>& component : switched)
        if (component && component->node_)
            component->Switch(component->node_->activeInTree_ && component->enabled_ && component->created_);

    // Empties the vector before it is handed back, so that no component is kept alive by it.
    switched.clear();
    shared.swap(switched);
}

// ---- transform

Transform Node::Local() const {
    if (rotation_.z == 0) return {scale_.x, 0, 0, scale_.y, position_.x, position_.y, position_.z};
    float radians = rotation_.z * 0.017453292519943295f;
    float sine = std::sin(radians), cosine = std::cos(radians);
    // The first pair is where the x axis goes, the second where the y axis goes. With a scale of
    // 2, 3 and an angle of 90 degrees they are about (0, 2) and (-3, 0).
    return {scale_.x * cosine, scale_.x * sine, -scale_.y * sine, scale_.y * cosine,
            position_.x,       position_.y,     position_.z};
}

Transform Node::To(const Node* ancestor) const {
    Transform matrix = Local();
    // The ancestor's own transform is left out, so the result is in its local space. With null, or
    // a node that is not above this one, the walk goes up to the root.
    for (const Node* node = parent_; node && node != ancestor; node = node->parent_) matrix = node->Local() * matrix;
    return matrix;
}

Vector3 Node::ToWorld(const Vector3& local) const { return To(nullptr).Apply(local); }
Vector3 Node::ToLocal(const Vector3& world) const { return To(nullptr).Undo(world); }

// Multiplies the scales level by level without regard to rotations in between.
Vector3 Node::WorldScale() const {
    Vector3 scale = scale_;
    for (const Node* node = parent_; node; node = node->parent_)
        scale = {scale.x * node->scale_.x, scale.y * node->scale_.y, scale.z * node->scale_.z};
    return scale;
}

float Node::WorldRotation() const {
    float rotation = rotation_.z;
    // The sum is not wrapped: 300 and 100 degrees give 400.
    for (const Node* node = parent_; node; node = node->parent_) rotation += node->rotation_.z;
    return rotation;
}

void Node::Position(const Vector3& position) {
    // Setting the same value again does not trouble the surface, so callers may do it every frame.
    if (position == position_) return;
    position_ = position;
    NoteMotion();
}
void Node::Scale(const Vector3& scale) {
    if (scale == scale_) return;
    scale_ = scale;
    NoteMotion();
}
void Node::Angles(const Vector3& degrees) {
    if (degrees == rotation_) return;
    rotation_ = degrees;
    NoteMotion();
}
void Node::WorldPosition(const Vector3& position) { Position(parent_ ? parent_->ToLocal(position) : position); }

void Node::NoteChange() {
    // Only the nearest surface is told, starting with the node's own; those further up hear
    // nothing from here.
    for (Node* node = this; node; node = node->parent_)
        if (node->surface_) return node->surface_->ContentMoved();
}

/// A panel that scrolls takes its content along: nothing in it moved.
void Node::NoteMotion() {
    if (!surface_) NoteChange();
}

// ---- components

Node::Added Node::Add(const detail::ComponentKind& kind, Component& component) {
    // Node and kind are set before the hook, which may already ask for its node. On an inactive
    // node no hook runs here; `SwitchTree` makes up for it at the first activation.
    component.node_ = this;
    component.kind_ = &kind;
    components_.push_back(&component);
    if (activeInTree_) {
        component.created_ = true;
        if (kind.steps & detail::ComponentKind::Create)
            Guarded([&] { component.OnCreate(); },
                    [&] { return std::string(component.GetType().Name()) + " on \"" + name_ + "\", creation"; });
        component.Switch(component.enabled_);
        NoteChange();
    }
    return {&component};
}

Ref<Component> Node::Add(const Type& type) {
    const TypeTable* table = type.Table();
    if (!table || !table->make || !table->componentKind)
        throw std::runtime_error(std::string(type.Name()) + " is no component");
    // Holds the new object until `components_` has a reference of its own.
    Ref<Object> made = table->make();
    return Ref<Component>(Add(table->componentKind(), *static_cast<Component*>(made.Get())).component);
}

Ref<Component> Node::Add(const std::string& className) { return Add(ClassNamed(className)); }

Ref<Component> Node::Get(const std::string& className) const {
    const Type& type = ClassNamed(className);
    for (const Ref<Component>& component : components_)
        if (component->GetType().Is(type)) return component;
    return nullptr;
}

// ---- copies

Ref<Node> Node::CopyTree(Node& original, Node* parent) {
    Ref<Node> copy = New<Node>(original.name_);
    // The original points to its copy while copying goes on; the remapping passes use this to look
    // up what a reference must become.
    original.copied_ = copy.Get();
    copy->position_ = original.position_;
    copy->scale_ = original.scale_;
    copy->rotation_ = original.rotation_;
    copy->layer_ = original.layer_;
    copy->active_ = original.active_;
    copy->parent_ = parent;
    copy->components_.reserve(original.components_.size());
    for (const Ref<Component>& component : original.components_) {
        Ref<Component> twin = Ref<Component>::Known(component->kind_->copy(*component).Raw());
        component->copied_ = twin.Get();
        twin->node_ = copy.Get();
        copy->components_.push_back(std::move(twin));
    }
    copy->children_.reserve(original.children_.size());
    // Children that are being destroyed are left out. Their `copied_` stays null, by which the
    // later passes know to skip them.
    for (const Ref<Node>& child : original.children_)
        if (child && !child->dying_) copy->children_.push_back(CopyTree(*child, copy.Get()));
    return copy;
}

// Walks the originals, as only they know their copies.
void Node::RemapTree(Node& original) {
    for (const Ref<Component>& component : original.components_) RemapFields(*component->copied_, 0);
    for (const Ref<Node>& child : original.children_)
        if (child && child->copied_) RemapTree(*child);
}

void Node::RemapFields(Object& copy, int depth) {
    for (const Field* field : copy.GetType().LinkFields()) {
        void* place = field->In(copy);
        // An indirect field is read and written through its kind as a `Value`; the others lie in
        // place as a `Ref` and can be replaced directly.
        if (field->links == Field::Links::Indirect) {
            if (Object* held = field->kind->read(place).ObjectOrNull())
                field->kind->write(place, Value(Remapped(held, depth)));
            continue;
        }
        auto& reference = *static_cast<Ref<Object>*>(place);
        if (!reference) continue;
        // An owned record is cloned, so that original and copy do not share it, and the clone's
        // own links are remapped in turn. Where no clone is made, because the depth limit is
        // reached or `clone` gives none, the copy keeps the same record.
        if (field->links != Field::Links::Owned) {
            reference = Remapped(reference, depth);
        } else if (Ref<Object> record = depth < MaxCopyDepth ? field->clone(*reference) : nullptr) {
            RemapFields(*record, depth + 1);
            reference = record;
        }
    }
}

/// What the copy holds in place of an object that the original holds.
Ref<Object> Node::Remapped(const Ref<Object>& held, int depth) {
    Object* object = held.Raw();
    if (&object->GetType() == &TypeOf<Node>()) {
        // A node inside the copied tree becomes its twin, while one outside it stays as it is.
        // Components below follow the same rule.
        Node* copy = static_cast<Node*>(object)->copied_;
        return copy ? copy : object;
    }
    if (auto* component = dynamic_cast<Component*>(object)) return component->copied_ ? component->copied_ : object;
    if (depth >= MaxCopyDepth) throw std::runtime_error("a list that contains itself cannot be copied");
    if (auto* list = dynamic_cast<ListBase*>(object)) {
        // Lists are copied even when nothing in them changes, so that a later change to one tree's
        // list does not show in the other. Two fields that share a list get two separate copies.
        Ref<ListBase> copy = list->CopyBase();
        RemapItems(*copy, depth + 1);
        return copy;
    }
    if (auto* dictionary = dynamic_cast<DictionaryBase*>(object)) {
        Ref<DictionaryBase> copy = dictionary->CopyBase();
        RemapItems(*copy->Keys(), depth + 1);
        RemapItems(*copy->Values(), depth + 1);
        return copy;
    }
    return held;
}

void Node::RemapItems(ListBase& copy, int depth) {
    for (int i = 0; i < copy.Count(); ++i) {
        Ref<Object> item = copy.ValueAt(i).ObjectOrNull();
        if (!item) continue;
        // Written back only when the item was replaced; plain references out of the tree stay
        // untouched.
        if (Ref<Object> remapped = Remapped(item, depth); remapped != item) copy.PutValue(i, Value(remapped));
    }
}

/// Only after the whole tree is remapped: a field may refer to any node, also to one that was visited before it.
void Node::ForgetCopies(Node& original) {
    original.copied_ = nullptr;
    for (const Ref<Component>& component : original.components_) component->copied_ = nullptr;
    for (const Ref<Node>& child : original.children_)
        if (child && child->copied_) ForgetCopies(*child);
}

Ref<Node> Node::Copy(const Ref<Node>& original, const Ref<Node>& parent) {
    return Copy(original, parent, original->position_, original->scale_);
}

Ref<Node> Node::Copy(const Ref<Node>& original, const Ref<Node>& parent, const Vector3& position,
                     const Vector3& scale) {
    Ref<Node> copy;
    try {
        copy = CopyTree(*original, nullptr);
        RemapTree(*original);
    } catch (...) {
        // A failure may leave only part of the tree marked. Each parent is marked before its
        // children, so this walk reaches all marks, and the next copy does not meet stale ones.
        ForgetCopies(*original);
        throw;
    }
    ForgetCopies(*original);
    // Set before attaching, so that `OnCreate` already sees the final place and size.
    copy->position_ = position;
    copy->scale_ = scale;
    copy->Attach((parent ? parent : Frame::SceneRoot()).Get());
    return copy;
}

// ---- the end

void Node::Destroy() {
    // Destroying twice queues once. Until the end of the frame the node stays in the tree and
    // keeps its state.
    if (dying_ || Gone()) return;
    dying_ = true;
    NoteChange();
    Frame::AwaitDestruction(Ref<Node>(this));
}

/// Hooks may add, remove and reorder children and components. What a pass misses by that, the next one finds.
bool Node::RunDestroyHooks() {
    bool found = !ended_;
    dying_ = ended_ = true;
    const size_t childCount = children_.size();
    // The node's own components end before its children. Those added by a hook lie beyond `count`
    // and wait for the next round.
    for (size_t i = 0, count = components_.size(); i < count; ++i) found |= components_[i]->End();
    for (size_t i = 0, visited = 0; i < children_.size() && visited < childCount; ++visited) {
        Ref<Node> child = children_[i];
        found |= child->RunDestroyHooks();
        // Steps on only if the child is still in its place. If A in A, B, C puts itself last,
        // index 0 holds B and is visited next, and `visited` still ends the loop after three.
        if (i < children_.size() && children_[i].Raw() == child.Raw()) ++i;
    }
    return found;
}

void Node::ReleaseComponent(Component& component) {
    component.ended_ = true;
    // Must come before `MarkGone`, after which `Switch` does nothing, and before `node_` is
    // cleared, because the description of a failing hook names the node.
    component.Switch(false);  // only still live when endless destruction hooks were cut off
    component.MarkGone();
    if (component.node_) component.node_->NoteChange();
    component.node_ = nullptr;
    component.GetType().ReleaseFields(component);
}

void Node::Release() {
    if (Gone()) return;
    // `Detach` may give up the last other reference to this node.
    Ref<Node> self(this);
    NoteChange();
    Detach();
    // The children are taken out and lose their parent first, so their own `Release` finds nothing
    // to detach from.
    std::vector<Ref<Node>> children = std::move(children_);
    children_.clear();
    for (const Ref<Node>& child : children)
        if (child.Raw()) static_cast<Node*>(child.Raw())->parent_ = nullptr, child->Release();
    MarkGone();
    activeInTree_ = false;
    for (size_t i = 0; i < components_.size(); ++i)
        if (components_[i]) ReleaseComponent(*components_[i]);
    components_.clear();
}
