-- The camp war.

local ALL = 1 -- the "operate" of a message that replaces what the client has
local DAYS = 9

local function day_of(war) return war.n > 0 and math.min(clock.day_of(war.n), DAYS) or 0 end

message(1119, {operate = ALL, rmb = 0, emails = {}})

-- "n" and "o" start and end, "p" and "q" the two camps, "b1" the player's.
message(1121, zeros("c1 d1 e1 f1 g1 h1 i1 a b c d e f g h i j k l m n o u v", lists("s t", {a1 = false, b1 = -1, p = 0, q = 1})),
        {at_login = false, view = function(war) war.r = day_of(war) end})

message(1122, function()
    local teams = zeros("d e f")
    for key in ("abcghi"):gmatch(".") do teams[key] = filled(6, 0) end
    return teams
end)

message(1123, function()
    return {als = map(rows("ZhenYinZhanTask"), function(task) return {a = task.id, b = 0, c = 0, d = false} end)}
end)

on(293, 5, function() send(1121) end)

on(293, 3, function() send {pd = 1120, operate = ALL, day = day_of(state(1121)), biwuList = {}} end)

on_new_day(function() send(1121) end)

situation("veteran", function() set(state(1121), {n = clock.midnight(), o = clock.midnight(DAYS)}) end)
