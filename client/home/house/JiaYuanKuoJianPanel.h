#pragma once

#include "client/ui/BasePanel.h"

/// The two conditions for a larger yard, and the button that asks for it.
class PANEL(JiaYuanKuoJianPanel, "UI/JiaYuanPanel/JiaYuanKuoJianPanel") JiaYuanKuoJianPanel : public BasePanel {
public:
    CHILD Ref<Node> btnKuoJian;
    // The level of the house.
    CHILD Ref<Node> btnGo1;
    CHILD Ref<Node> objWanCheng1;
    CHILD Ref<Label> txtTiaoJian1;
    CHILD Ref<Label> txtProgress1;
    CHILD Ref<Sprite> imgProgress1;
    // The furniture that the player owns.
    CHILD Ref<Node> btnGo2;
    CHILD Ref<Node> objWanCheng2;
    CHILD Ref<Label> txtTiaoJian2;
    CHILD Ref<Label> txtProgress2;
    CHILD Ref<Sprite> imgProgress2;
    int jiajuCount = 0;

    void OnStart() override;
    void ShowView();
    void BtnClick(Ref<Node> clicked);

private:
    void Expand();
};
