-- The suits that Equip.lua adds for the rebirths 2 to 8.
local homefire = rows[#rows]
for rebirths = 2, 8 do
    row({id = tonumber(homefire.id) + rebirths - 1, ["name:zh"] = homefire["name:zh"] .. rebirths,
         ["name:en"] = homefire["name:en"] .. " " .. rebirths}, homefire)
end
