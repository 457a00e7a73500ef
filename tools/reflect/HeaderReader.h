#pragma once

#include "tools/reflect/HeaderModel.h"

/// Reads C++ headers with the compiler's own parser. Any error in a header ends the program: an unknown
/// type would else silently be taken for an int.
HeaderModel ReadHeaders(const std::string& root, const std::vector<std::string>& headers,
                        const std::vector<std::string>& compilerArguments);
