-- The wishing event.

local ONE, TEN, CERTAIN, CHOOSE = 1, 2, 3, 4
local VOUCHER, CERTAIN_VOUCHER = 4300033, 4300034
local CRYSTALS_A_DRAW, CRYSTAL_DRAWS, GUARANTEE = 20, 20, 90
local DAILY_PACKS, EVENT_PACKS = {10082, 10083}, {10084, 10085, 10086}

-- What the client's preview promises, in tenths of a percent. The rest is the hero.
local PRIZES = {{260, "5|4300026|1"}, {28, "3|0|500"}, {17, "3|0|1000"}, {10, "3|0|1500"}, {5, "3|0|2000"},
                {250, "18|0|2000"}, {210, "32|0|500"}, {110, "10|0|135000"}, {100, "25|0|1"}}

message(RESPONSE_XINYUAN, zeros("a b c d e g", {f = false}))

local function grant(wish)
    wish.g = 0
    return reward(REWARD.hero, 1, wish.c)
end

local function draw(wish)
    wish.g = wish.g + 1
    if wish.g >= GUARANTEE then return grant(wish) end
    local lot = chance.int(1, 1000)
    for _, prize in ipairs(PRIZES) do
        lot = lot - prize[1]
        if lot <= 0 then return prize[2] end
    end
    return grant(wish)
end

local function charge(wish, draws)
    local crystals = reward(REWARD.crystals, CRYSTALS_A_DRAW * draws)
    if draws == 1 and wish.f then
        wish.f = false
    elseif wish.e + draws <= CRYSTAL_DRAWS and can_pay(crystals) then
        pay(crystals)
        wish.e = wish.e + draws
    else
        pay(reward(REWARD.item, draws, VOUCHER))
    end
end

on(REQUEST_XINYUAN, {ONE, TEN, CERTAIN}, function(request)
    local wish, drawn = state(RESPONSE_XINYUAN), {}
    need_running(wish.a, wish.b)
    need(wish.c ~= 0, "Choose a hero first.")
    if request.operate == CERTAIN then
        pay(reward(REWARD.item, 1, CERTAIN_VOUCHER))
        drawn = {grant(wish)}
    else
        local draws = request.operate == TEN and 10 or 1
        charge(wish, draws)
        drawn = filled(draws, function() return draw(wish) end)
    end
    result(give(table.concat(drawn, "#")))
    order(RESPONSE_SUCCESS_PACKAGE, RESPONSE_XINYUAN)
end)

on(REQUEST_XINYUAN, CHOOSE, function(request)
    local group = need(find_row("XinYuanHero", state(RESPONSE_XINYUAN).d), "The event is not running.")
    need(contains({group[1], group[2], group[3]}, request.heroId), "That hero cannot be wished for.")
    state(RESPONSE_XINYUAN).c = request.heroId
end)

on_payment(function(product)
    local record = state(RESPONSE_CHONGZHI)
    local bought = contains(DAILY_PACKS, product.id) and record.d or contains(EVENT_PACKS, product.id) and record.e
    if bought and not contains(bought, product.id) then append(bought, product.id) end
end)

on_new_day(function()
    local wish = state(RESPONSE_XINYUAN)
    if running(wish.a, wish.b) then set(wish, {e = 0, f = true}) end
end)

situation("veteran", function()
    set(state(RESPONSE_XINYUAN), {a = clock.midnight(), b = clock.midnight(7), d = 1, f = true})
end)

situation("unlucky", "veteran", function() state(RESPONSE_XINYUAN).g = GUARANTEE - 1 end)
