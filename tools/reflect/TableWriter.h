#pragma once

#include "tools/reflect/HeaderModel.h"

/// Writes the type tables, readers and requests of some headers as C++. `isGame` tells the client's
/// classes, of which scripts see everything, from the engine's, of which they see the public part.
std::string WriteTables(const HeaderModel& model, const std::vector<std::string>& headers);

/// One line a method of the client, for the weaver: class, method, and what is special about it.
std::string WriteMethods(const HeaderModel& model);

/// The client's sources stand in this folder; its methods can be replaced by scripts.
bool IsGame(const std::string& file);
