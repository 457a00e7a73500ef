/*
 * Declares a panel whose ShowView keeps the voucher count that Spend checks before sending.
 */
#pragma once

#include "client/core/OpenRequest.h"
#include "client/ui/BasePanel.h"

class DropItem;

/// The boxes that ten and a hundred watch vouchers open.
class PANEL(GuangGaoBoxPanel, "UI/GuangGaoPanel/GuangGaoBoxPanel") GuangGaoBoxPanel : public BasePanel {
public:
    CHILD Ref<Label> labelShowNum;
    CHILD Ref<Label> labelTen;
    CHILD Ref<Label> labelHand;
    CHILD Ref<Node> btnBuyTen;
    CHILD Ref<Node> btnBuyHand;
    CHILDREN(8) RefList<DropItem> dropItems;
    // The vouchers at the last refresh.
    int juanNum = 0;

    void ShowView(Value message);
    void BtnClick(Ref<Node> clicked);

    void OnStart() override;

private:
    void Spend(int vouchers, int operation);

    // Open from a sent request until ShowView finds a different count.
    OpenRequest spending;
};
