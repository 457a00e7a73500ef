/*
 * Runs a Lua script that adds rows to a table. `Run` gives it the global `rows`, holding what
 * earlier files added, and the functions `row`, `columns` and `table_rows`. Each of these is a
 * closure over the same `Work` and the same `rows` table, and passes through `Guarded`, which
 * turns a `ContentError` into a Lua error. `Run` turns whatever stops the script back into a
 * `ContentError`. Cells change form on the way: Lua sees plain commas, the table keeps the
 * client's.
 */
#include "tools/pack/TableFormula.h"

#include "engine/base/Text.h"
#include "tools/pack/TableSet.h"

#include <algorithm>
#include <lua.hpp>

namespace {
struct Work {
    const std::string& file;
    Table& table;
    TableSet& others;
};

/// Lua is built as C++ and would swallow our exceptions without their text.
template <int (*Function)(lua_State*, Work&)>
int Guarded(lua_State* lua) {
    try {
        // The first upvalue is the `Work` that `Run` bound to the closure. Lua's own errors are no
        // `ContentError` and pass through untouched.
        return Function(lua, *static_cast<Work*>(lua_touserdata(lua, lua_upvalueindex(1))));
    } catch (const ContentError& error) {
        lua_pushstring(lua, error.what());
    }
    // Raised after the handler has ended; Lua has its own copy of the message by then.
    return lua_error(lua);
}

std::string CallersPlace(lua_State* lua, const Work& work) {
    lua_Debug caller{};
    // Level 0 is the C++ function itself, level 1 the script that called it. Without a level 1 the
    // line stays 0.
    if (lua_getstack(lua, 1, &caller)) lua_getinfo(lua, "l", &caller);
    return work.file + ", line " + std::to_string(caller.currentline);
}

/// A cell is found by its column's title and by its place, from 1.
void PushRow(lua_State* lua, const Table& table, const Table::Row& row) {
    int count = static_cast<int>(row.cells.size());
    lua_createtable(lua, count, count);
    for (int i = 0; i < count; ++i) {
        lua_pushstring(lua, Text::Replace(row.cells[i], Table::Comma, ",").c_str());
        // The value is stored twice: `lua_rawseti` takes the copy, `lua_setfield` the original.
        // The script gets copies, so changing a row in Lua does not change the table.
        lua_pushvalue(lua, -1);
        lua_rawseti(lua, -3, i + 1);
        lua_setfield(lua, -2, table.Columns()[i].title.c_str());
    }
}

void PushRows(lua_State* lua, const Table& table) {
    lua_newtable(lua);
    lua_Integer count = 0;
    for (const Table::Row& row : table.Rows()) {
        PushRow(lua, table, row);
        lua_rawseti(lua, -2, ++count);
    }
}

/// A whole number has no ".0", however it was worked out.
std::string CellAt(lua_State* lua, int index) {
    int whole = 0;
    // A float with a whole value converts too: 3.0 is written "3", while 2.5 goes on as text. A
    // string "3.0" is no number here and keeps its form.
    lua_Integer number = lua_type(lua, index) == LUA_TNUMBER ? lua_tointegerx(lua, index, &whole) : 0;
    if (whole) return std::to_string(number);
    std::string text = luaL_tolstring(lua, index, nullptr);
    lua_pop(lua, 1);
    return Text::Replace(Text::Replace(text, ",", Table::Comma), "\n", "\\n");
}

void CheckTitles(lua_State* lua, const Table& table, const SourceLine& call) {
    for (lua_pushnil(lua); lua_next(lua, 1); lua_pop(lua, 1)) {
        // `lua_tostring` would turn a number key into a string in place, and `lua_next` could not
        // go on from it.
        if (lua_type(lua, -2) != LUA_TSTRING) continue;
        std::string title = lua_tostring(lua, -2);
        if (std::ranges::count(table.Columns(), title, &Table::Column::title) == 0)
            call.Fail("there is no column " + title);
    }
}

/// Pushes what the row at `index` holds for a column; false, and nothing pushed, when it holds nothing.
bool PushCell(lua_State* lua, int index, const Table& table, size_t column) {
    if (!lua_istable(lua, index)) return false;
    const std::string& title = table.Columns()[column].title;
    // Columns that share a title, as "-", are told apart by their places.
    if (std::ranges::count(table.Columns(), title, &Table::Column::title) == 1) {
        if (lua_getfield(lua, index, title.c_str()) != LUA_TNIL) return true;
        lua_pop(lua, 1);
    }
    // The place also serves a titled column that was given without its title.
    if (lua_rawgeti(lua, index, static_cast<lua_Integer>(column) + 1) != LUA_TNIL) return true;
    lua_pop(lua, 1);
    return false;
}

int AddRow(lua_State* lua, Work& work) {
    SourceLine call{"", CallersPlace(lua, work)};
    if (work.table.Columns().empty()) call.Fail("columns(...) comes first");
    Table::Row row{{}, call.place};
    if (lua_istable(lua, 1)) {
        // A missing second argument becomes nil and further ones are dropped, so the cell that
        // `PushCell` pushes lies at index 3.
        lua_settop(lua, 2);
        CheckTitles(lua, work.table, call);
        for (size_t column = 0; column < work.table.Columns().size(); ++column) {
            // The second table fills the gaps of the first: `row({id=5}, base)` takes everything
            // but the id from `base`.
            if (!PushCell(lua, 1, work.table, column) && !PushCell(lua, 2, work.table, column))
                call.Fail(work.table.Columns()[column].title + " is missing");
            row.cells.push_back(CellAt(lua, 3));
            lua_pop(lua, 1);
        }
    } else {
        for (int i = 1; i <= lua_gettop(lua); ++i) {
            luaL_argcheck(lua, !lua_isnil(lua, i), i, "a cell is nil");
            row.cells.push_back(CellAt(lua, i));
        }
    }
    // `Add` may refuse the row, so it comes before `rows` grows. The second upvalue is that Lua
    // table, even if the script gives the global another value; the new size is the row's index
    // from 1.
    work.table.Add(std::move(row));
    lua_pushvalue(lua, lua_upvalueindex(2));
    PushRow(lua, work.table, work.table.Rows().back());
    lua_rawseti(lua, -2, static_cast<lua_Integer>(work.table.Rows().size()));
    return 0;
}

int SetColumns(lua_State* lua, Work& work) {
    work.table.SetColumns({luaL_checkstring(lua, 1), CallersPlace(lua, work)});
    return 0;
}

int RowsOfOther(lua_State* lua, Work& work) {
    // `Get` may first have to read the other table, and so run its script in a Lua state of its
    // own.
    PushRows(lua, work.others.Get(luaL_checkstring(lua, 1)));
    return 1;
}
}

