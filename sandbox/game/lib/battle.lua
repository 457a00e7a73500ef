-- The one maker of battle logs.
--
-- A side is {id, name, level, portrait, rebirths, weakened, heroes, front, back}: `heroes` has six slots, false where
-- nobody stands; `front` and `back` are substitutes for the slots 0 to 2 and 3 to 5; `weakened` is in percent. A hero is
-- a record as in RESPONSE_ROLE_HERO_INFO, which may also have `nowHp` (he starts wounded) and `boss`.

battle = {}

BATTLE = {
    stage = 1, dungeon = 2, tower = 3, arena = 5, world_boss = 6, special_dungeon = 7, event_boss = 8,
    figure_dungeon = 9, sparring = 10, blood_war = 11, blood_war_match = 12, rebirth = 13, expedition = 14,
    camp_war = 15, simulated = 16, two_faced_boss = 17, plane_war = 18, plane_war_final = 19,
}

local STRIKE, SPARK = 61000001, 61000002
local MAGICAL = 2 -- a hero's "attack"
local DAMAGE, MISS, HEAL, CRITICAL, REVIVAL = 1, 2, 3, 4, 5
local ADD_BUFF, REMOVE_BUFF = 1, 4
local BASIC, ACTIVE = 0, 1 -- a skill's "trigger"
local BUFF_EFFECT = 3
local HEALING_EFFECTS, MAGIC_EFFECTS = {2, 12, 23, 24}, {4, 9, 10, 11, 15, 18}
local MISS_PERCENT, COUNTER_PERCENT, REVIVAL_PERCENT = 6, 8, 25
-- After this round nobody heals, and blows grow with every round: each fight ends with one side down.
local LAST_CALM_ROUND = 8
local BOSS_SLOT = 5

local forced

--- From now on the attacker wins ("win") or loses ("lose") every fight whose reply names no winner; nil ends that.
function battle.force(outcome)
    forced = outcome and (({win = 1, lose = 2})[outcome] or error('"win", "lose" or nil', 2))
end

-- Sides

local function slots(list, make) return filled(6, function(slot) return list[slot] and make(list[slot]) or false end) end

--- The player with a formation (its id; the main one without), or with six hero indexes. `front` and `back` are indexes.
function battle.player(formation, front, back)
    return {
        id = role().b, name = role().c, level = role().h, portrait = role().a, rebirths = player.rebirths(),
        heroes = slots(type(formation) == "table" and formation or heroes.formation(formation), heroes.find),
        front = map(front or {}, heroes.find), back = map(back or {}, heroes.find),
    }
end

--- Heroes who belong to no player, by slot.
function battle.side(name, list)
    local leader = assert(find(slots(list, function(hero) return hero end), function(hero) return hero end), "an empty side")
    return {id = "", name = name, level = leader.level, portrait = leader.templateId, heroes = list}
end

--- The enemies of a row with the columns "enemy 1" to "enemy 6", each "hero|level"; `strength` scales their levels.
function battle.enemies(encounter, strength)
    return battle.side(tostring(encounter.name), filled(6, function(slot)
        local enemy = entries(encounter["enemy_" .. slot])[1]
        return enemy and heroes.make(enemy[1], {level = math.ceil(enemy[2] * (strength or 1))}) or false
    end))
end

--- A boss alone. `values` are written over those of its level: {level = 50, hp = total, nowHp = left, attack = ...}.
function battle.boss(id, values)
    local list = filled(6, false)
    list[BOSS_SLOT] = set(set(heroes.make(id, {level = values.level}), values), {boss = true})
    return battle.side(row("Hero", id).name, list)
end

-- Fighters

local skills = setmetatable({}, {__index = function(known, id)
    local kind = row("Skill", id)
    known[id] = {
        id = id, trigger = kind.trigger, rate = pieces(kind.cast_rate)[1],
        enemies = pieces(kind.enemy_targets), on_enemies = entries(kind.enemy_effects),
        allies = pieces(kind.own_targets), on_allies = entries(kind.own_effects),
    }
    return known[id]
end})

local function fighter_of(hero, camp, pos, number, strength)
    local fighter = {hero = hero, camp = camp, pos = pos, strength = strength, buffs = {}, casts = {},
                     hp = math.floor(math.min(hero.nowHp or hero.hp, hero.hp)),
                     strike = skills[row("Hero", hero.templateId).attack == MAGICAL and SPARK or STRIKE]}
    for _, skill in ipairs(hero.skills) do
        local trigger = skills[skill.a].trigger
        if trigger == BASIC then
            fighter.strike = skills[skill.a]
        elseif trigger == ACTIVE and skill.c and (not hero.isMainRole or contains(hero.zhuDongSkills, skill.a)) then
            append(fighter.casts, {skill = skills[skill.a], level = skill.b})
        end
    end
    fighter.record = {a = pos, b = hero.templateId, c = hero.hp, boss = hero.boss or false, d = 0, e = 0, f = fighter.hp,
                      s = hero.hp, p = hero.nowPiFu or 0, numIndex = number}
    return fighter
