/*
 * The first frame after a showing sets the deadline: shown at 10 with a hideTime of 2, it hides
 * after 12.
 */
#include "client/legacy/HideEft.h"

void HideEft::OnFrame() {
    if (std::exchange(hide, false)) nowTime = Clock::Time() + hideTime;
    if (Clock::Time() <= nowTime) return;
    hide = true;
    GetNode()->Active(false);
    if (obj) obj->Active(false);
}
