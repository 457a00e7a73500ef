-- The events of 7, 15 and 30 days, and the sign-ins.
use("events")
enter("diligent+returning")

-- Seven days: tasks bring points, points open a chest.
activity("btnActive7", "Active7Panel")
picture("seven-days")
tap("Active7Panel/day5")
tip(tr("diqipi0086", 5))
for day = 3, 1, -1 do
    tap("Active7Panel/day" .. day)
    while find("Active7Bar/btnLingQu") do
        tap("Active7Bar/btnLingQu")
        take_reward()
    end
end
shows("Active7Panel/txtProgressBar", 100)
tap("Active7Panel/boxes0")
take_reward()
await("boxes0/yilingqu")
picture("seven-days-claimed")
visit("Active7Panel/boxes4", "HeroInfoPanel", "chest-hero")
close("Active7Panel")

activity("btnActive15", "Active15PanelMenu")
picture("fifteen-menu")
tap("btnRenWu")
tap("Active15Bar/btnLingQu")
take_reward()
shows("Active15Panel/txtProgressBar", 10)
picture("fifteen-tasks")
close("Active15Panel")
close("Active15PanelMenu")

-- Thirty days: a group is claimed step by step, and the last chest holds the skin.
activity("btnActive30", "Active30Panel")
tap("Active30Bar/btnLingQu")
take_reward()
picture("thirty-days")
visit("Active30Bar[1]", "Active30HeroListPanel", "thirty-heroes")
tap("Active30Panel/tabGrow")
visit("Active30Bar[3]", "Active30HeroListPanel", "thirty-grades")
tap("Active30Panel/tabRecruit")
visit("btnOpenSkin", "Active30SkinPanel", "thirty-skin")
visit("Active30Panel/boxes5", "Active30InfoPanel", "thirty-last-chest")
server("find(state(RESPONSE_ACTIVE30).als, {id = 10006}).num = 1200")
tap("Active30Panel/boxes5")
await("Active30RewardPanel")
picture("thirty-skin-won")
close("Active30RewardPanel")
close("Active30Panel")

activity("btnLaoQuReward", "LaoQuQianDaoPanel")
picture("returning")
tap("LaoQuQianDaoPanel/btnLingQu")
take_reward()
equal(count("LaoQuQianDaoPanel/objYiLingQu"), 4)
close("LaoQuQianDaoPanel")

-- One prize a day.
server("state(RESPONSE_CHONGZHI).lastQianDaoDay = 1")
activity("btnQianDao", "QianDaoPanel")
tap("day2/lq")
take_reward()
await("day3/dlq")
next_day()
await("day3/lq")
picture("sign-in")
tap("day3/icon")
await("BuyBoxInfoPanel")
back()
gone("BuyBoxInfoPanel")
tap("day3/lq")
await("day3/ylq")
await("GetRewardLightPanel")
back() -- rewards that fly by are no panel
gone("QianDaoPanel")

-- The 30 days end while their panel is open.
activity("btnActive30", "Active30Panel")
advance(30 * 86400)
await("boxes5/drop2")
picture("thirty-days-over")
