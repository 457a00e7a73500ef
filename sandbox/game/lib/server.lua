-- Sessions, and the way from a request to its reply. The program calls the functions of `server`.

server = {}

local HEARTBEAT, LOGIN, ENTER_WORLD = -1, 0, 2
local OPERATION_KEYS = {"operate", "oprate", "rankId"}
-- The client's last request of those that it sends by itself at a login.
local LAST_START_REQUEST = "300/4"

local replies, sessions = {}, {}
local loaded = setmetatable({}, {__mode = "v"}) -- the accounts that somebody plays; all are in files too
local latest -- the account that logged in last

--- The reply to a request: on(REQUEST_EMAIL, 2, reply) for one operation, on(REQUEST_EMAIL, {1, 2}, reply) for several,
--- on(REQUEST_EMAIL, reply) for all others. Reading a key that the request lacks is an error; rawget reads one that may
--- be missing.
function on(number, operations, reply)
    if not reply then operations, reply = {false}, operations end
    for _, operation in ipairs(type(operations) == "table" and operations or {operations}) do
        local name = operation and number .. "/" .. operation or tostring(number)
        if replies[name] then
            error(string.format("%s is answered in %s already", name, debug.getinfo(replies[name], "S").short_src), 2)
        end
        replies[name] = reply
    end
end

--- on_login(function() ... end) runs at every entry into the world. What it sends follows the account's messages.
local greet
on_login, greet = hook("a login")

local Request = {__index = function(_, key) error("the request lacks the key " .. tostring(key), 2) end}

local function name_of(request)
    local key = find(OPERATION_KEYS, function(key) return rawget(request, key) end)
    return key and request.pktId .. "/" .. tostring(request[key]) or tostring(request.pktId)
end

local function transact(what, session, request, run)
    local ok, failure = accounts.transact(session.account, session, request, run)
    if not ok then host.problem(what .. ": " .. failure) end
    return ok
end

local function catch_up(session)
    local since, time = session.looked, now()
    session.looked = time
    transact("the clock", session, nil, function() clock.catch_up(since, time) end)
end

local function log_in(id, request, situation)
    local name = request.userName
    assert(type(name) == "string" and name ~= "", "a login needs a name")
    name = accounts.resolve(name)
    local account = loaded[name] or accounts.load(name)
    loaded[name] = account
    local session = {id = id, account = account}
    local accepted = transact("the login of " .. name, session, request, function()
        local first = not session.account.texts[RESPONSE_ROLE_INFO]
        local logins = kept("logins", {count = 0})
        logins.count = logins.count + 1
        chance.seed(name, logins.count)
        kept("calendar", {day = clock.day()})
        accounts.complete()
        if first then become(situation) end
        send {pd = RESPONSE_LOGIN_MSG, a = true, roleName = name}
    end)
    if accepted then sessions[id], latest = session, session.account end
end

local function enter_world(session, request)
    session.in_world, session.looked = false, nil
    catch_up(session)
    host.send(session.id, json.encode(clock.message()))
    session.in_world = transact("entering the world", session, request, function()
        greet()
        accounts.send_whole()
    end)
    session.loading = session.in_world
end

local function dispatch(id, text, situation)
    local request = setmetatable(json.decode(text), Request)
    if request.pktId == HEARTBEAT then return host.send(id, json.encode(clock.message())) end
    if request.pktId == LOGIN then return log_in(id, request, situation) end
    local session, name = sessions[id], name_of(request)
    if not session then return host.problem("request " .. name .. " came before a login") end
    if request.pktId == ENTER_WORLD then return enter_world(session, request) end

    if session.in_world then catch_up(session) end
    local reply = replies[name] or replies[tostring(request.pktId)]
    if reply then transact("request " .. name, session, request, function() reply(request) end)
    else host.problem("nothing answers request " .. name) end
    if session.loading and name == LAST_START_REQUEST then
        session.loading = false
        host.send(id, json.encode {pd = RESPONSE_STARTPACKET_END})
    end
    -- Some phones take a link for dead when a request gets no answer for five seconds.
    local index = rawget(request, "pIn")
    if index then host.send(id, json.encode {pd = RESPONSE_PACKET_INDEX, a = index}) end
end

local function playing()
    return filter(map(sorted_keys(sessions), function(id) return sessions[id] end), {in_world = true})
end

function server.request(id, text, situation) guarded("a request", dispatch, tonumber(id), text, situation) end

function server.close(id) sessions[tonumber(id)] = nil end

function server.tick()
    for _, session in ipairs(playing()) do catch_up(session) end
end

function server.broadcast(content)
    for _, session in ipairs(playing()) do host.send(session.id, json.encode(content)) end
end

function server.web_text(file, situation) return situations.web_text(situation, file) end

local function push(account, run)
    local own = filter(playing(), {account = account})
    return accounts.transact(account, own[#own], nil, run)
end

--- Runs a function for the account that logged in last, as a push. Gives what `accounts.transact` gives.
function server.push(run)
    if not latest then return xpcall(run, locate) end
    return push(latest, run)
end

--- The login server gave an account another name. Whoever has not played yet has nothing to keep.
function server.rename(before, name)
    local account = loaded[before] or accounts.load(before)
    if not account.texts[RESPONSE_ROLE_INFO] then return end
    account.name = name
    assert(push(account, function() role().platUserName = name end))
    loaded[before], loaded[name] = nil, account
    accounts.bequeath(before, name)
end

--- A script of a test or tour. Gives its first result as JSON.
function server.run(code)
    local script = assert(load(code, "=script", "t"))
    local ok, answer = server.push(function() return json.encode((script())) end)
    server.tick()
    if not ok then error(answer, 0) end
    return answer or "null"
end
