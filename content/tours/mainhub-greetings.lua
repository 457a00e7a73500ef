-- What the main screen puts before a returning player after the login.

-- The offline income, then a reminder.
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
