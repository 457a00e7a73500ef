-- Every banner and every small button leads to its panel.

local function leads_to(button, id)
    tap(button)
    check(function() return UIManager.instance:GetPanelById(id) end, button .. " opens its panel")
    close_all()
end

enter("settler")
leads_to("column/btnEmail", PANEL_ID.EMAILPANEL)
leads_to("column/btnYaoJi", PANEL_ID.LianZhiPanel)
tap("btnFit/btnOpen")
wait(0.4)
leads_to("btnFit/btnShouChong", PANEL_ID.ShouChongPanel)
leads_to("btnFit/btnXinShouJingYan", PANEL_ID.XinShouJingYanPanel)
leads_to("btnFit/btnMengXinGongLve", PANEL_ID.GongLvePanel)
leads_to("btnFit/btnActive15", PANEL_ID.Active15PanelMenu)

server('become("stage-offers") set(state(RESPONSE_CHUFALIBAO), {a = {174, 1001, 1009, 1011, 1018}, b = {now(), now(), now(), now(), now()}})')
close_all()
local carousel = await("adComponent"):Get(AdComponent)
for page, banner in ipairs {
    {"btnXianShiLiBao", PANEL_ID.XianShiLiBaoPanel},
    {"btnZhengYiLiBao", PANEL_ID.ZhengYiLiBaoPanel},
    {"btnZhuangBeiLiBao", PANEL_ID.ZhuangBeiLiBaoPanel},
    {"btnXinYuanHuoDong", PANEL_ID.XinYuanPanel},
    {"btnSSLiBao", PANEL_ID.SSLiBaoPanel},
    {"btnSSsuiJiLiBao", PANEL_ID.SSsuiJiLiBaoPanel},
    {"btnGuangGao", PANEL_ID.GuangGaoPanel},
} do
    check(function()
        wait(0.1)
        return carousel.currIndex == page - 1 and not carousel.isAuto
    end, "the carousel turns to " .. banner[1])
    if page == 2 then picture("banners", 0) end
    leads_to(banner[1], banner[2])
end

-- The back key takes a brief notice away, and does not leave the game.
reenter()
for _, notice in ipairs {
    {"btnShiFaLv100", "ShiFalv100TipPanel"}, {"btnExpBuff", "ZhuanShenExpTipPanel"}, {"btnKaTuBuff", "KaTuBuffPanel"},
} do
    tap(notice[1])
    await(notice[2])
    back()
    gone(notice[2], 0.5)
end
