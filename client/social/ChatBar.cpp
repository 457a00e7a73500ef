/*
 * Shows a chat message in one of two groups, the player's own or another's, and follows its link
 * when touched. BtnClick takes the first case that fits: system messages do nothing more, an
 * invitation leads to AskToJoin, and an equipment message asks the server for its details.
 * AskToJoin goes through its refusals before it opens a question, and JoinTeam sends the request
 * once that is confirmed.
 */
#include "client/social/ChatBar.h"

#include "client/core/constants/ChatDefine.h"
#include "client/core/GameMain.h"
#include "client/core/forms/Tr.h"
#include "client/model/ChatModel.h"
#include "client/model/DataPool.h"
#include "client/model/ZuDuiInfoVo.h"
#include "client/model/ZuDuiModel.h"
#include "client/net/RolePackets.h"
#include "client/net/WarPackets.h"
#include "client/social/ChatBarView.h"
#include "client/social/ChatDescSorter.h"
#include "client/ui/UIManager.h"

namespace {
constexpr const char* systemName = "系统";
constexpr int64_t daySeconds = 86400;
constexpr int maxApplications = 3;
}

void ChatBar::Create(Value message) {
    chatVo = message.As<ChatVo>();
    Show();
}

void ChatBar::Show() {
    bool own = ChatBarView::IsOwn(chatVo);
    groupMe->GetNode()->Active(own);
    groupHe->GetNode()->Active(!own);
    (own ? groupMe : groupHe)->Create(chatVo);
}

void ChatBar::BtnClick(Ref<Node> clicked) {
    EndlessScrollerBar::BtnClick(clicked);
    if (chatVo->roleName == systemName) return;
    if (Ref<List<std::string>> invitation = ChatDescSorter::InvitationOf(chatVo)) {
        if (invitation->Count() == 3) AskToJoin(invitation->At(2));
    } else if (chatVo->msgType == ChatDefine::MSG_TYPE_EQUIP) {
        Ref<GetChatInfoPacket> pkt = New<GetChatInfoPacket>();
        pkt->msgId = chatVo->msgId;
        pkt->msgType = ChatDefine::MSG_TYPE_EQUIP;
        GameMain::Send(pkt);
    }
}

void ChatBar::AskToJoin(std::string teamId) {
    Ref<ZuDuiModel> teams = DataPool::instance->zuDuiModel;
    Ref<UIManager> ui = UIManager::instance;
    int id = 0;
    if (!Number::TryInt(teamId, id)) return;  // players write what they like
    int64_t now = DataPool::instance->GetServerTime();
    // outGroupTime is in milliseconds and the wait lasts a day. Leaving two hours ago gives 86400
    // - 7200 = 79200 seconds, shown as 22 hours, 0 minutes and 0 seconds.
    if (now <= teams->outGroupTime + daySeconds * 1000) {
        int64_t left = teams->outGroupTime / 1000 - now / 1000 + daySeconds;
        std::string text = Tr("dishipi0458");
        text = Text::Replace(text, "^1", std::to_string(left / 3600 % 24));
        text = Text::Replace(text, "^2", std::to_string(left / 60 % 60));
        return ui->CreateTipsPanel(Text::Replace(text, "^3", std::to_string(left % 60)), 0);
    }
    // An id other than -1 means that the player already has a team.
    if (teams->junTuanInfoVo->id != -1) return ui->CreateTipsPanel(Tr("dishiwupi0015"), 0);
    int applications = teams->requestGroupIds->Count();
    if (applications >= maxApplications) return ui->CreateTipsPanel(Tr("dishipi0399"), 0);
    std::string question = Text::Replace(Tr("dishipi0389"), "^1", std::to_string(applications));
    // The parsed id travels with the callback, since JoinTeam reads it as an int; the text goes
    // into the question alone.
    ui->CreateConfirmPanel(Text::Replace(question, "^2", teamId), Bind(this, &ChatBar::JoinTeam), id, nullptr, {});
}

void ChatBar::JoinTeam(Value teamId) {
    Ref<ZuDuiPacket> pkt = New<ZuDuiPacket>();
    pkt->operate = ZuDuiPacket::REQUEST_IN;
    pkt->param = teamId.Get<int>();
    GameMain::Send(pkt);
}
