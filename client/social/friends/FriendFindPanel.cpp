/*
 * Offers players to befriend, either the server's recommendations or the result of a name search,
 * in one scroller. Init and the buttons send requests, and the answers arrive as events that
 * ShowView and FindInfo turn into rows. Both ignore answers while the page is not current. The
 * refresh button starts a countdown that OnFrame shows and ends.
 */
#include "client/social/friends/FriendFindPanel.h"

#include "client/model/DataPool.h"
#include "client/model/FriendModel.h"
#include "client/net/Opcodes.h"
#include "client/net/RolePackets.h"
#include "client/prelude.h"
#include "client/ui/WidgetTool.h"
#include "client/ui/lists/EndlessScrollView.h"
#include "engine/ui/InputField.h"
#include "engine/ui/TouchArea.h"

namespace {
constexpr int MostRecommended = 6;
constexpr float CoolDownSeconds = 10;
constexpr const char* Row = "UI/FriendPanel/FriendFindCell";
}

void FriendFindCell::OnStart() { OnClick(Bind(this, &FriendFindCell::BtnClick), btnSend); }

void FriendFindCell::Show(Value) {
    BaseFriendBar::Show({});
    // Each draw brings back the button that BtnClick hid, unless the row has no record. BtnClick
    // relies on this when it reads mydata.
    btnSend->Active(static_cast<bool>(mydata));
}

void FriendFindCell::BtnClick(Ref<Node>) {
    if (!HasRoomForFriend()) return;
    Send<FriendPacket>(FriendPacket::ADD_FRIEND, mydata->roleId);
    btnSend->Active(false);
}

void FriendFindPanel::SuperAwake() {
    listening.Add(Opcodes::RESPONSE_FRIEND_TUIJIAN_IFNO, Bind(this, &FriendFindPanel::ShowView));
    listening.Add(Opcodes::RESPONSE_FRIEND_FIND_IFNO, Bind(this, &FriendFindPanel::FindInfo));
    listening.Add(Opcodes::RESPONSE_STARTPACKET_END, Bind(this, &FriendFindPanel::OnRelink));
    txtRoleName->SetValue(Tr("haoyou0002"));
    OnClick(Bind(this, &FriendFindPanel::BtnClick), btnFind, btnFlesh->GetNode());
    box = btnFlesh->GetNode()->Get<TouchArea>();
    CoolDown(false);
}

void FriendFindPanel::Init() {
    init = true;
    Send<FriendPacket>(FriendPacket::TUIJIAN_DATA);
}

void FriendFindPanel::OnRelink(Value) {
    // Asks again only if the page is still bare, so a reconnect does not replace rows already
    // shown.
    if (init && myScroller->datas->IsEmpty()) Init();
}

void FriendFindPanel::Clear() {
    init = false;
    myScroller->Remove();
}

void FriendFindPanel::ShowView(Value) {
    if (!init) return;
    Ref<FriendModel> model = Data().friendModel;
    myScroller->Remove();
    for (int i = 0; i < std::min(model->tuijians->Count(), MostRecommended); ++i)
        myScroller->AddChild(Row, model->GetTuiJianRoleById(model->tuijians->At(i)));
    myScroller->Init();
}

void FriendFindPanel::FindInfo(Value) {
    if (!init) return;
    myScroller->Remove();
    myScroller->AddChild(Row, Data().friendModel->roleInfo);
    myScroller->Init();
}

void FriendFindPanel::BtnClick(Ref<Node> clicked) {
    if (clicked->Name() == "btnFind") {
        if (!txtRoleName->GetValue().empty()) Send<FriendPacket>(FriendPacket::FIND_FRINED, txtRoleName->GetValue());
    } else if (clicked->Name() == "btnFlesh") {
        Send<FriendPacket>(FriendPacket::TUIJIAN_DATA);
        // Stores the end of the wait, not its length: a click at 100 stores 110, and at 104
        // OnFrame shows 6.
        Data().lastFriendFindTime = static_cast<float>(Clock::RealTime()) + CoolDownSeconds;
        CoolDown(true);
    }
}

void FriendFindPanel::OnFrame() {
    if (!ifFrame) return;
    int left = Number::ToInt(Data().lastFriendFindTime - static_cast<float>(Clock::RealTime()));
    txtTime->SetText(Number::ToText(left));
    if (left <= 0) CoolDown(false);
}

// Keeps the countdown, the touch area, the button's look and the time label in step, so change
// them together through here.
void FriendFindPanel::CoolDown(bool running) {
    ifFrame = running;
    box->Enabled(!running);
    WidgetTool::Light(btnFlesh, !running);
    txtTime->GetNode()->Active(running);
}
