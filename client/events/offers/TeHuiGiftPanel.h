/*
 * Pairs a panel that owns the scrolling list with the bar that fills one row of it. Each bar keeps
 * the pack and the payment product it was last given, and both drawing and buying work from these
 * two.
 */
#pragma once

#include "client/events/offers/PackBar.h"
#include "client/ui/BasePanel.h"

class DropItem;
class EndlessScrollView;
class StaticChongZhiVo;
class StaticMengXinRewardVo;

/// A special offer.
class TEMPLATE("UI/ActivePanel/TeHuiGiftPanel/TeHuiGiftBar") TeHuiGiftBar : public PackBar {
public:
    CHILD Ref<Node> btnFinish;
    CHILD Ref<Label> priceLabel;
    CHILD Ref<Label> txtVIPPoint;
    CHILDREN(4) RefList<DropItem> dropItemLst = NewList();
    // Null when Create got data of another class; Show then leaves the row as it was.
    Ref<StaticMengXinRewardVo> staticVo;
    Ref<StaticChongZhiVo> staticChongZhiVo;

    void OnStart() override;
    void Create(Value data) override;
    void Show();
    void ClickBtn(Ref<Node> clicked);
};

/// The special offers: paid packs, each sold once a day while the event runs.
class PANEL(TeHuiGiftPanel, "UI/ActivePanel/TeHuiGiftPanel/TeHuiGiftPanel") TeHuiGiftPanel : public BasePanel {
public:
    CHILD Ref<Label> LabelActiveTime;
    CHILD Ref<EndlessScrollView> myScroller;
    CHILD_OR_NONE Ref<Node> topPoint;
    CHILD_OR_NONE Ref<Node> btmPoint;

    void OnStart() override;
    void RefreshUI(Value message);
};
