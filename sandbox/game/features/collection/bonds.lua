-- Bonds: a story and bond points open the next level and its skill. Spare heroes are turned into those points.

local LEVELS = 4
local MOST_HEROES = 100

local function next_level(hero)
    need(not hero.isMainRole and hero.jibanLevel < LEVELS, "This bond cannot grow.")
    return hero.jibanLevel + 1
end

-- The answer is rewarded when the level is paid.
on(REQUEST_HERO_JIABN, 2, function(request)
    need(request.jibanIndex == next_level(heroes.get(request.heroIndex)) and contains({1, 2}, request.selectId))
    set(kept("bond_answer"), {hero = request.heroIndex, answer = request.selectId})
end)

on(REQUEST_HERO_JIABN, 1, function(request)
    local hero, chosen = heroes.get(request.heroIndex), kept("bond_answer")
    local level = next_level(hero)
    need(chosen.hero == hero.index, "Hear the story first.")
    pay(reward(REWARD.bond, row("Hero", hero.templateId)["points_" .. level]))
    give(need(find(rows("JuQingJiBan", hero.templateId), {bond = level}))["reward_" .. chosen.answer])
    chosen.hero, hero.jibanLevel = 0, level
    if hero.skills[level + 1] then hero.skills[level + 1].c = true end
    order(RESPONSE_ROLE_INFO, RESPONSE_ROLE_HERO_INFO)
end)

on(REQUEST_HERO_TIQUJIBAN, function(request)
    need(#request.lianhuaHeros > 0 and #request.lianhuaHeros <= MOST_HEROES)
    local points = sum(request.lianhuaHeros, function(index)
        need(not heroes.get(index).suo and not hero_is_busy(index), "That hero cannot be given away.")
        return row("Hero", heroes.remove(index).templateId).bond_points
    end)
    count(TASK.extraction)
    result(give(reward(REWARD.bond, points * (100 + state(RESPONSE_TIANFU).l) // 100)))
end)
