#pragma once

#include "client/core/ListeningComponent.h"

class EndlessScrollView;

/// The page with the player's friends. One of them may have his battle row open.
class TEMPLATE("UI/FriendPanel/FriendListPanel") FriendListPanel : public ListeningComponent {
public:
    CHILD Ref<Node> objEmpty;
    CHILD Ref<EndlessScrollView> myScroller;
    bool showBattle = false;
    bool init = false;  // it is the current page

    void Init();
    void Clear();
    void ShowView(Value message);
    void ShowBattle(Value name);
    void HideBattle(Value);
    /// Compares two role ids: online first, then more rebirths, then by name. An id without a record comes last.
    static int SortFriend(std::string a, std::string b);
    void OnCreate() override;
};
