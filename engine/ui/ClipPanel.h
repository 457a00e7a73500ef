#pragma once

#include "engine/draw/Screen.h"
#include "engine/ui/Drawable.h"
#include "engine/ui/QueueSorter.h"

class TouchArea;

/// Draws all widgets, figures and effects below its node, up to the next panel, in one order, and clips
/// them at its region. Panels are drawn by their own depth.
///
/// Scrolling moves the node by minus the distance and the clip offset by plus it, so the window stays
/// where it is on the screen while the content moves. That costs nothing: the meshes are cached.
///
/// Render queues number all that is drawn on the screen, from `FirstQueue` on: panel after panel, and in each its
/// draw calls, which are the widgets of one depth, with its sorters between them. A material with a queue is drawn
/// right after the widgets of that number, whichever panel they belong to, and clipped by its own panel.
class ClipPanel : public Component, public Surface {
public:
    static constexpr int FirstQueue = 3000;
    /// Where the panel's numbers begin: behind the panel before, or at `startingRenderQueue`. `Explicit` gives that
    /// one number to all its widgets.
    enum class Queues : uint8_t { Automatic, StartAt, Explicit };

    Queues queues = Queues::Automatic;
    int startingRenderQueue = FirstQueue;
    /// The panel's queue sorters, ordered by depth.
    Ref<List<Ref<QueueSorter>>> selfRenderQueueList = New<List<Ref<QueueSorter>>>();
    /// How many render queues the panel reserves for its sorters.
    int selfRenderQueueCount = 0;

    ClipPanel();
    ~ClipPanel() override;
    ClipPanel(const ClipPanel& original);

    int Depth() const { return depth_; }
    void Depth(int depth);

    /// When false, nothing is clipped and the region only gives a size.
    bool Clipping() const { return clipping_; }
    void Clipping(bool clipping);
    /// The viewport's center and size around the node, before the clip offset.
    Region BaseClipRegion() const { return region_; }
    void BaseClipRegion(const Region& region);
    float Width() const { return region_.width; }
    float Height() const { return region_.height; }

    Vector2 ClipOffset() const { return offset_; }
    /// Every change calls the handlers before this returns, whoever made it.
    void ClipOffset(const Vector2& offset);

    /// The one handler of clip moves: setting it replaces the one before.
    void OnClipMove(Callback<void(Ref<ClipPanel>)> handler) { moved_ = std::move(handler); }
    /// Additional handlers of clip moves.
    void AddClipMove(const Callback<void(Ref<ClipPanel>)>& handler);
    void RemoveClipMove(const Callback<void(Ref<ClipPanel>)>& handler);

    float Alpha() const { return alpha_; }
    void Alpha(float alpha);

    /// Where the window lies now, in the node's space, and whether a world point is inside it and inside
    /// every panel above.
    Region Window() const;
    bool Shows(const Vector3& world) const;

    void AddRenderQueue(Ref<QueueSorter> sorter);
    void RemoveRenderQueue(Ref<QueueSorter> sorter);
    void SortRenderQueue();
    /// The number that one of its widgets is drawn at; `Material::NoQueue` while it is not drawn.
    int QueueOf(Ref<Drawable> widget);

    void OnEnable() override;
    void OnDisable() override;
    void ContentMoved() override {
        dirty_ = true;
        ++changes_;
    }
    /// A version number for caches: every change of the content increments it.
    uint32_t Changes() const { return changes_; }

    /// All live panels in drawing order.
    static const std::vector<ClipPanel*>& InOrder();
    /// The touch area under a world point that the player would mean: topmost in drawing order.
    static Ref<TouchArea> HitTest(const Vector3& world);
    /// Draws all panels; the screen's painter.
    static void PaintAll(Canvas& canvas);
    /// Joins the frame loop; called once at the start of the program.
    static void Start();
    /// What the panel draws, from back to front, for tests and tools.
    Ref<List<Ref<Drawable>>> DrawList();

private:
    struct Item {
        uint64_t order;
        Drawable* drawable;
        Transform place;  // in the panel's space
        float alpha;
    };
    struct Touch {
        uint64_t order;
        TouchArea* area;
    };
    struct DrawCall {
        int depth;
        int queue;
    };
    /// A run of static items of the draw list, batched into one mesh, or a single animated item.
    struct Segment {
        Mesh mesh;
        const Item* moving = nullptr;
        int depth = 0;  // of the first
    };
    class Painter;

    void RebuildDrawList();
    uint64_t Gather(Node& node, const Transform& place, float alpha);
    static void NumberAll();
    int Number(int next);
    int QueueAt(int depth) const;
    void Build(float alpha);
    static void DrawItem(const Item& item, Mesh& mesh, float alpha);
    ClipPanel* Above() const;
    float ShownAlpha() const;

    int depth_ = 0;
    Region region_{0, 0, Screen::DesignWidth, Screen::DesignHeight};
    Vector2 offset_;
    float alpha_ = 1;
    float builtAlpha_ = -1;  // the alpha baked into the segments; negative while they are stale
    bool clipping_ = false;
    bool dirty_ = true;
    uint32_t changes_ = 1;
    Callback<void(Ref<ClipPanel>)> moved_;
    std::vector<Callback<void(Ref<ClipPanel>)>> alsoMoved_;
    std::vector<Item> items_;
    std::vector<const Item*> withMaterial_;
    std::vector<DrawCall> calls_;
    std::vector<int> cuts_;  // depths before which a render queue draws, so that a segment must end there
    std::vector<Touch> touches_;
    std::vector<Segment> segments_;
    size_t segmentCount_ = 0;  // those in use; the others keep their memory
    uint32_t id_;

    static inline bool numbered_ = false;  // the render queues are up to date
};
