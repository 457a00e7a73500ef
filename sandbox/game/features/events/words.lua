-- The word event: tasks bring pieces, pieces make words, words buy gifts.

local TABLE = "ZhounianRenWu"
local QUERY, TASKS, COMBINE, EXCHANGE, TAKE_BACK = 1, 2, 3, 4, 5
local PIECE, WORDS, PIECES_A_WORD = 4500005, {4500001, 4500002, 4500003, 4500004}, 100
local GOLD_A_PIECE = 100

message(RESPONSE_JIZI, function() return lists("a b", {startTime = 0, als = tasks_of(TABLE)}) end,
        {view = function(words) words.c = words.startTime > 0 and clock.day_of(words.startTime) or 0 end})

local function is_running() return running(state(RESPONSE_ACTIVEXUEJING).w, state(RESPONSE_ACTIVEXUEJING).x) end
local function need_event() need_running(state(RESPONSE_ACTIVEXUEJING).w, state(RESPONSE_ACTIVEXUEJING).x) end

on(REQUEST_JIZI, QUERY, function() send(RESPONSE_JIZI) end)

on(REQUEST_JIZI, TASKS, function(request)
    if request.id == 0 then return send(RESPONSE_JIZI) end
    need_event()
    result(give(claim_day_task(state(RESPONSE_JIZI), TABLE, request.id).reward), TASKS)
end)

on(REQUEST_JIZI, COMBINE, function()
    need_event()
    pay(reward(REWARD.item, PIECES_A_WORD, PIECE))
    result(give(reward(REWARD.item, 1, chance.pick(WORDS))), COMBINE)
end)

on(REQUEST_JIZI, EXCHANGE, function(request)
    if request.id == 0 then return send(RESPONSE_JIZI) end
    need_event()
    local offer, words = need(find_row("ZhouNianDuiHuan", request.id), "There is no such exchange."),
        state(RESPONSE_JIZI)
    local place = index_of(words.a, offer.id) or #words.a + 1
    words.a[place], words.b[place] = offer.id, (words.b[place] or 0) + 1
    need(words.b[place] <= offer.times, "This exchange is used up.")
    for column = 1, #WORDS do pay(REWARD.item .. "|" .. offer[column]) end
    result(give(offer.reward), EXCHANGE)
end)

on(REQUEST_JIZI, TAKE_BACK, function()
    need(not is_running(), "The event is still running.")
    local function take(item)
        local held = owned(REWARD.item, item)
        pay(reward(REWARD.item, held, item))
        return held
    end
    local worth = take(PIECE) + sum(WORDS, take) * PIECES_A_WORD
    result(give(reward(REWARD.gold, worth * GOLD_A_PIECE)), TAKE_BACK)
end)

on_count(function(deed)
    if is_running() then count_in(state(RESPONSE_JIZI).als, TABLE, deed) end
end)

on_new_day(function()
    if is_running() then send(RESPONSE_JIZI) end
end)

situation("veteran", function() state(RESPONSE_JIZI).startTime = clock.midnight() end)

situation("collector", "veteran", function()
    finish_day_tasks(state(RESPONSE_JIZI), TABLE, function(task) return task.id % 2 == 0 end)
    give(reward(REWARD.item, 250, PIECE))
    for _, word in ipairs(WORDS) do give(reward(REWARD.item, 2, word)) end
end)

situation("words-left", "collector", function()
    set(state(RESPONSE_ACTIVEXUEJING), {w = clock.midnight(-8), x = clock.midnight(-1)})
end)
