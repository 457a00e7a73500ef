-- Named starting points. Every account begins as "new"; the others are written over that.

situations = {}

local known = {}

local function declare(name)
    if not known[name] then
        local add, run = hook("situation " .. name)
        known[name] = {bases = {}, web = {}, add = add, run = run}
    end
    return known[name]
end

--- Adds to a situation; any number of files may. It can build on others: situation("rich", "veteran", function).
function situation(name, bases, run)
    if type(bases) == "function" then bases, run = "", bases end
    local entry = declare(name)
    for base in bases:gmatch("[^+]+") do append(entry.bases, base) end
    if run then entry.add(run) end
end

--- In this situation the update server answers with this text for a file of content/server/web.
function web_text(name, file, text) declare(name).web[file] = text end

--- The situations that "a+b" stands for, each after those that it builds on.
function situations.resolve(names)
    local resolved = {}
    local function add(name)
        local entry = known[name] or error(string.format("there is no situation %s, only: %s", name,
                                                         table.concat(sorted_keys(known), ", ")), 0)
        for _, base in ipairs(entry.bases) do add(base) end
        if not contains(resolved, name) then append(resolved, name) end
    end
    for name in ("new+" .. names):gmatch("[^+]+") do add(name) end
    return resolved
end

function situations.all() return sorted_keys(known) end

function situations.web_text(names, file)
    local text
    for _, name in ipairs(situations.resolve(names)) do text = known[name].web[file] or text end
    return text
end

--- Puts the account into a situation, or into several: "veteran+review". What they build on is only applied once.
function become(names)
    local applied, asked = kept("situations"), pieces(names, "+")
    for _, name in ipairs(situations.resolve(names)) do
        local first = not contains(applied, name)
        if first then append(applied, name) end
        if first or (contains(asked, name) and name ~= "new") then known[name].run() end
    end
end
