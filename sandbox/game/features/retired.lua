-- Requests and operations that no screen sends any more. Scripts still can: then the player is told, and nothing changes.

local WHOLE = {
    4,    -- equipment by its template
    19,   -- achievements, which pay by themselves
    22,   -- sweeping a stage
    24,   -- experience from items, now 258
    38,   -- recharging without a store
    2002, -- special offers, which a purchase pays out
}
local OPERATIONS = {
    [3] = {1},                    -- selling items
    [5] = {3},                    -- another idle stage
    [9] = {1},                    -- buying stamina
    [11] = {6, 7, 10},            -- gifts of stamina, and dropping all applications
    [29] = {4},                   -- writing a mail
    [35] = {6, 7, 8, 9, 11, 12, 13}, -- events of the first year
    [111] = {1},                  -- opening a hall of the codex
    [112] = {2},                  -- collecting a synthesized hero
    [244] = {1},                  -- buying tries in the tower
    [263] = {3},                  -- drawing figures one at a time
    [272] = {1, 3},               -- reading and deleting bets
    [2003] = {1, 3},              -- the newcomers' packs, which a purchase pays out
}

local function refuse_it() refuse("That is no longer offered.") end

for _, number in ipairs(WHOLE) do on(number, refuse_it) end
for _, number in ipairs(sorted_keys(OPERATIONS)) do on(number, OPERATIONS[number], refuse_it) end
