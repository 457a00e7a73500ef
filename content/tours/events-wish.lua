-- The wishing event.
use("events")
enter("veteran")
server('pay(reward(REWARD.item, owned(REWARD.item, 4300034) - 1, 4300034)) state(RESPONSE_XINYUAN).g = 84')

activity("btnXinYuan", "XinYuanPanel")
await("XinYuanPanel/cells0/ObjSelect")
tap("XinYuanPanel/cells1")
await("XinYuanPanel/cells1/ObjSelect")
shows("txtXuYaoBaoDi", 6)
picture("wish")
visit("XinYuanPanel/btnRule", "XinYuanRulePanel", "wish-rules")
visit("btnJiangLiYiLan", "XinYuanShowPanel", "wish-prizes")
tap("XinYuanPanel/btnInfo")
tap("XinYuanSelectPanel/cells2")
await("XinYuanSelectPanel/cells2/ObjSelect")
picture("wish-choice")
close("XinYuanSelectPanel")

local function pass_reveal()
    local reveal = check(function() return find("HeroFirstGetPanel") or find("HeroFirstGetLiHuiPanel") end, "a reveal")
    back() -- too early
    wait(3)
    tap(reveal.Name .. "/btnClose")
end

-- The guarantee falls within these ten.
tap("btnZhaoMuTen")
pass_reveal()
wait(1.5)
picture("wish-ten")
tap("XinYuanRewardTenPanel/btnOK")
check(number("txtXuYaoBaoDi") > 80, "the guarantee counts anew")

tap("btnZhaoMuOne")
await("XinYuanRewardPanel")
picture("wish-one")
close("XinYuanRewardPanel")

tap("btnBide")
confirm("@fenhang0380")
pass_reveal()
gone("XinYuanRewardPanel")

-- Without a certain slip the button leads to the packs.
tap("btnBide")
tap("xinYuanLiBaoBars0/btnBuy")
take_rewards()
shows("xinYuanLiBaoBars0/txtXianGou", 0)
picture("wish-packs")

-- The event ends: the next message closes the panel and its popup.
advance(7 * 86400)
server("send(RESPONSE_XINYUAN)")
gone("XinYuanPanel")
gone("XinYuanLiBaoPanel")
