-- Gift packs and value packs.

local RECORD, PACKS = 1054, 3004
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

local function start_packs(time)
    local ids = {1, 2, 3}
    for id = 1001, 1024 do append(ids, id) end
    set(state(PACKS), {a = ids, b = map(ids, function() return time end)})
end

situation("packs", "veteran", function() start_packs(now()) end)
situation("packs-over", "veteran", function() start_packs(clock.midnight(-7)) end)
