-- The tutorial. A player who comes back starts at row 0 of his saved guide, so each guide can begin on any page, and
-- what cannot be done twice is saved at once. The client knows some guides by their ids: it scrolls the town for them,
-- allows one certain swap, or opens their page after a login.
columns("id,opens,panel,button,type,text:zh,text:en,reward,values,step,x,y,stage,saves,delay,delay value,tip," ..
        "flight,flight icon,flight text:zh,flight text:en,return tip")

local BUTTON, PANEL_CLOSES, AREA, FREE_PLAY, RESULT_CLOSES = 2, 3, 5, 6, 8
local AFTER_SECONDS, AFTER_EVENT, TOWN_SCROLLED = 2, 3, 2000001
local MAIN, FORMATION, FORGE, HERO, BAR = -96, -97, -98, -99, 1032
local TAVERN, TALENTS, TALENT, DUNGEONS, LAIRS, ARENA, NOTICE, HERO_REVEAL = 101, 172, 173, 180, 228, 359, 1020, 4001
local PAGES = {btnZhuCheng = 1, btnMap = 2, btnJueSe = 3, btnBuZhen = 4, btnDaZao = 5}

-- Where the guide stands, and the edge of the screen that she keeps to.
local OVER_BAR, LOW, MIDDLE, HIGH, TOP = "0|-1", "0|0", "4|0", "6|0", "8|0"

local BLANK = {
    opens = "0|0", panel = 0, button = "", ["text:zh"] = "", ["text:en"] = "", reward = "", values = 0, x = 0, y = 0,
    saves = "FALSE", delay = 0, ["delay value"] = 0, tip = "-1|0", flight = -1, ["flight icon"] = "",
    ["flight text:zh"] = "", ["flight text:en"] = "", ["return tip"] = "FALSE",
}

local id, index, stage = 0, 0, 1

local function guide(number) id, index = number, 0 end

-- A row is made of any number of sets of cells.
local function step(...)
    local cells = {id = id, step = index, stage = stage}
    for _, more in ipairs {...} do
        for column, cell in pairs(more) do cells[column] = cell end
    end
    row(cells, BLANK)
    index = index + 1
end

local SAVES, LEADS_BACK = {saves = "TRUE"}, {["return tip"] = "TRUE"}
local function says(place, zh, en) return {tip = place, ["text:zh"] = zh, ["text:en"] = en} end
local function after(seconds) return {delay = AFTER_SECONDS, ["delay value"] = seconds} end

-- Stages 2 and 4 open a faster battle, whose notice takes all touches while it lasts.
local AFTER_SPEED_NOTICE = after(2.2)

local function press(panel, button, ...) step({type = BUTTON, panel = panel, button = button}, ...) end
local function area(x, y, width, height, ...) step({type = AREA, x = x, y = y, values = width .. "|" .. height}, ...) end
local function await_closing(panel) step {type = PANEL_CLOSES, values = panel} end

-- During these guides the client keeps the heroes in their places, for lessons that nobody needs. They pass at once,
-- since no notice is open.
local function nothing(number)
    guide(number)
    await_closing(NOTICE)
end

local function page(button, zh, en, ...) press(BAR, button, says(OVER_BAR, zh, en), ...) end
local function boss(zh, en, ...) press(MAIN, "btnAttack", says(MIDDLE, zh, en), after(0.4), ...) end

-- The icon of a new feature flies to its page first.
local function new_page(button, icon, name_zh, name_en, zh, en)
    page(button, zh, en,
         {flight = PAGES[button], ["flight icon"] = icon, ["flight text:zh"] = name_zh, ["flight text:en"] = name_en})
end

-- The player is left alone until he has won his way to that stage. The two rows also claim the stages between.
local function play_until(next_stage)
    step {type = FREE_PLAY, values = next_stage, stage = stage + 1}
    stage = next_stage
    step {type = RESULT_CLOSES}
end

local function building(button, place, zh, en, ...)
    press(MAIN, button, says(place, zh, en), {delay = AFTER_EVENT, ["delay value"] = TOWN_SCROLLED}, ...)
end

local function to_town(next_stage, icon, zh, en)
    play_until(next_stage)
    new_page("btnZhuCheng", icon, zh, en, "城里有新地方开门了，去看看吧。", "Something has opened in town. Let us look.")
end

-- The formation page: slots 0 to 2 are the front column at the right, 3 to 5 the back one. The guide points at the slot
-- that the page offers for the chosen hero; at the given one when none was chosen.
local function slot_at(slot) return slot < 3 and 150 or -150, 426 - 196 * (slot % 3) end

