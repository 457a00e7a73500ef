-- The way of a new player from the start screen through the town and the settings, with a picture of every stop.
-- `./run` plays it where there is no display.

local folder = pictures or "build/pictures"
local stops = 0

local function picture(name)
    stops = stops + 1
    screenshot(string.format("%s/%02d %s.png", folder, stops, name))
end

-- Waits for something to come up, as a player would.
local function await(name, seconds)
    for _ = 1, (seconds or 20) * 6 do
        if find(name) then return end
        frames(10)
    end
    picture("stuck")
    error("nothing called " .. name .. " came up")
end

local function tap(name)
    await(name)
    click(name)
    frames(20)
end

-- Opens a panel by its button, looks at it and closes it again.
local function visit(button, panel, name)
    tap(button)
    await(panel)
    picture(name)
    tap(panel .. "/btnCloseBg")
end

frames(60)
picture("splash")
await("FirstPanel/rateBar/bar")
frames(120)
picture("update")
await("SystemGongGaoPanel", 60)
frames(20)
picture("notice")
tap("SystemGongGaoPanel/btnRead")
frames(100)
picture("start")

tap("FirstPanel/txt")
picture("accounts")
tap("btnYouKe")
picture("guest")
visit("btnRegNormal", "ZhuCePanel", "new account")
visit("btnRegMobile", "RegisterMobilePanel", "phone")
tap("btnVisitorLogin")
await("LoginPanel")
frames(160)
picture("login")
visit("btnForget", "PasswordResetPanel", "forgotten password")
tap("LoginPanel/ServerList")
picture("servers")
tap("cell0")
tap("LoginPanel/BtnLogin")
await("LoginPanel2")
picture("enter")
tap("LoginPanel2/BtnLogin")

await("LoadingPanel")
frames(60)
picture("loading")
await("CreateRolePanel", 60)
tap("btnRandom")
picture("name")
tap("btnCreate")
picture("map")
frames(160)
tap("btnZhuCheng")
picture("town")

tap("headIcon")
picture("settings")
visit("SetPanel/headIcon", "HeadSelectPanel", "faces")
visit("btnEditName", "RenamePanel", "rename")
visit("btnBangDing", "VisitorLoginPanel", "tie account")
visit("btnXiuGai", "ZhuCeResetPanel", "password")
visit("btnShiMing", "ShiMingRenZhengPanel", "identity")
visit("btnShare", "SharePanel", "share")
tap("btnMusic")
picture("music")
tap("2: MusicSelectBar")
tap("txtLanguage")
picture("languages")
tap("bar1")
picture("question")
tap("ConfirmPanel/btnCancel")
tap("LanguageMenuPanel/btnCloseBg")
tap("SetPanel/btnCloseBg")
quit(0)
