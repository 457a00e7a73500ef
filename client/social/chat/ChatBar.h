#pragma once

#include "client/ui/lists/EndlessScrollerBar.h"

class ChatBarView;
class ChatVo;

/// A message in the chat's list. A touch follows what it links to.
class TEMPLATE("UI/ChatPanel/ChatBar") ChatBar : public EndlessScrollerBar {
public:
    CHILD Ref<ChatBarView> groupHe;
    CHILD Ref<ChatBarView> groupMe;
    CHILD Ref<Node> btnList;  // over the head of another player
    Ref<ChatVo> chatVo;

    void OnStart() override;
    void Create(Value message) override;
    void BtnClick(Ref<Node> clicked) override;
    void Show();
    /// The player agreed to apply for this team.
    void JoinTeam(Value teamId);

private:
    void AskToJoin(std::string teamId);
};
