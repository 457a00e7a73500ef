-- Mail. Friends, chat and rankings are in social/.

local UPDATE, DELETE = 1, 2

-- "a" id, "c" and "d" title and text ("k" and "j" in English), "e" attachments, "g" claimed, "i" read.
message(RESPONSE_EMAIL, {operate = UPDATE, emails = {}},
        merged("emails", "a", function(gone) return {operate = DELETE, emails = gone} end))

--- Puts a mail into the mailbox. Title and text are {Chinese, English}, or a key of the client's texts.
function send_mail(title, text, attachments)
    if type(title) == "string" then title, text = {title}, {text} end
    return append(state(RESPONSE_EMAIL).emails, {
        a = next_index("mail"), b = 1, c = title[1], k = title[2] or "", d = text[1], j = text[2] or "", e = attachments or "",
        f = now(), g = false, h = "Lamplighter", i = false,
    })
end

local function mail_of(request)
    return need(find(state(RESPONSE_EMAIL).emails, {a = request.id}), "This mail is gone.")
end

on(REQUEST_EMAIL, 1, function(request) mail_of(request).i = true end)

on(REQUEST_EMAIL, 2, function(request)
    local mail = mail_of(request)
    need(mail.e ~= "" and not mail.g, "There is nothing to claim.")
    set(mail, {g = true, i = true})
    result(give(mail.e), request.operate)
end)

on(REQUEST_EMAIL, 3, function(request) remove(state(RESPONSE_EMAIL).emails, mail_of(request)) end)

situation("new", function()
    send_mail("youjian0008", "youjian0009", "3|0|50#5|4000001|3")
end)

situation("settler", function()
    send_mail("youjian0010", "youjian0011").i = true
end)
