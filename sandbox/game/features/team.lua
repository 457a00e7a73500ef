-- Teams, their tasks and their bosses. The other teams and all team mates are of the cast.

local NO_TEAM, MOST_MEMBERS, MOST_ADMINS, MOST_APPLICATIONS, NAME_PRICE, KEPT_LINES = -1, 30, 2, 3, 100, 50
local TEAM_TIP, NAME_TAKEN, FOUNDED, FULL, LEADER_ONLY, EXPELLED, ACCEPTED, STALE = 21, 1, 2, 6, 8, 9, 13, 14
local TURNED_DOWN, CHOOSY_TEAM, TEAM_CHANNEL = 17, 6, 3
local EVERYBODY, NOBODY = 1, 2 -- who may join, beside 0 for those who are approved
local CAME, SENT_AWAY, LEADS = 1, 3, 4
local OWN_TEAM, LAST_MAP, LEAST_QUALITY, CLASSES = 100, 96, 4, 3
local TEAMS = {{"Night Owls", 8}, {"灯火小队", 30}, {"Wayfarer", 17}, {"Embers", 24}, {"晚风", 5}, {"Moths", 12}, {"Old Oaks", 29}}

-- "a" is -1 without a team.
local function no_team() return zeros("d j k m", lists("f g h i l", {a = NO_TEAM, b = "", c = "", e = ""})) end

message(RESPONSE_GROUP_EVERYDAYTASK, function()
    return zeros("g h i", lists("a b e f", {c = 1, d = row("XiaoDuiBoss", 1).life}))
end)
message(RESPONSE_GROUP_INFO, no_team)

local function team() return state(RESPONSE_GROUP_INFO) end
local function war() return state(RESPONSE_GROUP_EVERYDAYTASK) end

local function log(key, ...)
    append(team()[key], table.concat({...}, "#"))
    if #team()[key] > KEPT_LINES then table.remove(team()[key], 1) end
end

local function mate(rank)
    local member = cast.all()[rank]
    return {a = member.id, b = member.name, c = member.level, d = member.level * 900, e = member.portrait,
            f = member.level * 310, g = 0, h = member.level // 7 + 1, i = member.online, j = member.rebirths,
            k = now() - rank * 97 * MINUTE, l = 10 - rank % 5, m = 0}
end

local function myself()
    local me = role()
    return zeros("f g l m", {a = me.b, b = me.c, c = 1, d = heroes.power(), e = me.a, h = war().c, i = true,
                             j = player.rebirths(), k = now()})
end

