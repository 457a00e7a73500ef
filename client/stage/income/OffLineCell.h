#pragma once

#include "engine/prelude.h"

class DropItem;

/// The idle rewards of one kind, four in a line. It hangs from its upper edge and grows with them.
class TEMPLATE("UI/GameLevelPanel/OffLineCell") OffLineCell : public Component {
public:
    // The kinds.
    static constexpr int Heroes = 1;
    static constexpr int Equipment = 2;
    static constexpr int Others = 3;

    CHILD Ref<Node> groupFull;
    CHILD Ref<Node> groupEmpty;
    CHILD Ref<Label> title;
    CHILD Ref<Label> title1;
    CHILD Ref<Widget> rect;
    Ref<Widget> container;
    CHILD Ref<Node> rewardGroup;
    std::string drop;
    int id = 0;  // its kind
    RefList<DropItem> drops = NewList();
    Callback<void()> closecb;  // a touch on the row

    void Create(std::string drop, int id, Callback<void()> closecb);
    void Show();
    void BtnClick(Ref<Node> clicked);

    void OnStart() override;
};
