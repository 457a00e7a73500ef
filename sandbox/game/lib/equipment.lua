-- Pieces of equipment. Those that nobody wears are in RESPONSE_EQUIP; worn ones are in their hero's "equips".

equipment = {}

local UPDATE, REMOVE, HOLD_BACK = 1, 2, 3

message(RESPONSE_EQUIP, {a = UPDATE, b = {}}, {changes = function(before, after)
    local changed, gone = difference(before.b, after.b, "a")
    local function is_won(piece) return current().holds_back and not find(before.b, {a = piece.a}) end
    local shown = filter(changed, function(piece) return not is_won(piece) end)
    local messages = filter({{a = REMOVE, b = gone}, {a = UPDATE, b = shown}, {a = HOLD_BACK, b = filter(changed, is_won)}},
                            function(content) return #content.b > 0 end)
    return #messages > 0 and messages or {{a = UPDATE, b = {}}}
end})

--- The client shows the pieces that this reply gives only when the battle has been replayed.
function equipment.hold_back() current().holds_back = true end

--- The record of a piece that belongs to nobody yet.
function equipment.make(id, index)
    local kind, attributes = row("Equip", id), {}
    for line = 1, 4 do
        local first = entries(kind["attribute_" .. line])[1]
        if first then append(attributes, {l = first[1], v = first[3]}) end
    end
    -- The two highest qualities have a fourth line to reforge.
    if kind.quality > 5 then append(attributes, {l = ATTRIBUTE.agility, v = kind.quality + kind.level // 5}) end
    return zeros("c d e f g h", {a = index or 0, b = id, suo = false, atts = attributes})
end

function equipment.bag() return state(RESPONSE_EQUIP).b end

--- Puts a new piece into the bag.
function equipment.add(id) return append(equipment.bag(), equipment.make(id, next_index("piece"))) end

--- The piece with this index, and the hero who wears it; nothing when the player has none such.
function equipment.find(index)
    local piece = find(equipment.bag(), {a = index})
    if piece then return piece end
    for _, hero in ipairs(heroes.all()) do
        piece = find(hero.equips, {a = index})
        if piece then return piece, hero end
    end
end

--- The ids of an outfit for places 1 to 8: the best pieces of no suit, up to this level and quality.
function equipment.outfit(level, quality)
    local best = {}
    for _, kind in ipairs(rows("Equip")) do
        local rival = best[kind.place]
        if kind.place <= 8 and kind.suit == 0 and kind.level <= level and kind.quality <= quality and
            (not rival or kind.level * 10 + kind.quality > rival.level * 10 + rival.quality) then
            best[kind.place] = kind
        end
    end
    return map(sorted_keys(best), function(place) return best[place].id end)
end

reward_kind(REWARD.equipment, {give = function(id, amount)
    for _ = 1, amount do equipment.add(id) end
end})
