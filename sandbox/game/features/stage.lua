-- The stage map.

local MILLIS_AN_HOUR, MINUTE = 3600 * 1000, 60 * 1000

-- The road pays by itself while the game runs, so that time is no absence: `paid` is how much of it there was since the
-- last claim, and `seen` when the last idle fight was.
local function road() return kept("road", {seen = now(), paid = 0}) end

-- Below zero, nothing is offered at a login.
local function away_since()
    local claimed = state(RESPONSE_FUBEN).lastGuaJiTime
    return claimed < 0 and claimed or claimed + road().paid
end

message(RESPONSE_FUBEN, function()
    return zeros("killJingYingNum saodangNum attackTime jianBuff", {openLevel = 1, guajiLevel = 1, lastGuaJiTime = now()})
end, {view = function(progress) progress.lastGuaJiTime = away_since() end})

on_new_day(function() set(state(RESPONSE_FUBEN), {saodangNum = 0, attackTime = 0}) end)

local BOSS_FIGHT = 4
local IDLE_FIGHTS_AN_HOUR = 120
local CHALLENGES_A_STAGE, MOST_WEAKENING = 300, 50
local QUICK_BATTLE, OFFLINE = 4, 5
local TICKET, QUICK_HOURS, LONGEST_ABSENCE = 4300026, 2, 12

-- As the client looks it up: the row of the player's rebirths, else that of none.
local function encounter(stage, fight)
    local all = rows("GameLevel", stage)
    return find(all, {fight = fight, rebirths = player.rebirths()}) or find(all, {fight = fight}) or row("GameLevel", 1)
end

on(REQUEST_FUBEN_WIN, 1, function(request)
    local stage = encounter(player.stage(), request.danci)
    local fight = battle.fight(battle.player(), battle.enemies(stage), {winner = 1})
    local rewards = give(stage.idle_spoils, 1 / IDLE_FIGHTS_AN_HOUR)
    set(road(), {seen = now(), paid = road().paid + math.min(now() - road().seen, MINUTE)})
    battle.send(BATTLE.stage, fight, {param = player.stage(), rewards = rewards, operate = 1})
end)

-- The companions learn a third of what the player does; books make up the rest.
local function give_to_party(spoils)
    local given, exp = give(spoils), find(entries(spoils), {REWARD.exp})
    if exp then give(reward(REWARD.hero_exp, exp[3] // 3)) end
    return given
end

-- A target of two fields is a battle speed, which the client opens by itself.
local function boss_spoils(stage)
    local target = player.rebirths() == 0 and find_row("TargetReward", stage.stage)
    return target and #pieces(target.reward) > 2 and stage.spoils .. "#" .. target.reward or stage.spoils
end

on(REQUEST_FUBEN_WIN, 2, function()
    local number, progress = player.stage(), state(RESPONSE_FUBEN)
    need(progress.attackTime <= CHALLENGES_A_STAGE, "Your heroes need a rest.")
    local stage = encounter(number, BOSS_FIGHT)
    local fight, rewards = battle.fight(battle.player(), battle.enemies(stage, 1 - progress.jianBuff / 100)), ""
    if fight.won then
        equipment.hold_back()
        rewards = give_to_party(boss_spoils(stage))
        if find_row("GameLevel", number + 1) then player.set_stage(number + 1) end
        set(progress, {attackTime = 0, jianBuff = 0})
        count(TASK.stage, 1, number)
    else
        progress.attackTime = progress.attackTime + 1
        progress.jianBuff = math.min(progress.jianBuff + math.min(5 + 2 * player.rebirths(), 25), MOST_WEAKENING)
    end
    battle.send(BATTLE.stage, fight, {param = number, rewards = rewards})
end)

-- The stage's income, and what the heroes pick up: gear every two hours, essence, and a hero every six.
local function give_idle_spoils(hours)
    local stage = encounter(player.stage(), BOSS_FIGHT)
    local found = {scaled(stage.idle_spoils, hours), reward(REWARD.essence, 10 * hours)}
    local piece = find(entries(stage.spoils), function(entry) return entry[1] == REWARD.equipment end)
    if piece then append(found, reward(REWARD.equipment, hours / 2, piece[2])) end
    local companion = heroes.all()[2]
    if companion then append(found, reward(REWARD.hero, hours / 6, companion.templateId)) end
    return give_to_party(table.concat(found, "#"))
end

local function quick_battle()
    state(RESPONSE_FUBEN).saodangNum = state(RESPONSE_FUBEN).saodangNum + 1
    count(TASK.quick_battle)
    result(give_idle_spoils(QUICK_HOURS), QUICK_BATTLE)
end

on(REQUEST_FUBEN_WIN, 4, function()
    local used = state(RESPONSE_FUBEN).saodangNum
    local vip = filter(rows("Vip"), function(level) return level.spent <= state(RESPONSE_CHONGZHI).rmb end)
    local price = used < vip[#vip].quick_battles and find_row("GameLevelSaoDang", used + 1)
    pay(reward(REWARD.diamonds, need(price, "No quick battles are left today.").diamonds))
    quick_battle()
end)

on(REQUEST_FUBEN_WIN, 6, function()
    pay(reward(REWARD.item, 1, TICKET))
    quick_battle()
end)

-- The client reckons the time away from the old `lastGuaJiTime`, so the new one comes last.
on(REQUEST_FUBEN_WIN, 5, function()
    local hours = (now() - away_since()) / MILLIS_AN_HOUR
    result(give_idle_spoils(math.max(0, math.min(hours, LONGEST_ABSENCE))), OFFLINE)
    state(RESPONSE_FUBEN).lastGuaJiTime, road().paid = now(), 0
    order(RESPONSE_SUCCESS_PACKAGE, RESPONSE_FUBEN)
end)

situation("stage-away", function() state(RESPONSE_FUBEN).lastGuaJiTime = now() - 13 * MILLIS_AN_HOUR end)
situation("stage-stuck", function()
    set(state(RESPONSE_FUBEN), {attackTime = CHALLENGES_A_STAGE + 1, jianBuff = 50})
end)

-- One stage before battles may run faster.
situation("stage-young", function()
    player.set_stage(2)
    heroes.formation()[1] = heroes.add(80500001).index
end)

-- Several banners, and the bonus of one who came back.
situation("stage-offers", function()
    set(state(RESPONSE_XINYUAN), {a = now() - MILLIS_AN_HOUR, b = now() + 5 * MILLIS_AN_HOUR, d = 1})
    state(RESPONSE_LAOQU_REWARD).d = true
end)
