/*
 * Shows one choice of the channel chooser, a pair of channel and partner, and on a click turns the
 * chat boxes to it. The click ends by destroying the chooser and raising ChatChannelClose, on
 * which a listening chooser slides shut.
 */
#include "client/social/chat/ChatChannelBar.h"

#include "client/core/constants/ChatDefine.h"
#include "client/core/constants/GameEventTypeDefine.h"
#include "client/model/ChatModel.h"
#include "client/model/DataPool.h"
#include "client/prelude.h"
#include "client/social/chat/ChatPanel.h"
#include "client/social/chat/ChatRules.h"
#include "client/stage/StageRules.h"
#include "client/ui/PanelId.h"

namespace {
constexpr Color WroteLast = Color::Bytes(123, 224, 138);
}

void ChatChannelBar::Create(Value choice) {
    Ref<List<Value>> pair = choice.As<List<Value>>();
    chatType = pair->At(0).Get<int>();
    roleName = pair->At(1).Get<std::string>();
    Show();
}

void ChatChannelBar::Show() {
    RefList<ChatVo> talk = Data().chatModel->GetChannel(ChatDefine::PRIVATE)->list;
    bool partner = chatType == ChatDefine::PRIVATE && !roleName.empty();
    txtName->SetText(partner ? roleName : ChatRules::ChannelName(chatType));
    // The green tint marks the partner whose name stands on the newest private message. Last()
    // needs an entry, so the empty list is ruled out first.
    imgBg->Tint(partner && !talk->IsEmpty() && talk->Last()->roleName == roleName ? WroteLast : Color::White());
    tip->Active(chatType == ChatDefine::PRIVATE && !partner && ChatRules::HasUnreadPrivate());
}

void ChatChannelBar::BtnClick(Ref<Node> clicked) {
    EndlessScrollerBar::BtnClick(clicked);
    // A locked channel ends the click here: the boxes keep their channel and the chooser stays.
    if (ChatRules::IsLocked(chatType)) return Tip(StageRules::GateText(StageRules::GateOf(PANEL_ID::ZuDuiZhanPanel)));
    ChatPanel::TurnAllTo(chatType, roleName);
    Panels().Destroy(PANEL_ID::ChatChannelChoosePanel);
    Events().CallEvent(GameEventTypeDefine::ChatChannelClose, roleName);
}
