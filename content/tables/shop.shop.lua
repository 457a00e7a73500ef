-- The suit shop sells every suit to players of its rebirths. The tower, arena and expedition shops have eight general
-- goods each, and some pieces of every suit.
local SUIT_SHOP, GENERAL_GOODS, EQUIPMENT = "5", 8, "6"
local SHOPS = {
    {shop = 3, currency = 26, places = {[1] = true, [2] = true, [3] = true, [4] = true}},
    {shop = 4, currency = 4, places = {[5] = true, [6] = true, [7] = true, [8] = true}},
    {shop = 6, currency = 34, places = {[1] = true, [2] = true, [7] = true, [8] = true}},
}
local CURRENCIES = { -- kind, price of a unit, units, what it is for
    {18, 2, 200, "加深英雄之间的羁绊。", "Deepens the bonds between heroes."},
    {32, 5, 100, "用来修复神器。", "Mends relics."},
    {10, 3, 100, "用来鉴定装备。", "Pays for appraising gear."},
    {19, 20, 20, "温热的，像一颗心。", "Warm, like a heart."},
}

for number, piece in ipairs(table_rows("Equip")) do
    local reborn = piece.rebirths ~= "0"
    if piece.suit ~= "0" then
        row({
            id = 1000000 + number, shop = SUIT_SHOP, item = piece.id, type = EQUIPMENT, number = 1, rebirths = piece.rebirths,
            currency = 29, price = reborn and 900 or 500, ["price 3"] = reborn and 700 or 400, -- suit shards
            ["currency 2"] = 3, ["price 2"] = 100,
            ["description:zh"] = "穿得越齐，越暖和。", ["description:en"] = "The more you wear, the warmer it gets.",
        }, rows[1])
    end
end

local models = table.move(rows, 1, #rows, 1, {})
for rebirths = 0, 8 do
    for _, shop in ipairs(SHOPS) do
        local id, general = rebirths * 100000 + shop.shop * 1000 + 500, 0
        local function add(changes, model)
            id = id + 1
            changes.id, changes.shop, changes.currency, changes.rebirths = id, shop.shop, shop.currency, rebirths
            row(changes, model)
        end

        for _, model in ipairs(models) do
            if tonumber(model.rebirths) == rebirths then
                if tonumber(model.shop) == shop.shop and model.type ~= EQUIPMENT then general = general + 1 end
                if model.shop == SUIT_SHOP and shop.places[tonumber(model.item) % 10] then
                    add({price = tonumber(model.price) * 4, ["currency 2"] = 3, ["price 2"] = 50, ["price 3"] = 0}, model)
                end
            end
        end
        for place = 1, GENERAL_GOODS - general do
            local kind, price, units, chinese, english = table.unpack(CURRENCIES[place])
            add({item = 0, type = kind, price = price, number = units, ["description:zh"] = chinese,
                 ["description:en"] = english}, models[1])
        end
    end
end
