-- Daily tasks with their chests, and the newcomers' level rewards.

local POINTS_A_TASK = 10

local function daily_tasks() return map(rows("EveryDayTask"), function(task) return {taskId = task.id, times = 0} end) end

message(1032, {task = {}})
message(1033, function() return {task = daily_tasks()} end)
message(1109, {ids = {}})

on_new_day(function() state(1033).task = daily_tasks() end)

local function terms_of(task)
    local kind, _, target = table.unpack(pieces(row("EveryDayTask", task.taskId).task))
    return kind, target
end

on_count(function(deed)
    for _, task in ipairs(state(1033).task) do
        local kind, target = terms_of(task)
        if kind == deed.kind then task.times = math.min(task.times + deed.amount, target) end
    end
end)

-- A chest is a task that counts points.
on(16, function(request)
    local task = need(find(state(1033).task, {taskId = request.taskId}), "That was claimed already.")
    local kind, target = terms_of(task)
    need(task.times >= target, "That is not done yet.")
    state(1033).task = filter(state(1033).task, function(other) return other ~= task end)
    if kind ~= TASK.points then count(TASK.points, POINTS_A_TASK) end
    result(give(row("EveryDayTask", task.taskId).reward))
end)

on(280, function(request)
    local step = need(find_row("XinShouJingYan", request.id))
    need(role().h >= step.level, "It is too early.")
    need(not contains(state(1109).ids, step.id), "That was claimed already.")
    append(state(1109).ids, step.id)
    result(give(step.reward))
end)

-- Every task is one deed short, and the first chest one task.
situation("tasks-almost-done", function()
    for _, task in ipairs(state(1033).task) do
        local kind, target = terms_of(task)
        task.times = kind == TASK.points and 2 * POINTS_A_TASK or target - 1
    end
end)
