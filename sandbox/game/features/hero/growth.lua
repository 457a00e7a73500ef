-- A hero grows by what he is fed: levels, stars, grades and elixirs. A split gives a grade back.

local MATERIAL = 81000043
local MOST_STARS, HIGHEST_GRADE = 6, 6

on(REQUEST_HERO_SUO, function(request)
    local hero = heroes.get(request.heroIndex)
    hero.suo = not hero.suo
end)

local function companion(index)
    local hero = heroes.get(index)
    need(not hero.isMainRole, "The main role grows with the player.")
    return hero
end

--- Out exploring or in a collection hall.
function hero_is_away(index)
    for _, party in ipairs(state(RESPONSE_TANSUO).als) do
        if contains(party.d, index) then return true end
    end
    for _, hall in ipairs(state(RESPONSE_HERO_TUJIAN).tujians) do
        if contains({hall.c, hall.d, hall.e, hall.f, hall.g, hall.h}, index) then return true end
    end
end

--- The same, or in a formation.
function hero_is_busy(index)
    for _, slots in ipairs {heroes.formation(), table.unpack(map(state(RESPONSE_BUZHEN).arys, "poses"))} do
        if contains(slots, index) then return true end
    end
    return hero_is_away(index)
end

local function consume(index, target)
    local fed = companion(index)
    need(fed ~= target and not fed.suo and not hero_is_busy(index), "That hero cannot be given away.")
    return heroes.remove(index)
end

---- Levels

local function worth(fed, level)
    local step = row("exp", level)
    local exp = fed.exp + (fed.templateId == MATERIAL and step.glimmer or step[3 + row("Hero", fed.templateId).quality])
    for spent = 1, fed.level - 1 do exp = exp + row("exp", spent).hero * 6 // 10 end
    return exp
end

on(REQUEST_USE_EXPITEM, function(request)
    local hero, exp = companion(request.targetIndex), 0
    need(#request.itemIds > 0 and #request.itemIds == #request.itemNums)
    for place, id in ipairs(request.itemIds) do
        local kind, _, each = table.unpack(pieces(need(find_row("item", id)).gives))
        need(kind == REWARD.exp and request.itemNums[place] > 0)
        pay(reward(REWARD.item, request.itemNums[place], id))
        exp = exp + each * request.itemNums[place]
    end
    heroes.gain_exp(hero, exp)
end)

on(REQUEST_HERO_SHENGJI, function(request)
    local hero = companion(request.targetIndex)
    need(#request.heros > 0)
    heroes.gain_exp(hero, sum(request.heros, function(index) return worth(consume(index, hero), hero.level) end))
end)

---- Stars and grades

on(REQUEST_HERO_ADDSTAR, function(request)
    local hero = companion(request.heroIndex)
    need(#request.heros == 5 and hero.star < MOST_STARS)
    for _, index in ipairs(request.heros) do
        need(consume(index, hero).star == hero.star, "They need as many stars as the hero has.")
    end
    hero.star = hero.star + 1
end)

on(REQUEST_HERO_PINJIE, function(request)
    local hero = companion(request.heroIndex)
    need(hero.pinjie < HIGHEST_GRADE)
    need(consume(request.removeIndex, hero).templateId == hero.templateId, "It takes a copy of the same hero.")
    hero.pinjie = hero.pinjie + 1
    count(TASK.grade, 1, hero.pinjie, hero.templateId)
end)

on(REQUEST_HERO_JIANGJIE, function(request)
    local hero, awakening = companion(request.heroIndex), state(RESPONSE_JUEXING)
    need(hero.pinjie >= (contains(awakening.heros, hero.templateId) and 4 or 1) and awakening.id ~= hero.templateId)
    hero.pinjie = hero.pinjie - 1
    heroes.add(hero.templateId)
end)

---- Elixirs

local TOGGLE_LOCK, RESET = -1, -2
local POINTS_OF_ONE = 10
-- By item type: the hero's key and the column of the caps.
local ELIXIRS = {
    [21] = {"liliang", "strength"}, [22] = {"zhili", "wisdom"}, [23] = {"mingjie", "agility"},
    [24] = {"tizi", "stamina"}, [25] = {"renxing", "toughness"},
}

on(REQUEST_HERO_DANYAO, function(request)
    local hero = heroes.get(request.heroIndex)
    local item_type = request.itemId < 0 and request.num or pieces(need(find_row("item", request.itemId)).gives)[1]
    local key, column = table.unpack(need(ELIXIRS[item_type]))
    local points, lock = "add" .. key, "suo" .. key
    if request.itemId == TOGGLE_LOCK then
        hero[lock] = hero[lock] == 1 and 0 or 1
    elseif request.itemId == RESET then
        hero[points] = 0
    else
        local cap = need(find(rows("HeroDanYao", hero.level), {rebirths = player.rebirths()}))[column]
        need(request.num > 0 and hero[lock] ~= 1 and hero[points] + (request.num - 1) * POINTS_OF_ONE < cap)
        pay(reward(REWARD.item, request.num, request.itemId))
        hero[points] = math.min(cap, hero[points] + request.num * POINTS_OF_ONE)
    end
end)

-- The first companion of the formation has room to grow, and there is plain material for each step.
situation("growing", "veteran", function()
    local hero = find(map(heroes.formation(), heroes.find), {isMainRole = false})
    set(hero, {level = 30, star = 2, pinjie = 0})
    for _ = 1, 6 do heroes.add(80200001, {star = 2}) end
    heroes.add(hero.templateId, {star = 3})
    give(reward(REWARD.hero, 3, MATERIAL))
end)
