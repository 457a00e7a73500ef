#pragma once

#include "client/core/ListeningComponent.h"
#include "client/core/OpenRequest.h"
#include "client/social/friends/BaseFriendBar.h"

class EndlessScrollView;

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
class TEMPLATE("UI/FriendPanel/FriendApplyPanel") FriendApplyPanel : public ListeningComponent {
public:
    CHILD Ref<Node> objEmpty;
    CHILD Ref<EndlessScrollView> scroller;
    bool init = false;  // it is the current page

    void Init();
    void Clear();
    void ShowView(Value message);
    void OnCreate() override;
};
