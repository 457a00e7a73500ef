-- The plane war: a month of sign-up, selection and finals between the cast's odd and even ranks.

local ALL, ONE = 1, 2 -- the "operate" of a list of matches
local CHALLENGES, STAGES, MATCHES, LEVEL = 20, 10, 32, 150
local SELECTION_DAY, FINALS_DAY, SIGN_UP_DAY = 15, 20, 26
local FINALIST_SCORE, SCORE_PER_PLACE, MATCH_WITH_BYE = 300, 10, 29
local RANKING_MAIL, COMMON_TITLE = 3, 200001
local FIRST_MATCHES = {32, 26, 20, 15, 10, 5} -- of each evening
local TITLE_LEVELS = {"f", "e", "d", "c", "b", "a"} -- the keys of a faction's titles, from the lowest
local TITLE_MATCHES = {32, 16, 3, 2, 1} -- up to which match each title from the second on is given

local book = betting_book(RESPONSE_WEIMIANZHAN_EMAIL, REQUEST_WEIMIANZHAN_EMAIL)

---- The calendar

local function today() return clock.date().day end

local function in_selection() return today() >= SELECTION_DAY and today() < FINALS_DAY end

local function in_finals() return today() >= FINALS_DAY and today() < SIGN_UP_DAY end

local function first_of_month(time) return (clock.day(time) - clock.date(time).day + 1) * DAY - clock.zone end

-- A war belongs to the month of its finals; months are counted from the year 0.
local function this_month()
    local date = clock.date()
    return date.year * 12 + date.month + (date.day >= SIGN_UP_DAY and 1 or 0)
end

local function progress() return kept("plane war", {month = this_month(), index = 1}) end

local function month_start(index)
    local start = first_of_month(now() + (today() >= SIGN_UP_DAY and 10 * DAY or 0))
    for _ = index + 1, progress().index do start = first_of_month(start - DAY) end
    return start
end

local function times(index, number)
    local evening = #filter(FIRST_MATCHES, function(first) return number <= first end)
    local start = month_start(index) + (FINALS_DAY + evening - 2) * DAY + 20 * HOUR
    return {opens = start - 8 * HOUR, closes = start, settled = start + (FIRST_MATCHES[evening] - number) * 20 * MINUTE}
end

---- The players

local function faction(number) return filter(cast.all(), function(member) return member.rank % 2 == number % 2 end) end

