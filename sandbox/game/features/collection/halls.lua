-- The collection halls. Who sits in one strengthens all heroes.

local SEATS = {"c", "d", "e", "f", "g", "h"}
local ADVANCED_REBIRTHS = 7

message(RESPONSE_HERO_TUJIAN, function()
    return {tujians = map(rows("HeroTuJian"), function(hall) return zeros("c d e f g h", {a = hall.id, b = 6}) end)}
end, merged("tujians", "a"))

local function seat_of(request)
    return need(find(state(RESPONSE_HERO_TUJIAN).tujians, {a = request.id})), need(SEATS[request.caoId])
end

on(REQUEST_HERO_TUJIAN, 2, function(request)
    local hall, seat = seat_of(request)
    local kind, hero = row("HeroTuJian", hall.a), heroes.get(request.heroIndex)
    need(kind.advanced == 0 or player.rebirths() >= ADVANCED_REBIRTHS)
    need(hall[seat] == 0 and hero.templateId == kind["hero_" .. request.caoId], "That is not this hero's seat.")
    need(not contains(heroes.formation(), hero.index) and not hero_is_away(hero.index), "That hero is busy.")
    heroes.leave_formations(hero.index)
    hall[seat] = hero.index
    heroes.refresh_all()
    order(RESPONSE_HERO_TUJIAN, RESPONSE_ROLE_HERO_INFO)
end)

on(REQUEST_HERO_TUJIAN, 3, function(request)
    local hall, seat = seat_of(request)
    need(hall[seat] == request.heroIndex)
    hall[seat] = 0
    heroes.refresh_all()
    order(RESPONSE_HERO_TUJIAN, RESPONSE_ROLE_HERO_INFO)
end)

local function add_hall(hall, add)
    local kind = row("HeroTuJian", hall.a)
    local taken = map(SEATS, function(seat, place) return hall[seat] ~= 0 and place or nil end)
    local percent = 100
    for seats = 2, #taken, 2 do percent = percent + kind["with_" .. seats] end
    for _, place in ipairs(taken) do
        for _, bonus in ipairs(entries(kind["seat_" .. place])) do add(bonus[1], bonus[2] * percent // 100) end
    end
end

on_hero_values(function(_, add)
    for _, hall in ipairs(state(RESPONSE_HERO_TUJIAN).tujians) do
        if hall.c + hall.d + hall.e + hall.f + hall.g + hall.h > 0 then add_hall(hall, add) end
    end
end)
