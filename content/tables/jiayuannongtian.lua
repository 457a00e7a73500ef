-- The levels of a field. Every level lists all ten crops, in the order of the farm's icons; one without weight does not grow.
columns("level,experience,gold,reward,gold for a new crop,new crops,harvest experience,each level,each grade,each colour,picture,heroes")

-- Reward type, amount for each level, weight, first level.
local CROPS = {
    {1, 5000, 30, 1}, {10, 20, 15, 1}, {18, 30, 15, 1}, {26, 10, 8, 3}, {30, 10, 8, 6},
    {3, 3, 4, 1}, {29, 5, 6, 10}, {34, 10, 6, 15}, {32, 5, 5, 5}, {19, 5, 3, 8},
}

for level = 1, 50 do
    local odds = {}
    for slot, crop in ipairs(CROPS) do
        odds[slot] = string.format("%d|0|%d|%d", crop[1], crop[2] * level, level >= crop[4] and crop[3] or 0)
    end
    row(level, 50 * level * level, 2000 * level * level, table.concat(odds, "#"), 1000 * level, 20 + level, 10 * level,
        "2.5", 50, 100, "nongtian" .. level // 10 + 1, 1)
end
