-- How much elixirs may add to each attribute: more from ten levels to the next, and with each rebirth.
columns("level,strength,wisdom,agility,stamina,toughness,rebirths")

for rebirths = 0, 8 do
    for level = 1, 260 do
        local most = (level // 10 + 1) * (10 + 5 * rebirths)
        row(level, most, most, most, most, most, rebirths)
    end
end
