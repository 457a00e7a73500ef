-- Mail. Friends, chat and rankings are in social/.

local UPDATE, DELETE = 1, 2

-- "a" id, "c" and "d" title and text ("k" and "j" in English), "e" attachments, "g" claimed, "i" read.
message(1050, {operate = UPDATE, emails = {}},
        merged("emails", "a", function(gone) return {operate = DELETE, emails = gone} end))

--- Puts a mail into the mailbox. Title and text are {Chinese, English}.
function send_mail(title, text, attachments)
    return append(state(1050).emails, {
        a = next_index("mail"), b = 1, c = title[1], k = title[2], d = text[1], j = text[2], e = attachments or "",
        f = now(), g = false, h = "Lamplighter", i = false,
    })
end

local function mail_of(request) return need(find(state(1050).emails, {a = request.id}), "This mail is gone.") end

on(29, 1, function(request) mail_of(request).i = true end)

on(29, 2, function(request)
    local mail = mail_of(request)
    need(mail.e ~= "" and not mail.g, "There is nothing to claim.")
    set(mail, {g = true, i = true})
    result(give(mail.e), request.operate)
end)

on(29, 3, function(request) remove(state(1050).emails, mail_of(request)) end)

situation("new", function()
    send_mail({"欢迎来到灯芯村", "Welcome to Wickham"}, {"路还很长，带上这些吧。", "The road is long. Take these along."},
              "3|0|50#5|4000001|3")
end)

situation("settler", function()
    send_mail({"夜里的灯", "Lamps at night"}, {"请记得添油。", "Remember to fill up the lamps."}).i = true
end)