end

local function camp_of(side, number)
    local camp = {number = number, field = {}, front = {}, back = {}, all = {}}
    local function enlist(list, hero, pos)
        if (hero.nowHp or hero.hp) < 1 then return end
        local strength = 1 - (side.weakened or 0) / 100
        append(camp.all, append(list, fighter_of(hero, number, pos, number * 100 + #camp.all, strength)))
    end
    for slot = 1, 6 do
        if side.heroes[slot] then enlist(camp.field, side.heroes[slot], slot - 1) end
    end
    assert(#camp.field > 0, "a side has nobody on the field")
    -- The replay finds a substitute by his template, so there is one of each.
    local benched = {}
    for _, bench in ipairs {"front", "back"} do
        for _, hero in ipairs(side[bench] or {}) do
            if not benched[hero.templateId] then enlist(camp[bench], hero, 0) end
            benched[hero.templateId] = true
        end
    end
    camp.role = {a = side.id, b = side.name, c = side.level, d = number, e = side.portrait, f = side.weakened or 0,
                 g = side.rebirths or 0}
    camp.records = {map(camp.field, "record"), map(camp.front, "record"), map(camp.back, "record")}
    return camp
end

local function is_alive(fighter) return fighter.hp > 0 end

local function living(camp) return filter(camp.field, is_alive) end

local function part_of(fighter)
    return {camp = fighter.camp, pos = fighter.pos, typeBuffs = {}, changeBuffs = {}, changeHps = {}, typeHps = {},
            fangtan = false}
end

local function note_hp(part, kind, amount)
    append(part.typeHps, kind)
    append(part.changeHps, amount)
end

local function note_buff(part, operation, buff)
    append(part.typeBuffs, operation)
    append(part.changeBuffs, buff)
end

-- One fight

local Fight = {}
Fight.__index = Fight

-- Whom a skill reaches: `aim` is its kind of target and their number.
function Fight:targets(camp, aim)
    local ONE, COLUMN, FRONT_ROW, BACK_ROW, WEAKEST = 1, 3, 4, 5, 7
    local all = living(camp)
    local front = filter(all, function(fighter) return fighter.pos < 3 end)
    local back = filter(all, function(fighter) return fighter.pos >= 3 end)
    if aim[1] == ONE or aim[1] == FRONT_ROW then
        all = #front > 0 and front or back
    elseif aim[1] == BACK_ROW then
        all = #back > 0 and back or front
    elseif aim[1] == COLUMN then
        local column = self.chance.pick(all).pos % 3
        all = filter(all, function(fighter) return fighter.pos % 3 == column end)
    elseif aim[1] == WEAKEST then
        table.sort(all, function(a, b)
            local left, right = a.hp / a.hero.hp, b.hp / b.hero.hp
            return left < right or left == right and a.pos < b.pos
        end)
        return slice(all, 1, math.max(aim[2], 1))
    end
    return self.chance.some(all, math.max(aim[2], 1))
end

-- The least share of a target's life that this camp's blows take now. A boss is never worn down this way, unless it is
-- meant to lose.
function Fight:fury(camp, target)
    if self.winner then return self.winner == camp and 0.2 * (self.round - 2) or 0 end
    return target.hero.boss and 0 or 0.15 * (self.round - LAST_CALM_ROUND)
end

function Fight:wound(source, target, part, kind, amount)
    -- The last one of a side that is meant to win stays on his feet.
    local spared = self.winner == target.camp and #living(self.camps[target.camp]) == 1
    amount = math.min(math.max(math.floor(amount), 1), target.hp - (spared and 1 or 0))
    note_hp(part, amount > 0 and kind or MISS, amount)
    target.hp = target.hp - amount
    source.record.d = source.record.d + amount
end

function Fight:blow(source, target, ratio, magic)
    local attack = (magic and source.hero.skillAttack or source.hero.attack) * source.strength
    local defence = (magic and target.hero.skillDefence or target.hero.defence) * target.strength
    local amount = 2 * ratio * attack * attack / math.max(attack + defence, 1) * (0.9 + 0.2 * self.chance.fraction())
    return math.max(amount, self:fury(source.camp, target) * target.hero.hp)
end

function Fight:heal(source, target, part, kind, amount)
    amount = math.min(math.floor(amount), target.hero.hp - target.hp)
    if amount < 1 then return end
    note_hp(part, kind, amount)
    target.hp = target.hp + amount
    source.record.e = source.record.e + amount
end

-- An effect is "kind|ratio|growth", or for a buff "3|buff|value|growth|rounds|percent". Buffs are only shown.
function Fight:apply(source, target, effects, level)
    local part = part_of(target)
    if source.camp ~= target.camp and self.chance.percent(MISS_PERCENT) then
        note_hp(part, MISS, 0)
        return part
    end
    for _, effect in ipairs(effects) do
        if not is_alive(target) then break end
        local ratio = (effect[2] or 1) + (effect[3] or 0) * (level - 1)
        if effect[1] == BUFF_EFFECT then
            if not target.buffs[effect[2]] and find_row("Buff", effect[2]) and self.chance.percent(effect[6] or 100) then
                target.buffs[effect[2]] = self.round + (effect[5] or 2)
                note_buff(part, ADD_BUFF, effect[2])
            end
        elseif contains(HEALING_EFFECTS, effect[1]) then
            self:heal(source, target, part, HEAL, ratio * source.hero.skillAttack)
        elseif source.camp ~= target.camp then
            local amount = self:blow(source, target, ratio, contains(MAGIC_EFFECTS, effect[1]))
            local critical = self.chance.percent(math.max(source.hero.cri - target.hero.crikang, 5))
            self:wound(source, target, part, critical and CRITICAL or DAMAGE,
                       critical and amount * (1 + source.hero.criDamage / 100) or amount)
        end
    end
    return part
end

function Fight:choose_skill(fighter)
    for _, cast in ipairs(self.round <= LAST_CALM_ROUND and fighter.casts or {}) do
        if self.chance.percent(cast.skill.rate + fighter.hero.shifalv) then return cast.skill, cast.level end
    end
    return fighter.strike, 1
end

-- A counter-attack wounds, and never kills: the replay has no place for the death of the one who acts.
function Fight:counter(fighter, target, action)
    if not is_alive(target) or fighter.hp < 2 or not self.chance.percent(COUNTER_PERCENT) then return end
    action.enemys[1].fangtan = true
    self:wound(target, fighter, append(action.selfs, part_of(fighter)), DAMAGE,
               math.min(self:blow(target, fighter, 0.5), fighter.hp - 1))
end

-- A healer may bring back an ally in the very action in which he fell, once for each side.
function Fight:revive(target, part)
    local camp = self.camps[target.camp]
    if is_alive(target) or camp.revived or self.round > LAST_CALM_ROUND then return end
    local healer = find(living(camp), function(ally)
        return find(ally.casts, function(cast)
            return find(cast.skill.on_allies, function(effect) return contains(HEALING_EFFECTS, effect[1]) end)
        end)
    end)
    if not healer or not self.chance.percent(REVIVAL_PERCENT) then return end
    camp.revived = true
    self:heal(healer, target, part, REVIVAL, target.hero.hp * 0.3)
end

-- The fallen are replaced from their own row's bench; from the other one when nobody else is left.
function Fight:substitute(camp, action)
    for place, fallen in ipairs(camp.field) do
        local bench, other = camp.front, camp.back
        if fallen.pos >= 3 then bench, other = other, bench end
        if #bench == 0 and #living(camp) == 0 then bench = other end
        if not is_alive(fallen) and #bench > 0 then
            camp.field[place] = set(table.remove(bench, 1), {pos = fallen.pos})
            action.changeHeros = action.changeHeros or {}
            append(action.changeHeros, {a = camp.number, b = camp.field[place].hero.templateId, c = fallen.pos})
        end
    end
end

function Fight:act(fighter)
    local own, other = self.camps[fighter.camp], self.camps[3 - fighter.camp]
    local skill, level = self:choose_skill(fighter)
    local enemies = #skill.on_enemies > 0 and self:targets(other, skill.enemies) or {}
    local allies = #skill.on_allies == 0 and {} or skill.allies[1] == 1 and {fighter} or self:targets(own, skill.allies)
    local action = {attacker = part_of(fighter), target = part_of(enemies[1] or allies[1] or fighter), skillId = skill.id}
    action.selfs = map(allies, function(ally) return self:apply(fighter, ally, skill.on_allies, level) end)
    action.enemys = map(enemies, function(enemy) return self:apply(fighter, enemy, skill.on_enemies, level) end)
    for position, enemy in ipairs(enemies) do self:revive(enemy, action.enemys[position]) end
    if skill.id == STRIKE then self:counter(fighter, enemies[1], action) end
    self:substitute(other, action)
    return action
end

function Fight:expire_buffs(fighter)
    local part = part_of(fighter)
    for _, buff in ipairs(sorted_keys(fighter.buffs)) do
        if fighter.buffs[buff] <= self.round then
            fighter.buffs[buff] = nil
            note_buff(part, REMOVE_BUFF, buff)
        end
    end
    return #part.typeBuffs > 0 and part or nil
end

-- The camp that has won, once the other is down.
function Fight:victor() return #living(self.camps[2]) == 0 and 1 or #living(self.camps[1]) == 0 and 2 or nil end

function Fight:play_round()
    self.round = self.round + 1
    local fighters = living(self.camps[1])
    for _, fighter in ipairs(living(self.camps[2])) do append(fighters, fighter) end
    table.sort(fighters, function(a, b)
        if a.hero.speed ~= b.hero.speed then return a.hero.speed > b.hero.speed end
        return a.record.numIndex < b.record.numIndex
    end)
    local round = {round = self.round, beSkillEfts = {}, cells = {},
                   removeBuffs = map(fighters, function(fighter) return self:expire_buffs(fighter) end)}
    for _, fighter in ipairs(fighters) do
        if is_alive(fighter) and not self:victor() then append(round.cells, self:act(fighter)) end
    end
    return round
end

local function outcome_of(camp)
    return map(camp.all, function(fighter)
        return {hero = fighter.hero, hp = fighter.hp, damage = fighter.record.d, healing = fighter.record.e}
    end)
end

--- Lets two sides fight. Options: `winner` (1 or 2), and `chance` (a stream of `seeded`, for a replay that stays the
--- same). Gives {winner, won, log, damage, attackers, defenders}: `won` and `damage` are the attacker's, and the two
--- lists have {hero, hp, damage, healing} for everybody at the end.
function battle.fight(attacker, defender, options)
    options = options or {}
    local first, second = camp_of(attacker, 1), camp_of(defender, 2)
    local fight = setmetatable({camps = {first, second}, round = 0, winner = options.winner or forced,
                                chance = options.chance or chance}, Fight)
    local rounds = {}
    while not fight:victor() do
        assert(fight.round < 200, "the fight does not end")
        append(rounds, fight:play_round())
    end
    local attackers = outcome_of(first)
    return {
        winner = fight:victor(), won = fight:victor() == 1, damage = sum(attackers, "damage"),
        attackers = attackers, defenders = outcome_of(second),
        log = {attacker = first.role, attackers = first.records[1], attackerQqs = first.records[2],
               attackerHqs = first.records[3], defencer = second.role, defencers = second.records[1],
               defencerQqs = second.records[2], defencerHqs = second.records[3], roundMps = rounds},
    }
end

--- Message RESPONSE_BATTLE_RESULT. Options: `param` (stage, floor or backed camp), `rewards`, and `operate` (2 unless
--- it is given).
function battle.message(kind, fight, options)
    options = options or {}
    return {pd = RESPONSE_BATTLE_RESULT, a = kind, b = options.param or 0, c = fight.winner, d = options.rewards or "",
            star = fight.won and 3 or 0, operate = options.operate or 2, battleLog = fight.log}
end

function battle.send(kind, fight, options) send(battle.message(kind, fight, options)) end

--- Three sides against three, as the camp war and the plane war tell it: the keys "a" to "h" of
--- RESPONSE_ZHENYINGZHAN_BATTLE and RESPONSE_WEIMIANZHAN_BATTLE.
function battle.series(kind, attackers, defenders, options)
    local keys, wins = {a = kind}, 0
    for team, names in ipairs {{"c", "d"}, {"e", "f"}, {"g", "h"}} do
        local fight = battle.fight(attackers[team], defenders[team], options)
        keys[names[1]], keys[names[2]] = fight.log, fight.winner
        wins = wins + (fight.won and 1 or 0)
    end
    return set(keys, {b = wins >= 2 and 1 or 2})
end

--- A RESPONSE_BATTLE_RESULT of any type between two of the cast, or one of them and a boss:
--- send(battle.sample(BATTLE.arena)).
function battle.sample(kind, options)
    local bosses = {[BATTLE.world_boss] = 81000042, [BATTLE.rebirth] = 81000042, [BATTLE.event_boss] = 81000052,
                    [BATTLE.two_faced_boss] = 81000056}
    local benched = contains({BATTLE.blood_war, BATTLE.blood_war_match, BATTLE.camp_war}, kind)
    local side_of = benched and cast.side_with_substitutes or cast.side
    local rank = chance.int(1, #cast.all() - 1)
    local attacker, defender = table.unpack(chance.some(slice(cast.all(), rank, rank + 1)))
    local enemy = bosses[kind] and battle.boss(bosses[kind], {level = attacker.level * 2, hp = attacker.power * 40})
    return battle.message(kind, battle.fight(side_of(attacker), enemy or side_of(defender), options), {param = 1})
end
