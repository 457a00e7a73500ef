-- Using items, and refining herbs.

local USE = 2
local PUT_IN, CANCEL, CLAIM = 1, 2, 3
local MAX_UNITS, UNIT_MILLIS, OPEN_MILLIS = 6, 7200 * 1000, 600 * 1000
local EMPTY = {itemId = 0, startTime = 0, num = 0}

on(REQUEST_PACKAGE, USE, function(request)
    local item = need(find_row("item", request.recordId), "There is no such item.")
    need(item.usable == 1 and request.num > 0, "That cannot be used.")
    pay(reward(REWARD.item, request.num, item.id))
    result(give(item.gives, request.num))
end)

message(RESPONSE_LIANZHI, {lianzhis = filled(4, function(id) return zeros("itemId exp startTime num", {id = id}) end)})

local function still_of(request)
    return need(find(state(RESPONSE_LIANZHI).lianzhis, {id = request.id}), "There is no such still.")
end

on(REQUEST_LIANZHI, PUT_IN, function(request)
    local still, herb = still_of(request), find_row("item", request.itemTemlateId)
    need(herb and herb.refines == 1, "That cannot be refined.")
    if still.itemId == 0 then set(still, {itemId = herb.id, startTime = now()}) end
    need(still.itemId == herb.id and now() - still.startTime < OPEN_MILLIS, "That still is in use.")
    need(request.num > 0 and still.num + request.num <= MAX_UNITS, "That does not fit in.")
    pay(reward(REWARD.item, herb.amount * request.num, herb.id))
    still.num = still.num + request.num
    count(TASK.refine, request.num)
end)

on(REQUEST_LIANZHI, CANCEL, function(request) set(still_of(request), EMPTY) end)

on(REQUEST_LIANZHI, CLAIM, function(request)
    local still = still_of(request)
    need(still.itemId > 0 and now() >= still.startTime + still.num * UNIT_MILLIS, "Nothing is ready there.")
    result(give(row("item", still.itemId).gives, still.num))
    set(still, EMPTY)
end)

-- A still that has just begun, one that takes no more, one that is done, and an empty one.
situation("refining", "veteran", function()
    local herb = find(rows("item"), {refines = 1}).id
    for id, age in ipairs {0, OPEN_MILLIS, 2 * UNIT_MILLIS} do
        set(state(RESPONSE_LIANZHI).lianzhis[id], {itemId = herb, num = 2, startTime = now() - age})
    end
end)
