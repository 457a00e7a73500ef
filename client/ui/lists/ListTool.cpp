/*
 * Fills lists in one call: the old entries are removed, new ones added, and the list then starts
 * at the top or returns to its earlier place. The `Refill` variants for `EndlessScrollView` end in
 * the one that takes a function, so the order of steps is kept there. `SelfScrollView` has its own
 * pair.
 */
#include "client/ui/lists/ListTool.h"

#include "client/core/resources/ResourceManager.h"
#include "client/prelude.h"
#include "client/ui/lists/EndlessScrollView.h"
#include "client/ui/lists/EndlessScrollerBar.h"
#include "client/ui/lists/SelfScrollView.h"
#include "engine/assets/Template.h"

void ListTool::Fill(Ref<EndlessScrollView> list, std::string rowTemplate, Ref<ListBase> entries) {
    Refill(list, Scroll::ToStart, rowTemplate, entries);
}

void ListTool::Refill(Ref<EndlessScrollView> list, std::string rowTemplate, Ref<ListBase> entries) {
    Refill(list, Scroll::KeepPosition, rowTemplate, entries);
}

void ListTool::Refill(const Ref<EndlessScrollView>& list, Scroll scroll, const std::string& rowTemplate,
                      const Ref<ListBase>& entries) {
    Refill(list, scroll, [&] {
        for (int i = 0; i < entries->Count(); ++i) list->AddChild(rowTemplate, entries->ValueAt(i));
    });
}

void ListTool::Refill(const Ref<EndlessScrollView>& list, const std::function<void()>& addRows) {
    Refill(list, Scroll::KeepPosition, addRows);
}

void ListTool::Refill(const Ref<EndlessScrollView>& list, Scroll scroll, const std::function<void()>& addRows) {
    // A list on a hidden page may be filled before it is created.
    const Vector2 offset = list->panel ? list->panel->ClipOffset() : Vector2();
    // The offset had to be read before this, as `Remove` sets it to zero.
    list->Remove();
    addRows();
    if (scroll == Scroll::KeepPosition) list->MoveToOffset(offset);
    else list->Init();
}

// Looks at live rows only and gives none when there are none; of two equally near the first in
// `bars` wins.
Ref<EndlessScrollerBar> ListTool::Nearest(Ref<EndlessScrollView> list, Ref<Node> marker) {
    Ref<EndlessScrollerBar> nearest;
    float least = 0;
    for (const Ref<EndlessScrollerBar>& row : *list->bars) {
        float distance = (row->GetNode()->WorldPosition() - marker->WorldPosition()).Length();
        if (nearest && distance >= least) continue;
        nearest = row;
        least = distance;
    }
    return nearest;
}

void ListTool::FillRows(Ref<SelfScrollView> list, std::string rowTemplate, Ref<ListBase> entries) {
    list->Remove();
    Ref<Template> row = Cast<Template>(ResourceManager::instance->StartLoadResource(rowTemplate));
    // Without the template the loop does not run and the list stays empty.
    for (int i = 0; row && i < entries->Count(); ++i) list->AddChild(row, entries->ValueAt(i), {0, 0, -1});
}

void ListTool::RefillRows(Ref<SelfScrollView> list, std::string rowTemplate, Ref<ListBase> entries) {
    // Both are read before `FillRows` empties the list.
    const int first = list->startIndex;
    Vector3 place = list->dragObject->Position();
    FillRows(list, rowTemplate, entries);
    if (entries->Count() == 0 || place.y == 0) return;
    list->MoveToIndex(first);
    // The list may have become shorter.
    place.y = std::min(place.y, std::max(list->childSize - list->seeSize, 0.0f));
    list->DragObjectMove(place);
}
