#pragma once

#include "engine/engine.h"

// How some keys of server messages are taken, beside the rules that every list knows: `KEY("n", Reversed)`.

/// A new record each time: who holds the last one keeps its content.
template <class T> void Renewed(JsonReader& in, std::string_view key, Ref<T>& field) {
    Ref<Json> part = in.Part(key);
    field = New<T>();
    field->Update(part);
}

/// A new list that begins with the last entry of the message.
template <class T> void Reversed(JsonReader& in, std::string_view key, Ref<List<T>>& field) {
    in.Read(key, field);
    field->Reverse();
}

/// The key must be there; null means an empty list.
template <class T> void NullIsEmpty(JsonReader& in, std::string_view key, Ref<List<T>>& field) {
    if (in.Part(key)->Own().IsNone()) field = New<List<T>>();
    else in.Read(key, field);
}
