-- Daily tasks with their chests, and the newcomers' level rewards.

local POINTS_A_TASK = 10

local function daily_tasks() return map(rows("EveryDayTask"), function(task) return {taskId = task.id, times = 0} end) end

message(RESPONSE_MAINTASK, {task = {}})
message(RESPONSE_EVERYDAYTASK, function() return {task = daily_tasks()} end)
message(RESPONSE_XINGSHOUJINGYAN, {ids = {}})

on_new_day(function() state(RESPONSE_EVERYDAYTASK).task = daily_tasks() end)

local function terms_of(task)
    local kind, _, target = table.unpack(pieces(row("EveryDayTask", task.taskId).task))
    return kind, target
end

on_count(function(deed)
    for _, task in ipairs(state(RESPONSE_EVERYDAYTASK).task) do
        local kind, target = terms_of(task)
        if kind == deed.kind then task.times = math.min(task.times + deed.amount, target) end
    end
end)

-- A chest is a task that counts points.
on(REQUEST_EVERYDAYTASK, function(request)
    local task = need(find(state(RESPONSE_EVERYDAYTASK).task, {taskId = request.taskId}), "That was claimed already.")
    local kind, target = terms_of(task)
    need(task.times >= target, "That is not done yet.")
    state(RESPONSE_EVERYDAYTASK).task = filter(state(RESPONSE_EVERYDAYTASK).task,
                                               function(other) return other ~= task end)
    if kind ~= TASK.points then count(TASK.points, POINTS_A_TASK) end
    result(give(row("EveryDayTask", task.taskId).reward))
end)

on(REQUEST_XINGSHOUJINGYAN, function(request)
    local step = need(find_row("XinShouJingYan", request.id))
    need(role().h >= step.level, "It is too early.")
    need(not contains(state(RESPONSE_XINGSHOUJINGYAN).ids, step.id), "That was claimed already.")
    append(state(RESPONSE_XINGSHOUJINGYAN).ids, step.id)
    result(give(step.reward))
end)

-- Every task is one deed short, and the first chest one task.
situation("tasks-almost-done", function()
    for _, task in ipairs(state(RESPONSE_EVERYDAYTASK).task) do
        local kind, target = terms_of(task)
        task.times = kind == TASK.points and 2 * POINTS_A_TASK or target - 1
    end
end)
