-- The levels of the pet. Every level lists all seven finds, in the order of the pet's icons; 36 and 37 are gear.
columns("level,experience,gold,feeding gold,feeding experience,outing seconds,each level,each grade,each colour,figure,outing,-,-,heroes,farm,harvest,renaming")

local STRAYWOLF = 82000002

for level = 1, 50 do
    local gear = 11000103 + 10000 * math.min(level // 5 + 1, 10)
    local function find(kind, id, amount, weight, from)
        return string.format("%d|%d|%d|%d", kind, id, amount, level >= from and weight or 0)
    end
    local outing = {
        find(1, 0, 5000 * level, 35, 1), find(36, gear, 1, 8, 3), find(37, 11010103, 1, 12, 1), find(18, 0, 30 * level, 20, 1),
        find(32, 0, 5 * level, 12, 5), find(3, 0, 3 * level, 5, 1), find(19, 0, 5 * level, 8, 8),
    }
    row(level, 60 * level * level, 2000 * level * level, 1000 * level, 40 * level, 14400, "2.5", 50, 100, STRAYWOLF,
        table.concat(outing, "#"), 0, 0, math.min(level // 16 + 1, 3), level, level, 10)
end
