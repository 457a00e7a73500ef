/*
 * Gathers the rows of one table from several files and gives them out for one language at a time.
 * `SetColumns` has to come first, since `Add` measures each row against the columns; `Read` does
 * both for a text file. Translations stand side by side as a ":zh" and an ":en" column, and
 * `ColumnsOf` picks the one that `Cells` and `Write` use. Cells are kept with their commas in the
 * client's form, so that writing needs no further escaping.
 */
#include "tools/pack/Table.h"

#include "engine/base/Text.h"

#include <algorithm>

namespace {
bool IsChinese(const Table::Column& column) { return column.title.ends_with(":zh"); }
bool IsEnglish(const Table::Column& column) { return column.title.ends_with(":en"); }
// A title without a colon comes back whole, as `rfind` then gives `npos`.
std::string NameOf(const Table::Column& column) { return column.title.substr(0, column.title.rfind(':')); }
std::string_view FileOf(std::string_view place) { return place.substr(0, place.find(',')); }
}

void Table::Read(std::string_view text, const std::string& file, const Complain& complain) {
    std::vector<SourceLine> lines = SourceLine::Of(text, file);
    if (lines.empty()) throw ContentError(file + ": the first line names the columns");
    SetColumns(lines[0]);
    for (size_t i = 1; i < lines.size(); ++i) {
        try {
            Add({lines[i].Cut(',', Comma), lines[i].place});
        } catch (const ContentError& error) {
            complain(error.what());
        }
    }
}

void Table::SetColumns(const SourceLine& titles) {
    std::vector<Column> columns;
    for (const std::string& title : titles.Cut(',', Comma)) {
        size_t mark = title.find('@');
        columns.push_back({title.substr(0, mark), mark == std::string::npos ? "" : title.substr(mark + 1)});
    }
    if (!columns_.empty()) {
        // Titles alone are compared. What a later file writes after "@" is dropped, and the first
        // file's `names` stay.
        if (!std::ranges::equal(columns, columns_, {}, &Column::title, &Column::title))
            titles.Fail("the columns are not those of the table's first file");
        return;
    }
    for (size_t i = 0; i < columns.size(); ++i) {
        bool paired =
            IsChinese(columns[i]) && i + 1 < columns.size() && columns[i + 1].title == NameOf(columns[i]) + ":en";
        // Skips the ":en" half, which would otherwise be taken for a column without its partner.
        // As every ":zh" column passes here with its ":en" next to it, `Add` may read cell i + 1
        // unchecked.
        if (paired) ++i;
        else if (IsChinese(columns[i]) || IsEnglish(columns[i]))
            titles.Fail("a translated column is \"" + NameOf(columns[i]) + ":zh," + NameOf(columns[i]) + ":en\"");
    }
    columns_ = std::move(columns);
}

void Table::Add(Row row) {
    auto fail = [&](const std::string& what) { throw ContentError(row.place + ": " + what); };
    if (row.cells.size() != columns_.size())
        fail(std::to_string(row.cells.size()) + " cells for " + std::to_string(columns_.size()) +
             " columns (a comma in a cell is written \\,)");
    // Both halves may be empty, but not one alone; the message names the empty one.
    for (size_t i = 0; i < columns_.size(); ++i)
        if (IsChinese(columns_[i]) && row.cells[i].empty() != row.cells[i + 1].empty())
            fail(columns_[row.cells[i].empty() ? i : i + 1].title + " is missing");
    // Some tables have several rows for one id; those stand together in one file.
    if (columns_[0].title == "id") {
        // `rows_.size()` is the index this row is about to get. This check is the last one, so a
        // row refused for its length or a missing translation does not claim the id.
        auto [first, isNew] = firstWithId_.try_emplace(row.cells[0], rows_.size());
        if (!isNew && FileOf(rows_[first->second].place) != FileOf(row.place))
            fail("the id " + row.cells[0] + " stands in " + rows_[first->second].place + " already");
    }
    rows_.push_back(std::move(row));
}

bool Table::IsTranslated() const { return std::ranges::any_of(columns_, IsChinese); }

std::vector<size_t> Table::ColumnsOf(Language language) const {
    std::vector<size_t> places;
    // A column without a language mark passes either way. Every language but English gets the
    // ":zh" columns.
    for (size_t i = 0; i < columns_.size(); ++i)
        if (language == Language::English ? !IsChinese(columns_[i]) : !IsEnglish(columns_[i])) places.push_back(i);
    return places;
}

std::vector<std::vector<std::string>> Table::Cells(Language language) const {
    std::vector<size_t> places = ColumnsOf(language);
    std::vector<std::vector<std::string>> all(rows_.size());
    for (size_t row = 0; row < rows_.size(); ++row)
        for (size_t place : places) all[row].push_back(rows_[row].cells[place]);
    return all;
}

std::string Table::Write(Language language) const {
    std::vector<size_t> places = ColumnsOf(language);
    std::string text;
    auto writeLine = [&](auto cellAt) {
        // The places are all different, so comparing with the last one finds the end of the line.
        for (size_t place : places) text.append(cellAt(place)).append(place == places.back() ? "\r\n" : ",");
    };
    writeLine([&](size_t place) { return NameOf(columns_[place]); });
    for (const Row& row : rows_) writeLine([&](size_t place) -> const std::string& { return row.cells[place]; });
    return text;
}
