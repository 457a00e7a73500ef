-- Furniture, and what visitors leave. Cells inside the house have 10000 added to both coordinates.

local INDOORS = 10000
local MOVING_VOUCHER = 4200009
local FURNITURE = 1
local MOST_OWNED = 2000

local function decoration(id) return need(find_row("jiayuanzhuangban", id), "There is no such decoration.") end

local function own_more(id, amount)
    need(#state(RESPONSE_JIAYUAN).t + amount <= MOST_OWNED, "Your store is full.")
    for _ = 1, amount do append(state(RESPONSE_JIAYUAN).t, id) end
end

reward_kind(REWARD.decoration, {give = own_more})

-- Pieces and visitors' items are lists side by side; these are their keys, the id, x and y first.
local PIECES, ITEMS = {"u", "A", "B", "C"}, {"G", "H", "I", "J", "F", "K"}

local function add(record, keys, ...)
    for place, value in ipairs{...} do append(record[keys[place]], value) end
end

local function take(record, keys, request)
    local ids, xs, ys = record[keys[1]], record[keys[2]], record[keys[3]]
    for place, id in ipairs(ids) do
        if id == request.index and xs[place] == request.x and ys[place] == request.y then
            for _, key in ipairs(keys) do table.remove(record[key], place) end
            return true
        end
    end
end

on(REQUEST_JIAYUAN, 13, function(request)
    local goods, voucher = decoration(request.index), request.buildType == MOVING_VOUCHER
    need(request.param >= 1 and request.param <= (voucher and 1 or 10))
    if voucher then pay(reward(REWARD.item, 1, MOVING_VOUCHER)) end
    pay(reward(REWARD.diamonds, voucher and goods.price // 2 or goods.price), request.param)
    own_more(goods.id, request.param)
end)

on(REQUEST_JIAYUAN, 14, function(request)
    local own = state(RESPONSE_JIAYUAN)
    need(count_of(own.u, request.index) < count_of(own.t, request.index), "You have no more of these.")
    add(own, PIECES, request.index, request.x, request.y, 0)
end)

-- Also for a visitor's item whose time is up. What is gone already is no fault.
on(REQUEST_JIAYUAN, 15, function(request)
    if not take(state(RESPONSE_JIAYUAN), PIECES, request) then take(state(RESPONSE_JIAYUAN), ITEMS, request) end
end)

on(REQUEST_JIAYUAN, 23, function(request) need(take(state(RESPONSE_JIAYUAN), ITEMS, request)) end)

on(REQUEST_JIAYUAN, 21, function()
    local own = state(RESPONSE_JIAYUAN)
    local furniture = filter(own.t, function(id) return decoration(id).kind == FURNITURE end)
    need(own.E == 0 and own.d >= 12 and #furniture >= 100, "You cannot extend your home yet.")
    own.E = 1
end)

function home.add_item(record, visitor, id, x, y, time) add(record, ITEMS, id, x, y, 0, visitor, time) end

--- A visitor leaves something in the player's yard.
function home.receive_item(visitor, id, x, y, time)
    home.add_item(state(RESPONSE_JIAYUAN), visitor, id, x, y, time)
    home.log(home.LOG.item_left, visitor .. "#" .. id, time)
end

-- Id, column and row.
local GARDEN = {
    {8, 4, 23}, {3, 13, 19}, {1, 6, 19}, {1, 9, 17}, {2, 8, 26}, {4, 11, 26}, {4, 16, 22}, {6, 11, 16}, {5, 5, 29},
    {7, 14, 27}, {8, 18, 24}, {9, 7, 20}, {9, 7, 21}, {9, 7, 22}, {9, 7, 23}, {9, 7, 24}, {11, 4, 25}, {10, 12, 21},
}
local ROOM = {{14, 1, 0}, {15, 4, 0}, {17, 3, 3}, {12, 0, 5}, {13, 6, 1}, {16, 0, 2}, {1, 7, 7}}

--- Sets up most of a garden and a room, and fills the store up to so many pieces.
function home.furnish(record, dice, stock)
    for _, piece in ipairs(dice.some(GARDEN, dice.int(#GARDEN - 5, #GARDEN))) do
        add(record, PIECES, piece[1], piece[2], piece[3], 0)
    end
    for _, piece in ipairs(ROOM) do add(record, PIECES, piece[1], piece[2] + INDOORS, piece[3] + INDOORS, 0) end
    record.t = copy(record.u)
    while #record.t < stock do append(record.t, dice.int(1, 18)) end
end
