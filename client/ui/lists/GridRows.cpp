#include "client/ui/lists/GridRows.h"

#include "client/ui/lists/EndlessScrollView.h"

void GridRows::Add(Ref<EndlessScrollView> list, std::string rowTemplate, Ref<ListBase> things, int columns, int minRows,
                   Value extra) {
    int rows = std::max(minRows, Needed(things->Count(), columns));
    for (int row = 0; row < rows; ++row) {
        Ref<List<Value>> places = New<List<Value>>();
        for (int i = row * columns; i < (row + 1) * columns; ++i)
            places->Add(i < things->Count() ? things->ValueAt(i) : Value());
        if (extra) places->Add(extra);
        list->AddChild(rowTemplate, places);
    }
}

int GridRows::Needed(int things, int columns) { return Div(things + columns - 1, columns); }

int GridRows::Filling(const Ref<EndlessScrollView>& list, float rowHeight) {
    return Number::ToInt(std::ceil(list->panel->Height() / rowHeight));
}

Value GridRows::At(Value row, int place) {
    Ref<ListBase> places = row.As<ListBase>();
    return places && place < places->Count() ? places->ValueAt(place) : Value();
}
