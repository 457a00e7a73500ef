-- The daily and the special dungeons. Each has the keys <name>Level, <name>Times and buy<name>Times.

local BUY, ATTACK, SWEEP, SWEEP_ALL = 1, 2, 3, 4
local ATTEMPTS, MOST_BOUGHT, PRICE = 3, 3, 50

local function within(from, to)
    return state(RESPONSE_ACTIVEXUEJING)[from] < now() and now() < state(RESPONSE_ACTIVEXUEJING)[to]
end

--- 2 while the double rewards between these two keys of RESPONSE_ACTIVEXUEJING run, else 1.
function reward_factor(from, to) return within(from, to) and 2 or 1 end

local DAILY = {
    request = REQUEST_FUBEN_HUODONG, message = RESPONSE_FUBEN_HUODONG, table = "FuBen", battle = BATTLE.dungeon,
    double = {"a", "b"},
    names = {"jinbi", "exp", "jiban", "zuanshi", "yaocai", "xuejingshi"},
    formation = function() end,
    is_open = function(kind) return contains({1, kind + 1}, clock.date().wday) or within("u", "v") end,
}
local SPECIAL = {
    request = REQUEST_FUBEN_TESHU, message = RESPONSE_FUBEN_TESHU, table = "TeShuFuBen",
    battle = BATTLE.special_dungeon, double = {"c", "d"},
    names = {"jg", "wl", "sq"},
    formation = function(kind) return kind + 1 end,
    is_open = function(kind) return player.rebirths() > 0 or player.stage() > ({80, 750, 201})[kind] end,
}

local function keys_of(mode, kind)
    local name = mode.names[kind]
    return name .. "Level", name .. "Times", "buy" .. name .. "Times"
end

local function renew(mode, dungeons)
    for kind in ipairs(mode.names) do
        local level, times, bought = keys_of(mode, kind)
        set(dungeons, {[level] = dungeons[level] or 0, [times] = ATTEMPTS, [bought] = 0})
    end
    return dungeons
end

local function level_row(mode, kind, level) return (find(rows(mode.table, kind), {level = level})) end

local function open_kind(mode, request)
    need(mode.names[request.fbType] and mode.is_open(request.fbType), "This dungeon is closed.")
    return request.fbType
end

-- Spends attempts on the hardest level that is cleared.
local function sweep(mode, kind, attempts)
    local dungeons, level, times = state(mode.message), keys_of(mode, kind)
    dungeons[times] = dungeons[times] - attempts
    count(TASK.dungeon, attempts)
    return give(level_row(mode, kind, dungeons[level]).sweep, attempts * reward_factor(table.unpack(mode.double)))
end

local function can_sweep(mode, kind)
    local dungeons, level, times = state(mode.message), keys_of(mode, kind)
    return mode.is_open(kind) and dungeons[level] > 0 and dungeons[times] > 0
end

for _, mode in ipairs {DAILY, SPECIAL} do
    local view = mode == DAILY and function(dungeons) dungeons.week = clock.date().wday end or nil
    message(mode.message, renew(mode, {}), {view = view})

    on(mode.request, BUY, function(request)
        local dungeons, _, times, bought = state(mode.message), keys_of(mode, open_kind(mode, request))
        need(dungeons[bought] < MOST_BOUGHT, "You cannot buy more today.")
        pay(reward(REWARD.diamonds, PRICE))
        set(dungeons, {[times] = dungeons[times] + 1, [bought] = dungeons[bought] + 1})
    end)

    on(mode.request, ATTACK, function(request)
        send(mode.message)
        local kind = open_kind(mode, request)
        local dungeons, level, times = state(mode.message), keys_of(mode, kind)
        need(dungeons[times] > 0, "No attempts are left.")
        local encounter = level_row(mode, kind, dungeons[level] + 1) or level_row(mode, kind, dungeons[level])
        local fight = battle.fight(battle.player(mode.formation(kind)), battle.enemies(encounter))
        local spoils = encounter.level > dungeons[level] and encounter.first_reward or encounter.sweep
        dungeons[times] = dungeons[times] - 1
        if fight.won then dungeons[level] = encounter.level end
        count(TASK.dungeon)
        battle.send(mode.battle, fight, {param = encounter.level,
                                         rewards = fight.won and give(spoils, reward_factor(table.unpack(mode.double))) or ""})
    end)

    on(mode.request, SWEEP, function(request)
        local kind = open_kind(mode, request)
        need(can_sweep(mode, kind), "There is nothing to sweep.")
        result(sweep(mode, kind, 1), SWEEP_ALL) -- the client shows rewards only for this operation
    end)

    on(mode.request, SWEEP_ALL, function()
        local spoils = {}
        for kind, name in ipairs(mode.names) do
            if can_sweep(mode, kind) then append(spoils, sweep(mode, kind, state(mode.message)[name .. "Times"])) end
        end
        need(#spoils > 0, "There is nothing to sweep.")
        result(table.concat(spoils, "#"), SWEEP_ALL)
    end)

    on_new_day(function()
        renew(mode, state(mode.message))
        send(mode.message)
    end)
end

-- Only the weekday's dungeon is open, and nothing is doubled.
situation("plain-day", "veteran", function() set(state(RESPONSE_ACTIVEXUEJING), zeros("a b c d e f o p q r u v")) end)

situation("dungeons-cleared", "veteran", function()
    for _, mode in ipairs {DAILY, SPECIAL} do
        for kind, name in ipairs(mode.names) do state(mode.message)[name .. "Level"] = #rows(mode.table, kind) end
    end
end)
