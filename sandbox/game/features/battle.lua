-- Formations (RESPONSE_BUZHEN, declared with the heroes). Logs are made by lib/battle.lua.

local PLACE, REMOVE = 1, 3

-- A formation that was never edited begins as a copy of the main one.
local function formation(id)
    if id ~= 0 and not find(state(RESPONSE_BUZHEN).arys, {id = id}) then
        append(state(RESPONSE_BUZHEN).arys, {id = id, poses = copy(heroes.formation())})
    end
    return heroes.formation(id)
end

local function is_main(index) return index == heroes.main().index end

-- Who stood there takes the newcomer's old place, or leaves.
on(REQUEST_BUZHEN, PLACE, function(request)
    local slots, hero = formation(request.id), need(heroes.find(request.heroIndex), "You have no such hero.")
    local target = request.pos + 1
    local standing, old = need(slots[target], "There is no such place."), nil
    for slot, index in ipairs(slots) do
        if index == hero.index then
            old = slot
        elseif slot ~= target and index ~= 0 then
            need(heroes.find(index).templateId ~= hero.templateId, "This hero stands in the line already.")
        end
    end
    need(old or not is_main(standing), "The main hero cannot leave.")
    if old then slots[old] = standing end
    slots[target] = hero.index
    send(RESPONSE_BUZHEN)
end)

on(REQUEST_BUZHEN, REMOVE, function(request)
    local slots = formation(request.id)
    need(slots[request.pos + 1] == request.heroIndex, "That hero does not stand there.")
    need(not is_main(request.heroIndex), "The main hero cannot leave.")
    slots[request.pos + 1] = 0
end)
