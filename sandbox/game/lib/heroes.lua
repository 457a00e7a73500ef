-- Heroes: their records, their values, and the formations. A hero that a reply changes gets new values by itself.

heroes = {}

ATTRIBUTE = {
    strength = 1, agility = 2, wisdom = 3, stamina = 4, toughness = 38, life = 6, magic = 9, armour = 11, critical = 12,
    critical_damage = 13, speed = 14, cast_rate = 26, attack = 35, ward = 36, critical_resistance = 37,
}
local A = ATTRIBUTE

-- The record's key, the column of the hero table and the kind of the five values from which the others follow.
local BASICS = {
    {"liliang", "strength", A.strength}, {"mingjie", "agility", A.agility}, {"zhili", "wisdom", A.wisdom},
    {"tizi", "stamina", A.stamina}, {"renxing", "speed", A.toughness},
}
local BLANK = zeros([[exp pinjie jibanLevel savePageIndex addliliang addmingjie addzhili addtizi addrenxing kangxing
                      pofang chuantou yankang bingkang diankang guangkang ankang]],
                    {suo = false, isMainRole = false, equips = {}, zhuDongSkills = {0, 0, 0}, beiDongSkills = {0, 0}})
local PASSIVE = 2 -- and above, of a skill's "trigger"

-- The same few cells are read for every hero.
local parsed = {}
local function entries_of(cell)
    parsed[cell] = parsed[cell] or entries(cell)
    return parsed[cell]
end

--- on_hero_values(function(hero, add) ... end) lets a feature raise the player's heroes: add(ATTRIBUTE.life, 500).
--- When what it adds has changed, the feature calls heroes.refresh_all().
local add_bonuses
on_hero_values, add_bonuses = hook("a hero's values")

-- The kinds that are percentages: of which value, and the column and factor from which that value follows.
local SHARES = {
    [22] = {A.life, "stamina", 34}, [27] = {A.attack, "strength", 5.7}, [34] = {A.attack, "strength", 5.7},
    [25] = {A.magic, "wisdom", 5.7}, [56] = {A.armour, "speed", 2.85}, [54] = {A.ward, "wisdom", 1.85},
}

--- The attribute and amount that a percentage comes to for this hero: add(heroes.share(hero, kind, 5)).
function heroes.share(hero, kind, percent)
    local attribute, column, factor = table.unpack(SHARES[kind])
    local first, per_level = table.unpack(entries_of(row("Hero", hero.templateId)[column])[1] or {0, 0})
    return attribute, (first + per_level * hero.level) * factor * percent / 100
end

local function add_equipment(hero, add)
    local suits = {}
    for _, piece in ipairs(hero.equips) do
        for line, attribute in ipairs(piece.atts) do
            add(attribute.l, line == 1 and math.floor(attribute.v * (1 + piece.e * 0.01)) or attribute.v)
        end
        local suit = row("Equip", piece.b).suit
        suits[suit] = (suits[suit] or 0) + 1
        local bonuses = suits[suit] >= 2 and suits[suit] <= 8 and find_row("EquipTaoZhuang", suit)
        for _, bonus in ipairs(bonuses and entries_of(bonuses[suits[suit] - 1]) or {}) do add(bonus[1], bonus[2]) end
    end
end

local function add_skills(hero, add)
    for _, skill in ipairs(hero.skills) do
        local kind = skill.c and (not hero.isMainRole or contains(hero.beiDongSkills, skill.a)) and find_row("Skill", skill.a)
        for _, bonus in ipairs(kind and entries_of(kind.attributes) or {}) do
            add(bonus[1], bonus[2] + (bonus[3] or 0) * (skill.b - 1))
        end
    end
end

