/*
 * Walks through `anims` with `nowIndex`. An entry hands over either through the figure's
 * "complete" event or through `targetTime`, which is checked in every frame. Both ways lead back
 * to `Play`, which ends the queue after the last entry.
 */
#include "client/legacy/SkeletonAnimQueue.h"

void SkeletonAnimQueue::OnStart() {
    if (!skeleton) skeleton = GetNode()->Get<Figure>();
    Play();
}

void SkeletonAnimQueue::OnFrame() { UpdateLogic(); }

void SkeletonAnimQueue::Play() {
    if (nowIndex >= anims->Count()) {
        if (destroyEnd) skeleton->GetNode()->Destroy();
        return;
    }
    Ref<SkeletonAnimRef> next = anims->At(nowIndex++);
    // A missing animation is logged and skipped. The index has already moved on, so the repeated
    // calls stop at the end of the list.
    if (!skeleton->Play(next->anim, !next->playEnd)) {
        Log::Error(skeleton->GetNode()->Name() + " has no animation " + next->anim);
        return Play();
    }
    if (next->playEnd) skeleton->AddListener(Bind(this, &SkeletonAnimQueue::Happened));
    else targetTime = Clock::Time() + next->stopTime;
}

void SkeletonAnimQueue::UpdateLogic() {
    // Zero means that no timed entry is running.
    if (targetTime == 0 || targetTime >= Clock::Time()) return;
    // Cleared first, because `Play` sets a new time only for a repeating entry; the old one would
    // otherwise fire again.
    targetTime = 0;
    Play();
}

void SkeletonAnimQueue::Happened(std::string what) {
    if (what != "complete") return;
    // Removed before `Play`, which adds the listener anew for the next entry that runs to its end.
    skeleton->RemoveListener(Bind(this, &SkeletonAnimQueue::Happened));
    Play();
}
