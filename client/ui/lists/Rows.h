#pragma once

#include "client/ui/lists/EndlessScrollView.h"

/// The items in rows of `perRow`; the last row may be shorter.
template <class T>
RefList<List<T>> RowsOf(const Ref<List<T>>& items, int perRow) {
    RefList<List<T>> rows = NewList();
    for (const T& item : *items) {
        if (rows->IsEmpty() || rows->Last()->Count() >= perRow) rows->Add(New<List<T>>());
        rows->Last()->Add(item);
    }
    return rows;
}

/// Appends the items to a list as a grid: each row of the template `path` gets a list of up to `perRow` of them.
template <class T>
void AddRows(const Ref<EndlessScrollView>& list, const std::string& path, const Ref<List<T>>& items, int perRow) {
    RefList<List<T>> rows = RowsOf(items, perRow);
    for (const Ref<List<T>>& row : *rows) list->AddChild(path, row);
}
