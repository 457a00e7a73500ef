-- The rarer panels of the settings, and a link that is looked for again.
enter("veteran")
open(PANEL_ID.IOSCommentPanel)
picture("rating")
tap("IOSCommentPanel/btnGo")
gone("IOSCommentPanel")

local regions = StaticDataPool.instance.staticCitySetPool.cityname1
UIManager.instance:Create(PANEL_ID.CityDropMenuPanel, UIManager.OwnLayer):Get(CityDropMenuPanel):Create("cityname1", "")
shows("CityDropMenuPanel", regions[0])
picture("regions")
close_all()

tap("btnZhuCheng")
tap("headIcon")
tap("SetPanel/btnPrivateRule")
picture("privacy")
tap("PrivateRulePanel/btnRead")

-- A language that is not on the device is fetched first.
localStorage.setItem("LanguageList", "[]")
tap("txtLanguage")
tap(DeviceLanguages.IsChosen(1) and "bar2" or "bar1")
confirm()
await("LanguageDownloadPanel/btnOK", 60)
picture("language fetched")
tap("LanguageDownloadPanel/btnOK")
confirm("@dijiupi0003")

close_all()
tap("headIcon")
tap("SetPanel/checkGongLve")
close_all()
drop_link()
server_silent(true)
confirm("@dijiupi0021")
await("ReLinkPanel")
picture("relink")
await("ConfirmPanel", 20) -- the login was not answered
server_silent(false)
confirm("@dijiupi0021")
gone("ReLinkPanel")
wait(1)
check(not DataPool.instance.uiData.showGongLveInBattle, "the guide's button stays off over a relink")
