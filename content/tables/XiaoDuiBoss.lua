-- Three difficulties of 32 maps. A player deals up to 2,700 damage a day; the first boss takes him about one.
local KINDS = {22, 34, 56, 25, 54}
for map = 1, 96 do
    local position, difficulty = (map - 1) % 32, (map - 1) // 32
    local hero = position % 11 == 0 and 81000042 or 82000000 + position % 11
    local spoils = ("29|0|%d#6|%d|1"):format(90 + 10 * map, 11700101 + position % 8)
    local percent = 1 + difficulty + position // 16 * 0.5
    row(map, hero, 1500 + 500 * map, spoils, 1, ("%d|%g"):format(KINDS[position % #KINDS + 1], percent))
end
