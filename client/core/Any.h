#pragma once

#include "engine/prelude.h"

/// Whether the test holds for some item of the list; it stops at the first.
template <class T, class Test>
bool Any(const Ref<List<T>>& list, Test test) {
    for (const T& item : *list)
        if (test(item)) return true;
    return false;
}
