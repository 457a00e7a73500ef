-- The tasks that unlock something (table ShenQiTask), in the short form of their messages: "a" id, "b" progress.

local function target_of(task) return pieces(row("ShenQiTask", task.a).target)[2] end

--- A task that has just begun.
function unlock_task(id) return {a = id, b = 0, c = 0} end

--- Counts a deed for a list of them.
function count_unlock(tasks, deed)
    for _, task in ipairs(tasks) do
        if row("ShenQiTask", task.a).type == deed.kind then task.b = math.min(target_of(task), task.b + deed.amount) end
    end
end

function unlock_done(tasks)
    return not find(tasks, function(task) return task.b < target_of(task) end)
end

function finish_unlock(tasks)
    for _, task in ipairs(tasks) do task.b = target_of(task) end
end
