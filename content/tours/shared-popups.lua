-- The popups that all features share: toasts, rewards, and what an item is.

enter("veteran")

local panels = UIManager.instance
local LONG = "The caravan has left without you, and the next one will not pass the bridge before tomorrow morning."
local REWARDS = "1|0|9000000000#3|0|1200#5|4000002|3#5|4000005|12#5|4400007|1#19|0|250#29|0|8"

for _, words in ipairs{"One", "Two", LONG, "A toast of middle length that still fits into one line"} do
    panels:CreateTipsPanel(words, 0)
end
picture("toasts", 0.3)
gone("TipsPanel")

DataPool.instance.tipData.param2 = REWARDS
open(PANEL_ID.GetRewardPanel)
shows("GetRewardPanel", "@JB0001")
picture("rewards")
tap("GetRewardPanel/cell1")
picture("currency")
close("BuyPanel2")
tap("GetRewardPanel/cell3")
picture("item")
close("BuyPanel")
tap("GetRewardPanel/cell4")
picture("box")
close_all()

-- More than the three rows that the frame grows for, below them the count of what was opened.
local items, many = StaticDataPool.instance.staticItemPool.datapool, {}
for i = 0, 15 do many[#many + 1] = ("5|%d|%d"):format(items[i].recordId, i + 1) end
DataPool.instance.tipData.param2 = table.concat(many, "#")
BuyPanel.datiboxType, BuyPanel.datiboxNum = 4400001, 16
open(PANEL_ID.GetRewardPanel)
picture("many rewards")
close_all()

open(PANEL_ID.BoxInfoPanel):Get(BoxInfoPanel):Create("1|0|500#3|0|20#5|4000002|3#5|4000005|12#19|0|250")
picture("preview")
close_all()

panels:Create(PANEL_ID.GetRewardLightPanel, UIManager.OwnLayer):Get(GetRewardLightPanel):Create(REWARDS)
picture("light", 0.2)
picture("flying", 0.3)
close_all()

DataPool.instance.tipData.param2 = "5|4000002|3"
GetRewardTips.DropItem(true)
shows("DropItemPanel", 3)
picture("one reward", 0.3)
gone("DropItemPanel")
