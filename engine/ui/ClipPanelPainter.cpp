// How the panels come onto a canvas.

#include "engine/base/Guard.h"
#include "engine/ui/ClipPanel.h"
#include "engine/ui/Pose.h"

#include <algorithm>
#include <cmath>
#include <limits>
#include <optional>

namespace {
/// Where points of the world lie on the canvas.
Transform WorldOnCanvas() {
    // The world's origin is the middle of the screen and its y grows upwards, while the canvas
    // counts downwards. At 2 pixels per unit on 800 by 600 pixels, the point (10, 20) comes to
    // (420, 260).
    float unit = Screen::PixelsPerUnit();
    return {unit, 0, 0, -unit, Screen::Width() / 2.0f, Screen::Height() / 2.0f, 0};
}

struct Box {
    float left, top, right, bottom;

    static Box Around(const Region& region, const Transform& place) {
        // Starts inside out, so that the first corner sets all four sides. Every corner is looked
        // at because a rotated region may have its extremes at any of them.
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

void ClipPanel::DrawItem(const Item& item, Mesh& mesh, float alpha) {
    Transform inner;
    Pose pose = Pose::Of(*item.drawable->GetNode(), inner);
    alpha *= item.alpha * pose.alpha;
    if (alpha <= 0) return;
    Transform place = item.place * inner;
    Brush brush(mesh, place, alpha);
    // The mesh may already hold other items, so the loop below darkens only the vertices from here
    // on.
    size_t first = mesh.vertices.size();
    Guarded([&] { item.drawable->Draw(brush); },
            [&] {
                return std::string(item.drawable->GetType().Name()) + " on \"" + item.drawable->GetNode()->Name() +
                       "\", drawing";
            });
    if (pose.light == 1) return;
    for (size_t i = first; i < mesh.vertices.size(); ++i)
        for (uint8_t* part : {&mesh.vertices[i].color.r, &mesh.vertices[i].color.g, &mesh.vertices[i].color.b})
            *part = static_cast<uint8_t>(static_cast<float>(*part) * pose.light);
}

// Splits the items into segments in draw order. Neighbouring still items share one mesh, while a
// moving item or one with a material gets a segment of its own, left empty here for Redraw to
// fill. Two still items, a moving one and a still one make three segments.
void ClipPanel::Build(float alpha) {
    segmentCount_ = 0;
    // Segments of earlier builds are used again, so segmentCount_ and not the size of segments_
    // tells which are valid. The moving pointer leads into items_ and is good only while that list
    // stands.
    auto next = [&](const Item& first, bool moving) -> Segment& {
        if (segmentCount_ == segments_.size()) segments_.emplace_back();
        Segment& segment = segments_[segmentCount_++];
        segment.mesh.Clear();
        segment.moving = moving ? &first : nullptr;
        segment.depth = first.drawable->depth_;
        return segment;
    };
    Segment* still = nullptr;
    auto cut = cuts_.begin();
    for (const Item& item : items_) {
        // An item at or past a cut begins a new mesh, so that something queued can be painted in
        // between. With a cut at 5, still items at depths 3 and 4 share a mesh and one at 5 opens
        // the next.
        for (; cut != cuts_.end() && *cut <= item.drawable->depth_; ++cut) still = nullptr;
        if (item.drawable->material_ || item.drawable->Moving()) {
            next(item, true);
            // A later still item must not join the mesh before this one, or it would be painted
            // too early. Also, next may have grown segments_, so the old pointer can't be kept.
            still = nullptr;
        } else {
            if (!still) still = &next(item, false);
            DrawItem(item, still->mesh, alpha);
        }
    }
    builtAlpha_ = alpha;
}

/// Draws the panels in their order, and between their widgets what has a render queue.
class ClipPanel::Painter {
public:
    explicit Painter(Canvas& canvas) : canvas_(canvas) {}

    void PaintAll() {
        LookAround();
        auto fixed = [](const View& view) { return view.panel->queues != Queues::Automatic; };
        if (std::any_of(views_.begin(), views_.end(),
                        [&](const View& view) { return fixed(view) || !view.panel->withMaterial_.empty(); })) {
            NumberAll();
            LookAround();  // sorters may have changed what is there
            std::stable_sort(views_.begin(), views_.end(), [](const View& a, const View& b) {
                return a.panel->startingRenderQueue < b.panel->startingRenderQueue;
            });
            // Queued items point at elements of views_, so they are gathered only once the sorting
            // is over.
            FindQueued();
        }
        for (const View& view : views_) Paint(view);
        PaintQueuedBefore(std::numeric_limits<int64_t>::max());
    }

private:
    /// A panel that is to be seen.
    struct View {
        ClipPanel* panel;
        float alpha;
        Box window;
        Transform place;
    };
    struct Queued {
        int queue;
        const Item* item;
        const View* view;
    };

    static std::optional<View> ViewOf(ClipPanel& panel) {
        float alpha = panel.ShownAlpha();
        if (alpha <= 0) return {};
        Transform toCanvas = WorldOnCanvas();
        Box window = Box::Around({0, 0, Screen::ActiveWidth(), Screen::ActiveHeight()}, toCanvas);
        for (const ClipPanel* above = &panel; above; above = above->Above())
            if (above->clipping_)
                window = window.Inside(Box::Around(above->Window(), toCanvas * above->OwnNode()->To(nullptr)));
        if (window.Empty()) return {};

        Transform place = toCanvas * panel.OwnNode()->To(nullptr);
        // Content that scrolls rests on whole pixels, or texts would blur.
        place.x = std::round(place.x);
        place.y = std::round(place.y);
        return View{&panel, alpha, window, place};
    }

    // Starts over at each call. A panel out of sight is skipped before its rebuild and stays dirty
    // until it is seen.
    void LookAround() {
        views_.clear();
        views_.reserve(InOrder().size());
        for (ClipPanel* panel : InOrder()) {
            std::optional<View> view = ViewOf(*panel);
            if (!view) continue;
            if (panel->dirty_) panel->RebuildDrawList();
            views_.push_back(*view);
        }
    }

    void FindQueued() {
        for (const View& view : views_)
            for (const Item* item : view.panel->withMaterial_)
                if (int queue = item->drawable->RenderQueue(); queue != Material::NoQueue)
                    queued_.push_back({queue, item, &view});
        std::sort(queued_.begin(), queued_.end(), [](const Queued& a, const Queued& b) {
            return a.queue != b.queue ? a.queue < b.queue : a.item->order < b.item->order;
        });
    }

    /// The depths of the panel's draw calls that follow something with a queue.
    std::vector<int> CutsOf(const ClipPanel& panel) const {
        std::vector<int> cuts;
        auto call = panel.calls_.begin();
        for (const Queued& queued : queued_) {
            // Walks both lists once, which needs calls_ in rising queue order like queued_. With
            // calls at queues 10, 11 and 12 and queued items at 10, 11 and 11, the calls at 11 and
            // 12 give cuts; the second item at 11 moves nothing and adds none.
            auto before = call;
            while (call != panel.calls_.end() && call->queue <= queued.queue) ++call;
            if (call == panel.calls_.end()) break;
            if (call != before) cuts.push_back(call->depth);
        }
        return cuts;
    }

    void Paint(const View& view) {
        ClipPanel& panel = *view.panel;
        // The alpha is baked into the vertices, so a fade needs new meshes just as changed cuts
        // do.
        if (std::vector<int> cuts = CutsOf(panel); cuts != panel.cuts_ || panel.builtAlpha_ != view.alpha) {
            panel.cuts_ = std::move(cuts);
            panel.Build(view.alpha);
        }
        for (size_t i = 0; i < panel.segmentCount_; ++i) {
            Segment& segment = panel.segments_[i];
            // PaintQueuedBefore draws this one at its queue instead.
            if (segment.moving && segment.moving->drawable->RenderQueue() != Material::NoQueue) continue;
            // An item with the same queue as the segment waits until after it, in line with the
            // comparison in CutsOf.
            if (painted_ < queued_.size()) PaintQueuedBefore(panel.QueueAt(segment.depth));
            if (segment.moving) Redraw(view, *segment.moving, segment.mesh);
            Put(view, segment.mesh);
        }
    }

    // The index painted_ only moves forward across the panels, so each queued item is drawn once.
    // The wide type lets the last call pass even the largest int.
    void PaintQueuedBefore(int64_t queue) {
        for (; painted_ < queued_.size() && queued_[painted_].queue < queue; ++painted_) {
            const Queued& queued = queued_[painted_];
            Redraw(*queued.view, *queued.item, mesh_);
            Put(*queued.view, mesh_);
        }
    }

    static void Redraw(const View& view, const Item& item, Mesh& mesh) {
        // Cleared even when the item turns out hidden, or the shapes of an earlier frame would be
        // put again.
        mesh.Clear();
        Region covered = item.drawable->Covers();
        bool hidden = covered.width > 0 && Box::Around(covered, view.place * item.place).Inside(view.window).Empty();
        if (!hidden) DrawItem(item, mesh, view.alpha);
    }

    void Put(const View& view, const Mesh& mesh) {
        if (std::exchange(clipped_, &view) != &view)
            canvas_.Clip(view.window.left, view.window.top, view.window.right, view.window.bottom);
        // Vertices are in the panel's space and its place goes along with the draw, so a panel can
        // move without new meshes.
        const Transform& place = view.place;
        canvas_.Draw(mesh, {place.a, place.b, place.c, place.d, place.x, place.y});
    }

    Canvas& canvas_;
    std::vector<View> views_;
    std::vector<Queued> queued_;
    size_t painted_ = 0;             // of these
    const View* clipped_ = nullptr;  // whose window the canvas has
    Mesh mesh_;
};

void ClipPanel::PaintAll(Canvas& canvas) {
    // On a screen of another size letters have other pictures and edges other places.
    static float builtFor = 0;
    // ViewOf lets no alpha of 0 or less through, so -1 never matches and Paint builds the meshes
    // anew.
    if (builtFor != Screen::PixelsPerUnit())
        for (ClipPanel* panel : InOrder()) panel->builtAlpha_ = -1;
    builtFor = Screen::PixelsPerUnit();
    Painter(canvas).PaintAll();
}
