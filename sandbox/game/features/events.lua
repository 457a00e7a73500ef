-- Timed events: when they run, and the sign-ins. The larger ones have their files in events/.

-- When which event runs: pairs of start and end. "y" and "z" are those of the two-faced boss.
message(RESPONSE_ACTIVEXUEJING, zeros("startTime endTime a b c d e f g h i j k l m n o p q r s t u v w x y z"))

--- Whether the clock stands within a window.
function running(from, to) return from <= now() and now() < to end

--- Refuses the request outside of the window.
function need_running(from, to) need(running(from, to), "The event is not running.") end

on(REQUEST_ZHOUQIANDAO, function()
    local record = state(RESPONSE_CHONGZHI)
    need(record.lastQianDao == 0, "You have signed in today.")
    local day = need(find_row("ZhouQianDao", record.lastQianDaoDay + 1), "You have signed in on all days.")
    set(record, {lastQianDao = 1, lastQianDaoDay = day.day})
    result(give(day.reward))
end)

-- The sign-in of returning players.
local FIGHTS_A_DAY = 20
local FIGHTS = {TASK.stage, TASK.tower, TASK.arena, TASK.dungeon, TASK.world_boss, TASK.quick_battle}

message(RESPONSE_LAOQU_REWARD, {a = 0, e = 0, b = false, c = false, d = false})

on(REQUEST_LAOQU_REWARD, function()
    local record = state(RESPONSE_LAOQU_REWARD)
    need(record.c and not record.b and record.e >= FIGHTS_A_DAY, "There is nothing to claim.")
    local day = need(find_row("LaoQuReward", record.a + 1), "There is nothing to claim.")
    set(record, {a = day.day, b = true})
    result(give(day.reward))
end)

on_count(function(deed)
    local record = state(RESPONSE_LAOQU_REWARD)
    if record.c and contains(FIGHTS, deed.kind) then record.e = math.min(record.e + 1, FIGHTS_A_DAY) end
end)

on_new_day(function()
    state(RESPONSE_CHONGZHI).lastQianDao = 0
    set(state(RESPONSE_LAOQU_REWARD), {b = false, e = 0})
end)

situation("veteran", function()
    local from, to = clock.midnight(), clock.midnight(7)
    for first, last in ("ab cd ef gh ij kl mn op qr st uv wx"):gmatch("(%a)(%a)") do
        set(state(RESPONSE_ACTIVEXUEJING), {[first] = from, [last] = to})
    end
    set(state(RESPONSE_ACTIVEXUEJING), {startTime = from, endTime = to})
    set(state(RESPONSE_LAOQU_REWARD), {c = true, d = true})
end)

-- A returning player who has fought enough for his fourth gift.
situation("returning", "veteran", function() set(state(RESPONSE_LAOQU_REWARD), {a = 3, e = FIGHTS_A_DAY}) end)
