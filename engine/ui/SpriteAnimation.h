#pragma once

#include "engine/ui/Sprite.h"

/// A flipbook: plays the atlas sprites that share a name prefix on the sprite of its node.
/// The frames follow when the prefix or the sprite's atlas changes.
class SpriteAnimation : public Component {
public:
    std::string namePrefix;
    int framesPerSecond = 30;
    /// When false, it stops at its last frame.
    bool loop = true;
    /// Each frame takes the sprite's own size.
    bool pixelPerfect = true;

    /// Resumes, or restarts when it had finished.
    void Play();
    void Pause() { playing_ = false; }
    /// Shows the first frame now and plays on from it.
    void ResetToBeginning();
    bool IsPlaying() const { return playing_; }
    int FrameCount();

    void OnEnable() override;
    void OnFrame() override;

private:
    void FindFrames();
    void Show(int index);

    Ref<List<std::string>> frames_;
    // The cache key of `frames_`.
    Ref<Atlas> atlas_;
    std::string prefix_;
    float time_ = 0;  // since the frame that is shown
    int index_ = 0;
    bool playing_ = true;
};
