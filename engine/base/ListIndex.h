#pragma once

#include "engine/base/List.h"

#include <bit>
#include <functional>

/// A hash index over one value of a list's items, with the same results as a linear search of the
/// list. It is rebuilt when items are added, removed or moved, or written by scripts; C++ must not change that value.
template <class T>
class ListIndex {
public:
    /// Calls `take(place)` for each item with `valueOf(item) == wanted`, in the list's order, until it returns true.
    template <class F, class V, class Take>
    void Find(const Ref<List<T>>& list, F valueOf, const V& wanted, Take take) {
        List<T>& items = *list;
        int count = items.Count();
        if (count <= walked) {
            for (int i = 0; i < count; ++i)
                if (valueOf(items.At(i)) == wanted && take(i)) return;
            return;
        }
        Update(list, valueOf);
        using Key = std::remove_cvref_t<std::invoke_result_t<F, T&>>;
        for (int i = chains_[Slot(Key(wanted))].first; i >= 0; i = next_[i])
            if (valueOf(items.At(i)) == wanted && take(i)) return;
    }
    /// The index of the first item that equals this one, or -1.
    int IndexOf(const Ref<List<T>>& list, const T& wanted) {
        int found = -1;
        Find(
            list, [](const T& item) -> const T& { return item; }, wanted,
            [&](int place) {
                found = place;
                return true;
            });
        return found;
    }

private:
    static constexpr int walked = 12;  // up to this length a linear search is faster

    /// A bucket: the indices of the items with one hash, in the list's order.
    struct Chain {
        int first = -1, last = -1;
    };

    template <class F>
    void Update(const Ref<List<T>>& list, F valueOf) {
        size_t count = list->Count();
        uint32_t writes = Writes(static_cast<T*>(nullptr));
        if (!(list_ == list) || arrangement_ != list->Arrangement() || writes_ != writes || count > chains_.size()) {
            size_t size = std::bit_ceil(count);
            shift_ = 64 - std::countr_zero(size);
            chains_.assign(size, {});
            next_.clear();
            list_ = list;
            arrangement_ = list->Arrangement();
            writes_ = writes;
        }
        for (size_t i = next_.size(); i < count; ++i) {
            Chain& chain = chains_[Slot(valueOf(list->At(i)))];
            (chain.first < 0 ? chain.first : next_[chain.last]) = static_cast<int>(i);
            chain.last = static_cast<int>(i);
            next_.push_back(-1);
        }
    }
    /// Fibonacci hashing, since ids often share their low digits.
    template <class Key>
    size_t Slot(const Key& key) const {
        return (std::hash<Key>()(key) * 0x9E3779B97F4A7C15ull) >> shift_;
    }

    template <class Item>
    static uint32_t Writes(const Ref<Item>*) {
        return TypeOf<Item>().Writes();
    }
    static uint32_t Writes(const void*) { return 0; }

    Ref<List<T>> list_;
    uint32_t arrangement_ = 0, writes_ = 0;
    int shift_ = 0;
    std::vector<Chain> chains_;
    std::vector<int> next_;  // for each index, the next one in its bucket
};
