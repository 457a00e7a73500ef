-- Recruiting: the free call, the odds, and ten calls with their reveals.

local function close_reveal(name)
    local reveal
    check(function()
        reveal = all("HeroFirstGetPanel/closeHint")[1] or all("HeroFirstGetLiHuiPanel/closeHint")[1]
        return reveal
    end, "a hero is revealed")
    if name then picture(name, 0) end
    tap("btnClose")
    wait(0.1)
end

enter("settler")
server('give("3|0|1400") state(RESPONSE_OPENSYSTEM).openBtns = filter(state(RESPONSE_OPENSYSTEM).openBtns, function(id) return id ~= 22 and id ~= 65 end)')
reenter()
tap("btnZhuCheng")
tap("btnZhaoMu")
shows("btnOneRmb", "@zhaomu0002")
picture("recruit")
visit("ZhaoMuPanel/btnInfo", "BoxShowPanel", "odds")

tap("btnTenRmb")
tip("@dishipi0180")
tap("btnOneRmb")
equal(sent(Opcodes.REQUEST_CHOUJIANG).id, 1)
await("ZhaoMuRewardPanel")
picture("single", 0.3)
close_reveal()
shows("btnOneRmb", 150)

-- The free ten calls are still there when their request went down with the link.
await("guideTip65")
server_silent(true)
tap("btnTenRmb")
gone("guideTip65")
drop_link()
server_silent(false)
confirm("@dijiupi0021")
gone("ReLinkPanel")
wait(1)
if find("OfflinePanel") then close("OfflinePanel") end
await("guideTip65")

-- Two new heroes, one of them twice, among known ones. The first ten calls cost nothing, however often one taps.
local diamonds = server("return owned(REWARD.diamonds)")
server([[
    local new = filter(rows("Boxshow"), function(odds)
        return odds.quality >= 4 and not find(state(RESPONSE_LAXIANG).laxiangs, {id = odds.hero})
    end)
    local plain = filter(rows("Boxshow"), function(odds) return odds.quality < 3 end)
    for _ = 1, 2 do
        fix_draws(new[1].hero, new[#new].hero, new[1].hero)
        for i = 1, 7 do fix_draws(plain[math.min(i, #plain)].hero) end
    end
]])
local ten = await("btnTenRmb")
local panel = await("ZhaoMuPanel"):Get("ZhaoMuPanel")
panel:BtnClick(ten)
panel:BtnClick(ten)
equal(sent(Opcodes.REQUEST_CHOUJIANG).id, 2)
picture("summoning", 2.5)
tap("ZhaoMuPanel/btnSkip")
tap("ZhaoMuRewardTenPanel/btnSkip")
close_reveal("reveal")
wait(0.7)
close_reveal("second-reveal")
gone("closeHint")
picture("ten", 2)
equal(server("return state(RESPONSE_CHOUJIANG).tenRmbExp"), 1)
equal(server("return owned(REWARD.diamonds)"), diamonds)

-- The same ten again: nobody is new, and nothing stops the cards.
tap("btnAgain")
gone("ZhaoMuRewardTenPanel")
await("ZhaoMuRewardTenPanel")
picture("cards", 1)
gone("ZhaoMuRewardTenPanel/btnSkip")
equal(server("return owned(REWARD.diamonds)"), diamonds - 1350)
close("ZhaoMuRewardTenPanel")

-- A refusal frees the buttons, and a poor player sends nothing.
server("pay(reward(REWARD.diamonds, owned(REWARD.diamonds)))")
wait(1)
tap("btnTenRmb")
tip("@diwupi0107")
DataPool.instance.roleVo.rmb = 5000
tap("btnOneRmb")
tip()
equal(panel.ifClick, false)
equal(HeroFirstGetManager.Instance.delayStart, false)
