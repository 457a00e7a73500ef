#pragma once

#include "tools/pack/Pieces.h"

namespace Pieces {
/// For a `thing` of the faces.
const Set& OfCreature();
const Set& OfBeast();
}
