-- The link drops while the player fills his teams for a war; he goes on with them.

use("camps")

local function relink()
    drop_link()
    confirm("@dijiupi0021")
    gone("ReLinkPanel")
    wait(1)
    -- The greetings of a login come again.
    UIManager.instance:Destroy(PANEL_ID.OffLinePanel)
    wait(1)
    if find("ConfirmPanel") then cancel() end
    UIManager.instance:Destroy(PANEL_ID.XinYuanPanel)
    wait(0.5)
end

enter("blood-war-monday")
tap("btnZhuCheng")
tap("btnXueZhan")
confirm("@diwupi0021")
tap("XueZhanJJCPanel/btnEdit")
tap("XueZhanBuZhenPanel/scroller/cell1")
tap("btnShangZhen")
tap("XueZhanBuZhenPanel/herosHouPai2")
relink()
close("XueZhanBuZhenPanel")
check(sent(269).houpai[3] ~= 0, "the hero on the bench is saved")

enter("veteran")
open_camp_war()
tap("btnBaoMing")
for _, slot in ipairs {"herosShouFa0", "herosQianPai1", "herosHouPai5"} do
    tap("ZhenYingZhanBuZhenPanel/bar0/cell1")
    tap("ZhenYingZhanBuZhenPanel/" .. slot)
end
relink()
tap("ZhenYingZhanBuZhenPanel/btnSave")
confirm("@dishipi0190")
local teams = sent(294)
check(teams.duiwu1[1] ~= 0 and teams.duiwu2[2] ~= 0 and teams.duiwu3[6] ~= 0, "all three heroes are signed up")
tip("@dishiyipi0076")

enter("planewar")
close_all()
tap("btnZhuCheng")
tap("btnWeiMianZhan")
close("WeiMianZhanBaoMingFirstPanel")
tap("btnBaoMing")
tap("herosSecondLst3")
tap("WeiMianZhanHeroSelectPanel/HeroIcon")
relink()
check(find("herosSecondLst3"):Get(WeiMianZhanBuZhenCellIcon).nowHero, "the hero is still in his slot")
tap("BtnBaoMing")
tip("@dishiwupi0125")
picture("teams")