local function line_up(slot, zh, en)
    area(-161, -206, 140, 156, says(MIDDLE, zh, en), after(0.6))
    area(-161, -172, 130, 66, says(MIDDLE, "点这里，请伙伴上阵。", "Tap here to bring your friend in."))
    local x, y = slot_at(slot)
    area(x, y, 160, 150, says(LOW, "就站在这个位置吧。", "This place will do nicely."),
         {panel = FORMATION, button = "boxShangZhen"})
end

local function to_gear(zh, en)
    page("btnJueSe", zh, en)
    press(HERO, "btnZhuangBei", says(MIDDLE, "装备都在这一页。", "Gear is kept on this tab."), after(0.4))
end

local function dress(zh, en, ...) press(HERO, "btnYiJianEquip", says(HIGH, zh, en), after(0.4), ...) end

---- The first bosses and the formation

guide(4)
area(0, 70, 700, 380, says(OVER_BAR, "你来啦！点一下前方，大家就出发。", "There you are! Tap the road ahead, and off we go."))
area(0, 70, 700, 380, says(OVER_BAR, "英雄会自己前进，自己战斗。你来决定什么时候挑战首领。",
                            "Your heroes walk and fight by themselves. You decide when to face a boss."))
guide(5)
boss("首领挡住了路。点这里挑战它！", "A boss blocks the road. Tap here to challenge it!")
guide(6)
play_until(2)
new_page("btnBuZhen", "icon_flag", "布阵", "Formation", "薇丝珀想帮忙。给她找个位置吧。", "Vesper wants to help. Let us find her a place.")
line_up(3, "还没上阵的英雄在这里等着。点一下她。", "Heroes who do not fight yet wait here. Tap her.")
guide(7)
page("btnMap", "两个人就不怕了。回到路上吧。", "Two are braver than one. Back to the road!")
boss("一起挑战下一个首领！", "Take on the next boss together!")
guide(8)
play_until(3)
boss("每打败一个首领，收益都会变多。接下来看你的了！", "Every boss you beat raises your income. Carry on by yourself!", AFTER_SPEED_NOTICE)
guide(9)
play_until(5)
page("btnBuZhen", "贝拉也跟来了，还带着面包。", "Bella has come along, and she brought bread.", AFTER_SPEED_NOTICE)
line_up(4, "点一下最前面的伙伴。最多可以六个人一起战斗。", "Tap the first card. Up to six can fight together.")
guide(10)
page("btnMap", "现在像一支队伍了。", "Now we look like a team.")
boss("试试三个人的力量！", "See what three can do!")
guide(11)
play_until(6)
nothing(12)
nothing(13)
guide(14)
boss("小心站在后面的那个大家伙。", "Mind the big one at the back.")

---- The tavern

guide(15)
play_until(8)
guide(16)
new_page("btnZhuCheng", "icon_home", "主城", "The town", "城里的酒馆亮灯了，去看看谁来了。", "There is light in the tavern. Let us see who has come.")
building("btnZhaoMu", LOW, "远方的英雄都在这里歇脚。", "Heroes from afar rest here.", SAVES)
await_closing(NOTICE)
guide(17)
press(TAVERN, "btnOneRmb", says(MIDDLE, "每天有一次免费召唤。试试看！", "One call a day is free. Try it!"), after(0.4), SAVES)
await_closing(HERO_REVEAL)
guide(18)
page("btnBuZhen", "来了新伙伴！前排还有位置。", "A new friend! There is room in the front.")
nothing(19)
guide(20)
line_up(0, "点一下新伙伴。", "Tap your new friend.")
guide(21)
-- The plate, since a tap on the hero himself would open his buttons.
area(150, 332, 266, 76, says(LOW, "右边这一列是前排，替大家挡住攻击。点一下继续。", "The right column is the front. It shields the rest. Tap to go on."), after(0.6))
guide(22)
page("btnMap", "你已经学会带队了。", "You know how to lead a team now.", SAVES)
boss("去吧，把火带回家！有新鲜事我会叫你。", "Go and bring the fire home! I will call when there is news.")

---- Growing stronger

