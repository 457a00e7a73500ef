-- Skills: their levels, the main role's slots, and the mastery.

local MASTERY, NOBODY = -1, -1
local ACTIVE = 1
local MASTERY_REBIRTHS = 6
local REFUND_PERCENT = 90

message(RESPONSE_ZHUANSHEN6, {heroId = NOBODY, heroIds = {}, tasks = {}})

local function list_price(cost, level)
    local prices = rows("SkillCost", cost)
    return (prices[level] or prices[#prices]).gold
end

local function price_of(cost, level)
    return reward(REWARD.gold, list_price(cost, level) * (100 - state(RESPONSE_TIANFU).o) // 100)
end

-- What can be raised: the record and key that hold its level, its price list and its limits. Nil for a locked skill.
-- An awakening skill has the main skill's level.
local function ladder_of(hero, id)
    if id == MASTERY then
        need(contains(state(RESPONSE_ZHUANSHEN6).heroIds, hero.templateId), "That hero has no mastery.")
        return {record = hero, key = "zs6", cost = row("ZhuanShen6", hero.templateId).cost, first = 0, last = hero.level}
    end
    local awakening = find_row("JueXing", hero.templateId)
    local skill = awakening and awakening.skill == id and hero.skills[1] or need(find(hero.skills, {a = id}))
    local kind = row("Skill", skill.a)
    if not skill.c then return nil end
    return {record = skill, key = "b", cost = kind.cost, first = 1, last = math.min(kind.highest_level, hero.level)}
end

local function climb(ladder)
    local level = ladder.record[ladder.key] + 1
    if level > ladder.last or not can_pay(price_of(ladder.cost, level)) then return false end
    pay(price_of(ladder.cost, level))
    ladder.record[ladder.key] = level
    count(TASK.skill)
    return true
end

local function leave_as_it_is(hero, request)
    send {pd = RESPONSE_ROLE_HERO_INFO, heros = {hero}, rId = request.pktId}
end

on(REQUEST_SKILL, 1, function(request)
    need(climb(need(ladder_of(heroes.get(request.heroIndex), request.skillId))), "That skill can rise no further.")
    order(RESPONSE_ROLE_INFO, RESPONSE_ROLE_HERO_INFO)
end)

-- One key for a whole hero asks for every skill, the locked ones too, so one that stays where it is is no refusal.
on(REQUEST_SKILL, 4, function(request)
    local hero = heroes.get(request.heroIndex)
    local ladder = ladder_of(hero, request.skillId)
    if not (ladder and climb(ladder)) then return leave_as_it_is(hero, request) end
    while climb(ladder) do end
    order(RESPONSE_ROLE_INFO, RESPONSE_ROLE_HERO_INFO)
end)

-- The skills take turns, so that the gold is shared among them.
on(REQUEST_SKILL, 5, function(request)
    local hero = heroes.get(request.heroIndex)
    local ladders = map(hero.skills, function(skill) return ladder_of(hero, skill.a) end)
    need(#filter(ladders, climb) > 0, "No skill can rise further.")
    while #filter(ladders, climb) > 0 do end
    order(RESPONSE_ROLE_INFO, RESPONSE_ROLE_HERO_INFO)
end)

on(REQUEST_SKILL, 6, function(request)
    local ladder, spent = need(ladder_of(heroes.get(request.heroIndex), request.skillId)), 0
    for level = ladder.first + 1, ladder.record[ladder.key] do spent = spent + list_price(ladder.cost, level) end
    need(spent > 0, "That skill was never raised.")
    ladder.record[ladder.key] = ladder.first
    give(reward(REWARD.gold, spent * (100 - state(RESPONSE_TIANFU).o) // 100 * REFUND_PERCENT // 100))
    order(RESPONSE_ROLE_INFO, RESPONSE_ROLE_HERO_INFO)
end)

-- Slots

local function slots_for(request)
    local hero = heroes.get(request.heroIndex)
    need(find(hero.skills, {a = request.skillId, c = true}))
    return row("Skill", request.skillId).trigger == ACTIVE and hero.zhuDongSkills or hero.beiDongSkills
end

-- A tap on any hero's skill asks for this, but only the main role uses slots.
on(REQUEST_SKILL, 2, function(request)
    local hero = heroes.get(request.heroIndex)
    if not hero.isMainRole then return leave_as_it_is(hero, request) end
    local slots = slots_for(request)
    need(slots[request.pos + 1] == 0 and not contains(slots, request.skillId), "That slot is taken.")
    slots[request.pos + 1] = request.skillId
end)

on(REQUEST_SKILL, 3, function(request)
    local slots = slots_for(request)
    need(slots[request.pos + 1] == request.skillId)
    slots[request.pos + 1] = 0
end)

-- Mastery

local function begin(template)
    set(state(RESPONSE_ZHUANSHEN6),
        {heroId = template, tasks = map(pieces(row("ZhuanShen6", template).tasks, "#"), unlock_task)})
end

local function stop(template)
    need(state(RESPONSE_ZHUANSHEN6).heroId == template, "Those tasks have not begun.")
    set(state(RESPONSE_ZHUANSHEN6), {heroId = NOBODY, tasks = {}})
end

on(REQUEST_ZHUANSHEN6, 1, function(request)
    local template = request.heroTemplateId
    need(player.rebirths() >= MASTERY_REBIRTHS and find_row("ZhuanShen6", template))
    need(state(RESPONSE_ZHUANSHEN6).heroId == NOBODY and not contains(state(RESPONSE_ZHUANSHEN6).heroIds, template))
    begin(template)
end)

on(REQUEST_ZHUANSHEN6, 2, function(request)
    local template = request.heroTemplateId
    need(unlock_done(state(RESPONSE_ZHUANSHEN6).tasks), "The tasks are not done yet.")
    stop(template)
    pay(reward(REWARD.bond, row("ZhuanShen6", template).bond_points))
    append(state(RESPONSE_ZHUANSHEN6).heroIds, template)
    heroes.refresh_all()
    order(RESPONSE_ZHUANSHEN6, RESPONSE_ROLE_INFO, RESPONSE_ROLE_HERO_INFO)
end)

on(REQUEST_ZHUANSHEN6, 3, function(request) stop(request.heroTemplateId) end)

on_count(function(deed) count_unlock(state(RESPONSE_ZHUANSHEN6).tasks, deed) end)

-- Copies that come later are masters too.
on_hero_values(function(hero)
    if contains(state(RESPONSE_ZHUANSHEN6).heroIds, hero.templateId) then hero.zs6 = hero.zs6 or 0 end
end)

situation("mastery-done", "veteran", function()
    begin(rows("ZhuanShen6")[1].hero)
    finish_unlock(state(RESPONSE_ZHUANSHEN6).tasks)
end)
