-- Strengthening, locking and reforging a piece.

local EVERY_PIECE = -1
local RESET_PRICE = 1000
local FINE = 5

message(RESPONSE_EQUIPXILIAN, {a = 0})

local function vip()
    local reached = filter(rows("Vip"), function(level) return level.spent <= state(RESPONSE_CHONGZHI).rmb end)
    return reached[#reached]
end

-- One level, if nothing is in the way.
local function strengthen(piece)
    local step = not piece.k and piece.e < role().h and find_row("EquipStreng", piece.e + 1)
    local price = step and reward(REWARD.gold, step.gold * (100 - vip().cheaper_strengthening) // 100)
    if not price or not can_pay(price) then return false end
    pay(price)
    piece.e = piece.e + 1
    return true
end

-- The pieces take turns, so that short gold is spread over all of them.
on(REQUEST_EQUIP_STRENG, function(request)
    local every = request.equipIndex == EVERY_PIECE
    local growing = every and heroes.get(request.heroIndex).equips or {(owned_piece(request.equipIndex))}
    local gained, highest = 0, 0
    for _ = 1, every and role().h or math.min(request.level, role().h) do
        growing = filter(growing, strengthen)
        gained = gained + #growing
        for _, piece in ipairs(growing) do highest = math.max(highest, piece.e) end
    end
    need(gained > 0, "Nothing can be strengthened now.")
    count(TASK.strengthen, gained, highest)
    refresh_loadouts()
    order(RESPONSE_EQUIP, RESPONSE_ROLE_HERO_INFO)
end)

local function flip(key, indexes)
    for _, index in ipairs(indexes) do
        local piece = owned_piece(index)
        piece[key] = not piece[key]
    end
    refresh_loadouts()
end

on(REQUEST_EQUIP_SUO, function(request) flip("suo", {request.equipIndex}) end)
on(REQUEST_EQUIP_STRENGSUO, function(request) flip("k", {request.equipIndex}) end)
on(REQUEST_EQUIP_YIJIAN_SUO, function(request) flip("suo", request.equips) end)

---- Reforging: "g" is the chosen line, "h" its kind, "f" the piece's count of the day.

on(REQUEST_EQUIPXILIAN, 1, function(request)
    local piece = owned_piece(request.equipIndex)
    need(row("Equip", piece.b).quality >= FINE and piece.g == 0, "No line can be chosen.")
    local line = need(request.xilianIndex >= 1 and piece.atts[request.xilianIndex + 1], "There is no such line.")
    set(piece, {g = request.xilianIndex, h = line.l})
    refresh_loadouts()
end)

on(REQUEST_EQUIPXILIAN, 2, function(request)
    local piece = owned_piece(request.equipIndex)
    need(piece.g > 0, "No line is chosen.")
    pay(reward(REWARD.diamonds, RESET_PRICE))
    set(piece, {g = 0, h = 0})
    refresh_loadouts()
end)

-- A line keeps its kind, and gets another value between 70 and 150 percent of the usual one.
on(REQUEST_EQUIPXILIAN, 3, function(request)
    local piece, counts = owned_piece(request.equipIndex), state(RESPONSE_EQUIPXILIAN)
    need(piece.g > 0, "No line is chosen.")
    need(piece.f < vip().reforgings, "No more reforging today.")
    pay(reward(REWARD.diamonds, need(find_row("EquipStreng", counts.a + 1)).diamonds_to_reforge))
    local line, usual = piece.atts[piece.g + 1], equipment.make(piece.b).atts[piece.g + 1].v
    local rolled = math.max(1, math.floor(usual * chance.int(70, 150) / 100))
    line.v = rolled == math.floor(line.v) and rolled + 1 or rolled
    piece.f, counts.a = piece.f + 1, counts.a + 1
    refresh_loadouts()
end)

on_new_day(function()
    if state(RESPONSE_EQUIPXILIAN).a == 0 then return end
    state(RESPONSE_EQUIPXILIAN).a = 0
    for _, pieces in ipairs {equipment.bag(), table.unpack(map(heroes.all(), "equips"))} do
        for _, piece in ipairs(pieces) do piece.f = 0 end
    end
    refresh_loadouts()
end)
