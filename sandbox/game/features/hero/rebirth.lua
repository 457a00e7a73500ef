-- Rebirth: tasks, from the second one on a claimed list of more, the boss, and the road begins anew.

local LEAST_LEVEL = 140
local REWARDS = "3|0|1000#1|0|1000000#5|4300028|3"

--- None for who cannot be reborn again.
local function task_ids(rebirths)
    local stage = find_row("ZhuanShen", rebirths + 1) and row("ZhuanShen", rebirths)
    return stage and map(entries(stage.tasks), function(entry) return entry[1] end) or {}
end

local function begin_stage(rebirth)
    local tasks = map(task_ids(rebirth.zhuanshen), unlock_task)
    return set(rebirth, {id = rebirth.zhuanshen, boss = false, tasks = tasks, lqTasks = {}})
end

-- "id" is the count of rebirths that the tasks are for.
message(RESPONSE_ZHUANSHEN, function() return begin_stage {zhuanshen = 0} end, {settle = function(_, rebirth)
    if rebirth.id ~= rebirth.zhuanshen then begin_stage(rebirth) end
end})

on_count(function(deed)
    count_unlock(state(RESPONSE_ZHUANSHEN).tasks, deed)
    count_unlock(state(RESPONSE_ZHUANSHEN).lqTasks, deed)
end)

local function after_first_tasks()
    local rebirth = state(RESPONSE_ZHUANSHEN)
    need(role().h >= LEAST_LEVEL and find_row("ZhuanShen", rebirth.zhuanshen + 1), "There is no rebirth to be had.")
    need(unlock_done(rebirth.tasks), "The tasks are not done yet.")
    return rebirth
end

local function claim(rebirth) rebirth.lqTasks = map(slice(task_ids(rebirth.zhuanshen - 1), 1, 2), unlock_task) end

on(REQUEST_ZHUANSHEN, 4, function()
    local rebirth = after_first_tasks()
    need(rebirth.zhuanshen > 0 and #rebirth.lqTasks == 0)
    claim(rebirth)
end)

on(REQUEST_ZHUANSHEN, 3, function()
    local rebirth = after_first_tasks()
    need(rebirth.zhuanshen == 0 or #rebirth.lqTasks > 0 and unlock_done(rebirth.lqTasks), "The tasks are not done yet.")
    local boss = heroes.make(row("ZhuanShen", rebirth.zhuanshen).boss, {level = role().h}, rebirth.zhuanshen)
    local fight = battle.fight(battle.player(), battle.side("", {[2] = boss}))
    rebirth.boss = rebirth.boss or fight.won
    battle.send(BATTLE.rebirth, fight, {param = rebirth.zhuanshen})
end)

on(REQUEST_ZHUANSHEN, 2, function()
    local rebirth = after_first_tasks()
    need(rebirth.boss, "The boss is not beaten yet.")
    player.set_rebirths(rebirth.zhuanshen + 1)
    player.set_stage(row("ZhuanShen", rebirth.zhuanshen).start)
    result(give(REWARDS))
end)

-- The steps towards the second rebirth.
situation("rebirth-tasks", "veteran", function()
    player.set_rebirths(1)
    player.set_stage(300)
    begin_stage(state(RESPONSE_ZHUANSHEN))
end)

situation("rebirth-claim", "rebirth-tasks", function() finish_unlock(state(RESPONSE_ZHUANSHEN).tasks) end)

situation("rebirth-boss", "rebirth-claim", function()
    claim(state(RESPONSE_ZHUANSHEN))
    finish_unlock(state(RESPONSE_ZHUANSHEN).lqTasks)
end)

situation("rebirth-ready", "rebirth-boss", function() state(RESPONSE_ZHUANSHEN).boss = true end)
