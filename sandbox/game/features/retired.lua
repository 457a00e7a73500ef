-- Requests and operations that no screen sends any more. Scripts still can: then the player is told, and nothing changes.

local WHOLE = {
    REQUEST_EQUIP,        -- equipment by its template
    REQUEST_ACHIEVEMENT,  -- achievements, which pay by themselves
    REQUEST_SAODANG,      -- sweeping a stage
    REQUEST_LEVELUP,      -- experience from items, now REQUEST_USE_EXPITEM
    REQUEST_CHONGZHI,     -- recharging without a store
    REQUEST_TEHUI_REWARD, -- special offers, which a purchase pays out
}
local OPERATIONS = {
    [REQUEST_PACKAGE] = {1},                        -- selling items
    [REQUEST_FUBEN_WIN] = {3},                      -- another idle stage
    [REQUEST_BUY] = {1},                            -- buying stamina
    [REQUEST_FRIEND_DATA] = {6, 7, 10},             -- gifts of stamina, and dropping all applications
    [REQUEST_EMAIL] = {4},                          -- writing a mail
    [REQUEST_SHOUCHONG] = {6, 7, 8, 9, 11, 12, 13}, -- events of the first year
    [REQUEST_HERO_TUJIAN] = {1},                    -- opening a hall of the codex
    [REQUEST_HERO_HECHENG] = {2},                   -- collecting a synthesized hero
    [REQUEST_WUJING] = {1},                         -- buying tries in the tower
    [REQUEST_LAXIANG] = {3},                        -- drawing figures one at a time
    [REQUEST_XUEZHAN_EMAIL] = {1, 3},               -- reading and deleting bets
    [REQUEST_MXFL] = {1, 3},                        -- the newcomers' packs, which a purchase pays out
}

local function refuse_it() refuse("That is no longer offered.") end

for _, number in ipairs(WHOLE) do on(number, refuse_it) end
for _, number in ipairs(sorted_keys(OPERATIONS)) do on(number, OPERATIONS[number], refuse_it) end
