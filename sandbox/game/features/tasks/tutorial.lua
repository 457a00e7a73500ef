-- The tutorial's progress, what its steps need, and the notices and tips that were seen.

local FIRST_CALL, FIRST_APPRAISAL = 17, 31 -- guides
-- The first stands before the sign-in's hero in the list from which the guide lines up.
local STURDY_FRIENDS = {80400006, 80400003} -- better ones would bring up an offer amid the formation's guides
local FORGE_STAGE = 46

-- The client notes what it has seen by itself, and would append these lists a second time.
message(RESPONSE_OPENSYSTEM, lists("openIds guankaIds openBtns"), {changes = function() return {} end})

-- The guide waits for a new face, also when the player has been to the tavern by himself.
local function prepare_first_call()
    local function is_new(id) return not find(state(RESPONSE_LAXIANG).laxiangs, {id = id}) end
    state(RESPONSE_CHOUJIANG).oneRmbTime = 0
    fix_draws((find(STURDY_FRIENDS, is_new)))
end

-- The comic and the opening story report the step that has ended, all later ones the step that comes next.
on(REQUEST_GUIDE, function(request)
    local step = request.guideId
    if step == FIRST_CALL and role().j < step then prepare_first_call() end
    role().j = math.max(role().j, step <= 2 and math.max(step, 1) + 1 or step)
end)

on_count(function(deed)
    if deed.kind == TASK.stage and deed.reached == FORGE_STAGE and role().j <= FIRST_APPRAISAL then
        give(reward(REWARD.essence, 100))
    end
end)

local function note(list, id)
    if not contains(list, id) then append(list, id) end
end

on(REQUEST_OPENSYSTEM, function(request) note(state(RESPONSE_OPENSYSTEM).openIds, request.id) end)

on(REQUEST_BTNTIPS, function(request) note(state(RESPONSE_OPENSYSTEM).openBtns, request.id) end)

local function see_everything()
    set(state(RESPONSE_OPENSYSTEM),
        {openIds = map(rows("OpenSystem"), "panel"), openBtns = map(rows("GuideTip"), "id")})
end

situation("settler", see_everything)
situation("veteran", see_everything)
