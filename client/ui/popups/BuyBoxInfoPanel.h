#pragma once

#include "client/ui/popups/UseItemPanel.h"

/// An item that holds others: what is in it, and the button that opens it.
class PANEL(BuyBoxInfoPanel, "UI/PublicPanel/BuyBoxInfoPanel") BuyBoxInfoPanel : public UseItemPanel {
public:
    RefList<DropItem> icons = NewList();  // those below `widgetIconBg`
    CHILD Ref<Widget> widgetIconBg;
    CHILD Ref<Widget> widgetBg;
    CHILD Ref<Node> groupBtn;
    CHILD Ref<Node> inside;  // stands where one would choose how many
    bool showBtns = true;

    void SuperAwake() override;
    void Create(Ref<PackageVo> item, bool showBtn);
    void Create(std::string entry);
};
