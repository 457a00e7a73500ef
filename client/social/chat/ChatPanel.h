#pragma once

#include "client/core/ListeningComponent.h"
#include "engine/reflect/State.h"

class InputField;
class ChatChannelChoosePanel;
class ChatDescSorter;
class ChatVo;
class EndlessScrollBarVo;
class EndlessScrollView;

/// The chat box that several screens carry: the messages of one channel, and a line to write in. All boxes turn to the
/// channel that the player chooses in one.
class TEMPLATE("UI/ChatPanel/ChatPanel") ChatPanel : public ListeningComponent {
public:
    LIVES_WITH(Run) static int nowChatType;             // the channel of the last change in any box
    LIVES_WITH(Player) static std::string nowChatRole;  // the partner of the last change to the private channel
    LIVES_WITH(Player) static int lastReadPrivateMsg;   // the private channel's `chatSum` when the player saw it last
    LIVES_WITH(Run) static float LastSpeakTime;         // of the last message sent from any chat box

    CHILD Ref<EndlessScrollView> myScroller;
    CHILD Ref<Node> btnChannel;
    CHILD Ref<Node> btnSend;
    CHILD_OR_NONE Ref<Node> btnBiaoQing;
    CHILD Ref<InputField> txtMsg;
    CHILD Ref<Node> groupTip;  // messages came while the player read older ones
    CHILD Ref<Label> carNum;
    CHILD Ref<Label> txtChannel;
    CHILD Ref<Node> chatInputGroup;
    CHILD Ref<Node> imgChannelBg;  // a private message is unread
    CHILD Ref<ChatChannelChoosePanel> chatChannel;
    CHILD_OR_NONE Ref<Node> topPoint;
    CHILD_OR_NONE Ref<Node> btmPoint;
    CHILD_OR_NONE Ref<Widget> fitBg;
    CHILD_OR_NONE Ref<Node> txtQuiet;      // for the time without messages
    CHILD Ref<ChatDescSorter> tempSorter;  // hidden: it only measures
    RefList<ChatVo> items = NewList();
    int unreadNum = 0;
    int channelType = 1;   // the channel that this box shows
    std::string chatRole;  // gets the private messages
    bool ifInitChat = false;
    bool ifScrollUp = false;
    // The reading position before the last refill, and the height of the rows that it dropped.
    int lastIndex = 0;
    Vector2 lastOffset;
    int topHeight = 0;
    int changeChannel = -1;
    std::string changeRoleName;

    /// The box begins with this channel, which is not stored as the player's choice.
    void ChangeChannelBeforeStart(int channel, std::string roleName);
    void channelChange(int channel, std::string roleName);
    /// Turns every chat box to a channel. The partner is empty but for a private talk.
    static void TurnAllTo(int channel, std::string partner);
    /// Gets the list [channel, partner].
    void FriendChat(Value choice);
    /// The server's messages of one frame share one refill, and a hidden box waits until it is shown.
    void ShowView(Value message);
    Ref<EndlessScrollBarVo> AddScrollBar(Ref<ChatVo> message);
    void OnScrollerMoveToEnd();
    void UpdateChatMsg(Value);
    void AddBiaoQing(Value emoji);
    void BiaoQingClose();
    void BtnClick(Ref<Node> clicked);
    /// The seconds until the player may speak again; 0 or less when he may.
    static float CoolDownLeft();

    void OnStart() override;
    void OnLateFrame() override;
    void OnDestroy() override;

private:
    void Refill();
    void ShowNewest();
    void Speak();
    void LayOut(std::string text);
    void InputChanged();
    void LeaveTeamChannel(Value);

    int seenSum = 0;        // the channel's `chatSum` as this box saw it; `lastChatSum` is shared by all boxes
    bool stale = false;     // the list lacks messages
    bool ownSpoke = false;  // one of them is the player's
};
