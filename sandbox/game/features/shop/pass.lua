-- The battle pass: tasks bring points, points reach levels. A round lasts 30 days, of which the first 20 count.

local PASS, TABLE = RESPONSE_ZHANLING, "ActiveZhanLing"
local PRODUCT, ROUND_DAYS, ACTIVE_DAYS = 102, 30, 20
local NOTHING, FREE_PART, EVERYTHING = 0, 1, 2

local function day_of_round() return (clock.day_of(state(PASS).startTime) - 1) % ROUND_DAYS + 1 end

local function add_up_points(entries)
    local points = 0
    for _, entry in ipairs(entries) do
        local task = row(TABLE, entry.id)
        if task.kind ~= TASK.points and entry.num >= pieces(task.value_and_count)[2] then points = points + task.points end
    end
    for _, entry in ipairs(entries) do
        if row(TABLE, entry.id).kind == TASK.points then entry.num = points end
    end
end

on_count(function(deed)
    if deed.kind == TASK.points or not find(rows(TABLE), {kind = deed.kind}) or day_of_round() > ACTIVE_DAYS then return end
    count_in(state(PASS).als, TABLE, deed)
    add_up_points(state(PASS).als)
end)

on_payment(function(product)
    if product.id == PRODUCT then state(PASS).pay = true end
end)

on(REQUEST_ZHANLING, function(request)
    local pass = state(PASS)
    local entry = need(find(pass.als, {id = request.id}), "There is no such level.")
    local level, claimable = row(TABLE, entry.id), pass.pay and EVERYTHING or FREE_PART
    need(level.kind == TASK.points and entry.num >= pieces(level.value_and_count)[2], "You have not come so far yet.")
    need(entry.lqNum < claimable, "You have claimed that already.")

    local rewards = {}
    if entry.lqNum == NOTHING then append(rewards, level.reward) end
    if pass.pay then append(rewards, level.paid_rewards) end
    entry.lqNum = claimable
    result(give(table.concat(rewards, "#")))
end)

on_new_day(function()
    local pass = state(PASS)
    local rounds = (clock.day_of(pass.startTime) - 1) // ROUND_DAYS
    if rounds < 1 then return end
    set(pass, {startTime = pass.startTime + rounds * ROUND_DAYS * 86400 * 1000, pay = false})
    for _, entry in ipairs(pass.als) do set(entry, {num = 0, param = 0, lqNum = NOTHING}) end
end)

situation("pass-over", "veteran", function() state(PASS).startTime = clock.midnight(-ACTIVE_DAYS) end)
