#pragma once

#include "engine/prelude.h"

class ChangeRenderQ;
class Figure;

/// Draws the effect or figure below its node at a depth among the widgets of its panel, with all its parts together.
class SelfRenderQueueSorter : public QueueSorter {
public:
    Ref<ChangeRenderQ> changeRenderQ;
    Ref<ClipPanel> pn;

    int Depth() const;
    void Depth(int depth);

    /// With the nearest panel. Whoever moves the node to another one unregisters before and registers after it.
    void Register();
    void Unregister();
    /// The figure takes the queue as a whole.
    void CreateSkeletonDepth(Ref<Figure> figure);
    void ChangeRenderAllLayer(int layer);

    int TakeQueues(int first) override;
    void OnStart() override;
    void OnDestroy() override;

private:
    Ref<ChangeRenderQ> Changer();
};
