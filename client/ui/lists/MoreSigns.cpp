/*
 * Compares in each frame how far the rows reach beyond the panel's window on either side, and
 * shows a sign where at least one unit is hidden.
 */
#include "client/ui/lists/MoreSigns.h"

#include "engine/ui/ScrollView.h"

void MoreSigns::OnFrame() {
    const Region rows = list->Bounds(), window = list->Panel()->Window();
    const bool down = list->movement == ScrollView::Movement::Vertical;
    const float longer = (down ? rows.height - window.height : rows.width - window.width) / 2;
    const float ahead = down ? window.y - rows.y : rows.x - window.x;
    before->Active(longer - ahead >= 1);
    after->Active(longer + ahead >= 1);
}
