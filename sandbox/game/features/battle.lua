-- Formations (1047, declared with the heroes). Logs are made by lib/battle.lua.

local OTHER_FORMATIONS = {1, 2, 3, 4, 6, 7, 8}

local function copy_main_formation()
    state(1047).arys = map(OTHER_FORMATIONS, function(id) return {id = id, poses = copy(heroes.formation())} end)
end

situation("new", copy_main_formation)
situation("settler", copy_main_formation)
situation("veteran", copy_main_formation)
