-- The finals of the plane war for the other faction, up to the next war's sign-up.

local function go_to(day, hour, min) server("clock.set(clock.next {day = %d, hour = %d, min = %d})", day, hour, min or 0) end

local function match(number, path) return ("WeiMianZhanJueZhanBar{%s}/%s"):format(tr("dishiwupi0383", number), path) end

enter("planewar-finals+duskshore")
close_all() -- the notices of events that ended on the way to this day
tap("btnZhuCheng")
tap("btnWeiMianZhan")
close("WeiMianZhanBaoMingFirstPanel")
shows("WeiMianZhanBaoMingPanel/txtDesc", "@dishiwupi0164")
picture("hub-finals")

--- The selection's reward, and a finalist's last change.
tap("btnWeiMianJiangLi")
picture("rank-mail")
tap("btnYiJian")
picture("rank-reward", 3)
tap("WeiMianZhanEmailRewardPanel/btnOK")
close("WeiMianZhanBenFuRewardPanel")
gone("weiMianJiangLiPt")
tap("btnXiuGai1")
await("herosFirstLst0")
local leader = WarTeams.PlaneWar():Team(1):Get(0).templateId
drag_to(find("herosFirstLst0"), find("herosSecondLst0"))
tap("BtnBaoMing")
confirm("@dishiwupi0126")
equal(sent(Opcodes.REQUEST_WEIMIANZHAN_BUZHEN).duiwu2[1], leader)
gone("WeiMianZhanBuZhenPanel")

--- Bets on both sides of the evening; the results come by themselves.
tap("btnJueSai")
for number, side in pairs {[32] = 0, [31] = 1, [30] = 0} do
    tap(match(number, "btnZhiChi"))
    tap("WeiMianZhanYaZhuPanel/s1")
    tap("btnSupport" .. side)
    confirm()
    equal(sent(Opcodes.REQUEST_WEIMIANZHAN_BIWU, 1).rank, number)
    if number == 32 then picture("bet", 3) end
    close("WeiMianZhanYaZhuPanel")
end
go_to(20, 20, 50)
await(match(30, "btnVideo"))
equal(function() return number("txtJiFen1") + number("txtJiFen2") end, 3)
picture("finals", 3)
tap(match(32, "btnVideo"))
for battle = 1, 3 do
    skip_battle()
    shows("WeiMianZhanProcessResultPanel/txtRound", battle)
    tap("WeiMianZhanProcessResultPanel/btnOK")
end
gone("BattlePanel2")
tap("btnLog")
tap("WeiMianZhanYaZhuInfoPanel/btnLingQu")
picture("bet-paid")
tap("WeiMianZhanEmailRewardPanel/btnOK")
picture("bet-mails", 2)
close("WeiMianZhanYaZhuInfoPanel")
close("WeiMianZhanJueZhanPanel")
go_to(21, 12, 1)
tap("btnXiuGai1")
tip("@dishipi0240")

--- The next war begins; the last one is history.
go_to(26, 9)
shows("WeiMianZhanBaoMingPanel/txtTitle", "@dishiwupi0158")
await("WeiMianZhanBaoMingPanel/btnBaoMing")
tap("btnShangCiZhanKuang")
tap("WeiMianZhanJueZhanPanel/tab6")
await(match(1, "btnVideo"))
picture("last-finals")
close("WeiMianZhanJueZhanPanel")
tap("btnMingRenTang")
shows("WeiMianZhanMingRenTangPanel/war", tr("dishiwupi0133", 4))
tap("WeiMianZhanMingRenTangPanel/btnBefore")
shows("WeiMianZhanMingRenTangPanel/war", tr("dishiwupi0133", 3))
tap("WeiMianZhanMingRenTangPanel/tab1")
tap("btnZhanKai")
picture("hall")
tap("btnOpenSel")
picture("wars")
tap("WeiMianZhanMingRenTangHistoryBar[1]")
shows("WeiMianZhanMingRenTangPanel/war", tr("dishiwupi0133", 1))
close("WeiMianZhanMingRenTangPanel")

--- The war's title is worn, and stands beside the player's words in the chat.
tap("btnChengHao")
tap("btnPeiDai")
equal(sent(Opcodes.REQUEST_CHENGHAO).id, 200009)
await("btnXieXia")
picture("titles")
tap("btnShengJiYuLan")
picture("title-preview")
tap("groupYuLan")
close_all()
tap("btnMap")
tap("btnChatMax")
write("ChatMaxPanel/txtMsg", "For the shore!")
tap("ChatMaxPanel/btnSend")
await("ChatMaxPanel/txtTitleLevel")
picture("title-in-chat")
