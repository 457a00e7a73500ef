/*
 * Runs the menu for one chat message's sender. Create keeps the message and the place, OnStart
 * uses that place to lay the menu out, and BtnClick sends each button to its action by node name.
 * Most actions send a packet or open another panel and then close the menu; visiting a home waits
 * for the server's answer instead.
 */
#include "client/social/chat/ChatSubListPanel.h"

#include "client/core/constants/ChatDefine.h"
#include "client/home/JiaYuanPanel.h"
#include "client/home/street/HomeVisit.h"
#include "client/model/ChatModel.h"
#include "client/model/ChengHaoModel.h"
#include "client/model/DataPool.h"
#include "client/model/FriendModel.h"
#include "client/model/RoleVo.h"
#include "client/model/UIDataModel.h"
#include "client/net/HomePackets.h"
#include "client/net/Opcodes.h"
#include "client/net/RolePackets.h"
#include "client/prelude.h"
#include "client/social/chat/ChatPanel.h"
#include "client/social/friends/FriendBattlePanel.h"
#include "client/ui/PanelId.h"

namespace {
constexpr int WardenTitle = 100045;
constexpr int Mute = 1, Unmute = 2;
constexpr int VisitByName = 12;
constexpr int VisitedHome = 1;
constexpr int ButtonStep = 64;
}

// Only stores its arguments; OnStart reads the place once, so this has to be called before the
// panel starts.
void ChatSubListPanel::Create(Ref<ChatVo> message, float x, float y, float z) {
    chatVo = message;
    pos = {x, y, z};
}

void ChatSubListPanel::OnStart() {
    OnClick(Bind(this, &ChatSubListPanel::BtnClick), btnChaKan, btnAdd, btnChat, btnJiaYuan, btnPingBi, btnJingYan,
            btnJieJin);
    bool warden = Data().chenghaoModel->nowUseId == WardenTitle || Data().roleVo->gm > 0;
    btnJingYan->Active(warden);
    btnJieJin->Active(warden);
    // Two hidden buttons of 64 each take 128 off the background. This comes before the placing
    // below, which reads the height.
    if (!warden) bg->Height(bg->Height() - 2 * ButtonStep);
    group->WorldPosition(pos);
    Vector3 place = group->Position();
    // The menu hangs down from its y, so y must be at least the anchor's y plus the height. With
    // the anchor at -200 and a height of 300, a click at 40 is raised to 100.
    place.y = std::max(place.y, anchorTs->Position().y + static_cast<float>(bg->Height()));
    group->Position(place);
}

// The order of the tests matters. Blocking comes before the test of serverId, so it also works on
// senders with a server id, while the actions further down are refused for them. Muting is refused
// during a battle, but lifting a mute is not.
void ChatSubListPanel::BtnClick(Ref<Node> clicked) {
    const std::string& name = clicked->Name();
    if (name == "btnPingBi")
        return Confirm(Tr("diqipi0088", Literal(chatVo->roleName)), Bind(this, &ChatSubListPanel::OnPingBiConfirm));
    if (name == "btnJingYan" && Data().inFuBenBattle) return Tip(Tr("dishiwupi0018"));
    if (chatVo->serverId != 0) return Tip(Tr("dishisipi0012"));

    if (name == "btnChaKan") LookAt();
    else if (name == "btnAdd") AddFriend();
    else if (name == "btnJiaYuan") VisitHome();
    else if (name == "btnJingYan") Moderate(Mute, "dishiwupi0019");
    else if (name == "btnJieJin") Moderate(Unmute, "dishiwupi0020");
    else if (name == "btnChat") {
        ChatPanel::TurnAllTo(ChatDefine::PRIVATE, chatVo->roleName);
        Close();
    }
}

// The card needs no more than name and role id, so a fresh FriendVo stands in for a record from
// the friend list. Open may give nothing, and the menu closes either way.
void ChatSubListPanel::LookAt() {
    Ref<FriendVo> sender = New<FriendVo>();
    sender->name = chatVo->roleName;
    sender->roleId = chatVo->roleId;
    if (Ref<FriendBattlePanel> card = Panels().Open<FriendBattlePanel>()) card->Create(sender);
    Close();
}

// Both refusals, a full list and somebody who is already a friend, leave the menu open; it closes
// only once the request is sent.
void ChatSubListPanel::AddFriend() {
    Ref<FriendModel> model = Data().friendModel;
    if (model->friends->Count() >= model->maxFriend) return Tip(Tr("diwupi0036"));
    if (model->friends->Contains(chatVo->roleId)) return Tip(Tr("diqipi0089"));
    Send<FriendPacket>(FriendPacket::ADD_FRIEND, chatVo->roleId);
    Close();
}

// The menu stays open here, because its own listener has to catch the answer.
void ChatSubListPanel::VisitHome() {
    Ref<JiaYuanPacket> visit = New<JiaYuanPacket>();
    visit->operate = VisitByName;
    visit->cwName = chatVo->roleName;
    GameMain::Send(visit);
    listening.Add(Opcodes::RESPONSE_JIAYUAN, Bind(this, &ChatSubListPanel::ShowJiaYuan));
}

void ChatSubListPanel::ShowJiaYuan(Value message) {
    // A home message that does not answer a visit is passed over and the listener stays. The right
    // one removes it, so later home messages do not open the panel again from here.
    if (!HomeVisit::IsAnswer(message)) return;
    listening.RemoveAll();
    if (Ref<JiaYuanPanel> home = Panels().Open<JiaYuanPanel>(PANEL_ID::JiaYuanPanel1)) home->Create(VisitedHome);
}

void ChatSubListPanel::Moderate(int operate, std::string tipKey) {
    Send<JingYanPacket>(chatVo->roleId, operate);
    Close();
    Tip(Tr(tipKey, Literal(chatVo->roleName)));
}

// A sender with a server id is blocked through uiData under a joined key, such as "7#Bob" for
// server 7; the others are blocked by the server, by role id.
void ChatSubListPanel::OnPingBiConfirm(Value) {
    Tip(Tr("diqipi0090"));
    if (chatVo->serverId != 0) return Data().uiData->Block(Number::ToText(chatVo->serverId) + "#" + chatVo->roleName);
    Send<FriendPacket>(FriendPacket::ADD_BLACK, chatVo->roleId);
    Close();
}

void ChatSubListPanel::Close() { Panels().Destroy(PANEL_ID::ChatSubListPanel); }
