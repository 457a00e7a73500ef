-- The way of a new player from the start screen to the town, with a picture of every stop.
-- `./run` plays it where there is no display.

local stops = 0

local function picture(name)
    stops = stops + 1
    screenshot(string.format("build/pictures/%02d %s.png", stops, name))
end

-- Waits for something to come up, as a player would.
local function await(name, seconds)
    for _ = 1, seconds * 6 do
        if find(name) then return end
        frames(10)
    end
    picture("stuck")
    print("nothing called " .. name .. " came up")
    quit(1)
end

local function tap(name)
    await(name, 20)
    click(name)
    frames(40)
end

frames(120)
picture("splash")
await("SystemGongGaoPanel", 30)
frames(40)
picture("notice")
tap("SystemGongGaoPanel/btnRead")
frames(40)
picture("start")

if find("btnStart") then
    click("btnStart")
else
    tap("txt")
    picture("accounts")
    tap("btnYouKe")
    tap("btnVisitorLogin")
    await("LoginPanel", 10)
    frames(60)
    picture("login")
    tap("LoginPanel/serverList")
    picture("servers")
    tap("cell0")
    tap("LoginPanel/btnLogin")
    await("LoginPanel2", 10)
    frames(40)
    picture("enter")
    tap("LoginPanel2/btnLogin")
end

frames(60)
picture("loading")
await("MainDownPanel", 60)
frames(60)

if find("CreateRolePanel") then
    tap("btnRandom")
    picture("name")
    tap("btnCreate")
    frames(60)
end
picture("map")
MainDownPanel.instance:ChangeMainMenu(1)
frames(60)
picture("town")
tap("headIcon")
picture("settings")
quit(0)
