/*
 * Supplies the templates from which the type tables take their function pointers. `KindFor` picks,
 * at compile time, how a C++ type is read, written, parsed, constructed and released through a
 * bare address. Plain types get their own functions, while references to objects, lists and
 * dictionaries add only a small typed `Write` and pass the rest to shared code. `ParseField` joins
 * the text overloads to these kinds, and `ParseList` builds on it for lists.
 */
#pragma once

// What the generated type tables are written with. Nobody else includes this.

#include "engine/prelude.h"
#include "engine/reflect/Hook.h"
#include "engine/reflect/Records.h"

#include <new>

namespace detail {

// ---- fields

bool ParseText(std::string_view text, bool& field);
// These overloads must stand above `ParseField`: for built-in types, a template finds only the
// functions declared before it. A non-const reference also demands the exact type, so an `int16_t`
// matches none of them and is parsed through `int64_t`.
bool ParseText(std::string_view text, int32_t& field);
bool ParseText(std::string_view text, int64_t& field);
bool ParseText(std::string_view text, float& field);
bool ParseText(std::string_view text, double& field);
bool ParseText(std::string_view text, std::string& field);
bool ParseText(std::string_view text, Vector2& field);
bool ParseText(std::string_view text, Vector3& field);
bool ParseText(std::string_view text, Color& field);
bool ParseText(std::string_view text, Region& field);
bool ParseText(std::string_view text, Curve& field);
bool ParseConstant(std::string_view text, const Type& type, int64_t& value);

template <class T>
bool ParseField(void* field, std::string_view text) {
    T& place = *static_cast<T*>(field);
    if constexpr (std::same_as<T, Value>) {
        // The text is kept as a string and not examined for numbers.
        place = Value(std::string(text));
        return true;
    } else if constexpr (requires { ParseText(text, place); }) {
        return ParseText(text, place);
    } else if constexpr (std::is_enum_v<T> || std::integral<T>) {
        int64_t value;
        if (!(std::is_enum_v<T> ? ParseConstant(text, TypeOf<T>(), value) : ParseText(text, value))) return false;
        place = static_cast<T>(value);
        return true;
    } else {
        return false;
    }
}

/// A list of plain values is written with blanks or commas between them.
template <class T>
bool ParseList(void* field, std::string_view text) {
    Ref<List<T>> list = New<List<T>>();
    while (!text.empty()) {
        size_t end = text.find_first_of(" ,");
        T item{};
        // An `end` of 0 means two separators in a row, so "1, 2" gives two entries and no empty
        // one between them.
        if (end != 0 && !ParseField<T>(&item, text.substr(0, end))) return false;
        if (end != 0) list->Add(item);
        if (end == std::string_view::npos) break;
        text.remove_prefix(end + 1);
    }
    *static_cast<Ref<List<T>>*>(field) = list;
    return true;
}

template <class FieldRef>
Ref<Object> Clone(const Object& record) {
    using T = std::remove_reference_t<decltype(*std::declval<FieldRef>())>;
    if constexpr (std::copy_constructible<T>) {
        // Only the exact class is copied; copying an object of a derived class as a `T` would cut
        // off its own fields.
        if (&record.GetType() == &TypeOf<T>()) return New<T>(static_cast<const T&>(record));
        return nullptr;
    } else {
        // The condition depends on `T`, so it fails only when a table really asks for such a copy.
        static_assert(!sizeof(T), "each copy of a component needs its own record: make it in OnCreate");
    }
}

template <class T>
Ref<Object> Make() {
    return New<T>();
}

// ---- kinds
//
// The tables define each kind once, as `KindFor<T>::kind`. There are thousands of reference types, so they share
// their code: every `Ref` is one pointer to an `Object`.

Value ReadReference(const void* field);
void WriteReference(void* field, const Value& value, const Type& target);
/// These also take the lists and dictionaries of any values that scripts make, as converted copies.
void WriteList(void* field, const Value& value, const Type& list, Ref<Object> (*make)());
void WriteDictionary(void* field, const Value& value, const Type& dictionary, Ref<Object> (*make)());
void ReleaseReference(void* field);
void ConstructReference(void* place);
void DestructReference(void* place);
bool ParseNothing(void* field, std::string_view text);

// Just the writer, the target and the parser differ among references. The release function is set
// for all of them, so `Type::ReleaseFields` clears each such field.
constexpr FieldKind ReferenceKind(void (*write)(void*, const Value&), const Type* target,
                                  bool (*parse)(void*, std::string_view) = &ParseNothing) {
    return {&ReadReference, write, parse, &ReleaseReference, target, &ConstructReference, &DestructReference};
}

/// The class of a reference, or of the entries of a list.
template <class T>
constexpr const Type* targetOf = nullptr;
template <class T>
constexpr const Type* targetOf<Ref<T>> = &TypeOf<T>();
// Looks through the list at its entries: a list of `Ref<Row>` gives `Row`, a list of `int` gives
// null.
template <class T>
constexpr const Type* targetOf<Ref<List<T>>> = targetOf<T>;

// True for plain kinds that can still own a reference, and so need a release function.
template <class T>
constexpr bool holdsObjects = std::same_as<T, Value>;
template <class F>
constexpr bool holdsObjects<Callback<F>> = true;

template <class T>
struct KindFor {
    // A call keeps each argument in a buffer of this size, so a larger type must not compile.
    static_assert(sizeof(T) <= FieldKind::MaxSize);

