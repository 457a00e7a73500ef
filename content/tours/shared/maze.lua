-- What the expedition's tours have in common.

function open_maze()
    tap("btnZhuCheng")
    tap("btnYuanZheng")
    await("YuanZhengPanel/txtCoin")
end

-- Goes to an event of this type in the middle of the current line.
function meet(kind)
    server("expedition.lay(%d)", kind)
    tap("eventBar3/cells2")
    if find("eventBar3/btnChoose") then tap("eventBar3/cells2") end
    sent(Opcodes.REQUEST_YUANZHENG, 1)
end

function watch_battle()
    await("BattlePanel2")
    while not find("BattleResultPanel") do
        if find("BattlePanel2/btnSkip") then tap("BattlePanel2/btnSkip") end
        await("BattlePanel2")
        wait(0.5)
    end
    close("BattleResultPanel")
    gone("BattlePanel2")
end

function fight(outcome)
    server('battle.force("%s")', outcome)
    tap("YuanZhengBattleInfoPanel/btnStart")
    watch_battle()
end

-- The map has come to rest at this line.
function moved_on(line)
    local nearest = await("eventBar3"):Get(YuanZhengEventBar)
    equal(function() return nearest.line end, line)
end
