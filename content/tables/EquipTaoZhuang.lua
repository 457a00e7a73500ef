-- The suits of the reborn come once more for every further rebirth.
for _, suit in ipairs(table.move(rows, 1, #rows, 1, {})) do
    for rebirths = 2, suit.rebirths == "1" and 8 or 0 do
        row({id = rebirths * 100 + suit.id, like = 8, rebirths = rebirths, ["name:zh"] = suit["name:zh"] .. rebirths,
             ["name:en"] = suit["name:en"] .. " " .. rebirths}, suit)
    end
end
