-- The game server's rules. docs/sandbox.md tells how to add to them.
-- `host` and `json` come from the program (Rules.cpp), which calls the functions of `server`.

-- Files are reached by `host` alone, and only those of the sandbox.
io, os, package, require, dofile, loadfile = nil, {date = os.date}, nil, nil, nil, nil
debug = {getinfo = debug.getinfo, traceback = debug.traceback}
setmetatable(_G, {__index = function(_, name) error("there is no " .. tostring(name), 2) end})

-- Requests and messages have the names that the client gives them: REQUEST_EMAIL, RESPONSE_EMAIL.
for name, number in host.opcodes:gmatch("int ([%w_]+) = (%-?%d+);") do _G[name] = tonumber(number) end

local function run(file)
    assert(load(assert(host.read(host.rules .. "/" .. file), "cannot read " .. file), "@" .. file, "t"))()
end

for _, name in ipairs {"lists", "hooks", "tables", "chance", "account", "clock", "situations", "server", "counting",
                       "rewards", "equipment", "heroes", "player", "battle", "cast", "payments"} do
    run("lib/" .. name .. ".lua")
end

-- A feature that does not load takes no other with it.
for _, file in ipairs(host.list(host.rules .. "/features")) do
    if file:match("%.lua$") then guarded("loading " .. file, run, "features/" .. file) end
end
