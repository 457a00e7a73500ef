/*
 * Registers handlers on the event bus and records each pair of id and handler once, so that one
 * call can take them all off again.
 */
#include "client/core/Listening.h"

#include "client/core/ListenerTables.h"
#include "client/prelude.h"

void Listening::Add(int id, const CallBackFunctionWithObject& handler) {
    Events().AddListener(id, handler);
    if (std::find(entries.begin(), entries.end(), std::pair(id, handler)) == entries.end())
        entries.emplace_back(id, handler);
}

void Listening::Add(std::initializer_list<int> ids, const CallBackFunctionWithObject& handler) {
    for (int id : ids) Add(id, handler);
}

void Listening::Remove(int id, const CallBackFunctionWithObject& handler) {
    // A handler may remove itself while it is being called, hence Leave and not the table's
    // Remove.
    Events().dicArray->Leave(id, handler);
    std::erase(entries, std::pair(id, handler));
}

void Listening::RemoveAll() {
    // The record is emptied before the first Leave.
    for (const auto& [id, handler] : std::exchange(entries, {})) Events().dicArray->Leave(id, handler);
}
