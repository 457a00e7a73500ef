#pragma once

#include "client/core/EventCenter.h"
#include "engine/prelude.h"

class DropItem;
class EndlessScrollView;

/// One piece in the catalogue. In a picker a tap chooses it and a long press shows it; else a tap shows it.
class TEMPLATE("UI/ShopPanel/ShopTuJianCell") ShopTuJianCell : public Component {
public:
    CHILD Ref<DropItem> dropItem;
    std::string str;  // the piece as a reward
    CallBackFunctionWithObject func;
    Value param;
    bool pressing = false;
    Ref<EndlessScrollView> scroller;
    int lastY = 0;  // the list's offset when the press began

    void Create(std::string str, CallBackFunctionWithObject func, Value param, Ref<EndlessScrollView> scroller);
    void Show();
    void Pressed(Ref<Node> button, bool down);
    /// Decides between a tap, a long press and a drag of the list.
    void OnPressed(Value);
    void BtnClick(Ref<Node> clicked);

    void OnDestroy() override;

private:
    int ListOffset();
};
