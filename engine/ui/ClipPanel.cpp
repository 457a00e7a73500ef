#include "engine/ui/ClipPanel.h"

#include "engine/base/Guard.h"
#include "engine/ui/TouchArea.h"
#include "engine/ui/Widget.h"

#include <algorithm>
#include <cmath>
#include <unordered_map>

namespace {
/// Nodes on this layer let every touch through.
constexpr int untouchableLayer = 21;

uint32_t made = 0;
std::vector<ClipPanel*> livePanels;
bool sorted = true;

/// What a component means to a panel. Asked for every component of a tree, so the answer is kept by class.
enum class Part : uint8_t { Other, Widget, Figure, TouchArea };
Part PartOf(Component& component) {
    static std::unordered_map<const Type*, Part> known;
    auto [place, isNew] = known.try_emplace(&component.GetType(), Part::Other);
    if (isNew) {
        if (dynamic_cast<Widget*>(&component)) place->second = Part::Widget;
        else if (dynamic_cast<Drawable*>(&component)) place->second = Part::Figure;
        else if (dynamic_cast<TouchArea*>(&component)) place->second = Part::TouchArea;
    }
    return place->second;
}

/// Depth, then widgets before figures, then age, as one number.
uint64_t Order(int depth, bool figure, uint32_t made) {
    return static_cast<uint64_t>(static_cast<uint32_t>(depth) ^ 0x80000000u) << 32 |
           static_cast<uint64_t>(figure) << 31 | (made & 0x7fffffffu);
}
constexpr uint64_t nothing = ~uint64_t{0};

Node* ParentOf(const Node& node) { return static_cast<Node*>(node.Parent().Raw()); }

float PassedAlpha(const Node& node) {
    float alpha = 1;
    for (const Ref<Component>& component : node.Components()) {
        Part part = PartOf(*component);
        if (component->Live() && (part == Part::Widget || part == Part::Figure))
            alpha *= static_cast<Drawable&>(*component).PassedAlpha();
    }
    return alpha;
}

/// Where points of the world lie on the canvas.
Transform WorldOnCanvas() {
    float unit = Screen::PixelsPerUnit();
    return {unit, 0, 0, -unit, Screen::Width() / 2.0f, Screen::Height() / 2.0f, 0};
}

struct Box {
    float left, top, right, bottom;

    static Box Around(const Region& region, const Transform& place) {
        Box box{1e9f, 1e9f, -1e9f, -1e9f};
        for (int corner = 0; corner < 4; ++corner) {
            Vector3 point = place.Apply({region.x + (corner & 1 ? 0.5f : -0.5f) * region.width,
                                         region.y + (corner & 2 ? 0.5f : -0.5f) * region.height});
            box = {std::min(box.left, point.x), std::min(box.top, point.y), std::max(box.right, point.x),
                   std::max(box.bottom, point.y)};
        }
        return box;
    }
    Box Inside(const Box& other) const {
        return {std::max(left, other.left), std::max(top, other.top), std::min(right, other.right),
                std::min(bottom, other.bottom)};
    }
    bool Empty() const { return left >= right || top >= bottom; }
};
}

struct ClipPanel::Segment {
    Mesh mesh;
    const Item* moving = nullptr;
};

ClipPanel::ClipPanel() : made_(++made) {}
ClipPanel::~ClipPanel() = default;
/// Handlers stay with the original: they belong to whoever listens to that one.
ClipPanel::ClipPanel(const ClipPanel& original)
    : Component(original),
      depth_(original.depth_),
      region_(original.region_),
      offset_(original.offset_),
      alpha_(original.alpha_),
      clipping_(original.clipping_),
      made_(++made) {}

void ClipPanel::OnEnable() {
    Node& node = *OwnNode();
    node.NoteChange();  // the panel above loses what is below
    node.SetSurface(this);
    dirty_ = true;
    livePanels.push_back(this);
    sorted = false;
}

void ClipPanel::OnDisable() {
    std::erase(livePanels, this);
    Node& node = *OwnNode();
    node.SetSurface(nullptr);
    node.NoteChange();
}

// ---- settings

void ClipPanel::Depth(int depth) {
    if (depth == depth_) return;
    depth_ = depth;
    sorted = false;
}

void ClipPanel::Clipping(bool clipping) { clipping_ = clipping; }
void ClipPanel::BaseClipRegion(const Region& region) { region_ = region; }
void ClipPanel::Alpha(float alpha) { alpha_ = alpha; }

