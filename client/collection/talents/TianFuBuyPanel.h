#pragma once

#include "client/core/OpenRequest.h"
#include "client/ui/BasePanel.h"

/// Sells talent points for diamonds, one at a time and as many as the VIP level allows.
class PANEL(TianFuBuyPanel, "UI/TianFuPanel/TianFuBuyPanel") TianFuBuyPanel : public BasePanel {
public:
    CHILD Ref<Node> btnBuy;
    CHILD Ref<Label> txtGold;
    CHILD Ref<Label> txtTimes;
    PROPERTY bool ifClick();  // a purchase waits for its answer

    void SuperAwake() override;
    void ShowView(Value message);
    void BtnClick(Ref<Node> clicked);

private:
    OpenRequest purchase;
};
