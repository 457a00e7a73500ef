-- The events of 7, 15 and 30 days: tasks whose points open chests.

local EVENTS = {
    {message = RESPONSE_ACTIVE7, request = REQUEST_ACTIVE7, table = "Active7", days = 7},
    {message = RESPONSE_ACTIVE15, request = REQUEST_ACTIVE15, table = "Active15", days = 18},
    {message = RESPONSE_ACTIVE30, request = REQUEST_ACTIVE30, table = "Active30", late_rewards = true},
}
local CLAIM, QUERY = 0, 1

local function target_of(task) return pieces(task.value_and_count)[2] end

--- Marks a task or a chest as claimed, adds its points to every chest and gives its row.
function claim_day_task(event, table_name, id)
    local entry = need(find(event.als, {id = id}), "There is no such task.")
    local task = row(table_name, id)
    need(not entry.hadGetReward, "You have taken this already.")
    need(task.day <= clock.day_of(event.startTime) and entry.num >= target_of(task), "That is not done yet.")
    entry.hadGetReward = true
    for _, other in ipairs(event.als) do
        if row(table_name, other.id).kind == TASK.points then other.num = other.num + task.points end
    end
    return task
end

--- Finishes every task of a list that passes the test, for situations.
function finish_day_tasks(event, table_name, test)
    for _, entry in ipairs(event.als) do
        local task = row(table_name, entry.id)
        if task.kind ~= TASK.points and test(task) then set(entry, {num = target_of(task), param = target_of(task)}) end
    end
end

for _, event in ipairs(EVENTS) do
    message(event.message, function()
        return {startTime = clock.midnight(), endTime = clock.midnight(7), als = tasks_of(event.table)}
    end, {view = function(sent) set(sent, {nowTime = now(), nowDay = clock.day_of(sent.startTime)}) end})

    on(event.request, QUERY, function() send(event.message) end)

    on(event.request, CLAIM, function(request)
        local record = state(event.message)
        if event.days then need_running(record.startTime, record.startTime + event.days * DAY) end
        local task = claim_day_task(record, event.table, request.id)
        -- The last chest changes its reward after 30 days, the tasks a day later.
        local days = (now() - record.startTime) // DAY
        local late = event.late_rewards and (task.kind == TASK.points and days >= 30 and entries(task.reward)[1][1] == REWARD.skin
            or task.kind ~= TASK.points and days > 30)
        result(give(late and task.reward_after_the_event or task.reward))
    end)
end

on_count(function(deed)
    for _, event in ipairs(EVENTS) do count_in(state(event.message).als, event.table, deed) end
end)

on_new_day(function()
    for _, event in ipairs(EVENTS) do send(event.message) end
end)

-- The third day of all three, with two tasks in three done.
situation("diligent", "veteran", function()
    for _, event in ipairs(EVENTS) do
        local record = set(state(event.message), {startTime = clock.midnight(-2), endTime = clock.midnight(5)})
        finish_day_tasks(record, event.table, function(task) return task.id % 3 ~= 0 end)
    end
end)
