-- The gift packs and the battle pass.

use("offers")

enter("packs")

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

-- Waits until the stage screen's carousel has turned to a banner.
local function tap_banner(name)
    local banners = await("adComponent")
    check(function()
        wait(0.5)
        local banner = find(name)
        return banner and not banners:Get(AdComponent).isAuto and
               math.abs(banner.WorldPosition.x - banners.WorldPosition.x) < 0.01
    end, "the carousel turns to " .. name)
    tap(name)
end

for pack, event in ipairs {"HuoDongShenQiLiBao", "HuoDongJueXingLiBao", "HuoDongHuoBanLiBao"} do
    local panel = event .. "Panel"
    server("state(RESPONSE_CHUFALIBAO).e = %d", 1024 + pack)
    tap_banner("btn" .. event)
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
activity("btnZhanLing")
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

-- A victory beyond stage 17 brings two offers, one over the other.
enter("new")
server("player.set_stage(18)")
server('send(set(battle.sample(BATTLE.stage, {winner = 1}), {b = 17, d = "1|0|300", operate = 2}))')
await("BattleHeroCell", 30)
await("battleGroup/BattlePanel"):Get(BattlePanel):TiaoGuo()
close("BattleResultPanel")
tap("ZhengYiLiBaoPanel/btnBuy")
take_rewards()
shows("ZhengYiLiBaoPanel/txtVipPoint", 30)
await("ZhengYiLiBaoPanel/btnBuy")
picture("four-packs", 2)
close("ZhengYiLiBaoPanel")
shows("LabelTitles0", 1)
picture("heroes")
tap("SSLiBaoPanel/btnBuy")
shows("LabelTitles0", 2)
