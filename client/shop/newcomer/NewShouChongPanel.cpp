/*
 * Switches between the tabs of the two offers and keeps their hint marks up to date. A mark shows
 * when a gift can be claimed; the seven-day pack also has one until the player first opens its
 * tab, which is remembered in local storage under a key for the player.
 */
#include "client/shop/newcomer/NewShouChongPanel.h"

#include "client/core/PlayerKey.h"
#include "client/core/localStorage.h"
#include "client/net/Opcodes.h"
#include "client/prelude.h"
#include "client/shop/Offers.h"
#include "client/shop/newcomer/DayGifts.h"
#include "client/ui/controls/SelectGroup.h"

namespace {
enum Tab { FirstPurchase, SevenDays };

/// Holds a text once the player has looked at the seven-day pack.
std::string SeenKey() { return PlayerKey("shouchongTip"); }
}

void NewShouChongPanel::OnStart() {
    selectGroup->callBack = Bind(this, &NewShouChongPanel::OnSelect);
    selectGroup->SetIndex(FirstPurchase);
    // Shows the first group directly, whether or not SetIndex calls back. This path returns before
    // the storage is written, so opening the panel doesn't count as having seen the second tab.
    OnSelect(FirstPurchase);
    listening.Add(Opcodes::RESPONSE_CHONGZHI, Bind(this, &NewShouChongPanel::OnChongZhi));
    OnChongZhi({});
}

void NewShouChongPanel::OnSelect(int index) {
    if (index != FirstPurchase && index != SevenDays) return;
    Offers::ShowEither(index == FirstPurchase, groupShouChong, groupChengZhang);
    if (index != SevenDays) return;
    // The check is only for an empty text, so what is stored here matters merely in not being
    // empty.
    localStorage::setItem(SeenKey(), "false");
    OnChongZhi({});
}

void NewShouChongPanel::OnChongZhi(Value) {
    ptShouChong->Active(DayOffer::FirstPurchase.CanClaim());
    ptQiRi->Active(DayOffer::SevenDays.IsActive() ? DayOffer::SevenDays.CanClaim()
                                                  : localStorage::getItem(SeenKey()).empty());
}