    static Value Read(const void* field) {
        const T& value = *static_cast<const T*>(field);
        // The text is copied, since the value may outlive what the view points to.
        if constexpr (std::same_as<T, std::string_view>) return std::string(value);
        else return Value(value);
    }
    static void Write(void* field, const Value& value) {
        T& place = *static_cast<T*>(field);
        // A view is only ever an argument, whose value outlives the call; a C string only a constant.
        if constexpr (std::same_as<T, std::string_view>) place = value.IsNone() ? T() : T(value.Get<std::string>());
        else if constexpr (!std::is_pointer_v<T>) place = value.Convert<T>();
    }
    static void Release(void* field) { *static_cast<T*>(field) = T(); }
    // The parentheses give numbers zero and pointers null, which is what a missing required
    // argument is passed as.
    static void Construct(void* place) { ::new (place) T(); }
    static void Destruct(void* place) { static_cast<T*>(place)->~T(); }

    static constexpr FieldKind kind{&Read,   &Write,     &ParseField<T>, holdsObjects<T> ? &Release : nullptr,
                                    nullptr, &Construct, &Destruct};
};

template <class T>
struct KindFor<Ref<T>> {
    static void Write(void* field, const Value& value) { WriteReference(field, value, TypeOf<T>()); }
    static constexpr FieldKind kind = ReferenceKind(&Write, &TypeOf<T>());
};

template <class T>
struct KindFor<Ref<List<T>>> {
    static void Write(void* field, const Value& value) { WriteList(field, value, TypeOf<List<T>>(), &Make<List<T>>); }
    // The parser is chosen at compile time. Other entries, such as vectors, get `ParseNothing`:
    // their own text may use the blanks and commas that separate a list.
    static constexpr FieldKind kind = ReferenceKind(&Write, targetOf<T>, [] {
        if constexpr (std::is_arithmetic_v<T> || std::same_as<T, std::string>) return &ParseList<T>;
        else return &ParseNothing;
    }());
};

template <class K, class V>
struct KindFor<Ref<MyDictionary<K, V>>> {
    using Dictionary = MyDictionary<K, V>;
    static void Write(void* field, const Value& value) {
        WriteDictionary(field, value, TypeOf<Dictionary>(), &Make<Dictionary>);
    }
    // Unlike a list, a dictionary names its own class as the target, not that of its entries.
    static constexpr FieldKind kind = ReferenceKind(&Write, &TypeOf<Dictionary>());
};
}
