#pragma once

#include "tools/pack/Languages.h"
#include "tools/pack/SourceLine.h"

#include <unordered_map>

/// A config table with all its languages, as "content/tables/" keeps it; docs/content.md tells the format.
class Table {
public:
    struct Column {
        std::string title;  // "name:en"
        /// What its cells name, with "*" for the cell: "PicRes/heroIcon/*". Mostly empty.
        std::string names;
    };
    struct Row {
        std::vector<std::string> cells;
        std::string place;
    };
    /// How the client's tables hold a comma.
    static constexpr const char* Comma = "\\，";

    /// Adds the rows of a file. A bad row is told and left out; a bad first line throws `ContentError`.
    void Read(std::string_view text, const std::string& file, const Complain& complain);
    /// The first call sets the columns; later ones must name the same. Throws `ContentError`.
    void SetColumns(const SourceLine& titles);
    /// Throws `ContentError` for a row of another length, a missing translation or an id that another file has.
    void Add(Row row);

    const std::vector<Column>& Columns() const { return columns_; }
    const std::vector<Row>& Rows() const { return rows_; }
    bool IsTranslated() const;

    /// The rows as the client counts their cells. For Traditional Chinese they are still to be converted.
    std::vector<std::vector<std::string>> Cells(Language language) const;
    /// The file that the client reads.
    std::string Write(Language language) const;

private:
    std::vector<size_t> ColumnsOf(Language language) const;

    std::vector<Column> columns_;
    std::vector<Row> rows_;
    std::unordered_map<std::string, size_t> firstWithId_;
};
