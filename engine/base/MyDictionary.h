#pragma once

#include "engine/base/List.h"

/// What scripts can do with any dictionary.
class DictionaryBase : public Object {
public:
    virtual int Count() const = 0;
    virtual Ref<ListBase> Keys() const = 0;
    virtual Ref<ListBase> Values() const = 0;
    virtual bool HasKey(const Value& key) const = 0;
    virtual Value GetValue(const Value& key) const = 0;
    virtual void SetValue(const Value& key, const Value& value) = 0;
    virtual Ref<DictionaryBase> CopyBase() const = 0;
};

/// A small map that keeps its keys in the order in which they were first set.
/// Readers may walk `key` and `value` side by side. Made for a handful of entries.
template <class K, class V>
class MyDictionary final : public DictionaryBase {
public:
    const Ref<List<K>> key = New<List<K>>();
    const Ref<List<V>> value = New<List<V>>();

    MyDictionary() = default;
    MyDictionary(const MyDictionary& other)
        : DictionaryBase(other), key(other.key->Copy()), value(other.value->Copy()) {}

    void Set(K wanted, V item) {
        int index = key->IndexOf(wanted);
        if (index >= 0) {
            value->At(index) = std::move(item);
        } else {
            key->Add(std::move(wanted));
            value->Add(std::move(item));
        }
    }
    /// The value of the key, or an empty one.
    V Get(const K& wanted) const {
        int index = key->IndexOf(wanted);
        return index >= 0 ? value->At(index) : V();
    }
    bool Has(const K& wanted) const { return key->Contains(wanted); }

    int Count() const override { return key->Count(); }
    Ref<ListBase> Keys() const override { return key; }
    Ref<ListBase> Values() const override { return value; }
    bool HasKey(const Value& wanted) const override { return Has(wanted.Convert<K>()); }
    Value GetValue(const Value& wanted) const override { return Value(Get(wanted.Convert<K>())); }
    void SetValue(const Value& wanted, const Value& item) override { Set(wanted.Convert<K>(), item.Convert<V>()); }
    Ref<DictionaryBase> CopyBase() const override { return New<MyDictionary>(*this); }
};
