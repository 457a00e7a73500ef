-- Appraising, smelting and exchanging pieces, and the situations of all equipment.

local WEAPON, TWO_HANDED = 7, 9
local SUIT_ODDS = 2 -- percent
local QUALITY_ODDS = {38, 30, 19, 10, 3}
local FOUND_IN_STAGES = 11000000 -- ids below it are the first stages' own

message(RESPONSE_EQUIP_JIANDING, {equips = {}})

local function slot_of(kind) return kind.place == TWO_HANDED and WEAPON or kind.place end

local function luck() return kept("appraisal", {next_is_suit = false}) end

local function take_unlocked(index)
    local piece = need(find(equipment.bag(), {a = index}), "That is not in the bag.")
    need(not piece.suo, "That piece is locked.")
    remove(equipment.bag(), piece)
    return row("Equip", piece.b)
end

on(REQUEST_EQUIP_RONGLIAN, function(request)
    give(reward(REWARD.essence, sum(map(request.equips, take_unlocked), "forge_points")))
    count(TASK.smelt, #request.equips)
    refresh_loadouts()
end)

on(REQUEST_DUIHUAN_EQUIP, function(request)
    local target = need(find_row("Equip", request.targetId), "There is no such piece.")
    local inputs = {request.equipIndex1, request.equipIndex2}
    need(inputs[1] ~= inputs[2], "Two pieces are needed.")
    for _, index in ipairs(inputs) do
        local piece, wearer = owned_piece(index)
        local kind = row("Equip", piece.b)
        need(not wearer and not piece.suo and target.suit > 0 and kind.suit > 0 and kind.level == target.level and
             kind.quality == target.quality and kind.rebirths == target.rebirths, "These pieces do not match.")
    end
    equipment.add(target.id)
    flush()
    map(inputs, take_unlocked)
    refresh_loadouts()
end)

---- Appraising

local function price()
    return reward(REWARD.essence, row("EquipJianDing", role().h).forge_points * (100 - state(RESPONSE_TIANFU).h) // 100)
end

-- Of these rows, those of the highest level.
local function latest(kinds)
    local level = math.max(0, table.unpack(map(kinds, "level")))
    return filter(kinds, {level = level})
end

-- A function that rolls a row for the slot.
local function roller(slot)
    local level = role().h
    local fitting = filter(rows("Equip"), function(kind) return slot_of(kind) == slot and kind.id > FOUND_IN_STAGES end)
    local plain = latest(filter(fitting, function(kind) return kind.suit == 0 and kind.level <= level end))
    local suits = filter(fitting, function(kind)
        return kind.suit > 0 and kind.rebirths == player.rebirths() and kind.level >= (level - 3) // 5 * 5 and
               kind.level <= (level + 7) // 5 * 5
    end)
    need(#plain > 0, "There is no such slot.")
    return function()
        if #suits == 0 or not (luck().next_is_suit or chance.percent(SUIT_ODDS)) then
            return chance.weighted(plain, function(kind) return QUALITY_ODDS[kind.quality] or 1 end)
        end
        luck().next_is_suit = false
        return chance.pick(suits)
    end
end

local function make(kind) return set(equipment.make(kind.id, next_index("piece")), {suo = kind.suit > 0}) end

local function waiting_in(slot)
    return (find(state(RESPONSE_EQUIP_JIANDING).equips,
                 function(piece) return slot_of(row("Equip", piece.b)) == slot end))
end

on(REQUEST_EQUIP_JIANDING, 1, function(request)
    need(not waiting_in(request.wareType), "Claim the last piece first.")
    pay(price())
    append(state(RESPONSE_EQUIP_JIANDING).equips, make(roller(request.wareType)()))
    count(TASK.appraise)
end)

on(REQUEST_EQUIP_JIANDING, 2, function(request)
    local piece = need(waiting_in(request.wareType), "Nothing waits there.")
    remove(state(RESPONSE_EQUIP_JIANDING).equips, piece)
    append(equipment.bag(), piece)
end)

-- "index" is the slot, "equipIndexs" the qualities that are smelted at once.
on(REQUEST_EQUIP_JIANDING, 3, function(request)
    local roll, times, refund = roller(need(rawget(request, "index"))), 0, 0
    while times == 0 or times < 100 and can_pay(price()) do
        pay(price())
        times = times + 1
        local kind = roll()
        if kind.suit == 0 and contains(request.equipIndexs, kind.quality) then refund = refund + kind.forge_points
        else append(equipment.bag(), make(kind)) end
    end
    give(reward(REWARD.essence, refund))
    count(TASK.appraise, times)
    send(RESPONSE_ROLE_INFO)
end)

---- Situations

-- Far enough for loadouts, the strengthen lock and hundredfold appraising. The bag holds all nine kinds in the five plain
-- qualities and a whole suit of the sixth.
situation("smith", "settler", function()
    player.set_stage(1601)
    for _, kind in ipairs(rows("Equip")) do
        if kind.suit == 0 and kind.level == 20 or kind.suit > 0 and kind.level == 30 then equipment.add(kind.id) end
    end
    give("1|0|2000000#10|0|20000")
end)

situation("smith-poor", "smith", function()
    role().g = row("EquipStreng", 1).gold - 1
    role().ronglian = row("EquipJianDing", role().h).forge_points - 1
end)

situation("smith-lucky", "smith", function() luck().next_is_suit = true end)

situation("smith-waiting", "smith", function()
    append(state(RESPONSE_EQUIP_JIANDING).equips,
           make(find(rows("Equip"), {place = TWO_HANDED, level = 20, quality = 4})))
end)

-- The day's reforging is used up; `clock.next_day()` brings it back.
situation("smith-tired", "smith", function()
    local limit = rows("Vip")[1].reforgings
    for _, piece in ipairs(equipment.bag()) do
        if row("Equip", piece.b).quality >= 5 then set(piece, {f = limit, g = 1, h = piece.atts[2].l}) end
    end
    state(RESPONSE_EQUIPXILIAN).a = limit
end)

situation("smith-vip", "smith", function() state(RESPONSE_CHONGZHI).rmb = rows("Vip")[6].spent end)
