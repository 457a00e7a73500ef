#pragma once

#include "engine/base/Geometry.h"
#include "engine/draw/Picture.h"

#include <functional>
#include <vector>

/// What the screen shows now, for effects that go on with it. `part` counts from the lower left corner of the designed
/// screen and stands in the same corner of the picture, which has the designed size on every phone.
Ref<Picture> TakeSnapshot(const Region& part);

/// Shows `look` the whole screen in its own pixels, as the last frame had it, in ARGB8888. A window has them still, so
/// this costs far less than `Screen::Capture`; off screen, or while the window shows nothing, they are those of
/// `Capture`.
void ReadBackScreen(const std::function<void(const std::vector<uint32_t>& pixels)>& look);
