#pragma once

#include "engine/engine.h"
#include "engine/reflect/Records.h"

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
};

/// A table whose rows are all of one class. A row reads the columns that its header tells and may work out the
/// rest in a method `AfterRead()`. Lookups hand out these very rows.
template <class Row> class TablePool : public StaticPool {
public:
    Ref<List<Ref<Row>>> datapool = New<List<Ref<Row>>>();

protected:
    void AddRow(const Cells& cells) override {
        Ref<Row> row = New<Row>();
        ReadColumns(row.Get(), cells);
        if constexpr (requires { row->AfterRead(); }) row->AfterRead();
        datapool->Add(row);
    }

    /// The first row whose fields have these values: `First(&StaticSkillVo::skillId, id)`.
    template <class... F> Ref<Row> First(const F&... wanted) const {
        for (int i = 0, count = datapool->Count(); i < count; ++i)
            if (Matches(*datapool->At(i), wanted...)) return datapool->At(i);
        return nullptr;
    }
    /// All of them, in a new list.
    template <class... F> Ref<List<Ref<Row>>> All(const F&... wanted) const {
        Ref<List<Ref<Row>>> found = New<List<Ref<Row>>>();
        for (int i = 0, count = datapool->Count(); i < count; ++i)
            if (Matches(*datapool->At(i), wanted...)) found->Add(datapool->At(i));
        return found;
    }

private:
    static bool Matches(const Row&) { return true; }
    template <class M, class V, class... F> static bool Matches(const Row& row, M Row::*field, const V& value, const F&... rest) {
        return row.*field == value && Matches(row, rest...);
    }
};
