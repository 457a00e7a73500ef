-- For the tours of the challenges.

-- Skips the fight on the battle screen and closes its result.
function fight_through()
    await("BattlePanel2")
    check(function()
        if find("BattlePanel2/btnSkip") and not find("BattleResultPanel") then tap("BattlePanel2/btnSkip") end
        wait(0.5)
        return find("BattleResultPanel")
    end, "the fight ends")
    wait(1)
    close("BattleResultPanel")
    gone("BattlePanel2")
end
