-- What leader, deputy and member may do, the last difficulty, and being sent away.
use("teams")

local function offers(buttons)
    for _, button in ipairs {"btnRename", "tabRequests", "btnInvite", "btnShenHeSheZhi"} do
        equal(count("ZuDuiTeamPanel/" .. button), buttons:find(button) and 1 or 0)
    end
end

local function mate(place) return server("return state(RESPONSE_GROUP_INFO).f[%d].b", place) end

open_map("team-leader")
server("reach_team_map(65)")
close("ZuDuiZhanPanel")
tap("btnZuDui")
shows("txtNanDu", "@dishiyipi0116")
picture("nightmare", 1)
tap("ZuDuiZhanPanel/btnRight")
tip("@diwupi0055")

tap("btnTeam")
offers("btnRename tabRequests btnInvite btnShenHeSheZhi")
tap("btnRename")
write("inputTeamName", "Fireflies")
picture("rename")
write("inputTeamName", "Embers")
tap("ZuDuiRenamePanel/btnOK")
tip("@dishipi0465")
shows("txtTeamName", "Old Oaks")

-- The open door lets in as many as there is room for.
member_action(mate(4), "btnKick")
shows("txtmumberNum", "29/30")
advance(60)
tap("ZuDuiTeamBar{" .. mate(1) .. "}")
tap("btnKick")
tip("23")
back()
gone("ZuDuiSubListPanel")
tap("btnShenHeSheZhi")
tap("everybody")
tap("btnSave")
close("ZuDuiShenHePanel")
shows("txtmumberNum", "30/30")
shows("txtRequestNum", 2)
tap("tabRequests")
tap("btnYiJianJuJue")
confirm()
await("ZuDuiTeamPanel/objEmpty")
tap("tabMembers")

-- The buttons of the selection modes are hidden, so only a script reaches them.
local function begin_selection(button)
    local panel = find("ZuDuiTeamPanel"):Get(ZuDuiTeamPanel)
    panel:BtnClick(panel[button])
end

for place = 1, 2 do
    begin_selection("btnGuanLiYuan")
    tap("ZuDuiTeamBar{" .. mate(place) .. "}")
    confirm(mate(place))
    shows("ZuDuiTeamBar{" .. mate(place) .. "}", "@dishipi0426")
    gone("objZhuanRang")
end
begin_selection("btnGuanLiYuan")
picture("selection")
tap("ZuDuiTeamBar{" .. mate(3) .. "}")
tip("@dishipi0451")
tap("btnZhuanRangOff")
gone("objZhuanRang")
member_action(mate(2), "btnCheXiao")
shows("ZuDuiTeamBar{" .. mate(2) .. "}", "@dishipi0427")

begin_selection("btnZhuanRang")
tap("ZuDuiTeamBar{" .. mate(2) .. "}")
cancel(mate(2))
tap("btnZhuanRangOff")
member_action(mate(1), "btnRangWei")
shows("txtLeaderName", mate(1))
offers("")
picture("member")
server("append(state(RESPONSE_GROUP_INFO).l, role().b)")
offers("tabRequests btnInvite btnShenHeSheZhi")

tap("ZuDuiTeamBar{" .. mate(2) .. "}")
tap("ZuDuiSubListPanel/btnChat")
gone("ZuDuiTeamPanel")
picture("whisper")
tap("btnChatPanel")
wait(0.5)

tap("ZuDuiZhanPanel/btnTask")
tap("ZuDuiTaskBar[1]/btnPaiQian")
tap("btnYiJian")
server("expel_from_team()")
tip("@dishipi0471")
gone("ZuDuiTaskInfoPanel")
gone("ZuDuiTaskPanel")
advance(60)
tap("ZuDuiZhanPanel/btnJoin")
tip("23")
