/*
 * Turns elapsed time into a frame index and hands that frame's name to the sprite on the same
 * node. The names are cached per atlas and prefix. `Show` reads the cached list without refreshing
 * it, so `FindFrames` has to run first, directly or through `FrameCount`.
 */
#include "engine/ui/SpriteAnimation.h"

#include "engine/scene/Clock.h"

void SpriteAnimation::FindFrames() {
    Ref<Sprite> sprite = GetNode()->Get<Sprite>();
    Ref<Atlas> atlas = sprite ? sprite->GetAtlas() : nullptr;
    if (frames_ && atlas == atlas_ && prefix_ == namePrefix) return;
    atlas_ = atlas;
    prefix_ = namePrefix;
    frames_ = atlas ? atlas->NamesWith(prefix_) : New<List<std::string>>();
    // The old index may lie beyond the end of the new list.
    index_ = 0;
}

int SpriteAnimation::FrameCount() {
    FindFrames();
    return frames_->Count();
}

void SpriteAnimation::Show(int index) {
    index_ = index;
    Ref<Sprite> sprite = GetNode()->Get<Sprite>();
    if (!sprite || index >= frames_->Count()) return;
    sprite->SpriteName(frames_->At(index));
    if (pixelPerfect) sprite->MakePixelPerfect();
}

void SpriteAnimation::Play() {
    if (!playing_ && !loop && index_ >= FrameCount() - 1) return ResetToBeginning();
    playing_ = true;
}

void SpriteAnimation::ResetToBeginning() {
    FindFrames();
    time_ = 0;
    playing_ = true;
    Show(0);
}

void SpriteAnimation::OnEnable() {
    if (FrameCount() > 0) Show(index_);
}

void SpriteAnimation::OnFrame() {
    if (!playing_) return;
    int count = FrameCount();
    if (count == 0 || framesPerSecond <= 0) return;
    time_ += Clock::Delta();
    int passed = static_cast<int>(time_ * framesPerSecond);
    if (passed == 0) return;
    // Keeps the unused remainder so that no time is lost: at 30 frames per second, 0.05 s passes
    // one frame and carries over about 0.017 s.
    time_ -= static_cast<float>(passed) / framesPerSecond;
    if (!loop && index_ + passed >= count - 1) playing_ = false;
    // From index 8 of 10 with 3 passed, a loop shows 1, a single run stays at 9.
    Show(loop ? (index_ + passed) % count : std::min(index_ + passed, count - 1));
}
