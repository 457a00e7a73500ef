-- An account is one document: the latest state of each server message, by its number, and what features keep beside
-- them, by a name. All work on it is a transaction: what it changed is stored and then sent, or none of it happens.

accounts = {}

local kinds = {}
local work -- the running transaction

-- Belongings go out before a feature's messages, results after them.
local RANKS = {[RESPONSE_NOTE] = 1, [RESPONSE_EQUIP] = 2, [RESPONSE_PACKAGE] = 3, [RESPONSE_HERO_REMOVE] = 4,
               [RESPONSE_ROLE_HERO_INFO] = 5, [RESPONSE_LAXIANG] = 6, [RESPONSE_ROLE_INFO] = 7,
               [RESPONSE_BATTLE_RESULT] = 9, [RESPONSE_SUCCESS_PACKAGE] = 9}
local FEATURE_RANK = 8
-- The other messages of a login follow these by their numbers.
local LOGIN_ORDER = {RESPONSE_ROLE_INFO, RESPONSE_ZHUANSHEN, RESPONSE_PACKAGE, RESPONSE_FUBEN, RESPONSE_ROLE_HERO_INFO,
                     RESPONSE_BUZHEN, RESPONSE_EQUIP}

--- Declares a message that is part of every account. `first` is its first value, or a function that makes it. Options:
---   view(message)            writes what follows from the clock or from other state into a copy that is being sent
---   changes(before, after)   the messages that tell of a change, instead of the whole; see `merged`
---   settle(before, after)    completes a change before it is stored
---   at_login = false         a login does not send it
function message(number, first, options)
    assert(not kinds[number], "message " .. number .. " is declared twice")
    kinds[number] = set({first = first}, options or {})
end

--- Options for a message with a list that the client merges by `key`: only changed entries are sent.
--- `removal` makes the message that tells of entries that are gone.
function merged(list, key, removal)
    return {changes = function(before, after)
        local changed, gone = difference(before[list], after[list], key)
        local rest = set(set({}, after), {[list] = before[list]})
        local messages = {}
        if removal and #gone > 0 then append(messages, removal(gone)) end
        if #changed > 0 or #messages == 0 or not same(before, rest) then append(messages, set(rest, {[list] = changed})) end
        return messages
    end}
end

local function first_value(number)
    local first = (kinds[number] or error("message " .. tostring(number) .. " is not declared", 3)).first
    return type(first) == "function" and first() or copy(first)
end

--- The running transaction: `account`, `request` (none for a push), and what modules note for its messages.
function current() return work or error("nobody has logged in", 2) end

local function open(key, make)
    local account = current().account
    if not account.values[key] then
        account.values[key] = account.texts[key] and json.decode(account.texts[key]) or make(key)
    end
    work.opened[key] = true
    return account.values[key]
end

--- The account's message, to be read and changed. It is only valid until the reply or hook ends.
function state(number) return open(number, first_value) end

--- What a feature keeps in the account without sending it. `first` is its first value.
function kept(name, first) return open(name, function() return copy(first or {}) end) end

--- send(RESPONSE_FUBEN_HUODONG) sends a message of the account even if it did not change, and even if the request is
--- then refused; `keys` are written over it for this once. send{pd = RESPONSE_RANK, ...} sends a message that is not
--- stored.
function send(what, keys)
    if type(what) == "table" then
        assert(what.pd, "a message needs its number in pd")
        append(current().moments, copy(what))
    else
        state(what)
        work.forced[what] = keys or {}
    end
end

--- The messages of these numbers go out last, in this order.
function order(...) current().order = {...} end

local function prepared(number, content, keys)
    if content.pd and content.pd ~= number then return content end
    local view = kinds[number].view
    content = view and copy(content) or set({}, content)
    if view then view(content) end
    content.pd = number
    return set(content, keys or {})
end

local function encode(key, value)
    local ok, text = pcall(json.encode, value)
    return ok and text or error(key .. ": " .. text, 0)
end

local function told(key) return work.told[key] or work.account.texts[key] end

local function changes_of(number, text)
    local kind, value, before = kinds[number], work.account.values[number], told(number)
    if text == before and not work.forced[number] then return {} end
    local messages = kind.changes and before and kind.changes(json.decode(before), value) or {value}
    return map(messages, function(content) return prepared(number, content, work.forced[number]) end)
end

local function post(messages)
    local places = {}
    for position, content in ipairs(messages) do
        local chosen = index_of(work.order, content.pd)
        places[content] = (chosen and 100 + chosen or RANKS[content.pd] or FEATURE_RANK) * 1000000 + position
    end
    table.sort(messages, function(a, b) return places[a] < places[b] end)
    for _, content in ipairs(messages) do append(work.outbox, encode(content.pd, content)) end
end

