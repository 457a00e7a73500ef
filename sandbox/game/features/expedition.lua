-- The expedition and the figure hall. The figures themselves (1092) are declared with the heroes.

local RUNS, FIGURE_ATTEMPTS = 1, 3

message(1093, lists("tasks weeks levels difficultys", {difficulty = 1, level = 1, canAttackTime = FIGURE_ATTEMPTS, buyTime = 0}))

message(1106, zeros("a b d f g h", lists("lineMaps eftMaps", {c = RUNS, e = false})))

message(1107, lists("a b c d e f h", {g = filled(6, 0), zl = 0}))

on_new_day(function()
    set(state(1093), {canAttackTime = FIGURE_ATTEMPTS, buyTime = 0})
    state(1106).c = RUNS
end)
