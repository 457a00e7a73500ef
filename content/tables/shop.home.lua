-- The gold shop also sells what helps in the home, and the seeds that no other shop has.
local GOLD_SHOP, MODEL = 1, "1001"
local GOODS = { -- item, price, what it is for
    {4200002, 15000, "喝一杯，家里的工作马上完成。", "One cup, and the work at home is done."},
    {4200007, 15000, "宠物最爱。代替一次喂食。", "The pet loves them. One feeding."},
    {4200008, 25000, "请一位客人来纪念碑前切磋。", "Asks a guest to spar at your monument."},
    {4200004, 20000, "撒下去，田里会长出羁绊值。", "Sow it, and bond points grow."},
    {4200005, 20000, "撒下去，田里会长出神器碎片。", "Sow it, and relic shards grow."},
}

for _, model in ipairs(table.move(rows, 1, #rows, 1, {})) do
    for rebirths = 0, model.id == MODEL and 8 or -1 do
        for place, goods in ipairs(GOODS) do
            local item, price, chinese, english = table.unpack(goods)
            row({id = rebirths * 100000 + GOLD_SHOP * 1000 + 500 + place, item = item, price = price, number = 1,
                 rebirths = rebirths, ["description:zh"] = chinese, ["description:en"] = english}, model)
        end
    end
end
