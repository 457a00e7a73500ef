-- The endless tower. Every lost fight weakens the floor's guards a little, until it is won.

local ATTACK, SWEEP = 2, 3
local FORMATION, DAILY_FIGHTS, WEAKENING, MOST_WEAKENED = 6, 300, 2, 50

message(RESPONSE_WUJING, zeros("level times buyTimes attackTime jianBuff", {saodangTime = 1}))

on(REQUEST_WUJING, ATTACK, function()
    send(RESPONSE_WUJING)
    local tower = state(RESPONSE_WUJING)
    need(tower.attackTime <= DAILY_FIGHTS, "Your heroes have to rest.")
    local floor = need(find_row("WuJing", tower.level + 1), "You are at the top.")
    local fight = battle.fight(battle.player(FORMATION), battle.enemies(floor, 1 - tower.jianBuff / 100))
    if fight.won then
        set(tower, {level = floor.floor, attackTime = 0, jianBuff = 0})
    else
        set(tower, {attackTime = tower.attackTime + 1, jianBuff = math.min(tower.jianBuff + WEAKENING, MOST_WEAKENED)})
    end
    count(TASK.tower, 1, tower.level)
    battle.send(BATTLE.tower, fight, {param = floor.floor,
                                      rewards = fight.won and give(floor.first_reward, reward_factor("e", "f")) or ""})
end)

on(REQUEST_WUJING, SWEEP, function()
    local tower = state(RESPONSE_WUJING)
    need(tower.level > 0 and tower.saodangTime > 0, "There is nothing to sweep.")
    tower.saodangTime = tower.saodangTime - 1
    count(TASK.tower, 1, tower.level)
    result(give(row("WuJing", tower.level).sweep, tower.level * reward_factor("e", "f")), ATTACK)
end)

on_new_day(function() set(state(RESPONSE_WUJING), {saodangTime = 1, attackTime = 0}) end)

situation("tower-top", "veteran", function() state(RESPONSE_WUJING).level = #rows("WuJing") - 1 end)
situation("tower-tired", "veteran", function() set(state(RESPONSE_WUJING), {level = 40, attackTime = DAILY_FIGHTS}) end)
