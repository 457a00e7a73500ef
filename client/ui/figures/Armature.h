#pragma once

#include "engine/prelude.h"

class Figure;

/// Figures that come as two files: the bones in "..._ske" and their picture in "..._tex".
namespace Armature {

/// On a new node of that name below `parent`; none, with a log line, when the bones are missing.
Ref<Figure> Build(const std::string& folder, const std::string& name, const Ref<Node>& parent);

}
