#pragma once

#include "engine/base/List.h"

/// Thrown for a text that is no JSON, a missing key and a value of another kind; says which.
class BadJson : public std::runtime_error {
public:
    using std::runtime_error::runtime_error;
};

namespace detail {
class JsonDocument;

/// Reads a value of a document. Throws `BadJson`, which names the place, for another kind.
void Take(const void* node, std::string_view place, int32_t& field);
void Take(const void* node, std::string_view place, int64_t& field);
void Take(const void* node, std::string_view place, float& field);
void Take(const void* node, std::string_view place, double& field);
void Take(const void* node, std::string_view place, bool& field);
void Take(const void* node, std::string_view place, std::string& field);
}

/// A JSON object, array or value. Keys keep the order in which they were first set.
/// A part of a document keeps the whole document alive and shares its content.
class Json : public Object {
public:
    Json(Ref<detail::JsonDocument> document, void* node);
    ~Json() override;

    /// Nesting beyond this is an error, so that no input can overflow the stack.
    static constexpr int MaxDepth = 200;

    /// Throws `BadJson` for a malformed text.
    static Ref<Json> Parse(std::string_view text);
    static Ref<Json> MakeObject();
    static Ref<Json> MakeArray();
    /// An array of numbers or texts.
    template <class T>
    static Ref<Json> Of(const Ref<List<T>>& items) {
        Ref<Json> array = MakeArray();
        if (items)
            for (int i = 0; i < items->Count(); ++i) array->Add(Value(items->At(i)));
        return array;
    }

    bool IsObject() const;
    bool IsArray() const;
    /// Entries of an array or keys of an object. Throws `BadJson` for anything else.
    int Count() const;

    bool Has(std::string_view key) const;
    /// True also when the key is missing.
    bool IsNull(std::string_view key) const;
    std::string KeyAt(int index) const;

    /// Each throws `BadJson` when the key is missing or its value is of another kind.
    int32_t Int(std::string_view key) const;
    int64_t Long(std::string_view key) const;
    double Double(std::string_view key) const;
    bool Bool(std::string_view key) const;
    std::string Text(std::string_view key) const;
    Ref<Json> At(std::string_view key) const;
    Ref<Json> At(int index) const;

    /// The value itself: nothing, bool, int, int64, double, text, or a `Json` for objects and arrays.
    Value Get(std::string_view key) const;
    Value Get(int index) const;
    Value Own() const;

    /// Takes what `Get` gives, and lists; objects are copied in. Throws for anything else, and for numbers that JSON
    /// has no text for. A key that is set again keeps its place. A part that was taken out before does not follow later
    /// additions to its parent.
    void Set(std::string_view key, const Value& value);
    void Add(const Value& value);

    /// Compact, without spaces.
    std::string ToText() const;

private:
    friend class JsonReader;
    void* Find(std::string_view key) const;
    void* Need(std::string_view key) const;
    void* NeedItem(int index) const;

    Ref<detail::JsonDocument> document_;
    void* node_;
};

/// Reads the keys of one JSON object into fields.
/// The first bad key throws; the fields before it keep their new values. A new record joins its list only when it was
/// read completely.
class JsonReader {
public:
    explicit JsonReader(const Ref<Json>& object);

    bool Has(std::string_view key) { return object_->Has(key); }
    bool HasValue(std::string_view key) { return !object_->IsNull(key); }

    /// A number, text, or true and false.
    template <class T>
    void Read(std::string_view key, T& field) {
        detail::Take(object_->Need(key), key, field);
    }
    void Read(std::string_view key, Ref<Json>& field) { field = Part(key); }
    /// A nested record: created when the field is null, else updated in place.
    template <class T>
    void Read(std::string_view key, Ref<T>& field) {
        Ref<Json> part = Part(key);
        if (!field) field = New<T>();
        field->Update(part);
    }
    /// A new list: who holds the old one keeps the old content.
    template <class T>
    void Read(std::string_view key, Ref<List<T>>& field) {
        Ref<Json> items = Items(key);
        field = New<List<T>>();
        AppendAll(items, field);
    }
    /// Clears and refills the field's list: who holds it sees the new content.
    template <class T>
    void Refill(std::string_view key, Ref<List<T>>& field) {
        Ref<Json> items = Items(key);
        field->Clear();
        AppendAll(items, field);
    }
    /// Appends to the field's list.
    template <class T>
    void Append(std::string_view key, Ref<List<T>>& field) {
        AppendAll(Items(key), field);
    }
    /// Records that the list has are updated in place, others are appended; none is removed.
    template <class T, class K>
    void Merge(std::string_view key, Ref<List<Ref<T>>>& field, K T::*id, std::string_view idKey) {
        Ref<Json> items = Items(key);
        for (int i = 0, count = items->Count(); i < count; ++i) {
            Ref<Json> item = items->At(i);
            K wanted{};
            JsonReader(item).Read(idKey, wanted);
            Ref<T> known = field->Find([&](const Ref<T>& record) { return record.Get()->*id == wanted; });
            Ref<T> record = known ? known : New<T>();
            record->Update(item);
            if (!known) field->Add(record);
        }
    }

    Ref<Json> Part(std::string_view key) { return object_->At(key); }
    /// Like `Part`, but throws unless the value is an array.
    Ref<Json> Items(std::string_view key);

private:
    template <class T>
    static void AppendAll(const Ref<Json>& items, Ref<List<T>> list) {
        const int count = items->Count();
        list->Reserve(list->Count() + count);
        for (int i = 0; i < count; ++i) {
            if constexpr (std::same_as<T, Ref<Json>>) {
                list->Add(items->At(i));
            } else if constexpr (requires(T item) { item->Update(items); }) {
                T record = New<std::remove_reference_t<decltype(*std::declval<T>())>>();
                record->Update(items->At(i));
                list->Add(std::move(record));
            } else {
                T item{};
                detail::Take(items->NeedItem(i), "item", item);
                list->Add(std::move(item));
            }
        }
    }

    Ref<Json> object_;
};
