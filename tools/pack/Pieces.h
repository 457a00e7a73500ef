#pragma once

#include "tools/pack/Painter.h"
#include "tools/pack/Recipe.h"

#include <map>
#include <string>

/// Paints what the bones of the figures in "content/figures" show, by the names that stand there. A piece is painted in
/// the figure's units with its bone at the origin and y pointing down; `look` is somebody's line of the faces.
namespace Pieces {

using Set = std::map<std::string, void (*)(Painter& painter, const Recipe& look)>;

/// How wide the dark rim of a piece is.
constexpr float Rim = 2.8f;

}
