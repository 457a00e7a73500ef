#pragma once

#include "engine/prelude.h"

/// The badge that tells how often a player was reborn. It owns its node's children and scale: a template that wants it
/// smaller scales the node above.
class HeroStarComponent : public Component {
public:
    int depth = 32;  // of the picture; the effect lies one above
    Ref<Image> tex;
    Ref<Sprite> eft;

    /// Empty for a count below 1.
    void Create(int count);
    void Replay(Value effectPath);

private:
    bool StandsOnHeroPanel();
    void PlayEffect(std::string path);
    void ReplayLater(std::string path);
};
