-- Timed events.

local DAY_TASKS = {[1083] = "Active7", [1082] = "Active15", [1140] = "Active30"}

for number, table_name in pairs(DAY_TASKS) do
    message(number, function()
        return {startTime = clock.midnight(), endTime = clock.midnight(7), als = tasks_of(table_name)}
    end, {view = function(event) set(event, {nowTime = now(), nowDay = clock.day_of(event.startTime)}) end})
end

-- When which event runs: pairs of start and end. "y" and "z" are those of the two-faced boss.
message(1084, zeros("startTime endTime a b c d e f g h i j k l m n o p q r s t u v w x y z"))

message(1094, zeros("canDaTiTimes buyTimes jifen datiNum datiTrueNum totalTime answerStartime startTime endTime", {
    content = "", answer1 = "", answer2 = "", answer3 = "",
    reward1 = false, reward2 = false, reward3 = false, reward4 = false, reward5 = false,
}))

message(1111, {a = 0, e = 0, b = false, c = false, d = false})

message(1128, function() return lists("a b", {startTime = 0, als = tasks_of("ZhounianRenWu")}) end,
        {view = function(words) words.c = words.startTime > 0 and clock.day_of(words.startTime) or 0 end})

message(3001, zeros("a b c d"))
message(3002, zeros("c d", lists("a b")))
message(3003, zeros("c d f", lists("a b e g h")))
message(3005, zeros("a b c d e g", {f = false}))

on(298, 1, function() send(1128) end)

on_count(function(deed)
    for number, table_name in pairs(DAY_TASKS) do count_in(state(number).als, table_name, deed) end
end)

on_new_day(function()
    state(1054).lastQianDao = 0
    for number in pairs(DAY_TASKS) do send(number) end
end)

situation("veteran", function()
    local from, to = clock.midnight(), clock.midnight(7)
    for first, last in ("ab cd ef gh ij kl mn op qr st uv wx"):gmatch("(%a)(%a)") do
        set(state(1084), {[first] = from, [last] = to})
    end
    set(state(1084), {startTime = from, endTime = to})
    set(state(1094), {startTime = from, endTime = to, canDaTiTimes = 10})
    set(state(1054), {b = from, c = to})
    set(state(1111), {c = true, d = true})
    state(1128).startTime = from
    set(state(3001), {a = 5, c = from, d = to})
    set(state(3002), {c = from, d = to})
    set(state(3003), {c = from, d = to})
    set(state(3005), {a = from, b = to, d = 1, f = true})
end)
