/*
 * Keeps rows in order at the front of a list with spare slots, where `length`, not the list's own
 * count, tells how many there are.
 */
#include "client/ui/lists/ScrollChildArray.h"

#include "client/ui/lists/SelfScrollBar.h"

namespace {
constexpr int Slots = 10;
}

ScrollChildArray::ScrollChildArray() { Clear(); }

void ScrollChildArray::Clear() {
    list = New<List<Ref<Node>>>();
    list->Resize(Slots);
    length = 0;
}

void ScrollChildArray::Add(Ref<Node> row) { AddAt(row, length); }

void ScrollChildArray::AddAt(Ref<Node> row, int index) {
    // A row that is already in stays where it is, and an index beyond `length` would leave a gap.
    if (Contain(row) >= 0 || index < 0 || index > length) return;
    if (length == list->Count()) list->Resize(length + Slots);
    for (int i = length; i > index; --i) list->At(i) = list->At(i - 1);
    list->At(index) = row;
    ++length;
}

Ref<Node> ScrollChildArray::RemoveAt(int index) {
    // The -1 that `Contain` gives for an unknown row ends here, so `Remove` needs no check of its
    // own.
    if (index < 0 || index >= length || !list->At(index)) return nullptr;
    Ref<Node> row = list->At(index);
    for (int i = index; i + 1 < length; ++i) list->At(i) = list->At(i + 1);
    list->At(--length) = nullptr;
    return row;
}

Ref<Node> ScrollChildArray::Remove(Ref<Node> row) { return RemoveAt(Contain(row)); }

int ScrollChildArray::Contain(Ref<Node> row) {
    for (int i = 0; i < length; ++i)
        if (list->At(i) == row) return i;
    return -1;
}

void ScrollChildArray::InitGroup(int group) {
    for (int i = 0; i < length; ++i) list->At(i)->Get<SelfScrollBar>()->Group = group;
}
