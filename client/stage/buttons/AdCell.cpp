/*
 * Puts a borrowed banner on a carousel page and returns the previous one when the page is filled
 * anew.
 */
#include "client/stage/buttons/AdCell.h"

#include "client/prelude.h"

void AdCell::Create(Value data) {
    EndlessScrollerBar::Create(data);
    RefList<Node> entry = data.As<List<Ref<Node>>>();
    // Another page may have taken it meanwhile.
    if (goObj && goObj->Parent() == GetNode()) Hang(goObj, entry->At(1));
    goObj = entry->At(0);
    Hang(goObj, GetNode());
}

void AdCell::Hang(Ref<Node> banner, Ref<Node> parent) {
    banner->Parent(parent);
    // Offset and scale from the former parent are cleared.
    banner->Position({});
    banner->Scale({1, 1, 1});
}
