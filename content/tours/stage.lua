-- The stage map: idle fights, the boss, a series of challenges and a broken link.

local function stage() return DataPool.instance.fubenModel.guajiLevel end
local function walking() return GameLevelPanel.instance.map.mv end

-- Touches through whatever follows a boss fight, until the heroes walk and nothing covers them.
local function carry_on()
    for _ = 1, 600 do
        if find("HeroFirstGetLiHuiPanel") then tap("HeroFirstGetLiHuiPanel/btnClose")
        elseif find("JuQingDialogPanel") then tap("JuQingDialogPanel/btnSkip")
        elseif find("JuQingGuoGuanView") then tap("JuQingGuoGuanView/btnBg")
        elseif walking() and not find("BattleResultPanel") and not find("GuideIconFlyPanel") then return close_all()
        elseif find("groupXinShouReward") then tap("groupXinShouReward")
        elseif find("BattleResultPanel") then tap("BattleResultPanel/btnCloseBg") end
        wait(0.3)
    end
    error("the heroes do not walk on")
end

-- The heroes fight and earn by themselves.
enter("stage-young")
local gold = DataPool.instance.roleVo.gold
walk_on()
picture("walking", 3.9)
equal(sent(Opcodes.REQUEST_FUBEN_WIN, 1).levelId, 2)
await("BattlePanel")
picture("idle-fight", 0.15)
sent(Opcodes.REQUEST_FUBEN_WIN, 1)
check(DataPool.instance.roleVo.gold > gold, "idle fights bring gold")

tap("btnQuickBattle")
tip(tr("battle0002", "1-20"))
tap("btnTip")
tip("@battle0008")
gone("TipsPanel")

-- The boss falls: one stage further, a higher income, and a faster battle.
local income = number("goldField/txtGold")
server('battle.force("win")')
tap("btnAttack")
equal(sent(Opcodes.REQUEST_FUBEN_WIN, 2).danci, 4)
await("BattleResultPanel", 60)
tap("JuQingGuoGuanView/btnBg")
picture("boss-beaten", 1)
carry_on()
equal(stage(), 3)
shows("charpterLevel", "1-3")
shows("txtBattleSpeed", 2)
check(function() return GameLevelPanel.instance.nowShowGold > income end, "the income has risen")

-- The next one has a story.
check(function() return find("txtAttack") end, "the button offers a challenge")
tap("btnAttack")
await("JuQingDialogPanel", 60)
carry_on()
equal(stage(), 4)

-- The very first boss brings a companion, who is revealed only after the fight.
enter("new")
tap("btnAttack")
await("BattleHeroCell")
check(not find("HeroFirstGetLiHuiPanel"), "nobody is revealed during the fight")
await("JuQingDialogPanel", 60)
picture("first-win", 1.5)
carry_on()
equal(#DataPool.instance.heroModel.cells, 2)

-- A series of challenges counts down, and can be stopped.
enter("settler")
walk_on()
server('battle.force("lose")')
tap("btnAttack")
sent(Opcodes.REQUEST_FUBEN_WIN, 2)
await("txtLianXu")
tap("btnAttack")
tip(tr("dibapi0015", 20))
shows("numLianXu", 20)
picture("series")
check(function() wait(5) return DataPool.instance.lianXuTiaoZhanTime <= 18 end, "the series goes on")
await("txtNum")
check(number("btnAttack/numLianXu") < 20, "the count has fallen")
check(function() return not find("BattleResultPanel") end, "the result closes by itself")
tap("btnAttack")
tip("@diqipi0057")
carry_on()
sent(Opcodes.REQUEST_FUBEN_WIN, 1)
tap("btnKaTuBuff")
check(number("txtBuff") >= 10, "the boss is weakened")
picture("weakened")

-- A relink in a fight and one on the road leave a map that fights on.
for _, moment in ipairs {function() return find("BattlePanel") end, walking} do
    check(function() wait(0.2) return moment() end, "the moment comes")
    drop_link()
    confirm()
    gone("ReLinkPanel")
    tour_requests()
    check(function() wait(0.2) return walking() end, "the heroes walk again")
    await("BattlePanel", 20)
end
