-- For the tours of the camp war.

function open_camp_war()
    tap("btnRiChang")
    tap("btnZhenYingZhan")
end

-- To that time of that day of the war.
function war_time(day, hour, minute, second)
    server("clock.set(camp_war.moment(%d, %d, %d) + %d * SECOND)", day, hour, minute or 0, second or 0)
end

-- Skips the three rounds of a fight; with a name, it takes a picture of the first result.
function watch_fight(name)
    for round = 1, 3 do
        shows("BattlePanel2/txtRound", round)
        check(function()
            if find("BattlePanel2/btnSkip") and not find("ZhenYingZhanResultPanel") then tap("BattlePanel2/btnSkip") end
            wait(0.5)
            return find("ZhenYingZhanResultPanel")
        end, "the round ends")
        shows("ZhenYingZhanResultPanel/txtRound", round)
        if name and round == 1 then picture(name) end
        tap("ZhenYingZhanResultPanel/btnOK")
    end
    gone("BattlePanel2")
end
