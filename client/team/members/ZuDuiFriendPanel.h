#pragma once

#include "client/core/EventCenter.h"
#include "client/social/friends/BaseFriendBar.h"
#include "client/ui/BasePanel.h"

class EndlessScrollView;

/// The player's friends, each of whom he may invite into his team once.
class PANEL(ZuDuiFriendPanel, "UI/ZuDuiZhanPanel/ZuDuiFriendPanel") ZuDuiFriendPanel : public BasePanel {
public:
    CHILD Ref<Label> txtFriendNum;
    CHILD Ref<EndlessScrollView> myScroller;
    CHILD Ref<Node> objEmpty;

    void OnStart() override;
    void ShowView(Value);
};

/// A friend who can be invited by a private message.
class TEMPLATE("UI/ZuDuiZhanPanel/ZuDuiFriendBar") ZuDuiFriendBar : public BaseFriendBar {
public:
    CHILD Ref<Node> btnInvite;
    CHILD Ref<Node> objInvited;
    CallBackFunctionWithObject cb;  // runs after an invitation

    void OnStart() override;
    /// Gets the list [callback, friend].
    void Create(Value entry) override;
    void Show(Value) override;
    void BtnClick(Ref<Node> clicked) override;
};
