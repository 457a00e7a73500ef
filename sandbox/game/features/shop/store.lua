-- The shops and the gold that is sold for diamonds.

local SHOP, BOUGHT, TALENT_VALUES = RESPONSE_SHOP, RESPONSE_BUY_INFO, RESPONSE_TIANFU
local LOOK, BUY, FIRST_REFRESH = 0, 1, 2
local GOLD_SHOP, SUIT_SHOP, BY_THE_UNIT = 1, 5, 7
local GOLD_GOODS, GENERAL_GOODS, REFRESH_PRICE, DAILY_GOLD = 12, 8, 20, 100
-- Gear is for levels up to so many above the player's, and for the 45 levels below that.
local SUIT_LEAD, GEAR_LEAD, GEAR_SPAN, BEGINNER = 30, 10, 45, 20

-- By the shop's id: the keys of its goods and of its refresh price.
local SHOPS = {
    {"jinbiShop", "jinbiShuaXin"}, {"zuanshiShop", "zuanshiShuaXin"}, {"wujingShop", "wujingShuaXin"},
    {"jjcShop", "jjShuaXin"}, {"tzShop", "tzShuaXin"}, {"yzShop", "yzShuaXin"}, {"zyShop", "zyShuaXin"},
    {"zyYouXianShop"},
}
-- By currency: the key of the talents' message that lowers its prices.
local TALENTS = {[REWARD.gold] = "b", [REWARD.tower_coins] = "c", [REWARD.honour] = "e", [REWARD.suit_shards] = "j"}

local function is_gear(goods) return goods.type == REWARD.equipment end

local function gear_level(goods) return row("Equip", goods.item).level end

--- The ids on offer: general goods, then the gear by its level. `pick` chooses so many of a list.
local function assortment(shop, pick)
    local goods = filter(rows("shop"), {shop = shop, rebirths = player.rebirths()})
    if shop == GOLD_SHOP then return map(pick(goods, math.min(#goods, GOLD_GOODS)), "id") end
    local general = filter(goods, function(one) return not is_gear(one) end)
    local ids = map(pick(general, math.min(#general, GENERAL_GOODS)), "id")
    local highest = math.max(role().h, BEGINNER) + (shop == SUIT_SHOP and SUIT_LEAD or GEAR_LEAD)
    local gear = filter(goods, function(one)
        return is_gear(one) and gear_level(one) <= highest and gear_level(one) > highest - GEAR_SPAN
    end)
    table.sort(gear, function(a, b)
        return gear_level(a) < gear_level(b) or gear_level(a) == gear_level(b) and a.id < b.id
    end)
    for _, one in ipairs(gear) do append(ids, one.id) end
    return ids
end

local function first_ones(list, amount) return slice(list, 1, amount) end

local function stock(shops)
    for shop, keys in ipairs(SHOPS) do
        shops[keys[1]] = assortment(shop, first_ones)
        if keys[2] then shops[keys[2]] = REFRESH_PRICE end
    end
    return set(shops, {hadBuys = {}})
end

message(SHOP, function() return stock({flashTime = 0}) end)
message(BOUGHT, {buyTiLiTimes = 0, buyGoldTimes = 0})

on(REQUEST_SHOP, LOOK, function()
    local stocked, rebirths, tens = kept("shop"), player.rebirths(), role().h // 10
    if stocked.rebirths ~= rebirths or stocked.tens ~= tens then
        set(stocked, {rebirths = rebirths, tens = tens})
        stock(state(SHOP))
    end
    send(SHOP)
end)

local function price_of(goods, units)
    local share = 100 - row("Vip", state(RESPONSE_CHONGZHI).vipLevel).shop_discount
    local function part(currency, unit_price)
        local talent = TALENTS[currency] and state(TALENT_VALUES)[TALENTS[currency]] or 0
        return reward(currency, math.max(0, unit_price * units * share // 100 - talent))
    end
    if goods.shop == SUIT_SHOP and row("Equip", goods.item).level <= role().h then
        return part(goods.currency, goods.price_3)
    end
    local first = part(goods.currency, goods.price)
    return goods.currency_2 == 0 and first or first .. "#" .. part(goods.currency_2, goods.price_2)
end

on(REQUEST_SHOP, BUY, function(request)
    local shops, goods = state(SHOP), need(find_row("shop", request.id), "That is not for sale.")
    need(contains(shops[SHOPS[goods.shop][1]], goods.id), "That is not on offer now.")
    local left = goods.number - count_of(shops.hadBuys, goods.id)
    need(request.num >= 1 and request.num <= left, "There are not so many left.")
    need(goods.shop == BY_THE_UNIT or request.num == goods.number, "That is sold as a whole.")

    pay(price_of(goods, request.num))
    for _ = 1, request.num do append(shops.hadBuys, goods.id) end
    count(TASK.shop)
    result(give(reward(goods.type, request.num, goods.item)))
end)

for shop, keys in ipairs(SHOPS) do
    local goods_key, price_key = table.unpack(keys)
    if price_key then
        on(REQUEST_SHOP, FIRST_REFRESH + shop - 1, function()
            local shops = state(SHOP)
            pay(reward(REWARD.diamonds, shops[price_key]))
            shops[price_key] = shops[price_key] + REFRESH_PRICE
            shops.hadBuys = filter(shops.hadBuys, function(id) return row("shop", id).shop ~= shop end)
            shops[goods_key] = assortment(shop, chance.some)
        end)
    end
end

on(REQUEST_BUY, 2, function()
    local bought = state(BOUGHT)
    local purchase = need(bought.buyGoldTimes < DAILY_GOLD and find_row("BuyGold", bought.buyGoldTimes + 1),
                          "No more gold for sale today.")
    pay(reward(REWARD.diamonds, purchase.diamonds))
    bought.buyGoldTimes = bought.buyGoldTimes + 1
    local gold = purchase.gold * (chance.percent(purchase.luck) and 2 or 1)
    give(reward(REWARD.gold, gold))
    tell(2, gold)
end)

on_new_day(function()
    state(BOUGHT).buyGoldTimes = 0
    stock(state(SHOP))
end)
