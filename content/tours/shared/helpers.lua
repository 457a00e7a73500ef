-- What every tour can use. A tour plays like a player, checks what a player would see and leaves pictures:
--
--     enter("veteran")
--     tap("btnEmail")
--     picture("mailbox")
--     tap("EmailCell{@youjian0010}")
--     tap("EmailInfoPanel/btnGetReward")
--     tip("@youjian0004")
--
-- A PATH names visible nodes: "ShopPanel/btnBuy", "ShopCell[2]/btnBuy", "ShopCell{Herb}/btnBuy", "{@shop0003}"; those of
-- the frontmost panel count first (harness/NodeSearch.h). A node or a component does as well.
-- A TEXT is a piece of what is shown. Write "@key" or tr(key, ...), and the tour runs in every language.
-- Checks wait up to ten seconds of the game for what they want. Any warning or error in the log fails the tour too.
--
-- From harness/ScriptDriver.h: frames, find, hold, drag, drag_to, scroll_to, write, back, phone_answers,
-- phone_says, phone_asked. From harness/Tour.cpp:
--     launch(platform, situation)   starts the app at its splash; before `enter`, `launch(4)` chooses another platform
--     use(name)              runs shared/NAME.lua, for what several files have in common
--     expect_problem(piece)  log lines with this piece are meant to come
--     drop_link()            the network goes away
--     play_at_random(situation)   harness/RandomPlayer.h
--     server_silent(true)    requests get no answer
-- Every class of the client is there by name, as for any script.

local PATIENCE = 10

local function fail(message, ...) error(message:format(...), 0) end

local function to_table(list)
    local items = {}
    for i = 1, #list do items[i] = list[i - 1] end
    return items
end

local function from_json(value)
    if type(value) ~= "userdata" then return value end
    local result, entries = {}, tour_entries(value)
    for i = 0, #entries - 1, 2 do result[entries[i]] = from_json(entries[i + 1]) end
    return result
end

-- The first true result of `ask`; nil when none comes in time.
local function poll(ask, limit)
    for _ = 0, (limit or PATIENCE) * 20 do
        local result = ask()
        if result then return result end
        frames(3)
    end
end

local function lookup(path)
    if type(path) == "string" then return find(path) end
    return path
end

local function readable(wanted)
    wanted = tostring(wanted)
    return wanted:sub(1, 1) == "@" and ("%s (%s)"):format(tour_text(wanted:sub(2)), wanted) or wanted
end

---- Getting in

local tips, requests = {}, {}

-- What was requested until now no longer counts for `sent`.
function forget()
    tour_requests()
    tips, requests = {}, {}
end

-- Logs in as a new account in a situation of the sandbox: "new", "veteran", "veteran+campwar-finals". May be called again.
-- The role has a name and no prompt is up; enter("new", "greeted") keeps the comic, the offline income and all that follows.
function enter(situation, greeted)
    situation = situation or "veteran"
    launch(nil, situation)
    local log_in = greeted and tour_enter_greeted or tour_enter
    log_in(situation)
    forget()
end

-- Logs out and in again with the same account.
function reenter(greeted)
    local log_in = greeted and tour_enter_greeted or tour_enter
    log_in()
    forget()
end

-- After `enter` and `reenter` no enemies come on the stage map, unless the player was greeted. This lets them.
function walk_on() GameLevelPanel.instance.map.speed = 200 end

-- The link drops, with all requests on their way, and comes back. What greets the player then is closed.
function relink()
    drop_link()
    server_silent(false)
    confirm("@dijiupi0021")
    gone("ReLinkPanel")
    wait(1)
    UIManager.instance:Destroy(PANEL_ID.OffLinePanel) -- may lie below a picker
    wait(1)
    if find("ConfirmPanel") then cancel() end
    UIManager.instance:Destroy(PANEL_ID.XinYuanPanel)
    wait(0.5)
end

---- Waiting

function wait(seconds) frames(math.floor(seconds * 60 + 0.5)) end

-- Until a node is visible; gives it.
function await(path, seconds)
    return poll(function() return lookup(path) end, seconds) or fail("there is no %s to be seen", path)
end

function gone(path, seconds)
    if not poll(function() return not find(path) end, seconds) then fail("%s is still to be seen", path) end
end

---- Acting

-- Waits for the node, scrolls it into view and touches it; fails when something else takes the touch.
function tap(path)
    touch(path)
    frames(10)
    tour_look()
end

-- For a panel that no button leads to: open(PANEL_ID.ShopPanel). Gives its node.
function open(id)
    local panel = UIManager.instance:Create(id, UIManager.OwnLayer) or fail("panel %s does not open", id)
    frames(10)
    return panel
end

function close(panel)
    tap(panel .. "/btnCloseBg")
    gone(panel)
