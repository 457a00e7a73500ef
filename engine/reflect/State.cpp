/*
 * Registers the lifetime marks of each class and copies marked fields between objects by them.
 */
#include "engine/reflect/State.h"

#include "engine/base/Value.h"

#include <unordered_map>

namespace {
/// The tables register themselves while static objects are made, so the registry makes itself too.
auto& Tables() {
    // Not deleted, so it also stays usable while static objects are destroyed.
    static auto* tables = new std::unordered_map<const Type*, const StateTable*>;
    return *tables;
}
}

const StateTable& StateTable::Of(const Type& type) {
    static const StateTable none;
    auto found = Tables().find(&type);
    return found == Tables().end() ? none : *found->second;
}

// Keeps only the address, so the table must outlive the registry's use; a second table for the
// same type replaces the first.
bool StateTable::Register(const Type& type, const StateTable& table) {
    Tables()[&type] = &table;
    return true;
}

std::optional<Lifetime> StateTable::Find(std::string_view field) const {
    for (const MarkedLifetime& marked : lifetimes)
        if (field == marked.field) return marked.lifetime;
    return std::nullopt;
}

void CopyState(Object& from, Object& to, const std::function<bool(Lifetime)>& fits) {
    for (const Type* type = &to.GetType(); type; type = type->Base())
        for (const MarkedLifetime& marked : StateTable::Of(*type).lifetimes)
            if (const Field* field = type->FindField(marked.field); field && fits(marked.lifetime))
                field->kind->write(field->In(to), field->kind->read(field->In(from)));
}
