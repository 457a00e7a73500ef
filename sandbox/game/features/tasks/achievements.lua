-- Achievements, which pay by themselves, and titles.

local ACHIEVEMENT = 254

message(RESPONSE_ACHIEVEMENT, {achievement = {}})
message(RESPONSE_CHENGJIU, function() return {als = tasks_of("ChengJiu")} end)

-- The client appends "als", so only new titles are sent. "a" to "g" are the levels of the plane war's titles.
message(RESPONSE_CHENGHAO, zeros("nowUseId a b c d e f g", {als = {}}), {changes = function(before, after)
    return {set(copy(after), {als = filter(after.als, function(id) return not contains(before.als, id) end)})}
end})

for position, key in ipairs {"a", "b", "c", "d", "e", "f", "g"} do currency(40 + position, RESPONSE_CHENGHAO, key) end

--- The player gets a title, unless he has it; 0 is none.
function give_title(id)
    if id ~= 0 and not contains(state(RESPONSE_CHENGHAO).als, id) then append(state(RESPONSE_CHENGHAO).als, id) end
end

-- What a situation brings about before the first login counts as paid long ago.
on_count(function(deed)
    count_in(state(RESPONSE_CHENGJIU).als, "ChengJiu", deed)
    for _, entry in ipairs(state(RESPONSE_CHENGJIU).als) do
        local step = row("ChengJiu", entry.id)
        if step.kind == deed.kind and not entry.hadGetReward and entry.num >= pieces(step.value_and_count)[2] then
            entry.hadGetReward = true
            if current().in_world then
                give_title(step.title)
                result(give(step.reward), step.id, ACHIEVEMENT)
            end
        end
    end
end)

on(REQUEST_CHENGHAO, function(request)
    need(request.id == 0 or contains(state(RESPONSE_CHENGHAO).als, request.id), "You do not have that title.")
    state(RESPONSE_CHENGHAO).nowUseId = request.id
    heroes.refresh(heroes.main())
    send(RESPONSE_CHENGHAO)
end)

on_hero_values(function(hero, add)
    local title = hero.isMainRole and find_row("ChengHao", state(RESPONSE_CHENGHAO).nowUseId)
    for _, bonus in ipairs(title and entries(title.attributes) or {}) do
        if bonus[1] ~= 0 then add(bonus[1], bonus[2]) end
    end
end)

situation("veteran", function()
    set(state(RESPONSE_CHENGHAO), {als = {100001, 100002}, nowUseId = 100001})
    heroes.refresh(heroes.main())
end)

-- No popup gets in the way of a test.
situation("welcomed", function()
    for _, entry in ipairs(state(RESPONSE_CHENGJIU).als) do entry.hadGetReward = true end
end)

-- The next call of a hero reaches a step in the middle of its chain; the next appraisal ends one, with a title.
situation("achievements-almost-done", function()
    local done = {[TASK.recruit] = 49, [TASK.appraise] = 1999}
    for _, entry in ipairs(state(RESPONSE_CHENGJIU).als) do
        local step = row("ChengJiu", entry.id)
        if done[step.kind] then
            local target = pieces(step.value_and_count)[2]
            set(entry, {num = math.min(done[step.kind], target), hadGetReward = done[step.kind] >= target})
        end
    end
end)
