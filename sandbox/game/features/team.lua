-- Teams, their tasks and their bosses.

message(1067, function() return zeros("g h", lists("a b e f", {c = 1, d = row("XiaoDuiBoss", 1).life})) end)

-- "a" is -1 without a team.
message(1068, zeros("d j k m", lists("f g h i l", {a = -1, b = "", c = "", e = ""})))
