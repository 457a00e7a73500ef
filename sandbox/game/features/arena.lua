-- The arena and the blood war.

local ARENA_FIGHTS, BLOOD_WAR_FIGHTS = 5, 10
local ALL = 1 -- the "operate" of a message that replaces what the client has

message(1012, zeros("winTime todayAttackTimes loseTime linkWinTime lastJiFen lastFlashTime",
                    lists("roleList winIds", {jjcReward = "", todayReward = false})), {at_login = false})

message(1099, zeros("zhenrongZl qianpaiZl houpaiZl", {zhenrong = filled(6, 0), qianpai = filled(5, 0), houpai = filled(5, 0)}))

message(1100, zeros("jifen winTime loseTime linkWinTime todayAttackTimes saijiBattle nowState",
                    {battleTime = BLOOD_WAR_FIGHTS, todayReward = false}))

message(1102, {operate = ALL, rmb = 0, emails = {}}, {at_login = false})

on(7, 4, function()
    local arena = state(1012)
    if math.abs(now() - arena.lastFlashTime) >= 5 * MINUTE then
        set(arena, {lastFlashTime = now(), winIds = {}})
        arena.roleList = map(chance.some(cast.near(heroes.power(), 8), 3), function(member)
            return {roleId = member.id, roleName = member.name, templateId = member.portrait, level = member.level,
                    zhanli = member.power, zhuanshen = member.rebirths, jjJifen = member.level * 10,
                    heroIds = map(cast.team(member), "templateId")}
        end)
    end
    send(1012)
end)

on(272, 4, function() send(1102) end)

for request, number in pairs {[271] = 1101, [282] = 1110} do
    on(request, 3, function() send(lists("biwu32 biwu16 biwu8 biwu4 winIds", {pd = number, operate = ALL, hd = false})) end)
end

situation("new", function() set(role(), {jjcTime = ARENA_FIGHTS, jjJifen = 1000}) end)

on_new_day(function()
    set(role(), {jjcTime = math.max(role().jjcTime, ARENA_FIGHTS), buyJjcTimes = 0})
    set(state(1012), {todayAttackTimes = 0, todayReward = false})
    set(state(1100), {battleTime = BLOOD_WAR_FIGHTS, todayAttackTimes = 0, todayReward = false})
end)
