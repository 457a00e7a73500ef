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
tap("bar1")
confirm()
await("LanguageDownloadPanel/btnOK", 60)
picture("language fetched")
tap("LanguageDownloadPanel/btnOK")
confirm("@dijiupi0003")

close_all()
UIManager.instance:AddRelinkPanel()
await("ReLinkPanel")
picture("relink")
drop_link()
confirm()
gone("ReLinkPanel")
