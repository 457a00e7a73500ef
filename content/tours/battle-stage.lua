-- Bosses of the stage map: the marked enemy, a piece of the newcomer's suit, and a victory behind another battle.

local function boss(stage, rewards)
    server("send(set(battle.sample(BATTLE.stage, {winner = 1}), {b = %d, d = %q, operate = 2}))", stage, rewards)
    await("BattleHeroCell", 30)
end

local function skip_boss() await("battleGroup/BattlePanel"):Get(BattlePanel):TiaoGuo() end

enter("settler")

boss(6, "6|10000012|1#1|0|300")
await("EnemyPosTipPanel")
picture("marker")
skip_boss()
gone("EnemyPosTipPanel")
tap("JuQingGuoGuanView/btnBg")
gone("JuQingGuoGuanView")
await("groupXinShouReward")
picture("newcomer", 1.5)
wait(3)
tap("groupXinShouReward")
await("BattleRewardUpPanel")
close("BattleResultPanel")
wait(5)
close_all()

boss(62, "1|0|300#14|0|90#1|0|200")
server("send(battle.sample(BATTLE.sparring))")
await("BattlePanel2")
skip_boss()
shows("BattleSimpleResultPanel/ts", 500)
picture("in-passing", 0.3)
gone("BattleSimpleResultPanel")
equal(count("BattleResultPanel"), 0)
