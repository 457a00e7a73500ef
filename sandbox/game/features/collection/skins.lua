-- Skins. Those that are bought for money come as their product's extra.

message(RESPONSE_HERO_PIFU, {pifus = {}}, merged("pifus", "a"))

local function wardrobe_of(template) return (find(state(RESPONSE_HERO_PIFU).pifus, {a = template}) or {b = {}}).b end

reward_kind(REWARD.skin, {give = function(hero, skin)
    local wardrobe = find(state(RESPONSE_HERO_PIFU).pifus, {a = hero})
        or append(state(RESPONSE_HERO_PIFU).pifus, {a = hero, b = {}})
    if not contains(wardrobe.b, skin) then append(wardrobe.b, skin) end
    give_title((find(rows("HeroPiFu", hero), {skin = skin}) or {title = 0}).title)
end})

on(REQUEST_HERO_PIFU, 1, function(request)
    local template = heroes.get(request.heroIndex).templateId
    local skin = need(find(rows("HeroPiFu", template), {skin = request.pifuId, on_sale = 1}), "That is not for sale.")
    need(not contains(wardrobe_of(template), skin.skin), "You have that skin already.")
    pay(reward(REWARD.diamonds, skin.diamonds))
    give(reward(REWARD.skin, skin.skin, template))
end)

on(REQUEST_HERO_PIFU, 2, function(request)
    local hero = heroes.get(request.heroIndex)
    need(request.pifuId == 0 or contains(wardrobe_of(hero.templateId), request.pifuId), "You do not have that skin.")
    hero.nowPiFu = request.pifuId
end)
