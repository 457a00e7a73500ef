#pragma once

#include "client/ui/BasePanel.h"

class ChatVo;

/// What can be done with the sender of a chat message.
class PANEL(ChatSubListPanel, "UI/ChatPanel/ChatSubListPanel") ChatSubListPanel : public BasePanel {
public:
    CHILD Ref<Node> btnChaKan;
    CHILD Ref<Node> btnAdd;
    CHILD Ref<Node> btnChat;
    CHILD Ref<Node> btnJiaYuan;
    CHILD Ref<Node> btnPingBi;
    CHILD Ref<Node> btnJingYan;
    CHILD Ref<Node> btnJieJin;
    CHILD Ref<Node> group;
    CHILD Ref<Node> anchorTs;  // the menu stays above it
    CHILD Ref<Widget> bg;
    Vector3 pos;
    Ref<ChatVo> chatVo;

    /// The menu hangs from that place of the world.
    void Create(Ref<ChatVo> message, float x, float y, float z);
    void BtnClick(Ref<Node> clicked);
    void OnPingBiConfirm(Value);
    void ShowJiaYuan(Value);
    void OnStart() override;

private:
    void LookAt();
    void AddFriend();
    void VisitHome();
    void Moderate(int operate, std::string tipKey);
    void Close();
};
