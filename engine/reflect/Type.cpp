/*
 * Keeps the registry of run-time classes and answers questions about them. Registration attaches a
 * table to a `Type` and files it by name; the member lookups then climb from a class through its
 * bases until a match or a class without a table. The registry also remembers the first values of
 * static fields, so `KeepFirstStatics` must run before the program changes them and before
 * anything is reset.
 */
#include "engine/reflect/Type.h"

#include "engine/base/List.h"
#include "engine/reflect/State.h"

#include <algorithm>
#include <unordered_map>

namespace {
/// The tables register themselves while static objects are made, so the registry makes itself too.
struct Registry {
    std::vector<const Type*> all;
    // The keys are views of the names in the tables, which therefore must stay in memory.
    std::unordered_map<std::string_view, const Type*> byName;
    std::unordered_map<const StaticField*, Value> firstValues;
};
Registry& Types() {
    static auto* registry = new Registry;
    return *registry;
}

template <class T>
const T* Find(std::span<const T> items, std::string_view name) {
    for (const T& item : items)
        if (name == item.name) return &item;
    return nullptr;
}

/// A list that is kept as a first value must not be the one that the program changes.
Value Unshared(const Value& value) {
    Ref<ListBase> list = value.As<ListBase>();
    return list ? Value(list->CopyBase()) : value;
}
}

void* Field::In(Object& object) const { return reinterpret_cast<char*>(&object) + offset; }

bool Type::Register(Type& type, const TypeTable& table) {
    type.table_ = &table;
    Types().all.push_back(&type);
    // If two types share a name, the later one is found by it, while `all` lists both.
    Types().byName[table.name] = &type;
    return true;
}

const Type* Type::Find(std::string_view name) {
    auto found = Types().byName.find(name);
    return found == Types().byName.end() ? nullptr : found->second;
}

// The span points into a growing vector, so a later registration can invalidate it.
std::span<const Type* const> Type::All() { return Types().all; }

bool Type::Is(const Type& other) const {
    for (const Type* type = this; type; type = type->Base())
        if (type == &other) return true;
    return false;
}

const Field* Type::FindField(std::string_view name) const {
    // The derived class is searched first, so its field hides one of the same name in a base.
    for (const Type* type = this; type && type->table_; type = type->Base())
        if (const Field* field = ::Find(type->table_->fields, name)) return field;
    return nullptr;
}

const StaticField* Type::FindStatic(std::string_view name) const {
    for (const Type* type = this; type && type->table_; type = type->Base())
        if (const StaticField* field = ::Find(type->table_->statics, name)) return field;
    return nullptr;
}

// A negative `arguments` accepts any overload. Otherwise the full parameter count must match: a
// method with one required parameter of three is found with 3, not with 1.
const Method* Type::FindMethod(std::string_view name, int arguments) const {
    for (const Type* type = this; type && type->table_; type = type->Base())
        for (const Method& method : type->table_->methods)
            if (name == method.name && (arguments < 0 || arguments == method.count)) return &method;
    return nullptr;
}

const Property* Type::FindProperty(std::string_view name) const {
    for (const Type* type = this; type && type->table_; type = type->Base()) {
        if (const Property* property = ::Find(type->table_->properties, name)) return property;
        // A method hides the property of a base, unless it overrides one of its accessors.
        const Method* method = ::Find(type->table_->methods, name);
        // A plain method `size` here ends the search with null, even if a base has a property
        // `size`; a virtual one lets it go on.
        if (method && !method->isVirtual) break;
    }
    return nullptr;
}

const std::vector<const Field*>& Type::LinkFields() const {
    // Built once and then kept, so a call before the class and its bases are registered would fix
    // an incomplete list.
    if (!links_) {
        links_ = new std::vector<const Field*>;
        for (const Type* type = this; type && type->table_; type = type->Base())
            for (const Field& field : type->table_->fields)
                if (field.links != Field::Links::None) links_->push_back(&field);
    }
    return *links_;
}

void Type::ReleaseFields(Object& object) const {
    for (const Type* type = this; type && type->table_; type = type->Base())
        for (const Field& field : type->table_->fields)
            if (field.kind->release) field.kind->release(field.In(object));
}

void Type::KeepFirstStatics() {
    for (const Type* type : All())
        for (const StaticField& field : type->Table()->statics)
            if (field.resets && !Types().firstValues.contains(&field))
                Types().firstValues[&field] = Unshared(field.kind->read(field.address));
}

void Type::ResetStatics() {
    // Copied again on the way out, or the program would then change the kept list itself.
    for (auto& [field, first] : Types().firstValues) field->kind->write(field->address, Unshared(first));
}

void EndStatics(Lifetime ended) {
    // Only an exact match ends: `Link` does not touch fields marked `Scene`. `at` throws for a
    // field whose first value was not kept, so a marked static also needs `resets`.
    for (const Type* type : Type::All())
        for (const MarkedLifetime& marked : StateTable::Of(*type).lifetimes)
            if (const StaticField* field = type->FindStatic(marked.field); field && marked.lifetime == ended)
                field->kind->write(field->address, Unshared(Types().firstValues.at(field)));
}
