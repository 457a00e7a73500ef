#pragma once

#include "client/ui/popups/BuyTimePanel.h"

/// The same for the quiz, whose attempts are paid in one of several currencies.
class PANEL(BuyDaTiTimePanel, "UI/PublicPanel/BuyDaTiTimePanel") BuyDaTiTimePanel : public BuyTimePanel {
public:
    int nowZYtype = 0;  // 1 coins, 2 a herb, 3 tower coins, 4 honour, 5 diamonds
    int iditem = 0;
    std::string nowZiYuan;  // its name

    /// `lit` is the currency and an item; `OK` gets both and the number. `herb` is the item that names a herb.
    void CreateConfirm(int price, CallBackFunctionWithObject OK, int maxTime, Ref<List<int>> lit, int herb);

protected:
    void ShowCost() override;
    void Confirm() override;
};
