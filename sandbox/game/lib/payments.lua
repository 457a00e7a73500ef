-- The pay address: a payment provider tells it of an order, and the product is credited.

--- mode: "credit"; "fail", the payment is declined; "silent", it is never answered.
payments = {mode = "credit"}

local PRODUCT_MESSAGE = RESPONSE_CHONGZHI

--- on_payment(function(product) ... end) runs with the row of ChongZhi after the purchase was noted in
--- RESPONSE_CHONGZHI. It may give more, and returns that for the player to be shown.
local listeners = {}
function on_payment(listener) append(listeners, listener) end

--- Credits a product, as a paid order does.
function payments.credit(id)
    local product, record = row("ChongZhi", id), state(PRODUCT_MESSAGE)
    append(record.pays, id)
    if not contains(record.payIds, id) then append(record.payIds, id) end
    role().totalRmb = role().totalRmb + product.price
    give(reward(REWARD.vip_exp, product.price))

    local goods = {give(table.concat({reward(REWARD.diamonds, product.diamonds + product.bonus),
                                      reward(REWARD.crystals, product.heart_crystals), product.extra}, "#"))}
    for _, listener in ipairs(listeners) do append(goods, listener(product)) end
    result(scaled(table.concat(goods, "#"), 1), 0, PRODUCT_MESSAGE)
end

--- An order is the platform user, the product, its price and the server, joined by "ABCDE". Gives the mode that applied.
function server.pay(order)
    if payments.mode ~= "credit" then return payments.mode end
    local ok, failure = server.push(function()
        local user, id, price = order:match("^(.*)ABCDE(%d+)ABCDE(%d+)ABCDE%d+$")
        assert(user == role().platUserName, "the order is not that of the player")
        assert(row("ChongZhi", tonumber(id)).price == tonumber(price), "the order has another price than its product")
        payments.credit(tonumber(id))
    end)
    if not ok then host.problem("a payment: " .. tostring(failure)) end
    return ok and "credit" or "fail"
end
