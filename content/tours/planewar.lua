-- The plane war from the sign-up to the selection's rankings.

local function go_to(day, hour) server("clock.set(clock.next {day = %d, hour = %d})", day, hour) end

local function template_in(slot) return find(slot):Get(WeiMianZhanTiaoZhanCellIcon).nowHero.templateId end

enter("planewar")
close_all() -- the notices of events that ended on the way to this day
tap("btnZhuCheng")
tap("btnWeiMianZhan")
picture("splash", 28) -- both lines are typed out
close("WeiMianZhanBaoMingFirstPanel")
shows("WeiMianZhanBaoMingPanel/txtTitle", "@dishiwupi0158")
picture("hub")
visit("WeiMianZhanBaoMingPanel/btnInfo", "WeiMianZhanInfoPanel", "rules")

--- Three teams are filled and signed up.
tap("WeiMianZhanBaoMingPanel/btnBaoMing")
tap("BtnBaoMing")
tip("@dishiwupi0125")
for _, team in ipairs {"herosFirstLst", "herosSecondLst", "herosThirdLst"} do
    for slot = 0, 5 do
        tap(team .. slot)
        if team == "herosFirstLst" and slot == 0 then picture("picker") end
        -- The veteran has several of one hero, who are listed but refused once one of them is placed.
        for _, cell in ipairs(all("WeiMianZhanHeroSelectPanel/HeroIcon")) do
            local offer = cell.Parent:Get(WeiMianZhanBuZhenCell)
            if not WarTeams.PlaneWar():HasTemplate(offer.nowHero.templateId) then
                tap(offer)
                break
            end
        end
        gone("WeiMianZhanHeroSelectPanel")
    end
end
local leader = WarTeams.PlaneWar():Team(1):Get(0).index
drag_to(find("herosFirstLst0"), find("herosThirdLst2"))
picture("teams")
tap("BtnBaoMing")
confirm("@weimian0023")
equal(sent(Opcodes.REQUEST_WEIMIANZHAN_BAOMING).duiwu3[3], leader)
gone("WeiMianZhanBuZhenPanel")
tap("WeiMianZhanBaoMingPanel/btnXiuGai")
await("btnChongXinBuZhen")
close("WeiMianZhanBuZhenPanel")

--- The selection begins.
go_to(15, 10)
shows("WeiMianZhanBaoMingPanel/txtTitle", "@dishiwupi0160")
close("WeiMianZhanBaoMingPanel")
tap("btnWeiMianZhan")
await("WeiMianZhanVSPanel/bar29")
picture("factions")
close("WeiMianZhanVSPanel")
picture("hub-selection")
tap("btnXuanBa")
picture("selection", 1.5)
visit("btnTip", "WeiMianZhanTipPanel", "selection-rules")
visit("WeiMianZhanXuanBaPanel/btnZuiJia", "WeiMianZhanZuiJiaPanel", "best")
tap("WeiMianZhanXuanBaPanel/btnVS")
picture("stages")
visit("bars1/btnZuiJia", "WeiMianZhanXuanBaVSInfoPanel", "stage")
close("WeiMianZhanXuanBaVSPanel")

--- The teams are reordered, and the three battles watched.
tap("boxTiaoZhan")
picture("challenge")
local first = template_in("herosFirstLst0")
tap("btnTiaoZhen")
drag_to(find("sprGroup1"), find("sprGroup3"))
drag_to(find("herosMyLst30"), find("herosMyLst21"))
picture("order")
tap("btnSave")
confirm("@weimian0055")
equal(sent(Opcodes.REQUEST_WEIMIANZHAN_BUZHEN).duiwu2[2], first)
tap("WeiMianZhanTiaoZhanPanel/btnNext")
equal(template_in("herosFirstLst1"), first)
server('battle.force("win")')
tap("btnStart")
for battle = 1, 3 do
    await("WeiMianZhanTiaoZhanPanel/btnSkip", 60)
    if battle == 1 then picture("battle") end
    tap("WeiMianZhanTiaoZhanPanel/btnSkip")
    shows("WeiMianZhanProcessResultPanel/txtRound", battle)
    if battle == 1 then
        picture("battle-result")
        tap("WeiMianZhanProcessResultPanel/btnInfo")
        await("BossBattleDamagePanel/select")
        back()
        -- A relink costs neither the other battles nor the score.
        drop_link()
        confirm("@dijiupi0021")
        gone("ReLinkPanel")
        close("OfflinePanel")
    end
    tap("WeiMianZhanProcessResultPanel/btnOK")
end
shows("txtJiFenNowTime", 60)
shows("txtJiFenTop", "0=>60")
picture("score")
tap("WeiMianZhanResultPanel/btnOK")
gone("WeiMianZhanTiaoZhanPanel")
shows("txtTodayJiFen", 60)
await("stage1/select")

--- The next opponent has come into focus; all is skipped at once.
tap("boxTiaoZhan")
tap("btnStart")
await("btnSkipAll", 60)
tap("btnSkipAll")
tap("WeiMianZhanResultPanel/btnOK")
shows("txtTodayJiFen", 129)
await("stage2/select")
tap("boxes0")
equal(sent(Opcodes.REQUEST_WEIMIANZHAN_EVERYDAY, 2).id, 1)
await("boxes0/yilingQu")
tap("stage9")
gone("boxRight")
picture("selection-later", 2)

visit("WeiMianZhanXuanBaPanel/btnRank", "WeiMianZhanRankingPanel", "ranking")
tap("btnRankBenFu")
shows("rankingMe/txtJiFen", 129)
picture("own-server")
visit("btnJiangLi", "WeiMianZhanRankRewardPanel", "rank-rewards")
tap("btnJiangLiSelf")
picture("own-reward")
back()
open(PANEL_ID.WeiMianZhanTiaoZhanHeroSelectPanel)
picture("team-picker")