--- Works out the values and the power of anybody's hero, by the formulas that the client's previews use.
function heroes.evaluate(hero, rebirths, add_more)
    local kind, extra, bond = row("Hero", hero.templateId), {}, {}
    local function add(attribute, amount) extra[attribute] = (extra[attribute] or 0) + amount end
    local function total(attribute, value) return math.floor(value + (extra[attribute] or 0)) end
    add_equipment(hero, add)
    add_skills(hero, add)
    if add_more then add_more(hero, add) end
    -- Bonds raise the five basic values in percent, and the others by an amount.
    for level = 1, math.min(hero.jibanLevel, 4) do
        for _, bonus in ipairs(entries_of(kind["bond_" .. level])) do
            if find(BASICS, {[3] = bonus[1]}) then bond[bonus[1]] = (bond[bonus[1]] or 0) + bonus[2]
            else add(bonus[1], bonus[2]) end
        end
    end

    local reborn = find_row("ZhuanShen", rebirths or 0)
    local growth = (1 + (reborn and reborn.percent or 0) / 100) * (1 + (hero.pinjie + hero.star) * 0.15)
    for _, basic in ipairs(BASICS) do
        local key, column, attribute = table.unpack(basic)
        local first, per_level = table.unpack(entries_of(kind[column])[1] or {0, 0})
        local own = (hero["add" .. key] + first + per_level * hero.level) * growth
        hero[key] = math.floor((own + (extra[attribute] or 0)) * 1.2 * (1 + (bond[attribute] or 0) / 100))
    end

    hero.hp = total(A.life, 34 * hero.tizi)
    hero.attack = total(A.attack, 5.7 * hero.liliang)
    hero.skillAttack = total(A.magic, 5.7 * hero.zhili)
    hero.defence = total(A.armour, 2.85 * hero.renxing)
    hero.skillDefence = total(A.ward, 0.2 * hero.liliang + 1.85 * hero.zhili + 0.4 * hero.tizi + 0.4 * hero.renxing)
    hero.speed = total(A.speed, 0.3 * hero.mingjie)
    hero.cri, hero.criDamage = total(A.critical, 5), total(A.critical_damage, 50)
    hero.crikang, hero.shifalv = total(A.critical_resistance, 0), total(A.cast_rate, 0)
    hero.zhanli = math.floor(0.2 * hero.attack + 0.48 * hero.defence + 0.48 * hero.skillDefence +
                             0.24 * hero.skillAttack + 0.04 * hero.hp + 5 * hero.speed)
    local step = find_row("exp", hero.level) or rows("exp")[#rows("exp")]
    hero.nextExp = hero.isMainRole and step.player or step.hero
    return hero
end

--- The record of a hero who belongs to nobody yet; `keys` are written over it: {level = 30, star = 5}.
function heroes.make(id, keys, rebirths)
    local kind = row("Hero", id)
    local hero = set(copy(BLANK), {templateId = id, index = 0, level = 1, star = kind.stars})
    hero.skills = map(entries_of(kind.skills), function(skill)
        return {a = skill[1], b = 1, c = row("Skill", skill[1]).trigger < PASSIVE}
    end)
    return heroes.evaluate(set(hero, keys or {}), rebirths)
end

--- For a reply that needs the new values before it ends.
function heroes.refresh(hero) return heroes.evaluate(hero, player.rebirths(), add_bonuses) end

function heroes.refresh_all()
    for _, hero in ipairs(heroes.all()) do heroes.refresh(hero) end
end

message(RESPONSE_ROLE_HERO_INFO, {heros = {}, rId = 0}, {
    settle = function(before, after)
        for _, hero in ipairs((difference(before.heros or {}, after.heros, "index"))) do heroes.refresh(hero) end
    end,
    changes = function(before, after)
        local changed, gone = difference(before.heros, after.heros, "index")
        local request, messages = current().request, {}
        if #gone > 0 then append(messages, {pd = RESPONSE_HERO_REMOVE, indexs = map(gone, "index")}) end
        if #changed > 0 or #gone == 0 then append(messages, {heros = changed, rId = request and request.pktId or -1}) end
        return messages
    end,
})

-- A figure for every template that was ever owned. The client reveals the heroes of entries that are new.
message(RESPONSE_LAXIANG, {laxiangs = {}, choujiangs = {}}, merged("laxiangs", "id"))

message(RESPONSE_BUZHEN, {buzhen = filled(6, 0), arys = {}})

function heroes.all() return state(RESPONSE_ROLE_HERO_INFO).heros end

--- The player's hero with this index, or nil.
function heroes.find(index) return (find(heroes.all(), {index = index})) end

--- The same, or the request is refused.
function heroes.get(index) return need(heroes.find(index), "There is no such hero.") end

function heroes.main() return (find(heroes.all(), {isMainRole = true})) end

--- Gives the player a new hero.
function heroes.add(id, keys)
    local hero = heroes.refresh(set(heroes.make(id, keys), {index = next_index("hero")}))
    append(heroes.all(), hero)
    local figures = state(RESPONSE_LAXIANG).laxiangs
    if not find(figures, {id = id}) then
        append(figures, {id = id, jie = 0, progress = 0, level = 1, open = false, star6 = false, jie6 = false})
        count(TASK.heroes, 1, #figures)
        count(TASK.own_hero, 1, nil, id)
    end
    return hero
end

--- The hero's places in all formations are empty then.
function heroes.leave_formations(index)
    for _, slots in ipairs {state(RESPONSE_BUZHEN).buzhen, table.unpack(map(state(RESPONSE_BUZHEN).arys, "poses"))} do
        local slot = index_of(slots, index)
        if slot then slots[slot] = 0 end
    end
end

--- Takes a hero away: he leaves every formation, and what he wore goes into the bag.
function heroes.remove(index)
    local hero = heroes.get(index)
    need(not hero.isMainRole, "The main role stays.")
    for _, piece in ipairs(hero.equips) do append(equipment.bag(), piece) end
    hero.equips = {}
    heroes.leave_formations(index)
    remove(heroes.all(), hero)
    return hero
end

--- Raises a hero by experience, up to a level: the player's, unless another is given.
function heroes.gain_exp(hero, amount, limit)
    hero.exp = hero.exp + amount
    while hero.level < (limit or role().h) and hero.exp >= row("exp", hero.level).hero do
        hero.exp, hero.level = hero.exp - row("exp", hero.level).hero, hero.level + 1
    end
    hero.exp = math.min(hero.exp, row("exp", hero.level).hero)
end

--- The six hero indexes of a formation, 0 for an empty slot. One that was never set is the main one.
function heroes.formation(id)
    local other = id and find(state(RESPONSE_BUZHEN).arys, {id = id})
    return other and other.poses or state(RESPONSE_BUZHEN).buzhen
end

--- The power of the player's heroes with these indexes; of the main formation without any.
function heroes.power(indexes)
    return sum(indexes or heroes.formation(), function(index) return (heroes.find(index) or {zhanli = 0}).zhanli end)
end

--- The rows of the heroes that players can collect, the best first.
function heroes.collectable()
    local kinds = filter(rows("Hero"), function(kind) return kind.collection > 0 end)
    table.sort(kinds, function(a, b) return a.quality > b.quality or a.quality == b.quality and a.id < b.id end)
    return kinds
end

reward_kind(REWARD.hero, {give = function(id, amount)
    for _ = 1, amount do heroes.add(id) end
end})

reward_kind(REWARD.hero_exp, {give = function(_, amount)
    for _, hero in ipairs(map(heroes.formation(), heroes.find)) do
        if not hero.isMainRole then heroes.gain_exp(hero, amount) end
    end
end})
