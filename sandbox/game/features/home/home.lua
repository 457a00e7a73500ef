-- The home: its record, the house and the heroes who work there.

local FIELDS = 6
local EXP_GAINED = 3
local RESIDENT_EXP = 20   -- for each hour and level of the house
local LOG_LENGTH = 30

home = {TIP = 26, HOUSE = 1, FARM = 2, MONUMENT = 3, PET = 4}
home.LOG = {liked = 1, pet_found = 2, pet_returned = 3, item_left = 4}

local LEVELS = {"jiayuanzhuwu", "jiayuannongtian", "jiayuanfeiqiu", "jiayuanchongwu"}

--- "a" is 0 until the player has a plot.
function home.bare(owner)
    return zeros("a b c e i k n o r s y D E", lists("t u v x z A B C F G H I J K", {
        roleId = owner, d = 1, j = 1, m = 1, p = "", q = "", w = "",
        f = filled(FIELDS, 1), g = filled(FIELDS, ""), h = filled(FIELDS, 0), l = {a = "", b = 0, c = 0, d = 0, e = ""},
    }))
end

--- Leaves only the fields that the house has opened in a record that is about to be sent.
function home.as_sent(record)
    local open = row("jiayuanzhuwu", record.d).farm_heroes
    return set(record, {f = slice(record.f, 1, open), g = slice(record.g, 1, open), h = slice(record.h, 1, open)})
end

message(RESPONSE_JIAYUAN, function() return home.bare(role().b) end,
        {view = function(own) home.as_sent(own).roleName = role().c end})

--- The row of a building's level; fields count from 0.
function home.level_row(building, field)
    local own = state(RESPONSE_JIAYUAN)
    local levels = {own.d, own.f[(field or 0) + 1], own.j, own.m}
    return row(need(LEVELS[building]), need(levels[building]))
end

function home.log(kind, text, time)
    local log = state(RESPONSE_JIAYUAN).x
    time = time or now()
    while find(log, {b = time}) do time = time + 1 end   -- the client tells entries apart by their time
    append(log, {a = kind, b = time, c = text})
    if #log > LOG_LENGTH then table.remove(log, 1) end
end

--- By how much these workers multiply a yield.
function home.factor(workers, level_row)
    return 1 + sum(workers, function(worker)
        local hero = heroes.find(worker.c)
        if not hero then return 0 end
        return (level_row.each_level * hero.level + level_row.each_grade * hero.pinjie
            + level_row.each_colour * row("Hero", worker.e).quality) / 10000
    end)
end

function home.workers(building) return filter(state(RESPONSE_JIAYUAN).v, {a = building}) end

--- Shows rewards, and in their panel the home experience that came with them.
function home.reward(rewards, exp, operate)
    state(RESPONSE_JIAYUAN).e = state(RESPONSE_JIAYUAN).e + exp
    result(give(rewards), operate)
    tell(home.TIP, EXP_GAINED, tostring(exp))
end

--- What an item does to each building: function(request).
home.item_uses = {}

on(REQUEST_JIAYUAN, 20, function(request)
    pay(reward(REWARD.item, 1, request.index))
    need(home.item_uses[request.buildType])(request)
end)

on(REQUEST_JIAYUAN, 1, function(request)
    local own, building = state(RESPONSE_JIAYUAN), request.buildType
    local level = home.level_row(building, request.param)
    need(building ~= home.PET and level.level < (building == home.HOUSE and 50 or own.d), "It cannot rise any further.")
    need(own.e >= level.experience, "Not enough home experience.")
    pay(reward(REWARD.gold, level.gold))
    own.e = own.e - level.experience
    if building == home.FARM then own.f[request.param + 1] = level.level + 1
    else own[building == home.HOUSE and "d" or "j"] = level.level + 1 end
    if building == home.HOUSE then count(TASK.house, 1, own.d) end
end)

---- Work

