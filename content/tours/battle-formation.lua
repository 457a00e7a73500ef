-- The formation editor: removing, placing from the list, a talk, dragging, the filter, and a mode's own formation.

local function standing(slot, id) return server("return heroes.formation(%d)[%d]", id or 0, slot + 1) end

enter("veteran")
-- Two who have a bond: one stands, the other waits.
local friend = server([[
    local slots, main = heroes.formation(), heroes.main().index
    for slot = 1, 6 do slots[slot] = 0 end
    slots[2], slots[1], slots[6] = main, heroes.add(80600001).index, heroes.add(80500001).index
    return slots[1]
]])
tap("MainDownPanel/btnBuZhen")
await("BuZhenPanel")
picture("editor")

tap("heroCells1")
tap("heroCells1/btnXiaZhen")
tip("@dishiwupi0013")
tap("heroCells5")
picture("place-buttons")
tap("heroCells5/btnXiaZhen")
equal(function() return standing(5) end, 0)

local card
for _, node in ipairs(all("BuZhenHeroCell")) do
    local hero = node:Get(BuZhenHeroCell).nowHero
    if hero and hero.templateId == 80600002 then card = node end
end
tap(card)
picture("card-buttons")
tap("btnShangZhen")
picture("choice")
tap("heroCells4/boxShangZhen")
equal(sent(Opcodes.REQUEST_BUZHEN, 1).pos, 4)
await("groupTalk")
picture("talk")
tap("groupTalk/imgBg")
gone("groupTalk")

wait(3)
local newcomer = standing(4)
drag_to("heroCells4", "heroCells0")
equal(function() return standing(0) end, newcomer)
equal(standing(4), friend)

local editor = await("BuZhenPanel"):Get(BuZhenPanel)
drag("tabScrollView", 0, 130)
check(function() return editor.nowSortPos > 0 end, "the wheel filters")
picture("filtered", 1.5)
local class = editor.nowSortPos
for _, tab in ipairs(all("BuZhenHeroPosBar")) do
    if tab:Get(BuZhenHeroPosBar).pos == class - 1 then tap(tab) end
end
equal(function() return editor.nowSortPos end, class - 1)

tap("MainDownPanel/btnMap")
UIManager.instance:Create(PANEL_ID.BuZhenPanel2, UIManager.OwnLayer):Get(BuZhenPanel):Create(7)
shows("BuZhenPanel2/imgSys", "@zhucheng0024")
picture("arena")
close("BuZhenPanel2")

-- Early on, a bubble on the formation's button brings advice.
enter("new")
server("player.set_stage(14)")
reenter()
await("guideTip133")
tap("MainDownPanel/btnBuZhen")
await("BuZhenTipPanel")
picture("advice")
