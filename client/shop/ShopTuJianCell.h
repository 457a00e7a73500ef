#pragma once

#include "client/core/EventCenter.h"
#include "client/ui/lists/TapOrHoldCell.h"

class DropItem;

/// One piece in the catalogue. In a picker a tap chooses it and a long press shows it; else a tap shows it.
class TEMPLATE("UI/ShopPanel/ShopTuJianCell") ShopTuJianCell : public TapOrHoldCell {
public:
    CHILD Ref<DropItem> dropItem;
    std::string str;  // the piece as a reward
    CallBackFunctionWithObject func;
    Value param;

    void Create(std::string str, CallBackFunctionWithObject func, Value param, Ref<EndlessScrollView> scroller);
    void Show();
    void Pressed(Ref<Node> button, bool down);
    void OnPressed(Value);
    void BtnClick(Ref<Node> clicked);
};
