/*
 * Collects what is drawn and touched below a panel's node, finds the touch area under a point and
 * numbers the draw calls of all panels. Changes mostly set flags: dirty_ for one panel's lists,
 * and sorted and numbered_, which all panels share. The work waits until somebody asks: HitTest,
 * DrawList and NumberAll rebuild dirty panels through RebuildDrawList and Gather, and InOrder
 * sorts the live ones. The lists hold raw pointers to components, so a change below the node has
 * to reach ContentMoved before they are read again.
 */
#include "engine/ui/ClipPanel.h"

#include "engine/base/Guard.h"
#include "engine/scene/Frame.h"
#include "engine/ui/TouchArea.h"
#include "engine/ui/Widget.h"

#include <algorithm>
#include <cmath>
#include <limits>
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
        // Tested before Drawable, because a widget is a Drawable too and would else count as a
        // figure.
        if (dynamic_cast<Widget*>(&component)) place->second = Part::Widget;
        else if (dynamic_cast<Drawable*>(&component)) place->second = Part::Figure;
        else if (dynamic_cast<TouchArea*>(&component)) place->second = Part::TouchArea;
    }
    return place->second;
}

/// Depth, then widgets before figures, then age, as one number.
uint64_t Order(int depth, bool figure, uint32_t made) {
    // Flipping the sign bit lets negative depths sort first as unsigned: -1 becomes 0x7fffffff and
    // 0 becomes 0x80000000. Bit 31 holds the figure flag, and the age keeps the 31 bits below.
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
}

ClipPanel::ClipPanel() : id_(++made) {}
ClipPanel::~ClipPanel() = default;
/// Handlers stay with the original: they belong to whoever listens to that one.
ClipPanel::ClipPanel(const ClipPanel& original)
    : Component(original),
      queues(original.queues),
      startingRenderQueue(original.startingRenderQueue),
      depth_(original.depth_),
      region_(original.region_),
      offset_(original.offset_),
      alpha_(original.alpha_),
      clipping_(original.clipping_),
      id_(++made) {}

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
    numbered_ = false;
    Node& node = *OwnNode();
    node.SetSurface(nullptr);
    // Gather leaves out nodes with a surface; with it cleared, this content falls to the panel
    // above, whose list must be made anew.
    node.NoteChange();
}

// ---- settings

void ClipPanel::Depth(int depth) {
    if (depth == depth_) return;
    depth_ = depth;
    sorted = false;
}

// None of these three marks the list dirty: Gather begins with alpha 1 in the node's own space and
// reads neither region nor clipping.
void ClipPanel::Clipping(bool clipping) { clipping_ = clipping; }
void ClipPanel::BaseClipRegion(const Region& region) { region_ = region; }
void ClipPanel::Alpha(float alpha) { alpha_ = alpha; }

void ClipPanel::ClipOffset(const Vector2& offset) {
    if (offset == offset_) return;
    offset_ = offset;
    if (!moved_ && alsoMoved_.empty()) return;
    // Keeps the panel alive through the calls, whatever a handler releases. The new offset is
    // already stored, so a handler that sets the same one again causes no further round.
    Ref<ClipPanel> self(this);
    auto call = [&](const Callback<void(Ref<ClipPanel>)>& handler) {
        if (handler)
            Guarded([&] { handler(self); }, [&] { return "clip move of \"" + self->GetNode()->Name() + "\""; });
    };
    // Handlers may set and remove handlers.
    auto also = alsoMoved_;
    // A copy is called, since the handler may replace moved_ while it runs. In the round below, a
    // handler removed meanwhile still gets its call, and a new one waits for the next move.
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
        // The region's x and y are its center: a window at x 100 with width 200 holds 0 to 200,
        // edges included.
        if (std::abs(point.x - window.x) > window.width / 2 || std::abs(point.y - window.y) > window.height / 2)
            return false;
    }
    return true;
}

