#pragma once

#include "engine/base/Geometry.h"
#include "engine/draw/Picture.h"

/// What the screen shows now, for effects that go on with it. `part` counts from the lower left corner of the designed
/// screen and stands in the same corner of the picture, which has the designed size on every phone.
Ref<Picture> TakeSnapshot(const Region& part);
