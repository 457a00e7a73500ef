-- Recruiting: one free call a day, and the first ten calls are a gift.

local SINGLE, TEN = 1, 2
local INVITATION = 4300027
local DAY = 24 * 3600 * 1000

message(RESPONSE_CHOUJIANG, {tenRmbExp = 0, oneRmbTime = 0})

local function ten_price()
    local vip = filter(rows("Vip"), function(level) return level.spent <= state(RESPONSE_CHONGZHI).rmb end)
    return row("ChouJiang", TEN).diamonds * (100 - vip[#vip].cheaper_calls) // 100 - state(RESPONSE_TIANFU).n
end

local function pay_for(kind)
    local calls, invitation = state(RESPONSE_CHOUJIANG), reward(REWARD.item, 1, INVITATION)
    if kind == SINGLE and calls.oneRmbTime < now() then
        calls.oneRmbTime = now() + DAY
    elseif kind == SINGLE then
        pay(reward(REWARD.diamonds, row("ChouJiang", SINGLE).diamonds))
    elseif calls.tenRmbExp > 0 then
        pay(can_pay(invitation) and invitation or reward(REWARD.diamonds, ten_price()))
    end
end

local function draw()
    return table.remove(kept("next draws", {}), 1) or
               chance.weighted(rows("Boxshow"), function(odds) return tonumber(odds.chance:sub(1, -2)) end).hero
end

--- The next calls bring these heroes.
function fix_draws(...)
    for _, id in ipairs {...} do append(kept("next draws", {}), id) end
end

on(REQUEST_CHOUJIANG, function(request)
    local calls = need(find_row("ChouJiang", request.id), "There is no such call.").times
    pay_for(request.id)
    local drawn = {}
    for _ = 1, calls do append(drawn, give(reward(REWARD.hero, 1, draw()))) end
    if request.id == TEN then
        local event = state(RESPONSE_ACTIVEXUEJING)
        give(reward(REWARD.crystals, event.startTime < now() and now() < event.endTime and 65 or 50))
        state(RESPONSE_CHOUJIANG).tenRmbExp = state(RESPONSE_CHOUJIANG).tenRmbExp + 1
    end
    count(TASK.recruit, calls)
    result(table.concat(drawn, "#"), request.id)
end)

situation("veteran", function() state(RESPONSE_CHOUJIANG).tenRmbExp = 1 end)

-- The free calls are used, and ten more cost one diamond too much.
situation("one-diamond-short", "settler", function()
    set(state(RESPONSE_CHOUJIANG), {tenRmbExp = 1, oneRmbTime = now() + DAY})
    pay(reward(REWARD.diamonds, owned(REWARD.diamonds)))
    give(reward(REWARD.diamonds, ten_price() - 1))
end)
