#pragma once

#include "engine/prelude.h"

/// What the player is asked once the link is gone. The answer is the only way on, so the question comes back when a
/// change of scene or another question took its place.
namespace LinkQuestion {

void Ask(const std::string& text, const Callback<void(Value)>& ok, const Callback<void(Value)>& cancel);
/// Every frame.
void Insist();
/// A new link or the way back to the start answers it.
void Forget();

}
