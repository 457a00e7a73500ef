#pragma once

#include "client/core/ListeningComponent.h"
#include "client/social/friends/BaseFriendBar.h"

class EndlessScrollView;

/// A blocked player.
class TEMPLATE("UI/FriendPanel/FriendBlackListCell") FriendBlackListCell : public BaseFriendBar {
public:
    CHILD Ref<Node> btnDelete;

    void BtnClick(Ref<Node> clicked) override;
    void OnStart() override;
};

/// The page with the players of this server whom the player blocked.
class TEMPLATE("UI/FriendPanel/FriendBlackListPanel") FriendBlackListPanel : public ListeningComponent {
public:
    CHILD Ref<Node> objEmpty;
    CHILD Ref<EndlessScrollView> myscroller;
    bool init = false;  // it is the current page

    void Init();
    void Clear();
    void ShowView(Value message);
    void OnCreate() override;
};
