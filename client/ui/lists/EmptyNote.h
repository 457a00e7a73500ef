#pragma once

#include "engine/prelude.h"

/// What stands in the place of a list that has nothing to show. A window that fits its rows fits it then.
class EmptyNote : public Component {};
