#pragma once

#include "client/ui/lists/EndlessScrollerBar.h"

/// An entry of a drop-down menu. A touch posts it as `DropMenuEvent`.
class BaseDropMenuBar : public EndlessScrollerBar {
public:
    Value data;

    void Create(Value data) override;
    void BtnClick(Ref<Node> clicked) override;
};
