-- Levels above 200, for the last rebirths: gold goes on by its last step.
local last, before = rows[#rows], rows[#rows - 1]
for level = #rows + 1, 260 do
    row(level, last.gold + (level - last.level) * (last.gold - before.gold), last["diamonds to reforge"])
end
