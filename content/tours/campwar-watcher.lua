-- The camp war as one who never signs up, between the other two camps.

use("camps")

local HUB, FINALS_HUB = "ZhenYingZhanHuiZhanMainPanel", "ZhenYingZhanJueZhanMainPanel"

enter("campwar-soon")
server("camp_war.own().camps = {4, 3}")
open_camp_war()
shows("ZhenYingZhanBaoMingPanel/txtTime", tr("dishiyipi0083", 2, 4))
gone("btnBaoMing")
picture("before the war")
war_time(1, 0, 0, 1)
await("btnBaoMing")

close_all()
war_time(2, 12)
open_camp_war()
shows(HUB .. "/txtRank", "@paihang0011")
war_time(4, 12)
picture("hub")
tap(HUB .. "/btnZhunBei")
confirm("@dishipi0219")
equal(count("objXX"), 4)
gone("btnBuShu")
picture("map")
tap("ZhenYingZhanZhunBeiPanel/btnBuZhen")
tip("@dishipi0220")

war_time(4, 20, 25)
await("ZhenYingZhanHuiZhanPanel")
war_time(4, 20, 30)
await("ZhenYingZhanDanMuCell")
picture("battlefield", 5)
gone("BattlePanel2")
tap("checkDanMu")
gone("ZhenYingZhanDanMuCell")
close_all()

for day = 5, 9 do
    war_time(day, 12)
    open_camp_war()
    tap(FINALS_HUB .. "/btnBuZhen")
    tip("@dishipi0241")
    if day == 7 then visit(FINALS_HUB .. "/btnStart", "ZhenYingZhanJueZhanPanel", "matches") end
    close_all()
end
