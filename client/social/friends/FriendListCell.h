/*
 * Extends the common friend row with buttons for chat, deletion, battle, information and the note.
 */
#pragma once

#include "client/social/friends/BaseFriendBar.h"

/// A friend in the list.
class TEMPLATE("UI/FriendPanel/FriendListBar") FriendListCell : public BaseFriendBar {
public:
    // A sprite and not a plain node, because Show lights it by whether the friend is online.
    CHILD Ref<Sprite> btnChat;
    CHILD Ref<Node> btnDelete;
    CHILD Ref<Node> btnBattle;
    CHILD Ref<Node> btnInfo;
    CHILD Ref<Node> btnEdit;

    void Show(Value) override;
    void BtnClick(Ref<Node> clicked) override;
    void OnDeleteConfirm(Value roleId);
    void OnStart() override;
};
