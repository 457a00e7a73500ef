/*
 * Adds price, purchase and scrolling to the shared page of daily gifts. The base class's start
 * already runs the override of OnChongZhi below, which needs the list that the base call has
 * refilled.
 */
#include "client/shop/newcomer/QiRiComponent.h"

#include "client/config/StaticChongZhiPool.h"
#include "client/prelude.h"
#include "client/shop/Offers.h"
#include "client/shop/PayTool.h"
#include "client/ui/lists/EndlessScrollView.h"

bool QiRiComponent::CheckTime() { return DayOffer::SevenDays.IsNewDay(); }

const DayOffer& QiRiComponent::Offer() { return DayOffer::SevenDays; }

void QiRiComponent::OnStart() {
    DayGifts::OnStart();
    ShowView();
}

void QiRiComponent::ShowView() {
    constexpr int PackProduct = 103;
    staticChongZhiVo = Offers::Product(PackProduct);
    txtPrice->SetText(Offers::PriceOf(staticChongZhiVo));
}

void QiRiComponent::OnChongZhi(Value message) {
    DayGifts::OnChongZhi(message);
    const int days = scrollView->datas->Count();
    // Two claimed days scroll to index 2, the third day. After the seventh claim the index is held
    // at the last row.
    if (init && days > 0) scrollView->MoveToIndex(std::clamp(Offer().ClaimedDays(), 0, days - 1));
    // While the page is hidden the flag stays set, so the first redraw that finds it visible still
    // scrolls. Later ones leave the player's position alone.
    if (GetNode()->ActiveInTree()) init = false;
}

void QiRiComponent::BtnClick(Ref<Node> clicked) {
    if (clicked == btnChongZhi) PayTool::StartPay(staticChongZhiVo, PayButton::QiRiComponent);
    else DayGifts::BtnClick(clicked);
}