void ClipPanel::ClipOffset(const Vector2& offset) {
    if (offset == offset_) return;
    offset_ = offset;
    if (!moved_ && alsoMoved_.empty()) return;
    Ref<ClipPanel> self(this);
    auto call = [&](const Callback<void(Ref<ClipPanel>)>& handler) {
        if (handler)
            Guarded([&] { handler(self); }, [&] { return "clip move of \"" + self->GetNode()->Name() + "\""; });
    };
    // Handlers may set and remove handlers.
    auto also = alsoMoved_;
    call(Callback(moved_));
    for (const auto& handler : also) call(handler);
}

void ClipPanel::AddClipMove(const Callback<void(Ref<ClipPanel>)>& handler) { alsoMoved_.push_back(handler); }
void ClipPanel::RemoveClipMove(const Callback<void(Ref<ClipPanel>)>& handler) { std::erase(alsoMoved_, handler); }

// ---- where it lies

Region ClipPanel::Window() const {
    return {region_.x + offset_.x, region_.y + offset_.y, region_.width, region_.height};
}

ClipPanel* ClipPanel::Above() const {
    for (Node* node = OwnNode() ? ParentOf(*OwnNode()) : nullptr; node; node = ParentOf(*node))
        if (node->OwnSurface()) return static_cast<ClipPanel*>(node->OwnSurface());
    return nullptr;
}

bool ClipPanel::Shows(const Vector3& world) const {
    for (const ClipPanel* panel = this; panel; panel = panel->Above()) {
        if (!panel->clipping_ || !panel->OwnNode()) continue;
        Region window = panel->Window();
        Vector3 point = panel->OwnNode()->ToLocal(world);
        if (std::abs(point.x - window.x) > window.width / 2 || std::abs(point.y - window.y) > window.height / 2)
            return false;
    }
    return true;
}

/// With all that fades it from above; 0 for what is about to be destroyed.
float ClipPanel::ShownAlpha() const {
    if (OwnNode()->Dying()) return 0;
    float alpha = alpha_;
    for (Node* node = ParentOf(*OwnNode()); node; node = ParentOf(*node)) {
        if (node->Dying()) return 0;
        alpha *= PassedAlpha(*node);
        if (node->OwnSurface()) return alpha * static_cast<ClipPanel*>(node->OwnSurface())->ShownAlpha();
    }
    return alpha;
}

const std::vector<ClipPanel*>& ClipPanel::InOrder() {
    if (!sorted) {
        std::sort(livePanels.begin(), livePanels.end(), [](const ClipPanel* a, const ClipPanel* b) {
            return a->depth_ != b->depth_ ? a->depth_ < b->depth_ : a->made_ < b->made_;
        });
        sorted = true;
    }
    return livePanels;
}

// ---- what it holds

/// Lists what is drawn and touched on the node and below. Returns the lowest place in the order there.
uint64_t ClipPanel::Gather(Node& node, const Transform& place, float alpha) {
    uint64_t own = nothing, below = nothing;
    float passed = alpha;
    size_t firstArea = touches_.size();
    for (const Ref<Component>& held : node.Components()) {
        Component& component = *held;
        if (!component.Live()) continue;
        Part part = PartOf(component);
        if (part == Part::Other) continue;
        if (part == Part::TouchArea) {
            touches_.push_back({0, static_cast<TouchArea*>(&component)});
            continue;
        }
        auto& drawable = static_cast<Drawable&>(component);
        uint64_t order = Order(drawable.depth_, part == Part::Figure, drawable.made_);
        own = std::min(own, order);
        items_.push_back({order, &drawable, place, alpha});
        passed *= drawable.PassedAlpha();
    }
    size_t endOfAreas = touches_.size();

    for (int i = 0, count = node.ChildCount(); i < count; ++i) {
        Node& child = *node.Child(i);
        if (child.ActiveInTree() && !child.Dying() && !child.OwnSurface())
            below = std::min(below, Gather(child, place * child.To(&node), passed));
    }

    // Where parent and child count with the same widget, the child comes first and so takes the touch.
    uint64_t counted = own != nothing ? own : below != nothing ? below : Order(0, false, 0);
    for (size_t i = firstArea; i < endOfAreas; ++i) touches_[i].order = counted;
    if (firstArea != endOfAreas)
        std::rotate(touches_.begin() + firstArea, touches_.begin() + endOfAreas, touches_.end());
    return std::min(own, below);
}

