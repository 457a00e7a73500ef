-- Wearing, strengthening and forging equipment.

local LOADOUT_PAGES = 10

message(1072, {equips = {}})

message(1087, {
    als = filled(LOADOUT_PAGES, function(index) return {index = index, pageName = "方案" .. index, equips = {}} end),
    indexs = filled(LOADOUT_PAGES, function(index) return index end),
})

message(1097, {a = 0})

on(214, 2, function(request)
    local worn = heroes.get(request.heroIndex).equips
    local piece = need(find(worn, {a = request.equipIndex}), "The hero does not wear that.")
    remove(worn, piece)
    append(equipment.bag(), piece)
end)

on_new_day(function() state(1097).a = 0 end)
