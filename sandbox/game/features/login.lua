-- The role's name, portrait and region.

message(RESPONSE_CITYSET, {name1 = "", name2 = ""})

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
    send {pd = RESPONSE_CREATE_ROLE, ok = accepted, roleName = name, templateId = role().a}
end

-- The first name is free.
on(REQUEST_SELECT_ROLE, function(request) rename(request.userName, "") end)

on(REQUEST_CHANGE_ROLENAME, function(request) rename(request.roleName, reward(REWARD.diamonds, 100)) end)

on(REQUEST_CHANGEHEAD, function(request)
    need(find(heroes.all(), {templateId = request.templateId}), "You do not have this hero.")
    role().a = request.templateId
    send(RESPONSE_ROLE_INFO)
end)

on(REQUEST_CITYSET, function(request)
    send(RESPONSE_CITYSET, set(state(RESPONSE_CITYSET), {name1 = request.name1, name2 = request.name2}))
end)

-- The identity check. Name and number are not kept.
on(REQUEST_FCM, function() send(RESPONSE_ROLE_INFO, {year = 30}) end)

-- Gift codes: none is known.
on(REQUEST_JIHUOMA, function() tell(15, 0) end)

-- The first share of the game is rewarded.
on(REQUEST_SHOUCHONG, 17, function()
    need(not state(RESPONSE_CHONGZHI).share, "That was claimed already.")
    state(RESPONSE_CHONGZHI).share = true
    count(TASK.share)
    result(give(reward(REWARD.diamonds, 100)))
end)