void ClipPanel::LookAgain() {
    dirty_ = false;
    builtAlpha_ = -1;
    items_.clear();
    touches_.clear();
    Gather(*OwnNode(), {}, 1);
    std::sort(items_.begin(), items_.end(), [](const Item& a, const Item& b) { return a.order < b.order; });
    std::stable_sort(touches_.begin(), touches_.end(),
                     [](const Touch& a, const Touch& b) { return a.order > b.order; });
}

Ref<List<Ref<Drawable>>> ClipPanel::DrawList() {
    if (dirty_ && Live()) LookAgain();
    Ref<List<Ref<Drawable>>> list = New<List<Ref<Drawable>>>();
    if (Live())
        for (const Item& item : items_) list->Add(item.drawable);
    return list;
}

Ref<TouchArea> ClipPanel::HitTest(const Vector3& world) {
    const std::vector<ClipPanel*>& panels = InOrder();
    for (size_t i = panels.size(); i-- > 0;) {
        ClipPanel& panel = *panels[i];
        if (!panel.Shows(world)) continue;
        if (panel.dirty_) panel.LookAgain();
        for (const Touch& touch : panel.touches_)
            if (touch.area->GetNode()->Layer() != untouchableLayer && touch.area->Contains(world)) return touch.area;
    }
    return nullptr;
}

// ---- drawing

void ClipPanel::DrawItem(const Item& item, Mesh& mesh, float alpha) {
    if (item.alpha * alpha <= 0) return;
    Brush brush(mesh, item.place, item.alpha * alpha);
    Guarded([&] { item.drawable->Draw(brush); },
            [&] {
                return std::string(item.drawable->GetType().Name()) + " on \"" + item.drawable->GetNode()->Name() +
                       "\", drawing";
            });
}

void ClipPanel::Build(float alpha) {
    segmentCount_ = 0;
    auto next = [&](const Item* moving) -> Segment& {
        if (segmentCount_ == segments_.size()) segments_.emplace_back();
        Segment& segment = segments_[segmentCount_++];
        segment.mesh.Clear();
        segment.moving = moving;
        return segment;
    };
    Segment* still = nullptr;
    for (const Item& item : items_) {
        if (item.drawable->Moving()) {
            next(&item);
            still = nullptr;
        } else {
            if (!still) still = &next(nullptr);
            DrawItem(item, still->mesh, alpha);
        }
    }
    builtAlpha_ = alpha;
}

void ClipPanel::Paint(Canvas& canvas) {
    float alpha = ShownAlpha();
    if (alpha <= 0) return;

    Transform toCanvas = WorldOnCanvas();
    Box window = Box::Around({0, 0, Screen::ActiveWidth(), Screen::ActiveHeight()}, toCanvas);
    for (const ClipPanel* panel = this; panel; panel = panel->Above())
        if (panel->clipping_)
            window = window.Inside(Box::Around(panel->Window(), toCanvas * panel->OwnNode()->To(nullptr)));
    if (window.Empty()) return;

    if (dirty_) LookAgain();
    if (builtAlpha_ != alpha) Build(alpha);
    if (segmentCount_ == 0) return;

    Transform place = toCanvas * OwnNode()->To(nullptr);
    // Content that scrolls rests on whole pixels, or texts would blur.
    place.x = std::round(place.x);
    place.y = std::round(place.y);
    canvas.Clip(window.left, window.top, window.right, window.bottom);
    for (size_t i = 0; i < segmentCount_; ++i) {
        Segment& segment = segments_[i];
        if (segment.moving) {
            segment.mesh.Clear();
            Region covered = segment.moving->drawable->Covers();
            bool hidden =
                covered.width > 0 && Box::Around(covered, place * segment.moving->place).Inside(window).Empty();
            if (!hidden) DrawItem(*segment.moving, segment.mesh, alpha);
        }
        canvas.Draw(segment.mesh, {place.a, place.b, place.c, place.d, place.x, place.y});
    }
}

void ClipPanel::PaintAll(Canvas& canvas) {
    // On a screen of another size letters have other pictures and edges other places.
    static float builtFor = 0;
    if (builtFor != Screen::PixelsPerUnit())
        for (ClipPanel* panel : livePanels) panel->builtAlpha_ = -1;
    builtFor = Screen::PixelsPerUnit();
    for (ClipPanel* panel : InOrder()) panel->Paint(canvas);
}
