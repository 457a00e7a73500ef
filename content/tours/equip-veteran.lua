-- Long names, large numbers and rebirth badges; the suit lock.

enter("veteran")
local data = DataPool.instance

tap("btnJueSe")
tap("btnZhuangBei")
tap("btnYiJianShengJi")
shows("equips0/txtLevel", "+180")
picture("strengthened", 4)
tap("HeroEquipInfoPanel/btnLeave")
tap("HeroEquipBar/EquipCell")
picture("comparing")

-- No button throws a piece away, but a script can.
local popup = (find("EquipInfoTwoPanel") or await("EquipInfoOnePanel")):Get(BasePanel)
local pieces = server("return #equipment.bag()")
popup:OK(nil)
sent(Opcodes.REQUEST_HERO_EQUIP, 3)
equal(function() return server("return #equipment.bag()") end, pieces - 1)
tap("btnEquipSaveNew")
tap("btnOk")
tap("btnEquipConfig")
picture("loadouts", 2)
close("EquipConfigPanel")

tap("btnDaZao")
tap("checkboxSuoDing")
tap("checkboxSuoDing")
sent(Opcodes.REQUEST_EQUIP_YIJIAN_SUO)
check(function() return #data.equipModel:GetRongLianEquip(false, false, false, false, false, true, true) == 0 end,
      "every suit piece is locked")
picture("forge", 2)
