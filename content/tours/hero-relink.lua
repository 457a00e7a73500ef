-- The link is lost while a hero grows, with the request on its way; the player does the same thing again.

-- The link is lost after this step. What was chosen before stays chosen.
local function again(step)
    server_silent(true)
    step()
    relink()
    step()
end

enter("growing")
local index = server("return find(map(heroes.formation(), heroes.find), {isMainRole = false}).index")
local function hero() return DataPool.instance.heroModel:GetHero(index) end

tap("btnJueSe")
tap("HeroPanel/btnLeft")
tap("btnTiShengTab")
tap("btnJinJie")
tap("btnFangRu")
again(function() tap("btnShengJi") end)
check(function() return hero().level > 30 end, "the hero has gained levels")

tap("tabStar")
for cell = 1, 5 do tap("ShengJiPackageHeroBar[1]/cell" .. cell) end
again(function() tap("btnShengJi") end)
equal(function() return hero().star end, 3)

tap("tabGrade")
tap("ShengJiPackageHeroBar[1]/cell1")
again(function() tap("btnShengJi") end)
equal(function() return hero().pinjie end, 1)
tap("HeroJinJiePanel/btnCloseBg")

tap("btnYaoJi")
again(function() tap("cell1/btnUse") end)
shows("cell1/txtProgress", 10)
close_all()

-- Who is picked after it still goes to the panel that asked.
enter("mastery-done")
tap("btnZhuCheng")
tap("groupTuJian")
tap("tabHall")
tap("TuJianGuanBar[1]/cell2")
relink()
tap("NormalSelectHero")
equal(sent(Opcodes.REQUEST_HERO_TUJIAN, 2).caoId, 2)
shows("txtZhiLi", 12)
close_all()

tap("btnJueSe")
tap("HeroPanel/btnLeft")
tap("btnTiShengTab")
tap("btnJiBan")
tap("btnTiQu")
tap("ShengJiPackageHeroBar[1]/cell1")
tap("ShengJiPackageHeroBar[1]/cell2")
local gain = text("HeroTiQuJiBanPanel/txtAdd")
relink()
equal(text("HeroTiQuJiBanPanel/txtAdd"), gain)
equal(#DataPool.instance.uiData.shengjiSelectHeros, 2)
close_all()

-- The mastery is still that of the hero who is shown.
local master = server("return state(RESPONSE_ZHUANSHEN6).heroId")
HeroSkillPanel.OpenFor(DataPool.instance.heroModel:GetHeroByTemplateId(master)[0])
tap("btnOpenZhuanJing")
tap("btnJiHuo")
confirm()
relink()
tap("zhuanjingSkill/btnUp")
shows("zhuanjingSkill/txtLevel", 1)
