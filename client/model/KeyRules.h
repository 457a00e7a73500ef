#pragma once

#include "engine/prelude.h"

// How some keys of server messages are taken, beside the rules that every list knows: `KEY("n", Reversed)`.

/// A new record each time: who holds the last one keeps its content.
template <class T>
void Renewed(JsonReader& in, std::string_view key, Ref<T>& field) {
    Ref<Json> part = in.Part(key);
    field = New<T>();
    field->Update(part);
}

/// The same list, filled from the message's last entry to its first.
template <class T>
void Reversed(JsonReader& in, std::string_view key, Ref<List<T>>& field) {
    in.Refill(key, field);
    field->Reverse();
}

/// The key must be there; null means an empty list.
template <class T>
void NullIsEmpty(JsonReader& in, std::string_view key, Ref<List<T>>& field) {
    if (in.HasValue(key)) in.Read(key, field);
    else if (in.Part(key)) field = New<List<T>>();
}

/// The field stands under `Name` in the object that the key holds.
template <char Name, class T>
void Inside(JsonReader& in, std::string_view key, T& field) {
    constexpr char name[] = {Name, '\0'};
    JsonReader(in.Part(key)).Read(name, field);
}
