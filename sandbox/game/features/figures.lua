-- The figure hall with its draw, its dungeon and the exchange. The figures themselves (RESPONSE_LAXIANG) are declared
-- with the heroes.

local HALL, DUNGEON = RESPONSE_LAXIANG, RESPONSE_LAXIANG_FUBEN
local TOP_GRADE, TOP_LEVEL, GRADE_LEVELS, EXTRA_GRADE = 15, 200, 20, 6
local DRAW_PRICE, RESET_PRICE, LUCKY_PERCENT, LUCKY_DRAWS, FIGURE_SLOTS = 500, 4000, 10, 3, 8
local OTHER_PRIZES = {"3|0|50", "1|0|50000", "18|0|2000", "30|0|800"}
local ATTEMPTS, ATTEMPT_PRICE, KINDS, LEVELS = 3, "3|0|50", 3, 6
local CHALLENGES, WINS = 1, 2
local FOOD_EXP, BOND_FOR_EXP = {[3] = 15, [4] = 125, [5] = 1000}, 10

local function fresh_tasks() return map(rows("LaXiangRenWu"), function(task) return {taskId = task.id, times = 0} end) end

message(DUNGEON, function()
    return lists("weeks levels difficultys", zeros("buyTime level8 exp8", {
        difficulty = 1, level = 1, canAttackTime = ATTEMPTS, tasks = fresh_tasks(),
    }))
end)

on_new_day(function() set(state(DUNGEON), {canAttackTime = ATTEMPTS, buyTime = 0, tasks = fresh_tasks()}) end)

local function wax(item, amount) return reward(REWARD.item, amount or 1, item) end
local function coins(amount) return reward(REWARD.figure_coins, amount) end
local function kind_of_item(item) return need(find(rows("LaXiang"), {item = item}), "That is no wax.") end

-- Figures

local function figure_of(request, active)
    local figure = need(find(state(HALL).laxiangs, {id = request.id}), "You do not have this figure.")
    need(active == nil or figure.open == active, "That cannot be done with this figure now.")
    return figure, row("LaXiang", request.id)
end

on(REQUEST_LAXIANG, 0, function(request)
    local figure, kind = figure_of(request, false)
    pay(wax(kind.item))
    figure.open = true
    figure.star6 = find(heroes.all(), {templateId = figure.id, star = 6}) ~= nil
end)

on(REQUEST_LAXIANG, 1, function(request)
    local figure, kind = figure_of(request, true)
    need(figure.level < math.min(TOP_LEVEL, GRADE_LEVELS * (figure.jie + 1)), "It cannot rise any further.")
    local cost = find(rows("LaXiangCost", kind.cost), {level = figure.level})
    pay(reward(REWARD.gold, cost.gold) .. "#" .. reward(REWARD.bond, cost.bond_points))
    figure.level = figure.level + 1
    order(HALL)
end)

on(REQUEST_LAXIANG, 2, function(request)
    local figure, kind = figure_of(request, true)
    need(figure.jie < TOP_GRADE, "It cannot rise any further.")
    pay(wax(kind.item))
    figure.progress = figure.progress + 1
    if figure.progress > figure.jie then set(figure, {jie = figure.jie + 1, progress = 0}) end
    figure.jie6 = figure.jie >= EXTRA_GRADE
end)

on(REQUEST_LAXIANG, 7, function(request)
    local figure = figure_of(request)
    figure.suo = not figure.suo
end)

on(REQUEST_LAXIANG, 6, function(request)
    local own = state(DUNGEON)
    for place, item in ipairs(request.items) do
        local exp = (FOOD_EXP[row("item", kind_of_item(item).item).quality] or 0) * request.nums[place]
        pay(wax(item, request.nums[place]) .. "#" .. reward(REWARD.bond, exp * BOND_FOR_EXP))
        own.exp8 = own.exp8 + exp
    end
    while find_row("LaXiangEXup", own.level8 + 1) and own.exp8 >= row("LaXiangEXup", own.level8).experience do
        set(own, {level8 = own.level8 + 1, exp8 = own.exp8 - row("LaXiangEXup", own.level8).experience})
    end
    need(own.level8 <= role().h, "It cannot rise above your own level.")
    send(DUNGEON)
end)

on(REQUEST_LAXIANGDUIHUAN, function(request)
    local source, target = kind_of_item(request.useItemId), kind_of_item(request.targetItemId)
    need(request.num > 0 and row("Hero", source.hero).quality == row("Hero", target.hero).quality, "These do not match.")
    pay(wax(source.item) .. "#" .. coins(source.price), request.num)
    result(give(wax(target.item, request.num)))
end)

-- The draw. A tour decides its luck by kept("figure draw").lucky.

local function deal(stream)
    local prizes = map(stream.some(rows("LaXiang"), FIGURE_SLOTS), function(kind) return wax(kind.item) end)
    for _, prize in ipairs(OTHER_PRIZES) do append(prizes, prize) end
    state(HALL).choujiangs = map(prizes, function(prize, pos)
        local amount = pos > FIGURE_SLOTS and 5 or stream.int(1, 3)
        return {pos = pos, reward = prize, itemNum = amount, maxNum = amount}
    end)
