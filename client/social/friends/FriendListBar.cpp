/*
 * Lets one slot serve two kinds of row: the flag at the head of the pair decides which child is
 * active, and only that child is filled.
 */
#include "client/social/friends/FriendListBar.h"

#include "client/prelude.h"
#include "client/social/friends/FriendBattleBar.h"
#include "client/social/friends/FriendListCell.h"

void FriendListBar::Create(Value data) {
    SelfScrollBar::Create(data);
    Ref<List<Value>> pair = data.As<List<Value>>();
    bool plain = pair->At(0).Get<bool>();
    friendListCell->GetNode()->Active(plain);
    friendBattleBar->GetNode()->Active(!plain);
    if (plain) friendListCell->Create(pair->At(1));
    else friendBattleBar->Create(pair->At(1));
}
