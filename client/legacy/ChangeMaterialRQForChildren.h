#pragma once

#include "client/legacy/ChangeMaterialRQ.h"

/// Gives all that is drawn below its node a `ChangeMaterialRQ` and one render queue.
class ChangeMaterialRQForChildren : public Component {
public:
    int renderQueue = ClipPanel::FirstQueue;
    bool ifUpdate = false;   // again in every frame
    bool ifCreate = false;   // it knows what lies below
    int MaxRenderQueue = 0;  // the highest depth among them at first
    RefList<ChangeMaterialRQ> changeRQs = NewList();

    int RenderQueue() const;
    void RenderQueue(int queue);

    void OnFrame() override;

private:
    void Gather();
};
