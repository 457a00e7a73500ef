-- Assist heroes: they leave the roster and raise their owner; tasks open their places.

local PLACE, TAKE_OUT = 1, 2
local BEGIN, FINISH, GIVE_UP = 1, 2, 3
local NOBODY, MAIN_ROLE = -1, 80000001
local SS, SSS = 5, 6

message(RESPONSE_ZUZHAN, {id = NOBODY, task = zeros("a b c"), zuzhanHeros = {}}, merged("zuzhanHeros", "a"))

local function record_of(owner)
    need(player.rebirths() >= 3 and find_row("ZhuZhan", owner), "This hero can have no assists.")
    need(owner == MAIN_ROLE or contains(state(RESPONSE_JUEXING).heros, owner), "This hero is not awake yet.")
    local records = state(RESPONSE_ZUZHAN).zuzhanHeros
    if not find(records, {a = owner}) then append(records, {a = owner, b = 0, c = filled(4, 0), d = {}}) end
    local record = find(records, {a = owner})
    if owner == MAIN_ROLE then
        record.b = player.rebirths() >= 4 and 3 or role().h >= 150 and 2 or role().h >= 100 and 1 or 0
    end
    return record
end

local function place(owner, pos, index)
    local record, hero = record_of(owner), heroes.get(index)
    need(record.c[pos] == 0 and pos <= record.b + 1, "That place is not free.")
    need(row("Hero", hero.templateId).quality >= SS and hero.templateId ~= owner, "This hero cannot assist.")
    for _, party in ipairs(state(RESPONSE_TANSUO).als) do remove(party.d, index) end  -- the others explore on
    need(not hero.suo and not hero_is_busy(index), "This hero is busy.")
    append(record.d, heroes.remove(index))
    record.c[pos] = index
    heroes.refresh_all()
end

on(REQUEST_ZUZHAN_HERO, PLACE, function(request) place(request.zuzhanId, request.pos, request.heroIndex) end)

on(REQUEST_ZUZHAN_HERO, TAKE_OUT, function(request)
    local record = record_of(request.zuzhanId)
    local hero = need(record.c[request.pos] == request.heroIndex and find(record.d, {index = request.heroIndex}),
                      "This hero does not assist there.")
    remove(record.d, hero)
    record.c[request.pos] = 0
    append(heroes.all(), hero)
    heroes.refresh_all()
end)

local function begin(owner)
    local pos = record_of(owner).b + 2
    need(state(RESPONSE_ZUZHAN).id == NOBODY and owner ~= MAIN_ROLE, "This task cannot begin.")
    need(pos < 4 or pos == 4 and player.rebirths() >= 4, "No place can be opened.")
    set(state(RESPONSE_ZUZHAN), {id = owner, task = unlock_task(row("ZhuZhan", owner)["task_" .. pos])})
end

local function stop(owner)
    need(state(RESPONSE_ZUZHAN).id == owner, "That task has not begun.")
    set(state(RESPONSE_ZUZHAN), {id = NOBODY, task = zeros("a b c")})
end

on(REQUEST_ZUZHAN_TASK, BEGIN, function(request) begin(request.heroTemplateId) end)

on(REQUEST_ZUZHAN_TASK, GIVE_UP, function(request) stop(request.heroTemplateId) end)

on(REQUEST_ZUZHAN_TASK, FINISH, function(request)
    need(state(RESPONSE_ZUZHAN).id ~= NOBODY and unlock_done({state(RESPONSE_ZUZHAN).task}),
         "The task is not done yet.")
    stop(request.heroTemplateId)
    local record = record_of(request.heroTemplateId)
    record.b = record.b + 1
end)

on_count(function(deed)
    if state(RESPONSE_ZUZHAN).id ~= NOBODY then count_unlock({state(RESPONSE_ZUZHAN).task}, deed) end
end)

on_hero_values(function(hero, add)
    local record = find(state(RESPONSE_ZUZHAN).zuzhanHeros, {a = hero.templateId})
    if not record then return end
    local terms, percents, true_ones = row("ZhuZhan", record.a), {}, 0
    for pos, companion in ipairs(entries(terms.companions)) do
        local assist = find(record.d, {index = record.c[pos]})
        if assist and assist.templateId == companion[1] then
            percents[pos], true_ones = terms.true_companion, true_ones + 1
        elseif assist then
            percents[pos] = row("Hero", assist.templateId).quality == SSS and terms[10] or terms[11]
        end
    end
    local together = true_ones >= 2 and terms["with_" .. true_ones] or true_ones
    for pos, percent in pairs(percents) do
        local kind, amount = table.unpack(pieces(terms["place_" .. pos]))
        add(heroes.share(hero, kind, amount * (percent + together) // 100))
    end
end)

-- The first hero of the table is awake, and spare copies of his four companions wait.
situation("assists", "awakened", function()
    for _, companion in ipairs(entries(rows("ZhuZhan")[1].companions)) do heroes.add(companion[1]) end
end)

situation("assists-third-rebirth", "assists", function()
    player.set_rebirths(3)
    player.set_level(149)
end)

situation("assist-task-almost-done", "assists", function()
    begin(rows("ZhuZhan")[1].hero)
    local task = state(RESPONSE_ZUZHAN).task
    finish_unlock({task})
    task.b = task.b - 1
end)
