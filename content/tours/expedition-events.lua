-- Every kind of event is met and left; a hero falls and is woken.
use("maze")

enter("wandering")
server("state(RESPONSE_YUANZHENG).c = 14")
open_maze()

local line = 1
local function left()
    line = line + 1
    moved_on(line)
end

local function fell_one() server("state(RESPONSE_YUANZHENG).lineMaps[state(RESPONSE_YUANZHENG).a].evtList[3].hps[1] = 0") end

-- As if a fight had been fought.
local function collect(title)
    shows("YuanZhengBattleInfoPanel/txtTitle", title)
    fell_one()
    server("state(RESPONSE_YUANZHENG).h = 1")
    tap("YuanZhengBattleInfoPanel/btnGet")
    confirm()
    take_rewards()
    left()
end

-- A lost battle is begun anew, and the lost attempt kept after all.
meet(2)
fight("lose")
tap("YuanZhengBattleInfoPanel/btnReset")
confirm("@migong0038")
shows("YuanZhengBattleInfoPanel/txtTime", "2/3")
tap("btnDamage")
tap("imgChoose0")
await("imgChoosed0")
picture("wounds")
close("YuanZhengDamageInfoPanel")
tap("YuanZhengBattleInfoPanel/btnInfo")
picture("fallen")
tap("groupInfo")
fell_one()
tap("btnContinue")
tip("@diwupi0080")
collect("@migong0018")

meet(3)
picture("temple")
tap("btnChoose2")
confirm("@migong0044")
tap("YuanZhengReviveHeroBar[2]/hero3")
tip("@diqipi0041")
tap("YuanZhengReviveHeroBar[1]/hero0")
picture("revive")
tap("btnRevive")
tip("@diqipi0044")
gone("YuanZhengRevivePanel")
left()

meet(4)
left()

for _, kind in ipairs {5, 6} do
    meet(kind)
    if kind == 5 then picture("box") end
    tap("PandoraInfoPanel/btnOn")
    await(kind == 5 and "PandoraPanel/groupReward" or "PandoraPanel/groupEvent")
    picture("box-" .. kind)
    tap("PandoraPanel/btnOk")
    left()
end

for kind, title in ipairs {"@migong0017", "@migong0018"} do
    meet(6 + kind)
    tap("PandoraInfoPanel/btnOn")
    collect(title)
end

for kind = 9, 14 do
    meet(kind)
    if kind == 9 then
        reenter()
        open_maze()
        tap("eventBar3/cells2")
        picture("riddle")
    end
    local right = server('return kept("expedition").answer') - 1
    tap("btnAnswer" .. (kind == 9 and right or (right + 1) % 3))
    shows("SphinxInfoPanel/txtDesc", kind == 9 and "@migong0041" or "@migong0042")
    tap("SphinxInfoPanel/btnOn")
    if kind == 11 or kind == 12 then
        collect(kind == 11 and "@migong0017" or "@migong0018")
    else
        if kind == 10 or kind == 14 then picture("riddle-" .. kind) end
        tap("SphinxBuffPanel/btnOk")
        left()
    end
end

tap("YuanZhengPanel/btnBuff")
await("YuanZhengBuffIcon")
picture("effects")
close("YuanZhengBuffPanel")
open(PANEL_ID.YuanZhengBuffInfoPanel)
picture("effects-help")

-- The map goes on, too, when nobody was woken.
enter("wandering")
server("state(RESPONSE_YUANZHENG_BUZHEN).d = filled(18, 100) state(RESPONSE_YUANZHENG_BUZHEN).d[18] = 0")
open_maze()
meet(3)
tap("btnChoose2")
confirm("@migong0044")
close("YuanZhengRevivePanel")
close("TempleOfTheLightPanel")
moved_on(2)
