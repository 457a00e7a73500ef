/*
 * Raises list errors and keeps the chain of running loops, so that a change to a list reaches each
 * loop over it.
 */
#include "engine/base/List.h"

void ListBase::ThrowIndex(int index, size_t count) {
    throw ListError("index " + std::to_string(index) + " in a list of " + std::to_string(count));
}

void ListBase::ThrowChanged() { throw ListError("the list was changed inside a loop over it"); }

ListBase::Loop::~Loop() {
    // `InvalidateLoops` has already emptied the chain, so nothing is left to unlink.
    if (oldItems_.Raw()) return;
    // Loops of tasks end in any order.
    Loop** link = &Iterated()->loops_;
    while (*link != this) link = &(*link)->next_;
    *link = next_;
}

void ListBase::InvalidateLoops(const Ref<Object>& oldItems) {
    for (Loop* loop = std::exchange(loops_, nullptr); loop; loop = loop->next_) loop->oldItems_ = oldItems;
}
