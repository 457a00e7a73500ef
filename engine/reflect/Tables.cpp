/*
 * Holds the code that all reference kinds share, working on the address of a field whose class is
 * known only from the `Type` passed along. Mixed lists and dictionaries are converted entry by
 * entry into a fresh container.
 */
#include "engine/reflect/Tables.h"

namespace {
/// The pointer inside a `Ref` of any class, which is all that it holds.
Ref<Object>& ReferenceAt(void* field) { return *static_cast<Ref<Object>*>(field); }
}

Value detail::ReadReference(const void* field) { return Value(ReferenceAt(const_cast<void*>(field))); }

void detail::WriteReference(void* field, const Value& value, const Type& target) {
    ReferenceAt(field) = ToObject(value, target);
}

void detail::WriteList(void* field, const Value& value, const Type& list, Ref<Object> (*make)()) {
    Ref<List<Value>> mixed = value.As<List<Value>>();
    // A field that itself holds any values takes the script's list as it is, without a copy.
    if (!mixed || &list == &TypeOf<List<Value>>()) return WriteReference(field, value, list);
    Ref<ListBase> made = Cast<ListBase>(make());
    for (int i = 0; i < mixed->Count(); ++i) made->AddValue(mixed->At(i));
    // Assigned last, so an entry that fails to convert leaves the old list in the field.
    ReferenceAt(field) = made;
}

void detail::WriteDictionary(void* field, const Value& value, const Type& dictionary, Ref<Object> (*make)()) {
    using Mixed = MyDictionary<Value, Value>;
    Ref<Mixed> mixed = value.As<Mixed>();
    if (!mixed || &dictionary == &TypeOf<Mixed>()) return WriteReference(field, value, dictionary);
    Ref<DictionaryBase> made = Cast<DictionaryBase>(make());
    for (int i = 0; i < mixed->Count(); ++i) made->SetValue(mixed->key->At(i), mixed->value->At(i));
    ReferenceAt(field) = made;
}

void detail::ReleaseReference(void* field) { ReferenceAt(field) = nullptr; }

// Placement new, because assigning to raw memory would first treat its bytes as an old reference
// to let go.
void detail::ConstructReference(void* place) { ::new (place) Ref<Object>(); }

void detail::DestructReference(void* place) { ReferenceAt(place).~Ref(); }

bool detail::ParseNothing(void*, std::string_view) { return false; }
