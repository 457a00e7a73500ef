-- Every artifact has a set bonus for each kind of attribute, in three steps.
columns("hero,needs,adds,slot")

local KINDS = {{6, 500}, {35, 50}, {9, 50}, {11, 40}, {36, 40}, {37, 1}}
local STEPS = {{slots = 1, level = 10}, {slots = 2, level = 30}, {slots = 4, level = 60}}

for _, artifact in ipairs(table_rows("ShenQiList")) do
    for place, kind in ipairs(KINDS) do
        for _, step in ipairs(STEPS) do
            local needs = string.rep(kind[1] .. "|" .. step.level, step.slots, "#")
            row(artifact.hero, needs, kind[1] .. "|" .. kind[2] * step.slots .. "|0", place)
        end
    end
end
