-- Wearing equipment, and the loadouts that remember what was worn.

local LOADOUT_PAGES = 10
local WEAPON, OFF_HAND, TWO_HANDED = 7, 8, 9

message(RESPONSE_EQUIPSAVE, {
    als = filled(LOADOUT_PAGES, function(index) return {index = index, pageName = "方案" .. index, equips = {}} end),
    indexs = filled(LOADOUT_PAGES, function(index) return index end),
})

--- The piece with this index and its wearer, or the request is refused.
function owned_piece(index)
    local piece, hero = equipment.find(index)
    return need(piece, "There is no such piece."), hero
end

--- Loadouts repeat the records of their pieces: call this when pieces have changed or gone.
function refresh_loadouts()
    for _, page in ipairs(state(RESPONSE_EQUIPSAVE).als) do
        page.equips = map(page.equips, function(piece) return copy((equipment.find(piece.a))) end)
    end
end

local function place_of(piece) return row("Equip", piece.b).place end

local function conflict(a, b)
    local low, high = math.min(place_of(a), place_of(b)), math.max(place_of(a), place_of(b))
    return low == high or high == TWO_HANDED and (low == WEAPON or low == OFF_HAND)
end

local function take_off(hero, pieces)
    for _, piece in ipairs(slice(pieces, 1)) do
        remove(hero.equips, piece)
        append(equipment.bag(), piece)
    end
end

-- A piece on another hero leaves him.
local function wear(hero, index)
    local piece, wearer = owned_piece(index)
    if wearer == hero then return end
    remove(wearer and wearer.equips or equipment.bag(), piece)
    take_off(hero, filter(hero.equips, function(worn) return conflict(worn, piece) end))
    append(hero.equips, piece)
end

on(REQUEST_HERO_EQUIP, 1, function(request) wear(heroes.get(request.heroIndex), request.equipIndex) end)

on(REQUEST_HERO_EQUIP, 2, function(request)
    local hero = heroes.get(request.heroIndex)
    take_off(hero, {(need(find(hero.equips, {a = request.equipIndex}), "The hero does not wear that."))})
end)

-- Throws a piece of the bag away.
on(REQUEST_HERO_EQUIP, 3, function(request)
    local piece, wearer = owned_piece(request.equipIndex)
    need(not wearer and not piece.suo, "That piece is worn or locked.")
    remove(equipment.bag(), piece)
    refresh_loadouts()
end)

on(REQUEST_YIJIAN_EQUIP, 1, function(request)
    for _, index in ipairs(request.equipIndexs) do wear(heroes.get(request.heroIndex), index) end
    send(RESPONSE_ROLE_HERO_INFO)
end)

on(REQUEST_YIJIAN_EQUIP, 2, function(request)
    local hero = heroes.get(request.heroIndex)
    take_off(hero, hero.equips)
end)

---- Loadouts

local function page_of(index)
    return (need(find(state(RESPONSE_EQUIPSAVE).als, {index = index}), "There is no such outfit."))
end

local function bind(page, wearer)
    for _, hero in ipairs(filter(heroes.all(), {savePageIndex = page.index})) do hero.savePageIndex = 0 end
    if wearer then wearer.savePageIndex = page.index end
end

on(REQUEST_EQUIPSAVE_HERO, {1, 2}, function(request)
    local page, hero = page_of(request.index), heroes.get(request.heroIndex)
    if request.operate == 1 then page.pageName = request.pageName end
    page.equips = copy(hero.equips)
    bind(page, hero)
end)

on(REQUEST_EQUIPSAVE, 1, function(request) page_of(request.index).pageName = request.name end)

on(REQUEST_EQUIPSAVE, 2, function(request)
    local page = page_of(request.index)
    page.equips = map(request.equipIndexs, function(index) return copy((owned_piece(index))) end)
    if #page.equips == 0 then
        page.pageName = "方案" .. page.index
        bind(page, nil)
    end
    send(RESPONSE_EQUIPSAVE)
end)

on(REQUEST_EQUIPSAVE_USE, function(request)
    local page, hero = page_of(request.pageIndex), heroes.get(request.heroIndex)
    need(#page.equips > 0, "This outfit is empty.")
    take_off(hero, hero.equips)
    for _, piece in ipairs(page.equips) do wear(hero, piece.a) end
    bind(page, hero)
    send(RESPONSE_EQUIPSAVE)
end)

on(REQUEST_EQUIPSAVE_INDEXS, function(request)
    for index = 1, LOADOUT_PAGES do need(contains(request.indexs, index), "An outfit is missing.") end
    state(RESPONSE_EQUIPSAVE).indexs = slice(request.indexs, 1, LOADOUT_PAGES)
end)
