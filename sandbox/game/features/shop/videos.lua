-- Rewarded videos, the voucher boxes, and the free boxes among the value packs.

local VIDEOS, REQUEST = RESPONSE_GUANGGAO, REQUEST_GUANGGAO
local USE_VOUCHER, WATCHED, SMALL_BOX, LARGE_BOX, FREE_BOX, MILESTONE = 1, 2, 3, 4, 5, 6
local VOUCHER, DAILY_VIEWS, ROUND = 4300038, 5, 150

local FOR_A_VIEW = "3|0|50#32|0|100#18|0|200"
local IN_A_BOX = {"3|0|100", "32|0|500", "18|0|500", "34|0|100", "5|4300026|1", "25|0|1", "29|0|500", "26|0|500"}
local FREE_BOXES = {"18|0|100#32|0|100", "5|4300038|1#32|0|500", "25|0|5#32|0|1000"}
local MILESTONES = {
    [15] = "18|0|10000", [30] = "32|0|5000", [50] = "5|4300027|1", [75] = "34|0|5000", [100] = "32|0|8000",
    [125] = "5|4300026|10", [ROUND] = "19|0|100#25|0|10#5|4300026|10#32|0|5000",
}
local FIRST_PRIZE, LATER_PRIZE = "8|80600011|1", "5|4300039|1"

on(REQUEST, {USE_VOUCHER, WATCHED}, function(request)
    local videos = state(VIDEOS)
    need(videos.a < DAILY_VIEWS, "That was all for today.")
    if request.operate == USE_VOUCHER then pay(reward(REWARD.item, 1, VOUCHER)) end
    videos.a, videos.b = videos.a + 1, videos.b + 1
    count(TASK.video)
    result(give(FOR_A_VIEW), request.operate)
end)

on(REQUEST, {SMALL_BOX, LARGE_BOX}, function(request)
    local draws, drawn = request.operate == SMALL_BOX and 10 or 100, {}
    pay(reward(REWARD.item, draws, VOUCHER))
    for _ = 1, draws do append(drawn, chance.pick(IN_A_BOX)) end
    result(give(table.concat(drawn, "#")), request.operate)
end)

on(REQUEST, FREE_BOX, function(request)
    local claimed = state(VIDEOS).c
    need(FREE_BOXES[request.id] and not contains(claimed, request.id), "There is nothing to claim.")
    append(claimed, request.id)
    result(give(FREE_BOXES[request.id]), FREE_BOX)
end)

local function all_claimed(videos)
    for views in pairs(MILESTONES) do
        if not contains(videos.d, views) then return false end
    end
    return true
end

on(REQUEST, MILESTONE, function(request)
    local videos, rewards = state(VIDEOS), need(MILESTONES[request.id], "There is no such reward.")
    need(videos.b - videos.e * ROUND >= request.id and not contains(videos.d, request.id), "There is nothing to claim.")
    if request.id == ROUND then rewards = (videos.e == 0 and FIRST_PRIZE or LATER_PRIZE) .. "#" .. rewards end
    append(videos.d, request.id)
    if all_claimed(videos) then set(videos, {d = {}, e = videos.e + 1}) end
    result(give(rewards), MILESTONE)
end)

on_new_day(function(passed)
    local renewed = {true, passed.week, passed.month}
    state(VIDEOS).c = filter(state(VIDEOS).c, function(period) return not renewed[period] end)
end)

situation("film-buff", "veteran", function()
    set(state(VIDEOS), {b = ROUND - 1, d = {15, 30, 50, 75, 100, 125}})
    give(reward(REWARD.item, 120, VOUCHER))
end)
