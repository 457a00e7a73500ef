-- Friends, and what one player may see of another.

local ADD, DELETE = 1, 3
local FRIEND_TIP, LIST_FULL, NO_SUCH_NAME, REQUEST_SENT = 12, 1, 3, 4
local MOST_FRIENDS, FIRST_DOUBLE = 150, 71000

local function empty_lists(operation)
    return zeros("zengsongTime lingquTime qiecuoTime",
                 lists("roleList friends applyIds zengsongs lingqus blackList", {operate = operation}))
end

message(RESPONSE_FRIEND_IFNO, empty_lists(ADD))

-- The cast is too small for a full list, so its members have doubles under other names.
local function double(number)
    local original = cast.all()[(number - 1) % #cast.all() + 1]
    return setmetatable({id = tostring(FIRST_DOUBLE + number), name = original.name .. number}, {__index = original})
end

local function member_of(key)
    local known = find(state(RESPONSE_FRIEND_IFNO).roleList, {roleId = key})
        or find(state(RESPONSE_FRIEND_IFNO).roleList, {name = key})
    return cast.find(key) or known and double(tonumber(known.roleId) - FIRST_DOUBLE) or refuse_with(FRIEND_TIP, NO_SUCH_NAME)
end

local function record_of(member)
    return {roleId = member.id, name = member.name, level = member.level, zhanli = member.power, a = member.rebirths,
            templateId = member.portrait, online = member.online, lastLogoutTime = now() - member.rank * HOUR}
end

local function enlist(list, member)
    local known = state(RESPONSE_FRIEND_IFNO)
    if not find(known.roleList, {roleId = member.id}) then append(known.roleList, record_of(member)) end
    if not contains(known[list], member.id) then append(known[list], member.id) end
end

local function strike(list, id)
    if remove(state(RESPONSE_FRIEND_IFNO)[list], id) then
        send(set(empty_lists(DELETE), {pd = RESPONSE_FRIEND_IFNO, [list] = {id}}))
    end
end

local function need_room()
    if #state(RESPONSE_FRIEND_IFNO).friends >= MOST_FRIENDS then refuse_with(FRIEND_TIP, LIST_FULL) end
end

local function befriend(id)
    strike("applyIds", id)
    strike("blackList", id)
    enlist("friends", member_of(id))
end

--- The heroes as lists of other players name them.
function hero_summaries(list) return map(list, function(hero) return {templateId = hero.templateId} end) end

on(REQUEST_FRIEND_DATA, 12, function() send(RESPONSE_FRIEND_IFNO) end)

on(REQUEST_FRIEND_DATA, 1, function()
    local known = state(RESPONSE_FRIEND_IFNO)
    local strangers = filter(cast.all(), function(member)
        return not contains(known.friends, member.id) and not contains(known.blackList, member.id)
    end)
    local offered = chance.some(strangers, 6)
    send{pd = RESPONSE_FRIEND_TUIJIAN_IFNO, tuijians = map(offered, "id"), roleList = map(offered, record_of)}
end)

on(REQUEST_FRIEND_DATA, 11, function(request)
    local member = member_of(request.roleId)
    send{pd = RESPONSE_FRIEND_FIND_IFNO, role = set(record_of(member), {heros = hero_summaries(cast.team(member))})}
end)

timer("friend agrees", function(id)
    if #state(RESPONSE_FRIEND_IFNO).friends < MOST_FRIENDS
        and not contains(state(RESPONSE_FRIEND_IFNO).blackList, id) then
        befriend(id)
    end
end)

on(REQUEST_FRIEND_DATA, 2, function(request)
    need_room()
    local id = member_of(request.roleId).id
    strike("blackList", id)
    schedule("friend agrees", 3, id)
    tell(FRIEND_TIP, REQUEST_SENT)
end)

on(REQUEST_FRIEND_DATA, 4, function(request)
    need(contains(state(RESPONSE_FRIEND_IFNO).applyIds, request.roleId), "This request is gone.")
    need_room()
    befriend(request.roleId)
end)

on(REQUEST_FRIEND_DATA, 3, function(request) strike("friends", request.roleId) end)
on(REQUEST_FRIEND_DATA, 5, function(request) strike("applyIds", request.roleId) end)
on(REQUEST_FRIEND_DATA, 13, function(request) strike("blackList", request.roleId) end)

on(REQUEST_FRIEND_DATA, 9, function(request)
    enlist("blackList", member_of(request.roleId))
    strike("friends", request.roleId)
    strike("applyIds", request.roleId)
end)

on(REQUEST_FRIEND_DATA, 8, function(request)
    need(contains(state(RESPONSE_FRIEND_IFNO).friends, request.roleId), "Only friends spar.")
    state(RESPONSE_FRIEND_IFNO).qiecuoTime = state(RESPONSE_FRIEND_IFNO).qiecuoTime + 1
    battle.send(BATTLE.sparring, battle.fight(battle.player(), cast.side(member_of(request.roleId))))
end)

on(REQUEST_OTHER_ROLE_INFO, function(request)
    local member = member_of(request.roleName)
    local team = cast.team(member)
    send{pd = RESPONSE_OTHER_ROLE_INFO, templateId = member.portrait, roleId = member.id, roleName = member.name,
         level = member.level, zhuanshen = member.rebirths, zhanli = member.power, poses = map(team, "index"),
         heroMapList = team}
end)

on_new_day(function() state(RESPONSE_FRIEND_IFNO).qiecuoTime = 0 end)

local function meet(friends, applicants)
    set(state(RESPONSE_FRIEND_IFNO), empty_lists(ADD))
    for place, member in ipairs(cast.near(heroes.power(), friends + applicants)) do
        enlist(place <= friends and "friends" or "applyIds", member)
    end
end

local function fill_up()
    for number = 1, MOST_FRIENDS - #state(RESPONSE_FRIEND_IFNO).friends do enlist("friends", double(number)) end
end

situation("settler", function() meet(2, 1) end)
situation("veteran", function() meet(12, 3) end)
situation("popular", "veteran", fill_up)
