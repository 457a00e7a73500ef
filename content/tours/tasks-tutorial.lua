-- A new player's way: the comic, the story, a name, and every guide of the tutorial.

use("tutorial")

enter("new", "greeted")
await("BlackPanel")
sees("@dishiwupi0843")
picture("comic 1", 1.2)
sees("@dishiwupi0848", 15)
picture("comic 2", 1.2)
check(not find("SiGePanel/btnCloseBg"), "the comic is not left by one stray tap")
drag("SiGePanel/btnMask", 0, 0)
sees("@dishiwupi0854", 15)
picture("comic 3", 1.2)
await("JuQingDialogPanel")
picture("opening story", 2)
tap("JuQingDialogPanel/btnSkip")
await("CreateRolePanel")
equal(server("return role().j"), 3)
tap("btnRandom")
picture("naming")
tap("btnCreate")
gone("BlackPanel")
await("GuideMaskPanel")
check(not find("OfflinePanel"), "there is no income yet")

local PICTURED = {"4-0", "5-0", "6-2", "6-3", "12-1", "16-1", "17-0", "21-0", "23-3", "25-0", "28-4", "31-0", "37-4"}
local pictured, guides = {}, {}
for _, place in ipairs(PICTURED) do pictured[place] = true end
follow_tutorial(43, function(id, row)
    guides[id] = true
    if pictured[id .. "-" .. row] then picture(("guide %d row %d"):format(id, row), 0.4) end
end)
for id = 4, 42 do check(guides[id] or id == 11 or id == 15, ("guide %d asks for something"):format(id)) end
check(server("return #filter(heroes.formation(), heroes.find)") == 4, "three friends were lined up")
check(server("return #state(1077).tianfus") == 1 and server("return #heroes.main().equips") > 0, "the lessons were done")
gone("GuideMaskPanel")
equal(function() return server("return role().j") end, 43)
