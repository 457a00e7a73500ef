#pragma once

#include "client/ui/lists/SelfScrollBar.h"

class FriendBattleBar;
class FriendListCell;

/// A friend's row or his battle row in one slot, for lists of a fixed pitch.
class TEMPLATE("UI/FriendPanel/FriendSlot") FriendListBar : public SelfScrollBar {
public:
    CHILD Ref<FriendListCell> friendListCell;
    CHILD Ref<FriendBattleBar> friendBattleBar;

    /// Gets the list [whether it is the friend's row, that row's data].
    void Create(Value data) override;
};
