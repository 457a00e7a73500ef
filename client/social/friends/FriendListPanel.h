#pragma once

#include "client/social/friends/FriendPage.h"

/// The page with the player's friends. One of them may have his battle row open.
class TEMPLATE("UI/FriendPanel/FriendListPanel") FriendListPanel : public FriendPage {
public:
    CHILD Ref<EndlessScrollView> myScroller;
    bool showBattle = false;

    void ShowView(Value message) override;
    void ShowBattle(Value name);
    void HideBattle(Value);
    /// Compares two role ids: online first, then more rebirths, then by name. An id without a record comes last.
    static int SortFriend(std::string a, std::string b);
    void OnCreate() override;
};
