-- The skins that are also sold for money, at a tenth of their price in diamonds.
for _, skin in ipairs(table_rows("HeroPiFu")) do
    if skin.product ~= "0" then
        local id = skin.product
        row(id, tonumber(skin.diamonds) // 10, 0, 0, skin["name:zh"], skin["name:en"], "zuanshi", 0, 0,
            ("33|%s|%s"):format(skin.hero, skin.skin), 1, "lamp.skin." .. id, "lamp_skin_" .. id)
    end
end
