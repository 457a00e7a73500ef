-- What the simulated stores ask for each product, in the setting `storeCurrency`. The game itself never reads this.
local YUAN_PER_DOLLAR = 6.5

columns("product,price")
for _, product in ipairs(table_rows("ChongZhi")) do
    local dollars = math.max(1, math.floor(tonumber(product.price) / YUAN_PER_DOLLAR + 0.5))
    for _, store in ipairs {"store", "store 2"} do row(product[store], ("%d.99"):format(dollars - 1)) end
end
