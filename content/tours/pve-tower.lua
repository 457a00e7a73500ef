-- The tower: a floor from its popup, ten in one run, a sweep, and a run that reaches the top.
use("challenges")
enter("settler")
server('battle.force("win")')
tap("btnZhuCheng")
tap("btnWuJin")
picture("foot")
tap("WuJinBar[1]/btnInfo")
picture("floor")
tap("WuJinInfo/btnChallenge")
fight_through()
gone("WuJinInfo/btnChallenge")
close("WuJinInfo")

local function climb()
    tap("btnLianXuTiaoZhan")
    await("BattlePanel2")
    while find("BattlePanel2") do
        if find("BattlePanel2/btnSkip") and not find("BattleResultPanel") then tap("BattlePanel2/btnSkip") end
        wait(0.5)
    end
end

climb()
shows("txtSaoDangLevel", 11)
await("WuJinBar{12}/btnChallenge")
picture("climbed", 2)
tap("btnSaoDang")
confirm("@diqipi0058")
take_rewards()
gone("WuJinPanel/imgTip")
tap("btnBuff")
picture("resolve")
tap("groupBuff")
tap("WuJinPanel/btnRank")
close("RankingPanel")

server('state(RESPONSE_WUJING).level = #rows("WuJing") - 1')
climb()
tip("@wujinta0009")
