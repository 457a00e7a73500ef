-- The chapter's description and the review of its stories.

enter("settler")
tap("groupGuanQiaName")
picture("chapter")
tap("btnHuiGu")
shows("JuQingHuiGuPanel/txtPage", 4)
tap("JuQingHuiGuPanel/btnBefore")
shows("JuQingHuiGuPanel/txtTitle", "@mapname0003")
tap("btnMenu")
equal(count("JuQingHuiGuMenuBar"), 4)
picture("chapters")
tap("JuQingHuiGuMenuBar[1]")
shows("JuQingHuiGuPanel/txtTitle", "@mapname0001")
picture("review")

-- The first section has five stories of fourteen lines. Each line comes once.
tap("JuQingHuiGuBar[1]/btnJuQing")
local heard, lines = {}, 0
while find("JuQingDialogPanel") do
    local cell = find("JuQingDialogPanel/nowCell"):Get(JuQingDialogCell)
    check(not heard[cell.dialog], "no line comes twice")
    heard[cell.dialog], lines = true, lines + 1
    tap("JuQingDialogPanel/btnNext")
    if lines <= 2 then picture("story-" .. lines) end
    tap("JuQingDialogPanel/btnNext")
end
equal(lines, 14)
close("JuQingHuiGuPanel")

local paragraph = open(PANEL_ID.JUQING_GUOGUAN):Get(JuQingGuoGuanView)
paragraph:Create(StageRules.BossRow(1))
picture("stage-cleared", 2.5)
tap("JuQingGuoGuanView/btnBg")
gone("JuQingGuoGuanView")

-- A chapter's first stage has no story behind it yet.
server("player.set_stage(81)")
open(PANEL_ID.JuQingHuiGuPanel)
sees("@guanka0055")
picture("a new chapter")
tap("JuQingHuiGuPanel/btnBefore")
check(not find("{@guanka0055}"), "the chapter before has its stories")