void TableFormula::Run(const std::string& script, const std::string& file, Table& table, TableSet& others) {
    std::unique_ptr<lua_State, void (*)(lua_State*)> state(luaL_newstate(), lua_close);
    lua_State* lua = state.get();
    luaL_openlibs(lua);
    (void)luaL_dostring(lua, "math.randomseed(1)");  // the same rows in every build

    Work work{file, table, others};
    PushRows(lua, table);
    // One reference becomes the global; the other stays on the stack for the closures below.
    lua_pushvalue(lua, -1);
    lua_setglobal(lua, "rows");
    for (auto [name, function] :
         {luaL_Reg{"row", Guarded<AddRow>}, {"columns", Guarded<SetColumns>}, {"table_rows", Guarded<RowsOfOther>}}) {
        lua_pushlightuserdata(lua, &work);
        // Pushes `rows` from beneath the `Work` pointer, which makes them upvalues 2 and 1.
        lua_pushvalue(lua, -2);
        lua_pushcclosure(lua, function, 2);
        lua_setglobal(lua, name);
    }
    // The "@" marks the chunk's name as a file name, so Lua begins its messages with file and
    // line. A message that begins with the file is passed on as it is.
    if (luaL_loadbuffer(lua, script.data(), script.size(), ("@" + file).c_str()) || lua_pcall(lua, 0, 0, 0)) {
        std::string what = luaL_tolstring(lua, -1, nullptr);
        throw ContentError(what.starts_with(file) ? what : file + ": " + what);
    }
}
