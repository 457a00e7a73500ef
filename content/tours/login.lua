-- The way of a new player from the start screen through the town and the settings.

launch(4, "settler")
frames(60)
picture("splash", 0)
-- The bar shows only while there is something to fetch.
check(function() return find("FirstPanel/rateBar/bar") or find("SystemGongGaoPanel") end, "the update begins")
if find("FirstPanel/rateBar/bar") then picture("update", 0) end
await("SystemGongGaoPanel", 60)
picture("notice")
tap("SystemGongGaoPanel/btnRead")
frames(100)
picture("start")

-- A build with accounts of its own lets the player choose one. Elsewhere the publisher's login runs by itself, or a
-- store's scripts open the choice.
if not find("LoginPanel2") then
    if find("FirstPanel/txt") then tap("FirstPanel/txt") else open(PANEL_ID.NewLoginPanel) end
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
end
tap("LoginPanel2/BtnLogin")

await("LoadingPanel")
frames(60)
picture("loading", 0)
await("CreateRolePanel", 60)
tap("btnRandom")
picture("name")
tap("btnCreate")
picture("map")
frames(160)
close("OfflinePanel")
tap("btnZhuCheng")
picture("town")

tap("headIcon")
picture("settings")
visit("SetPanel/headIcon", "HeadSelectPanel", "faces")
visit("btnEditName", "RenamePanel", "rename")
if not find("btnAccountCenter") then visit("btnBangDing", "VisitorLoginPanel", "tie account") end
visit("btnXiuGai", "ZhuCeResetPanel", "password")
visit("btnShiMing", "ShiMingRenZhengPanel", "identity")
visit("btnShare", "SharePanel", "share")
tap("btnMusic")
picture("music")
tap("2: MusicSelectBar")
tap("txtLanguage")
picture("languages")
tap(DeviceLanguages.IsChosen(1) and "bar2" or "bar1")
picture("question")
cancel()
tap("LanguageMenuPanel/btnCloseBg")
tap("SetPanel/btnCloseBg")
