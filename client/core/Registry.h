#pragma once

#include "engine/reflect/Marks.h"

/// Marks a class or enumeration to which every feature adds a line. The build gives each source only those of its names
/// that the source uses, so that a new one compiles no other source again. `access` is how sources reach an object,
/// as in `REGISTRY(Data())`; constants need none.
#define REGISTRY(access) MARK("registry:" #access)
