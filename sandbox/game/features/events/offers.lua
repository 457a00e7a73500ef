-- What events give for money and for spent diamonds: lucky boxes, packs and rebates.

local MOST_BOXES = 88
local BOXES_BY_PRODUCT = {[12] = 1, [13] = 2, [14] = 3, [15] = 4, [16] = 5}
local BOX_PRIZES = {"1|0|20000", "1|0|50000", "3|0|50", "3|0|200", "5|4300027|1", "5|4300033|1", "19|0|60", "18|0|500"}
local REBATE_KIND = 8

message(RESPONSE_XINYUN_BOX, zeros("a b c d"))
message(RESPONSE_TEHUI_REWARD, zeros("c d", lists("a b")))
message(RESPONSE_MXFL, zeros("c d f", lists("a b e g h")))

on(REQUEST_XINYUN_BOX, function()
    local boxes = state(RESPONSE_XINYUN_BOX)
    need(boxes.a > 0, "There is no box to open.")
    boxes.a = boxes.a - 1
    result(give(chance.pick(BOX_PRIZES)))
    order(RESPONSE_SUCCESS_PACKAGE, RESPONSE_XINYUN_BOX) -- the popup counts the boxes at the first result
end)

-- The tables of packs, and the list that notes each one's purchases.
local PACKS = {{"TeHuiBox", RESPONSE_TEHUI_REWARD, "b"}, {"MengXinRewardMeiRi", RESPONSE_MXFL, "b"},
               {"MengXinRewardKaiFu", RESPONSE_MXFL, "h"}}

on_payment(function(product)
    local boxes = state(RESPONSE_XINYUN_BOX)
    if running(boxes.c, boxes.d) then
        local earned = math.min(BOXES_BY_PRODUCT[product.id] or 0, MOST_BOXES - boxes.b)
        set(boxes, {a = boxes.a + earned, b = boxes.b + earned})
    end
    for _, packs in ipairs(PACKS) do
        local table_name, number, key = table.unpack(packs)
        local pack = find_row(table_name, product.id)
        if pack then
            if not contains(state(number)[key], pack.id) then append(state(number)[key], pack.id) end
            -- the page of daily packs redraws on RESPONSE_CHONGZHI alone
            order(number, RESPONSE_CHONGZHI, RESPONSE_SUCCESS_PACKAGE)
            return give(pack.reward)
        end
    end
end)

on_pay(function(kind, _, amount)
    if kind ~= REWARD.diamonds then return end
    local record, newcomer = state(RESPONSE_CHONGZHI), state(RESPONSE_MXFL)
    if running(record.b, record.c) then record.a = record.a + amount end
    if running(newcomer.c, newcomer.d) then newcomer.f = newcomer.f + amount end
end)

local function claim_rebate(tier, reached, claimed, mark)
    need(reached and not contains(claimed, mark), "There is nothing to claim.")
    append(claimed, mark)
    result(give(tier.reward))
end

on(REQUEST_SHOUCHONG, 15, function(request)
    local tier = need(find(rows("Active"), {kind = REBATE_KIND, threshold = request.id}), "There is no such rebate.")
    claim_rebate(tier, state(RESPONSE_CHONGZHI).a >= tier.threshold, state(RESPONSE_CHONGZHI).leijiXiaoFeiReward,
                 tier.id)
end)

on(REQUEST_MXFL, 2, function(request)
    local tier = need(find_row("MengXinRewardFanLi", request.id), "There is no such rebate.")
    claim_rebate(tier, state(RESPONSE_MXFL).f >= tier.diamonds, state(RESPONSE_MXFL).e, tier.diamonds)
end)

on_new_day(function()
    state(RESPONSE_TEHUI_REWARD).b = {}
    state(RESPONSE_MXFL).b = {}
end)

situation("veteran", function()
    local from, to = clock.midnight(), clock.midnight(7)
    set(state(RESPONSE_CHONGZHI), {b = from, c = to})
    set(state(RESPONSE_XINYUN_BOX), {a = 5, b = 5, c = from, d = to})
    set(state(RESPONSE_TEHUI_REWARD), {c = from, d = to})
    set(state(RESPONSE_MXFL), {c = from, d = to})
end)

situation("lucky", "veteran", function() set(state(RESPONSE_XINYUN_BOX), {a = MOST_BOXES, b = MOST_BOXES}) end)