guide(23)
play_until(18)
new_page("btnJueSe", "icon_star", "天赋", "Talents", "一路走来，你也变强了。", "The road has made you stronger, too.")
press(HERO, "btnTianfu", says(HIGH, "升级得到的天赋点，在这里用。", "Your levels bring talent points. Spend them here."), after(0.4))
press(TALENTS, "tianfucell", says(LOW, "从第一个天赋开始。", "Begin with the first talent."), after(0.4))
press(TALENT, "btnLevelUp", says(TOP, "学会它！", "Learn it!"), after(0.4), SAVES)
press(TALENT, "btnCloseBg", says(LOW, "好了。剩下的天赋点由你安排。", "Done. Spend the other points as you like."), after(0.4), LEADS_BACK)
guide(24)
play_until(22)
to_gear("背包里攒了不少装备。穿上吧！", "Your bag is full of gear. Time to wear it!")
guide(25)
dress("点一下，穿上最好的装备。", "One tap puts on the best pieces.", LEADS_BACK)
guide(26)
play_until(25)
page("btnBuZhen", "队伍热闹起来了，去看看大家。", "We have become quite a crowd. Let us look at everybody.")
area(-290, -318, 116, 380, says(MIDDLE, "英雄多了，可以在这里按职业挑选。点一下继续。", "With many heroes, pick them by class here. Tap to go on."), after(0.6))
to_gear("伙伴们也需要装备。", "Your friends need gear as well.")
press(HERO, "btnRight", says(LOW, "这个箭头通向下一位英雄。", "This arrow leads to the next hero."), after(0.4))
guide(27)
dress("也给伙伴穿上。其他人就交给你了。", "Equip this one too. I leave the rest to you.", LEADS_BACK)

---- The town opens

guide(28)
to_town(42, "icon_door", "每日副本", "Daily dungeons")
building("btnFuBen", LOW, "每天开放的副本都不一样。", "Each day another dungeon is open.", SAVES)
press(DUNGEONS, "0: EveryDayFuBenBar", says(LOW, "今天开放的排在最上面。", "Today's dungeon is at the top."), after(0.6))
press(DUNGEONS, "btnAttack", says(LOW, "从第一层开始吧。", "Start with the first level."), after(0.6))
guide(29)
to_town(46, "icon_potion", "炼制屋", "The brewery")
building("btnLianZhi", LOW, "草药在这里炼成丹药，让英雄更强。", "Herbs become elixirs here, which make heroes stronger.", LEADS_BACK)
guide(30)
play_until(47)
new_page("btnDaZao", "icon_anvil", "锻造", "The forge", "炉子烧热了。去打一件新装备！", "The forge is hot. Let us make something new!")
guide(31)
press(FORGE, "cell7", says(LOW, "用熔炼值鉴定一件武器。熔炼旧装备可以得到熔炼值。", "Appraise a weapon. Smelt old gear for more forge points."), after(0.4))
press(FORGE, "btnLingQu", says(LOW, "不错！把它收进背包。", "Not bad! Put it in your bag."), after(1))
guide(32)
to_gear("试试新武器。", "Try the new weapon.")
guide(33)
dress("有更好的装备，就会自动换上。", "Whatever is better takes the old piece's place.", LEADS_BACK)
guide(34)
to_town(51, "icon_tower", "无尽塔", "The endless tower")
building("btnWuJin", LOW, "每登上一层，都有奖励。", "Every floor you climb has its reward.")
guide(35)
to_town(61, "icon_book", "图鉴馆", "The gallery")
building("groupTuJian", LOW, "让英雄在这里入座，全队都会变强。", "Seat heroes here, and the whole team grows stronger.")
guide(36)
to_town(71, "icon_swords", "竞技场", "The arena")
building("btnPVP", LOW, "别的执灯人在等你切磋。", "Other lampkeepers wait to spar with you.", SAVES)
await_closing(NOTICE)
press(ARENA, "btnChallenge", says(TOP, "挑一位对手吧。", "Here is a fair opponent."), after(0.4))
guide(37)
to_town(81, "icon_key", "秘境", "The lairs")
building("btnSpecialFuBen", LOW, "秘境里藏着稀有的材料。", "The lairs hide rare materials.", SAVES)
-- The window is as high as its three lairs, so the first one stands there on every screen.
area(0, 324, 636, 104, says(LOW, "点开一座秘境，就可以挑战它了。", "Tap a lair to unfold it, then challenge it."),
     {panel = LAIRS}, after(0.6))
guide(38)
to_town(91, "icon_map", "探索", "Exploration")
building("btnTanSuo", LOW, "没上阵的英雄可以出门探索。", "Heroes who do not fight can go exploring.")
guide(39)
to_town(171, "icon_skull", "世界首领", "The world boss")
building("btnBoss", LOW, "这个巨像要大家一起打。", "It takes all of us to fell this colossus.")
guide(40)
to_town(201, "icon_people", "合成馆", "The fusion hall")
building("btnHeChengGuan", HIGH, "多余的英雄可以在这里合成新英雄。", "Spare heroes are fused into new ones here.")
guide(41)
to_town(202, "icon_sword", "神器", "Relics")
building("btnShenQi", HIGH, "每件神器都在等它的英雄。", "Each relic waits for its own hero.")
guide(42)
to_town(203, "icon_sun", "觉醒", "Awakening")
building("btnJueXing", HIGH, "英雄在这里觉醒。我能教你的就到这里了！", "Heroes awaken here. And that is all I can teach you!")
