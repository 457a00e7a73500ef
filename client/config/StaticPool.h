#pragma once

#include "engine/base/ListIndex.h"
#include "engine/prelude.h"
#include "engine/reflect/Records.h"

#include <map>

/// A table of the game: rows in the order of its file. The first line is the header, lines of two characters or
/// fewer give no row. A bad line is logged with its number and left out.
class StaticPool : public Object {
public:
    /// Appends the rows of one file.
    virtual void AddData(Ref<List<std::string>> lines);

    /// The file that the loader is reading, for the log.
    static std::string nowFile;

protected:
    virtual void AddRow(const Cells& cells) = 0;

    int nowLine = 0;  // the line of the file that `AddRow` gets; the header is line 0
};

/// A table whose rows are all of one class. Lookups hand out these very rows. They are as fast as a hash table, also
/// in a large table, and answer like a walk from the first row to the last.
template <class Row>
class TablePool : public StaticPool {
public:
    RefList<Row> datapool = NewList();

protected:
    void AddRow(const Cells& cells) override { datapool->Add(ReadRow<Row>(cells)); }

    /// The first row whose fields have these values: `First(&StaticSkillVo::skillId, id)`. The first field should be
    /// the one that tells most rows apart.
    template <class M, class C, class V, class... F>
    Ref<Row> First(M C::*field, const V& value, const F&... rest) const {
        Ref<Row> found;
        Find(field, value, [&](const Ref<Row>& row) {
            if (!Matches(*row, rest...)) return false;
            found = row;
            return true;
        });
        return found;
    }
    /// The first row of all, or none.
    Ref<Row> First() const { return datapool->IsEmpty() ? nullptr : datapool->First(); }
    /// All with these values, in a new list.
    template <class M, class C, class V, class... F>
    RefList<Row> All(M C::*field, const V& value, const F&... rest) const {
        RefList<Row> found = NewList();
        Find(field, value, [&](const Ref<Row>& row) {
            if (Matches(*row, rest...)) found->Add(row);
            return false;
        });
        return found;
    }

private:
    template <class M, class C, class V, class Take>
    void Find(M C::*field, const V& value, Take take) const {
        // A pointer to a field is its distance from the row's start.
        indexes_[std::bit_cast<std::ptrdiff_t>(field)].Find(
            datapool, [field](const Ref<Row>& row) -> const M& { return (*row).*field; }, value,
            [&](int place) { return take(datapool->At(place)); });
    }
    static bool Matches(const Row&) { return true; }
    template <class M, class C, class V, class... F>
    static bool Matches(const Row& row, M C::*field, const V& value, const F&... rest) {
        return row.*field == value && Matches(row, rest...);
    }

    mutable std::map<std::ptrdiff_t, ListIndex<Ref<Row>>> indexes_;  // by field, made when a lookup asks for it
};
