/*
 * Runs a chat box: it shows one channel's messages, turns to other channels and sends what the
 * player writes. Chat responses reach ShowView, which reads the model and marks the list stale;
 * OnLateFrame then rebuilds it through Refill. A change of channel goes through channelChange and
 * refills at once. Boxes share the static channel, partner and time of the last message, and the
 * draft in `uiData`, so they stay in step. Speak checks a draft, sends it and clears it.
 */
#include "client/social/chat/ChatPanel.h"

#include "client/config/StaticBiaoQingPool.h"
#include "client/core/constants/ChatDefine.h"
#include "client/core/constants/GameEventTypeDefine.h"
#include "client/model/BiaoQingModel.h"
#include "client/model/ChatModel.h"
#include "client/model/DataPool.h"
#include "client/model/RoleVo.h"
#include "client/model/UIDataModel.h"
#include "client/net/Opcodes.h"
#include "client/net/RolePackets.h"
#include "client/prelude.h"
#include "client/social/chat/BiaoQingPanel.h"
#include "client/social/chat/ChatBarView.h"
#include "client/social/chat/ChatChannelChoosePanel.h"
#include "client/social/chat/ChatDescSorter.h"
#include "client/social/chat/ChatRules.h"
#include "client/stage/StageRules.h"
#include "client/team/TeamRules.h"
#include "client/ui/PanelId.h"
#include "client/ui/Shortcuts.h"
#include "client/ui/lists/EndlessScrollBarVo.h"
#include "client/ui/lists/EndlessScrollView.h"
#include "engine/ui/InputField.h"
#include "engine/ui/ScrollView.h"

#include <cmath>

namespace {
constexpr float CoolDownSeconds = 10;
constexpr float HighestWithNewEmoji = 110;
constexpr int ShortName = 3;

// By `ChatVo::barType` from 1 on; the last takes all that is higher.
constexpr float RowTextHeights[] = {25, 49, 86};
constexpr const char* RowTemplates[] = {"UI/ChatPanel/ChatBar", "UI/ChatPanel/ChatBar1", "UI/ChatPanel/ChatBar2",
                                        "UI/ChatPanel/ChatBar3"};

/// Who wrote to the player last; empty when nobody did.
std::string NewestPartner() {
    RefList<ChatVo> talk = Data().chatModel->GetChannel(ChatDefine::PRIVATE)->list;
    // The list holds both sides of the talks, so the player's own messages are passed over.
    for (int i = talk->Count() - 1; i >= 0; --i)
        if (talk->At(i)->roleName != Data().roleVo->roleName) return talk->At(i)->roleName;
    return "";
}
}

int ChatPanel::nowChatType = ChatDefine::WORLD;
std::string ChatPanel::nowChatRole;
// The private channel's `chatSum` when a box last showed that channel.
int ChatPanel::lastReadPrivateMsg = 0;
// Shared by the boxes, so changing to another one does not shorten the wait.
float ChatPanel::LastSpeakTime = 0;

void ChatPanel::OnStart() {
    OnClick(Bind(this, &ChatPanel::BtnClick), btnChannel, btnSend, groupTip);
    // Some templates have no emote button.
    if (btnBiaoQing) OnClick(Bind(this, &ChatPanel::BtnClick), btnBiaoQing);
    listening.Add(Opcodes::RESPONSE_CHAT, Bind(this, &ChatPanel::ShowView));
    listening.Add(GameEventTypeDefine::FRIEND_CHAT, Bind(this, &ChatPanel::FriendChat));
    listening.Add(Opcodes::RESPONSE_GROUP_INFO, Bind(this, &ChatPanel::LeaveTeamChannel));
    Send<FriendPacket>(FriendPacket::GET_ALL_DATA);
    txtMsg->onChange = Bind(this, &ChatPanel::InputChanged);
    myScroller->moveEndCallBack = Bind(this, &ChatPanel::OnScrollerMoveToEnd);
    // A private talk that another box began goes on with the same partner.
    int channel = ChatRules::StoredChannel();
    // The partner belongs to the channel in `nowChatType`, so the name is dropped when the stored
    // channel is a different one.
    FriendChat(New<List<Value>>(std::initializer_list<Value>{channel, channel == nowChatType ? nowChatRole : ""}));
    // A choice made through ChangeChannelBeforeStart comes last and so wins over the stored
    // channel; -1 means none was made.
    if (changeChannel != -1) channelChange(changeChannel, changeRoleName);
}

