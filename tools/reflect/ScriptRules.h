#pragma once

#include "tools/reflect/HeaderModel.h"

// What scripts see of the classes, and which methods they can replace.

/// The client's sources stand in this folder. Scripts see everything of its classes and the public part of the
/// engine's.
bool IsGame(const std::string& file);

/// The type without const and reference.
std::string PlainType(std::string type);

/// Whether the method is in the type tables.
bool IsListed(const HeaderModel& model, const ClassInfo& info, const MethodInfo& method);
/// Whether a check for a script is woven into it.
bool HasHook(const HeaderModel& model, const ClassInfo& info, const MethodInfo& method);

/// One line for each method of the client that can have no hook and is not marked so.
std::vector<std::string> FindUnhookable(const HeaderModel& model);

struct PropertyInfo {
    std::string name;
    size_t getter;       // its place among the methods
    std::string setter;  // empty when there is none
};
/// The accessors among the listed methods of one class; `engine/reflect/Marks.h` has the rules.
std::vector<PropertyInfo> FindProperties(const std::vector<const MethodInfo*>& methods);
