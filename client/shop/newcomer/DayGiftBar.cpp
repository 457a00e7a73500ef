/*
 * Draws one day's row of an offer in one of three looks: claimed, ready to claim or waiting.
 * Create stores the day's table entry and calls ShowView, where each subclass names its DayOffer
 * and hands it to the shared ShowDay.
 */
#include "client/shop/newcomer/DayGiftBar.h"

#include "client/config/StaticShouChongPool.h"
#include "client/core/forms/AITool.h"
#include "client/prelude.h"
#include "client/shop/newcomer/DayGifts.h"
#include "client/ui/rewards/DropItem.h"
#include "client/ui/rewards/RewardText.h"

void DayGiftBar::ShowDay(const DayOffer& offer) {
    const int day = staticShouChongVo->day;
    for (const Ref<Label>& label : *txtDay) label->SetText(Tr("shiwuri0004", day));
    RewardText::Show(dropItems, staticShouChongVo->dropItem);

    // Exactly one of the three groups is active. With two days claimed, days 1 and 2 are claimed
    // and day 3 is next: ready if the last claim was before today, otherwise waiting with
    // tomorrow's mark. Day 4 and later wait without that mark.
    const bool claimed = offer.IsActive() && day <= offer.ClaimedDays();
    const bool next = offer.IsActive() && day == offer.ClaimedDays() + 1, newDay = offer.IsNewDay();
    groupYiLingQu->Active(claimed);
    groupLingQu->Active(next && newDay);
    groupDaiLingQu->Active(!claimed && !(next && newDay));
    objDaiLingQu->Active(next && !newDay);
    SetItemGery(claimed);
}

void DayGiftBar::SetItemGery(bool grey) {
    for (const Ref<DropItem>& item : *dropItems) AITool::SetImgGrey(item->GetNode(), grey);
}

void DayGiftBar::Create(Value data) {
    EndlessScrollerBar::Create(data);
    staticShouChongVo = data.As<StaticShouChongVo>();
    ShowView({});
}

void ShouChongBar::ShowView(Value) { ShowDay(DayOffer::FirstPurchase); }

void QiRiBar::ShowView(Value) { ShowDay(DayOffer::SevenDays); }