/// With all that fades it from above; 0 for what is about to be destroyed.
float ClipPanel::ShownAlpha() const {
    if (OwnNode()->Dying()) return 0;
    // Drawables on the panel's own node are not counted here, because Gather has multiplied their
    // alpha into the items below them.
    float alpha = alpha_;
    for (Node* node = ParentOf(*OwnNode()); node; node = ParentOf(*node)) {
        if (node->Dying()) return 0;
        alpha *= PassedAlpha(*node);
        // The panel above brings in its own alpha and all that is higher, so the walk ends here:
        // two nested panels of 0.5 show 0.25.
        if (node->OwnSurface()) return alpha * static_cast<ClipPanel*>(node->OwnSurface())->ShownAlpha();
    }
    return alpha;
}

const std::vector<ClipPanel*>& ClipPanel::InOrder() {
    if (!sorted) {
        std::sort(livePanels.begin(), livePanels.end(), [](const ClipPanel* a, const ClipPanel* b) {
            return a->depth_ != b->depth_ ? a->depth_ < b->depth_ : a->id_ < b->id_;
        });
        sorted = true;
        numbered_ = false;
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
        uint64_t order = Order(drawable.depth_, part == Part::Figure, drawable.id_);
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
    // An area without a drawable on its node counts with the lowest one below: over a single child
    // widget of depth 5 it is touched at depth 5. Without any it counts as depth 0.
    for (size_t i = firstArea; i < endOfAreas; ++i) touches_[i].order = counted;
    // The node's own areas were listed before its children's; moved behind them, they stay there
    // on a tie, as the later sort is stable.
    if (firstArea != endOfAreas)
        std::rotate(touches_.begin() + firstArea, touches_.begin() + endOfAreas, touches_.end());
    return std::min(own, below);
}

void ClipPanel::RebuildDrawList() {
    dirty_ = false;
    builtAlpha_ = -1;
    items_.clear();
    touches_.clear();
    Gather(*OwnNode(), {}, 1);
    std::sort(items_.begin(), items_.end(), [](const Item& a, const Item& b) { return a.order < b.order; });
    std::stable_sort(touches_.begin(), touches_.end(),
                     [](const Touch& a, const Touch& b) { return a.order > b.order; });

    // Pointers into items_ hold only until it is next sorted or filled, so this follows the sort.
    // Items with a material make no draw call; depths 1, 1 and 2 without one make two calls.
    withMaterial_.clear();
    calls_.clear();
    for (const Item& item : items_) {
        int depth = item.drawable->depth_;
        if (item.drawable->material_) withMaterial_.push_back(&item);
        else if (calls_.empty() || calls_.back().depth != depth) calls_.push_back({depth, 0});
    }
    numbered_ = false;
}

Ref<List<Ref<Drawable>>> ClipPanel::DrawList() {
    if (dirty_ && Live()) RebuildDrawList();
    Ref<List<Ref<Drawable>>> list = New<List<Ref<Drawable>>>();
    if (Live())
        for (const Item& item : items_) list->Add(item.drawable);
    return list;
}

Ref<TouchArea> ClipPanel::HitTest(const Vector3& world) {
    const std::vector<ClipPanel*>& panels = InOrder();
    // From the front panel back, so an area on a higher panel wins whatever its own depth. Panels
    // whose window misses the point are not rebuilt.
    for (size_t i = panels.size(); i-- > 0;) {
        ClipPanel& panel = *panels[i];
        if (!panel.Shows(world)) continue;
        if (panel.dirty_) panel.RebuildDrawList();
        for (const Touch& touch : panel.touches_)
            if (touch.area->GetNode()->Layer() != untouchableLayer && touch.area->Contains(world)) return touch.area;
    }
    return nullptr;
}

// ---- render queues

void ClipPanel::AddRenderQueue(Ref<QueueSorter> sorter) {
    selfRenderQueueList->Add(std::move(sorter));
    SortRenderQueue();
}

void ClipPanel::RemoveRenderQueue(Ref<QueueSorter> sorter) {
    selfRenderQueueList->Remove(sorter);
    numbered_ = false;
}

void ClipPanel::SortRenderQueue() {
    while (selfRenderQueueList->Remove(nullptr)) continue;
    // Nulls are gone by now, as the comparison reads both depths. Number walks this list just
    // once, in step with the draw calls, so a listed sorter whose depth changes needs a new sort.
    selfRenderQueueList->Sort([](const Ref<QueueSorter>& a, const Ref<QueueSorter>& b) {
        return (a->depth > b->depth) - (a->depth < b->depth);
    });
    numbered_ = false;
}

int ClipPanel::QueueOf(Ref<Drawable> widget) {
    if (!Live() || !widget->Live() || widget->Panel().Raw() != this) return Material::NoQueue;
    if (widget->RenderQueue() != Material::NoQueue) return widget->RenderQueue();
    NumberAll();
    return QueueAt(widget->Depth());
}

/// Of the first draw call that reaches that depth, else of the last one.
int ClipPanel::QueueAt(int depth) const {
    if (calls_.empty()) return startingRenderQueue;
    // The last call is left out of the search and so answers for all greater depths: with calls at
    // 1, 3 and 7, depth 2 gets the queue of 3, and depth 9 that of 7.
    return std::partition_point(calls_.begin(), calls_.end() - 1,
                                [=](const DrawCall& call) { return call.depth < depth; })
        ->queue;
}

/// Takes the first free number of the screen and answers the next panel's.
int ClipPanel::Number(int next) {
    if (queues == Queues::Automatic) startingRenderQueue = next;
    int calls = 0, taken = 0, sorters = 0;
    auto sortersBelow = [&](int64_t depth) {
        for (; sorters < selfRenderQueueList->Count(); ++sorters) {
            Ref<QueueSorter> sorter = selfRenderQueueList->At(sorters);
            if (!sorter) continue;
            if (sorter->depth >= depth) return;
            Guarded([&] { taken += sorter->TakeQueues(startingRenderQueue + calls + taken); },
                    [&] { return "render queue of " + std::string(sorter.Raw()->GetType().Name()); });
        }
    };
    // From 3000, with calls at depths 1 and 2 and a sorter at 1 that takes 3 numbers: the calls
    // get 3000 and 3004, the sorter starts at 3001, and an automatic panel answers 3006, as each
    // sorter adds one more.
    for (size_t i = 0; i < calls_.size(); ++i, ++calls) {
        sortersBelow(calls_[i].depth);
        calls_[i].queue = startingRenderQueue + (queues == Queues::Explicit ? 0 : calls + taken);
    }
    sortersBelow(std::numeric_limits<int64_t>::max());
    selfRenderQueueCount = sorters + taken;
    if (queues == Queues::Automatic) return next + calls + selfRenderQueueCount;
    return std::max(next, startingRenderQueue + (queues == Queues::StartAt ? calls : 1));
}

void ClipPanel::NumberAll() {
    for (ClipPanel* panel : InOrder())
        if (panel->dirty_) panel->RebuildDrawList();
    // Tested only now, since sorting and rebuilding clear the flag. It is set before the
    // numbering, so a sorter that asks QueueOf meanwhile does not start it again.
    if (std::exchange(numbered_, true)) return;
    int next = FirstQueue;
    for (size_t i = 0; i < livePanels.size(); ++i) next = livePanels[i]->Number(next);
}

/// A screen without sorters is only numbered when somebody asks.
void ClipPanel::Start() {
    Frame::Join(Frame::Stage::Layout, [] {
        // Cleared in each frame, because queues, startingRenderQueue and a sorter's depth can be
        // set without notice.
        numbered_ = false;
        auto hasSorters = [](const ClipPanel* panel) { return !panel->selfRenderQueueList->IsEmpty(); };
        if (std::any_of(livePanels.begin(), livePanels.end(), hasSorters)) NumberAll();
    });
}
