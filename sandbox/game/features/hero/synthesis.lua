-- The synthesis hall. Each month has its hero; those of the months before can still be chosen.

local VOUCHER = 4300028
local MONTHS_KEPT = 4
local CHANCE_OF_A_FAILURE = 10 -- is added to the next attempt's, in percent

local function of_quality(...)
    local wanted = {...}
    return map(filter(heroes.collectable(), function(kind) return contains(wanted, kind.quality) end), "id")
end

local function months_heroes()
    local best, today = of_quality(6), clock.date()
    return filled(MONTHS_KEPT, function(age) return best[(today.year * 12 + today.month - age) % #best + 1] end)
end

message(RESPONSE_HERO_HECHENG, function()
    return {heroIds = {months_heroes()[1]}, lishiHeros = months_heroes(), exp = 0}
end)

on_new_day(function()
    local hall, months = state(RESPONSE_HERO_HECHENG), months_heroes()
    if hall.lishiHeros[1] ~= months[1] then set(hall, {heroIds = {months[1]}, lishiHeros = months}) end
end)

local function luck() return kept("synthesis", {next = "any"}) end

on(REQUEST_HERO_HECHENG, 1, function(request)
    local hall, terms = state(RESPONSE_HERO_HECHENG), need(find_row("HeroHeCheng", request.id))
    local voucher = reward(REWARD.item, 1, VOUCHER)
    pay(can_pay(voucher) and voucher or
        reward(REWARD.bond, terms.bond_points) .. "#" .. reward(REWARD.crystals, terms.heart_crystals))

    local forced = luck().next
    local success = forced == "success" or forced ~= "failure" and chance.percent(terms.chance + hall.exp)
    luck().next = "any"
    hall.exp = success and 0 or math.min(hall.exp + CHANCE_OF_A_FAILURE, 100 - terms.chance)
    count(TASK.synthesis)
    result(give(reward(REWARD.hero, 1, success and hall.heroIds[1] or chance.pick(of_quality(3, 4, 5)))))
end)

on(REQUEST_HERO_HECHENG, 3, function()
    state(RESPONSE_HERO_HECHENG).heroIds = {state(RESPONSE_HERO_HECHENG).lishiHeros[1]}
    send(RESPONSE_HERO_HECHENG)
end)

on(REQUEST_HERO_HECHENG, 4, function(request)
    local id = request.heroTemplateId
    need(contains(of_quality(6), id)
         and (contains(state(RESPONSE_HERO_HECHENG).lishiHeros, id) or find(heroes.all(), {templateId = id})))
    state(RESPONSE_HERO_HECHENG).heroIds = {id}
end)

situation("synthesis-success", function() luck().next = "success" end)
situation("synthesis-failure", function() luck().next = "failure" end)
