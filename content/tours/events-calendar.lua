-- Every event with a window: just before its start, within it, and as its end passes while its panel is open.
use("events")
enter("collector+diligent")

local DAY, MARGIN = 86400, 60

-- `window` is the message and the keys of the start and the end. `early`: the entry does not wait for the start.
-- `stays`: the panel sends no requests, and nothing closes it.
local EVENTS = {
    {"btnActive7", "Active7Panel", window = {Opcodes.RESPONSE_ACTIVE7, "startTime", "endTime"}},
    {"btnXueJingUp", "XueJingUpPanel", window = {Opcodes.RESPONSE_ACTIVEXUEJING, "startTime", "endTime"}, stays = true},
    {"btnDoubleSystem", "DoubleSystemPanel", window = {Opcodes.RESPONSE_ACTIVEXUEJING, "i", "j"}, stays = true},
    {"btnLuckyBox", "LuckyBoxPanel", window = {Opcodes.RESPONSE_XINYUN_BOX, "c", "d"}},
    {"btnTeHuiActive", "TeHuiGiftPanel", window = {Opcodes.RESPONSE_TEHUI_REWARD, "c", "d"}},
    {"btnXiaoFeiFanLi", "XiaoFeiFanLiPanel", window = {Opcodes.RESPONSE_CHONGZHI, "b", "c"}},
    {"btnXinYuan", "XinYuanPanel", window = {Opcodes.RESPONSE_XINYUAN, "a", "b"}, early = true},
    {"btnDaTiHuoDong", "DaTiPanel", window = {Opcodes.RESPONSE_DATI, "startTime", "endTime"}},
    {"btnJiZi", "JiZiPanel", window = {Opcodes.RESPONSE_ACTIVEXUEJING, "w", "x"}},
}

local function is_listed(button)
    open_activities()
    return find(button) ~= nil
end

-- The server says nothing: the client looks at the clock.
local function closed(panel)
    gone(panel)
    tip("@dishisipi0010")
end

server('for key in ("abcdefghklmnopqr"):gmatch(".") do state(RESPONSE_ACTIVEXUEJING)[key] = 0 end')
for _, event in ipairs(EVENTS) do
    local button, panel = table.unpack(event)
    local message, from, to = table.unpack(event.window)
    local function move(key, seconds) server("state(%d).%s = now() + %d * SECOND", message, key, seconds) end
    move(from, MARGIN)
    move(to, MARGIN + 7 * DAY)
    check(is_listed(button) == (event.early or false), button .. " waits for its start")
    advance(MARGIN)
    check(is_listed(button), button .. " is listed after its start")

    activity(button, panel)
    advance(7 * DAY)
    if event.stays then await(panel) else closed(panel) end
    check(not is_listed(button), button .. " goes with its end")
end

-- One that begins at midnight joins the list that is open.
server("set(state(RESPONSE_XINYUN_BOX), {c = clock.midnight(1), d = clock.midnight(8)})")
check(not is_listed("btnLuckyBox"), "the boxes wait for midnight")
next_day()
await("btnLuckyBox")

-- The 15 days are followed by three in which all tabs are open; then the entry and its dot go.
server("state(RESPONSE_ACTIVE15).startTime = now() - 18 * DAY + %d * SECOND", MARGIN)
activity("btnActive15", "Active15PanelMenu")
tap("btnRenWu")
picture("fifteen-last-day")
advance(MARGIN)
closed("Active15Panel")
gone("Active15PanelMenu")
check(not is_listed("btnActive15"), "the 15-day event goes after 18 days")

-- The sign-ins go with their last day.
server("set(state(RESPONSE_CHONGZHI), {lastQianDao = 0, lastQianDaoDay = 6}) set(state(RESPONSE_LAOQU_REWARD), {a = 14, b = false, e = 20})")
local function last_prize(button, panel, claim)
    activity(button, panel)
    tap(claim)
    take_reward()
    check(not is_listed(button), button .. " goes with its last prize")
end
last_prize("btnQianDao", "QianDaoPanel", "day7/lq")
last_prize("btnLaoQuReward", "LaoQuQianDaoPanel", "LaoQuQianDaoPanel/btnLingQu")
