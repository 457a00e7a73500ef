#pragma once

#include "client/ui/BasePanel.h"

/// Tells, every ten levels, that the shops have better equipment now.
class PANEL(ShopLevelUpPanel, "UI/ShopPanel/ShopLevelUpPanel") ShopLevelUpPanel : public BasePanel {
public:
    CHILD Ref<Node> btnGo;
    CHILD Ref<Label> txtLevel0;
    CHILD Ref<Label> txtLevel1;
    CHILD Ref<Label> txtLevel2;  // of the suit shop

    void BtnClick(Ref<Node> clicked);

    void OnStart() override;
};
