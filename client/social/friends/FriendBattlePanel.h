#pragma once

#include "client/ui/BasePanel.h"

class FriendBattleBar;
class FriendVo;

/// The card of a player who was met in the chat.
class PANEL(FriendBattlePanel, "UI/FriendPanel/FriendBattlePanel") FriendBattlePanel : public BasePanel {
public:
    CHILD Ref<FriendBattleBar> friendBattleBar;
    CHILD Ref<Node> btnInfo;
    Ref<FriendVo> friendVo;

    /// Name and role id suffice; the server tells the rest.
    void Create(Ref<FriendVo> player);
    void ShowView(Value message);
    void OpenFriendInfo(Value message);
    void BtnClick(Ref<Node> clicked);
    void SuperAwake() override;

private:
    /// The answer may have been lost with the link.
    void OnRelink(Value);
};
