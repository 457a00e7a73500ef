-- The one clock of the sandbox. Times are UTC milliseconds; days and dates are those of the server's zone.

SECOND, MINUTE, HOUR, DAY = 1000, 60000, 3600000, 86400000

clock = {zone = 8 * HOUR}

now = host.now

--- Days since 1970.
function clock.day(time) return ((time or now()) + clock.zone) // DAY end

--- The midnight that began today, or so many days later.
function clock.midnight(days) return (clock.day() + (days or 0)) * DAY - clock.zone end

--- Which day it is of something that began then, counted from 1.
function clock.day_of(start) return clock.day() - clock.day(start) + 1 end

--- year, month, day, hour, min, sec, and wday from 1 for Sunday.
function clock.date(time) return os.date("!*t", ((time or now()) + clock.zone) // SECOND) end

--- The next time that fits: clock.next{wday = 6, hour = 16}, clock.next{day = 20, hour = 13, min = 30}.
function clock.next(wanted)
    for days = 0, 366 do
        local time = clock.midnight(days) + (wanted.hour or 0) * HOUR + (wanted.min or 0) * MINUTE
        local date = clock.date(time)
        if time > now() and date.wday == (wanted.wday or date.wday) and date.day == (wanted.day or date.day) then
            return time
        end
    end
    error("there is no such day", 2)
end

function clock.message() return {pd = RESPONSE_NOTE, a = now(), b = ""} end

--- Everybody who plays is told at once. What became due happens when the running reply or script has ended.
function clock.set(time)
    host.set_clock(time)
    server.broadcast(clock.message())
end

function clock.advance(seconds) clock.set(now() + math.floor(seconds * SECOND)) end

--- To a minute after the next midnight.
function clock.next_day() clock.set(clock.midnight(1) + MINUTE) end

--- on_new_day(function(passed) ... end) runs once when the account meets another day, at a login or in play.
--- `passed` has the number of `days`, and whether a new `week` (from Monday) or `month` has begun.
local begin_day
on_new_day, begin_day = hook("a new day")

local timers, periods = {}, {}

--- Names something that `schedule` can make happen later.
function timer(name, run) timers[name] = run end

--- Runs the named timer with the argument after so many seconds, or at the first login after that.
function schedule(name, seconds, argument)
    assert(timers[name], "there is no timer " .. name)
    append(kept("timers"), {name = name, due = now() + math.floor(seconds * SECOND), argument = argument})
end

--- Runs while the player is in the game, whenever the clock has passed a multiple of the period: once, however far it
--- jumped.
function every(seconds, run) append(periods, {length = seconds * SECOND, run = run}) end

local function pass_days()
    local calendar, today = kept("calendar", {day = clock.day()}), clock.day()
    local last = calendar.day
    if last == today then return end
    calendar.day = today
    local before, date = clock.date(last * DAY), clock.date()
    begin_day {days = math.max(today - last, 1), week = (last + 3) // 7 ~= (today + 3) // 7,
               month = before.month ~= date.month or before.year ~= date.year}
end

--- Lets happen what became due for the account. `since` is when the periods were last looked at; none at a login.
function clock.catch_up(since, time)
    pass_days()
    local waiting = kept("timers")
    for _, entry in ipairs(filter(waiting, function(entry) return entry.due <= time end)) do
        remove(waiting, entry)
        guarded("timer " .. entry.name, timers[entry.name], entry.argument)
    end
    for _, period in ipairs(since and periods or {}) do
        if (since + clock.zone) // period.length ~= (time + clock.zone) // period.length then
            guarded("a timed push", period.run)
        end
    end
end
