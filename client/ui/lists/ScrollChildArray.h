#pragma once

#include "engine/prelude.h"

/// The live rows of one `SelfScrollView`, in the order of their entries. A row is in it once.
class ScrollChildArray : public Object {
public:
    ScrollChildArray();

    RefList<Node> list;  // with empty slots behind the last row
    int length = 0;

    void Add(Ref<Node> row);
    void AddAt(Ref<Node> row, int index);
    /// The row that was taken out, or none.
    Ref<Node> RemoveAt(int index);
    Ref<Node> Remove(Ref<Node> row);
    /// Its place, or -1.
    int Contain(Ref<Node> row);
    void Clear();
    void InitGroup(int group);
};
