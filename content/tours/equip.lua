-- The equipment tab: dressing a hero, comparing, strengthening, locking and reforging.

enter("smith-vip")
local data = DataPool.instance
local function main() return data.heroModel:GetMainRole() end

tap("btnJueSe")
tap("btnZhuangBei")
picture("empty slots")
tap("tabSuits")
await("HeroEquipInfoPanel/objWuTaoZhuang")
tap("HeroEquipInfoPanel/btnLeave")

---- An empty slot offers what fits it

tap("HeroPanelEquipComponent/equips1")
picture("slot picker")
tap("HeroEquipSelectPanel/EquipCell{R.20}")
picture("a piece of the bag")
tap("EquipInfoOnePanel/btnZb")
sent(Opcodes.REQUEST_HERO_EQUIP, 1)
gone("HeroEquipSelectPanel")
shows("equips1/txtZhuangDeng", "R.20")
local function depth(path) return await(path):Get(ClipPanel).Depth end
check(depth("LevelUpAnimPanel") > depth("HeroEquipInfoPanel"), "the overview leaves the power gained in sight")
picture("power gained", 0.2)
gone("LevelUpAnimPanel")

---- One key completes the suit

local power = main().zhanli
tap("btnYiJianEquip")
equal(#sent(Opcodes.REQUEST_YIJIAN_EQUIP, 1).equipIndexs, 8)
await("TaoZhuangTipPanel")
picture("suit bonuses", 0.4)
gone("TaoZhuangTipPanel")
check(main().zhanli > power, "the hero is stronger")
tap("tabSuits")
await("HeroEquipInfoPanel/SuitAttributeBar")
picture("suits")
tap("tabValues")
shows("LabLife", main().hp)
picture("values")
tap("tabPieces")
tap("HeroEquipInfoPanel/checkBox")
tap("HeroEquipInfoPanel/btnLeave")

---- Filtering, comparing and strengthening

drag("tabScrollView", -190, 0)
wait(1)
local tab = find("HeroPanelEquipComponent"):Get(HeroPanelEquipComponent)
equal(tab.nowSortPos, 7)
picture("weapons")
tap("HeroEquipBar/EquipCell{R.20}")
await("EquipInfoTwoPanel/groupSale2")
local gold = data.roleVo.gold
tap("btnStreng2")
shows("packageCell/txtStrengLevel", "+1")
check(data.roleVo.gold < gold, "strengthening costs gold")
picture("comparing")
tap("EquipInfoTwoPanel/btnZb")
await("equips7/objFuShouSuo")
tap("equips7")
tip("@dishiwupi0036")
tap("btnYiJianShengJi")
shows("equips1/txtLevel", "+24")
picture("two-handed and strengthened")
tap("HeroEquipInfoPanel/btnLeave")

---- A worn piece

tap("equips1")
tap("btnStreng")
tip("@diqipi0109")
tap("btnLock")
await("btnLockOff")
tap("btnQiangHuaLock")
await("btnQiangHuaLockOff")
back()
tap("equips1")
await("btnQiangHuaLockOff")
tap("EquipInfoOnePanel/btnChat")
sent(Opcodes.REQUEST_SEND_EQUIP_INFO)
await("txtXuan")
picture("a worn piece", 3)

---- Reforging changes the chosen line alone

tap("EquipInfoOnePanel/btnXiLian")
picture("reforging")
tap("EquipXiLianPanel/btnXiLian")
tip("@diqipi0112")
tap("btnChoose1")
confirm("@diqipi0110")
await("imgXiLianZhongWenZi1")
local first, second = text("citiaoValue0"), text("citiaoValue1")
tap("EquipXiLianPanel/btnXiLian")
check(function() return text("citiaoValue1") ~= second end, "the chosen line changes")
equal(text("citiaoValue0"), first)
shows("txtTodayTime", 1)
picture("reforged")
tap("btnReset")
confirm("@diqipi0113")
await("imgXiLianWenZi1")
close("EquipXiLianPanel")
tap("EquipInfoOnePanel/btnXieXia")
await("equips1/txtWare")
tap("btnYiJianXieXia")
equal(function() return #main().equips end, 0)