-- Writes the templates, stars and grades of three teams; `names` are the nine keys in that order.
local function write_teams(keys, names, teams)
    for place, name in ipairs(pieces(names, " ")) do
        keys[name] = map(teams[(place - 1) % 3 + 1], ({"templateId", "star", "pinjie"})[(place - 1) // 3 + 1])
    end
    return keys
end

local function write_powers(keys, names, teams)
    for team, name in ipairs(pieces(names, " ")) do keys[name] = sum(teams[team], "zhanli") end
    return keys
end

local OWN_TEAMS = "a b c g h i d e f"

-- Only stars and grade count here: no levels, equipment or rebirths.
local function equalised(hero, slot)
    return heroes.make(hero.templateId, {index = slot, level = LEVEL, star = hero.star, pinjie = hero.pinjie})
end

local function own_teams()
    local war = state(RESPONSE_WEIMIANZHAN_DATA)
    return map({{"a", "g", "d"}, {"b", "h", "e"}, {"c", "i", "f"}}, function(keys)
        return map(war[keys[1]], function(id, slot)
            return equalised({templateId = id, star = war[keys[2]][slot], pinjie = war[keys[3]][slot]}, slot)
        end)
    end)
end

local function register(teams)
    write_powers(write_teams(state(RESPONSE_WEIMIANZHAN_DATA), OWN_TEAMS, teams), "t u v", teams)
end

local function own_entrant()
    return {own = true, rank = 1, id = role().b, name = role().c, portrait = role().a, level = LEVEL, rebirths = player.rebirths()}
end

local cast_teams = {}

local function teams_of(entrant)
    if not entrant then return {{}, {}, {}} end
    if entrant.own then return own_teams() end
    cast_teams[entrant] = cast_teams[entrant] or filled(3, function(team) return map(cast.team(entrant, team), equalised) end)
    return cast_teams[entrant]
end

local function sides_of(entrant)
    return map(teams_of(entrant), function(team)
        return {id = entrant.id, name = entrant.name, level = entrant.level, portrait = entrant.portrait,
                rebirths = entrant.rebirths, heroes = team}
    end)
end

-- Some are made up by the server, and some play on one that no list knows.
local function server_of(entrant) return entrant and ({1, 2, 1, 0, 1, 2, 99})[entrant.rank % 7 + 1] or 0 end

---- The selection

-- From the highest stage down.
local function stage_holders(number) return filled(STAGES, function(place) return faction(number)[place * 2] end) end

local function points_for_win(place) return 20 + 3 * (STAGES - place) end

-- Nobody has beaten the highest stage yet.
local function holder_record(member, place)
    local best = place > 1 and cast.all()[member.rank - 3]
    local keys = {roleId = member.id, m = member.portrait, n = member.name, a1 = server_of(member), b1 = server_of(best),
                  o = best and 3 * points_for_win(place) or 0, p = best and best.portrait or 0, q = best and best.name or ""}
    write_powers(write_teams(keys, OWN_TEAMS, teams_of(member)), "j k l", teams_of(member))
    return write_teams(keys, "r s t x y z u v w", teams_of(best))
end

--- What the rankings of the plane war go by.
function plane_war_score() return state(RESPONSE_WEIMIANZHAN_DATA).l + sum(state(RESPONSE_WEIMIANZHAN_DATA).n) end

---- The finals

-- The better the selection went, the later the player's match; none for who is no finalist.
local function own_match()
    local surplus = state(RESPONSE_WEIMIANZHAN_DATA).l - FINALIST_SCORE
    return surplus >= 0 and math.max(MATCHES - surplus // SCORE_PER_PLACE, 1) or nil
end

local function match_of(index, number)
    need(number >= 1 and number <= MATCHES and index >= 1 and index <= progress().index, "There is no such match.")
    local match = {seed = ("plane war/%d/%d"):format(index, number), players = {}}
    for side = 1, 2 do match.players[side] = seeded("finalists", index, side).some(faction(side))[number] end
    if number == MATCH_WITH_BYE then match.players[2] = false end
    if number == own_match() and index == progress().index then
        match.players[state(RESPONSE_WEIMIANZHAN_DATA).k == 1 and 1 or 2] = own_entrant()
    end
    return set(match, {winner = matches.winner(match.seed, match.players[1], match.players[2]),
                       decided = now() >= times(index, number).settled})
end

local function wins(index, side)
    return sum(filled(MATCHES, function(number)
        local match = match_of(index, number)
        return match.decided and match.winner == side and 1 or 0
    end))
end

local function match_record(number)
    local match = match_of(progress().index, number)
    local keys = set(matches.record(match, match.decided), book.stakes(match))
    for side, entrant in ipairs(match.players) do
        local teams = teams_of(entrant)
        write_teams(keys, (("dw#1 dw#2 dw#3 dws#1 dws#2 dws#3 dwj#1 dwj#2 dwj#3"):gsub("#", side)), teams)
        write_powers(keys, (("zl#1 zl#2 zl#3"):gsub("#", side)), teams)
    end
    return set(keys, {i = number, zc1 = 0, zc2 = 0})
end

local function send_matches(operate, records)
    send {pd = RESPONSE_WEIMIANZHAN_BIWU, operate = operate, day = today(), biwuList = records}
end

local function send_replay(index, number)
    local match = match_of(index, number)
    local first, second = table.unpack(match.players)
    need(match.decided and first and second, "This match was not fought.")
    local fight = battle.series(BATTLE.plane_war_final, sides_of(first), sides_of(second), matches.replay(match.seed, match.winner))
    send(set(fight, {pd = RESPONSE_WEIMIANZHAN_BATTLE, i = 0}))
end

---- The player's state

message(RESPONSE_WEIMIANZHAN_DATA, function()
    local war = zeros("k l p q t u v", lists("o w x", {j = false, s = false, m = CHALLENGES, n = filled(STAGES, 0)}))
    for _, key in ipairs(pieces(OWN_TEAMS, " ")) do war[key] = filled(6, 0) end
    return war
end, {at_login = false, view = function(war)
    set(war, {r = today(), index = progress().index})
    if war.j and (in_selection() or in_finals()) then
        set(war, {w = map(stage_holders(war.k + 1), holder_record), x = map(stage_holders(war.k), holder_record)})
    end
    if war.s and in_finals() then set(war, {p = wins(war.index, 1), q = wins(war.index, 2)}) end
end})

on(REQUEST_WEIMIANZHAN_GETDATA, function() send(RESPONSE_WEIMIANZHAN_DATA) end)

-- `hero_of` finds the hero for an entry of the request's teams.
local function requested_teams(request, hero_of)
    local placed = {}
    return filled(3, function(team)
        need(#request["duiwu" .. team] == 6, "A team has six heroes.")
        return map(request["duiwu" .. team], function(entry)
            local hero = hero_of(entry)
            need(not contains(placed, hero.templateId), "This hero is in another of your teams.")
            append(placed, hero.templateId)
            return hero
        end)
    end)
end

local function sign_up(teams)
    register(teams)
    state(RESPONSE_WEIMIANZHAN_DATA).j = true
end

on(REQUEST_WEIMIANZHAN_BAOMING, function(request)
    need(not in_selection() and not in_finals(), "The sign-up is closed.")
    sign_up(requested_teams(request, heroes.get))
    send(RESPONSE_WEIMIANZHAN_DATA)
end)

on(REQUEST_WEIMIANZHAN_BUZHEN, function(request)
    need(state(RESPONSE_WEIMIANZHAN_DATA).j, "You have not signed up.")
    local registered = {}
    for _, team in ipairs(own_teams()) do
        for _, hero in ipairs(team) do registered[hero.templateId] = hero end
    end
    register(requested_teams(request, function(id) return need(registered[id], "This hero has not signed up.") end))
    send(RESPONSE_WEIMIANZHAN_DATA)
end)

on(REQUEST_WEIMIANZHAN_EVERYDAY, 1, function(request)
    local war = state(RESPONSE_WEIMIANZHAN_DATA)
    need(war.j and in_selection(), "The selection is not open now.")
    need(war.m > 0, "No challenges left for today.")
    local opponent, place = find(stage_holders(war.k + 1), {id = request.enemyId})
    local fight = battle.series(BATTLE.plane_war, sides_of(own_entrant()), sides_of(need(opponent, "He holds no stage.")))
    local score = sum({fight.d, fight.f, fight.h}, function(winner) return winner == 1 and points_for_win(place) or 2 end)
    war.m, war.n[place] = war.m - 1, math.max(war.n[place], score)
    send(set(fight, {pd = RESPONSE_WEIMIANZHAN_BATTLE, i = score}))
end)

on(REQUEST_WEIMIANZHAN_EVERYDAY, 2, function(request)
    local war = state(RESPONSE_WEIMIANZHAN_DATA)
    need(request.id >= 1 and request.id <= math.min(CHALLENGES - war.m, 3) and not contains(war.o, request.id),
         "There is nothing to claim.")
    append(war.o, request.id)
    result(give(rows("WeiMianZhanJiFen")[1]["chest_" .. request.id]), request.operate)
end)

on(REQUEST_WEIMIANZHAN_BIWU, 3, function()
    send_matches(ALL, state(RESPONSE_WEIMIANZHAN_DATA).s and in_finals() and filled(MATCHES, match_record) or {})
end)

on(REQUEST_WEIMIANZHAN_BIWU, 4, function(request) send_matches(ONE, {match_record(request.rank)}) end)

on(REQUEST_WEIMIANZHAN_BIWU, 2, function(request) send_replay(progress().index, request.rank) end)

on(REQUEST_WEIMIANZHAN_BIWU, 1, function(request)
    local match, stakes = match_of(progress().index, request.rank), row("WeiMianZhanYaZhu", request.rank)
    book.place(match, request, set(times(progress().index, request.rank),
                                   {currency = stakes.currency, stakes = {stakes[4], stakes[5], stakes[6]}}))
    flush()
    send_matches(ONE, {match_record(request.rank)})
end)

---- The hall of fame

local function finalist_record(entrant)
    local named = entrant or {id = "", name = "", portrait = 0}
    local keys = {a = named.id, b = named.portrait, c = named.name, p = server_of(entrant)}
    return write_powers(write_teams(keys, "d e f g h i j k l", teams_of(entrant)), "m n o", teams_of(entrant))
end

local function finals_time(index) return times(index, 1).settled end

on(REQUEST_WEIMIANZHAN_LOG, 1, function(request)
    local logs = {}
    for number = 1, MATCHES do
        local match = match_of(request.index, number)
        if match.decided then
            append(logs, {a = number, b = match.players[match.winner].id, c = finalist_record(match.players[1]),
                          d = finalist_record(match.players[2])})
        end
    end
    send {pd = RESPONSE_WEIMIANZHAN_LOG, index = request.index, time = finals_time(request.index),
          a = wins(request.index, 1),
          b = wins(request.index, 2), logs = logs}
end)

on(REQUEST_WEIMIANZHAN_LOG, 2, function(request) send_replay(request.index, request.rank) end)

on(REQUEST_WEIMIANZHAN_LOG, 3, function()
    send {pd = RESPONSE_WEIMIANZHAN_LOGTIME,
          logs = filled(progress().index, function(index) return {a = index, b = finals_time(index)} end)}
end)

---- From day to day

local function reward_rank()
    local score = plane_war_score()
    local rank = 1 + #filter(cast.all(), function(member) return member.level * 3 > score end)
    local band = find(rows("WmzRankReward"), function(band) return rank <= band.to end)
    book.mail("weimian0077^" .. rank, band.reward, RANKING_MAIL)
    progress().rewarded = true
end

-- Everybody who fought gains a level of the common title, a finalist also one of his faction's for his match.
local function award_titles(match)
    give_title(COMMON_TITLE)
    state(RESPONSE_CHENGHAO).g = state(RESPONSE_CHENGHAO).g + 1
    if not match then return end
    local place = 1 + #filter(TITLE_MATCHES, function(last) return match <= last end)
    give_title(COMMON_TITLE + place + (state(RESPONSE_WEIMIANZHAN_DATA).k == 1 and 0 or #TITLE_LEVELS))
    state(RESPONSE_CHENGHAO)[TITLE_LEVELS[place]] = state(RESPONSE_CHENGHAO)[TITLE_LEVELS[place]] + 1
end

--- 0 for a title that is not of the plane war. Each faction has six, which share their levels.
function worn_title_level()
    local titles = state(RESPONSE_CHENGHAO)
    local place = titles.nowUseId - COMMON_TITLE
    if place < 0 or place > 12 then return 0 end
    return place == 0 and titles.g or titles[TITLE_LEVELS[(place - 1) % #TITLE_LEVELS + 1]]
end

on_new_day(function()
    local war, months = state(RESPONSE_WEIMIANZHAN_DATA), this_month() - progress().month
    set(war, {l = plane_war_score(), n = filled(STAGES, 0), m = CHALLENGES, o = {}})
    if war.l > 0 and not progress().rewarded and (months > 0 or in_finals()) then reward_rank() end
    if months > 0 then
        if war.l > 0 then award_titles(own_match()) end
        set(war, {j = false, l = 0})
        set(progress(), {month = this_month(), index = progress().index + months, rewarded = false})
    end
    send(RESPONSE_WEIMIANZHAN_DATA)
end)

---- Situations

situation("veteran", function() set(state(RESPONSE_WEIMIANZHAN_DATA), {s = true, k = 1}) end)

-- The jump is no time that the player has lived through.
local function begin_at(moment)
    clock.set(clock.next(moment))
    kept("calendar").day = clock.day()
    set(progress(), {month = this_month(), index = 4})
end

-- Only sixteen heroes who can be collected are good enough for the three teams.
local LEAST_QUALITY, GUESTS = 5, {81500001, 81000050}

local function own_hero(id) return (find(heroes.all(), {templateId = id})) end

local function sign_up_the_best()
    local best = map(map(filter(heroes.collectable(), function(kind) return kind.quality >= LEAST_QUALITY end), "id"), own_hero)
    for _, id in ipairs(GUESTS) do append(best, own_hero(id)) end
    sign_up(filled(3, function(team) return slice(best, team * 6 - 5, team * 6) end))
end

--- The sign-up of the fourth war. Only a build in review has a way into it.
situation("planewar", "veteran+review", function()
    begin_at {day = 10, hour = 10}
    for _, id in ipairs(GUESTS) do heroes.add(id, {level = LEVEL, star = 5, pinjie = 4}) end
    award_titles(MATCHES)
end)

situation("planewar-selection", "planewar", function()
    begin_at {day = 16, hour = 10}
    sign_up_the_best()
end)

--- The first evening's bets are open, and the player is a finalist of the second.
situation("planewar-finals", "planewar-selection", function()
    begin_at {day = FINALS_DAY, hour = 13}
    state(RESPONSE_WEIMIANZHAN_DATA).l = FINALIST_SCORE + 8 * SCORE_PER_PLACE
    reward_rank()
end)

-- These two are added to one of the above: "planewar+duskshore".
situation("duskshore", function() state(RESPONSE_WEIMIANZHAN_DATA).k = 2 end)

situation("first-war", function() progress().index = 1 end)