local function employ(building, place, hero, since)
    append(state(RESPONSE_JIAYUAN).v, {a = building, b = place, c = hero.index, d = since, e = hero.templateId})
end

on(REQUEST_JIAYUAN, 10, function(request)
    local building, hero = request.buildType, heroes.get(request.index)
    local places = building == home.FARM and home.level_row(home.HOUSE).farm_heroes or home.level_row(building).heroes
    need(not find(state(RESPONSE_JIAYUAN).v, {c = hero.index}), "This hero works already.")
    need(#home.workers(building) < places, "There is no free place.")
    need(building ~= home.FARM or not find(home.workers(building), {b = request.param}), "There is no free place.")
    employ(building, request.param, hero, now())
end)

on(REQUEST_JIAYUAN, 11, function(request)
    remove(state(RESPONSE_JIAYUAN).v, need(find(state(RESPONSE_JIAYUAN).v, {c = request.index})))
end)

local function is_ready(resident) return now() - resident.d > 12 * HOUR end

local function collect(residents, operate)
    need(#residents > 0, "Nobody has finished yet.")
    local house = home.level_row(home.HOUSE)
    local exp = math.floor(sum(residents, function(resident)
        local hours = math.min(now() - resident.d, DAY) / HOUR
        resident.d = now()
        return hours * RESIDENT_EXP * house.level * home.factor({resident}, house)
    end))
    home.reward(reward(REWARD.gold, 10 * exp), exp, operate)
end

on(REQUEST_JIAYUAN, 17, function(request)
    collect(filter(filter(home.workers(home.HOUSE), {c = request.index}), is_ready), 17)
end)
on(REQUEST_JIAYUAN, 19, function() collect(filter(home.workers(home.HOUSE), is_ready), 19) end)

home.item_uses[home.HOUSE] = function(request)
    need(find(home.workers(home.HOUSE), {c = request.param})).d = now() - DAY - 1
end

on_new_day(function() set(state(RESPONSE_JIAYUAN), {i = 0, o = 0, z = {}, D = 0}) end)

situation("veteran", function() set(state(RESPONSE_JIAYUAN), {a = 1, b = 1, c = 3, d = 12, e = 50000, w = "101"}) end)
situation("homeless", "veteran", function()
    set(state(RESPONSE_JIAYUAN), {a = 0, b = 0, c = 0, d = 1, e = 0, w = ""})
end)

-- Everything is ready to be collected, and visitors were there.
situation("homely", "veteran", function()
    local own = set(state(RESPONSE_JIAYUAN),
                    {d = 24, j = 12, m = 9, n = 1200, q = "Biscuit", r = 1, s = now() - HOUR, y = 37})
    own.f, own.g = {22, 12, 8, 3, 1, 1}, {"1|0|110000", "3|0|36", "18|0|240", "10|0|60", "", ""}
    own.h = {now() - HOUR, now() + 3 * HOUR, now() + 10 * HOUR, math.maxinteger, 0, 0}
    for place, id in ipairs{80500001, 80400001, 80600004} do
        employ(home.HOUSE, 0, find(heroes.all(), {templateId = id}), now() - (19 - 6 * place) * HOUR)
    end
    home.furnish(own, seeded("homely"), 100)
    home.receive_item(cast.all()[2].name, 57000002, 8, 20, now() - 2 * DAY)
    home.log(home.LOG.liked, cast.all()[5].name, now() - 9 * HOUR)
    home.log(home.LOG.pet_found, reward(REWARD.diamonds, 27), now() - 5 * HOUR)
    home.log(home.LOG.pet_returned, reward(REWARD.bond, 270), now() - 3 * HOUR)
    home.receive_item(cast.all()[3].name, 57000001, 8, 22, now() - HOUR)
end)
situation("mansion", "homely", function()
    set(state(RESPONSE_JIAYUAN), {d = 50, j = 50, m = 50, f = filled(FIELDS, 50), E = 1})
end)
