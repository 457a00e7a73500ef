#pragma once

#include "engine/engine.h"

class ChatChannelChoosePanel;
class ChatDescSorter;
class ChatVo;
class EndlessScrollView;
class EndlessScrollerBar;
class InputField;
class StaticBiaoQingVo;

/// The chat box that several screens carry. All of them show the same channel.
class ChatPanel : public Component {
public:
    static int nowChatType;          // the channel that is shown
    static std::string nowChatRole;  // the partner of the last change to the private channel
    static int lastReadPrivateMsg;   // the private channel's `chatSum` when the player saw it last
    static float LastSpeakTime;      // of the last message sent from any chat box

    CHILD Ref<EndlessScrollView> myScroller;
    CHILD Ref<Node> btnChannel;
    CHILD Ref<Node> btnSend;
    CHILD_OR_NONE Ref<Node> btnBiaoQing;
    CHILD Ref<InputField> txtMsg;
    CHILD Ref<Node> groupTip; // messages came while the player reads older ones
    CHILD Ref<Label> carNum;  // so many
    CHILD Ref<Label> txtChannel;
    CHILD Ref<Node> chatInputGroup;
    CHILD Ref<Node> imgChannelBg; // there is an unread private message
    CHILD Ref<ChatChannelChoosePanel> chatChannel;
    CHILD_OR_NONE Ref<Node> topPoint;
    CHILD_OR_NONE Ref<Node> btmPoint;
    CHILD_OR_NONE Ref<Widget> fitBg;
    CHILD Ref<ChatDescSorter> tempSorter; // hidden; it measures texts

    Ref<List<Ref<ChatVo>>> items;
    int unreadNum = 0;
    std::string chatRole; // whom private messages go to
    bool ifInitChat = false;
    bool ifScrollUp = false;
    // What keeps the reading position when the list is built anew.
    int lastIndex = 0;
    Vector2 lastOffset;
    int topHeight = 0;
    // The channel that the screen wants at the start.
    int changeChannel = -1;
    std::string changeRoleName;

    void OnStart() override;
    void OnDestroy() override;
    void ChangeChannelBeforeStart(int channel, std::string roleName);
    void channelChange(int channel, std::string roleName);
    void FriendChat(Value param);
    void ShowView(Value message);
    void OnScrollerMoveToEnd();
    void UpdateChatMsg(Value param);
    void AddBiaoQing(Ref<StaticBiaoQingVo> emoji);
    void BiaoQingClose();
    void BtnClick(Ref<Node> clicked);
    Ref<EndlessScrollerBar> AddScrollBar(Ref<ChatVo> chat);
};
