#pragma once

#include "engine/draw/Screen.h"
#include "engine/ui/Drawable.h"

class TouchArea;

/// Draws all widgets, figures and effects below its node, up to the next panel, in one order, and cuts
/// them at its region. Panels are drawn by their own depth.
///
/// Scrolling moves the node by minus the distance and the clip offset by plus it, so the window stays
/// where it is on the screen while the content moves. That costs nothing: the shapes are kept.
class ClipPanel : public Component, public Surface {
public:
    ClipPanel();
    ~ClipPanel() override;
    ClipPanel(const ClipPanel& original);

    int Depth() const { return depth_; }
    void Depth(int depth);

    /// Off: nothing is cut and the region only tells a size.
    bool Clipping() const { return clipping_; }
    void Clipping(bool clipping);
    /// The window's middle and size around the node, before the clip offset.
    Region BaseClipRegion() const { return region_; }
    void BaseClipRegion(const Region& region);
    float Width() const { return region_.width; }
    float Height() const { return region_.height; }

    Vector2 ClipOffset() const { return offset_; }
    /// Every change calls the handlers before this returns, whoever made it.
    void ClipOffset(const Vector2& offset);

    /// The one handler of clip moves: setting it replaces the one before.
    void OnClipMove(Callback<void(Ref<ClipPanel>)> handler) { moved_ = std::move(handler); }
    /// Handlers beside it.
    void AddClipMove(const Callback<void(Ref<ClipPanel>)>& handler);
    void RemoveClipMove(const Callback<void(Ref<ClipPanel>)>& handler);

    float Alpha() const { return alpha_; }
    void Alpha(float alpha);

    /// Where the window lies now, in the node's space, and whether a world point is inside it and inside
    /// every panel above.
    Region Window() const;
    bool Shows(const Vector3& world) const;

    void OnEnable() override;
    void OnDisable() override;
    void ContentMoved() override {
        dirty_ = true;
        ++changes_;
    }
    /// Grows with every change of the content, for those who keep what they found out about it.
    uint32_t Changes() const { return changes_; }

    /// All live panels in drawing order.
    static const std::vector<ClipPanel*>& InOrder();
    /// The touch area under a world point that the player would mean: topmost in drawing order.
    static Ref<TouchArea> HitTest(const Vector3& world);
    /// Draws all panels; the screen's painter.
    static void PaintAll(Canvas& canvas);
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
    /// Neighbours in the draw list that stand still and are drawn as one, or a single moving one.
    struct Segment;

    void LookAgain();
    uint64_t Gather(Node& node, const Transform& place, float alpha);
    void Build(float alpha);
    void Paint(Canvas& canvas);
    static void DrawItem(const Item& item, Mesh& mesh, float alpha);
    ClipPanel* Above() const;
    float ShownAlpha() const;

    int depth_ = 0;
    Region region_{0, 0, Screen::DesignWidth, Screen::DesignHeight};
    Vector2 offset_;
    float alpha_ = 1;
    float builtAlpha_ = -1;  // of the segments; below 0: they are out of date
    bool clipping_ = false;
    bool dirty_ = true;
    uint32_t changes_ = 1;
    Callback<void(Ref<ClipPanel>)> moved_;
    std::vector<Callback<void(Ref<ClipPanel>)>> alsoMoved_;
    std::vector<Item> items_;
    std::vector<Touch> touches_;
    std::vector<Segment> segments_;
    size_t segmentCount_ = 0;  // those in use; the others keep their memory
    uint32_t made_;
};
