-- The camp war's calendar, its players and their teams.

local DAYS, SEATS, TEAM_SIZE, LOWEST_LEVEL = 9, 32, 6, 50

-- The keys of RESPONSE_ZHENYINGZHAN_BUZHEN for each team: its heroes, its power, its heroes' templates.
local TEAM_KEYS = {{"a", "d", "g"}, {"b", "e", "h"}, {"c", "f", "i"}}

camp_war = {SEATS = SEATS, OWN_SEAT = 3}

--- "start" is 0 without a war. "roads" has the player's choice for each evening, 0 before he has made it.
function camp_war.own()
    return kept("camp war", {start = 0, camps = {0, 1}, signed_up = false, roads = {0, 0, 0}, bets = 0, watched = 0})
end

--- 1 to 9; 0 before the war.
function camp_war.day()
    local start = camp_war.own().start
    return start > 0 and math.max(math.min(clock.day_of(start), DAYS), 0) or 0
end

function camp_war.moment(day, hour, minute) return camp_war.own().start + (day - 1) * DAY + hour * HOUR + (minute or 0) * MINUTE end

function camp_war.ends() return camp_war.own().start > 0 and camp_war.moment(DAYS + 1, 0) or 0 end

--- For `on_new_day`: whether that day of the war has just ended for a player who takes part.
function camp_war.fought_through(day, passed)
    local today = clock.day_of(camp_war.own().start)
    return camp_war.own().signed_up and today - passed.days <= day and day < today
end

--- Mails the coins for "road", "group" or "final".
function camp_war.mail_coins(kind, won)
    local texts = {road = {"zhenyingzhan0046", "zhenyingzhan0047"}, group = {"zhenyingzhan0048", "zhenyingzhan0049"},
                   final = {"zhenyingzhan0050", "zhenyingzhan0051"}}
    send_mail("zhenyingzhan0045", texts[kind][won and 1 or 2],
              rows("ZhenYinZhanJiFen")[1][kind .. (won and "_won" or "_lost")])
end

--- The players of both camps, the strongest first. The player has a seat in the first once he has signed up.
function camp_war.rosters()
    local rosters = filled(2, function(camp) return filled(SEATS, function(seat) return cast.all()[seat * 2 - 2 + camp] end) end)
    if camp_war.own().signed_up then
        rosters[1][camp_war.OWN_SEAT] = {rank = 1, own = true, id = role().b, name = role().c, portrait = role().a,
                                         rebirths = player.rebirths()}
    end
    return rosters
end

-- The main formation stands in for a team whose heroes are all gone.
local function own_side(team)
    local indexes = state(RESPONSE_ZHENYINGZHAN_BUZHEN)[TEAM_KEYS[team][1]]
    return battle.player(heroes.power(indexes) > 0 and indexes or nil)
end

--- A player's three teams as sides of a battle.
function camp_war.sides(entrant)
    return filled(#TEAM_KEYS, function(team) return entrant.own and own_side(team) or cast.side(entrant, team) end)
end

--- Message RESPONSE_ZHENYINGZHAN_BATTLE for a {seed, players, winner}.
function camp_war.send_fight(match)
    local fight = battle.series(BATTLE.camp_war, camp_war.sides(match.players[1]), camp_war.sides(match.players[2]),
                                matches.replay(match.seed, match.winner))
    send(set(fight, {pd = RESPONSE_ZHENYINGZHAN_BATTLE}))
end

---- The teams

message(RESPONSE_ZHENYINGZHAN_BUZHEN, function()
    local teams = zeros("d e f")
    for key in ("abcghi"):gmatch(".") do teams[key] = filled(TEAM_SIZE, 0) end
    return teams
end)

local function sign_up(teams)
    local placed = {}
    for team, keys in ipairs(TEAM_KEYS) do
        local indexes = teams[team]
        need(#indexes == TEAM_SIZE and heroes.power(indexes) > 0, "Each team needs a hero.")
        local templates = map(indexes, function(index)
            if index == 0 then return 0 end
            local template = heroes.get(index).templateId
            need(not contains(placed, template), "This hero stands in the line already.")
            return append(placed, template)
        end)
        set(state(RESPONSE_ZHENYINGZHAN_BUZHEN),
            {[keys[1]] = copy(indexes), [keys[2]] = heroes.power(indexes), [keys[3]] = templates})
    end
    camp_war.own().signed_up = true
end

on(REQUEST_ZHENYINGZHAN_BUZHEN, function(request)
    need(camp_war.day() == 1, "The sign-up is closed.")
    need(role().h >= LOWEST_LEVEL or player.rebirths() > 0, "Your level is too low.")
    sign_up {request.duiwu1, request.duiwu2, request.duiwu3}
    send(RESPONSE_ZHENYINGZHAN)
    send(RESPONSE_ZHENYINGZHEN_TASK)
end)

on(REQUEST_ZHENYINGZHAN_BIWU, 6, function(request)
    send(RESPONSE_ZHENYINGZHAN_BUZHEN)
    need(camp_war.own().signed_up, "You did not sign up for this war.")
    need(contains({"2#1#3", "1#3#2", "3#2#1"}, request.roleId), "There is no such order.")
    local before = copy(state(RESPONSE_ZHENYINGZHAN_BUZHEN))
    for place, team in ipairs(entries(request.roleId)) do
        for kind, key in ipairs(TEAM_KEYS[place]) do
            state(RESPONSE_ZHENYINGZHAN_BUZHEN)[key] = before[TEAM_KEYS[team[1]][kind]]
        end
    end
end)

---- Situations

local function begin_on(day, hour)
    clock.set(clock.next {hour = hour})
    camp_war.own().start = clock.midnight(1 - day)
end

-- The first heroes of each kind, dealt out like cards.
local function sign_up_with_anybody()
    local teams, kinds = filled(#TEAM_KEYS, filled(TEAM_SIZE, 0)), {}
    for _, hero in ipairs(heroes.all()) do
        if #kinds < #teams * TEAM_SIZE and not contains(kinds, hero.templateId) then
            teams[#kinds % #teams + 1][#kinds // #teams + 1] = hero.index
            append(kinds, hero.templateId)
        end
    end
    sign_up(teams)
end

situation("veteran", function() camp_war.own().start = clock.midnight() end)

situation("campwar-soon", "veteran", function() begin_on(-2, 19) end)

situation("campwar-roads", "veteran", function()
    begin_on(2, 18)
    sign_up_with_anybody()
end)

situation("campwar-finals", "veteran", function()
    begin_on(6, 10)
    sign_up_with_anybody()
end)

--- The player did not sign up, and the other two camps are at war.
situation("campwar-watcher", "veteran", function()
    begin_on(2, 18)
    camp_war.own().camps = {4, 3}
end)
