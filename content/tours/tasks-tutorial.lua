-- The guides that open the town; the earlier ones belong to the first day's tour. Then a player who runs ahead of them.

use("tutorial")

local function resume(situation, guide_id, at_stage)
    enter(situation, "greeted")
    server([[
        set(role(), {c = "Newcomer", j = %d})
        player.set_stage(%d)
        state(RESPONSE_OPENSYSTEM).openIds = {}
        battle.force("win")
    ]], guide_id, at_stage)
    reenter("greeted")
    play_until(function() return true end)
end

resume("settler", 35, 60)
local PICTURED = {["35-3"] = "the gallery", ["36-5"] = "the arena", ["37-4"] = "a lair", ["42-3"] = "the last guide"}
local guides, noticed = {}, false
play_until(tutorial_over, {free = take_shortcut, guided = function(id, row)
    guides[id] = true
    if PICTURED[id .. "-" .. row] then picture(PICTURED[id .. "-" .. row], 0.4) end
end, notice = function()
    if not noticed then picture("a feature opens", 0) end
    noticed = true
end})
for id = 35, 42 do check(guides[id], ("guide %d asks for something"):format(id)) end
gone("GuideMaskPanel")
equal(function() return server("return role().j") end, 43)

---- Nobody gets into a building while the fight for it lasts

resume("settler", 36, 70)
tap("btnAttack")
tap("btnRiChang")
tap("RiChangPanel/tabChallenges")
tap("RiChangPanel/PVPPanel")
tip("1-70")
play_until(function() return guide().nowStep > 36 end)

---- Who has read the tavern's notice and spent the free call all the same is still led all the way

enter("new", "greeted")
server([[
    set(role(), {c = "Newcomer", j = 16})
    player.set_stage(8)
    heroes.add(80400003)
    state(RESPONSE_CHOUJIANG).oneRmbTime = now() + DAY
    state(RESPONSE_OPENSYSTEM).openIds = {101}
]])
reenter("greeted")
play_until(function() return guide().nowStep > 22 end)
equal(server("return #heroes.all()"), 3)
