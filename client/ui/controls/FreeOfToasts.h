#pragma once

#include "engine/prelude.h"

/// Toasts do not cover this node: the title of a window, or what the player needs while they rise.
class FreeOfToasts : public Component {};
