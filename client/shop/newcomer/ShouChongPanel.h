/*
 * Declares a panel with seven separate reward slots, which ShowView gathers into one list in the
 * order of their numbers.
 */
#pragma once

#include "client/core/OpenRequest.h"
#include "client/ui/DrawerPanel.h"

class DropItem;
class Figure;

/// The one big gift for the player's first purchase.
class PANEL(ShouChongPanel, "UI/ChongZhiPanel/ShouChongPanel") ShouChongPanel : public DrawerPanel {
public:
    CHILD Ref<Node> btnChongZhi;
    CHILD Ref<Node> btnLingQu;
    CHILD Ref<DropItem> drop1;
    CHILD Ref<DropItem> drop2;
    CHILD Ref<DropItem> drop3;
    CHILD Ref<DropItem> drop4;
    CHILD Ref<DropItem> drop5;
    CHILD Ref<DropItem> drop6;
    CHILD Ref<DropItem> drop7;
    CHILD Ref<Node> imgTip;
    CHILD Ref<Node> btnInfo;
    CHILD Ref<Figure> anim;

    void ShowView(Value message);
    void BtnClick(Ref<Node> clicked);

    void OnStart() override;

private:
    // Open from a claim tap until the next ShowView, so that repeated taps send one request.
    OpenRequest claiming;
};
