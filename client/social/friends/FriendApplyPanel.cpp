#include "client/social/friends/FriendApplyPanel.h"

#include "client/model/DataPool.h"
#include "client/model/FriendModel.h"
#include "client/net/Opcodes.h"
#include "client/net/RolePackets.h"
#include "client/prelude.h"
#include "client/ui/lists/EndlessScrollView.h"

void FriendApplyCell::OnStart() { OnClick(Bind(this, &FriendApplyCell::BtnClick), btnAgree, btnRefuse); }

void FriendApplyCell::Show(Value) {
    BaseFriendBar::Show({});
    answering.Close();
}

void FriendApplyCell::BtnClick(Ref<Node> clicked) {
    bool agree = clicked->Name() == "btnAgree";
    if (!mydata || answering.IsOpen() || !(agree ? HasRoomForFriend() : clicked->Name() == "btnRefuse")) return;
    answering.Open();
    Send<FriendPacket>(agree ? FriendPacket::AGREE_APPLY_FRIEND : FriendPacket::REFUSE_APPLY_FRIEND, mydata->roleId);
}

void FriendApplyPanel::OnCreate() {
    listening.Add(Opcodes::RESPONSE_FRIEND_IFNO, Bind(this, &FriendApplyPanel::ShowView));
    objEmpty->Active(false);
}

void FriendApplyPanel::Init() {
    init = true;
    Send<FriendPacket>(FriendPacket::GET_ALL_DATA);
}

void FriendApplyPanel::Clear() {
    init = false;
    scroller->Remove();
}

void FriendApplyPanel::ShowView(Value) {
    if (!init) return;
    Ref<FriendModel> model = Data().friendModel;
    scroller->Remove();
    for (const std::string& id : *model->applyIds)
        scroller->AddChild("UI/FriendPanel/FriendApplyCell", model->GetRoleById(id));
    scroller->Init();
    objEmpty->Active(model->applyIds->IsEmpty());
}