void ChatPanel::OnDestroy() {
    ListeningComponent::OnDestroy();
    // The UI manager may be gone already when the application shuts down.
    if (UIManager::instance) Panels().Destroy(PANEL_ID::BiaoQingPanel);
}

// ---- channels

void ChatPanel::ChangeChannelBeforeStart(int channel, std::string roleName) {
    changeChannel = channel;
    changeRoleName = roleName;
}

void ChatPanel::TurnAllTo(int channel, std::string partner) {
    // Also for a box that has yet to start.
    nowChatType = channel;
    nowChatRole = partner;
    ChatRules::StoreChannel(channel);
    // Boxes that are listening answer in FriendChat, which expects this pair of channel and
    // partner.
    Events().CallEvent(GameEventTypeDefine::FRIEND_CHAT,
                       New<List<Value>>(std::initializer_list<Value>{channel, partner}));
}

/// Nobody hears what is said to a team that the player is no longer in.
void ChatPanel::LeaveTeamChannel(Value) {
    if (channelType == ChatDefine::GROUP_CHANEL && !TeamRules::InTeam()) TurnAllTo(ChatRules::StoredChannel(), "");
}

void ChatPanel::FriendChat(Value choice) {
    Ref<List<Value>> pair = choice.As<List<Value>>();
    channelChange(pair->At(0).Get<int>(), pair->At(1).Get<std::string>());
    ChatRules::StoreChannel(channelType);
}

void ChatPanel::channelChange(int channel, std::string roleName) {
    nowChatRole = roleName;
    nowChatType = channelType = channel;
    std::string caption = ChatRules::ChannelName(channel);
    if (channel == ChatDefine::PRIVATE) {
        // Without a given name the talk goes on with whoever wrote last. If nobody did, `chatRole`
        // stays empty and Speak refuses to send.
        chatRole = roleName.empty() ? NewestPartner() : roleName;
        if (!chatRole.empty())
            caption = Text::Length(chatRole) > ShortName ? Text::Sub(chatRole, 0, ShortName) + ".." : chatRole;
    }
    txtChannel->SetText(caption);
    // The letters of a caption of one or two characters are spread. A shortened name such as
    // "Ale.." has five and is set normally.
    txtChannel->Spacing({Text::Length(caption) < ShortName ? 10.0f : 0.0f, 0});
    // Clearing these before ShowView makes the refill jump to the newest message instead of
    // keeping the old position.
    unreadNum = 0;
    ifScrollUp = false;
    ShowView({});
}

// ---- the list

void ChatPanel::ShowView(Value message) {
    Ref<ChatModel> model = Data().chatModel;
    Ref<ChatVo> newest = model->nowChat;
    // Calls from within this class pass an empty value; a chat response carries Json. The
    // difference decides whether a message is counted and whether the refill waits.
    bool fromServer = static_cast<bool>(message.As<Json>());
    if (newest && newest->chanel == ChatDefine::PRIVATE) imgChannelBg->Active(ChatRules::HasUnreadPrivate());
    // A response for another channel changes no more than the private mark above.
    if (fromServer && (!newest || newest->chanel != channelType)) return;

    Ref<ChatChannelVo> channel = model->GetChannel(channelType);
    if (channel) {
        // The same list with the same sum: the model refused the message. After a relink it is another list.
        if (fromServer && items == channel->list && seenSum == channel->chatSum) return;
        if (fromServer && channel->enable) ++unreadNum;
        seenSum = channel->lastChatSum = channel->chatSum;
    }
    // An unknown or disabled channel gets an empty list of its own, so the messages of the
    // previous one disappear.
    items = channel && channel->enable ? channel->list : New<List<Ref<ChatVo>>>();
    if (channelType == ChatDefine::PRIVATE) {
        // Showing the private channel counts as reading it, so the mark goes out and the sum is
        // noted.
        imgChannelBg->Active(false);
        lastReadPrivateMsg = channel->chatSum;
    }
    stale = true;
    // Responses leave the refill to the late frame, so several in one frame cost one rebuild.
    // `ownSpoke` gathers over them, since an own message among them should bring the list to its
    // end.
    if (fromServer) ownSpoke |= ChatBarView::IsOwn(newest);
    else Refill();
}

