/*
 * Builds rows from cells and writes requests as keys, both driven by the type tables. Constructor
 * hooks run last, on a row that is already filled.
 */
#include "engine/reflect/Records.h"

#include "engine/script/CallHook.h"

Ref<Object> detail::ReadRow(const Type& type, const Cells& cells, ReadMore readMore) {
    const TypeTable& table = *type.Table();
    // When hooks exist, the row is made without them, because they are run below with the cell
    // texts.
    Ref<Object> row = anyConstructorHook ? MakeWithoutHooks(type) : table.make();
    if (table.readColumns) table.readColumns(*row, cells);
    if (readMore) readMore(*row, cells);
    if (anyConstructorHook) {
        Ref<List<std::string>> texts = New<List<std::string>>();
        for (int i = 0; i < cells.Count(); ++i) texts->Add(std::string(cells.At(i)));
        RunConstructorHooks(*row, texts);
    }
    return row;
}

Ref<Object> detail::ReadRow(const Type& type, const Ref<List<std::string>>& texts) {
    if (!texts) return type.Table()->make();
    Ref<List<std::string>> kept = texts->Copy();  // a script in the place of `AfterRead` may change its list
    Cells cells;
    for (int i = 0; i < kept->Count(); ++i) cells.Add(kept->At(i));
    return ReadRow(type, cells, nullptr);
}

void WriteKeys(const Object& request, const Ref<Json>& json) {
    std::vector<const TypeTable*> classes;
    // Collected from the derived class up, then walked backwards: for C over B over A, the keys of
    // A come first.
    for (const Type* type = &request.GetType(); type && type->Table(); type = type->Base())
        classes.push_back(type->Table());
    for (auto table = classes.rbegin(); table != classes.rend(); ++table)
        if ((*table)->writeKeys) (*table)->writeKeys(request, *json);
}
