#pragma once

#include "engine/base/List.h"

#include <unordered_map>

/// Finds the records of one list by a field while a message adds to them. The first few lookups scan the
/// list; from then on it keeps a hash index, so that thousands stay cheap. The first of equal records counts.
template <class T, class K>
class RecordFinder {
public:
    RecordFinder(Ref<List<Ref<T>>> list, K T::*id) : list_(std::move(list)), id_(id) {}

    /// Records that were added meanwhile are found too. Empty when there is none.
    Ref<T> Find(const K& wanted) {
        if (++questions_ <= 8) return First(wanted);
        for (; known_ < list_->Count(); ++known_) {
            const Ref<T>& record = list_->At(known_);
            index_.emplace(record.Get()->*id_, record);
        }
        auto found = index_.find(wanted);
        return found == index_.end() ? nullptr : found->second;
    }
    /// Takes a record out of the list, and out of the index.
    void Remove(Ref<T> record) {
        int place = list_->IndexOf(record);
        if (place < 0) return;
        list_->RemoveAt(place);
        if (place >= known_) return;
        --known_;
        const K& id = record.Get()->*id_;
        if (Ref<T> next = First(id)) index_[id] = next;
        else index_.erase(id);
    }

private:
    Ref<T> First(const K& wanted) const {
        return list_->Find([&](const Ref<T>& record) { return record.Get()->*id_ == wanted; });
    }

    Ref<List<Ref<T>>> list_;
    K T::*id_;
    std::unordered_map<K, Ref<T>> index_;
    int questions_ = 0;
    int known_ = 0;
};
