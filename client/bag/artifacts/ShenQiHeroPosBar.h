#pragma once

#include "client/ui/lists/EndlessScrollerBar.h"

/// One class of heroes in a strip that filters a list.
class TEMPLATE("UI/ShenQiPanel/ShenQiHeroPosBar") TEMPLATE("UI/ShenQiPanel/ShenQiHeroPosBarEmpty") ShenQiHeroPosBar
    : public EndlessScrollerBar {
public:
    int pos = -1;  // a hero type; -1 is all of them, and 0 an empty end of the strip
    CHILD Ref<Node> container;
    CHILD Ref<Node> imgSelect;
    CHILD Ref<Node> imgUnSelect;
    CHILD Ref<Label> txtPos;
    CHILD Ref<Label> txtPos1;

    void Create(Value data) override;
    void SetSelect(int nowPos);
    void OnStart() override;
};
