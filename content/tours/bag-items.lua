-- The bag and refining.

local PURSE, HERB, ELIXIR = 4300901, 4000001, 4000005

local function owned(item) return server("return owned(REWARD.item, %d)", item) end

local function cell_of(item)
    for _, node in ipairs(all("icon")) do
        local cell = node.Parent:Get("PackageCell")
        if cell and cell.packageVo and cell.packageVo.recordId == item then return node.Parent end
    end
end

enter("settler")
server('give("5|%d|3#5|%d|95#5|4000002|9#5|4000036|4#5|4200001|2")', PURSE, HERB)
tap("btnRiChang")
tap("btnPackage")
picture("items")
tap(cell_of(PURSE))
picture("purse")
tap("BuyPanel/btnUse")
local used = sent(Opcodes.REQUEST_PACKAGE, 2).num
tip()
equal(owned(PURSE), 3 - used)
check(not cell_of(4200001), "things of the home have their own tab")
tap("tabHome")
check(function() return cell_of(4200001) end, "the dew is listed")
close_all()

tap("btnZhuCheng")
tap("btnLianZhi")
local herbs = owned(HERB)
tap("LianZhiPanel/items0")
equal(sent(Opcodes.REQUEST_LIANZHI, 1).num, 6)
shows("LianZhiPanel/items0", herbs - 60)
tap("selfCheckBox")
tap("LianZhiPanel/items0")
picture("herb")
tap("LianZhiItemInfo/btnLianZhi")
equal(sent(Opcodes.REQUEST_LIANZHI, 1).id, 2)
close("LianZhiItemInfo")

-- A still takes more only in its first ten minutes.
advance(601)
tap("selfCheckBox")
tap("LianZhiPanel/items0")
equal(sent(Opcodes.REQUEST_LIANZHI, 1).id, 3)
shows("cell3/txtProgress", ":59:")
tap("LianZhiPanel/cell3")
confirm("@diqipi0103")
equal(sent(Opcodes.REQUEST_LIANZHI, 2).id, 3)
advance(6600)
shows("LianZhiPanel/cell2", "@chengjiu0012")
picture("refining")
local elixirs = owned(ELIXIR)
tap("btnYiJian")
equal(sent(Opcodes.REQUEST_LIANZHI, 3).id, 2)
equal(owned(ELIXIR), elixirs + 1)

enter("veteran")
tap("btnRiChang")
tap("btnPackage")
picture("full")
tap("tabEquipment")
picture("equipment")
tap("slot7")
picture("weapons")
