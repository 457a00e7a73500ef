/*
 * Shares the room out in even steps from the first child to the last; fewer than two children stay
 * put.
 */
#include "client/ui/controls/Spread.h"

#include <cmath>

void Spread::By(float room) {
    Ref<Node> page = GetNode();
    const int last = page->ChildCount() - 1;
    for (int i = 0; i <= last && last > 0; ++i) {
        // With room 60 and three children the moves are 30, 0 and -30.
        float rise = room / 2 - room * static_cast<float>(i) / static_cast<float>(last);
        page->Child(i)->Position(page->Child(i)->Position() + Vector3(0, std::round(rise)));
    }
}
