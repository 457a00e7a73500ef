#pragma once

#include "engine/base/Geometry.h"

#include <string>
#include <string_view>

/// The colours of the game's pictures: lamplight on dark wood.
namespace Palette {

/// By name, or as `Color::TryParse` reads it; throws `std::invalid_argument` for anything else.
Color Find(const std::string& name);

Color Lighter(const Color& color, float share);
Color Darker(const Color& color, float share);

/// Always the same one for the same text, and another for most others.
Color Of(std::string_view text);
/// A number that belongs to the text.
uint32_t Seed(std::string_view text);

}
