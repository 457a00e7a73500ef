/*
 * Keeps the language ids as a JSON array and the chosen one as text, both in the local storage.
 */
#include "client/core/DeviceLanguages.h"

#include "client/core/localStorage.h"

Ref<List<int>> DeviceLanguages::Ids() {
    Ref<List<int>> ids = NewList();
    Ref<Json> stored = localStorage::getArray(ListKey);
    // Entries that are no number are skipped; id only receives the parsed value.
    for (int i = 0, id = 0; i < stored->Count(); ++i)
        if (Number::TryInt(stored->Get(i).ToText(), id)) ids->Add(id);
    return ids;
}

bool DeviceLanguages::Has(int id) { return Ids()->Contains(id); }

void DeviceLanguages::Choose(int id) { localStorage::setItem(ChosenKey, std::to_string(id)); }
// Compares texts, so a stored "01" would not count as language 1.
bool DeviceLanguages::IsChosen(int id) { return localStorage::getItem(ChosenKey) == std::to_string(id); }
