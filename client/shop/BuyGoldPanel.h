#pragma once

#include "client/ui/BasePanel.h"

/// Sells gold for diamonds. Price and amount rise with every purchase of the day.
class PANEL(AddGoldPanel, "UI/BuyGoldPanel/BuyGoldPanel") BuyGoldPanel : public BasePanel {
public:
    CHILD Ref<Node> btnBuy;
    CHILD Ref<Label> txtGold;
    CHILD Ref<Label> txtRmb;
    CHILD Ref<Label> txtTimes;

    void Show(Value message);
    void ClickBuy(Ref<Node> clicked);

    void OnStart() override;

private:
    void BuyOk(Value);
};
