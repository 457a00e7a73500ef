/*
 * Lists the blocked players held in the friend model, and each row's button asks the server to
 * unblock its player.
 */
#include "client/social/friends/FriendBlackListPanel.h"

#include "client/model/DataPool.h"
#include "client/model/FriendModel.h"
#include "client/net/RolePackets.h"
#include "client/prelude.h"

void FriendBlackListCell::OnStart() { OnClick(Bind(this, &FriendBlackListCell::BtnClick), btnDelete); }

void FriendBlackListCell::BtnClick(Ref<Node>) {
    if (mydata) Send<FriendPacket>(FriendPacket::REMOVE_BLACK, mydata->roleId);
}

void FriendBlackListPanel::Init() {
    FriendPage::Init();
    // Draws the list already held without waiting for the answer to the request that
    // FriendPage::Init sends.
    ShowView({});
}

void FriendBlackListPanel::ShowView(Value) {
    ListPlayers(Data().friendModel->blacklist, "UI/FriendPanel/FriendBlackListCell");
}
