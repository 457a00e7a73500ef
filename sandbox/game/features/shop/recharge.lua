-- What purchases open: cards, the fund, VIP packs, the recharge total and the gifts for newcomers.

local RECORD, CLAIM = RESPONSE_CHONGZHI, REQUEST_SHOUCHONG
local DAY = 86400 * 1000
local FUND, SEVEN_DAYS = 101, 103
local FIRST_GIFT = "3|0|500#18|0|12000#6|11700601|1#6|11700602|1#6|11700603|1#6|11700604|1#8|80500008|1"

-- By product.
local CARDS = {
    {key = "yueka", operation = 2, days = 30, diamonds = 100},
    {key = "jika", operation = 3, days = 90, diamonds = 120},
    {key = "zska", operation = 4, days = 36500, diamonds = 150},
}

on_payment(function(product)
    local record, card = state(RECORD), CARDS[product.id]
    if card then record[card.key .. "EndTime"] = math.max(now(), record[card.key .. "EndTime"]) + card.days * DAY end
    if product.id == FUND then record.jijin = true end
    if product.id == SEVEN_DAYS then record.h = true end
end)

--- A claim that is refused sends the record too, which frees the client's button.
local function on_claim(operation, claim)
    on(CLAIM, operation, function(request)
        send(RECORD)
        result(give(claim(state(RECORD), request)), operation)
    end)
end

local function once(claimed, id)
    need(not contains(claimed, id), "You have claimed that already.")
    append(claimed, id)
end

on_claim(1, function(record)
    need(#record.pays > 0 and not record.rewardShouChong, "There is nothing to claim.")
    record.rewardShouChong = true
    return FIRST_GIFT
end)

for _, card in ipairs(CARDS) do
    on_claim(card.operation, function(record)
        need(now() < record[card.key .. "EndTime"] and not record[card.key .. "Get"], "There is nothing to claim.")
        record[card.key .. "Get"] = true
        return reward(REWARD.diamonds, card.diamonds)
    end)
end

local function line_of(kind, threshold, reached)
    need(reached >= threshold, "You have not come so far yet.")
    return need(find(rows("Active"), {kind = kind, threshold = threshold}), "There is no such reward.")
end

on_claim(10, function(record, request)
    need(record.jijin, "You have not bought the fund.")
    once(record.jijinReward, request.id)
    return line_of(4, request.id, role().h).reward
end)

on_claim(14, function(record, request)
    once(record.leijiChongReward, request.id)
    return line_of(7, request.id, record.rmb).reward
end)

local function vip_level(record, level)
    return need(level <= record.vipLevel and find_row("Vip", level), "You have not come so far yet.")
end

on_claim(16, function(record, request)
    once(record.vipReward, request.id)
    return vip_level(record, request.id).free_reward
end)

on_claim(18, function(record, request)
    local level = vip_level(record, request.id)
    once(record.vipBuyReward, request.id)
    pay(reward(REWARD.diamonds, level.price))
    return level.reward
end)

--- `days` and `last` are the record's keys for the claimed days and the time of the last claim.
local function next_day_of(table_name, record, days, last)
    local day = need(record[last] < clock.midnight() and find_row(table_name, record[days] + 1), "Come back tomorrow.")
    record[days], record[last] = day.day, now()
    return day.reward
end

on_claim(19, function(record)
    need(#record.payIds > 0, "That comes with a first purchase.")
    return next_day_of("ShouChong", record, "i", "j")
end)

on_claim(20, function(record)
    need(record.h, "You have not bought the pack.")
    return next_day_of("QiRiShouChong", record, "k", "l")
end)

situation("card-run-out", "veteran", function() state(RECORD).yuekaEndTime = now() - DAY end)
