-- The world boss and the two bosses of events. Each has a message about itself and one about the player's attacks.

local BOTH, BOSS_ONLY, ATTACK, CHEST = 1, 2, 3, 4
local ATTEMPTS, REST, DAYS_PER_FACE = 3, 10 * MINUTE, 3
local SIEGE_PAUSE = 5 -- seconds
local FOX, WEEPING, LAUGHING = 81000052, 81000055, 81000056

local DAY_OF_ATTACKS = zeros("buyTimes todayAttackTimes todayDamage", {canAttackTime = ATTEMPTS, todayReward = false})

local function attacks(keys) return set(zeros(keys, lists("heroIds damages recovers")), DAY_OF_ATTACKS) end

local function event_row(hero) return (find(rows("BossHuoDong"), {hero = hero})) end

local function need_running(event) need(event.startTime <= now() and now() < event.endTime, "The event is over.") end

local function second_face() return clock.day_of(state(RESPONSE_BOSS_HUODONG_DATA2).startTime) > DAYS_PER_FACE end

message(RESPONSE_BOSS_DATA, function() return {level = 1, nowHp = row("Boss", 1).life, bossAttackTime = 0} end)
message(RESPONSE_BOSS_ME_INFO, attacks("totalDamage nowBossDamage"))

message(RESPONSE_BOSS_HUODONG_DATA, zeros("startTime endTime nowHp initHp"))
message(RESPONSE_BOSS_HUODONG_ME_INFO, attacks("totalDamage nowBossDamage"))

message(RESPONSE_BOSS_HUODONG_DATA2, zeros("startTime endTime"), {view = function(boss)
    boss.day = boss.startTime > 0 and clock.day_of(boss.startTime) or 0
end})
message(RESPONSE_BOSS_HUODONG_ME_INFO2, attacks("totalDamage nowBossDamage nowBossDamage2"))

local BOSSES = {
    {
        request = REQUEST_BOSS_DATA, boss = RESPONSE_BOSS_DATA, own = RESPONSE_BOSS_ME_INFO, battle = BATTLE.world_boss,
        formation = 1, doubled = true,
        row = function() return row("Boss", state(RESPONSE_BOSS_DATA).level) end,
        check = function(boss) need(now() > boss.bossAttackTime, "The boss is resting.") end,
        -- A beaten world boss comes back one level higher.
        wound = function(boss, damage)
            set(boss, {nowHp = boss.nowHp - damage, bossAttackTime = now() + REST})
            count(TASK.world_boss)
            if boss.nowHp > 0 then return end
            boss.level = math.min(boss.level + 1, #rows("Boss"))
            boss.nowHp = row("Boss", boss.level).life
        end,
    },
    {
        request = REQUEST_BOSS_HUODONG_DATA, boss = RESPONSE_BOSS_HUODONG_DATA, own = RESPONSE_BOSS_HUODONG_ME_INFO,
        battle = BATTLE.event_boss, formation = 1, doubled = true,
        row = function() return event_row(FOX) end,
        check = function(boss)
            need_running(boss)
            need(boss.nowHp > 0, "The boss is beaten.")
        end,
        wound = function(boss, damage) boss.nowHp = math.max(boss.nowHp - damage, 0) end,
    },
    {
        request = REQUEST_BOSSHUODONG2, boss = RESPONSE_BOSS_HUODONG_DATA2, own = RESPONSE_BOSS_HUODONG_ME_INFO2,
        battle = BATTLE.two_faced_boss, formation = 8,
        row = function() return event_row(second_face() and WEEPING or LAUGHING) end,
        check = need_running,
        wound = function() end,
        tally = function() return second_face() and "nowBossDamage2" end,
    },
}

local function attack(mode)
    local boss, own, values = state(mode.boss), state(mode.own), mode.row()
    mode.check(boss)
    need(own.canAttackTime > 0, "No attempts are left.")
    local enemy = battle.boss(values.hero, {level = 100 + values.level, hp = values.life, nowHp = boss.nowHp})
    local fight = battle.fight(battle.player(mode.formation), enemy)
    mode.wound(boss, fight.damage)
    for _, key in ipairs {"totalDamage", "todayDamage", mode.tally and mode.tally() or "nowBossDamage"} do
        own[key] = own[key] + fight.damage
    end
    set(own, {
        canAttackTime = own.canAttackTime - 1, todayAttackTimes = own.todayAttackTimes + 1,
        heroIds = map(fight.attackers, function(fighter) return fighter.hero.templateId end),
        damages = map(fight.attackers, "damage"), recovers = map(fight.attackers, "healing"),
    })
    battle.send(mode.battle, fight, {rewards = give(values.each_fight .. (fight.won and "#" .. values.for_the_last_blow or ""))})
end

for _, mode in ipairs(BOSSES) do
    on(mode.request, BOTH, function()
        send(mode.boss)
        send(mode.own)
    end)
    on(mode.request, BOSS_ONLY, function()
        local boss = state(mode.boss)
        if boss.nowHp then boss.nowHp = boss.nowHp - boss.nowHp // 200 end -- what the other players did meanwhile
        send(mode.boss)
    end)
    on(mode.request, ATTACK, function()
        send(mode.own)
        attack(mode)
    end)
    on(mode.request, CHEST, function()
        local own = state(mode.own)
        need(own.todayAttackTimes >= ATTEMPTS and not own.todayReward, "The chest is not due.")
        own.todayReward = true
        result(give(mode.row().reward, mode.doubled and reward_factor("q", "r") or 1), CHEST)
    end)
    on_new_day(function() set(state(mode.own), DAY_OF_ATTACKS) end)
end

local function run_events(first_day, last_moment)
    local window = {startTime = clock.midnight(first_day), endTime = last_moment or clock.midnight(first_day + 2 * DAYS_PER_FACE)}
    local life = event_row(FOX).life
    set(set(state(RESPONSE_BOSS_HUODONG_DATA), window), {nowHp = life, initHp = life})
    set(state(RESPONSE_BOSS_HUODONG_DATA2), window)
    set(state(RESPONSE_ACTIVEXUEJING), {y = window.startTime, z = window.endTime})
end

situation("veteran", function() run_events(0) end)
situation("second-face", "veteran", function() run_events(-DAYS_PER_FACE) end)
situation("bosses-leaving", "veteran", function() run_events(-5, now() + MINUTE) end)
situation("bosses-wounded", "veteran", function()
    state(RESPONSE_BOSS_DATA).nowHp, state(RESPONSE_BOSS_HUODONG_DATA).nowHp = 1000, 1000
end)

-- Other players strike both bosses every few seconds.
timer("siege", function()
    for _, boss in ipairs {state(RESPONSE_BOSS_DATA), state(RESPONSE_BOSS_HUODONG_DATA)} do
        boss.nowHp = boss.nowHp - boss.nowHp // 50
    end
    schedule("siege", SIEGE_PAUSE)
end)
situation("bosses-besieged", "veteran", function() schedule("siege", SIEGE_PAUSE) end)
