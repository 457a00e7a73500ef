-- The streets, where the cast lives four to a block, and visits. A block's name is its street and number: "203".

local STREETS, BLOCKS, PLOTS, NEIGHBOURS = 4, 4, 6, 4
local NO_SUCH_NAME = 4
local PRICES = {reward(REWARD.gold, 20000000), reward(REWARD.diamonds, 2000)}
local PLOTS_OF_CAST = {0, 1, 2, 5}
local GIFTS_KEPT = 20

local function block_name(street, block) return tostring(street * 100 + block) end

--- What the player did in the homes of others.
local function traces() return kept("home visits", {likes = {}, gifts = {}}) end

local function home_of(member)
    local dice, seat = seeded("home", member.rank), member.rank - 1
    local street, block = seat // (BLOCKS * NEIGHBOURS) + 1, seat // NEIGHBOURS % BLOCKS + 1
    local level = dice.int(3, 50)
    local record = set(home.bare(member.id), {
        roleName = member.name, a = street, b = block, c = PLOTS_OF_CAST[seat % NEIGHBOURS + 1], w = block_name(street, block),
        d = level, j = dice.int(1, level), m = dice.int(1, level), r = 1, y = 3 * level + (traces().likes[member.id] or 0),
    })
    for place = 1, row("jiayuanzhuwu", level).farm_heroes do
        record.f[place] = dice.int(1, level)
        local crop = dice.pick(entries(row("jiayuannongtian", record.f[place]).reward))
        record.g[place], record.h[place] = reward(crop[1], crop[3]), now() + dice.int(-8, 11) * HOUR
    end
    record.v = map(dice.some(heroes.collectable(), row("jiayuanzhuwu", level).heroes), function(kind, place)
        return {a = home.HOUSE, b = 0, c = place, d = now(), e = kind.id}
    end)
    home.furnish(record, dice, 0)
    for _, gift in ipairs(filter(traces().gifts, {host = member.id})) do
        if now() < gift.time + DAY then home.add_item(record, role().c, gift.id, gift.x, gift.y, gift.time) end
    end
    return home.as_sent(record)
end

local function host_of(request) return cast.find(request.cwName) or refuse_with(home.TIP, NO_SUCH_NAME) end

on(REQUEST_JIAYUAN, 12, function(request) send(set(home_of(host_of(request)), {pd = RESPONSE_JIAYUAN})) end)

on(REQUEST_JIAYUAN, 16, function(request)
    local host = host_of(request)
    need(not contains(state(RESPONSE_JIAYUAN).z, host.id), "You liked this home today already.")
    append(state(RESPONSE_JIAYUAN).z, host.id)
    traces().likes[host.id] = (traces().likes[host.id] or 0) + 1
end)

on(REQUEST_JIAYUAN, 22, function(request)
    local gifts = traces().gifts
    need(remove(state(RESPONSE_JIAYUAN).t, request.index), "You have no more of these.")
    append(gifts, {host = host_of(request).id, id = request.index, x = request.x, y = request.y, time = now()})
    if #gifts > GIFTS_KEPT then table.remove(gifts, 1) end
end)

---- Blocks

local function miniature(record, name)
    return {a = name, b = record.c, c = record.d, d = record.u, e = record.f, f = record.g, g = record.j, h = record.m,
            i = record.h, j = record.A, k = record.B, l = record.C}
end

local function homes_in(street, block)
    need(street >= 1 and street <= STREETS and block and block >= 1 and block <= BLOCKS, "There is no such block.")
    local first, own = ((street - 1) * BLOCKS + block - 1) * NEIGHBOURS + 1, state(RESPONSE_JIAYUAN)
    local homes = map(slice(cast.all(), first, first + NEIGHBOURS - 1), function(member)
        return miniature(home_of(member), member.name)
    end)
    if own.a == street and own.b == block then append(homes, miniature(home.as_sent(copy(own)), role().c)) end
    return homes
end

local function show_block(street, block)
    local homes = homes_in(street, block)
    send{pd = RESPONSE_JIEQU, a = street, b = block, c = block_name(street, block), roles = homes}
end

on(REQUEST_JIEQU, {1, 3}, function(request) show_block(math.max(request.jieIndex, 1), chance.int(1, BLOCKS)) end)

on(REQUEST_JIEQU, 5, function(request)
    local number = math.tointeger(tonumber(request.quName))
    show_block(request.jieIndex, number and number % 100)
end)

on(REQUEST_JIEQU, {2, 4}, function(request)
    local own, street, block = state(RESPONSE_JIAYUAN), request.jieIndex, request.quIndex
    need((own.a == 0) == (request.operate == 2))
    need(request.pos >= 0 and request.pos < PLOTS and not find(homes_in(street, block), {b = request.pos}), "This plot is taken.")
    pay(need(PRICES[request.buyType]))
    set(own, {a = street, b = block, c = request.pos, w = block_name(street, block)})
end)
