-- Giving and paying. A reward string is "kind|id|amount#kind|id|amount".

REWARD = {
    gold = 1, stamina = 2, diamonds = 3, honour = 4, item = 5, equipment = 6, hero_exp = 7, hero = 8, arena_fights = 9,
    essence = 10, exp = 14, vip_exp = 17, bond = 18, crystals = 19, talent_points = 25, tower_coins = 26,
    suit_shards = 29, figure_coins = 30, artifact_shards = 32, skin = 33, expedition_coins = 34, decoration = 39,
    camp_coins = 40,
}

local INT_MAX = 0x7fffffff
local kinds = {}

--- Declares a kind of reward: give(id, amount), and for what can be paid with also owned(id) and take(id, amount).
function reward_kind(kind, rules) kinds[kind] = rules end

--- Declares a kind that is a number under a key of a message.
function currency(kind, number, key, limit)
    local function add(_, amount) state(number)[key] = math.min(state(number)[key] + amount, limit or INT_MAX) end
    reward_kind(kind, {give = add, take = function(_, amount) add(_, -amount) end,
                       owned = function() return state(number)[key] end})
end

local function rules_of(kind) return kinds[kind] or error("there is no kind of reward " .. tostring(kind), 0) end

local function whole(amount) return math.tointeger(math.floor(amount)) or error("no amount: " .. amount, 0) end

--- One entry of a reward string: reward(REWARD.gold, 500), reward(REWARD.item, 3, 4000001).
function reward(kind, amount, id) return string.format("%d|%d|%d", kind, id or 0, whole(amount)) end

--- The same rewards so many times, rounded down; what comes to nothing is left out.
function scaled(rewards, factor)
    return table.concat(map(entries(rewards), function(entry)
        local amount = whole(entry[3] * (entry[1] == REWARD.skin and 1 or factor)) -- a skin's third number is its id
        return amount ~= 0 and reward(entry[1], amount, entry[2]) or nil
    end), "#")
end

function owned(kind, id) return rules_of(kind).owned(id or 0) end

--- on_pay(function(kind, id, amount) ... end) runs for every entry that is paid.
local paid
on_pay, paid = hook("paying")

--- Gives rewards, `times` over. Gives back what was given, for `result` or a battle.
function give(rewards, times)
    rewards = scaled(rewards, times or 1)
    for _, entry in ipairs(entries(rewards)) do
        assert(entry[3] > 0, "a reward below zero")
        rules_of(entry[1]).give(entry[2], entry[3])
    end
    return rewards
end

function can_pay(price, times)
    local needed = {}
    for _, entry in ipairs(entries(scaled(price, times or 1))) do
        local key = entry[1] .. "|" .. entry[2]
        needed[key] = (needed[key] or 0) + entry[3]
        if entry[3] < 0 or needed[key] > owned(entry[1], entry[2]) then return false end
    end
    return true
end

--- Takes a price, `times` over, or refuses the request.
function pay(price, times)
    need(can_pay(price, times), "You cannot afford that.")
    for _, entry in ipairs(entries(scaled(price, times or 1))) do
        rules_of(entry[1]).take(entry[2], entry[3])
        paid(entry[1], entry[2], entry[3])
    end
    return true
end

--- The next number under which the account knows a hero, a piece, a stack or a mail. None is used twice.
function next_index(what)
    local indexes = kept("indexes")
    indexes[what] = (indexes[what] or 0) + 1
    return indexes[what]
end

-- The bag holds one stack of each item. The client drops a stack that is sent with a count of 0.
message(RESPONSE_PACKAGE, {a = {}}, {changes = function(before, after)
    local changed, gone = difference(before.a, after.a, "a")
    for _, stack in ipairs(gone) do append(changed, set(stack, {c = 0})) end
    return {{a = changed}}
end})

local function stack_of(id) return find(state(RESPONSE_PACKAGE).a, {b = id}) end

reward_kind(REWARD.item, {
    give = function(id, amount)
        local stack = stack_of(id)
            or append(state(RESPONSE_PACKAGE).a, {a = next_index("stack"), b = row("item", id).id, c = 0})
        stack.c = math.min(stack.c + amount, INT_MAX)
    end,
    owned = function(id) return (stack_of(id) or {c = 0}).c end,
    take = function(id, amount)
        local stack = stack_of(id)
        stack.c = stack.c - amount
        if stack.c == 0 then remove(state(RESPONSE_PACKAGE).a, stack) end
    end,
})
