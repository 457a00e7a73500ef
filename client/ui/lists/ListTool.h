#pragma once

#include "engine/prelude.h"

#include <functional>

class EndlessScrollView;
class EndlessScrollerBar;
class SelfScrollView;

enum class Scroll { KeepPosition, ToStart };

/// What panels do alike with their lists.
class ListTool {
public:
    /// Fills a list anew with a row of one template for each entry, and scrolls to its start.
    static void Fill(Ref<EndlessScrollView> list, std::string rowTemplate, Ref<ListBase> entries);
    /// The same, keeping the scroll position.
    static void Refill(Ref<EndlessScrollView> list, std::string rowTemplate, Ref<ListBase> entries);
    NOT_FOR_SCRIPTS static void Refill(const Ref<EndlessScrollView>& list, Scroll scroll,
                                       const std::string& rowTemplate, const Ref<ListBase>& entries);
    /// For a list whose rows are chosen on the way, or stand in a grid: `addRows` adds them to the emptied list.
    NOT_FOR_SCRIPTS static void Refill(const Ref<EndlessScrollView>& list, const std::function<void()>& addRows);
    NOT_FOR_SCRIPTS static void Refill(const Ref<EndlessScrollView>& list, Scroll scroll,
                                       const std::function<void()>& addRows);

    /// The live row that is nearest to a marker; none while the list has none.
    static Ref<EndlessScrollerBar> Nearest(Ref<EndlessScrollView> list, Ref<Node> marker);

    // `Fill` and `Refill` for a list of fixed pitch.
    static void FillRows(Ref<SelfScrollView> list, std::string rowTemplate, Ref<ListBase> entries);
    static void RefillRows(Ref<SelfScrollView> list, std::string rowTemplate, Ref<ListBase> entries);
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
