#pragma once

#include <string>

class Table;
class TableSet;

/// Rows that a Lua file works out while the content is packed; docs/content.md tells what it may call.
namespace TableFormula {

/// Throws `ContentError`; the rows that were added until then stay.
void Run(const std::string& script, const std::string& file, Table& table, TableSet& others);

}
