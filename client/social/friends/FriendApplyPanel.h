#pragma once

#include "client/core/OpenRequest.h"
#include "client/social/friends/BaseFriendBar.h"
#include "client/social/friends/FriendPage.h"

/// Somebody who asks to be a friend.
class TEMPLATE("UI/FriendPanel/FriendApplyCell") FriendApplyCell : public BaseFriendBar {
public:
    CHILD Ref<Node> btnAgree;
    CHILD Ref<Node> btnRefuse;

    void BtnClick(Ref<Node> clicked) override;
    void OnStart() override;
    void Show(Value) override;

private:
    OpenRequest answering;
};

/// The page with the requests that wait for an answer.
class TEMPLATE("UI/FriendPanel/FriendApplyPanel") FriendApplyPanel : public FriendPage {
public:
    CHILD Ref<EndlessScrollView> scroller;

    void ShowView(Value message) override;
};
