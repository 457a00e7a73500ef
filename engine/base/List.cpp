#include "engine/base/List.h"

void ListBase::ThrowIndex(int index, size_t count) {
    throw ListError("index " + std::to_string(index) + " in a list of " + std::to_string(count));
}

void ListBase::ThrowChanged() { throw ListError("the list was changed inside a loop over it"); }
