-- Daily tasks and their chests, the newcomers' rewards, the strategy guide, achievements and titles.

local function to_tasks()
    tap("btnMap")
    tap("btnRiChang")
    tap("RiChangPanel/tabTasks")
end

use("tutorial")
launch(4) -- a build that can share
enter("settler+tasks-almost-done")

---- A task leads to where it is done, and its points open a chest

to_tasks()
picture("tasks")
tap("box0")
await("BoxInfoPanel")
picture("inside a chest")
back()
tap("EverydayTaskBar{2/3}/btnGo")
await("EquipRongLianPanel")
tap("cell7")
sent(Opcodes.REQUEST_EQUIP_JIANDING, 1)
to_tasks()
shows("EverydayTaskBar[1]/txtTime", "3/3")
picture("a task is done")
tap("EverydayTaskBar[1]/btnLingQu")
equal(sent(Opcodes.REQUEST_EVERYDAYTASK).taskId, 1)
wait(3)
gone("EverydayTaskBar/btnLingQu")
await("box0/kelingqu")
picture("a chest is ready")
tap("box0")
equal(sent(Opcodes.REQUEST_EVERYDAYTASK).taskId, 1001)
wait(3)
tap("box0")
tip("@qiandao0004")
next_day()
await("box0/weilingqu")
close_all()
open(PANEL_ID.EveryDayTaskPanel)
picture("tasks alone")
close_all()

---- A level's reward moves to the end

tap("btnRiChang")
tap("RiChangPanel/btnXinShouJingYan")
shows("XinShouJingYanBar[1]/txtTitle", "Lv.5")
picture("level rewards")
tap("XinShouJingYanBar[1]/btnLingQu")
equal(sent(Opcodes.REQUEST_XINGSHOUJINGYAN).id, 1)
wait(3)
shows("XinShouJingYanBar[1]/txtTitle", "Lv.10")
for _ = 1, 3 do drag("XinShouJingYanPanel/scrollView", 0, 360) end
await("XinShouJingYanBar/btnFinish")
picture("claimed", 1.5)
close("XinShouJingYanPanel")

---- The strategy guide

tap("RiChangPanel/btnGongLve")
for page = 0, 3 do
    tap("GongLvePanel/tab" .. page)
    sees("@gonglve01" .. page .. "1")
    if page < 2 then picture("advice " .. page) end
end
tap("GongLvePanel/checkBox")
close_all()
tap("btnMap")
gone("btnMengXinGongLve")

---- Achievements are announced, and the last of a chain brings a title

server('become("achievements-almost-done") count(TASK.recruit)')
shows("AchievementProgressPanel/txtProgress", "50/100")
picture("achievement")
tap("AchievementProgressPanel/btnOK")
gone("AchievementProgressPanel")
server("count(TASK.appraise)")
sees("@diwupi0138")
picture("end of a chain")
close("AchievementProgressPanel")

tap("btnJueSe")
tap("btnTiShengTab")
tap("btnChengJiu")
tap("AchievementPanel/tab3")
shows("summary/txtProgress", "1/2")
picture("chains")
tap("AchievementPanel/tab2")
tap("AchievementCell[1]/txtName")
equal(function() return count("AchievementSmallBar/imgWanCheng") end, 2)
picture("steps")
tap("AchievementCell[1]/btnPreview")
picture("preview")
close("AchievementPreviewPanel")
tap("AchievementCell[1]/txtName")
gone("AchievementSmallBar")
visit("AchievementPanel/btnHelp", "AchievementInfoPanel", "rules")
close("AchievementPanel")

tap("btnChengHao")
tap("TitleBar[1]/btnChange")
equal(sent(Opcodes.REQUEST_CHENGHAO).id, 100006)
await("TitleBar[1]/btnXieXia")
picture("titles")
tap("TitleBar[1]/btnXieXia")
equal(sent(Opcodes.REQUEST_CHENGHAO).id, 0)
await("TitleBar[1]/btnChange")
close_all()

---- A dialog that only scripts open

local row = StaticDataPool.instance.staticGuidePool:GetStaticDataVo(4, 0)
open(PANEL_ID.TipGuidePanel):Get(TipGuidePanel):Create(row)
DataPool.instance.roleVo.guideId = row.id
tap("TipGuidePanel/btnNext")
shows("TipGuidePanel/txtDesc", row.desc)
picture("typed")
DataPool.instance.roleVo.guideId = row.id -- again, in case the link was lost
tap("TipGuidePanel/btnNext")
gone("TipGuidePanel")

---- A won stage brings news: its icon flies to the bar, and its bubble goes for good once it is followed

enter("stage-young")
server('player.set_stage(9) battle.force("win")')
reenter()
tap("btnAttack")
for _ = 1, 300 do
    if find("GuideIconFlyPanel") then break end
    answer_popup()
    wait(0.3)
end
await("guideTip46")
picture("news", 0.3)
gone("GuideIconFlyPanel")
tap("btnZhuCheng")
equal(sent(Opcodes.REQUEST_BTNTIPS).id, 46)
reenter()
check(not MainDownPanel.instance.guideTip46.active, "the bubble stays away")

---- A hard boss who wins points to the advice and to the formation, and does so again after the next defeat

for _, hard in ipairs {{14, "guideTip133"}, {20, "guideTip134"}} do
    local boss, bubble = table.unpack(hard)
    enter("stage-young")
    server('player.set_stage(%d) battle.force("lose")', boss)
    reenter()
    for round = 1, 2 do
        local look = boss == 14 and round == 1 and picture or function() end
        tap("btnAttack")
        await("BattleResultPanel/guideTip135", 90)
        look("a defeat", 1)
        close("BattleResultPanel")
        await(bubble)
        wait(2.5) -- the tavern's gift flies in first
        look("a bubble on the bar")
        tap("MainDownPanel/btnBuZhen")
        await("BuZhenTipPanel")
        look("formation advice")
        close("BuZhenTipPanel")
        gone(bubble)
        tap("btnMap")
    end
end
