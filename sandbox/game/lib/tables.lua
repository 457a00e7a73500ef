-- The client's own tables, as they were packed. A row is read by the titles of its columns, with "_" for a space
-- (row.idle_spoils), or by their numbers, counted from 0 as in COLUMN marks (row[14]). Numbers come as numbers.

local tables = {}

local function cell_value(text) return text:find("^%-?%d+%.?%d*$") and tonumber(text) or text end

local function cut(text, separator)
    local pieces = {}
    for piece in (text .. separator):gmatch("([^" .. separator .. "]*)" .. separator) do
        pieces[#pieces + 1] = cell_value(piece)
    end
    return pieces
end

--- "35|20|5" as {35, 20, 5}. With the separator "#", the entries of a list.
function pieces(cell, separator) return cut(tostring(cell), separator or "|") end

--- "1|0|500#5|4000001|3" as {{1, 0, 500}, {5, 4000001, 3}}, without the entries that are empty or begin with 0.
function entries(cell)
    local found = {}
    for entry in tostring(cell):gmatch("[^#]+") do
        entry = cut(entry, "|")
        if entry[1] ~= 0 then append(found, entry) end
    end
    return found
end

-- Lines are only cut into cells when they are read: the stages alone are over ten thousand.
local function read(name)
    local text = host.read(host.content .. "/Config/" .. name .. ".txt") or error("there is no table " .. name, 0)
    local titles = text:match("[^\r\n]*")
    local columns = {}
    for position, title in ipairs(cut(titles, ",")) do
        title = tostring(title):gsub(":%a+$", ""):gsub(" ", "_")
        columns[title] = columns[title] or position
    end

    local Row = {__newindex = function() error("rows of " .. name .. " cannot be changed", 2) end}
    function Row.__index(row, column)
        if column == "_cells" then return rawset(row, column, cut(row._line, ","))._cells end
        local position = math.type(column) and column + 1 or columns[column]
        if not position then error(string.format("%s has no column %s, only: %s", name, column, titles), 2) end
        return row._cells[position]
    end

    local all, by_id = {}, {}
    for line in text:gmatch("[^\r\n]+", #titles + 1) do
        local id = cell_value(line:match("[^,]*"))
        by_id[id] = by_id[id] or {}
        append(by_id[id], append(all, setmetatable({_line = line}, Row)))
    end
    return {all = all, by_id = by_id}
end

--- All rows of a table, or those with this value in the first column. The list is shared: do not change it.
function rows(name, id)
    tables[name] = tables[name] or read(name)
    if id == nil then return tables[name].all end
    return tables[name].by_id[id] or {}
end

--- The first row with this value in the first column, or nil.
function find_row(name, id) return id ~= nil and rows(name, id)[1] or nil end

--- The same, for a row that must be there.
function row(name, id) return find_row(name, id) or error(string.format("%s has no row %s", name, id), 2) end
