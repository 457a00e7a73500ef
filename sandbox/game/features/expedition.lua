-- The expedition. Each finished line takes an attempt and counts ten steps; a new day ends the run.
--
-- For tours: expedition.lay(type) puts that kind of event on every place of the current line. A riddle's outcome
-- (10 to 14) is laid as a riddle whose wrong answers lead to it.

expedition = {}

local RUN, TEAM = RESPONSE_YUANZHENG, RESPONSE_YUANZHENG_BUZHEN
local ATTEMPTS, TEAM_SIZE, RESETS, PLACES, LINES_IN_SIGHT = 10, 18, 3, 5, 3
local LINE_STEPS, BOX_STEPS, BOX_ROW = 10, 100, 1000001
local EFFECT_REWARD, REVIVE, CURSE, LASTING, FULL = 35, 101012, 5, 99, 100
local SWEPT = "34|0|150#1|0|10000#14|0|500"
local TEMPLE, REWARD_BOX, EFFECT_BOX, RIDDLE, RIDDLE_EFFECT, PETRIFIED, FRIGHTENED = 3, 5, 6, 9, 10, 13, 14
local ON_THE_MAP = {1, 1, 1, 1, 2, 2, 3, 3, 3, 4, 5, 6, 7, 8, 9, 9, 9}
local GUARDS, BOSSES = {1, 7, 11}, {2, 8, 12}
local ENEMIES = {82000001, 82000002, 82000003, 82000004, 82000005, 82000006, 82000007, 82000008}
local LEADERS = {81000050, 81000051, 81000052}

message(RUN, zeros("a b d f g h", lists("lineMaps eftMaps", {c = ATTEMPTS, e = false})), merged("lineMaps", "a"))
message(TEAM, lists("a b c d e f h", {g = filled(6, 0), zl = 0}))

-- Of the event that was chosen: the life of both sides `before` the battle, the enemies' after this attempt (`now`) and
-- after the `last`, and the `outcome` that a tour wants of a riddle.
local function notes() return kept("expedition", {}) end

local function line_of(number) return (find(state(RUN).lineMaps, {a = number})) end

local function is_battle(kind) return contains(GUARDS, kind) or contains(BOSSES, kind) end

-- The event that the player has chosen and not finished.
local function open_event(fits)
    local line = need(state(RUN).e and line_of(state(RUN).a), "No expedition is under way.")
    local event = need(line.evtList[line.b], "Choose a way first.")
    need(fits(event.a), "That cannot be done here.")
    return event
end

local function place_of(index) return index_of(state(TEAM).a, index) end

-- Events

local function enemies_of(event)
    local level = math.ceil(role().h * (contains(BOSSES, event.a) and 0.9 or 0.7))
    return map(event.templateIds, function(id) return id ~= 0 and heroes.make(id, {level = level}) end)
end

local function arm(event)
    event.templateIds = filled(6, function(slot)
        if slot == 5 and contains(BOSSES, event.a) then return chance.pick(LEADERS) end
        return slot == 6 and 0 or chance.pick(ENEMIES)
    end)
    event.hps = map(event.templateIds, function(id) return id ~= 0 and FULL or 0 end)
    event.h = chance.pick(cast.all()).name
    event.i = sum(enemies_of(event), function(enemy) return enemy and enemy.zhanli or 0 end)
end

-- The effects that chance may bring; a temple offers no curse.
local function effect_ids(without_curses)
    return map(filter(rows("YuanZhengXiaoGuo"), function(effect)
        return effect.id ~= REVIVE and not (without_curses and effect.kind == CURSE)
    end), "id")
end

local function make_event(kind, pos)
    return lists("templateIds hps params", {a = kind, b = pos, c = "", d = "", e = "", f = "", g = 0, h = "", i = 0})
end

local function lay_line(number)
    local line = line_of(number) or append(state(RUN).lineMaps, {a = number})
    set(line, {b = 0, c = false, evtList = filled(PLACES, function(pos) return make_event(chance.pick(ON_THE_MAP), pos) end)})
end

function expedition.lay(kind)
    notes().outcome = kind > RIDDLE and kind or nil
    line_of(state(RUN).a).evtList = filled(PLACES, function(pos) return make_event(math.min(kind, RIDDLE), pos) end)
end

local function finish_line()
    local run = state(RUN)
    line_of(run.a).c = true
    set(run, {a = run.a + 1, c = run.c - 1, d = run.d + LINE_STEPS, b = 0, f = 0, h = 0})
    lay_line(run.a + LINES_IN_SIGHT - 1)
