#pragma once

#include "engine/prelude.h"

class SelfScrollView;

/// `ListTool` for the camp war's lists, which are of fixed pitch.
class CampLists {
public:
    /// A row for each thing, from the top.
    static void Fill(Ref<SelfScrollView> list, std::string rowTemplate, Ref<ListBase> things);
    /// The same, where the list stood before.
    static void Refill(Ref<SelfScrollView> list, std::string rowTemplate, Ref<ListBase> things);
    /// Makes a list reach from one anchor to the other, as `ListTool::Stretch` does.
    static void Fit(Ref<SelfScrollView> list, Ref<Node> top, Ref<Node> bottom);
};

/// The things in rows of so many, followed by empty rows up to `minRows`.
template <class T>
Ref<List<RefList<T>>> InRows(const RefList<T>& things, int columns, int minRows = 0) {
    Ref<List<RefList<T>>> rows = NewList();
    for (int i = 0; i < things->Count(); ++i) {
        if (i % columns == 0) rows->Add(NewList());
        rows->Last()->Add(things->At(i));
    }
    while (rows->Count() < minRows) rows->Add(NewList());
    return rows;
}
