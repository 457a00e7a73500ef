/*
 * Lists the players who ask for friendship and sends the answer to each. A row takes one answer
 * per showing: the click opens a guard, and Show closes it when the row is filled again.
 */
#include "client/social/friends/FriendApplyPanel.h"

#include "client/model/DataPool.h"
#include "client/model/FriendModel.h"
#include "client/net/RolePackets.h"
#include "client/prelude.h"

void FriendApplyCell::OnStart() { OnClick(Bind(this, &FriendApplyCell::BtnClick), btnAgree, btnRefuse); }

void FriendApplyCell::Show(Value) {
    BaseFriendBar::Show({});
    answering.Close();
}

void FriendApplyCell::BtnClick(Ref<Node> clicked) {
    bool agree = clicked->Name() == "btnAgree";
    // Room in the list is asked for only when agreeing, so a request can be refused with a full
    // list.
    if (!mydata || answering.IsOpen() || !(agree ? HasRoomForFriend() : clicked->Name() == "btnRefuse")) return;
    answering.Open();
    Send<FriendPacket>(agree ? FriendPacket::AGREE_APPLY_FRIEND : FriendPacket::REFUSE_APPLY_FRIEND, mydata->roleId);
}

void FriendApplyPanel::ShowView(Value) { ListPlayers(Data().friendModel->applyIds, "UI/FriendPanel/FriendApplyCell"); }