end

local function grant_effect(event, id)
    local effects = state(RUN).eftMaps
    local effect = find(effects, {a = id}) or append(effects, {a = id, b = id == REVIVE and 1 or LASTING, c = 0})
    effect.c = effect.c + 1
    event.c = reward(EFFECT_REWARD, 1, id)
end

local function grant_reward(event, share)
    event.c = give(scaled(row("YuanZhengShiJian", event.a).reward, share or 1))
    return event.c
end

local function begin_battle(event)
    arm(event)
    notes().before = {team = copy(state(TEAM).d), enemies = copy(event.hps)}
    set(state(TEAM), {e = copy(state(TEAM).d), f = filled(#state(TEAM).a, 0)})
end

local function ask_riddle(event)
    local riddle = chance.pick(rows("YuanZhengDaTi"))
    local answers = chance.some({riddle[2], riddle[3], riddle[4]}, 3)
    set(event, {c = riddle[1], d = answers[1], e = answers[2], f = answers[3]})
    notes().answer = index_of(answers, riddle[2])
end

local function enter(event)
    if is_battle(event.a) then return begin_battle(event) end
    if event.a == RIDDLE then return ask_riddle(event) end
    if event.a == TEMPLE then
        event.params = chance.some(effect_ids(true), 3)
        if contains(state(TEAM).d, 0) then event.params[3] = REVIVE end
        return
    end
    if event.a == REWARD_BOX then grant_reward(event) end
    if event.a == EFFECT_BOX then grant_effect(event, chance.pick(effect_ids())) end
    finish_line()
end

-- The team

local function set_formation(places)
    local team = state(TEAM)
    team.g = filled(6, function(slot) return place_of(places[slot]) and places[slot] or 0 end)
    team.zl = sum(team.g, function(index) return team.c[place_of(index)] or 0 end)
end

local function heal_team()
    local team = state(TEAM)
    set(team, {d = filled(#team.a, FULL), e = filled(#team.a, FULL), f = filled(#team.a, 0)})
end

local function set_team(members)
    set(state(TEAM), {a = map(members, "index"), b = map(members, "templateId"), c = map(members, "zhanli"), h = map(members, "level")})
    heal_team()
    set_formation(state(TEAM).g)
end

on(REQUEST_YUANZHENG_BUZHEN, 1, function(request)
    need(not state(RUN).e, "The team cannot change on the way.")
    need(#request.heroIndexs <= TEAM_SIZE and contains(request.heroIndexs, heroes.main().index), "That is no team.")
    set_team(map(request.heroIndexs, heroes.get))
    send(TEAM)
end)

on(REQUEST_YUANZHENG_BUZHEN, 2, function(request)
    set_formation(request.zhenrong)
    send(TEAM)
end)

-- The way

local function start_run()
    local run = state(RUN)
    set(run, {a = 1, b = 0, e = true, f = 0, h = 0, eftMaps = {}})
    -- The client never forgets a line, so those of the run before are laid anew.
    for number = 1, math.max(#run.lineMaps, LINES_IN_SIGHT) do lay_line(number) end
    heal_team()
end

on(REQUEST_YUANZHENG, -1, function()
    need(not state(RUN).e and #state(TEAM).a > 0, "The expedition cannot start.")
    start_run()
end)

on(REQUEST_YUANZHENG, 1, function(request)
    local run = state(RUN)
    need(run.e and run.c > 0, "No attempts are left.")
    local line, before = line_of(run.a), line_of(run.a - 1)
    local middle = before and math.max(2, math.min(4, before.b)) or 3
    need(line.b == 0 and math.abs(request.pos - middle) <= 1, "That way is closed.")
    line.b = request.pos
    enter(line.evtList[line.b])
end)

on(REQUEST_YUANZHENG, 4, function(request)
    local event = open_event(function(kind) return kind == RIDDLE end)
    if request.param ~= notes().answer then event.a = notes().outcome or chance.int(RIDDLE_EFFECT, FRIGHTENED) end
    notes().outcome = nil
    if is_battle(event.a) then return begin_battle(event) end
    if event.a == RIDDLE then
        grant_reward(event)
    elseif event.a == RIDDLE_EFFECT then
        grant_effect(event, chance.pick(effect_ids()))
    else
        local team = state(TEAM)
        local place = chance.int(1, #team.a)
        event.g = team.a[place]
        team.d[place] = event.a == PETRIFIED and 0 or math.ceil(team.d[place] / 2)
    end
    finish_line()
end)

on(REQUEST_YUANZHENG, 5, function(request)
    local event = open_event(function(kind) return kind == TEMPLE end)
    event.g = need(event.params[request.param + 1], "The temple does not offer that.")
    grant_effect(event, event.g)
    finish_line()
end)

on(REQUEST_YUANZHENG, 7, function(request)
    local effects, place = state(RUN).eftMaps, place_of(request.param)
    local revive = need(find(effects, {a = REVIVE}), "Nobody can be woken now.")
    need(place and state(TEAM).d[place] == 0, "This hero has not fallen.")
    state(TEAM).d[place] = FULL
    remove(effects, revive)
    order(TEAM, RUN)
end)

on(REQUEST_YUANZHENG, 9, function()
    local run = state(RUN)
    need(run.d - run.g >= BOX_STEPS, "The chest is not due yet.")
    run.g = run.g + BOX_STEPS
    result(give(row("YuanZhengShiJian", BOX_ROW).reward), 10)
end)

on(REQUEST_YUANZHENG, 10, function()
    local run = state(RUN)
    need(run.c > 0, "No attempts are left.")
    result(give(SWEPT, run.c), 10)
    set(run, {c = 0, d = run.d + run.c * LINE_STEPS})
end)

-- Battles

local function wounded(hero, life) return hero and life > 0 and set(copy(hero), {nowHp = math.ceil(hero.hp * life / FULL)}) end

local function life_of(outcome) return math.ceil(outcome.hp * FULL / outcome.hero.hp) end

on(REQUEST_YUANZHENG, 2, function()
    local event, team = open_event(is_battle), state(TEAM)
    local ours = battle.player(team.g)
    ours.heroes = map(ours.heroes, function(hero) return hero and wounded(hero, team.d[place_of(hero.index)]) end)
    local theirs = map(enemies_of(event), function(enemy, slot) return wounded(enemy, event.hps[slot]) end)
    local function stands(hero) return hero end
    need(find(ours.heroes, stands) and find(theirs, stands), "There is nobody to fight.")

    local fight = battle.fight(ours, battle.side(event.h, theirs))
    for _, outcome in ipairs(fight.attackers) do team.d[place_of(outcome.hero.index)] = life_of(outcome) end
    for _, outcome in ipairs(fight.defenders) do event.hps[index_of(theirs, outcome.hero)] = life_of(outcome) end
    team.e, notes().now = copy(team.d), copy(event.hps)
    set(state(RUN), {f = 0, h = state(RUN).h + 1})
    battle.send(BATTLE.expedition, fight)
end)

on(REQUEST_YUANZHENG, 3, function()
    local event, run, team, before = open_event(is_battle), state(RUN), state(TEAM), notes().before
    need(run.b < RESETS, "The battle cannot begin anew again.")
    team.f, notes().last = team.d, event.hps
    team.d, team.e = copy(before.team), copy(before.team)
    event.hps, notes().now = copy(before.enemies), copy(before.enemies)
    set(run, {b = run.b + 1, f = 0})
end)

on(REQUEST_YUANZHENG, 8, function(request)
    local event, team, last = open_event(is_battle), state(TEAM), request.param ~= 0
    need(state(RUN).b > 0, "There is only one attempt.")
    team.d, event.hps = copy(last and team.f or team.e), copy(last and notes().last or notes().now)
    state(RUN).f = request.param
end)

-- Each enemy who is left standing costs a sixth of the reward.
on(REQUEST_YUANZHENG, 6, function()
    local event = open_event(is_battle)
    need(state(RUN).h > 0, "Fight first.")
    result(grant_reward(event, 1 - #filter(event.hps, function(life) return life > 0 end) / 6), 6)
    finish_line()
end)

on_new_day(function() set(state(RUN), {c = ATTEMPTS, e = false, eftMaps = {}}) end)

situation("wandering", "veteran", function()
    local members = {}
    for _, hero in ipairs(heroes.all()) do
        if #members < TEAM_SIZE and not find(members, {templateId = hero.templateId}) then append(members, hero) end
    end
    set_team(members)
    set_formation(state(TEAM).a)
    start_run()
end)

situation("wounded", "wandering", function()
    for place, life in ipairs {60, 0, 25, 0, 90} do state(TEAM).d[place] = life end
end)

situation("awaiting-revival", "wounded", function() grant_effect({}, REVIVE) end)
