#include "client/social/friends/FriendBlackListPanel.h"

#include "client/model/DataPool.h"
#include "client/model/FriendModel.h"
#include "client/net/Opcodes.h"
#include "client/net/RolePackets.h"
#include "client/prelude.h"
#include "client/ui/lists/EndlessScrollView.h"
#include "client/ui/lists/ListTool.h"

void FriendBlackListCell::OnStart() { OnClick(Bind(this, &FriendBlackListCell::BtnClick), btnDelete); }

void FriendBlackListCell::BtnClick(Ref<Node>) {
    if (mydata) Send<FriendPacket>(FriendPacket::REMOVE_BLACK, mydata->roleId);
}

void FriendBlackListPanel::OnCreate() {
    listening.Add(Opcodes::RESPONSE_FRIEND_IFNO, Bind(this, &FriendBlackListPanel::ShowView));
    objEmpty->Active(false);
}

void FriendBlackListPanel::Init() {
    init = true;
    Send<FriendPacket>(FriendPacket::GET_ALL_DATA);
    ShowView({});
}

void FriendBlackListPanel::Clear() {
    init = false;
    myscroller->Remove();
}

void FriendBlackListPanel::ShowView(Value) {
    if (!init) return;
    Ref<FriendModel> model = Data().friendModel;
    ListTool::Refill(myscroller, [&] {
        for (const std::string& id : *model->blacklist)
            myscroller->AddChild("UI/FriendPanel/FriendBlackListCell", model->GetRoleById(id));
    });
    objEmpty->Active(model->blacklist->IsEmpty());
}
