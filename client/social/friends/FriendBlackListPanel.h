#pragma once

#include "client/social/friends/BaseFriendBar.h"
#include "client/social/friends/FriendPage.h"

/// A blocked player.
class TEMPLATE("UI/FriendPanel/FriendBlackListCell") FriendBlackListCell : public BaseFriendBar {
public:
    CHILD Ref<Node> btnDelete;

    void BtnClick(Ref<Node> clicked) override;
    void OnStart() override;
};

/// The page with the players of this server whom the player blocked.
class TEMPLATE("UI/FriendPanel/FriendBlackListPanel") FriendBlackListPanel : public FriendPage {
public:
    CHILD Ref<EndlessScrollView> myscroller;

    void Init();
    void ShowView(Value message) override;
};
