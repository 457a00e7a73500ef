-- Replies tell what the player did; the features that have tasks listen.

--- What tasks count: the kinds that the task tables use.
TASK = {
    share = 15, stage = 17, tower = 18, recruit = 20, points = 21, level = 28, arena = 33, refine = 34, dungeon = 39,
    heroes = 41, strengthen = 42, appraise = 43, world_boss = 46, shop = 47, quick_battle = 48, explore = 51,
    quiz = 59, blood_war = 62, house = 72, synthesis = 101, own_hero = 102, awaken = 103, grade = 104,
    smelt = 105, skill = 106, extraction = 107, video = 108,
}

local listeners = {}

--- on_count(function(deed) ... end); a deed has `kind`, `amount`, and maybe `reached` and `subject`.
function on_count(listener) append(listeners, listener) end

--- The player did something `amount` times (once without it). `reached` is where that brought him, for what has a
--- standing: a stage, a floor, a level. `subject` is whom it was about, for tasks that name a hero.
function count(kind, amount, reached, subject)
    local deed = {kind = assert(kind, "no such kind of task"), amount = amount or 1, reached = reached, subject = subject}
    for _, listener in ipairs(listeners) do listener(deed) end
end

--- Counts a deed in a list of {id, num, param}, whose table has the columns "kind" and "value and count".
--- "param" holds the standing, and so does "num" where there is one.
function count_in(tasks, table_name, deed)
    for _, task in ipairs(tasks) do
        local task_row = find_row(table_name, task.id)
        if task_row and task_row.kind == deed.kind then
            local subject, target = table.unpack(pieces(task_row.value_and_count))
            if subject == 0 or subject == deed.subject then
                task.num = math.min(target, math.max(task.num, deed.reached or task.num + deed.amount))
                task.param = math.max(task.param, math.min(target, deed.reached or 0))
            end
        end
    end
end

--- Such a list before anything was done: an entry for each row.
function tasks_of(table_name)
    return map(rows(table_name), function(task) return {id = task[0], num = 0, param = 0, hadGetReward = false} end)
end
