-- The quiz.

local BUY, START, ANSWER, CHEST = 1, 2, 3, 4
local RIGHT, WRONG = 1, 2
local POINTS = {[RIGHT] = 3, [WRONG] = 1}
local HERBS = {4000001, 4000002, 4000003, 4000004, 4000019}

-- By the currency's number in a request: its kind of reward and the column of its price.
local CURRENCIES = {{REWARD.gold, "gold"}, {REWARD.item, "herbs"}, {REWARD.tower_coins, "tower_coins"},
                    {REWARD.honour, "honour"}, {REWARD.bond, "bond_points"}}

-- The question, its right answer and two wrong ones. The server is not told a player's language, so they are in both.
local QUESTIONS = {
    {"The more of me there is, the less you see. What am I?\n我越多，你看见的越少。我是什么？",
     "Darkness / 黑暗", "Lamplight / 灯光", "Glass / 玻璃"},
    {"I am tall when young and short when old. What am I?\n年轻时高，年老时矮。我是什么？",
     "A candle / 蜡烛", "A pine / 松树", "A tower / 高塔"},
    {"What follows you all day and leaves when the lamp goes out?\n什么整天跟着你，灯一灭就离开？",
     "Your shadow / 影子", "Your dog / 小狗", "Your echo / 回声"},
    {"What has cities but no houses, and rivers but no water?\n什么有城没有房，有河没有水？",
     "A map / 地图", "A desert / 沙漠", "A dream / 梦"},
    {"How many heroes stand in a full formation?\n满员的阵容有几位英雄？",
     "Six / 六位", "Five / 五位", "Nine / 九位"},
    {"How many pieces make one word of the feast?\n多少碎片合成一个字？",
     "A hundred / 一百", "Ten / 十", "Fifty / 五十"},
    {"Which quality is the rarest among heroes?\n英雄最稀有的品质是什么？",
     "SSS", "S", "A"},
    {"Feed me and I live, give me a drink and I die. What am I?\n喂我就活，给我水喝就死。我是什么？",
     "Fire / 火", "A herb / 草药", "A stone / 石头"},
    {"What runs all night and never gets tired?\n什么跑一整夜也不累？",
     "A river / 河流", "A wolf / 狼", "A guard / 卫兵"},
    {"Where in town are new heroes called?\n在城里的什么地方招募英雄？",
     "In the tavern / 酒馆", "In the smithy / 铁匠铺", "At the harbour / 港口"},
}

message(RESPONSE_DATI,
        zeros("canDaTiTimes buyTimes jifen datiNum datiTrueNum totalTime answerStartime startTime endTime", {
    content = "", answer1 = "", answer2 = "", answer3 = "",
    reward1 = false, reward2 = false, reward3 = false, reward4 = false, reward5 = false,
}))

local function rules() return rows("DaTi")[1] end

-- The client locks its buttons until the quiz's message comes, so that follows a refusal too.
local function open_quiz()
    send(RESPONSE_DATI)
    local quiz = state(RESPONSE_DATI)
    need_running(quiz.startTime, quiz.endTime)
    return quiz
end

on(REQUEST_DATI, BUY, function(request)
    local quiz = open_quiz()
    local kind, column = table.unpack(need(CURRENCIES[request.id], "That is no currency."))
    need(kind ~= REWARD.item or contains(HERBS, request.itemId), "That is no herb.")
    need(quiz.buyTimes < rules().to_buy, "This exchange is used up.")
    pay(reward(kind, rules()[column], kind == REWARD.item and request.itemId or 0))
    set(quiz, {buyTimes = quiz.buyTimes + 1, canDaTiTimes = quiz.canDaTiTimes + 1})
end)

on(REQUEST_DATI, START, function()
    local quiz = open_quiz()
    if quiz.answerStartime ~= 0 then return end
    need(quiz.canDaTiTimes > 0, "No quiz left for today.")
    local question, right = QUESTIONS[quiz.datiNum % #QUESTIONS + 1], chance.int(1, 3)
    set(quiz, {canDaTiTimes = quiz.canDaTiTimes - 1, answerStartime = now(), content = question[1]})
    for place = 1, 3 do quiz["answer" .. place] = question[(place - right) % 3 + 2] end
    kept("quiz").right = right
end)

on(REQUEST_DATI, ANSWER, function(request)
    local quiz = open_quiz()
    need(quiz.answerStartime ~= 0, "No question is open.")
    local verdict = request.id == kept("quiz").right and RIGHT or WRONG
    set(quiz, {jifen = quiz.jifen + POINTS[verdict], datiNum = quiz.datiNum + 1, answerStartime = 0,
               datiTrueNum = quiz.datiTrueNum + (verdict == RIGHT and 1 or 0),
               totalTime = quiz.totalTime + now() - quiz.answerStartime})
    count(TASK.quiz)
    result(give(verdict == RIGHT and rules().right or rules().wrong), verdict)
end)

on(REQUEST_DATI, CHEST, function(request)
    local quiz, key = open_quiz(), "reward" .. request.id
    need(request.id >= 1 and request.id <= 5 and not quiz[key], "There is nothing to claim.")
    local points, prize = table.unpack(pieces(rules()["chest_" .. request.id], "#"))
    need(quiz.jifen >= points, "There is nothing to claim.")
    quiz[key] = true
    result(give(prize), 0)
end)

on_new_day(function()
    local quiz = state(RESPONSE_DATI)
    if running(quiz.startTime, quiz.endTime) then set(quiz, {canDaTiTimes = rules().free, buyTimes = 0}) end
end)

situation("veteran", function()
    set(state(RESPONSE_DATI), {startTime = clock.midnight(), endTime = clock.midnight(7), canDaTiTimes = rules().free})
end)
