#pragma once

#include "engine/base/List.h"

#include <bit>
#include <functional>

/// Finds the items of a list by a value of theirs as fast as a hash table does, with the answers of a walk through the
/// list. It notices when items come, go or move and when scripts write to them; other code leaves the values alone.
template <class T> class ListIndex {
public:
    /// Calls `take(item)` for each item with `valueOf(item) == wanted`, in the list's order, until it returns true.
    template <class F, class V, class Take> void Find(const Ref<List<T>>& list, F valueOf, const V& wanted, Take take) {
        List<T>& items = *list;
        int count = items.Count();
        if (count <= walked) {
            for (int i = 0; i < count; ++i)
                if (valueOf(items.At(i)) == wanted && take(items.At(i))) return;
            return;
        }
        if (!(list_ == list) || changes_ != items.Changes() || writes_ != Writes(static_cast<T*>(nullptr))) Build(list, valueOf);
        using Key = std::remove_cvref_t<std::invoke_result_t<F, T&>>;
        for (int i = first_[Slot(Key(wanted))]; i >= 0; i = next_[i])
            if (valueOf(items.At(i)) == wanted && take(items.At(i))) return;
    }

private:
    static constexpr int walked = 12; // a short list is walked faster than looked up

    template <class F> void Build(const Ref<List<T>>& list, F valueOf) {
        int count = list->Count();
        shift_ = 64 - std::bit_width(static_cast<unsigned>(count));
        first_.assign(size_t(1) << (64 - shift_), -1);
        next_.resize(count);
        for (int i = count; i-- > 0;) next_[i] = std::exchange(first_[Slot(valueOf(list->At(i)))], i);
        list_ = list;
        changes_ = list->Changes();
        writes_ = Writes(static_cast<T*>(nullptr));
    }
    /// Ids often end alike; the multiplication spreads them.
    template <class Key> size_t Slot(const Key& key) const { return (std::hash<Key>()(key) * 0x9E3779B97F4A7C15ull) >> shift_; }

    template <class Item> static uint32_t Writes(const Ref<Item>*) { return TypeOf<Item>().Writes(); }
    static uint32_t Writes(const void*) { return 0; }

    Ref<List<T>> list_;
    uint32_t changes_ = 0, writes_ = 0;
    int shift_ = 0;
    std::vector<int> first_; // for each hash the first place
    std::vector<int> next_;  // for each place the next one with the same hash
};
