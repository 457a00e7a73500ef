-- The invented players: friends, team mates, opponents and neighbours. They are the same for every account and in every
-- run, and are shared: copy what is to be changed or stored.
--
-- One has `rank` (1 is the strongest), `id`, `name`, `level`, `stage`, `rebirths`, `portrait`, `online`, `power`, and
-- `heroes`: 18 different ones as in RESPONSE_ROLE_HERO_INFO, of which the first six are his formation and wear
-- equipment.

cast = {}

local NAMES = pieces(
    "Mira|灯下读书人|Cora|阿橹|Finn|晚风|Juniper|一盏茶|Tobias|小满|Wren|北岸的猫|Odalys|拾柒|Bram|山有木|" ..
    "Ilse|不熬夜了|Kestrel|青团|Marlow|南瓜灯|Pim|雨停再走|Saskia|木鱼|Thaddeus|半糖|Una|老船长|Viggo|栗子|" ..
    "Yara|云边小卖部|Zeno|阿岚|Hollis|白露|Nell|守夜的熊|Quill|三更|Rosalind|芝麻开门|Emeric|纸鸢|Dot|慢慢来|" ..
    "Lucan|小灯芯|Greta|星期八|Anselm|海盐|Birdie|提灯过桥|Caspian_Longname|冬青|Edda|一颗松果|Fitz|麦穗|Isolde77|新来的")

local outfits = {}

local function heroes_of(member)
    local dice = seeded("cast", member.rank)
    local kinds = heroes.collectable()
    -- The stronger a player, the fewer of the common heroes he still uses.
    kinds = dice.some(slice(kinds, 1, 18 + (#kinds - 18) * member.rank // #NAMES), 17)
    table.insert(kinds, 2, row("Hero", 80000001))
    local tier = math.max(member.level // 20 * 20, 1)
    outfits[tier] = outfits[tier] or equipment.outfit(tier, 4)
    return map(kinds, function(kind, index)
        local worn = map(index <= 6 and outfits[tier] or {}, function(id, place) return equipment.make(id, index * 10 + place) end)
        return heroes.make(kind.id, {
            index = index, isMainRole = index == 2, level = member.level, equips = worn,
            star = math.max(kind.stars, math.min(2 + member.level // 40, 6)), pinjie = math.min(member.level // 35, 6),
        }, member.rebirths)
    end)
end

-- Heroes are only made for those of whom they are asked.
local LAZY = {
    heroes = heroes_of,
    power = function(member) return sum(slice(member.heroes, 1, 6), "zhanli") end,
    portrait = function(member) return member.heroes[1].templateId end,
}
local Member = {__index = function(member, key)
    if LAZY[key] then member[key] = LAZY[key](member) end
    return rawget(member, key)
end}

local members = map(NAMES, function(name, rank)
    local level = 200 - (rank - 1) * 3
    return setmetatable({rank = rank, id = tostring(70000 + rank), name = name, level = level, online = rank % 3 ~= 0,
                         stage = level * level // 24, rebirths = math.max((level - 120) // 10, 0)}, Member)
end)

--- From the highest level down.
function cast.all() return members end

--- By role id or by name; nil for a stranger.
function cast.find(key) return find(members, {id = key}) or find(members, {name = key}) end

--- So many whose power is near this one, the nearest first.
function cast.near(power, number)
    -- Power falls with the rank, give or take: bisecting spares making everybody's heroes.
    local low, high = 1, #members
    while low < high do
        local middle = (low + high) // 2
        if members[middle].power > power then low = middle + 1 else high = middle end
    end
    local first = math.max(math.min(low - number // 2, #members - number + 1), 1)
    local nearest = slice(members, first, first + number - 1)
    table.sort(nearest, function(a, b)
        local left, right = math.abs(a.power - power), math.abs(b.power - power)
        return left < right or left == right and a.rank < b.rank
    end)
    return nearest
end

--- The six heroes of his first, second or third team.
function cast.team(member, team) return slice(member.heroes, (team or 1) * 6 - 5, (team or 1) * 6) end

--- A team of his as a side of a battle.
function cast.side(member, team)
    return {id = member.id, name = member.name, level = member.level, portrait = member.portrait,
            rebirths = member.rebirths, heroes = cast.team(member, team)}
end

--- His first team with five substitutes for each row.
function cast.side_with_substitutes(member)
    return set(cast.side(member), {front = slice(member.heroes, 7, 11), back = slice(member.heroes, 12, 16)})
end
