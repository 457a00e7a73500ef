#pragma once

#include "tools/reflect/HeaderModel.h"

/// For each type that the tables mention, the header whose tables define its `FieldKind`. All others only refer to
/// it, so its conversions are compiled once.
using KindHomes = std::map<std::string, std::string>;
KindHomes FindKindHomes(const HeaderModel& model);

/// Writes the type tables, readers and requests of some headers as C++.
std::string WriteTables(const HeaderModel& model, const KindHomes& homes, const std::vector<std::string>& headers);

/// One line a name of a registry, for the weaver: what a source must include to use it, the registry's class, how the
/// name is written, what takes its place, and the declaration that this needs. Tabs part them.
std::string WriteNames(const HeaderModel& model);

/// One line a method of the client that has a hook, for the weaver: class and method, its header, the number of
/// its parameters, and what is special about it.
std::string WriteMethods(const HeaderModel& model);
