-- The fields, the pet and the monument.

local DRAWN = math.maxinteger   -- the end time of a crop that is not planted yet
local GROWING = 12 * HOUR
local DAILY_REFRESHES = 100
local DEW = 4200001
local SEEDS = {[4200003] = REWARD.diamonds, [4200004] = REWARD.bond, [4200005] = REWARD.artifact_shards, [4200006] = REWARD.crystals}
local PET_GEAR = {[36] = true, [37] = true}
local BLOWS = 5   -- beat a summoned figure

local function possible(odds) return filter(entries(odds), function(entry) return entry[4] > 0 end) end

local function draw(odds)
    local entry = chance.weighted(possible(odds), 4)
    return reward(PET_GEAR[entry[1]] and REWARD.equipment or entry[1], entry[3], entry[2])
end

---- Fields

--- The place of the request's field in the lists, and the row of its level.
local function field_of(request)
    need(request.param >= 0 and request.param < home.level_row(home.HOUSE).farm_heroes, "This field is locked.")
    return request.param + 1, home.level_row(home.FARM, request.param)
end

local function is_planted(ends) return ends ~= 0 and ends ~= DRAWN end

local function set_crop(place, crop)
    local own = state(RESPONSE_JIAYUAN)
    need(not is_planted(own.h[place]), "Something grows here.")
    own.g[place], own.h[place] = crop, DRAWN
end

on(REQUEST_JIAYUAN, 2, function(request)
    local own, place, level = state(RESPONSE_JIAYUAN), field_of(request)
    if request.index == 1 then
        need(own.h[place] == DRAWN, "Turn the soil first.")
        own.h[place] = now() + GROWING
        return
    end
    need(own.i < DAILY_REFRESHES, "The soil needs a rest.")
    pay(reward(REWARD.gold, level.gold_for_a_new_crop))
    set_crop(place, draw(level.reward))
    own.i = own.i + 1
end)

home.item_uses[home.FARM] = function(request)
    local own, place, level = state(RESPONSE_JIAYUAN), field_of(request)
    if request.index == DEW then
        need(is_planted(own.h[place]) and own.h[place] > now(), "Nothing is growing here.")
        own.h[place] = now()
    else
        local crop = need(find(possible(level.reward), {need(SEEDS[request.index])}), "That does not grow here.")
        set_crop(place, reward(crop[1], crop[3]))
    end
end

local function harvest(places, operate)
    local own, crops, exp = state(RESPONSE_JIAYUAN), {}, 0
    for _, place in ipairs(places) do
        if is_planted(own.h[place]) and own.h[place] <= now() then
            local waited = math.min(now() - own.h[place], GROWING) / GROWING
            local factor = home.factor(filter(home.workers(home.FARM), {b = place - 1}), row("jiayuannongtian", 1))
            append(crops, scaled(own.g[place], factor * (1 + waited)))
            exp = exp + home.level_row(home.FARM, place - 1).harvest_experience
            own.g[place], own.h[place] = "", 0
        end
    end
    need(#crops > 0, "Nothing is ripe.")
    home.reward(table.concat(crops, "#"), exp, operate)
end

on(REQUEST_JIAYUAN, 3, function(request) harvest({(field_of(request))}, 3) end)
on(REQUEST_JIAYUAN, 18, function() harvest(map(state(RESPONSE_JIAYUAN).h, function(_, place) return place end), 18) end)

---- The pet

local function feed(portions)
    local own, level = state(RESPONSE_JIAYUAN), home.level_row(home.PET)
    need(own.o == 0 and own.s <= now(), "It has eaten today.")
    set(own, {o = 1, n = own.n + portions * level.feeding_experience, s = now() + level.outing_seconds * SECOND})
    if own.n >= level.experience and own.m < 50 then set(own, {m = own.m + 1, n = own.n - level.experience}) end
end

on(REQUEST_JIAYUAN, 7, function() feed(1) end)
home.item_uses[home.PET] = function() feed(2) end

on(REQUEST_JIAYUAN, 8, function()
    local own, level = state(RESPONSE_JIAYUAN), home.level_row(home.PET)
    need(own.s ~= 0 and own.s < now(), "It is not back yet.")
    own.s, own.p = 0, scaled(draw(level.outing), home.factor(home.workers(home.PET), level))
    home.log(home.LOG.pet_found, own.p)
    result(give(own.p), 8)
end)

on(REQUEST_JIAYUAN, 9, function(request)
    local own = state(RESPONSE_JIAYUAN)
    need(request.cwName ~= "")
    if own.r > 0 then pay(reward(REWARD.crystals, home.level_row(home.PET).renaming)) end
    own.q, own.r = request.cwName, own.r + 1
end)

---- The monument

local function guests() return seeded("monument", clock.day()).some(cast.all(), 8) end

local function likeness(member) return {a = member.name, b = member.portrait, c = member.rebirths, d = member.level, e = member.id} end

local function summon()
    need(state(RESPONSE_JIAYUAN).k == 0, "See your present guest off first.")
    set(state(RESPONSE_JIAYUAN), {l = likeness(chance.pick(guests())), k = home.level_row(home.MONUMENT).life, D = 1})
end

on(REQUEST_JIAYUAN, 4, function() send{pd = RESPONSE_JIAYUAN_FEIQIU_ROLE, roles = map(guests(), likeness)} end)

on(REQUEST_JIAYUAN, 5, function()
    need(state(RESPONSE_JIAYUAN).D == 0, "It was called today already.")
    summon()
end)
home.item_uses[home.MONUMENT] = summon

on(REQUEST_JIAYUAN, 6, function()
    local own, level = state(RESPONSE_JIAYUAN), home.level_row(home.MONUMENT)
    if own.k == 0 then return end   -- a tap that was on its way when the figure fell
    own.k = math.max(own.k - level.life // BLOWS, 0)
    result(give(scaled(level.reward, home.factor(home.workers(home.MONUMENT), level) / BLOWS)), 6)
end)

on_new_day(function() set(state(RESPONSE_JIAYUAN), {k = 0, l = home.bare("").l}) end)
