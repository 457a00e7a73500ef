-- Shops, recharging, gift packs, the battle pass and videos. lib/payments.lua credits what was paid for.

message(RESPONSE_CHONGZHI, function()
    local record = zeros("lastQianDao lastQianDaoDay rmb vipLevel zuanshi linkLoginTime yuekaEndTime jikaEndTime " ..
                         "zskaEndTime a b c i j k l",
                         lists("pays payIds weekPayIds d e f g leijiXiaoFeiReward chengzhangReward danChongReward " ..
                               "leijiChongReward jijinReward vipReward vipBuyReward"))
    for flag in ([[rewardShouChong yuekaGet jikaGet zskaGet isdanchong danchongGet qiandaoReward linkLoginReward jijin
                   jijinGet share chengzhangjihua h]]):gmatch("%S+") do
        record[flag] = false
    end
    return record
end)

message(RESPONSE_GUANGGAO, zeros("a b e", lists("c d")))

message(RESPONSE_CHUFALIBAO, zeros("c d e", lists("a b")))

message(RESPONSE_ZHANLING, function()
    local steps = map(rows("ActiveZhanLing"), function(step) return zeros("num param lqNum", {id = step.id}) end)
    return {startTime = clock.midnight(), pay = false, als = steps}
end, {view = function(pass) set(pass, {nowTime = now(), nowDay = clock.day_of(pass.startTime)}) end})

reward_kind(REWARD.vip_exp, {give = function(_, amount)
    local record = state(RESPONSE_CHONGZHI)
    record.rmb = record.rmb + amount
    for _, vip in ipairs(rows("Vip")) do
        if vip.spent <= record.rmb then record.vipLevel = vip.level end
    end
end})

on_new_day(function(passed)
    state(RESPONSE_GUANGGAO).a = 0
    set(state(RESPONSE_CHONGZHI), {yuekaGet = false, jikaGet = false, zskaGet = false, d = {}})
    if passed.week then state(RESPONSE_CHONGZHI).weekPayIds = {} end
    if passed.month then state(RESPONSE_CHONGZHI).g = {} end
end)

situation("veteran", function()
    set(state(RESPONSE_CHUFALIBAO), {c = clock.midnight(), d = clock.midnight(7), e = 1025})
end)
