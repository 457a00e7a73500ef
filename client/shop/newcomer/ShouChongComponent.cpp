/*
 * Adds one picture group per day to the shared page of daily gifts, and sends the player to the
 * recharge panel instead of starting a payment itself.
 */
#include "client/shop/newcomer/ShouChongComponent.h"

#include "client/prelude.h"
#include "client/ui/PanelId.h"

bool ShouChongComponent::CheckTime() { return DayOffer::FirstPurchase.IsNewDay(); }

const DayOffer& ShouChongComponent::Offer() { return DayOffer::FirstPurchase; }

void ShouChongComponent::OnChongZhi(Value message) {
    DayGifts::OnChongZhi(message);
    // One claimed day shows group 2. After all three it would be 4, so it is held at 3; an
    // inactive offer shows day 1.
    const int day = Offer().IsActive() ? std::min(Offer().ClaimedDays() + 1, Offer().dayCount) : 1;
    groupDay1->Active(day == 1);
    groupDay2->Active(day == 2);
    groupDay3->Active(day == 3);
}

void ShouChongComponent::BtnClick(Ref<Node> clicked) {
    if (clicked != btnChongZhi) return DayGifts::BtnClick(clicked);
    Panels().Create(PANEL_ID::ChongZhiPanel);
    Panels().Destroy(PANEL_ID::NewShouChongPanel);
}
