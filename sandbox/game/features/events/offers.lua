-- What events give for money and for spent diamonds: lucky boxes, packs and rebates.

local MOST_BOXES = 88
local BOXES_BY_PRODUCT = {[12] = 1, [13] = 2, [14] = 3, [15] = 4, [16] = 5}
local BOX_PRIZES = {"1|0|20000", "1|0|50000", "3|0|50", "3|0|200", "5|4300027|1", "5|4300033|1", "19|0|60", "18|0|500"}
local REBATE_KIND = 8

message(3001, zeros("a b c d"))
message(3002, zeros("c d", lists("a b")))
message(3003, zeros("c d f", lists("a b e g h")))

on(2001, function()
    local boxes = state(3001)
    need(boxes.a > 0, "There is no box to open.")
    boxes.a = boxes.a - 1
    result(give(chance.pick(BOX_PRIZES)))
    order(1004, 3001) -- the popup counts the boxes at the first result
end)

-- The tables of packs, and the list that notes each one's purchases.
local PACKS = {{"TeHuiBox", 3002, "b"}, {"MengXinRewardMeiRi", 3003, "b"}, {"MengXinRewardKaiFu", 3003, "h"}}

on_payment(function(product)
    local boxes = state(3001)
    if running(boxes.c, boxes.d) then
        local earned = math.min(BOXES_BY_PRODUCT[product.id] or 0, MOST_BOXES - boxes.b)
        set(boxes, {a = boxes.a + earned, b = boxes.b + earned})
    end
    for _, packs in ipairs(PACKS) do
        local table_name, number, key = table.unpack(packs)
        local pack = find_row(table_name, product.id)
        if pack then
            if not contains(state(number)[key], pack.id) then append(state(number)[key], pack.id) end
            order(number, 1054, 1004) -- the page of daily packs redraws on 1054 alone
            return give(pack.reward)
        end
    end
end)

on_pay(function(kind, _, amount)
    if kind ~= REWARD.diamonds then return end
    local record, newcomer = state(1054), state(3003)
    if running(record.b, record.c) then record.a = record.a + amount end
    if running(newcomer.c, newcomer.d) then newcomer.f = newcomer.f + amount end
end)

local function claim_rebate(tier, reached, claimed, mark)
    need(reached and not contains(claimed, mark), "There is nothing to claim.")
    append(claimed, mark)
    result(give(tier.reward))
end

on(35, 15, function(request)
    local tier = need(find(rows("Active"), {kind = REBATE_KIND, threshold = request.id}), "There is no such rebate.")
    claim_rebate(tier, state(1054).a >= tier.threshold, state(1054).leijiXiaoFeiReward, tier.id)
end)

on(2003, 2, function(request)
    local tier = need(find_row("MengXinRewardFanLi", request.id), "There is no such rebate.")
    claim_rebate(tier, state(3003).f >= tier.diamonds, state(3003).e, tier.diamonds)
end)

on_new_day(function()
    state(3002).b = {}
    state(3003).b = {}
end)

situation("veteran", function()
    local from, to = clock.midnight(), clock.midnight(7)
    set(state(1054), {b = from, c = to})
    set(state(3001), {a = 5, b = 5, c = from, d = to})
    set(state(3002), {c = from, d = to})
    set(state(3003), {c = from, d = to})
end)

situation("lucky", "veteran", function() set(state(3001), {a = MOST_BOXES, b = MOST_BOXES}) end)
