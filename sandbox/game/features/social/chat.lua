-- The chat, in which the cast answers.

local WORLD, PRIVATE, TEAM, INVITATIONS, CHINESE = 1, 2, 3, 4, 10
local EQUIPMENT_LINK, LINK_EXPIRED = 1, 23
local MUTE, UNMUTE, WARDEN_TITLE = 1, 2, 100045
local KEPT_LINKS, QUIZ_TRIES = 20, 5

-- English, Chinese.
local ANSWERS = {{"Good to see you![挥手]", "你来啦！[挥手]"}, {"Same here.", "我也是。"}, {"Keep your lamp lit.[点灯]", "别让灯灭了。[点灯]"}}

-- The three sums that open the invitations' channel: two numbers and a sign each. "j" passed, "k" tries left.
message(RESPONSE_CHAT_DATI, {a = 3, b = 4, c = 0, d = 9, e = 2, f = 1, g = 6, h = 6, i = 0, j = false, k = QUIZ_TRIES})

-- The unlocked emoji.
message(RESPONSE_BIAOQING, {a = {}})

local function line(channel, text, keys)
    return set({pd = RESPONSE_CHAT, b = text, c = channel, d = 0, e = 0, f = 0, h = "",
                k = channel == TEAM and state(RESPONSE_GROUP_INFO).b or nil}, keys)
end

local function say(channel, text, keys)
    local me = role()
    send(set(line(channel, text,
                  {a = me.c, i = me.b, g = me.a, f = state(RESPONSE_CHENGHAO).nowUseId, j = player.rebirths(),
                   m = worn_title_level()}), keys))
end

--- Somebody of the cast writes; `keys` are written over the message: {f = title, l = server}.
function cast_says(who, channel, text, keys)
    local member = cast.find(who)
    if contains(state(RESPONSE_FRIEND_IFNO).blackList, member.id) or contains(kept("muted", {}), member.id) then
        return
    end
    local sender = {a = member.name, i = member.id, g = member.portrait, j = member.rebirths, h = channel == PRIVATE and role().c or ""}
    send(set(line(channel, text, sender), keys or {}))
end

timer("chat answer", function(answer) cast_says(answer.who, answer.channel, answer.text) end)

on(REQUEST_CHAT, function(request)
    say(request.chanel, request.msg, {h = request.targetRoleName})
    local member = cast.find(request.chanel == PRIVATE and request.targetRoleName or "Marlow")
    if not member or request.chanel == INVITATIONS then return end
    local text = chance.pick(ANSWERS)[request.chanel == CHINESE and 2 or 1]
    schedule("chat answer", 2, {who = member.id, channel = request.chanel, text = text})
end)

-- Gives the keys of a link to the piece as it is now.
local function link_to(piece)
    local links = kept("chat links", {})
    local link = append(links, {id = next_index("chat link"), piece = copy(piece)})
    if #links > KEPT_LINKS then table.remove(links, 1) end
    return {d = EQUIPMENT_LINK, b = tostring(piece.b), e = link.id}
end

on(REQUEST_SEND_EQUIP_INFO, function(request)
    say(request.chanel, "", link_to(need(equipment.find(request.equipIndex), "There is no such piece.")))
end)

on(REQUEST_GET_CHAT_INFO, function(request)
    local link = find(kept("chat links", {}), {id = request.msgId}) or refuse_with(LINK_EXPIRED)
    send{pd = RESPONSE_GET_EQUIP_INFO, a = link.piece}
end)

on(REQUEST_JINGYAN, {MUTE, UNMUTE}, function(request)
    need(state(RESPONSE_CHENGHAO).nowUseId == WARDEN_TITLE, "Only a warden may do that.")
    remove(kept("muted", {}), request.roleId)
    if request.operate == MUTE then append(kept("muted", {}), request.roleId) end
end)

on(REQUEST_CHAT_DATI, function(request)
    local quiz = state(RESPONSE_CHAT_DATI)
    local function solved(answer, first, second, sign) return answer == first + (sign == 0 and second or -second) end
    need(quiz.k > 0, "There are no tries left.")
    quiz.j = solved(request.answer1, quiz.a, quiz.b, quiz.c) and solved(request.answer2, quiz.d, quiz.e, quiz.f)
        and solved(request.answer3, quiz.g, quiz.h, quiz.i)
    if not quiz.j then quiz.k = quiz.k - 1 end
    send(RESPONSE_CHAT_DATI)
end)

on_new_day(function() state(RESPONSE_CHAT_DATI).k = QUIZ_TRIES end)

-- What was said before the player came: a line of every kind.
on_login(function()
    for _ = 1, kept("chat", {rounds = 0}).rounds do
        cast_says("Finn", WORLD, "Has anybody been past the ninth floor of the tower today?", {f = 100007})
        cast_says("晚风", WORLD, "今晚的灯真好看[点灯]", {f = 200004, m = 3})
        cast_says("Hollis", WORLD, "Greetings from the next server!", {l = 2})
        cast_says("Nell", WORLD, "groupyaoqing#Night Owls#1")
        cast_says("Cora", WORLD, "", link_to(cast.find("Cora").heroes[1].equips[7]))
    end
end)

situation("chatty", "veteran", function() kept("chat", {}).rounds = 1 end)
situation("noisy", "veteran", function() kept("chat", {}).rounds = 10 end)

-- A minute into a festival the server announces a present: all emoji.
timer("festival", function()
    state(RESPONSE_BIAOQING).a = map(rows("BiaoQing"), "id")
    send{pd = RESPONSE_GONGGAO, a = 0, b = "Happy Lantern Festival! 灯节快乐！", c = ""}
end)
situation("festival", "veteran", function() schedule("festival", 60) end)

situation("warden", "veteran", function()
    append(state(RESPONSE_CHENGHAO).als, WARDEN_TITLE)
    state(RESPONSE_CHENGHAO).nowUseId = WARDEN_TITLE
end)
