#pragma once

#include "tools/pack/Pieces.h"

namespace Pieces {
/// Head, limbs, clothes and arms of whoever has a `face`.
const Set& OfHero();
}
