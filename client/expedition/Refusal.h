#pragma once

#include "engine/prelude.h"

/// Whether the result that just came in says no to a request with this number.
bool WasRefused(int request);
/// Lets a button take touches or not; its look stays.
void SetTouchable(const Ref<Node>& button, bool touchable);
