-- The arena.

local FIGHTS, MOST_BOUGHT, FIGHTS_FOR_CHEST = 5, 5, 3
local FIGHT_PRICE, REFRESH_PRICE = reward(REWARD.diamonds, 10), reward(REWARD.diamonds, 50)
local FIRST_SCORE, DEFEAT, STREAK_BONUS, LONGEST_STREAK = 1000, 10, 3, 10
local FORMATION = 7

message(RESPONSE_JJC_DATA, zeros("winTime todayAttackTimes loseTime linkWinTime lastJiFen lastFlashTime",
                                 lists("roleList winIds", {jjcReward = "", todayReward = false})), {at_login = false})

local function tier()
    local tiers = rows("Jjc")
    return find(tiers, function(tier) return role().jjJifen <= tier.to end) or tiers[#tiers]
end

--- Counts a fight in RESPONSE_JJC_DATA or RESPONSE_XUEZHAN.
function keep_record(standing, won)
    local key = won and "winTime" or "loseTime"
    set(standing, {[key] = standing[key] + 1, linkWinTime = won and standing.linkWinTime + 1 or 0,
                   todayAttackTimes = standing.todayAttackTimes + 1})
end

local function draw_opponents()
    local opponents = map(chance.some(cast.near(heroes.power(), 8), 3), function(member)
        return {roleId = member.id, roleName = member.name, templateId = member.portrait, level = member.level,
                zhanli = member.power, zhuanshen = member.rebirths, jjJifen = member.level * 10,
                heroIds = map(cast.team(member), "templateId")}
    end)
    set(state(RESPONSE_JJC_DATA), {lastFlashTime = now(), winIds = {}, roleList = opponents})
end

local function end_season()
    set(state(RESPONSE_JJC_DATA),
        {lastJiFen = role().jjJifen, jjcReward = tier().season, winTime = 0, loseTime = 0, linkWinTime = 0})
    role().jjJifen = (role().jjJifen + FIRST_SCORE) // 2
end

on(REQUEST_JJCDATA, 4, function()
    if math.abs(now() - state(RESPONSE_JJC_DATA).lastFlashTime) >= 5 * MINUTE then draw_opponents() end
    send(RESPONSE_JJC_DATA)
end)

on(REQUEST_JJCDATA, 1, function()
    need(role().buyJjcTimes < MOST_BOUGHT, "You cannot buy more today.")
    pay(FIGHT_PRICE)
    give(reward(REWARD.arena_fights, 1))
    role().buyJjcTimes = role().buyJjcTimes + 1
end)

on(REQUEST_JJCDATA, 2, function(request)
    local arena, terms = state(RESPONSE_JJC_DATA), tier()
    need(find(arena.roleList, {roleId = request.roleId}) and not contains(arena.winIds, request.roleId), "He is gone.")
    pay(reward(REWARD.arena_fights, 1))
    local fight = battle.fight(battle.player(FORMATION), cast.side(cast.find(request.roleId)))
    local change = fight.won and terms.points + STREAK_BONUS * math.min(arena.linkWinTime, LONGEST_STREAK - 1) or -DEFEAT
    role().jjJifen = math.max(role().jjJifen + change, 0)
    keep_record(arena, fight.won)
    if fight.won then append(arena.winIds, request.roleId) end
    if #arena.winIds == #arena.roleList then draw_opponents() end
    count(TASK.arena)
    battle.send(BATTLE.arena, fight, {rewards = fight.won and give(terms.win, reward_factor("i", "j")) or ""})
end)

on(REQUEST_JJCDATA, 3, function(request)
    local arena = state(RESPONSE_JJC_DATA)
    need(arena.jjcReward ~= "", "There is nothing to claim.")
    result(give(arena.jjcReward), request.operate)
    arena.jjcReward = ""
end)

on(REQUEST_JJCDATA, 5, function()
    pay(REFRESH_PRICE)
    draw_opponents()
end)

on(REQUEST_JJCDATA, 6, function()
    local arena = state(RESPONSE_JJC_DATA)
    need(arena.todayAttackTimes >= FIGHTS_FOR_CHEST and not arena.todayReward, "There is nothing to claim.")
    arena.todayReward = true
    result(give(tier()[4], reward_factor("i", "j")), 3)
end)

on_new_day(function(passed)
    local arena = state(RESPONSE_JJC_DATA)
    set(role(), {jjcTime = math.max(role().jjcTime, FIGHTS), buyJjcTimes = 0})
    set(arena, {todayAttackTimes = 0, todayReward = false})
    if passed.month and arena.winTime + arena.loseTime > 0 then end_season() end
end)

situation("new", function() set(role(), {jjcTime = FIGHTS, jjJifen = FIRST_SCORE}) end)

situation("arena-season", "veteran", function()
    role().jjJifen = 2450
    end_season()
end)
