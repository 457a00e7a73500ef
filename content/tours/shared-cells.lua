-- What many features show: cells in all rarities, a hero's card, the picker, the reveals and the equipment card.

enter("veteran")

local data, tables = DataPool.instance, StaticDataPool.instance
local MAIN_ROLE, MATERIAL = 80000001, 81000043
local BY_QUALITY = {80100001, 80200002, 80300001, 80400001, 80500002, 80600001}
local UNSCALED = {x = 1, y = 1, z = 1}

local function hero_row(id) return tables.staticHeroPool:GetStaticDataVo(id) end

local function hero(id, star)
    local made = HeroVo()
    made.templateId, made.star, made.level, made.pinjie = id, star, star * 33, star
    made.index = -id
    return made
end

local function piece(row)
    local made = EquipVo()
    made.equipTemlateId, made.index, made.attributes = row.id, -row.id, row.atts
    made.strengLevel = row.color * 20
    return made
end

local function gear_where(fits)
    local rows = tables.staticEquipPool.datapool
    for i = 0, #rows - 1 do
        if fits(rows[i]) then return rows[i] end
    end
    error("the equipment table has no such piece")
end

-- An empty page for widgets whose panels belong to other features.
local sheet
local function new_sheet()
    if sheet then sheet:Destroy() end
    local page = Template.Read("sheet: ClipPanel depth=4000\n    ground: Card look=inset margin=-20 touch=yes", "sheet.ui")
    sheet = page:Instantiate(UIManager.instance.center, {x = 0, y = 0}, UNSCALED)
end

local function place(path, x, y)
    local class = path:match("[^/]+$")
    return Tools.CreateGameObject(path, sheet, {x = x, y = y}, UNSCALED):Get(class)
end

local function column(i) return (i - 3.5) * 116 end

---- Cells

new_sheet()
local MATERIALS = "UI/HeroPanel/shengjiPanel/"
data.uiData.shengjiSelectMaxNum = 6
for quality, id in ipairs(BY_QUALITY) do
    place("UI/HeroPanel/HeroIcon", column(quality), 560):CreateHeroVo(hero(id, quality))
    place(MATERIALS .. "ShengJiPackageHero", column(quality), 440):Create(hero(id, 7 - quality))
    local badge = Node.Make("badge", sheet)
    badge.Position = {x = column(quality), y = -130}
    badge:Add(HeroStarComponent):Create(quality)
end
for i, shown in ipairs({data.heroModel:GetMainRole(), hero(MATERIAL, 3), hero(BY_QUALITY[5], 4), false}) do
    place(MATERIALS .. "ShengJiSelectHero", column(i), 320):Create(shown or nil, false)
end
tap("ShengJiPackageHero[3]")
await("ShengJiPackageHero[3]/bgSelect")

