-- The plane war.

local ALL = 1 -- the "operate" of a message that replaces what the client has

message(1132, {operate = ALL, rmb = 0, emails = {}}, {at_login = false})

message(1134, function()
    local war = zeros("k l p q t u v", lists("n o w x", {j = false, s = false, m = 20, index = 1}))
    for key in ("abcdefghi"):gmatch(".") do war[key] = filled(6, 0) end
    return war
end, {at_login = false, view = function(war) war.r = clock.date().day end})

on(303, function() send(1134) end)

on(301, 3, function() send {pd = 1133, operate = ALL, day = clock.date().day, biwuList = {}} end)

on(300, 4, function() send(1132) end)

on_new_day(function() send(1134) end)

situation("veteran", function() set(state(1134), {s = true, k = 1}) end)
