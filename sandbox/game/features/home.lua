-- The home and its street.

local FIELDS = 6
local HOME_TIP, NO_SUCH_NAME = 26, 4

-- "a" is 0 until the player has a plot.
local function bare_home(owner)
    return zeros("a b c e i k n o r s y D E", lists("t u v x z A B C F G H I J K", {
        roleId = owner, d = 1, j = 1, m = 1, p = "", q = "", w = "",
        f = filled(FIELDS, 1), g = filled(FIELDS, ""), h = filled(FIELDS, 0), l = {a = "", b = 0, c = 0, d = 0, e = ""},
    }))
end

message(1116, function() return bare_home(role().b) end, {view = function(home) home.roleName = role().c end})

-- A visit by name. The cast lives in one street.
on(290, 12, function(request)
    local host = cast.find(request.cwName) or refuse_with(HOME_TIP, NO_SUCH_NAME)
    send(set(bare_home(host.id), {pd = 1116, roleName = host.name, a = 1, b = 2, c = host.rank, w = "Wick Row"}))
end)

reward_kind(REWARD.decoration, {give = function(id, amount)
    for _ = 1, amount do append(state(1116).t, id) end
end})

on_new_day(function() set(state(1116), {i = 0, z = {}}) end)

situation("veteran", function() set(state(1116), {a = 1, b = 1, c = 3, d = 12, w = "Lantern Lane"}) end)
