/*
 * Cuts a flat list of things into rows of places and reads them back by place.
 */
#include "client/ui/lists/GridRows.h"

#include "client/ui/lists/EndlessScrollBarVo.h"
#include "client/ui/lists/EndlessScrollView.h"

void GridRows::Add(Ref<EndlessScrollView> list, std::string rowTemplate, Ref<ListBase> things, int columns, int minRows,
                   Value extra) {
    int rows = std::max(minRows, Needed(things->Count(), columns));
    for (int row = 0; row < rows; ++row) {
        Ref<List<Value>> places = New<List<Value>>();
        for (int i = row * columns; i < (row + 1) * columns; ++i)
            places->Add(i < things->Count() ? things->ValueAt(i) : Value());
        if (extra) places->Add(extra);
        Ref<EndlessScrollBarVo> added = list->AddChild(rowTemplate, places);
        // The row's height is known only once an entry exists, so the first pass may raise the
        // loop's bound: 900 / 150 gives 6 rows.
        if (row == 0 && minRows > 0 && added && added->widget->Height() > 0)
            rows = std::max(rows, Number::ToInt(std::round(list->panel->Height() / added->widget->Height())));
    }
}

int GridRows::Needed(int things, int columns) { return Div(things + columns - 1, columns); }

Value GridRows::At(Value row, int place) {
    Ref<ListBase> places = row.As<ListBase>();
    return places && place < places->Count() ? places->ValueAt(place) : Value();
}
