-- Assists: a hero is placed, banters and comes back; a task opens the next place.

local ISOLDE = 80600001

local function power() return server("return find(heroes.all(), {templateId = %d}).zhanli", ISOLDE) end

local function open_assists(owner)
    tap("btnZhuCheng")
    tap("btnZhuZhan")
    tap("ZhuZhanSelectHeroBar/" .. owner)
    gone("ZhuZhanSelectHeroPanel")
end

local function choose_companion(slot)
    tap(slot .. "/btnAdd")
    tap(await("ZhuZhanHeroBar/zhuanshu").Parent:Get("ZhuZhanHeroCell").heroIcon)
    await("ZhuZhanConfirmPanel/zhuanshu")
end

enter("assists")
open_assists("heroIcon1")
await("cells1/tipOpen")
picture("empty")
visit("ZhuZhanPanel/btnInfo", "ZhuZhanRulePanel", "rules")
visit("btnZhuanShuInfo", "ZhuZhanZhuanShuInfoPanel", "companions")
tap("btnAll")
tap("ZhuZhanSelectHeroBar/heroIcon2")
tip("@dishiwupi0107")
await("ZhuZhanSelectHeroBar/pt1")
picture("owners")
close("ZhuZhanSelectHeroPanel")

local alone = power()
visit("cells0/btnAdd", "ZhuZhanHeroChoosePanel", "candidates")
choose_companion("cells0")
picture("preview")
tap("ZhuZhanConfirmPanel/btnOK")
equal(sent(Opcodes.REQUEST_ZUZHAN_HERO, 1).zuzhanId, ISOLDE)
shows("cells0/txtAdd", "+20%")
check(power() > alone, "the assist raises her power")
await("twTalk")
picture("owner-speaks")
await("cells0/tw")
gone("twTalk", 0)
picture("assist-speaks")
tap("cells0/tw")
wait(6)
gone("txtTalk", 0)

-- The places open in their order.
tap("cells2/btnAdd")
tap("ZhuZhanTaskPanel/btnStart")
tip("@dishipi0328")
close("ZhuZhanTaskPanel")
tap("cells1/btnAdd")
tap("ZhuZhanTaskPanel/btnStart")
confirm("@dishipi0334")
tap("btnGiveup")
confirm("@dishipi0333")
sent(Opcodes.REQUEST_ZUZHAN_TASK, 3)
tap("ZhuZhanTaskPanel/btnStart")
confirm()
await("btnGiveup")
server("count(TASK.stage, 59)")
shows("taskBar", "59/60")
picture("task")
close("ZhuZhanTaskPanel")
server("count(TASK.stage)")
await("cells1/redPoint")
picture("task-done")
tap("cells1/renwuzhong")
tap("btnFinish")
sent(Opcodes.REQUEST_ZUZHAN_TASK, 2)

-- Two companions raise each other's places.
choose_companion("cells1")
tap("ZhuZhanConfirmPanel/btnOK")
shows("cells0/txtAdd", "+21%")
picture("two", 2)
for _, slot in ipairs {"cells0", "cells1"} do
    tap(slot .. "/heroIcon")
    sent(Opcodes.REQUEST_ZUZHAN_HERO, 2)
    await(slot .. "/btnAdd")
end
equal(power(), alone)

-- The main character's places follow the level.
enter("assists-third-rebirth")
open_assists("heroIcon0")
tap("cells2/btnAdd")
tip("@dishiwupi0101")
choose_companion("cells1")
tap("ZhuZhanConfirmPanel/btnOK")
await("cells1/heroIcon")
picture("main")
