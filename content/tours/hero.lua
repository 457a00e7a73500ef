-- The hero panel: its tabs, paging and the lock.
enter("veteran")
tap("btnJueSe")
shows("txtNameMain", "Veteran")
picture("main-role")
tap("btnShuXing")
picture("main-role-details")
tap("HeroShuXingInfoPanel/btnCloseBg")
tap("btnTiShengTab")
picture("main-role-improve")

-- Paging keeps the tab, and goes round the ends.
tap("HeroPanel/btnRight")
await("btnJinJie")
picture("hero-improve")
tap("btnShuXingTab")
tap("imgLock")
tip("@diwupi0121")
sent(Opcodes.REQUEST_HERO_SUO)
equal(function() return find("imgLock"):Get("Sprite").SpriteName end, "btn_suo")
picture("hero", 3)
tap("btnShuXing")
tap("LabRenXing")
shows("HeroShuXingDescPanel", "@yingxiongshuxing0019")
picture("hero-details")
back()
gone("HeroShuXingInfoPanel")
gone("HeroShuXingDescPanel")

-- "Raise all" spends gold on the skills.
local gold = DataPool.instance.roleVo.gold
tap("btnSkillShengJi")
sent(Opcodes.REQUEST_SKILL, 4)
check(function() return number("txtSkillLevels0") > 1 and DataPool.instance.roleVo.gold < gold end, "the skills rose")
picture("skills-raised", 2)

-- A held row explains itself until the finger leaves.
hold("castRate", 0.5)
gone("HeroShuXingDescPanel")

-- Opened over a formation editor, the panel covers the bottom bar and has a way back.
tap("btnMap")
gone("HeroPanel")
UIManager.instance:Create(PANEL_ID.HeroPanel, 1):Get("HeroPanel"):Create(DataPool.instance.heroModel.cells[3], -1, true, 0)
picture("over-formation")
tap("HeroPanel/btnCloseBg")
gone("HeroPanel")
