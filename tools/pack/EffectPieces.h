#pragma once

#include "tools/pack/Pieces.h"

namespace Pieces {
/// Light and shadow, which any figure may show. They are white where the look names nobody.
const Set& OfEffect();
}
