-- Saving what a hero wears, editing it, and putting it on another hero.

enter("smith")
local data = DataPool.instance
local function page() return data.equipSaveModel:GetActive(1) end

tap("btnJueSe")
tap("btnZhuangBei")
tap("btnYiJianEquip")
gone("TaoZhuangTipPanel")
tap("btnEquipSaveNew")
write("inputName", "Travels")
picture("naming")
tap("btnOk")
equal(function() return #page().equips end, 8)

tap("btnEquipConfig")
shows("EquipConfigBar[1]/groupName", "Travels")
await("EquipConfigBar[1]/imgChuanDaiZhong")
picture("loadouts")
tap("EquipConfigBar[1]/groupName")
write("inputName", "Journeys")
picture("renaming")
tap("btnOk")
confirm("@diqipi0117")
shows("EquipConfigBar[1]/groupName", "Journeys")

---- The editor

tap("EquipConfigBar[1]/btnConfig")
picture("editor")
local life = number("txtShengMing")
tap("EquipConfigInfoPanel/slot1")
picture("a piece of the loadout")
tap("EquipConfigInfoOnePanel/btnXieXia")
check(number("txtShengMing") < life, "the totals follow the working copy")
tap("EquipConfigEquipBar/EquipCell{R.20}")
picture("comparing in the editor")
tap("EquipConfigInfoTwoPanel/btnZb")
await("EquipConfigInfoPanel/slot8/suo")
tap("EquipConfigInfoPanel/btnSave")
equal(function() return #page().equips end, 6)
close("EquipConfigInfoPanel")

---- Another hero, and another order

tap("EquipConfigPanel/btnNext")
gone("imgChuanDaiZhong")
tap("EquipConfigBar[1]/btnEquip")
await("imgChuanDaiZhong")
local wearer = data.heroModel:GetEquipSaveHero(1)
check(not wearer.isMainRole and #wearer.equips == 6, "the companion wears the loadout")
tap("EquipConfigBar[1]/btnDown")
shows("EquipConfigBar[2]/groupName", "Journeys")
picture("on a companion")
tap("EquipConfigBar[2]/btnDelete")
confirm("@diqipi0116")
equal(function() return #page().equips end, 0)
close("EquipConfigPanel")
equal(sent(274).indexs[1], 2)
