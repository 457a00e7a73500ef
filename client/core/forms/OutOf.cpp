/*
 * Joins two numbers with a slash as they are, without reducing them.
 */
#include "client/core/forms/OutOf.h"

#include "client/prelude.h"

std::string OutOf(int64_t part, int64_t whole) { return Number::ToText(part) + "/" + Number::ToText(whole); }
