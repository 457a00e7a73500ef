-- What the three wars share: matches that are the same at every look, knockout rounds, and bets with their mails.

local UPDATE, DELETE = 1, 2
local CLAIM, ALL_MAILS = 2, 4
local MOST_MAILS, MOST_BETS, PAYOUT = 30, 100, 2

matches = {}

--- Who wins a match, 1 or 2. `seed` names the match; the players are of the cast or have a `rank` like them, and the
--- better rank has the better odds. A missing one is a bye.
function matches.winner(seed, first, second)
    if not first or not second then return first and 1 or 2 end
    return seeded("match", seed).percent(50 + (second.rank - first.rank) // 2) and 1 or 2
end

--- The options of `battle.fight` and `battle.series` for a replay that agrees with the result.
function matches.replay(seed, winner) return {winner = winner, chance = seeded("replay", seed)} end

--- All rounds of a knockout, by the number of their players; `false` among the entrants is a bye. A round is a list of
--- {seed, players = {first, second}, winner = 1 or 2}.
function matches.knockout(seed, entrants)
    local rounds = {}
    while #entrants > 1 do
        local size, players = #entrants, entrants
        rounds[size] = filled(size // 2, function(place)
            local match = {seed = table.concat({seed, size, place}, "/"), players = {players[place * 2 - 1], players[place * 2]}}
            return set(match, {winner = matches.winner(match.seed, match.players[1], match.players[2])})
        end)
        entrants = map(rounds[size], function(match) return match.players[match.winner] end)
    end
    return rounds
end

--- The keys that every war's match record has: both players, and in "j" the winner once it is `decided`.
function matches.record(match, decided)
    local nobody = {id = "", name = "", portrait = 0}
    local first, second = match.players[1] or nobody, match.players[2] or nobody
    return {a = first.id, b = 0, c = first.name, d = first.portrait, e = second.id, f = 0, g = second.name,
            h = second.portrait, j = decided and (match.winner == 1 and first or second).id or ""}
end

--- A war's bets. It declares the message `mailbox` and answers the request `mail_request`.
function betting_book(mailbox, mail_request)
    local book, name = {}, "bets " .. mailbox
    local totals = {[REWARD.diamonds] = "rmb", [REWARD.crystals] = "xuejing"}

    message(mailbox, {operate = UPDATE, rmb = 0, xuejing = 0, emails = {}},
            set(merged("emails", "a", function(gone) return set(copy(state(mailbox)), {operate = DELETE, emails = gone}) end),
                {at_login = false}))

    --- The text is "key^value^value", by a key of the client's texts; `kind` is the mail's "b".
    function book.mail(text, rewards, kind)
        local mails = state(mailbox).emails
        append(mails, {a = next_index("mail"), b = kind or 1, c = "", d = text, j = "", e = rewards or "",
                       f = now(), g = false, h = "", i = false})
        if #mails > MOST_MAILS then table.remove(mails, 1) end
    end

    --- The keys "ya1" and "ya2" of a match.
    function book.stakes(match)
        local bet = find(kept(name), {seed = match.seed}) or {}
        return {ya1 = bet.side == 1 and bet.stake or 0, ya2 = bet.side == 2 and bet.stake or 0}
    end

    --- Takes the bet of a request with "roleId" and "rmb", or refuses it. Terms: `opens` and `closes`, `settled` (when
    --- the mail comes), `stakes` (those on offer) and `currency` (diamonds without).
    function book.place(match, request, terms)
        local bets, currency = kept(name), terms.currency or REWARD.diamonds
        need(terms.opens < now() and now() < terms.closes, "No bets at this hour.")
        need(not find(bets, {seed = match.seed}), "You have bet on this match.")
        need(contains(terms.stakes, request.rmb), "There is no such stake.")
        local backed, side = find(match.players, function(entrant) return entrant and entrant.id == request.roleId end)
        need(backed, "He does not fight in this match.")
        pay(reward(currency, request.rmb))
        append(bets, {seed = match.seed, side = side, stake = request.rmb})
        if #bets > MOST_BETS then table.remove(bets, 1) end
        schedule(name, (terms.settled - now()) / SECOND,
                 {name = backed.name, won = side == match.winner, prize = request.rmb * PAYOUT, currency = currency})
    end

    timer(name, function(bet)
        if not bet.won then return book.mail("xuezhan0150^" .. bet.name) end
        local total = totals[bet.currency]
        state(mailbox)[total] = (state(mailbox)[total] or 0) + bet.prize
        book.mail(("xuezhan0149^%s^%d"):format(bet.name, bet.prize), reward(bet.currency, bet.prize))
    end)

    on(mail_request, ALL_MAILS, function() send(mailbox, {emails = copy(state(mailbox).emails)}) end)

    on(mail_request, CLAIM, function(request)
        local mail = need(find(state(mailbox).emails, {a = request.id}), "This mail is gone.")
        need(mail.e ~= "" and not mail.g, "There is nothing to claim.")
        set(mail, {g = true, i = true})
        result(give(mail.e), request.operate, mail_request)
    end)

    return book
end
