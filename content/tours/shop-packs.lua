-- The gift packs and the battle pass.

use("rewards")
enter("packs")

open(PANEL_ID.ZhengYiLiBaoPanel)
tap("ZhengYiLiBaoPanel/btnBuy")
take_rewards()
picture("four-packs")
close_all()

open(PANEL_ID.SSLiBaoPanel)
shows("LabelTitles0", 1)
picture("heroes")
tap("SSLiBaoPanel/btnBuy")
shows("LabelTitles0", 2)
wait(3)
close_all()

open(PANEL_ID.ShenQiLiBaoPanel)
tap("ShenQiLiBaoPanel/btnBuy")
take_rewards()
shows("left/txtNum", 2)
picture("relics")
close_all()

for _, panel in ipairs {"SSsuiJiLiBaoPanel", "JueXingLiBaoPanel", "MeiZhouLiBaoPanel", "ZhuangBeiLiBaoPanel"} do
    open(PANEL_ID[panel])
    picture(panel)
    close(panel)
end

for pack, panel in ipairs {"HuoDongShenQiLiBaoPanel", "HuoDongJueXingLiBaoPanel", "HuoDongHuoBanLiBaoPanel"} do
    server("state(3004).e = %d", 1024 + pack)
    open(PANEL_ID[panel])
    picture(panel)
    tap(panel .. "/btnBuy")
    await(panel .. "/btnYiGouMai")
    wait(1)
    close_all()
end

local carousel = open(PANEL_ID.XianShiLiBaoPanel):Get(XianShiLiBaoPanel)
carousel:Create(StaticDataPool.instance.staticChuFaLiBaoPool:GetStaticDataVo(2))
picture("limited")
equal(carousel.selectGroup.nowSelect, 1)
tap("XianShiLiBaoPanel/btnRight")
equal(function() return carousel.selectGroup.nowSelect end, 2)
close_all()

server("count(TASK.tower, 50)")
open(PANEL_ID.ZhanLingPanel)
tap("ZhanLingBar[1]/btnLingQu")
await("ZhanLingBar[1]/btnJiXuLingQu")
wait(3)
picture("pass")
tap("ZhanLingBar[1]/btnJiXuLingQu")
await("ZhanLingPanel/btnYiGouMai")
wait(1)
tap("ZhanLingBar[1]/btnLingQu")
await("ZhanLingBar[1]/btnYiLingQu")
wait(3)
visit("btnProgress", "ZhanLingProgressPanel", "pass-tasks")