-- The tasks ask for classes that the player has, as far as his heroes go.
local function deal_tasks()
    local dice = seeded("team tasks", clock.day())
    local able = filter(map(heroes.all(), function(hero) return row("Hero", hero.templateId) end), function(kind)
        return kind.quality >= LEAST_QUALITY and kind.type >= 1 and kind.type <= CLASSES
    end)
    local classes = map(dice.some(able, #able), "type")
    local function class() return table.remove(classes) or dice.int(1, CLASSES) end
    war().a = map(rows("XiaoDuiEveryDayTask"), function(task)
        return {a = task.id, b = 0, c = filled(3, class), d = {0, 0, 0}, e = {0, 0, 0}, f = false}
    end)
end

local function admit(member)
    append(team().f, member)
    log("h", CAME, now(), member.b)
end

local function enter(id, name, members)
    set(team(), set(no_team(), {a = id, b = name, f = members, d = sum(members, "f"), e = members[1] and members[1].a or role().b}))
    admit(myself())
    war().b = {}
    if #war().a == 0 then deal_tasks() end
end

local function join(id)
    enter(id, TEAMS[id][1], filled(TEAMS[id][2], function(place) return mate(id + place - 1) end))
    team().c = "Send your heroes out every day. 每天记得派遣英雄。"
end

local function leave()
    set(team(), no_team())
    war().i = now() + DAY
end

local function in_team() need(team().a ~= NO_TEAM, "You are in no team.") end
local function outside() need(team().a == NO_TEAM and now() > war().i, "You cannot join a team now.") end
local function as_leader() return team().e == role().b or refuse_with(TEAM_TIP, LEADER_ONLY) end
local function as_manager() return contains(team().l, role().b) or as_leader() end
local function listed(key, request) return find(team()[key], {a = request.paramString}) or refuse_with(TEAM_TIP, STALE) end

local function pay_for_name(name)
    if find(TEAMS, {name}) then refuse_with(TEAM_TIP, NAME_TAKEN) end
    pay(reward(REWARD.crystals, NAME_PRICE))
end

---- Finding a team

on(REQUEST_GROUP, {1, 11}, function(request)
    local all = map(TEAMS, function(other, id)
        local leader = mate(id)
        return {a = id, b = other[1], c = other[2] * 51300, d = other[2], e = leader.e, f = leader.b, g = other[2] * 1900}
    end)
    send{pd = RESPONSE_GROUP_LIST_INFO,
         groupList = filter(all, function(other) return other.b:lower():find(request.paramString:lower(), 1, true) end)}
end)

on(REQUEST_GROUP, 2, function(request)
    outside()
    pay_for_name(request.paramString)
    enter(OWN_TEAM, request.paramString, {})
    schedule("team applicants", 10)
    tell(TEAM_TIP, FOUNDED)
end)

timer("team answer", function(id)
    if not contains(war().b, id) then return end
    if id == CHOOSY_TEAM then
        remove(war().b, id)
        send(RESPONSE_GROUP_INFO, {b = TEAMS[id][1]}) -- the tip takes the name from here
        return tell(TEAM_TIP, TURNED_DOWN)
    end
    join(id)
    tell(TEAM_TIP, ACCEPTED)
    cast_says(team().e, TEAM_CHANNEL, "Welcome! 欢迎！[挥手]")
end)

on(REQUEST_GROUP, 4, function(request)
    outside()
    if need(TEAMS[request.param], "There is no such team.")[2] >= MOST_MEMBERS then refuse_with(TEAM_TIP, FULL) end
    remove(war().b, request.param)
    need(#war().b < MOST_APPLICATIONS, "You have asked too many teams.")
    append(war().b, request.param)
    schedule("team answer", 30, request.param)
end)

on(REQUEST_GROUP, 14, function(request) remove(war().b, request.param) end)

---- Running one

local function apply_admission()
    if team().m == NOBODY then team().g = {} end
    while team().m == EVERYBODY and #team().g > 0 and #team().f < MOST_MEMBERS do admit(table.remove(team().g, 1)) end
end

local function bring_applicants()
    if team().a == NO_TEAM then return end
    team().g = filter(map({43, 44, 57}, mate), function(applicant) return not find(team().f, {a = applicant.a}) end)
    apply_admission()
end
timer("team applicants", bring_applicants)

on(REQUEST_GROUP, 3, function() send(RESPONSE_GROUP_INFO) end)

on(REQUEST_GROUP, 5, function()
    in_team()
    leave()
end)

on(REQUEST_GROUP, {6, 7}, function(request)
    as_manager()
    local applicant = listed("g", request)
    remove(team().g, applicant)
    if request.operate == 7 then return end
    if #team().f >= MOST_MEMBERS then refuse_with(TEAM_TIP, FULL) end
    admit(applicant)
end)

on(REQUEST_GROUP, 13, function() team().g = as_manager() and {} end)
on(REQUEST_GROUP, 8, function(request) team().c = as_leader() and request.paramString end)

on(REQUEST_GROUP, 17, function(request)
    as_manager()
    team().m = request.param
    apply_admission()
end)

on(REQUEST_GROUP, 10, function(request)
    as_leader()
    pay_for_name(request.paramString)
    team().b = request.paramString
end)

on(REQUEST_GROUP, 9, function(request)
    as_manager()
    need(now() > team().k, "Somebody was sent away today.")
    local member = listed("f", request)
    remove(team().f, member)
    remove(team().l, member.a)
    team().k = now() + DAY
    log("h", SENT_AWAY, now(), member.b, role().c)
end)

on(REQUEST_GROUP, 12, function(request)
    as_leader()
    need(now() > team().j, "The lead has changed today.")
    local member = listed("f", request)
    remove(team().l, member.a)
    set(team(), {e = member.a, j = now() + DAY})
    log("h", LEADS, now(), member.b)
end)

on(REQUEST_GROUP, {15, 16}, function(request)
    as_leader()
    remove(team().l, listed("f", request).a)
    if request.operate == 16 then return end
    need(#team().l < MOST_ADMINS, "Two deputies at most.")
    append(team().l, request.paramString)
end)

--- The leader sends the player away.
function expel_from_team()
    leave()
    tell(TEAM_TIP, EXPELLED)
end

---- Tasks and maps

local function task_of(request)
    in_team()
    return need(find(war().a, {a = request.taskId}), "There is no such task."), row("XiaoDuiEveryDayTask", request.taskId)
end

local function assisting(index)
    for _, record in ipairs(state(RESPONSE_ZUZHAN).zuzhanHeros) do
        local hero = find(record.d, {index = index})
        if hero then return hero end
    end
end

local function damage_of(task, kind)
    local damage, needed = kind.damage, copy(task.c)
    for _, id in ipairs(task.e) do
        local hero = row("Hero", id)
        damage = damage + ({kind.S, kind.SS, kind.SSS})[hero.quality - LEAST_QUALITY + 1]
        if remove(needed, hero.type) then damage = damage + kind.type end
    end
    return damage
end

--- Puts the player before the unhurt boss of a map.
function reach_team_map(id) set(war(), {c = id, d = row("XiaoDuiBoss", id).life}) end

-- Gives the spoils when the boss falls.
local function strike(damage)
    local me, boss = find(team().f, {a = role().b}), row("XiaoDuiBoss", war().c)
    set(me, {f = me.f + damage, g = me.g + damage, m = me.m + damage})
    set(war(), {d = war().d - damage, g = war().g + damage, h = war().h + damage})
    team().d = team().d + damage
    log("i", now(), me.b, damage, boss.id)
    if war().d > 0 then return end
    reach_team_map(math.min(boss.id + 1, LAST_MAP))
    me.h = war().c
    return boss.reward
end

on(REQUEST_GROUP_EVERYDAYTASK, 1, function(request)
    local task, kind = task_of(request)
    need(contains(task.d, 0) and #request.heros == 3, "Heroes are on this task already.")
    for slot, index in ipairs(request.heros) do
        local hero = assisting(index) or heroes.get(index)
        need(row("Hero", hero.templateId).quality >= LEAST_QUALITY, "This hero cannot go.")
        need(not find(war().a, function(other) return contains(other.d, index) end), "A hero is on another task.")
        task.d[slot], task.e[slot] = index, hero.templateId
    end
    task.b = now() + kind.seconds * SECOND
end)

on(REQUEST_GROUP_EVERYDAYTASK, 2, function(request)
    local task, kind = task_of(request)
    need(not contains(task.d, 0) and not task.f and task.b <= now(), "There is nothing to claim.")
    task.f = true
    local spoils = strike(damage_of(task, kind))
    result(give(spoils and kind.reward .. "#" .. spoils or kind.reward), 0)
end)

local function clear_map(id)
    local place = index_of(war().e, id)
    if not place then return end
    table.remove(war().e, place)
    table.remove(war().f, place)
end

on(REQUEST_GROUP_HERO, 1, function(request)
    need(request.mapId < war().c, "Beat its boss first.")
    need(find(heroes.all(), {templateId = request.heroId}), "There is no such hero.")
    clear_map(request.mapId)
    clear_map(war().e[index_of(war().f, request.heroId) or 0])
    append(war().e, request.mapId)
    append(war().f, request.heroId)
    heroes.refresh_all()
end)

on(REQUEST_GROUP_HERO, 2, function(request)
    clear_map(request.mapId)
    heroes.refresh_all()
end)

-- A guarded map raises every hero.
on_hero_values(function(hero, add)
    for _, id in ipairs(war().e) do add(heroes.share(hero, table.unpack(pieces(row("XiaoDuiBoss", id).attribute)))) end
end)

on_new_day(function()
    local me = find(team().f, {a = role().b})
    if me then set(me, {g = 0, m = 0, l = #filter(war().a, {f = true})}) end
    war().g = 0
    if #war().a > 0 then deal_tasks() end
    bring_applicants()
end)

situation("team-member", "veteran", function() join(1) end)

situation("team-admin", "team-member", function()
    append(team().l, role().b)
    bring_applicants()
end)

situation("team-leader", "veteran", function()
    join(7)
    team().e = role().b
    bring_applicants()
    reach_team_map(40)
end)
