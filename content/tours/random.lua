-- A short run of random play. `tour random --actions 100000 --seed 7` plays a long one.
play_at_random("new")
play_at_random("veteran")
