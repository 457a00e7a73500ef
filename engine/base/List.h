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
    /// A shallow copy.
    virtual Ref<ListBase> CopyBase() const = 0;

protected:
    ListBase() = default;
    ListBase(const ListBase& original) : Object(original) {}

    /// One iteration in progress. It keeps the list alive, also across a task's waits.
    class Loop {
    public:
        explicit Loop(ListBase& list) : list_(&list), next_(std::exchange(list.loops_, this)) {}
        Loop(const Loop&) = delete;
        ~Loop();

        ListBase* Iterated() const { return static_cast<ListBase*>(list_.Raw()); }
        void ThrowIfChanged() const {
            if (oldItems_.Raw()) ThrowChanged();
        }

    private:
        friend class ListBase;
        Ref<Object> list_;
        Ref<Object> oldItems_;  // set once the list was changed: the loop's element still lives in there
        Loop* next_;
    };
    bool InLoop() const { return loops_ != nullptr; }
    /// Ends every loop at its next step, and lets each keep the storage that its element refers to.
    void InvalidateLoops(const Ref<Object>& oldItems);

    [[noreturn]] static void ThrowIndex(int index, size_t count);
    [[noreturn]] static void ThrowChanged();

private:
    Loop* loops_ = nullptr;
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
/// Changing it inside a loop over it throws at the loop's next step; until then the loop's element stays valid.
template <class T>
class List final : public ListBase {
    struct Slot {
        T value;
    };

public:
    List() = default;
    List(const List&) = default;
    List& operator=(const List& other) {
        BeforeRearranging();
        items_ = other.items_;
        return *this;
    }
    List(std::initializer_list<T> items) {
        for (const T& item : items) Add(item);
    }

    int Count() const override { return static_cast<int>(items_.size()); }
    bool IsEmpty() const { return items_.empty(); }

    T& At(int index) {
        if (static_cast<size_t>(index) >= items_.size()) ThrowIndex(index, items_.size());
        return items_[index].value;
    }
    T& operator[](int index) { return At(index); }
    T& First() { return At(0); }
    T& Last() { return At(Count() - 1); }

    void Add(T item) {
        BeforeChange();
        items_.push_back({std::move(item)});
    }
    void Insert(int index, T item) {
        if (static_cast<size_t>(index) > items_.size()) ThrowIndex(index, items_.size());
        BeforeRearranging();
        items_.insert(items_.begin() + index, {std::move(item)});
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
        BeforeRearranging();
        items_.erase(items_.begin() + index);
    }
    void Clear() override {
        BeforeRearranging();
        items_.clear();
    }
    void Reserve(int count) {
        if (!InLoop()) items_.reserve(count);
    }
    /// New items at the end are default values.
    void Resize(int count) {
        BeforeRearranging();
        items_.resize(count);
    }

    int IndexOf(const T& item) const {
        for (size_t i = 0; i < items_.size(); ++i)
            if (items_[i].value == item) return static_cast<int>(i);
        return -1;
    }
    bool Contains(const T& item) const { return IndexOf(item) >= 0; }
    /// The first item that matches the predicate, or a default value.
    template <class F>
    T Find(F test) const {
        for (const T& item : *const_cast<List*>(this))
            if (test(item)) return item;
        return T();
    }

    /// A version number for caches and indexes. Every change increments it, except appending.
    uint32_t Arrangement() const { return arrangement_; }

    /// `compare(a, b)` is below 0 when a comes first. Stable. When the comparison throws, the list is unchanged.
    template <class F>
    void Sort(F compare) {
        std::vector<Slot> sorted = items_, spare(items_.size());
        {
            Loop loop(*this);
            detail::MergeSort(sorted, spare, 0, sorted.size(), compare);
            loop.ThrowIfChanged();
        }
        BeforeRearranging();
        items_.swap(sorted);
    }
    void Reverse() {
        BeforeRearranging();
        for (size_t i = 0; i < items_.size() / 2; ++i) std::swap(items_[i], items_[items_.size() - 1 - i]);
    }
    Ref<List> Copy() const { return New<List>(*this); }

    /// For range-based `for` only.
    class Iterator {
    public:
        explicit Iterator(List& list) : loop_(list) {}
        T& operator*() const { return Items()[at_].value; }
        void operator++() {
            loop_.ThrowIfChanged();
            ++at_;
        }
        bool operator!=(std::nullptr_t) const { return at_ < Items().size(); }

    private:
        std::vector<Slot>& Items() const { return static_cast<List*>(loop_.Iterated())->items_; }

        Loop loop_;
        size_t at_ = 0;
    };
    Iterator begin() { return Iterator(*this); }
    std::nullptr_t end() { return nullptr; }

    Value ValueAt(int index) const override { return Value(const_cast<List*>(this)->At(index)); }
    void PutValue(int index, const Value& value) override {
        At(index) = value.Convert<T>();
        ++arrangement_;
    }
    void AddValue(const Value& value) override { Add(value.Convert<T>()); }
    Ref<ListBase> CopyBase() const override { return Copy(); }

private:
    void BeforeChange() {
        if (InLoop()) LeaveItemsToLoops();
    }
    void BeforeRearranging() {
        BeforeChange();
        ++arrangement_;
    }
    void LeaveItemsToLoops() {
        Ref<List> old = Copy();
        old->items_.swap(items_);
        InvalidateLoops(old);
    }

    std::vector<Slot> items_;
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
