-- Lists and records. A `test` is a function, or a record of values that must match: find(mails, {a = 7}).

local function predicate(test)
    if type(test) == "function" then return test end
    return function(entry)
        for key, value in pairs(test) do
            if entry[key] ~= value then return false end
        end
        return true
    end
end

--- Gives the value back.
function append(list, value)
    list[#list + 1] = value
    return value
end

--- The first entry that passes the test, and its position.
function find(list, test)
    test = predicate(test)
    for position, entry in ipairs(list) do
        if test(entry) then return entry, position end
    end
end

function filter(list, test)
    test = predicate(test)
    local passed = {}
    for _, entry in ipairs(list) do
        if test(entry) then passed[#passed + 1] = entry end
    end
    return passed
end

--- `change` is a function of entry and position, or the key to take from each entry.
function map(list, change)
    local changed = {}
    for position, entry in ipairs(list) do
        if type(change) == "function" then changed[#changed + 1] = change(entry, position)
        else changed[#changed + 1] = entry[change] end
    end
    return changed
end

function sum(list, change)
    local total = 0
    for _, value in ipairs(change and map(list, change) or list) do total = total + value end
    return total
end

function index_of(list, value)
    for position, entry in ipairs(list) do
        if entry == value then return position end
    end
end

function contains(list, value) return index_of(list, value) ~= nil end

function count_of(list, value) return #filter(list, function(entry) return entry == value end) end

--- Takes the first such value out; false when there is none.
function remove(list, value)
    local position = index_of(list, value)
    if position then table.remove(list, position) end
    return position ~= nil
end

--- A list of `length` entries: copies of a value, or what a function makes of each position.
function filled(length, value)
    local list = {}
    for position = 1, length do
        if type(value) == "function" then list[position] = value(position) else list[position] = copy(value) end
    end
    return list
end

function slice(list, first, last) return table.move(list, first, math.min(last or #list, #list), 1, {}) end

--- Writes the keys into the record and gives it back.
function set(record, keys)
    for key, value in pairs(keys) do record[key] = value end
    return record
end

--- A record with a 0 under each of the keys, which spaces separate, and with the other keys as given.
function zeros(keys, others)
    local record = {}
    for key in keys:gmatch("%S+") do record[key] = 0 end
    return set(record, others or {})
end

--- The same with empty lists.
function lists(keys, others)
    local record = {}
    for key in keys:gmatch("%S+") do record[key] = {} end
    return set(record, others or {})
end

--- A deep copy.
function copy(value)
    if type(value) ~= "table" then return value end
    local twin = {}
    for key, entry in pairs(value) do twin[key] = copy(entry) end
    return twin
end

--- Deep equality.
function same(a, b)
    if type(a) ~= "table" or type(b) ~= "table" then return a == b end
    for key, entry in pairs(a) do
        if entry ~= b[key] and not same(entry, b[key]) then return false end
    end
    for key in pairs(b) do
        if a[key] == nil then return false end
    end
    return true
end

--- Numbers first, so that the order never depends on the hash.
function sorted_keys(record)
    local keys = {}
    for key in pairs(record) do keys[#keys + 1] = key end
    table.sort(keys, function(a, b)
        if type(a) ~= type(b) then return type(a) == "number" end
        return a < b
    end)
    return keys
end

--- Compares two lists of records that `key` identifies: those that are new or changed, and those that are gone.
function difference(before, after, key)
    local old, changed = {}, {}
    for _, entry in ipairs(before) do old[entry[key]] = entry end
    for _, entry in ipairs(after) do
        if not same(old[entry[key]], entry) then append(changed, entry) end
        old[entry[key]] = nil
    end
    return changed, filter(before, function(entry) return old[entry[key]] end)
end
