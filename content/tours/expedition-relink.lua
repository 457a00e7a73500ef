-- The link is lost in the middle of every kind of event, and the player goes on there.
use("maze")

local function relink()
    drop_link()
    server_silent(false)
    confirm("@dijiupi0021")
    gone("ReLinkPanel")
    wait(1)
    if find("BattlePanel2") then watch_battle() end
    -- The greetings of a login come again.
    if find("OfflinePanel") then close("OfflinePanel") end
    if find("ShopLevelUpPanel") then close("ShopLevelUpPanel") end -- a night has brought a round level
    if find("ConfirmPanel") then cancel() end
    if find("XinYuanPanel") then close("XinYuanPanel") end
end

-- The request of this step never arrives.
local function lost(step, ...)
    server_silent(true)
    step(...)
    relink()
end

local line = 1
local function left()
    line = line + 1
    moved_on(line)
end

local function collect()
    await("YuanZhengBattleInfoPanel")
    lost(tap, "YuanZhengBattleInfoPanel/btnStart")
    server("state(RESPONSE_YUANZHENG).h = 1")
    lost(function() tap("YuanZhengBattleInfoPanel/btnGet") confirm() end)
    tap("YuanZhengBattleInfoPanel/btnGet")
    confirm()
    take_rewards()
    left()
end

enter("wandering")
server("state(RESPONSE_YUANZHENG).c = 14")
open_maze()

server("expedition.lay(1)")
tap("eventBar3/cells2")
lost(tap, "eventBar3/cells2")
tour_requests()
meet(1)
collect()

meet(2)
tap("YuanZhengBattleInfoPanel/btnStart")
await("BattlePanel2")
relink()
tap("YuanZhengBattleInfoPanel/btnGet")
confirm()
take_rewards()
left()

server("state(RESPONSE_YUANZHENG_BUZHEN).d = filled(18, 100) state(RESPONSE_YUANZHENG_BUZHEN).d[18] = 0")
meet(3)
lost(function() tap("btnChoose2") confirm() sent(Opcodes.REQUEST_YUANZHENG, 5) end)
tap("btnChoose2")
confirm()
tap("YuanZhengReviveHeroBar[1]/hero0")
lost(tap, "btnRevive")
tap("btnRevive")
tip("@diqipi0044")
gone("YuanZhengRevivePanel")
left()

meet(4)
relink()
left()

for kind = 5, 8 do
    meet(kind)
    relink()
    tap("PandoraInfoPanel/btnOn")
    if kind >= 7 then
        collect()
    else
        relink()
        tap("PandoraPanel/btnOk")
        left()
    end
end

for kind = 9, 14 do
    meet(kind)
    local right = server('return kept("expedition").answer') - 1
    local answer = "btnAnswer" .. (kind == 9 and right or (right + 1) % 3)
    lost(tap, answer)
    tap(answer)
    relink()
    tap("SphinxInfoPanel/btnOn")
    if kind == 11 or kind == 12 then
        collect()
    else
        relink()
        tap("SphinxBuffPanel/btnOk")
        gone("SphinxPanel")
        server("state(RESPONSE_YUANZHENG_BUZHEN).d = filled(18, 100)")
        left()
    end
end

-- The choice of the next team outlasts it too.
next_day()
tap("btnConfig")
relink()
tap("btnShengJi")
equal(#sent(Opcodes.REQUEST_YUANZHENG_BUZHEN, 1).heroIndexs, 18)
