-- What the main screen puts before a player after the login.

local function tap_lit_area()
    await("guideAreaMask")
    wait(1)
    drag("guideAreaMask/texC", 0, 0) -- a touch on whatever lies there
end

-- A new player: comic, story and naming; then the tutorial, which lets go again.
enter("new", "greeted")
await("BlackPanel")
close("SiGePanel")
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
picture("tutorial", 1.5)
tap_lit_area()
tap_lit_area()
gone("GuideMaskPanel")
picture("stage map")

server("player.set_stage(8) send(1047)")
EventCenter.instance:CallEvent(GameEventTypeDefine.ShowNextLevelTitle, nil)
EventCenter.instance:CallEvent(GameEventTypeDefine.GuideEvent, nil)
picture("to the town", 1.5)
tap("GuideMaskPanel/btnZhuCheng") -- the button itself is lit, so it is met on a screen of any height
await("zhuchengGroup")
gone("GuideMaskPanel")
picture("first town")
tap("MainDownPanel/btnMap")
tap("MainDownPanel/btnZhuCheng")
await("zhuchengGroup")

-- A returning player: the offline income, then a reminder.
enter("settler+boss-slayer")
advance(3600)
reenter("greeted")
await("OfflinePanel")
picture("offline income")
close("OfflinePanel")
await("ConfirmPanel")
picture("reminder")
confirm("@dishiwupi0074")
check(function() return UIManager.instance:HadOpenPanel(PANEL_ID.AchievementPanel) end, "the titles open")
