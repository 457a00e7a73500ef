#pragma once

#include "engine/base/Value.h"

#include <vector>

/// Thrown for an index that a list does not have, and for a change to a list that a loop walks.
class ListError : public std::runtime_error {
public:
    using std::runtime_error::runtime_error;
};

/// What scripts and templates can do with any list.
class ListBase : public Object {
public:
    virtual int Count() const = 0;
    virtual Value ValueAt(int index) const = 0;
    virtual void PutValue(int index, const Value& value) = 0;
    virtual void AddValue(const Value& value) = 0;
    virtual void RemoveAt(int index) = 0;
    virtual void Clear() = 0;
    /// For reference lists inside a copied node tree.
    virtual Ref<ListBase> CopyBase() const = 0;

protected:
    [[noreturn]] static void ThrowIndex(int index, size_t count);
    [[noreturn]] static void ThrowChanged();
};

namespace detail {
/// Stable, and safe with a comparison that contradicts itself.
template <class T, class Compare>
void MergeSort(std::vector<T>& items, std::vector<T>& spare, size_t from, size_t to, Compare& compare) {
    if (to - from < 2) return;
    size_t middle = (from + to) / 2;
    MergeSort(items, spare, from, middle, compare);
    MergeSort(items, spare, middle, to, compare);
    if (compare(items[middle].value, items[middle - 1].value) >= 0) return;
    size_t left = from, right = middle, at = from;
    while (left < middle && right < to)
        spare[at++] = std::move(compare(items[right].value, items[left].value) < 0 ? items[right++] : items[left++]);
    while (left < middle) spare[at++] = std::move(items[left++]);
    while (right < to) spare[at++] = std::move(items[right++]);
    for (size_t i = from; i < to; ++i) items[i] = std::move(spare[i]);
}
}

/// A shared list with checked access. Whoever holds it sees its changes; `Copy` makes another one.
/// Changing it inside a loop over it throws at the loop's next step.
template <class T>
class List final : public ListBase {
    struct Slot {
        T value;
    };

public:
    List() = default;
    List(std::initializer_list<T> items) {
        for (const T& item : items) Add(item);
    }

    int Count() const override { return static_cast<int>(items_.size()); }
    bool IsEmpty() const { return items_.empty(); }

    T& At(int index) {
        if (static_cast<size_t>(index) >= items_.size()) [[unlikely]]
            ThrowIndex(index, items_.size());
        return items_[index].value;
    }
    T& operator[](int index) { return At(index); }
    T& First() { return At(0); }
    T& Last() { return At(Count() - 1); }

    void Add(T item) {
        items_.push_back({std::move(item)});
        ++changes_;
    }
    void Insert(int index, T item) {
        if (static_cast<size_t>(index) > items_.size()) ThrowIndex(index, items_.size());
        items_.insert(items_.begin() + index, {std::move(item)});
        Rearranged();
    }
    void AddAll(const Ref<List>& other) {
        for (int i = 0, count = other->Count(); i < count; ++i) Add(other->At(i));
    }
    /// Removes the first equal item; false when there is none.
    bool Remove(const T& item) {
        int index = IndexOf(item);
        if (index < 0) return false;
        RemoveAt(index);
        return true;
    }
    void RemoveAt(int index) override {
        At(index);
        items_.erase(items_.begin() + index);
        Rearranged();
    }
    void Clear() override {
        items_.clear();
        Rearranged();
    }
    void Reserve(int count) { items_.reserve(count); }
    /// Makes the list that long, with empty items at its end.
    void Resize(int count) {
        items_.resize(count);
        Rearranged();
    }

    int IndexOf(const T& item) const {
        for (size_t i = 0; i < items_.size(); ++i)
            if (items_[i].value == item) return static_cast<int>(i);
        return -1;
    }
    bool Contains(const T& item) const { return IndexOf(item) >= 0; }
    /// The first item for which the test holds, or an empty one.
    template <class F>
    T Find(F test) const {
        for (const Slot& slot : items_)
            if (test(slot.value)) return slot.value;
        return T();
    }

    /// Differs after every change but an item more at the end: for what is worked out from the list.
    uint32_t Arrangement() const { return arrangement_; }

    /// `compare(a, b)` is below 0 when a comes first. Equal items keep their order.
    template <class F>
    void Sort(F compare) {
        std::vector<Slot> spare(items_.size());
        detail::MergeSort(items_, spare, 0, items_.size(), compare);
        Rearranged();
    }
    void Reverse() {
        std::vector<Slot> turned(std::make_move_iterator(items_.rbegin()), std::make_move_iterator(items_.rend()));
        items_.swap(turned);
        Rearranged();
    }
    Ref<List> Copy() const { return New<List>(*this); }

    /// Walks the list; notices when the list is changed on the way.
    class Iterator {
    public:
        Iterator(List* list, size_t at) : list_(list), at_(at), changes_(list->changes_) {}
        T& operator*() const { return list_->items_[at_].value; }
        Iterator& operator++() {
            if (changes_ != list_->changes_) [[unlikely]]
                ThrowChanged();
            ++at_;
            return *this;
        }
        bool operator!=(const Iterator&) const { return at_ < list_->items_.size(); }

    private:
        List* list_;
        size_t at_;
        uint32_t changes_;
    };
    Iterator begin() { return Iterator(this, 0); }
    Iterator end() { return Iterator(this, items_.size()); }

    Value ValueAt(int index) const override { return Value(const_cast<List*>(this)->At(index)); }
    void PutValue(int index, const Value& value) override {
        At(index) = value.Convert<T>();
        ++arrangement_;
    }
    void AddValue(const Value& value) override { Add(value.Convert<T>()); }
    Ref<ListBase> CopyBase() const override { return Copy(); }

private:
    void Rearranged() {
        ++changes_;
        ++arrangement_;
    }

    std::vector<Slot> items_;
    uint32_t changes_ = 0;  // what a loop over the list must not meet
    uint32_t arrangement_ = 0;
};

/// Scripts build lists of any values; they fit where a list of one kind is asked for.
template <class T>
struct Conversion<Ref<List<T>>> {
    static Value To(const Ref<List<T>>& from) { return from ? Value::Of(Ref<Object>(from)) : Value(); }
    static Ref<List<T>> From(const Value& value) {
        Ref<List<T>> list = value.As<List<T>>();
        if (!list && !value.IsNone()) detail::ThrowWrongKind(detail::RawTypeName<List<T>>(), value);
        return list;
    }
    static Ref<List<T>> Convert(const Value& value) {
        if constexpr (!std::same_as<T, Value>) {
            if (Ref<List<Value>> mixed = value.As<List<Value>>()) {
                Ref<List<T>> list = New<List<T>>();
                for (int i = 0; i < mixed->Count(); ++i) list->Add(mixed->At(i).template Convert<T>());
                return list;
            }
        }
        return From(value);
    }
};

/// A shared list of shared objects.
template <class T>
using RefList = Ref<List<Ref<T>>>;

/// A new empty list of whatever kind is asked for: `RefList<HeroVo> heroes = NewList();`.
struct NewList {
    template <class T>
    operator Ref<List<T>>() const {
        return New<List<T>>();
    }
};

/// A list of values of any kind, for payloads: `Pack(hero, node, 3)`.
template <class... A>
Ref<List<Value>> Pack(const A&... values) {
    return New<List<Value>>(std::initializer_list<Value>{Value(values)...});
}
