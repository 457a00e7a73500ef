/*
 * Lists the player's friends and lets him invite them by a private chat message. The panel packs
 * its own redraw with each friend, so that a row can have the whole list refilled after an
 * invitation. Who was invited is kept in the shared UI model, not in the row, so the mark outlasts
 * a refill that gives the row another friend.
 */
#include "client/team/members/ZuDuiFriendPanel.h"

#include "client/core/constants/ChatDefine.h"
#include "client/core/forms/OutOf.h"
#include "client/model/DataPool.h"
#include "client/model/FriendModel.h"
#include "client/model/UIDataModel.h"
#include "client/net/Opcodes.h"
#include "client/net/RolePackets.h"
#include "client/prelude.h"
#include "client/social/friends/FriendListPanel.h"
#include "client/team/TeamRules.h"
#include "client/ui/lists/EndlessScrollView.h"
#include "client/ui/lists/GridRows.h"
#include "client/ui/lists/ListTool.h"

void ZuDuiFriendPanel::OnStart() {
    listening.Add(Opcodes::RESPONSE_FRIEND_IFNO, Bind(this, &ZuDuiFriendPanel::ShowView));
    ShowView({});
}

void ZuDuiFriendPanel::ShowView(Value) {
    Ref<FriendModel> model = Data().friendModel;
    txtFriendNum->SetText(OutOf(model->friends->Count(), model->maxFriend));
    // Sorts the model's own list in place, not a copy.
    model->friends->Sort(FriendListPanel::SortFriend);
    CallBackFunctionWithObject redraw = Bind(this, &ZuDuiFriendPanel::ShowView);
    Ref<List<Value>> entries = NewList();
    for (const std::string& id : *model->friends) entries->Add(Pack(redraw, model->GetRoleById(id)));
    ListTool::Refill(myScroller, "UI/ZuDuiZhanPanel/ZuDuiFriendBar", entries);
    objEmpty->Active(entries->IsEmpty());
}

void ZuDuiFriendBar::OnStart() {
    BaseFriendBar::OnStart();
    OnClick(Bind(this, &ZuDuiFriendBar::BtnClick), btnInvite);
}

void ZuDuiFriendBar::Create(Value entry) {
    cb = GridRows::At(entry, 0).Get<CallBackFunctionWithObject>();
    BaseFriendBar::Create(GridRows::At(entry, 1));
}

void ZuDuiFriendBar::Show(Value) {
    BaseFriendBar::Show({});
    // Without a friend in the row, both the button and the mark stay hidden.
    bool invited = mydata && Data().uiData->sendedFriendsName->Contains(mydata->roleId);
    btnInvite->Active(mydata && !invited);
    objInvited->Active(invited);
}

void ZuDuiFriendBar::BtnClick(Ref<Node> clicked) {
    BaseFriendBar::BtnClick(clicked);
    if (clicked != btnInvite) return;
    Ref<FriendVo> invited = mydata;  // the redraw may give this row another friend
    // Has to come before Show and the redraw, since both read this list.
    Data().uiData->sendedFriendsName->Add(invited->roleId);
    Tip(Tr("dishipi0352"));
    Show({});
    // Calls a copy, because the redraw may run Create on this very row and replace cb during the
    // call.
    if (cb) CallBackFunctionWithObject{cb}({});
    Send<ChatPacket>(ChatDefine::PRIVATE, TeamRules::Invitation(), invited->name);
}
