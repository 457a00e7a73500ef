-- What an appraisal costs, by the player's level.
columns("level,forge points")

for level = 1, 260 do row(level, 10 + 2 * level) end
