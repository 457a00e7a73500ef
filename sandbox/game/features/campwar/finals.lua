-- The camp war's finals: the n-th of one camp meets the n-th of the other, and everybody may bet.

local MATCHES, DRAWN_ON_DAY = 41, 5
local FIRST_MATCHES = {41, 24, 5} -- of each evening
local ALL, ONE = 1, 2 -- the "operate" of RESPONSE_ZHENYINGZHAN_BIWU

local book = betting_book(RESPONSE_ZHENYINGZHAN_EMAIL, REQUEST_ZHENYINGZHAN_EMAIL)

on_login(function() send(RESPONSE_ZHENYINGZHAN_EMAIL) end)

local function times(rank)
    local evening = #filter(FIRST_MATCHES, function(first) return rank <= first end)
    local day = DRAWN_ON_DAY + evening
    local fought = camp_war.moment(day, 20, (FIRST_MATCHES[evening] - rank) * 5)
    return {day = day, opens = camp_war.moment(day, 0), closes = camp_war.moment(day, 19, 30), fought = fought, settled = fought}
end

-- The cast is too small for the matches beyond the last seat: the weakest fight a second time.
local function drawn()
    if camp_war.day() < DRAWN_ON_DAY then return {} end
    local standings = camp_war.standings()
    return filled(MATCHES, function(rank)
        local again = math.max(rank - camp_war.SEATS, 0)
        local players = {standings[1][rank - 2 * again], standings[2][rank - 2 * again - (again > 0 and 1 or 0)]}
        local seed = "camp " .. camp_war.own().start .. "/" .. rank
        return {rank = rank, seed = seed, players = players, winner = matches.winner(seed, players[1], players[2])}
    end)
end

local function is_decided(match) return now() >= times(match.rank).fought end

--- Of both camps.
function camp_war.finals_points()
    local points = {0, 0}
    for _, match in ipairs(filter(drawn(), is_decided)) do
        points[match.winner] = points[match.winner] + rows("ZhenYinZhanJiFen")[1].final
    end
    return points
end

local function record(match)
    local keys = set(matches.record(match, is_decided(match)), book.stakes(match))
    for number, entrant in ipairs(match.players) do
        for team, side in ipairs(camp_war.sides(entrant)) do
            keys["dw" .. number .. team] = map(side.heroes, function(hero) return hero and hero.templateId or 0 end)
            keys["zl" .. number .. team] = sum(side.heroes, function(hero) return hero and hero.zhanli or 0 end)
        end
        set(keys, {["zc" .. number] = 0, ["jx" .. number] = {}, ["zhuanshen" .. number] = entrant.rebirths})
    end
    return set(keys, {i = match.rank})
end

local function send_matches(operate, list)
    send {pd = RESPONSE_ZHENYINGZHAN_BIWU, operate = operate, day = camp_war.day(), biwuList = map(list, record)}
end

local function match_of(request) return need(drawn()[request.rank], "There is no such match.") end

on(REQUEST_ZHENYINGZHAN_BIWU, 3, function() send_matches(ALL, drawn()) end)

on_new_day(function(passed)
    if now() < camp_war.ends() then send_matches(ALL, drawn()) end
    for _, match in ipairs(drawn()) do
        if match.players[1].own and camp_war.fought_through(times(match.rank).day, passed) then
            camp_war.mail_coins("final", match.winner == 1)
        end
    end
end)

on(REQUEST_ZHENYINGZHAN_BIWU, 4, function(request)
    local match = match_of(request)
    send_matches(ONE, {match})
    if is_decided(match) then send(RESPONSE_ZHENYINGZHAN) end
end)

on(REQUEST_ZHENYINGZHAN_BIWU, 2, function(request)
    local match = match_of(request)
    need(is_decided(match), "This match was not fought.")
    camp_war.own().watched = camp_war.own().watched + 1
    send(RESPONSE_ZHENYINGZHEN_TASK)
    camp_war.send_fight(match)
end)

on(REQUEST_ZHENYINGZHAN_BIWU, 1, function(request)
    local match = match_of(request)
    local stakes = row("ZhenYinZhanYaZhu", match.rank)
    book.place(match, request, set(times(match.rank), {currency = stakes.currency, stakes = {stakes[4], stakes[5], stakes[6]}}))
    camp_war.own().bets = camp_war.own().bets + 1
    send(RESPONSE_ZHENYINGZHEN_TASK)
    flush()
    send_matches(ONE, {match})
end)