end

-- Closes all panels over the main screen.
function close_all()
    UIManager.instance:ClearMainUpPanel(0)
    frames(10)
end

-- Opens a panel by its button, takes a picture and closes it again.
function visit(button, panel, name)
    tap(button)
    await(panel)
    picture(name or panel)
    close(panel)
end

local function answer(button, question)
    await("ConfirmPanel")
    if question then shows("ConfirmPanel/txtDesc", question) end
    tap("ConfirmPanel/" .. button)
end

-- Answer the open question; with a TEXT they check it first.
function confirm(question) answer("btnOK", question) end
function cancel(question) answer("btnCancel", question) end

-- Waits for the popup that lists what the player got, and closes it.
function take_rewards()
    await("GetRewardPanel")
    wait(1)
    back()
    gone("GetRewardPanel")
end

-- Skips the fight on the battle screen as soon as that is allowed.
function skip_battle()
    await("BattlePanel2/btnSkip", 60)
    tap("BattlePanel2/btnSkip")
end

---- Reading

-- The text of a key in the tour's language, with values for its "^" or "^1", "^2".
function tr(key, ...)
    local values = {...}
    local result = tour_text(key):gsub("%^([1-9]?)", function(place)
        local value = values[tonumber(place) or 1]
        return value and tostring(value)
    end)
    return result
end

-- What the labels on and below a node show, joined by line breaks.
function text(path) return text_of(await(path)) end

-- The first number in that text.
function number(path)
    local shown = text(path)
    return tonumber(shown:gsub(",", ""):match("%-?%d+%.?%d*") or "") or fail('%s shows no number: "%s"', path, shown)
end

-- The visible nodes of a path, as a table.
function all(path, below) return to_table(find_all(path, below)) end
function count(path, below) return #find_all(path, below) end

function is_open(id) return UIManager.instance:HadOpenPanel(id) end

---- Checking

-- A function is asked until it holds.
function check(condition, what)
    if type(condition) == "function" then condition = poll(condition) end
    return condition or fail("it is not so: %s", what or "this check")
end

-- A function is asked until it gives the expected value.
function equal(actual, expected)
    local value = actual
    if type(actual) == "function" then
        poll(function()
            value = actual()
            return value == expected
        end)
    end
    if value ~= expected then fail("expected %s, but it is %s", expected, value) end
end

-- The node shows this TEXT. A number has to stand there whole: 5 is not found in 150.
function shows(path, wanted)
    local function holds()
        local node = lookup(path)
        if not node then return false end
        if type(wanted) ~= "number" then return matches(text_of(node), wanted) end
        for digits in text_of(node):gmatch("%d+%.?%d*") do
            if tonumber(digits) == math.abs(wanted) then return true end
        end
    end
    if not poll(holds) then fail('%s shows "%s", not "%s"', path, text_of(await(path, 0)), readable(wanted)) end
end

-- Some label shows this TEXT.
function sees(wanted, seconds)
    return poll(function() return find("{" .. wanted .. "}") end, seconds) or fail('nothing shows "%s"', readable(wanted))
end

-- Waits for an item that fits, and takes it off the queue with all before it.
local function take(queue, fetch, fits)
    return poll(function()
        for _, item in ipairs(to_table(fetch())) do queue[#queue + 1] = from_json(item) end
        for place, item in ipairs(queue) do
            if fits(item) then
                for _ = 1, place do table.remove(queue, 1) end
                return item
            end
        end
    end)
end

-- A tip with this TEXT, or any tip, came up since the last one that was checked. Gives its text.
function tip(wanted)
    return take(tips, tour_tips, function(shown) return matches(shown, wanted or "") end)
        or fail('no tip says "%s"; there were: %s', readable(wanted or ""), table.concat(tips, " | "))
end

-- Such a request went out since the last one that was checked. Gives it as a table: sent(Opcodes.REQUEST_SHOP, 1).num.
function sent(id, operate)
    local function fits(request) return request.pktId == id and (not operate or request.operate == operate) end
    return take(requests, tour_requests, fits) or fail("request %s/%s was not sent", id, operate or "any")
end

-- Lets the panels come to rest, or waits so many seconds instead, and saves the screen.
function picture(name, seconds)
    wait(seconds or 0.6)
    tour_look(name)
end

---- The sandbox

-- Runs Lua in the sandbox and gives its result; the game has what it changed when this returns.
-- server('give("1|0|%d")', 500), server('battle.force("lose")'), server("return role().a")
function server(lua, ...)
    return from_json(tour_server(select("#", ...) > 0 and lua:format(...) or lua))[1]
end

-- Moves the server's clock, with all that is due on the way.
function advance(seconds) server("clock.advance(%d)", seconds) end
function next_day() server("clock.next_day()") end
