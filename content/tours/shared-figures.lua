-- Every figure in every animation, the large figures, and the family of effects.

enter("new")

local stage

-- An empty page over the whole screen.
local function new_page()
    if stage then stage:Destroy() end
    stage = Tools.CreateGameObject("UI/TestPanel/FigureStage", UIManager.instance.center, {x = 0, y = 0, z = 0}, {x = 1, y = 1, z = 1})
end

local function place(path, x, y, scale)
    return Tools.CreateGameObject(path, stage, {x = x, y = y, z = 0}, {x = scale, y = scale, z = 1}) or error("there is no " .. path)
end

local function show(who, x, y, scale)
    local view = place("UI/BattlePanel/SpineActiveView", x, y, scale):Get(SpineHeroView)
    view:Create(who.hero, -1, who.skin or 0)
    check(view.anim, "hero " .. who.hero .. " has a figure")
    view:ChangeRanderQ(3)
    return view
end

local cast = {}
local heroes, skins = StaticDataPool.instance.staticHeroPool.datapool, StaticDataPool.instance.staticPiFuPool.datapool
for i = 0, #heroes - 1 do cast[#cast + 1] = {hero = heroes[i].templeteId} end
for i = 0, #skins - 1 do cast[#cast + 1] = {hero = skins[i].heroId, skin = skins[i].pifuId} end

-- Each animation at the second that tells most.
local MOMENTS = {{"Idle", 0}, {"Walk", 0}, {"Run", 0}, {"Attack01", 0.31}, {"Attack02", 0.5}, {"BeAttack", 0.1}, {"Dead", 0.9}}
local COLUMNS, ROWS = 5, 9

for first = 1, #cast, COLUMNS * ROWS do
    new_page()
    local views = {}
    for i = 0, math.min(COLUMNS * ROWS, #cast - first + 1) - 1 do
        views[i + 1] = show(cast[first + i], i % COLUMNS * 132 - 300, 490 - i // COLUMNS * 138, 0.68)
    end
    for _, moment in ipairs(MOMENTS) do
        for _, view in ipairs(views) do check(view.anim:Hold(moment[1], moment[2]), view.resName .. " knows " .. moment[1]) end
        picture(("%s from %d"):format(moment[1], first), 0.05)
    end
end

-- The course of both attacks for each way to fight: blade, staff, bow, shield, beast, walking and flying thing.
local FIGHTERS = {80000001, 80600001, 80600006, 80600005, 82000002, 82000006, 82000007}
for _, attack in ipairs{{"Attack01", 0.1, 0.2, 0.3, 0.42}, {"Attack02", 0.18, 0.46, 0.63, 0.76}} do
    new_page()
    for row, hero in ipairs(FIGHTERS) do
        for column = 1, 4 do
            show({hero = hero}, column * 172 - 460, 620 - row * 176, 0.7).anim:Hold(attack[1], attack[column + 1])
        end
    end
    picture("course of " .. attack[1], 0.05)
end

new_page()
for i, name in ipairs{"hero00100", "hero00604", "hero00052", "hero00042"} do
    place(SpineHeroView.LargeFigurePath(name), (i - 1) % 2 * 330 - 180, 310 - (i - 1) // 2 * 620, 0.85)
end
picture("large")

new_page()
show({hero = 80000001}, -220, 380, 1):SetGrey(true)
show({hero = 80000001}, 0, 380, 1):SetFill(0.7, {r = 1, g = 0.3, b = 0.2, a = 1})
show({hero = 80000001}, 220, 380, 1):ChangeScale()
for i, name in ipairs{"Slash", "Bolt", "Burst", "Glint", "Shine", "Embers", "Heal", "LevelUp", "Aura"} do
    local x, y = (i - 1) % 3 * 220 - 220, 40 - (i - 1) // 3 * 300
    show({hero = 80100001}, x, y, 1)
    place("Effects/family/" .. name, x, i <= 6 and y + 80 or y, 1)
end
picture("effects begin", 0.17)
picture("effects go on", 0.28)
stage:Destroy()
