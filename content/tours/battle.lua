-- Battles in their own screen: the replay, speed and skip, both results, a boss and the benches.

local function fight(kind, winner, rewards)
    server("send(set(battle.sample(BATTLE.%s, {winner = %d}), {d = %q}))", kind, winner, rewards or "")
    await("BattlePanel2")
end

local function leave()
    close("BattleResultPanel")
    gone("BattlePanel2")
end

enter("veteran")

-- A whole fight, to its rewards.
fight("sparring", 1, "1|0|100#1|0|50#3|0|20#14|0|900#4|0|5#10|0|7#18|0|3#5|4000005|3#5|4300026|1#5|4000006|1#5|4000007|2#5|4000020|2")
shows("BattlePanel2/imgMap", "@diwupi0064")
for frame = 1, 6 do picture("fight-" .. frame, 0.45) end
await("BattleResultPanel/groupWin", 200)
shows("BattleResultPanel/rewardGroup", 150)
picture("victory")
leave()

-- Faster, skipped and lost.
fight("sparring", 2)
tap("BattlePanel2/txtBattleSpeed")
shows("BattlePanel2/txtBattleSpeed", 2)
skip_battle()
await("BattleResultPanel/groupFail")
picture("defeat")
visit("BattleResultPanel/btnInfo", "BossBattleDamagePanel", "statistics")
leave()
wait(5)
equal(count("BattleResultPanel"), 0)

server([[
    local boss = battle.boss(81000042, {level = 100, hp = 20000000})
    battle.send(BATTLE.world_boss, battle.fight(cast.side(cast.all()[1]), boss))
]])
await("BattlePanel2/bossHp/txtHp")
picture("boss", 2)
await("BattlePanel2/btnSkip", 60)
check(function() return text("bossHp/txtBarNum") ~= "X39" end, "the bar loses layers")
skip_battle()
leave()

fight("tower", 1, "26|0|30")
tap("BattlePanel2/groupBuff")
picture("tower")
skip_battle()
tap("BattleResultPanel/groupCheck")
picture("tower-result")
leave()

fight("blood_war", 1)
tap("BattlePanel2/btnOpen0")
tap("BattlePanel2/btnOpen1")
picture("benches")
skip_battle()
await("XueZhanResultPanel")
picture("outcome")
tap("XueZhanResultPanel/btnInfo")
tap("BossBattleDamagePanel/defenders")
picture("both-sides")
close("BossBattleDamagePanel")
tap("XueZhanResultPanel/btnOK")
gone("BattlePanel2")

-- A boss of the stage map: the result tells how the idle income rises.
enter("settler")
server('battle.force("win")')
tap("btnAttack")
await("BattleHeroCell", 30)
picture("stage-boss", 1.2)
await("BattleResultPanel/groupWin", 200)
await("BattleRewardUpPanel")
picture("stage-victory", 2)
close("BattleResultPanel")
gone("BattleRewardUpPanel")

-- The artists' preview.
close_all()
open(PANEL_ID.TestSkeletonEffectPanel)
tap("btnInitIdle")
tap("btnPlayAttack02")
picture("preview", 0.5)
tap("btnCopyEftString")
tip()
close("TestSkeletonEffectPanel")
