-- The collection halls, talents, skins and skill mastery.

message(1073, function()
    return {tujians = map(rows("HeroTuJian"), function(hall) return zeros("c d e f g h", {a = hall.id, b = 6}) end)}
end, merged("tujians", "a"))

message(1077, zeros("buyTime hadTianFuDianShu totalTianFuDianShu a b c d e f g h i j k l m n o", {tianfus = {}}))

message(1098, {pifus = {}}, merged("pifus", "a"))

message(1127, {heroId = -1, heroIds = {}, tasks = {}})

-- A skill rises as far as the gold, its own limit and its hero's level allow.
on(14, 4, function(request)
    local hero = heroes.get(request.heroIndex)
    local skill, kind = need(find(hero.skills, {a = request.skillId, c = true})), row("Skill", request.skillId)
    local prices, before = rows("SkillCost", kind.cost), skill.b
    while skill.b < math.min(kind.highest_level, hero.level) do
        local price = reward(REWARD.gold, (find(prices, {level = skill.b + 1}) or prices[#prices]).gold)
        if skill.b > before and not can_pay(price) then break end
        pay(price)
        skill.b = skill.b + 1
    end
    need(skill.b > before, "That skill can rise no further.")
    order(1001, 1025)
end)

reward_kind(REWARD.talent_points, {
    give = function(_, amount)
        local talents = state(1077)
        talents.hadTianFuDianShu = talents.hadTianFuDianShu + amount
        talents.totalTianFuDianShu = talents.totalTianFuDianShu + amount
    end,
    owned = function() return state(1077).hadTianFuDianShu end,
    take = function(_, amount) state(1077).hadTianFuDianShu = state(1077).hadTianFuDianShu - amount end,
})

reward_kind(REWARD.skin, {give = function(hero, skin)
    local wardrobe = find(state(1098).pifus, {a = hero}) or append(state(1098).pifus, {a = hero, b = {}})
    if not contains(wardrobe.b, skin) then append(wardrobe.b, skin) end
end})

on_count(function(deed)
    if deed.kind == TASK.level then give(reward(REWARD.talent_points, deed.amount)) end
end)

situation("veteran", function() give(reward(REWARD.talent_points, 10000)) end)
