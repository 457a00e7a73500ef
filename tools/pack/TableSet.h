#pragma once

#include "tools/pack/Table.h"

#include <map>
#include <set>

/// All config tables of a content folder: those of "tables/", and "Strings", which is gathered from "texts/".
class TableSet {
public:
    /// Reads them all. Mistakes are told, and what is sound is kept.
    TableSet(std::string content, Complain complain);

    /// Throws `ContentError` when there is none of that name.
    const Table& Get(const std::string& name);
    const std::map<std::string, Table>& All() const { return tables_; }
    bool HasText(const std::string& key) const { return textPlaces_.contains(key); }

private:
    void ReadTexts();
    void AddText(const SourceLine& line);
    void ReadTable(const std::string& name);

    std::string content_;
    Complain complain_;
    std::map<std::string, std::vector<std::string>> files_;  // of each table, in the order of their rows
    std::map<std::string, Table> tables_;
    std::set<std::string> reading_;
    std::unordered_map<std::string, std::string> textPlaces_;
};
