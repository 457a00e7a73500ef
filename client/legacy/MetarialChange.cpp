/*
 * Sets the texture offset from the clock in each frame instead of adding steps, so the pace
 * doesn't depend on the frame rate.
 */
#include "client/legacy/MetarialChange.h"

void MetarialChange::OnStart() {
    initialBeamOffset = static_cast<float>(Random::Int(0, 2));
    if (!render) render = GetNode()->Get<Drawable>();
}

void MetarialChange::OnFrame() {
    render->OwnMaterial()->mainTextureOffset = {Clock::Time() * offX + initialBeamOffset,
                                                Clock::Time() * offY + initialBeamOffset};
}
