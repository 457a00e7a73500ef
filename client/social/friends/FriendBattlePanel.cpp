/*
 * Looks a player up by name and shows the answer as a card. Create sends the search, ShowView
 * fills the card from friendModel when the answer comes, and the info button asks for details
 * whose arrival replaces this panel with another. The listeners are added in SuperAwake, ahead of
 * any request.
 */
#include "client/social/friends/FriendBattlePanel.h"

#include "client/model/DataPool.h"
#include "client/model/FriendModel.h"
#include "client/net/Opcodes.h"
#include "client/net/RolePackets.h"
#include "client/prelude.h"
#include "client/social/friends/FriendBattleBar.h"
#include "client/ui/PanelId.h"

void FriendBattlePanel::SuperAwake() {
    // The hidden card also marks that the search is unanswered; OnRelink relies on this.
    friendBattleBar->GetNode()->Active(false);
    OnClick(Bind(this, &FriendBattlePanel::BtnClick), btnInfo);
    listening.Add(Opcodes::RESPONSE_FRIEND_FIND_IFNO, Bind(this, &FriendBattlePanel::ShowView));
    listening.Add(Opcodes::RESPONSE_OTHER_ROLE_INFO, Bind(this, &FriendBattlePanel::OpenFriendInfo));
    listening.Add(Opcodes::RESPONSE_STARTPACKET_END, Bind(this, &FriendBattlePanel::OnRelink));
}

void FriendBattlePanel::Create(Ref<FriendVo> player) {
    friendVo = player;
    Send<FriendPacket>(FriendPacket::FIND_FRINED, player->name);
}

void FriendBattlePanel::OnRelink(Value) {
    // After a new link the search is repeated only if a player was given and the card is still
    // hidden, so a filled card is not asked for twice.
    if (friendVo && !friendBattleBar->GetNode()->Active()) Create(friendVo);
}

void FriendBattlePanel::ShowView(Value) {
    friendBattleBar->GetNode()->Active(true);
    friendBattleBar->Create(Data().friendModel->roleInfo);
}

// Needs Create to have been called, since the name comes from friendVo.
void FriendBattlePanel::BtnClick(Ref<Node>) { Send<OtherRoleInfoPacket>(friendVo->name); }

void FriendBattlePanel::OpenFriendInfo(Value) {
    Panels().Create(PANEL_ID::FriendInfoPanel);
    Panels().Destroy(PANEL_ID::FriendBattlePanel);
}
