-- A new player's first day and the morning after it. He touches only what is on the screen, and nothing helps him but
-- the clock.

use("tutorial")

local function data() return DataPool.instance end
local function power() return server("return heroes.power()") end
local function settle() play_until(function() return true end) end

local PICTURED = {
    ["4-0"] = "the first steps", ["5-0"] = "the first boss", ["6-3"] = "a friend joins",
    ["16-1"] = "the town", ["17-0"] = "the first call", ["23-4"] = "talents", ["25-0"] = "gear",
    ["28-4"] = "a dungeon", ["31-0"] = "the forge",
}
local guides, challenges = {}, 0
local hooks = {
    guided = function(id, row)
        guides[id] = true
        if PICTURED[id .. "-" .. row] then picture(PICTURED[id .. "-" .. row], 0.4) end
    end,
    free = function() challenges = challenges + 1 end,
}

-- No boss of the first day holds the player up for long.
local function fight_to(goal)
    local bosses, before = goal - stage(), challenges
    play_until(function() return stage() >= goal end, hooks)
    check(challenges - before <= 2 * bosses + 2, ("stage %d is reached without grinding"):format(goal))
end

-- Taps such buttons until none is left; gives how many there were.
local function claim_all(button)
    local claimed = 0
    while find(button) do
        tap(button)
        claimed = claimed + 1
        wait(1.5)
        answer_popup()
    end
    return claimed
end

---- The way in

launch(nil, "new")
picture("splash", 1)
await("SystemGongGaoPanel", 60)
tap("SystemGongGaoPanel/btnRead")
await("LoginPanel2")
picture("start", 3)
tap("LoginPanel2/BtnLogin")

await("SiGePanel", 60)
sees("@dishiwupi0843")
picture("comic", 1.2)
check(not find("SiGePanel/btnCloseBg"), "the comic is not left by one stray tap")
drag("SiGePanel/btnMask", 0, 0)
sees("@dishiwupi0854", 30)
picture("the comic's end", 1.2)
await("JuQingDialogPanel")
picture("opening story", 2)
tap("JuQingDialogPanel/btnSkip")
tap("btnRandom")
picture("naming")
tap("btnCreate")
await("GuideMaskPanel")
check(not find("OfflinePanel"), "there is no income yet")

---- The guide leads through the first bosses, the formation and the tavern

fight_to(10)
equal(server("return #filter(heroes.formation(), heroes.find)"), 4)

---- Left alone, the heroes fight by themselves

local gold = data().roleVo.gold
await("BattlePanel", 20)
picture("an idle fight", 0.2)
check(function() return data().roleVo.gold > gold end, "idle fights bring gold")

---- A bubble leads to ten free calls, and the best two fill the empty places

await("guideTip46")
tap("btnZhuCheng")
tap("btnZhaoMu")
tap("btnTenRmb")
await("ZhaoMuRewardTenPanel", 20)
check(function()
    wait(0.5)
    return not answer_popup() and not find("ZhaoMuRewardTenPanel/btnSkip")
end, "all ten are shown")
picture("ten calls", 1)
close("ZhaoMuRewardTenPanel")
settle()

for _, slot in ipairs {2, 5} do
    tap("MainDownPanel/btnBuZhen")
    drag("BuZhenHeroCell/imgTip0", 0, 0) -- the list begins with the best, and a dot marks who may join
    tap("btnShangZhen")
    tap(("heroCells%d/boxShangZhen"):format(slot))
    wait(0.5)
    settle() -- a rare hero brings up an offer
end
tap("MainDownPanel/btnBuZhen")
picture("six heroes")
equal(server("return #filter(heroes.formation(), heroes.find)"), 6)

---- Talents and gear

fight_to(26)
check(server("return #state(RESPONSE_TIANFU).tianfus") == 1 and server("return #heroes.main().equips") > 0, "the lessons were done")

---- Presents

local function sign_in(day)
    tap("btnRiChang")
    tap("RiChangPanel/btnQianDao")
    tap(("day%d/lq"):format(day))
    wait(1)
    settle()
end

sign_in(1)
tap("btnRiChang")
picture("the daily hub")
tap("RiChangPanel/btnXinShouJingYan")
picture("level rewards")
check(claim_all("XinShouJingYanBar/btnLingQu") >= 3, "three levels have their rewards")
settle()

---- The companions grow: books, gear and, some bosses later, skills

local function grows(what, act)
    local before = power()
    act()
    check(function() return power() > before end, what .. " make the party stronger")
end

tap("btnJueSe")
tap("HeroPanel/btnRight")
tap("btnTiShengTab")
tap("btnJinJie")
tap("btnFangRu")
picture("books")
grows("books", function() tap("btnShengJi") end)
wait(2)
settle()

fight_to(37)
tap("btnJueSe")
tap("btnZhuangBei")
grows("the bosses' spoils", function()
    for _ = 1, 6 do
        tap("btnYiJianEquip")
        tap("HeroPanel/btnRight")
    end
end)
settle()
tap("btnJueSe")
tap("HeroPanel/btnRight")
tap("HeroPanel/btnSkill")
tap("zhudongSkill/btnUp")
shows("zhudongSkill/txtLevel", 2)
picture("a skill")
settle()

---- The town opens, and the day's tasks have been done along the way

fight_to(48)
tap("btnQuickBattle")
tap("btnZuanShi")
await("QuickBattlePanel")
picture("a quick battle", 4)
settle()

local function to_tasks()
    tap("btnRiChang")
    tap("RiChangPanel/tabTasks")
end

to_tasks()
picture("tasks", 2)
check(claim_all("EverydayTaskBar/btnLingQu") >= 3, "playing has done some tasks")
await("box0/kelingqu")
tap("box0")
await("box0/yilingqu")
settle()

---- A night away

local level = data().roleVo.level
next_day()
advance(7 * 3600)
reenter("greeted")
await("OfflinePanel")
picture("the night's income", 1.5)
check(data().roleVo.level > level, "the night has brought a level")
settle()

sign_in(2)
to_tasks()
await("box0/weilingqu")
picture("a new day's tasks")
settle()
fight_to(52)
-- Two guides only wait for a stage, and three have nothing to say.
for id = 4, 34 do check(guides[id] or (" 11 12 13 15 19 "):find(" " .. id .. " "), ("guide %d asks for something"):format(id)) end
picture("the next morning", 3)
