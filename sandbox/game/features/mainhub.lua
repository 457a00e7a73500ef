-- The main screen asks for nothing; it shows what the other features send.

-- The build is being reviewed by a store. The client asks for this at its start, before any login.
web_text("review", "inReview0.txt", "review\r\ntrue,true")

-- Comic, story, naming and tutorial lie behind the player, whatever the stage.
situation("welcomed", function()
    role().j = 100
    if role().c == role().b then role().c = "Lampkeeper" end
end)

situation("full-bag", function()
    while #equipment.bag() < 500 do equipment.add(rows("Equip")[1].id) end
end)

-- The title that the main screen reminds of, earned and not worn.
situation("boss-slayer", function() append(state(RESPONSE_CHENGHAO).als, 100078) end)

-- A pack of each kind that has an entry of its own in the daily hub.
situation("all-packs", function()
    set(state(RESPONSE_CHUFALIBAO), {a = {1001, 1009, 1011, 1018}, b = filled(4, now())})
end)
