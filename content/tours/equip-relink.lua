-- The link is lost under the equipment tab and the forge: they go on with the new records.

enter("smith")
tap("btnJueSe")
tap("btnZhuangBei")
tap("btnYiJianEquip")
gone("TaoZhuangTipPanel")
tap("HeroEquipInfoPanel/btnLeave")
relink()

tap("HeroEquipBar/EquipCell{R.20}")
tap("btnStreng2")
shows("packageCell/txtStrengLevel", "+1")
back()
shows("HeroEquipBar/EquipCell{R.20}/txtLevel", "+1")

tap("equips1")
relink()
tap("btnStreng")
shows("txtStrengLevel", "+1")
back()
shows("equips1/txtLevel", "+1")

tap("btnDaZao")
local chosen = #DataPool.instance.uiData.rongLianSelectEquips
relink()
equal(count("RongLianEquipSelectBar/selectImg") > 0, true)
equal(#DataPool.instance.uiData.rongLianSelectEquips, chosen)
hold("RongLianEquipSelectBar[1]/equip1", 0.4)
tap("btnLock")
await("btnLockOff")
back()
await("RongLianEquipSelectBar[1]/equip1/suo")
