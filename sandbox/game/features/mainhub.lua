-- The main screen asks for nothing; it shows what the other features send.

-- The build is being reviewed by a store. The client asks for this at its start, before any login.
web_text("review", "inReview0.txt", "review\r\ntrue,true")
