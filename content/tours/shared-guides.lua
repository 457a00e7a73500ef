-- A tip bubble, the notice of a new feature, and a purchase that fails and then succeeds.

launch(4) -- a build on which the player chooses how to pay
enter("veteran")
local data, tables = DataPool.instance, StaticDataPool.instance

local TOWN_TIP = 50
server("state(RESPONSE_OPENSYSTEM).openBtns = {46, 54, 56, 60, 71, 131}") -- the same place's other bubbles
data.openSystemModel.openBtns:Clear()
for _, id in ipairs {46, 54, 56, 60, 71, 131} do data.openSystemModel.openBtns:Add(id) end
MainDownPanel.instance.guideTip50:CheckActive()
shows("guideTip50", MainDownPanel.instance.guideTip50.vo.desc)
picture("tip bubble")
tap("btnZhuCheng")
equal(sent(Opcodes.REQUEST_BTNTIPS).id, TOWN_TIP)
gone("guideTip50")

open(PANEL_ID.OpenTipPanel):Get(OpenTipPanel):Create(tables.staticOpenSystemPool:GetStaticDataVo(PANEL_ID.ZhaoMuPanel))
picture("new feature")
close("OpenTipPanel")
equal(sent(Opcodes.REQUEST_OPENSYSTEM).id, PANEL_ID.ZhaoMuPanel)

local diamonds = data.roleVo.rmb
PayTool.StartPay(tables.staticChongZhiPool:GetStaticDataVo(11), PayButton.ChongZhiBar)
await("ChongZhiMethodPanel")
picture("how to pay")

server('payments.mode = "fail"')
tap("btnWeiXin")
gone("payRect")
await("ChongZhiMethodPanel")
equal(data.roleVo.rmb, diamonds)
picture("not paid")

server('payments.mode = "credit"')
tap("btnAlipay")
gone("ChongZhiMethodPanel")
gone("payRect")
check(function() return data.roleVo.rmb > diamonds end, "the diamonds arrive")
picture("paid")
