-- The cells of a home. On the screen a cell lies `column - row` half cells to the right and `column + row` half cells down.
columns("kind,column,row,state,extension")

local YARD, INTERIOR = 0, 1
local LEFT, TOP, BOTTOM = -25, 25, 44
local RIGHT = {[0] = -3, 9, 22}   -- by expansion

for y = 0, BOTTOM do
    for x = 0, BOTTOM do
        local across, down = x - y, x + y
        if across >= LEFT and across <= RIGHT[2] and down >= TOP and down <= BOTTOM then
            row(YARD, x, y, 0, across <= RIGHT[0] and 0 or across <= RIGHT[1] and 1 or 2)
        end
    end
end

for y = 0, 7 do
    for x = 0, 7 do row(INTERIOR, x, y, 0, 0) end
end
