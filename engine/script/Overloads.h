#pragma once

#include "engine/base/Value.h"

#include <span>

/// Finds the form of a method that a script means, from the kinds of the values it gives. Where no form takes them,
/// the one with the right number of parameters is found, so that its error tells what is wrong.
class Overloads {
public:
    /// The values start with the object when the method is called on one. None when no method has the name.
    static const Method* Pick(const Type& type, std::string_view name, std::span<const Value> values);
    /// None when no constructor takes that many values.
    static const Method* PickConstructor(const Type& type, std::span<const Value> values);
};
