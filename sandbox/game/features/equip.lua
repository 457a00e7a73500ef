-- Wearing, strengthening and forging equipment.

local LOADOUT_PAGES = 10

message(1072, {equips = {}})

message(1087, {
    als = filled(LOADOUT_PAGES, function(index) return {index = index, pageName = "方案" .. index, equips = {}} end),
    indexs = filled(LOADOUT_PAGES, function(index) return index end),
})

message(1097, {a = 0})

on_new_day(function() state(1097).a = 0 end)
