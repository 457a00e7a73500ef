-- Talents. The trees and the attribute page strengthen the main role, the leader's tree and the formation page the party.

local LEADER, ATTRIBUTES, FORMATION = 4, 5, 6
local RESET_PRICE = 100
local RESETS = {[101] = {1, 2, 3, LEADER}, [6] = {ATTRIBUTES}, [5] = {FORMATION}}
local TEAM_ATTACK = 82
-- Kinds of attribute that the message reports: cheaper skills, more bond points, cheaper appraisals and tenfold calls.
local KEYS = {[101] = "o", [102] = "l", [103] = "h", [104] = "n"}
local FRONT, BACK = {1, 2, 3}, {4, 5, 6}
local SLOTS = {[500001] = FRONT, [500002] = BACK, [500004] = FRONT, [500005] = BACK}

message(RESPONSE_TIANFU,
        zeros("buyTime hadTianFuDianShu totalTianFuDianShu a b c d e f g h i j k l m n o", {tianfus = {}}))

reward_kind(REWARD.talent_points, {
    give = function(_, amount)
        local talents = state(RESPONSE_TIANFU)
        talents.hadTianFuDianShu = talents.hadTianFuDianShu + amount
        talents.totalTianFuDianShu = talents.totalTianFuDianShu + amount
    end,
    owned = function() return state(RESPONSE_TIANFU).hadTianFuDianShu end,
    take = function(_, amount)
        state(RESPONSE_TIANFU).hadTianFuDianShu = state(RESPONSE_TIANFU).hadTianFuDianShu - amount
    end,
})

local function level_of(id) return (find(state(RESPONSE_TIANFU).tianfus, {a = id}) or {b = 0}).b end

local function price_of(kind, level) return need(find(rows("HeroTianFuLevelUp", kind.costs), {level = level})).points end

local function skill_of(kind) return pieces(kind.level_and_skill)[2] end

local function bonus_of(talent)
    local attribute, first, per_level = table.unpack(pieces(row("HeroTianFu", talent.a).attributes))
    return attribute, math.floor(first + per_level * (talent.b - 1))
end

local function settle()
    for _, key in pairs(KEYS) do state(RESPONSE_TIANFU)[key] = 0 end
    for _, talent in ipairs(state(RESPONSE_TIANFU).tianfus) do
        local attribute, amount = bonus_of(talent)
        if KEYS[attribute] then state(RESPONSE_TIANFU)[KEYS[attribute]] = amount end
    end
    for _, hero in ipairs(map(heroes.formation(), heroes.find)) do heroes.refresh(hero) end
    heroes.refresh(heroes.main())
    order(RESPONSE_TIANFU, RESPONSE_ROLE_HERO_INFO)
end

on(REQUEST_TIANFU, 1, function()
    local talents, allowed = state(RESPONSE_TIANFU), 0
    for _, vip in ipairs(rows("Vip")) do
        if state(RESPONSE_CHONGZHI).rmb >= vip.spent then allowed = vip.talent_points end
    end
    need(talents.buyTime < allowed, "You cannot buy more.")
    pay(reward(REWARD.diamonds, need(find(rows("HeroTianFuDian"), {purchase = talents.buyTime + 1})).gold))
    talents.buyTime = talents.buyTime + 1
    give(reward(REWARD.talent_points, 1))
end)

-- A prerequisite that is reached by two ways is asked for twice, so a talent at its highest level is no refusal.
on(REQUEST_TIANFU, 2, function(request)
    local kind, level = need(find_row("HeroTianFu", request.id)), level_of(request.id)
    if level >= kind.highest_level then return end
    need(player.rebirths() >= kind.rebirths and (player.rebirths() > 0 or role().h >= kind.hero_level), "It is too early.")
    need(kind.page < ATTRIBUTES or level < role().h)
    for _, needed in ipairs(entries(kind.needs)) do need(level_of(needed[1]) >= needed[2], "Another talent comes first.") end
    pay(reward(REWARD.talent_points, price_of(kind, level)))
    local talent = find(state(RESPONSE_TIANFU).tianfus, {a = kind.id})
        or append(state(RESPONSE_TIANFU).tianfus, {a = kind.id})
    talent.b = level + 1
    if level == 0 and skill_of(kind) > 0 then append(heroes.main().skills, {a = skill_of(kind), b = 1, c = true}) end
    settle()
end)

local function forget(talent)
    local kind, main = row("HeroTianFu", talent.a), heroes.main()
    for level = 0, talent.b - 1 do
        state(RESPONSE_TIANFU).hadTianFuDianShu = state(RESPONSE_TIANFU).hadTianFuDianShu + price_of(kind, level)
    end
    remove(state(RESPONSE_TIANFU).tianfus, talent)
    if skill_of(kind) == 0 then return end
    remove(main.skills, (find(main.skills, {a = skill_of(kind)})))
    for _, slots in ipairs {main.zhuDongSkills, main.beiDongSkills} do
        local slot = index_of(slots, skill_of(kind))
        if slot then slots[slot] = 0 end
    end
end

on(REQUEST_TIANFU, 3, function(request)
    local pages = need(RESETS[request.id])
    local learned = filter(state(RESPONSE_TIANFU).tianfus,
                           function(talent) return contains(pages, row("HeroTianFu", talent.a).page) end)
    need(#learned > 0, "There is nothing to start over.")
    pay(reward(REWARD.diamonds, RESET_PRICE))
    for _, talent in ipairs(learned) do forget(talent) end
    settle()
end)

local function reaches(talent, hero)
    local page = row("HeroTianFu", talent.a).page
    if page ~= LEADER and page ~= FORMATION then return hero.isMainRole end
    local slot = index_of(heroes.formation(), hero.index)
    return slot and (not SLOTS[talent.a] or contains(SLOTS[talent.a], slot))
end

on_hero_values(function(hero, add)
    for _, talent in ipairs(state(RESPONSE_TIANFU).tianfus) do
        if reaches(talent, hero) then
            local attribute, amount = bonus_of(talent)
            add(attribute == TEAM_ATTACK and ATTRIBUTE.attack or attribute, amount)
        end
    end
end)

on_count(function(deed)
    if deed.kind == TASK.level then give(reward(REWARD.talent_points, deed.amount)) end
end)

situation("veteran", function() give(reward(REWARD.talent_points, 10000)) end)
