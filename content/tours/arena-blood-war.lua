-- A week of the blood war, from Monday's formation to the mail for Sunday's final.

local function watch()
    skip_battle()
    await("XueZhanResultPanel")
end

-- `wday` counts from 1 for Sunday.
local function go_to(wday, hour, min)
    server("clock.set(clock.next {wday = %d, hour = %d, min = %d})", wday, hour, min or 0)
end

local function look_again()
    tap("XueZhanJJCPanel/s0")
    tap("XueZhanJJCPanel/s1")
    await("XueZhanJJCPanel/groupView")
end

local function choose_hero()
    tap("XueZhanBuZhenPanel/scroller/cell1")
    tap("XueZhanBuZhenPanel/btnShangZhen")
end

enter("blood-war-monday")
tap("btnZhuCheng")
tap("btnXueZhan")
confirm("@diwupi0021")

--- Monday: the benches are filled by tap and drag, and closing saves them.
tap("XueZhanJJCPanel/btnEdit")
for _, slot in ipairs {"herosQianPai0", "herosQianPai1", "herosHouPai0"} do
    choose_hero()
    if slot == "herosHouPai0" then picture("chosen") end
    tap("XueZhanBuZhenPanel/" .. slot)
end
drag_to(find("XueZhanBuZhenPanel/herosQianPai1"), find("XueZhanBuZhenPanel/herosHouPai3"))
tap("XueZhanBuZhenPanel/scroller/cell2")
picture("formation")
close("XueZhanBuZhenPanel")
local rows = sent(Opcodes.REQUEST_XUEZHAN_BUZHEN)
check(rows.qianpai[2] == 0 and rows.houpai[4] ~= 0, "the dragged hero changed benches")
await("XueZhanJJCPanel/herosHouPai3/container")
visit("XueZhanJJCPanel/btnRule", "XueZhanRulePanel", "rules")

--- The last two fights of the day follow each other by themselves; the offer to go to war comes with the second.
server('battle.force("win") set(state(RESPONSE_XUEZHAN), {battleTime = 2, todayAttackTimes = 8, jifen = 700, winTime = 7, loseTime = 1})')
tap("XueZhanJJCPanel/checkAutoBattle")
tap("XueZhanJJCPanel/btnBattle")
picture("matching", 1.4)
watch()
picture("result", 0.5)
gone("XueZhanResultPanel")
watch()
confirm("@diqipi0016")
await("XueZhanJJCPanel/groupXueZhanLianSheng")
shows("XueZhanJJCPanel/txtTime", "(0/10)")
picture("at-war")
tap("XueZhanJJCPanel/btnBox")
gone("XueZhanJJCPanel/eftTrans")

--- Friday: the player has a seat, and bets on the first match.
go_to(6, 16)
tap("XueZhanJJCPanel/btnBattle")
tip("@diqipi0017")
look_again()
await("cell32/imgMe0")
picture("round-of-32", 3)
await("groupCountDown")
tap("XueZhanJJCPanel/s2")
await("XueZhanJJCPanel/groupView")
gone("groupCountDown") -- no bets are taken there
tap("XueZhanJJCPanel/s1")
tap("cell32/cells00/btnZhiChi")
tap("XueZhanYaZhuPanel/s1")
picture("betting")
tap("XueZhanYaZhuPanel/btnSupport0")
confirm()
equal(sent(Opcodes.REQUEST_XUEZHAN_BIWU, 1).rmb, 100)
wait(0.5)
tap("XueZhanYaZhuPanel/btnSupport1")
tip("@diqipi0030")
picture("bet-placed")
close("XueZhanYaZhuPanel")

--- The bracket moves on by itself when the matches begin.
go_to(6, 21, 4)
shows("XueZhanJJCPanel/txtTitle", "@diwupi0128")
picture("round-of-16", 2)
tap("XueZhanJJCPanel/btnZhongLan")
picture("overview")
tap("XueZhanZongLanPanel/cells00/btnVedio")
watch()
picture("replay")
tap("XueZhanResultPanel/btnOK")
gone("BattlePanel2")
close("XueZhanZongLanPanel")

go_to(7, 22)
look_again()
shows("XueZhanJJCPanel/txtTitle", "@diwupi0130")
picture("semi-finals")

--- Sunday: whoever wins the final, the player has backed one of the two.
go_to(1, 15)
look_again()
local final = find("XueZhanJJCPanel/cell2/cell0"):Get(XueZhanYaZhuMiniCell).xuezhanVo
local winner = server([[return matches.winner("1101/" .. (clock.day() + 3) // 7 .. "/2/1", cast.find("%s") or {rank = 1},
                                              cast.find("%s") or {rank = 1})]], final.roleId1, final.roleId2)
tap("cell2/btnZhiChi")
tap("XueZhanYaZhuPanel/btnSupport" .. winner - 1)
confirm()
close("XueZhanYaZhuPanel")
go_to(1, 21, 4)
shows("cell2/champion", winner == 1 and final.roleName1 or final.roleName2)
picture("champion", 2)
tap("XueZhanJJCPanel/btnReward")
equal(function() return count("XueZhanRewardBar") end, 2)
picture("mails")
tap("XueZhanRewardBar[2]/btnLingQu")
gone("XueZhanRewardBar[2]/btnLingQu")
close("XueZhanRewardPanel")

tap("XueZhanJJCPanel/s2")
picture("all-servers")
visit("XueZhanJJCPanel/btnQuanMinRule", "XueZhanQuanMinRulePanel", "all-server-rules")
tap("XueZhanJJCPanel/btnZhongLan")
tap("XueZhanZongLanPanel/btnSmall")
picture("at-a-glance")
