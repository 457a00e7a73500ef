#pragma once

#include "engine/prelude.h"

class Figure;

/// Gives all that is drawn below its node render queues from one number on, and keeps the order among them: what had
/// the depths 0 and 2 gets that number and the one two above it.
class ChangeRenderQ : public Component {
public:
    int renderQueue = ClipPanel::FirstQueue;
    bool runOnlyOnce = false;  // else again in every frame, for what was added since
    bool destroyMat = true;    // works on copies of the materials, which other effects may share
    /// The depth of each when it was first met, by its id.
    Ref<MyDictionary<int, int>> sortingOrders = New<MyDictionary<int, int>>();
    int MaxRenderQueue = 0;  // the highest of these in the last pass
    Ref<Figure> anim;        // takes the one queue in place of the children
    RefList<Material> cloneMats = NewList();

    int RenderQueue() const;
    /// Counts at once.
    void RenderQueue(int queue);
    /// One pass over all below that node; what the node itself draws is left alone.
    void ChangeRenderQs(Ref<Node> root);
    void ChangeSkeletonRender();
    void CreateSkeleton(Ref<Figure> figure);

    void OnStart() override;
    void OnFrame() override;
    void OnDestroy() override;

private:
    void ChangeChildren(const Ref<Node>& parent);
    void Change(const Ref<Drawable>& drawable);
};
