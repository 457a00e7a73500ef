-- The role, and what the common situations are made of. Features add their own share after this.

player = {}

local MAIN_ROLE = 80000001

-- The keys of RESPONSE_ROLE_INFO that hold what can be paid with.
local PURSE = {
    [REWARD.gold] = "g", [REWARD.stamina] = "e", [REWARD.diamonds] = "f", [REWARD.honour] = "rongyu",
    [REWARD.arena_fights] = "jjcTime", [REWARD.essence] = "ronglian", [REWARD.bond] = "jiban",
    [REWARD.crystals] = "xuejing", [REWARD.tower_coins] = "wujingbi", [REWARD.suit_shards] = "tzSuiPian",
    [REWARD.figure_coins] = "o", [REWARD.artifact_shards] = "shenqiSuiPian",
    [REWARD.expedition_coins] = "yuanzhengBi", [REWARD.camp_coins] = "r",
}

-- "a" portrait, "b" role id, "c" name (the id until one is chosen), "h" level, "i" and "m" experience and what the
-- level needs, "j" tutorial step, "k" stage, "q" when the role was made.
message(RESPONSE_ROLE_INFO, function()
    local name = current().account.name
    local first = zeros("i jjJifen buyJjcTimes youqingdian totalRmb", {
        a = MAIN_ROLE, b = name, c = name, platUserName = name, h = 1, m = row("exp", 1).player, j = 1, k = 1,
        q = now(), s = clock.zone,
    })
    for _, key in pairs(PURSE) do first[key] = 0 end
    return first
end)

for kind, key in pairs(PURSE) do currency(kind, RESPONSE_ROLE_INFO, key, kind == REWARD.gold and 1 << 53 or nil) end

function role() return state(RESPONSE_ROLE_INFO) end

function player.stage() return state(RESPONSE_FUBEN).guajiLevel end

function player.rebirths() return state(RESPONSE_ZHUANSHEN).zhuanshen end

--- The main role's hero always has the player's level and experience.
function player.set_level(level, exp)
    local gained = level - role().h
    set(role(), {h = level, i = exp or 0, m = row("exp", level).player})
    set(heroes.main(), {level = level, exp = role().i})
    if gained == 0 then return end
    heroes.refresh(heroes.main())
    if gained > 0 then count(TASK.level, gained, level) end
end

--- The first stage whose boss is not beaten.
function player.set_stage(stage)
    set(state(RESPONSE_FUBEN), {guajiLevel = stage, openLevel = stage})
    role().k = stage
end

function player.set_rebirths(rebirths)
    state(RESPONSE_ZHUANSHEN).zhuanshen = rebirths
    heroes.refresh_all()
end

reward_kind(REWARD.exp, {give = function(_, amount)
    local level, exp = role().h, role().i + amount
    while exp >= row("exp", level).player and find_row("exp", level + 1) do
        level, exp = level + 1, exp - row("exp", level).player
    end
    player.set_level(level, math.min(exp, row("exp", level).player))
end})

situation("new", function()
    heroes.formation()[2] = heroes.add(MAIN_ROLE, {isMainRole = true}).index
    give("1|0|2000#2|0|100")
end)

local function line_up(companions)
    local slots = heroes.formation()
    for _, hero in ipairs(companions) do
        local free = index_of(slots, 0)
        if free then slots[free] = hero.index end
    end
end

-- Some days in, with the first buildings open. The role has no name yet.
situation("settler", function()
    player.set_level(24)
    player.set_stage(62)
    role().j = 3
    line_up(map({80500001, 80400001, 80300005, 80600006}, function(id) return heroes.add(id, {level = 20}) end))
    for _, quality in ipairs {3, 4} do map(slice(equipment.outfit(20, quality), 1, 6), equipment.add) end
    give("1|0|150000#3|0|2880#4|0|120#10|0|300#19|0|85#26|0|40#5|4000001|12#5|4000002|5")
end)

-- Every gate is open, and there is enough of everything: each hero once, grown, and six spare copies of the best.
situation("veteran", function()
    player.set_level(180)
    player.set_stage(1650)
    player.set_rebirths(8)
    set(role(), {c = "Veteran", j = 100, q = now() - 400 * DAY})
    for kind in pairs(PURSE) do
        if kind ~= REWARD.stamina and kind ~= REWARD.arena_fights then give(reward(kind, 1000000)) end
    end
    give(reward(REWARD.gold, 1000000000))
    for _, item in ipairs(rows("item")) do give(reward(REWARD.item, 200, item.id)) end

    local kinds = heroes.collectable()
    line_up(map(kinds, function(kind) return heroes.add(kind.id, {level = 150, star = 5, pinjie = 4}) end))
    give(reward(REWARD.hero, 6, kinds[1].id))

    local outfit = equipment.outfit(150, 5)
    for _, hero in ipairs(map(heroes.formation(), heroes.find)) do
        hero.equips = map(outfit, function(id) return equipment.make(id, next_index("piece")) end)
    end
    for _, kind in ipairs(rows("Equip")) do
        local suits = kind.suit > 0 and (kind.rebirths == 0 or kind.rebirths == 8 and kind.level <= 180)
        if suits or kind.level == 100 then equipment.add(kind.id) end
    end
end)

-- For measuring.
situation("crowded", "veteran", function()
    local kinds = heroes.collectable()
    while #heroes.all() < 500 do heroes.add(chance.pick(kinds).id, {level = chance.int(1, 100)}) end
    while #equipment.bag() < 1000 do equipment.add(chance.pick(rows("Equip")).id) end
end)
