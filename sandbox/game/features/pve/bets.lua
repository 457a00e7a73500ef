-- The simulated battle. In RESPONSE_MONIZHAN "a" is the insurance, "b" the backed camp, "c" the stake, "d" and "e" the
-- camps, "f" the wins, "g" the boxes that were claimed, "h" the weekday and "i" the bets of the day.

local BET, INSURE, START, CLAIM = 1, 2, 3, 4
local STAKES, INSURANCE, DAILY_BETS, CAMP_SIZE = {50, 100, 150}, 50, 3, 6
local BOX_COLUMNS = {[1] = 0, [3] = 1, [5] = 2}

local function draw_camps(bets, stream)
    local enemies = map(stream.some(rows("Enemy"), 2 * CAMP_SIZE), "id")
    return set(bets, {d = slice(enemies, 1, CAMP_SIZE), e = slice(enemies, CAMP_SIZE + 1)})
end

local function side(name, ids)
    return battle.side(name, map(ids, function(id) return heroes.make(row("Enemy", id).hero, {level = row("Enemy", id).level}) end))
end

message(RESPONSE_MONIZHAN, function() return draw_camps(zeros("a b c f i", lists("logs g")), seeded("camps")) end,
        {view = function(bets) bets.h = clock.date().wday end})

on(REQUEST_MONIZHAN, BET, function(request)
    local bets = state(RESPONSE_MONIZHAN)
    need(bets.b == 0 and bets.i < DAILY_BETS, "You cannot bet now.")
    need(contains(STAKES, request.num) and contains({1, 2}, request.camp), "That is no bet.")
    pay(reward(REWARD.diamonds, request.num))
    set(bets, {b = request.camp, c = request.num, i = bets.i + 1})
end)

on(REQUEST_MONIZHAN, INSURE, function()
    need(state(RESPONSE_MONIZHAN).a == 0, "You are insured already.")
    pay(reward(REWARD.diamonds, INSURANCE))
    state(RESPONSE_MONIZHAN).a = 1
end)

on(REQUEST_MONIZHAN, START, function()
    local bets = state(RESPONSE_MONIZHAN)
    need(bets.b ~= 0, "Place a bet first.")
    local fight = battle.fight(side("Blue", bets.d), side("Red", bets.e))
    local won, insured = fight.winner == bets.b, bets.a > 0
    if won or insured then give(reward(REWARD.diamonds, won and bets.c * 2 or bets.c // 2)) end
    append(bets.logs, {a = now(), b = insured, c = fight.winner, d = bets.b, e = bets.c})
    battle.send(BATTLE.simulated, fight, {param = bets.b})
    draw_camps(set(bets, {a = 0, b = 0, c = 0, f = bets.f + (won and 1 or 0)}), chance)
end)

on(REQUEST_MONIZHAN, CLAIM, function(request)
    local bets, column = state(RESPONSE_MONIZHAN), BOX_COLUMNS[request.num]
    need(column and bets.f >= request.num and not contains(bets.g, request.num), "This box is not due.")
    append(bets.g, request.num)
    result(give(rows("MoNiZhanReward")[1][column]))
end)

on_new_day(function(passed)
    local bets = state(RESPONSE_MONIZHAN)
    bets.i = bets.b == 0 and 0 or 1
    if passed.week then set(bets, lists("logs g", {f = 0})) end
    send(RESPONSE_MONIZHAN)
end)

situation("betting-day", "veteran", function() clock.set(clock.next{wday = 2, hour = 12}) end)
situation("bet-open", "betting-day", function() set(state(RESPONSE_MONIZHAN), {b = 1, c = 100, i = 1}) end)
