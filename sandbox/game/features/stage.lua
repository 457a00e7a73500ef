-- The stage map.

message(1008, function()
    return zeros("killJingYingNum saodangNum attackTime jianBuff", {openLevel = 1, guajiLevel = 1, lastGuaJiTime = now()})
end)

on_new_day(function() set(state(1008), {saodangNum = 0, attackTime = 0}) end)

local BOSS_FIGHT = 4
local IDLE_FIGHTS_AN_HOUR = 120

-- As the client looks it up: the row of the player's rebirths, else that of none.
local function encounter(stage, fight)
    local all = rows("GameLevel", stage)
    return find(all, {fight = fight, rebirths = player.rebirths()}) or find(all, {fight = fight}) or row("GameLevel", 1)
end

on(5, 1, function(request)
    local stage = encounter(player.stage(), request.danci)
    local fight = battle.fight(battle.player(), battle.enemies(stage), {winner = 1})
    local rewards = give(stage.idle_spoils, 1 / IDLE_FIGHTS_AN_HOUR)
    battle.send(BATTLE.stage, fight, {param = player.stage(), rewards = rewards, operate = 1})
end)

on(5, 2, function()
    local number = player.stage()
    local stage = encounter(number, BOSS_FIGHT)
    local fight, rewards = battle.fight(battle.player(), battle.enemies(stage)), ""
    if fight.won then
        equipment.hold_back()
        rewards = give(stage.spoils)
        if find_row("GameLevel", number + 1) then player.set_stage(number + 1) end
        count(TASK.stage, 1, number)
    end
    battle.send(BATTLE.stage, fight, {param = number, rewards = rewards})
end)