void ChatPanel::OnLateFrame() {
    // The text may have been written, or sent, in another box.
    if (txtMsg->GetValue() != Data().uiData->chatMsg) txtMsg->SetValue(Data().uiData->chatMsg);
    // Dragging to the end turns following on again; dragging away from it makes later refills keep
    // the place.
    if (myScroller->scrollView->Dragging()) ifScrollUp = !myScroller->CheckEnd();
    if (stale) Refill();
}

void ChatPanel::Refill() {
    // The place is kept only for a player who has scrolled up, is not at the end and has not just
    // spoken. This must be settled before the flags are reset and the rows removed.
    bool reading = ifInitChat && ifScrollUp && !ownSpoke && !myScroller->CheckEnd();
    stale = ownSpoke = false;
    ifInitChat = true;
    lastOffset = myScroller->panel->ClipOffset();
    lastIndex = myScroller->TopIndex();
    topHeight = 0;
    for (const Ref<EndlessScrollBarVo>& entry : *myScroller->datas) {
        // Rows before the list's present first message have been dropped from it, and their
        // heights are added up. Two such rows of 40 and 60 give 100.
        if (items->IsEmpty() || entry->data.As<ChatVo>() == items->First()) break;
        topHeight += entry->widget->Height();
    }

    myScroller->Remove();
    for (const Ref<ChatVo>& message : *items) AddScrollBar(message);
    if (txtQuiet) txtQuiet->Active(items->IsEmpty());
    chatInputGroup->Active(true);
    if (!reading) return ShowNewest();
    // The offset is moved by the height of the dropped rows, so the message being read stays where
    // it was.
    myScroller->MoveToOffset(lastOffset + Vector2{0, static_cast<float>(topHeight)});
    carNum->SetText(Number::ToText(unreadNum));
    groupTip->Active(unreadNum != 0);
}

void ChatPanel::ShowNewest() {
    myScroller->MoveToEnd();
    groupTip->Active(false);
    unreadNum = 0;
}

Ref<EndlessScrollBarVo> ChatPanel::AddScrollBar(Ref<ChatVo> message) {
    // -1 stands for not yet measured. The result is kept in the message, so later refills need no
    // new layout.
    if (message->barType == -1) {
        tempSorter->AddLabels(message);
        float height = tempSorter->GetSize().y;
        message->barType = 1;
        // A text 60 high exceeds 25 and 49, which gives type 3 and the template ChatBar2. One of
        // exactly 49 stays at type 2.
        for (float limit : RowTextHeights) message->barType += height > limit;
    }
    // Types outside 1 to 4 fall back to the last template.
    bool known = message->barType >= 1 && message->barType <= std::ssize(RowTemplates);
    return myScroller->AddChild(RowTemplates[(known ? message->barType : std::ssize(RowTemplates)) - 1], message);
}

void ChatPanel::OnScrollerMoveToEnd() {
    ifScrollUp = !myScroller->CheckEnd();
    // The unread counter is cleared once the end has truly been reached.
    if (ifScrollUp) return;
    groupTip->Active(false);
    unreadNum = 0;
}

// ---- writing

void ChatPanel::InputChanged() { UpdateChatMsg({}); }

void ChatPanel::UpdateChatMsg(Value) { Data().uiData->chatMsg = txtMsg->GetValue(); }

