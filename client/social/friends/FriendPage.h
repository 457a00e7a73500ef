#pragma once

#include "client/core/ListeningComponent.h"

class EndlessScrollView;

/// What the pages of friends, requests and blocked players have alike.
class FriendPage : public ListeningComponent {
public:
    CHILD Ref<Node> objEmpty;
    bool init = false;  // it is the current page

    void Init();
    void Clear();
    virtual void ShowView(Value message) = 0;

    void OnCreate() override;

protected:
    /// Fills the page with a row for each of these players.
    void ListPlayers(Ref<List<std::string>> ids, std::string row);
    Ref<EndlessScrollView> Rows();
};