--- Sends what has changed so far, before whatever the reply does next.
function flush()
    local values, messages = current().account.values, {}
    for _, key in ipairs(sorted_keys(work.opened)) do
        local kind, text = kinds[key], encode(key, values[key])
        if kind and kind.settle and text ~= told(key) then
            kind.settle(json.decode(told(key) or "{}"), values[key])
            text = encode(key, values[key])
        end
        if kind and work.in_world then
            for _, content in ipairs(changes_of(key, text)) do append(messages, content) end
        end
        work.told[key] = text
    end
    post(table.move(work.moments, 1, #work.moments, #messages + 1, messages))
    work.forced, work.moments, work.order = {}, {}, {}
end

--- Sends every message of the account whole.
function accounts.send_whole()
    local numbers = slice(LOGIN_ORDER, 1)
    for _, number in ipairs(sorted_keys(kinds)) do
        if not contains(LOGIN_ORDER, number) and kinds[number].at_login ~= false then append(numbers, number) end
    end
    for _, number in ipairs(numbers) do
        guarded("message " .. number, function() append(work.outbox, json.encode(prepared(number, state(number)))) end)
    end
end

--- Gives the account the messages and keys that were declared since it was stored.
function accounts.complete()
    for _, number in ipairs(sorted_keys(kinds)) do
        guarded("message " .. number, function()
            local stored = work.account.texts[number]
            local value = state(number)
            for key, first in pairs(stored and first_value(number) or {}) do
                if value[key] == nil then value[key] = first end
            end
        end)
    end
end

local function file_of(name)
    local safe = name:gsub("[^%w_]", function(character) return string.format("%%%02X", character:byte()) end)
    return host.storage .. "/players/" .. safe .. ".json"
end

local function document(texts)
    local lines = map(sorted_keys(texts), function(key) return json.encode(tostring(key)) .. ":" .. texts[key] end)
    return "{" .. table.concat(lines, ",\n") .. "}\n"
end

local function read_texts(text)
    local texts = {}
    for key, value in pairs(json.decode(text)) do
        assert(type(value) == "table", key .. " is no record")
        texts[key] = json.encode(value)
    end
    assert(texts[RESPONSE_ROLE_INFO], "the role is missing")
    return texts
end

local function heir_of(name) return (file_of(name):gsub("json$", "heir")) end

--- The name under which the account of this login is kept. One that was renamed answers to both.
function accounts.resolve(name) return host.read(heir_of(name)) or name end

--- The stored account; one without `texts[RESPONSE_ROLE_INFO]` has not played yet. A damaged file is put aside.
function accounts.load(name)
    local account, file = {name = name, texts = {}, values = {}}, file_of(name)
    local text = host.read(file)
    if text then
        local ok, texts = pcall(read_texts, text)
        if ok then account.texts = texts
        else host.problem(string.format("%s is damaged and starts anew: %s", host.move_aside(file), texts)) end
    end
    return account
end

local function commit()
    flush()
    local account, changed = work.account, false
    local texts = set({}, account.texts)
    for key, text in pairs(work.told) do
        changed = changed or texts[key] ~= text
        texts[key] = text
    end
    if changed then assert(host.write(file_of(account.name), document(texts)), "the account cannot be stored") end
    account.texts = texts
end

--- The account goes on under another name, and logins with the earlier one lead to it.
function accounts.bequeath(name, heir)
    assert(host.write(heir_of(name), heir), "the new name cannot be stored")
    host.remove(file_of(name))
end

local function attempt(account, session, request, run)
    work = lists("opened told forced moments order outbox",
                 {account = account, request = request, in_world = session and session.in_world})
    local ok, result = xpcall(function()
        local result = run()
        commit()
        return result
    end, locate)
    local done = work
    work = nil
    if not ok then
        for key in pairs(done.opened) do account.values[key] = nil end
    elseif session then
        for _, text in ipairs(done.outbox) do host.send(session.id, text) end
    end
    return ok, result, done.forced
end

--- Runs a function on an account and sends the outcome to the session, if there is one. Gives true and the function's
--- result, or false and the text of its error.
function accounts.transact(account, session, request, run)
    local ok, result, forced = attempt(account, session, request, run)
    if ok or type(result) ~= "table" then return ok, result end
    return attempt(account, session, request, function()
        for number, keys in pairs(forced) do send(number, keys) end
        tell(result.a, result.b, result.c)
    end)
end

function accounts.busy() return work ~= nil end

--- Sends RESPONSE_SUCCESS_PACKAGE for the request: its kind, its number parameter and its text.
function tell(kind, parameter, text)
    local request = current().request
    send {pd = RESPONSE_SUCCESS_PACKAGE, a = kind, b = parameter or 0, c = text or "",
          d = request and request.pktId or 0}
end

--- Shows rewards: RESPONSE_SUCCESS_PACKAGE of kind 1. `parameter` is its "b"; `request` its "d", unless that is the
--- running request.
function result(rewards, parameter, request)
    tell(1, parameter, rewards)
    if request then work.moments[#work.moments].d = request end
end

--- Ends the reply and takes back all that it did. The player gets RESPONSE_SUCCESS_PACKAGE of this kind.
function refuse_with(kind, parameter, text) error {a = kind, b = parameter, c = text or ""} end

--- The same with a toast.
function refuse(text) refuse_with(17, 1, text or "That cannot be done now.") end

--- Refuses unless the value holds, and gives it back: local mail = need(find(mails, {a = request.id})).
function need(value, text) return value or refuse(text) end
