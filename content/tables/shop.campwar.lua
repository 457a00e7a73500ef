-- The camp shop also sells some goods of the gold and diamond shops.
local CAMP_COINS, MARKET, LIMITED = 40, 7, 8
local GOODS = { -- by the id of the model: the shelf, and the price of a unit
    ["1001"] = {MARKET, 10}, ["1002"] = {MARKET, 10}, ["1003"] = {MARKET, 15}, ["1004"] = {MARKET, 15},
    ["1005"] = {MARKET, 20}, ["1007"] = {LIMITED, 30}, ["2016"] = {LIMITED, 100}, ["2018"] = {LIMITED, 120},
    ["2020"] = {LIMITED, 600},
}

for _, model in ipairs(table.move(rows, 1, #rows, 1, {})) do
    local shop, price = table.unpack(GOODS[model.id] or {})
    for rebirths = 0, shop and 8 or -1 do
        row({id = rebirths * 100000 + shop * 1000 + 500 + tonumber(model.id) % 100, shop = shop, currency = CAMP_COINS,
             price = price, rebirths = rebirths}, model)
    end
end
