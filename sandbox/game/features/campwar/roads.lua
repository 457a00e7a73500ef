-- The camp war's three evenings on the roads, and what follows from them: the war's state, its tasks and its ranking.

local EVENINGS, WAVES, WAVE_MINUTES, ROADS = 3, 11, 5, 2
local MILESTONES, FAMOUS_STREAK, SHORTEST_STREAK, FAMOUS_RANK = {3, 5, 7, 10, 12}, 10, 3, 6
local DECIDED = {{11, 13}, {14, 12}} -- by camp and road: so many of the cast have chosen before the evening

local function wave_time(evening, wave) return camp_war.moment(evening + 1, 20, wave * WAVE_MINUTES) end

-- 1 to 3 on the days of the roads.
local function tonight()
    local evening = camp_war.day() - 1
    return evening >= 1 and evening <= EVENINGS and evening or nil
end

-- Odd seats take the first road. For the second, the player changes seats with his neighbour.
local function on_road(roster, road, evening)
    local seats, own = slice(roster, 1), camp_war.OWN_SEAT
    if seats[own].own and camp_war.own().roads[evening] == 2 then seats[own], seats[own + 1] = seats[own + 1], seats[own] end
    return filled(#seats // ROADS, function(place) return seats[(place - 1) * ROADS + road] end)
end

local function record_of(war, entrant)
    war.records[entrant.id] = war.records[entrant.id] or zeros("points wins losses streak best ended")
    return war.records[entrant.id]
end

-- Gives the points that it brought to each of the two camps.
local function settle(war, fight, rules)
    local winner, loser = record_of(war, fight.players[fight.winner]), record_of(war, fight.players[3 - fight.winner])
    fight.ends_streak = loser.streak >= SHORTEST_STREAK
    fight.ended, fight.streak = loser.streak, winner.streak + 1
    local gain = rules.battle + rules.win + rules.streak * winner.streak
    set(winner, {points = winner.points + gain, wins = winner.wins + 1, streak = fight.streak,
                 best = math.max(winner.best, fight.streak), ended = winner.ended + (fight.ends_streak and 1 or 0)})
    set(loser, {points = loser.points + rules.battle, losses = loser.losses + 1, streak = 0})
    return {[fight.winner] = gain, [3 - fight.winner] = rules.battle}
end

local function fight_on_road(war, evening, road)
    local rosters, rules, points = camp_war.rosters(), rows("ZhenYinZhanJiFen")[1], {0, 0}
    for wave = 1, WAVES do
        if now() < wave_time(evening, wave) then return points end
        local dice = seeded("camp roads", evening, road, wave)
        local defenders = dice.some(on_road(rosters[2], road, evening))
        for place, attacker in ipairs(on_road(rosters[1], road, evening)) do
            local index = ((evening * 100 + wave) * 10 + road) * 100 + place
            local fight = {seed = index, time = wave_time(evening, wave), players = {attacker, defenders[place]},
                           winner = dice.percent(50 + (defenders[place].rank - attacker.rank) * 0.7) and 1 or 2}
            local gains = settle(war, fight, rules)
            points = {points[1] + gains[1], points[2] + gains[2]}
            append(war.fights, fight)
        end
    end
    append(war.winners[road], camp_war.own().camps[points[1] >= points[2] and 1 or 2])
    return points
end

-- The war so far. `fights` and `road_points` are those of the latest evening, `camp_points` those of the ones before.
local function history()
    local war = {records = {}, fights = {}, winners = {{}, {}}, road_points = {{0, 0}, {0, 0}}, camp_points = {0, 0}}
    for evening = 1, math.min(camp_war.day() - 1, EVENINGS) do
        war.fights = {}
        war.camp_points = filled(2, function(camp) return war.camp_points[camp] + sum(war.road_points, function(points) return points[camp] end) end)
        war.road_points = filled(ROADS, function(road) return fight_on_road(war, evening, road) end)
    end
    table.sort(war.fights, function(a, b) return a.seed < b.seed end)
    return war
end

local function own_record(war) return record_of(war, {id = role().b}) end

--- Each camp's players by their points.
function camp_war.standings()
    local war = history()
    return map(camp_war.rosters(), function(roster)
        table.sort(roster, function(a, b)
            local lead = record_of(war, a).points - record_of(war, b).points
            return lead > 0 or lead == 0 and a.id < b.id
        end)
        return roster
    end)
end

--- Writes the camp war's keys into the entries of a ranking.
function camp_war.rank(ranking)
    local war = history()
    for _, entry in ipairs(ranking) do
        local entrant = cast.find(entry.roleId) or camp_war.own().signed_up and {own = true}
        entry.jifen = record_of(war, {id = entry.roleId}).points
        for team, side in ipairs(entrant and camp_war.sides(entrant) or {}) do
            entry["duiwu" .. team] = hero_summaries(filter(side.heroes, function(hero) return hero end))
        end
    end
end

---- The state

message(RESPONSE_ZHENYINGZHAN, {}, {at_login = false, view = function(keys)
    local own, war = camp_war.own(), history()
    local record, road, finals = own_record(war), own.roads[tonight()] or 0, camp_war.finals_points()
    set(keys, {
        n = own.start, o = camp_war.ends(), r = camp_war.day(), p = own.camps[1], q = own.camps[2],
        a1 = own.signed_up, b1 = own.signed_up and own.camps[1] or -1, c1 = road,
        d1 = record.points, e1 = 0, f1 = 0, g1 = record.streak, h1 = record.wins, i1 = record.losses,
        a = finals[1], b = finals[2], c = 2 * camp_war.SEATS, d = camp_war.SEATS, e = camp_war.SEATS,
        f = DECIDED[1][1] + (road == 1 and 1 or 0), g = DECIDED[1][2] + (road == 2 and 1 or 0), h = DECIDED[2][1], i = DECIDED[2][2],
        j = war.road_points[1][1], k = war.road_points[1][2], l = war.road_points[2][1], m = war.road_points[2][2],
        s = war.winners[1], t = war.winners[2], u = war.camp_points[1], v = war.camp_points[2],
    })
end})

on(REQUEST_ZHENYINGZHAN_BIWU, 5, function() send(RESPONSE_ZHENYINGZHAN) end)

on_new_day(function() send(RESPONSE_ZHENYINGZHAN) end)

on(REQUEST_ZHENYINGZHAN_BIWU, 7, function(request)
    local own, evening = camp_war.own(), tonight()
    need(own.signed_up, "You did not sign up for this war.")
    need(evening and now() < camp_war.moment(evening + 1, 19, 55), "The time to prepare is over.")
    need(own.roads[evening] == 0 and contains({1, 2}, request.rank), "You cannot take this road.")
    own.roads[evening] = request.rank
    send(RESPONSE_ZHENYINGZHAN)
    send(RESPONSE_ZHENYINGZHEN_TASK)
end)

on_new_day(function(passed)
    local own = camp_war.own()
    for evening = 1, EVENINGS do
        if camp_war.fought_through(evening + 1, passed) then
            local winner = history().winners[math.max(own.roads[evening], 1)][evening]
            camp_war.mail_coins("road", winner == own.camps[1])
        end
    end
    if not camp_war.fought_through(EVENINGS + 1, passed) then return end
    local war = history()
    local function total(camp) return war.camp_points[camp] + war.road_points[1][camp] + war.road_points[2][camp] end
    camp_war.mail_coins("group", total(1) >= total(2))
end)

---- The tasks

-- By the kinds of the table.
local function progress()
    local own, record = camp_war.own(), own_record(history())
    local fights = record.wins + record.losses
    return {own.signed_up and 1 or 0, #filter(own.roads, function(road) return road ~= 0 end), fights, record.best, fights,
            record.ended, own.bets, own.watched}
end

local function target_of(task) return pieces(task.value_and_count)[2] end

message(RESPONSE_ZHENYINGZHEN_TASK, function()
    return {als = map(rows("ZhenYinZhanTask"), function(task) return {a = task.id, b = 0, c = 0, d = false} end)}
end, {view = function(tasks)
    local done = progress()
    for _, entry in ipairs(tasks.als) do
        local task = row("ZhenYinZhanTask", entry.a)
        entry.b = math.min(done[task.kind], target_of(task))
    end
end})

on(REQUEST_ZHENYINGZHEN_TASK, 1, function() send(RESPONSE_ZHENYINGZHEN_TASK) end)

on(REQUEST_ZHENYINGZHEN_TASK, 2, function(request)
    local entry = need(find(state(RESPONSE_ZHENYINGZHEN_TASK).als, {a = request.id}), "There is no such task.")
    local task = row("ZhenYinZhanTask", entry.a)
    need(not entry.d and progress()[task.kind] >= target_of(task), "There is nothing to claim.")
    entry.d = true
    result(give(task.reward), request.operate, 295)
end)

---- The log and the evening's pushes

local function is_own(fight) return fight.players[1].own end

local function log_entry(fight)
    local attacker, defender = table.unpack(fight.players)
    return {a = fight.seed, b = attacker.name, c = defender.name, d = fight.winner,
            e = fight.ends_streak and fight.ended or fight.streak, f = math.min(attacker.rank, defender.rank) <= FAMOUS_RANK,
            g = fight.time, h = fight.ends_streak, i = attacker.portrait, j = defender.portrait}
end

local function comment(fight)
    return {a = fight.players[1].name, b = fight.players[2].name, c = fight.winner, d = fight.streak,
            e = fight.streak >= FAMOUS_STREAK}
end

local function send_log(fights) send {pd = RESPONSE_ZHENYINGZHEN_BATTLE_LOG, als = map(fights, log_entry)} end

on(REQUEST_ZHENYINGZHAN_BIWU, 9, function() send_log(history().fights) end)

on(REQUEST_ZHENYINGZHAN_BIWU, 8, function(request)
    camp_war.send_fight(need(find(history().fights, {seed = request.rank}), "This fight is forgotten."))
end)

-- Only the latest wave is told and played, and only while it is fresh.
every(WAVE_MINUTES * 60, function()
    local fights = tonight() and history().fights or {}
    if #fights == 0 then return end
    local wave = filter(fights, function(fight) return now() - fight.time < WAVE_MINUTES * MINUTE end)
    send(RESPONSE_ZHENYINGZHAN)
    send(RESPONSE_ZHENYINGZHEN_TASK)
    if #wave == 0 then return end
    send_log(fights)
    send {pd = RESPONSE_ZHENYINGZHEN_DANMU,
          als = map(filter(wave, function(fight) return contains(MILESTONES, fight.streak) end), comment)}
    local own = find(wave, is_own)
    if own then camp_war.send_fight(own) end
end)