server('give("5|4000010|1200#5|4000011|3#5|4000012|45#5|4000013|1")')
local stacks = data.packageModel:GetItemByItemType(14)
for i = 1, 5 do place(MATERIALS .. "ShengJiItemCell", column(i), 200):Create(i <= #stacks and stacks[i - 1] or nil) end
local held = stacks[0].num
hold("ShengJiItemCell[1]", 0.9)
wait(1)
shows("ShengJiItemCell[1]", held - 3)
place(MATERIALS .. "ShengJiSelectItem", column(6), 200):CreateItem(data.uiData.shengjiSelectItems[0], false)
shows("ShengJiSelectItem", 3)

for quality = 1, 7 do
    local shown = piece(gear_where(function(row) return row.color == quality end))
    shown.newEquip, shown.suo, shown.strengSuo = quality % 3 == 1, quality >= 5, quality >= 6
    place("UI/EquipPanel/EquipCell", column((quality - 1) % 6 + 1), quality < 7 and 80 or -30):Create(shown)
end
place("UI/EquipPanel/EquipCell", column(2), -30):Create(nil)
place("UI/HeroPanel/NowHeroInfo", 0, -400):Create(hero(BY_QUALITY[6], 5))
picture("cells")

---- Equipment cards

new_sheet()
local wearer = hero(BY_QUALITY[6], 6)
local suit = tables.staticEquipPool:GetTaoZhuangData(gear_where(function(row) return row.color == 7 end).taozhuangId)
for i = 0, 3 do wearer.equips:Add(piece(suit[i])) end
local CARD = "UI/EquipPanel/EquipInfoOneCell"
place(CARD, -178, 570):Create(wearer, wearer.equips[0], false, false, -1)
shows("txtSetNum", "4/8")
local sealed = piece(gear_where(function(row) return row.color == 5 and row.zhuangdeng >= 120 end))
sealed.fengying = true
place(CARD, 178, 570):Create(nil, sealed, false, false, 1)
await("txtFengYing")
local unknown = EquipVo()
unknown.equipTemlateId = gear_where(function(row) return row.color == 3 end).id
place(CARD, 178, 100):Create(nil, unknown, false, true, -1)
picture("equipment cards")
sheet:Destroy()

open(PANEL_ID.EquipInfoPanel):Get(EquipInfoPanel):Create(wearer.equips[1], true)
picture("equipment card")
close_all()

for _, row in ipairs({suit[0], gear_where(function(row) return row.warePos == 1 end)}) do
    server('give("6|%d|3")', row.id)
end
local picker = open(PANEL_ID.HeroEquipSelectPanel):Get(HeroEquipSelectPanel)
picker:Create(1, wearer, {x = -300, y = await("HeroEquipSelectPanel/face").WorldPosition.y + 100})
check(count("EquipCell{R.}") >= 6, "the helmets of the bag are offered")
picture("slot picker")
close_all()

---- A hero's card

open(PANEL_ID.HeroInfoPanel):Get(HeroInfoPanel):Create(hero_row(BY_QUALITY[6]))
shows("HeroInfoPanel/txtName", hero_row(BY_QUALITY[6]).heroName)
picture("hero attributes")
for _, tab in ipairs({"Skills", "Story", "Artifact"}) do
    tap("tab" .. tab)
    picture("hero " .. tab:lower())
end
visit("btnType", "HeroTypeInfoPanel", "hero class")
close("HeroInfoPanel")

open(PANEL_ID.HeroInfoPanel):Get(HeroInfoPanel):Create(hero_row(BY_QUALITY[2]))
tap("tabSkills")
tap("tabArtifact")
tip("@dishiwupi0039")
picture("common hero")
close("HeroInfoPanel")

open(PANEL_ID.HeroLiHuiPanel):Get(HeroLiHuiPanel):Create(hero_row(BY_QUALITY[6]))
picture("full-body art", 3)
tap("HeroLiHuiPanel/ground")
gone("HeroLiHuiPanel")

---- Reveals: heroes that the account never had

local function dismiss(name)
    tap("btnClose") -- too early
    picture(name, 1)
    await("closeHint")
    tap("btnClose")
end

enter("settler")
data = DataPool.instance
local newcomers = {}
for _, first in ipairs({80400001, 80500002}) do
    local id = first
    while data.laxiangModel:GetLaXiang(id) do id = id + 1 end
    newcomers[#newcomers + 1] = hero_row(id)
end
server('give("8|%d|1#8|%d|1")', newcomers[1].templeteId, newcomers[2].templeteId)
shows("HeroFirstGetPanel/txtName", newcomers[1].heroName)
dismiss("reveal")
shows("HeroFirstGetLiHuiPanel/txtName", newcomers[2].heroName)
dismiss("reveal with art")
gone("HeroFirstGetLiHuiPanel")
open(PANEL_ID.HeChengFailPanel):Get(HeChengFailPanel):Create(hero_row(BY_QUALITY[3]), nil)
dismiss("synthesis result")
gone("HeChengFailPanel")

---- The picker

enter("crowded")
local function picker(asker, id, name)
    DataPool.instance.uiData.nowSelectNormalHeroPanel = asker
    open(id or PANEL_ID.HERO_NORMAL_SELECT_PANEL)
    picture(name)
end

local picked
EventCenter.instance:AddListener(GameEventTypeDefine.NormalSelectHero, function(chosen) picked = chosen end)
picker(PANEL_ID.TanSuoPanel, nil, "picker")
tap("NormalSelectHero[7]")
check(picked and picked.templateId ~= MAIN_ROLE, "the pick is announced")
drag("myScroller", 0, 800)
picture("picker scrolled", 2)
close("NormalSelectHeroPanel")

DataPool.instance.zuDuiModel.heroTemplateIds:Add(BY_QUALITY[4])
picker(PANEL_ID.ZuDuiRenMingPanel, nil, "picker for a team boss")
shows("NormalSelectHero[1]", "@yingxiongka0004")
close("NormalSelectHeroPanel")

picker(PANEL_ID.HeroHeChengPanel, PANEL_ID.HeChengGuanNormalSelectHeroPanel, "picker for the synthesis")
close("NormalSelectHeroPanel")
