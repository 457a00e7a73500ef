-- Dungeons, the tower, bosses, the simulated battle and exploration.

local ATTEMPTS = 3

-- Each dungeon has the keys <name>Level, <name>Times and buy<name>Times.
local DUNGEONS = {
    [1079] = {"jinbi", "exp", "jiban", "zuanshi", "yaocai", "xuejingshi"},
    [1088] = {"jg", "wl", "sq"},
}

local function renew_dungeons(number, dungeons)
    for _, name in ipairs(DUNGEONS[number]) do
        set(dungeons, {[name .. "Level"] = dungeons[name .. "Level"] or 0, [name .. "Times"] = ATTEMPTS,
                       ["buy" .. name .. "Times"] = 0})
    end
    return dungeons
end

local BOSS_DAY = zeros("buyTimes todayAttackTimes todayDamage", {canAttackTime = ATTEMPTS, todayReward = false})

local function boss_attacks(keys) return set(zeros(keys, lists("heroIds damages recovers")), BOSS_DAY) end

message(1079, renew_dungeons(1079, {}), {view = function(dungeons) dungeons.week = clock.date().wday end})
message(1088, renew_dungeons(1088, {}))

message(1080, zeros("level times buyTimes attackTime jianBuff", {saodangTime = 1}))

message(1022, function() return {level = 1, nowHp = row("Boss", 1).life, bossAttackTime = 0} end)
message(1023, boss_attacks("totalDamage nowBossDamage"))

message(1089, zeros("startTime endTime nowHp initHp"))
message(1090, boss_attacks("totalDamage nowBossDamage"))

message(1129, zeros("startTime endTime"), {view = function(boss)
    boss.day = boss.startTime > 0 and clock.day_of(boss.startTime) or 0
end})
message(1130, boss_attacks("totalDamage nowBossDamage nowBossDamage2"))

message(1091, {reward = "", exp = 0, heroIndexs = {}, als = filled(3, function(id) return {a = id, b = 0, c = 0, d = {}} end)})

message(1126, zeros("a b c f i", lists("logs d e g")), {view = function(bets) bets.h = clock.date().wday end})

for request, messages in pairs {[10] = {1022, 1023}, [260] = {1089, 1090}, [299] = {1129, 1130}} do
    on(request, 1, function()
        send(messages[1])
        send(messages[2])
    end)
    on(request, 2, function() send(messages[1]) end)
    on_new_day(function() set(state(messages[2]), BOSS_DAY) end)
end

on_new_day(function()
    for number in pairs(DUNGEONS) do renew_dungeons(number, state(number)) end
    set(state(1080), {saodangTime = 1, attackTime = 0})
    send(1079)
    send(1126)
end)

situation("veteran", function()
    local window = {startTime = clock.midnight(), endTime = clock.midnight(6)}
    local life = rows("BossHuoDong")[1].life
    set(set(state(1089), window), {nowHp = life, initHp = life})
    set(state(1129), window)
    set(state(1084), {y = window.startTime, z = window.endTime})
end)
