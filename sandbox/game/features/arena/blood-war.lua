-- The blood war: the fights for points, and the two knockouts of the weekend.

local FIGHTS, FIGHTS_FOR_CHEST, SCORE_FOR_WAR, MOST_SUBSTITUTES = 10, 5, 800, 5
local CHEST, SPOILS = "1|0|360000#4|0|600#18|0|1300", "1|0|20000#4|0|30"
local STREAK_BONUS, LONGEST_STREAK = 15, 10
local POINTS = {[0] = {win = 60, loss = 10}, [1] = {win = 100, loss = 50}} -- in shelter and at war
local ALL, ONE = 1, 2 -- the "operate" of a bracket

---- The calendar

-- By the size of a round: the hours from Monday's midnight at which its bets open and it is fought.
local HOURS = {[32] = {111, 117}, [16] = {117, 134}, [8] = {134, 141}, [4] = {141, 158}, [2] = {158, 165}}

local function this_week() return (clock.day() + 3) // 7 end

local function times(week, size)
    local monday = (week * 7 - 3) * DAY - clock.zone
    local fought = monday + HOURS[size][2] * HOUR
    return {opens = monday + HOURS[size][1] * HOUR, closes = fought - 30 * MINUTE, fought = fought,
            settled = fought + 3 * MINUTE}
end

local function knockout_has_begun() return now() >= times(this_week(), 32).opens end

---- The formation

local ROWS = {zhenrong = 6, qianpai = 5, houpai = 5}

local function present(indexes) return filter(indexes, function(index) return heroes.find(index) ~= nil end) end

-- Until the player sets one, his main formation fights.
local function first_row()
    local row = state(RESPONSE_XUEZHAN_BUZHEN).zhenrong
    return #present(row) > 0 and row or heroes.formation()
end

message(RESPONSE_XUEZHAN_BUZHEN,
        zeros("zhenrongZl qianpaiZl houpaiZl",
              {zhenrong = filled(6, 0), qianpai = filled(5, 0), houpai = filled(5, 0)}),
        {view = function(rows)
            rows.zhenrong = copy(first_row())
            for name in pairs(ROWS) do rows[name .. "Zl"] = heroes.power(present(rows[name])) end
        end})

local function own_side()
    return battle.player(first_row(), present(state(RESPONSE_XUEZHAN_BUZHEN).qianpai),
                         present(state(RESPONSE_XUEZHAN_BUZHEN).houpai))
end

