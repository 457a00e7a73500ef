#pragma once

#include "engine/scene/Component.h"

/// Keeps render queues free between the widgets of a panel, for an effect or a figure of several parts.
class QueueSorter : public Component {
public:
    /// It comes after all widgets up to this depth. A change counts from the panel's next sort on.
    int depth = 0;

    /// Called in every frame with the first of its queues; answers how many it needs.
    virtual int TakeQueues(int first) = 0;
};
