-- Levels above 200, for the last rebirths: each column goes on by its last step.
local last, before = rows[#rows], rows[#rows - 1]
for level = #rows + 1, 260 do
    local cells = {}
    for column = 1, 12 do
        cells[column] = tonumber(last[column]) + (level - tonumber(last.level)) * (tonumber(last[column]) - tonumber(before[column]))
    end
    row(table.unpack(cells))
end
