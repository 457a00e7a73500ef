/*
 * Shows a message in the chat list as the player's own or another's, and acts on touches of the
 * row and of its menu button, which both arrive in BtnClick. AskToJoin checks the id, the waiting
 * time and the current team before TeamRules puts the question to the player, and JoinTeam sends
 * the application.
 */
#include "client/social/chat/ChatBar.h"

#include "client/core/constants/ChatDefine.h"
#include "client/model/ChatModel.h"
#include "client/model/DataPool.h"
#include "client/model/ZuDuiModel.h"
#include "client/net/RolePackets.h"
#include "client/net/WarPackets.h"
#include "client/prelude.h"
#include "client/social/chat/ChatBarView.h"
#include "client/social/chat/ChatDescSorter.h"
#include "client/social/chat/ChatSubListPanel.h"
#include "client/team/TeamRules.h"

namespace {
constexpr const char* systemName = "系统";
}

void ChatBar::OnStart() { OnClick(Bind(this, &ChatBar::BtnClick), GetNode(), btnList); }

void ChatBar::Create(Value message) {
    chatVo = message.As<ChatVo>();
    Show();
}

void ChatBar::Show() {
    bool own = ChatBarView::IsOwn(chatVo);
    // Own and system messages have no other player to open the menu for.
    btnList->Active(!own && chatVo->roleName != systemName);
    groupMe->GetNode()->Active(own);
    groupHe->GetNode()->Active(!own);
    (own ? groupMe : groupHe)->Create(chatVo);
}

void ChatBar::BtnClick(Ref<Node> clicked) {
    EndlessScrollerBar::BtnClick(clicked);
    if (chatVo->roleName == systemName) return;
    // The menu button is tested before the content, so it opens the menu on an invitation too.
    if (clicked == btnList) {
        Vector3 head = btnList->WorldPosition();
        if (Ref<ChatSubListPanel> menu = Panels().Open<ChatSubListPanel>())
            menu->Create(chatVo, head.x, head.y, head.z);
    } else if (Ref<List<std::string>> invitation = ChatDescSorter::InvitationOf(chatVo)) {
        if (invitation->Count() == 3) AskToJoin(invitation->At(2));
    } else if (chatVo->msgType == ChatDefine::MSG_TYPE_EQUIP) {
        Send<GetChatInfoPacket>(chatVo->msgId, ChatDefine::MSG_TYPE_EQUIP);
    }
}

void ChatBar::AskToJoin(std::string teamId) {
    Ref<ZuDuiModel> teams = Data().zuDuiModel;
    int id = 0;
    if (!Number::TryInt(teamId, id)) return;  // players write what they like
    if (TeamRules::MustWait(teams->outGroupTime)) return Tip(TeamRules::WaitText("dishipi0458", teams->outGroupTime));
    if (TeamRules::InTeam()) return Tip(Tr("dishiwupi0015"));
    // JoinTeam gets the parsed id and not the text, because it reads an int.
    TeamRules::AskToApply("dishipi0389", teamId, Bind(this, &ChatBar::JoinTeam), id);
}

void ChatBar::JoinTeam(Value teamId) { Send<ZuDuiPacket>(ZuDuiPacket::REQUEST_IN, teamId.Get<int>()); }
