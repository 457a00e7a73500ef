#pragma once

#include "engine/base/Value.h"

#include <span>

/// Finds the form of a method that a script means, from the kinds of the values it gives. Where no form takes them,
/// the one with the right number of parameters is found, so that its error tells what is wrong.
class Overloads {
public:
    /// Whether the first value is the object that the method was looked up on. A static method does not get it.
    enum class Call { WithPoint, WithColon };

    /// The values start with the object unless the method is static. None when no method has the name.
    static const Method* Pick(const Type& type, std::string_view name, std::span<const Value> values, Call call);
    /// None when no constructor takes that many values.
    static const Method* PickConstructor(const Type& type, std::span<const Value> values);
};