on(REQUEST_XUEZHAN_BUZHEN, function(request)
    local placed = {}
    for name, length in pairs(ROWS) do
        need(#request[name] == length, "This is no formation.")
        for _, index in ipairs(filter(request[name], function(index) return index ~= 0 end)) do
            need(not contains(placed, heroes.get(index).templateId), "This hero stands in the line already.")
            append(placed, heroes.get(index).templateId)
        end
        state(RESPONSE_XUEZHAN_BUZHEN)[name] = copy(request[name])
    end
    need(#present(request.qianpai) + #present(request.houpai) <= MOST_SUBSTITUTES, "The benches are too full.")
    send(RESPONSE_XUEZHAN_BUZHEN)
end)

---- The fights for points

message(RESPONSE_XUEZHAN, zeros("jifen winTime loseTime linkWinTime todayAttackTimes saijiBattle nowState",
                                {battleTime = FIGHTS, todayReward = false}))

local function cast_side(member)
    return set(cast.side(member), {front = slice(member.heroes, 7, 9), back = slice(member.heroes, 10, 11)})
end

-- Enough points before the knockout are a seat in it.
local function set_score(score)
    state(RESPONSE_XUEZHAN).jifen = math.max(score, 0)
    if score >= SCORE_FOR_WAR then kept("blood war").seated = this_week() else state(RESPONSE_XUEZHAN).nowState = 0 end
end

on(REQUEST_XUEZHAN, 1, function()
    local war = state(RESPONSE_XUEZHAN)
    need(not knockout_has_begun(), "The fights of this week are over.")
    need(war.battleTime > 0, "No attempts left for today.")
    local fight = battle.fight(own_side(), cast_side(chance.pick(cast.near(heroes.power(), 8))))
    local points, bonus = POINTS[war.nowState], war.nowState * STREAK_BONUS * math.min(war.linkWinTime, LONGEST_STREAK - 1)
    set_score(war.jifen + (fight.won and points.win + bonus or -points.loss))
    keep_record(war, fight.won)
    war.battleTime = war.battleTime - 1
    count(TASK.blood_war)
    battle.send(BATTLE.blood_war, fight, {rewards = fight.won and give(SPOILS, reward_factor("k", "l")) or ""})
end)

on(REQUEST_XUEZHAN, 2, function(request)
    local war = state(RESPONSE_XUEZHAN)
    need(war.todayAttackTimes >= FIGHTS_FOR_CHEST and not war.todayReward, "There is nothing to claim.")
    war.todayReward = true
    result(give(CHEST, reward_factor("k", "l")), request.operate)
end)

on(REQUEST_XUEZHAN, 3, function(request)
    need(request.nowState == 0 or request.nowState == 1 and state(RESPONSE_XUEZHAN).jifen >= SCORE_FOR_WAR,
         "Your score is too low.")
    state(RESPONSE_XUEZHAN).nowState = request.nowState
    send(RESPONSE_XUEZHAN)
end)

---- The knockouts

local book = betting_book(RESPONSE_XUEZHAN_EMAIL, REQUEST_XUEZHAN_EMAIL)

local function own_entrant()
    return {rank = 1, own = true, id = role().b, name = role().c, portrait = role().a, rebirths = player.rebirths(),
            power = heroes.power(present(first_row()))}
end

local function side_of(entrant) return entrant.own and own_side() or cast_side(entrant) end

-- 31 players and a bye. `number` is the bracket's message.
local function rounds_of(number, week)
    local seed = number .. "/" .. week
    local entrants = seeded("entrants", seed).some(slice(cast.all(), 1, 31))
    table.insert(entrants, 8, false)
    if number == RESPONSE_XUEZHAN_BIWU and kept("blood war").seated == week then entrants[3] = own_entrant() end
    return matches.knockout(seed, entrants)
end

local function champion_of(number, week)
    local final = rounds_of(number, week)[2][1]
    return final.players[final.winner].id
end

-- Until Friday afternoon it is last week's.
local function shown_week() return this_week() - (knockout_has_begun() and 0 or 1) end

local function templates(list) return map(list, function(hero) return hero and hero.templateId or 0 end) end

local function record(match, size, place)
    local keys = set(matches.record(match, now() >= times(shown_week(), size).fought), book.stakes(match))
    for number, entrant in ipairs(match.players) do
        local side = entrant and side_of(entrant) or {heroes = {}, front = {}, back = {}}
        set(keys, {["zr" .. number] = templates(side.heroes), ["qp" .. number] = templates(side.front),
                   ["hp" .. number] = templates(side.back), ["zl" .. number] = entrant and entrant.power or 0,
                   ["zc" .. number] = 0, ["zhuanshen" .. number] = entrant and entrant.rebirths or 0})
    end
    return set(keys, {i = place})
end

-- The rounds that were drawn; with `only`, a request, just its match.
local function send_bracket(number, only)
    local week = shown_week()
    local bracket = lists("biwu32 biwu16 biwu8 biwu4", {
        pd = number, operate = only and ONE or ALL, hd = false,
        winIds = {champion_of(number, week - 2), champion_of(number, week - 1)},
    })
    for size, round in pairs(rounds_of(number, week)) do
        for place, match in ipairs(now() >= times(week, size).opens and round or {}) do
            if not only or only.rank == size and only.index == place then
                if size == 2 then set(bracket, {hd = true, biwu2 = record(match, size, place)})
                else append(bracket["biwu" .. size], record(match, size, place)) end
            end
        end
    end
    send(bracket)
end

local function match_of(number, request)
    local round = rounds_of(number, shown_week())[request.rank]
    return need(round and round[request.index], "There is no such match."), times(shown_week(), request.rank)
end

for request_number, number in pairs {[REQUEST_XUEZHAN_BIWU] = RESPONSE_XUEZHAN_BIWU,
                                     [REQUEST_XUEZHAN_QUANMING] = RESPONSE_XUEZHAN_QUANMING} do
    on(request_number, 3, function() send_bracket(number) end)

    on(request_number, 4, function(request) send_bracket(number, request) end)

    on(request_number, 2, function(request)
        local match, when = match_of(number, request)
        local first, second = table.unpack(match.players)
        need(now() >= when.fought and first and second, "This match was not fought.")
        battle.send(BATTLE.blood_war_match, battle.fight(side_of(first), side_of(second), matches.replay(match.seed, match.winner)))
    end)
end

on(REQUEST_XUEZHAN_BIWU, 1, function(request)
    local match, terms = match_of(RESPONSE_XUEZHAN_BIWU, request)
    local stakes = row("XueZhanYaZhu", request.rank)
    book.place(match, request, set(terms, {stakes = {stakes[2], stakes[3], stakes[4]}}))
    flush()
    send_bracket(RESPONSE_XUEZHAN_BIWU, request)
end)

on_new_day(function(passed)
    set(state(RESPONSE_XUEZHAN), {battleTime = FIGHTS, todayAttackTimes = 0, todayReward = false})
    if passed.week then set(state(RESPONSE_XUEZHAN), zeros("jifen winTime loseTime linkWinTime nowState")) end
end)

situation("blood-war-monday", "veteran", function() clock.set(clock.next {wday = 2, hour = 10}) end)

--- The player has a seat in the knockout, and its first bets are open.
situation("blood-war-friday", "veteran", function()
    clock.set(clock.next {wday = 6, hour = 16})
    kept("blood war").seated = this_week()
end)
