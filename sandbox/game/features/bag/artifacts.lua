-- Artifacts: tasks wake them, and then their four slots are raised and engraved.

message(RESPONSE_SHENQI, {shenqis = {}}, merged("shenqis", "a"))

message(RESPONSE_SHENQITASK, {id = -1, tasks = {}})

local function new_artifact(id)
    return {a = id, b = 1, c = ATTRIBUTE.life, d = 1, e = ATTRIBUTE.attack, f = 1, g = ATTRIBUTE.armour, h = 1,
            i = ATTRIBUTE.ward, j = 1, k = 0}
end

message(RESPONSE_MAIN_SHENQI, {nowUseId = 0, shenqis = filled(3, new_artifact)})

local START, ACTIVATE, RAISE, ENGRAVE, GIVE_UP, TAKE_UP, FINISH = 1, 2, 3, 4, 5, 6, 7
local MAIN_ROLE, SCROLL, MAX_SLOT_LEVEL, MAX_LEVEL = 80000001, 4300035, 200, 10
local SLOTS = {{"b", "c"}, {"d", "e"}, {"f", "g"}, {"h", "i"}} -- the keys of level and kind
local KINDS = {"life", "attack", "magic", "armour", "ward", "critical_resistance"}

local function owned_artifact(id)
    if id > 3 then return (find(state(RESPONSE_SHENQI).shenqis, {a = id})) end
    return state(RESPONSE_MAIN_SHENQI).nowUseId > 0 and state(RESPONSE_MAIN_SHENQI).shenqis[id] or nil
end

local function running(request)
    need(state(RESPONSE_SHENQITASK).id == request.heroTemplateId, "These tasks have not begun.")
    return state(RESPONSE_SHENQITASK).tasks
end

local function end_tasks() set(state(RESPONSE_SHENQITASK), {id = -1, tasks = {}}) end

local function slot_of(request)
    return need(owned_artifact(request.sqId), "This relic is asleep."), table.unpack((need(SLOTS[request.pos])))
end

local function start(id)
    local artifact = need(find_row("ShenQiList", id), "There is no such relic.")
    need(state(RESPONSE_SHENQITASK).id == -1 and not owned_artifact(id == MAIN_ROLE and 1 or id),
         "These tasks cannot begin.")
    state(RESPONSE_SHENQITASK).id = id
    for _, task in ipairs(entries(artifact.tasks)) do append(state(RESPONSE_SHENQITASK).tasks, unlock_task(task[1])) end
end

on(REQUEST_SHENQI, START, function(request) start(request.heroTemplateId) end)

on_count(function(deed) count_unlock(state(RESPONSE_SHENQITASK).tasks, deed) end)

on(REQUEST_SHENQI, GIVE_UP, function(request)
    running(request)
    end_tasks()
end)

on(REQUEST_SHENQI, FINISH, function(request)
    need(not unlock_done(running(request)), "The tasks are done.")
    pay(reward(REWARD.item, 1, SCROLL))
    finish_unlock(running(request))
end)

local function wake(id)
    if id == MAIN_ROLE then
        state(RESPONSE_MAIN_SHENQI).nowUseId = 1
    else
        append(state(RESPONSE_SHENQI).shenqis, new_artifact(id))
    end
    heroes.refresh_all()
end

on(REQUEST_SHENQI, ACTIVATE, function(request)
    need(unlock_done(running(request)), "The tasks are not done yet.")
    pay(reward(REWARD.artifact_shards, row("ShenQiList", request.heroTemplateId).shards_to_wake))
    end_tasks()
    wake(request.heroTemplateId)
end)

on(REQUEST_SHENQI, RAISE, function(request)
    local artifact, level = slot_of(request)
    local limit = math.min(MAX_SLOT_LEVEL, heroes.main().level)
    need(request.num > 0 and artifact[level] + request.num <= limit, "It cannot rise so far.")
    local price = row("ShenQiLevel", artifact[level])
    pay(reward(REWARD.artifact_shards, price.shards) .. "#" .. reward(REWARD.bond, price.bond_points), request.num)
    artifact[level] = artifact[level] + request.num
    artifact.k = artifact.k + price.experience * request.num
    while artifact.j < MAX_LEVEL and artifact.k >= row("ShenQiCost", artifact.j).experience do
        artifact.k, artifact.j = artifact.k - row("ShenQiCost", artifact.j).experience, artifact.j + 1
    end
    artifact.k = math.min(artifact.k, row("ShenQiCost", artifact.j).experience)
    heroes.refresh_all()
end)

on(REQUEST_SHENQI, ENGRAVE, function(request)
    local artifact, _, kind = slot_of(request)
    pay(reward(REWARD.artifact_shards, row("ShenQiList", request.sqId).shards_to_engrave))
    artifact[kind] = ATTRIBUTE[chance.pick(filter(KINDS, function(name) return ATTRIBUTE[name] ~= artifact[kind] end))]
    heroes.refresh_all()
end)

on(REQUEST_SHENQI, TAKE_UP, function(request)
    need(request.sqId <= 3 and owned_artifact(request.sqId), "This relic is asleep.")
    state(RESPONSE_MAIN_SHENQI).nowUseId = request.sqId
    heroes.refresh_all()
end)

local function add_set_bonuses(artifact, add)
    for _, bonus in ipairs(rows("ShenQiShuXing", artifact.a)) do
        local needs = entries(bonus.needs)
        local kind, level = table.unpack(needs[1])
        if #filter(SLOTS, function(slot) return artifact[slot[2]] == kind and artifact[slot[1]] >= level end) >= #needs then
            for _, gain in ipairs(entries(bonus.adds)) do add(gain[1], gain[2]) end
        end
    end
end

on_hero_values(function(hero, add)
    local artifact = owned_artifact(hero.isMainRole and state(RESPONSE_MAIN_SHENQI).nowUseId or hero.templateId)
    if not artifact then return end
    add_set_bonuses(artifact, add)
    for _, slot in ipairs(SLOTS) do
        for _, name in ipairs(KINDS) do
            if ATTRIBUTE[name] == artifact[slot[2]] then add(ATTRIBUTE[name], row("ShenQiLevel", artifact[slot[1]])[name]) end
        end
    end
end)

-- The main character's and the first hero's are awake; the second hero's lacks one deed.
situation("relics", "veteran", function()
    wake(MAIN_ROLE)
    wake(rows("ShenQiList")[1].hero)
    start(rows("ShenQiList")[2].hero)
    local tasks = state(RESPONSE_SHENQITASK).tasks
    finish_unlock(tasks)
    tasks[1].b = tasks[1].b - 1
end)
