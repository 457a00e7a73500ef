-- What comes by itself at certain stages, and the back key over all of it.

local function beat_boss(stage)
    server('player.set_stage(%d) battle.force("win")', stage)
    reenter()
    tap("btnAttack")
    await("BattleResultPanel", 60)
    wait(1)
end

launch(0)

-- The key skips the story, and reaches the result through the rising income that lies over it.
enter("settler")
beat_boss(3)
await("JuQingDialogPanel")
back()
gone("JuQingDialogPanel")

-- Videos are offered once, on reaching stage 9.
enter("settler")
beat_boss(8)
for _, story in ipairs {"JuQingDialogPanel", "JuQingGuoGuanView"} do
    if find(story) then
        back()
        gone(story)
    end
end
if find("groupXinShouReward") then
    wait(4)
    tap("groupXinShouReward")
end
await("BattleRewardUpPanel")
back()
gone("BattleResultPanel")
await("GuangGaoPanel")
close_all()
await("btnGuangGao")

-- The text of stage 111 leads to the question for a review, where there is a place to write one.
enter("settler")
beat_boss(111)
local paragraph = await("JuQingGuoGuanView"):Get(JuQingGuoGuanView)
check(function() return not paragraph.ifUpdate end, "the paragraph is whole")
picture("stage-111", 1.5) -- it can be read before it closes by itself
await("JuQingGuoGuanView", 0)
gone("JuQingGuoGuanView")
await("TapTapPanel")
picture("review-question")
