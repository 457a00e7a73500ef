-- A hero gains levels, a star, a grade and elixirs.
enter("growing")
local index = server("return find(map(heroes.formation(), heroes.find), {isMainRole = false}).index")
local function hero() return DataPool.instance.heroModel:GetHero(index) end
local function roster() return #DataPool.instance.heroModel.cells end
local power = hero().zhanli
local function grew()
    check(function() return hero().zhanli > power end, "the hero's power has risen")
    power = hero().zhanli
    wait(3)
end

tap("btnJueSe")
tap("HeroPanel/btnLeft")
tap("btnTiShengTab")
tap("btnJinJie")

-- Books: held, they go into the slot one by one.
hold("ShengJiItemBar[1]/cell3", 1.3)
wait(0.5)
shows("txtAddLevel", "+")
local gained, taken = number("txtAddLevel"), number("items0")
picture("books")
tap("btnShengJi")
equal(sent(Opcodes.REQUEST_USE_EXPITEM).itemNums[1], taken)
grew()
equal(hero().level, 30 + gained)
equal(DataPool.instance.packageModel:GetItemNumByTemplateId(4000012), 200 - taken)
shows("ShengJiItemBar[1]/cell3", 200 - taken)
shows("txtProgress", hero().exp)
gone("txtAddLevel")

-- What is set aside goes back with another tab.
tap("btnFangRu")
shows("ShengJiItemBar[1]/cell1", 0)
tap("tabStar")
for cell = 1, 5 do tap("ShengJiPackageHeroBar[1]/cell" .. cell) end
picture("stars")
local owned = roster()
tap("btnShengJi")
sent(Opcodes.REQUEST_HERO_ADDSTAR)
grew()
equal(hero().star, 3)
equal(roster(), owned - 5)

-- A copy who wears something takes it off first.
server([[for _, copy in ipairs(heroes.all()) do
    if copy.templateId == %d and copy.index ~= %d then
        append(copy.equips, equipment.make(rows("Equip")[1].id, next_index("piece")))
    end
end]], hero().templateId, index)
tap("tabGrade")
tap("ShengJiPackageHeroBar[1]/cell1")
picture("grade")
tap("btnShengJi")
confirm()
sent(Opcodes.REQUEST_HERO_EQUIP, 2)
wait(0.5)
tap("btnShengJi")
sent(Opcodes.REQUEST_HERO_PINJIE)
grew()
equal(hero().pinjie, 1)

tap("tabLevel")
shows("ShengJiItemBar[1]/cell1", 200)
tap("tabHeroes")
tap("btnFangRu")
picture("heroes")
tap("btnShengJi")
confirm("@diqipi0145")
equal(#sent(Opcodes.REQUEST_HERO_SHENGJI).heros, 6)
grew()
tap("HeroJinJiePanel/btnCloseBg")

tap("btnYaoJi")
tap("cell1/btnUse")
grew()
shows("cell1/txtProgress", 10)
tap("cell2/btnYiJian")
grew()
tap("cell2/btnUse")
tip("@diqipi0102")
tap("cell3/btnSuo")
confirm("@dishipi0006")
await("cell3/btnJieSuo")
tap("cell3/btnUse")
tip("@dishipi0005")
picture("elixirs", 3)
tap("cell1/btnReset")
confirm()
equal(function() return hero().addliliang end, 0)
tap("btnDown")
shows("nowHeroInfo", "Veteran")

-- Scripts can open each page by itself.
close_all()
for _, page in ipairs {{"HERO_SHENGJI_Panel", HeroShengJiPanel}, {"HERO_SHENGXING_Panel", HeroShengXingPanel},
                       {"HERO_PINJIE_Panel", HeroPinJiePanel}} do
    open(PANEL_ID[page[1]])
    await("page"):Get(page[2]):ChangePage(hero(), nil)
    picture(page[1])
    close_all()
end
