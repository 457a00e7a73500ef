-- Friends: a request, a search, a note, the black list, a comparison of heroes, and a spar.
enter("veteran")
server([[
    local worn = heroes.main().equips
    for _, kind in ipairs(slice(filter(rows("Equip"), function(kind) return kind.suit == 1 end), 1, 3)) do
        worn[kind.place] = equipment.make(kind.id, worn[kind.place].a)
    end]])
tap("btnRiChang")
tap("btnFriend")
shows("FriendPanel/txtNum", "12 / 150")

tap("tabRequests")
picture("requests")
tap("FriendApplyCell/btnAgree")
shows("FriendPanel/txtNum", "13 / 150")
tap("FriendApplyCell/btnRefuse")
equal(function() return count("FriendApplyCell") end, 1)

tap("tabFind")
tap("btnFlesh")
picture("recommended")
write("txtRoleName", "Fitz")
tap("btnFind")
tap("FriendFindCell{Fitz}/btnSend")
advance(4)
shows("FriendPanel/txtNum", "14 / 150")

GameMain.Send((function()
    local block = FriendPacket()
    block.operate, block.roleId = FriendPacket.ADD_BLACK, "70051"
    return block
end)())
tap("tabBlocked")
await("FriendBlackListCell")
picture("blocked")
tap("FriendBlackListCell/btnDelete")
sees("@haoyou0107")

tap("tabFriends")
tap("FriendListCell/btnEdit")
write("txtBeiZhu", "pal")
picture("note")
tap("FriendBeiZhuPanel/btnOK")
tap("FriendListCell{pal}/btnBattle")
await("FriendBattleBar")
picture("friends")

tap("FriendListCell{pal}/btnInfo")
tap("FriendInfoPanel/btnRight0")
picture("heroes")
tap("FriendInfoPanel/equips06")
await("FriendEquipComparePanel")
picture("equipment")
UIManager.instance:Destroy(PANEL_ID.FriendEquipComparePanel)
gone("FriendEquipComparePanel")
drag(find("FriendInfoPanel/shuXingInfo1"), 0, 450)
await("SuitAttributeBar")
picture("suits")
tap("FriendInfoPanel/shuXingInfo1")
picture("attributes")
close("HeroShuXingPanel")
close("FriendInfoPanel")

tap("FriendListCell[2]/btnDelete")
confirm("@haoyou0009")
shows("FriendPanel/txtNum", "13 / 150")

tap("FriendBattleBar/btnBattle")
sent(11, 8)
