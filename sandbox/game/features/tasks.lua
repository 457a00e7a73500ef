-- Daily tasks, achievements, titles and the tutorial.

local function daily_tasks() return map(rows("EveryDayTask"), function(task) return {taskId = task.id, times = 0} end) end

message(1032, {task = {}})
message(1033, function() return {task = daily_tasks()} end)
message(1039, {achievement = {}})
message(1085, function() return {als = tasks_of("ChengJiu")} end)
message(1109, {ids = {}})

-- The client notes what it has seen by itself, and would append these lists a second time.
message(1081, lists("openIds guankaIds openBtns"), {changes = function() return {} end})

-- The client appends "als", so only new titles are sent. "a" to "g" are the levels of the plane war's titles.
message(1086, zeros("nowUseId a b c d e f g", {als = {}}), {changes = function(before, after)
    return {set(copy(after), {als = filter(after.als, function(id) return not contains(before.als, id) end)})}
end})

for position, key in ipairs {"a", "b", "c", "d", "e", "f", "g"} do currency(40 + position, 1086, key) end

on_new_day(function() state(1033).task = daily_tasks() end)

on_count(function(deed)
    for _, task in ipairs(state(1033).task) do
        local kind, _, target = table.unpack(pieces(row("EveryDayTask", task.taskId).task))
        if kind == deed.kind then task.times = math.min(task.times + deed.amount, target) end
    end
    count_in(state(1085).als, "ChengJiu", deed)
end)

-- The comic and the opening story report the step that has ended, all later ones the step that comes next.
on(33, function(request)
    local step = request.guideId
    role().j = math.max(role().j, step <= 2 and math.max(step, 1) + 1 or step)
end)

local function note(list, id)
    if not contains(list, id) then append(list, id) end
end

on(246, function(request) note(state(1081).openIds, request.id) end)

on(248, function(request) note(state(1081).openBtns, request.id) end)

local function see_everything()
    set(state(1081), {openIds = map(rows("OpenSystem"), "panel"), openBtns = map(rows("GuideTip"), "id")})
end

situation("settler", see_everything)

situation("veteran", function()
    see_everything()
    set(state(1086), {als = {100001, 100002}, nowUseId = 100001})
end)
