/*
 * Fills the camp war's scroll lists from data and sizes their windows between two anchors. Refill
 * is Fill with the old scroll position read beforehand and put back afterwards.
 */
#include "client/campwar/CampLists.h"

#include "client/core/resources/ResourceManager.h"
#include "client/prelude.h"
#include "client/ui/lists/ListTool.h"
#include "client/ui/lists/SelfScrollView.h"
#include "engine/assets/Template.h"

namespace {
constexpr float EdgeRoom = 6;
}

void CampLists::Fill(Ref<SelfScrollView> list, std::string rowTemplate, Ref<ListBase> things) {
    list->Remove();
    Ref<Template> row = Cast<Template>(ResourceManager::instance->StartLoadResource(rowTemplate));
    // A template that didn't load leaves the list empty, since the old rows are already gone.
    for (int i = 0; row && i < things->Count(); ++i) list->AddChild(row, things->ValueAt(i), {0, 0, -1});
}

void CampLists::Refill(Ref<SelfScrollView> list, std::string rowTemplate, Ref<ListBase> things) {
    int first = list->startIndex;
    Vector3 place = list->dragObject->Position();
    Fill(list, rowTemplate, things);
    // No rows, or a list that stood at the top, leaves nothing to restore.
    if (things->Count() == 0 || place.y == 0) return;
    list->MoveToIndex(first);
    // The list may have become shorter.
    place.y = std::min(place.y, std::max(list->childSize - list->seeSize, 0.0f));
    // With childSize 900 and seeSize 400, y is held to 500 at most.
    list->DragObjectMove(place);
}

void CampLists::Fit(Ref<SelfScrollView> list, Ref<Node> top, Ref<Node> bottom) {
    if (!top || !bottom) return;
    list->seeSize =
        static_cast<float>(ListTool::StretchWindow(list->GetNode()->Get<ClipPanel>(), top, bottom)) - EdgeRoom;
}