end

on_login(function()
    if #state(HALL).choujiangs == 0 then deal(seeded("figure draw", role().b)) end
end)

local function draw()
    local function is_left(slot) return slot.itemNum > 0 end
    local slot = chance.pick(filter(state(HALL).choujiangs, is_left))
    slot.itemNum = slot.itemNum - 1
    if not find(state(HALL).choujiangs, is_left) then deal(chance) end
    return give(slot.reward), slot.pos
end

on(REQUEST_LAXIANG, 5, function()
    pay(coins(DRAW_PRICE))
    local lucky = kept("figure draw", {}).lucky
    if lucky == nil then lucky = chance.percent(LUCKY_PERCENT) end
    if not lucky then return result(draw()) end
    result(table.concat(filled(LUCKY_DRAWS, function() return (draw()) end), "#"), -1)
end)

on(REQUEST_LAXIANG, 4, function()
    pay(coins(RESET_PRICE))
    deal(chance)
    order(HALL)
end)

-- The dungeon

local function level_of(kind, level) return need(find(rows("LaXiangFuBen", kind), {level = level}), "There is no such level.") end

local function advance_tasks(condition)
    for _, task in ipairs(state(DUNGEON).tasks) do
        local wanted = pieces(row("LaXiangRenWu", task.taskId).condition_and_count)
        if wanted[1] == condition then task.times = math.min(task.times + 1, wanted[2]) end
    end
end

local function spend_attempt()
    local dungeon = state(DUNGEON)
    need(dungeon.canAttackTime > 0, "No attempts are left.")
    dungeon.canAttackTime = dungeon.canAttackTime - 1
    advance_tasks(CHALLENGES)
end

local function note_record(kind, level)
    local dungeon, day = state(DUNGEON), clock.date().wday
    local place = index_of(dungeon.weeks, day) or #dungeon.weeks + 1
    if kind * LEVELS + level <= (dungeon.difficultys[place] or 0) * LEVELS + (dungeon.levels[place] or 0) then return end
    dungeon.weeks[place], dungeon.difficultys[place], dungeon.levels[place] = day, kind, level
end

on(REQUEST_LAXIANG_FUBEN, 1, function()
    local dungeon = state(DUNGEON)
    need(dungeon.buyTime < ATTEMPTS, "You cannot buy more today.")
    pay(ATTEMPT_PRICE)
    set(dungeon, {buyTime = dungeon.buyTime + 1, canAttackTime = dungeon.canAttackTime + 1})
end)

on(REQUEST_LAXIANG_FUBEN, 2, function(request)
    local dungeon, level = state(DUNGEON), level_of(request.difficulty, request.level)
    local ahead = (request.difficulty - dungeon.difficulty) * LEVELS + request.level - dungeon.level
    need(ahead <= 0, "This level is still locked.")
    spend_attempt()
    local fight, rewards = battle.fight(battle.player(), battle.enemies(level)), ""
    if fight.won then
        rewards = give(ahead == 0 and level.first_reward or level.sweep)
        advance_tasks(WINS)
        note_record(request.difficulty, request.level)
        if ahead == 0 then
            set(dungeon, dungeon.level < LEVELS and {level = dungeon.level + 1} or {difficulty = dungeon.difficulty + 1, level = 1})
        end
    end
    battle.send(BATTLE.figure_dungeon, fight, {param = request.level, rewards = rewards})
end)

on(REQUEST_LAXIANG_FUBEN, 3, function(request)
    local tasks = state(DUNGEON).tasks
    local task, kind = need(find(tasks, {taskId = request.taskId}), "That was claimed already."), row("LaXiangRenWu", request.taskId)
    need(task.times >= pieces(kind.condition_and_count)[2], "The task is not done yet.")
    remove(tasks, task)
    result(give(kind.reward), 2)
end)

on(REQUEST_LAXIANG_FUBEN, 4, function()
    local dungeon = state(DUNGEON)
    local place = need(index_of(dungeon.weeks, clock.date().wday), "There is nothing to sweep today.")
    spend_attempt()
    advance_tasks(WINS)
    result(give(level_of(dungeon.difficultys[place], dungeon.levels[place]).sweep), 2)
end)

-- Figures of every state: at the top, half-way, just lit, and waiting.
situation("sculptor", "veteran", function()
    local known = filter(state(HALL).laxiangs, function(figure) return find_row("LaXiang", figure.id) end)
    for place, figure in ipairs(slice(known, 1, #known - 2)) do
        local grade = math.max(0, TOP_GRADE + 1 - place)
        set(figure, {open = true, jie = grade, progress = grade < TOP_GRADE and grade // 2 or 0, jie6 = grade >= EXTRA_GRADE,
                     star6 = place % 2 == 1, level = math.min(TOP_LEVEL, GRADE_LEVELS * grade + 1)})
    end
    set(state(DUNGEON), {difficulty = KINDS - 1, level = 3})
end)
