-- Exploration. A slot of RESPONSE_TANSUO has its id in "a", the start in "b", the party's power in "c" and its heroes
-- in "d".

local START, COLLECT = 1, 2
local LONGEST, MOST_HEROES = 12 * HOUR, 6
local GATES = {90, 399, 730}
-- One of these for every three hours away, in turn.
local FINDS = {"5|4000001|2", "18|0|20", "5|4000002|1", "10|0|50"}

message(RESPONSE_TANSUO,
        {reward = "", exp = 0, heroIndexs = {},
         als = filled(3, function(id) return {a = id, b = 0, c = 0, d = {}} end)})

local function slot_of(request) return need(state(RESPONSE_TANSUO).als[request.id], "There is no such party.") end

local function is_away(index)
    return find(state(RESPONSE_TANSUO).als, function(slot) return contains(slot.d, index) end)
end

on(REQUEST_TANSUO, START, function(request)
    local slot = slot_of(request)
    need(player.rebirths() > 0 or player.stage() > GATES[slot.a], "This party is locked.")
    need(slot.b == 0 and #request.heroIndexs > 0 and #request.heroIndexs <= MOST_HEROES, "This party cannot set out.")
    for _, index in ipairs(request.heroIndexs) do
        need(not heroes.get(index).isMainRole and not is_away(index), "This hero cannot go.")
        append(slot.d, index)
    end
    set(slot, {b = now(), c = heroes.power(slot.d)})
    count(TASK.explore)
end)

on(REQUEST_TANSUO, COLLECT, function(request)
    send(RESPONSE_TANSUO)
    local slot = slot_of(request)
    need(slot.b > 0 and now() - slot.b >= MINUTE, "Nobody has come far yet.")
    local away, rates = math.min(now() - slot.b, LONGEST), rows("TanSuo")[1]
    local effort = away // MINUTE / 60 * slot.c * reward_factor("o", "p")
    local exp = math.floor(rates.experience * effort)
    for _, index in ipairs(slot.d) do heroes.gain_exp(heroes.get(index), exp) end
    local spoils = reward(REWARD.gold, math.max(rates.gold * effort, 1))
    for find_number = 1, away // (3 * HOUR) do spoils = spoils .. "#" .. FINDS[find_number] end
    -- Only this one sending tells of the reward: any RESPONSE_TANSUO that does opens the popup.
    send(RESPONSE_TANSUO, {reward = give(spoils), exp = exp, heroIndexs = slot.d})
    set(slot, {b = 0, c = 0, d = {}})
end)

-- The parties are away for not quite a minute, for six hours and for twelve.
situation("exploring", "veteran", function()
    local free = filter(heroes.all(), function(hero) return not hero.isMainRole end)
    for id, away in ipairs {59 * SECOND, 6 * HOUR, LONGEST} do
        local party = map(slice(free, id * MOST_HEROES - 5, id * MOST_HEROES), "index")
        set(state(RESPONSE_TANSUO).als[id], {b = now() - away, c = heroes.power(party), d = party})
    end
end)
