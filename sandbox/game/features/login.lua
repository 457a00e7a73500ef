-- The role's name, portrait and region.

message(1104, {name1 = "", name2 = ""})

-- What the update server tells before any login.
web_text("maintenance", "config.txt", "1\r\nThe servers are being worked on.\r\nThey open again at noon.\r\n\r\n" ..
                                      "服务器正在维护，\r\n中午重新开放。")
web_text("outdated", "packageVersion.txt", "2")

local function rename(name, price)
    local accepted = name ~= "" and not cast.find(name) and can_pay(price)
    if accepted then
        pay(price)
        role().c = name
    end
    send {pd = 1002, ok = accepted, roleName = name, templateId = role().a}
end

-- The first name is free.
on(1, function(request) rename(request.userName, "") end)

on(251, function(request) rename(request.roleName, reward(REWARD.diamonds, 100)) end)

on(245, function(request)
    need(find(heroes.all(), {templateId = request.templateId}), "You do not have this hero.")
    role().a = request.templateId
    send(1001)
end)

on(275, function(request) send(1104, set(state(1104), {name1 = request.name1, name2 = request.name2})) end)

-- The identity check. Name and number are not kept.
on(283, function() send(1001, {year = 30}) end)

-- Gift codes: none is known.
on(30, function() tell(15, 0) end)

-- The first share of the game is rewarded. Players with a publisher's account find no sharing among the day's tasks, so
-- there it must not be done either: nobody could claim it.
on(35, 17, function()
    need(not state(1054).share, "That was claimed already.")
    state(1054).share = true
    if not role().platUserName:match("^harnothopenid_") then count(TASK.share) end
    result(give(reward(REWARD.diamonds, 100)))
end)