// Leaves the pieces of a draft in `tempSorter`, for GetSize and Except to work on. It is the
// sorter that measures the rows, so draft and row are judged alike.
void ChatPanel::LayOut(std::string text) {
    Ref<ChatVo> draft = New<ChatVo>();
    draft->chanel = ChatDefine::WORLD;
    draft->msg = text;
    tempSorter->AddLabels(draft);
}

void ChatPanel::AddBiaoQing(Value emoji) {
    std::string text = txtMsg->GetValue() + emoji.As<StaticBiaoQingVo>()->chatString;
    LayOut(text);
    // Picking an emote stops at a height of 110, below the 160 that Speak accepts. A refused emote
    // leaves the input unchanged.
    if (tempSorter->GetSize().y > HighestWithNewEmoji) return Tip(Tr("dishiwupi0016"));
    txtMsg->SetValue(text);
}

void ChatPanel::BiaoQingClose() {}

// After a message at 100, a call at 104.5 gives 5.5, which the tip rounds up to 6. Zero or less
// means the player may speak.
float ChatPanel::CoolDownLeft() { return LastSpeakTime + CoolDownSeconds - Clock::Time(); }

void ChatPanel::Speak() {
    bool testing = GameMain::instance->platId == PlatDefine::Plat_Test;
    float left = CoolDownLeft();
    if (left > 0 && !testing) return Tip(Tr("diwupi0102", Number::ToInt(std::ceil(left))));
    // Masking comes before the layout, so both the measured and the sent text are the masked one.
    // The test platform skips it, as it does the wait.
    LayOut(testing ? txtMsg->GetValue() : ChatRules::Masked(txtMsg->GetValue()));
    // Must come before GetSize and the test for an empty text: a message made up of locked emotes
    // alone is refused as empty.
    std::string text = tempSorter->Except(Data().biaoQingModel->jieSuoList);
    if (tempSorter->GetSize().y > ChatBarView::HighestText) return Tip(Tr("dishiwupi0016"));
    if (ChatRules::IsTooLong(text)) return Tip(Tr("dishipi0004"));
    if (text.empty()) return Tip(Tr("diwupi0104"));
    bool inPrivate = channelType == ChatDefine::PRIVATE;
    if (inPrivate && chatRole.empty()) return Tip(Tr("diwupi0103"));
    // This channel can be shown but not written to.
    if (channelType == ChatDefine::GROUPYQ_CHANEL) return Tip(Tr("dishipi0003"));
    Send<ChatPacket>(channelType, text, inPrivate ? chatRole : "");
    // Reached after sending alone. The refusals above return earlier, so they keep the draft and
    // start no new wait.
    txtMsg->SetValue("");
    LastSpeakTime = Clock::Time();
}

/// From "btnFriend" on, these are controls that a host's template may route here.
void ChatPanel::BtnClick(Ref<Node> clicked) {
    const std::string& name = clicked->Name();
    if (name == "btnChannel") {
        // The same button opens and closes the chooser.
        if (chatChannel->open) chatChannel->Hide({});
        else chatChannel->Create(channelType);
    } else if (name == "btnSend") {
        Speak();
    } else if (name == "btnBiaoQing") {
        // The picker gives each chosen emote back through AddBiaoQing, which appends it to the
        // draft if it still fits.
        if (Ref<BiaoQingPanel> picker = Panels().Open<BiaoQingPanel>())
            picker->Create(Bind(this, &ChatPanel::AddBiaoQing), Bind(this, &ChatPanel::BiaoQingClose),
                           clicked->WorldPosition());
    } else if (name == "groupTip") {
        ShowNewest();
    } else if (name == "btnFriend") {
        Panels().Create(PANEL_ID::FriendPanel);
    } else if (name == "btnTanSuo") {
        Panels().Create(PANEL_ID::TanSuoPanel);
    } else if (name == "btnBeiBao") {
        Panels().Create(PANEL_ID::PackagePanel);
    } else if (name == "btnPaiHang") {
        Shortcuts::OpenRanking(RankPacket::MainRoleZhanLi);
    } else if (name == "imgLianZhiHui") {
        Tip(StageRules::LockedText(StageRules::QuickBattleStage));
    }
}
