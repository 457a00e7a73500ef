-- Awakening: one task at a time, then a new look and better attributes for all copies of a hero.

local NOBODY = -1
local SCROLL = 4300036
local LEAST_GRADE = 3

message(RESPONSE_JUEXING, {id = NOBODY, task = zeros("a b c"), heros = {}})

local function running(template)
    need(state(RESPONSE_JUEXING).id == template, "That awakening has not begun.")
    return state(RESPONSE_JUEXING)
end

local function begin(template)
    set(state(RESPONSE_JUEXING), {id = template, task = unlock_task(row("JueXing", template).task)})
end

local function stop() set(state(RESPONSE_JUEXING), {id = NOBODY, task = zeros("a b c")}) end

local function awaken(template)
    append(state(RESPONSE_JUEXING).heros, template)
    give(reward(REWARD.skin, row("JueXing", template).skin, template))
    for _, hero in ipairs(filter(heroes.all(), function(hero) return hero.templateId == template end)) do
        hero.nowPiFu = row("JueXing", template).skin
    end
    heroes.refresh_all()
    count(TASK.awaken, 1, #state(RESPONSE_JUEXING).heros, template)
end

on(REQUEST_JUEXING, 1, function(request)
    local template = request.heroTemplateId
    need(find_row("JueXing", template) and state(RESPONSE_JUEXING).id == NOBODY
         and not contains(state(RESPONSE_JUEXING).heros, template))
    need(find(heroes.all(), function(hero) return hero.templateId == template and hero.pinjie >= LEAST_GRADE end))
    begin(template)
end)

on(REQUEST_JUEXING, 2, function(request)
    need(unlock_done({running(request.heroTemplateId).task}), "The task is not done yet.")
    stop()
    awaken(request.heroTemplateId)
end)

on(REQUEST_JUEXING, 3, function(request)
    running(request.heroTemplateId)
    stop()
end)

on(REQUEST_JUEXING, 4, function(request)
    local task = running(request.heroTemplateId).task
    need(not unlock_done({task}))
    pay(reward(REWARD.item, 1, SCROLL))
    finish_unlock({task})
end)

on_count(function(deed)
    if state(RESPONSE_JUEXING).id ~= NOBODY then count_unlock({state(RESPONSE_JUEXING).task}, deed) end
end)

local BASICS = {strength = "strength", agility = "agility", wisdom = "wisdom", stamina = "stamina", toughness = "speed"}

on_hero_values(function(hero, add)
    if not contains(state(RESPONSE_JUEXING).heros, hero.templateId) then return end
    local kind, percent = row("Hero", hero.templateId), row("JueXing", hero.templateId).percent
    for attribute, column in pairs(BASICS) do
        local first, per_level = table.unpack(entries(kind[column])[1])
        add(ATTRIBUTE[attribute], (first + per_level * hero.level) * percent // 100)
    end
end)

situation("awakened", "veteran", function() awaken(rows("JueXing")[1].hero) end)

situation("awakening-almost-done", "veteran", function()
    begin(rows("JueXing")[1].hero)
    local task = state(RESPONSE_JUEXING).task
    finish_unlock({task})
    task.b = task.b - 1
end)
