/*
 * Starts an entry without repeating it and moves on in the first frame in which the figure no
 * longer plays `nowState`. The index stops at the last entry, which is then started again and
 * again. The list needs at least one entry.
 */
#include "client/legacy/ShowAnimation.h"

void ShowAnimation::OnStart() { Play(); }

void ShowAnimation::OnFrame() {
    if (GetNode()->Get<Figure>()->Playing() == nowState) return;
    index = std::min(index + 1, animations->Count() - 1);
    Play();
}

void ShowAnimation::Play() {
    nowState = animations->At(index);
    GetNode()->Get<Figure>()->Play(nowState, false);
}
