-- The town from end to end, its gates and dots, and the daily hub.

local function set_stage(stage)
    server("player.set_stage(%d)", stage)
    EventCenter.instance:CallEvent(GameEventTypeDefine.ShowNextLevelTitle, nil)
    frames(5)
end

local function leads_to(button, id)
    tap(button)
    check(function() return is_open(id) end, button .. " opens its panel")
    UIManager.instance:Destroy(id)
    wait(0.7)
end

enter("veteran+all-packs")
tap("btnZhuCheng")
picture("town")
local main = await("MainPanel"):Get(MainPanel)
for _, stop in ipairs {{664, "west"}, {-720, "middle"}, {-1434, "east"}} do
    main:ScrollView(stop[1], 0)
    picture("town " .. stop[2], 1)
end
check(not find("btnWeiMianZhan"), "the plane war has no building outside a review")
tap("drawer/btnOpen")
picture("drawer")
await("drawer/btnOpen")

tap("btnRiChang")
picture("activities")
scroll_to("btnGuangGao")
picture("more activities")
leads_to("RiChangPanel/btnEmail", PANEL_ID.EMAILPANEL)
tap("tabChallenges")
picture("challenges")
tap("tabTasks")
picture("tasks")
close("RiChangPanel")

-- The tower opens above stage 50.
enter("settler")
set_stage(50)
tap("btnZhuCheng")
tap("btnWuJin")
tip(tr("battle0002", "1-50"))
picture("locked tower", 0.2)
set_stage(51)
leads_to("btnWuJin", PANEL_ID.WuJinPanel)
picture("open tower")
tap("btnRiChang")
tap("tabChallenges")
shows("PVPPanel/SprOpen", tr("battle0002", "1-70"))
picture("locked challenges")
close("RiChangPanel")

-- At stage 11 a free pull is all that waits in the town.
enter("new")
set_stage(11)
server("state(RESPONSE_CHOUJIANG).oneRmbTime = now() - 1 send(RESPONSE_BUZHEN)")
await("zhuChengPT")
picture("bubbles and covers")
tap("btnZhuCheng")
scroll_to("btnZhaoMu")
await("zhaohuanPt")
await("guideTip36")
picture("free pull")
server("state(RESPONSE_CHOUJIANG).oneRmbTime = now() + DAY")
gone("zhaohuanPt")
gone("zhuChengPT")

-- A full bag leads to the forge.
enter("settler")
server('become("full-bag") give("1|0|1")')
await("ConfirmPanel")
picture("full bag")
confirm("@diqipi0099")
check(function() return is_open(PANEL_ID.EquipRongLianPanel) end, "the forge shows")

-- Only a build in review has the plane war's building.
enter("veteran")
GameMain.instance.inReview = true
tap("btnZhuCheng")
scroll_to("btnWeiMianZhan")
picture("review")
leads_to("btnWeiMianZhan", PANEL_ID.WeiMianZhanBaoMingFirstPanel)
