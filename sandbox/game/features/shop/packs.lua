-- Gift packs and value packs.

local RECORD, PACKS = RESPONSE_CHONGZHI, RESPONSE_CHUFALIBAO
local FIRST_EVENT_TRIGGER = 21
local DAILY_SET = 20000
-- By the hundreds of a value pack's id: the record's list of its period.
local PERIODS = {[200] = "d", [201] = "weekPayIds", [202] = "g"}

on_payment(function(product)
    local record, pack = state(RECORD), find(rows("ChuFaLiBao"), {product = product.id})
    if not pack then return end
    -- The client counts the purchases of a pack in this list.
    if count_of(record.payIds, product.id) < count_of(record.pays, product.id) then append(record.payIds, product.id) end
    if pieces(pack.trigger)[1] >= FIRST_EVENT_TRIGGER then append(record.f, product.id) end
    return give(pack.contents)
end)

on_payment(function(product)
    local period = PERIODS[product.id // 100]
    if period then append(state(RECORD)[period], product.id) end
    if product.id ~= DAILY_SET then return end
    local singles = filter(rows("ChongZhi"), function(one) return one.id ~= DAILY_SET and PERIODS[one.id // 100] == "d" end)
    return give(table.concat(map(singles, "extra"), "#"))
end)

-- A victory on the road brings up every pack that is due and has not run before, all at once. So these packs wait as if
-- they had run out, and are let go one kind at a time, each a while after the offer before it.
local PAUSE = 20 * 60 * 1000
local ROAD_TRIGGERS = {1, 14, 19, 20}
local STAGE_OF_VIDEOS = 8 -- its victory offers videos

local function last_offer() return kept("last offer", {time = 0}) end

on_count(function(deed)
    if deed.kind ~= TASK.stage or not deed.reached then return end
    local packs, due = state(PACKS), nil
    if deed.reached == STAGE_OF_VIDEOS then last_offer().time = now() end
    for _, pack in ipairs(rows("ChuFaLiBao")) do
        local trigger, stage = table.unpack(pieces(pack.trigger))
        if contains(ROAD_TRIGGERS, trigger) then
            local place = index_of(packs.a, pack.id) or #packs.a + 1
            packs.a[place], packs.b[place] = pack.id, packs.b[place] or 0
            local waits = packs.b[place] == 0 and stage <= deed.reached
            if waits and (not due or stage < due.stage) then due = {trigger = pack.trigger, stage = stage} end
        end
    end
    if not due or now() - last_offer().time < PAUSE then return end
    for _, pack in ipairs(filter(rows("ChuFaLiBao"), {trigger = due.trigger})) do
        local place = index_of(packs.a, pack.id)
        table.remove(packs.a, place)
        table.remove(packs.b, place)
    end
end)

-- The client tells that a pack's occasion has come; it runs from now on.
on(REQUEST_CHUFALIBAO, function(request)
    local packs = state(PACKS)
    local place = index_of(packs.a, request.id) or #packs.a + 1
    packs.a[place], packs.b[place] = request.id, now()
    last_offer().time = now()
end)

local function start_packs(time)
    local ids = {1, 2, 3}
    for id = 1001, 1024 do append(ids, id) end
    set(state(PACKS), {a = ids, b = map(ids, function() return time end)})
end

situation("packs", "veteran", function() start_packs(now()) end)
situation("packs-over", "veteran", function() start_packs(clock.midnight(-7)) end)
