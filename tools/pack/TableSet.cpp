/*
 * Reads all texts and tables of the content folder when it is constructed. The texts come first
 * and become the table "Strings", so scripts can already ask for it. After that, `Get` reads each
 * table once, on first demand: a script that needs another table comes back here through
 * `TableFormula`. A `ContentError` from a line or a file goes to `complain_`, and reading
 * continues with the next one.
 */
#include "tools/pack/TableSet.h"

#include "engine/base/Text.h"
#include "engine/storage/Files.h"
#include "tools/pack/TableFormula.h"

#include <algorithm>

namespace {
const std::string strings = "Strings";

/// Quotes around a whole text keep the spaces at its ends.
std::string TextCell(std::string_view text) {
    while (text.starts_with(' ')) text.remove_prefix(1);
    while (text.ends_with(' ')) text.remove_suffix(1);
    // The quotes go when a space stands just inside one of them: "\" a\"" becomes " a", but
    // "\"Hi\"" keeps its quotes.
    if (text.size() > 2 && text.front() == '"' && text.back() == '"' &&
        (text[1] == ' ' || text[text.size() - 2] == ' '))
        text = text.substr(1, text.size() - 2);
    return Text::Replace(text, ",", Table::Comma);
}
}

TableSet::TableSet(std::string content, Complain complain)
    : content_(std::move(content)), complain_(std::move(complain)) {
    ReadTexts();
    for (const std::string& file : Files::List(content_ + "/tables", Files::Depth::OneFolder)) {
        // The table's name ends at the first dot, so "item.csv" and "item.bag.csv" both add to
        // "item".
        if (file.ends_with(".csv") || file.ends_with(".lua")) files_[file.substr(0, file.find('.'))].push_back(file);
        else complain_("tables/" + file + ": a table is a \".csv\" or a \".lua\" file");
    }
    // "item.csv" and "item.lua" come before "item.bag.csv".
    for (auto& [name, files] : files_)
        std::ranges::stable_partition(files,
                                      [](const std::string& file) { return std::ranges::count(file, '.') == 1; });
    for (const auto& [name, files] : files_) Get(name);
}

const Table& TableSet::Get(const std::string& name) {
    // This has to be asked first: a table that is being read is in `tables_` already and would be
    // handed out half filled.
    if (reading_.contains(name)) throw ContentError("the table " + name + " is made from itself");
    if (!tables_.contains(name)) {
        if (!files_.contains(name)) throw ContentError("there is no table " + name);
        ReadTable(name);
    }
    return tables_[name];
}

void TableSet::ReadTable(const std::string& name) {
    reading_.insert(name);
    Table& table = tables_[name];
    for (const std::string& part : files_[name]) {
        // A file that gives no content counts as empty; for a ".csv" that ends in the complaint
        // about its first line.
        std::string file = "tables/" + part, text = Files::Read(content_ + "/" + file).value_or("");
        try {
            if (file.ends_with(".lua")) TableFormula::Run(text, file, table, *this);
            else table.Read(text, file, complain_);
        } catch (const ContentError& error) {
            complain_(error.what());
        }
    }
    reading_.erase(name);
}

void TableSet::ReadTexts() {
    for (const std::string& name : Files::List(content_ + "/texts", Files::Depth::WholeTree)) {
        if (!name.ends_with(".txt")) continue;
        std::string file = "texts/" + name;
        // Called for each file, but after the first it merely compares equal titles.
        tables_[strings].SetColumns({"key,text:zh,text:en", file});
        for (const SourceLine& line : SourceLine::Of(Files::Read(content_ + "/" + file).value_or(""), file)) {
            try {
                AddText(line);
            } catch (const ContentError& error) {
                complain_(error.what());
            }
        }
    }
}

void TableSet::AddText(const SourceLine& line) {
    std::vector<std::string> cells = line.Cut('|', "|");
    if (cells.size() > 3) line.Fail("a text is \"key | English | Chinese\" (a bar in it is written \\|)");
    // Left out parts become empty and are reported below as missing.
    cells.resize(3);
    std::string key = TextCell(cells[0]), english = TextCell(cells[1]), chinese = TextCell(cells[2]);
    // A comma is refused as well, because `TextCell` has put a backslash before it.
    if (key.empty() || key.find_first_of(" \\") != std::string::npos) line.Fail("\"" + key + "\" is no key");
    // Keys are unique over all text files. `Table::Add` does not see to that, as its own check is
    // for a first column called "id".
    if (auto [known, isNew] = textPlaces_.try_emplace(key, line.place); !isNew)
        line.Fail("the key " + key + " stands in " + known->second + " already");
    if (english.empty() || chinese.empty())
        line.Fail(key + " has no " + (english.empty() ? "English" : "Chinese") + " text");
    // A line has English first, the table Chinese.
    tables_[strings].Add({{key, chinese, english}, line.place});
}
