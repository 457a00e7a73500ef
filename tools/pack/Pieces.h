#pragma once

#include "tools/pack/Painter.h"
#include "tools/pack/Recipe.h"

#include <map>
#include <string>

/// Paints what the bones of the figures in "content/figures" show, by the names that stand there. A piece is painted in
/// the figure's units with its bone at the origin and y pointing down; `look` is somebody's line of the faces.
namespace Pieces {

using Set = std::map<std::string, void (*)(Painter& painter, const Recipe& look)>;

const Set& OfHero();
const Set& OfCreature();
const Set& OfBeast();
/// Light and shadow, which any figure may show. They are white where the look names nobody.
const Set& OfEffect();

/// How wide the dark rim of a piece is.
constexpr float Rim = 2.8f;

}
