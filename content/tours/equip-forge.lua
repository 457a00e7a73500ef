-- The forge: smelting and the three ways to appraise; then the suit exchange.

enter("smith-waiting")
local data = DataPool.instance
local function bag() return #data.equipModel.items end

tap("btnDaZao")
await("EquipRongLianPanel/imgTip")
await("cell7/groupActive")
picture("forge")
tap("btnChaKan")
picture("an appraised piece")
back()
tap("btnLingQu")
equal(sent(Opcodes.REQUEST_EQUIP_JIANDING, 2).wareType, 7)
gone("EquipRongLianPanel/imgTip")
tap("cell1/btnInfo")
picture("suit offer")
back()

---- Smelting by quality

local pieces, essence = bag(), number("RongLianEquip/txtRongLian")
tap("RongLianEquip/btnOpen")
tap("box3")
picture("smelting")
tap("btnRongLian")
picture("burning", 0.1)
local smelted = #sent(Opcodes.REQUEST_EQUIP_RONGLIAN).equips
equal(bag, pieces - smelted)
check(function() return number("RongLianEquip/txtRongLian") > essence end, "smelting gives essence")
tap("RongLianEquip/btnClose")
wait(0.5)

---- A run ends at a suit piece, which waits to be claimed

tap("JianDingEquipNew/checkbox")
tap("cell2")
await("btnStop")
picture("a run", 0.1)
server('kept("appraisal").next_is_suit = true')
tip("@diqipi0097")
await("nowEquip/imgSuo")
picture("a suit piece", 0.2)
pieces = bag()
tap("btnLingQu")
equal(bag, pieces + 1)

---- A hundred at once

tap("jianDing100Mask")
tap("boxes2")
picture("smelt at once")
tap("RongLianSetPanel/btnOK")
tip("@dishierpi0046")
tap("cell7")
equal(#sent(Opcodes.REQUEST_EQUIP_JIANDING, 3).equipIndexs, 3)
check(function() return number("JianDingResultPanel/txtRongLian") > 0 end, "smelting gave something back")
picture("a hundred appraised")
tap("JianDingResultPanel/btnLeave")

---- Two suit pieces for a third

tap("btnZhuCheng")
tap("btnRiChang")
tap("RiChangPanel/btnTaoZhuangDuiHuan")
for input = 1, 2 do
    tap("btnChoose" .. input)
    if input == 1 then picture("pieces to give") end
    tap("EquipChangeCell{R.30}")
    gone("NormalEquipSelectPanel")
end
tap("btnResult")
picture("pieces to get")
tap("ShopTuJianCell")
await("itemResult")
picture("exchange")
pieces = bag()
tap("btnChange")
confirm("@diqipi0095")
await("GetRewardPanel")
equal(bag, pieces - 1)
picture("exchanged")

---- The view with cards, in the place of the other, for a player who has not followed its tips yet

enter("smith")
data = DataPool.instance
server("player.set_stage(100)")
local followed = data.openSystemModel.openBtns
for i = #followed - 1, 0, -1 do
    if followed[i] == 14 or followed[i] == 69 then followed:RemoveAt(i) end
end
tap("btnDaZao")
await("JianDingEquipNew"):Destroy()
Tools.CreateGameObject("UI/EquipPanel/JianDingEquip", find("EquipRongLianPanel/upper"), {x = 0, y = 0, z = 0}, {x = 1, y = 1, z = 1})
find("EquipRongLianPanel"):Get(EquipRongLianPanel).imgTip.Scale = {x = 0, y = 0, z = 0}  -- it marks a button that went with the other view
await("guideTip14")
picture("cards")
tap("JianDingEquip/cell1")
gone("cell1/kabao")
gone("guideTip14")
await("cell1/guideTip69")
tap("cell3/btnInfo")
picture("a turned card")
tap("JianDingEquip/cell1")
await("cell1/kabao")
gone("guideTip69")
