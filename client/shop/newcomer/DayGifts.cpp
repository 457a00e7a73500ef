/*
 * Describes the two daily offers as data and runs the page they share. Each DayOffer points at its
 * fields in PayModel and its table in StaticDataPool, so the same rules serve both. DayGifts asks
 * its subclass for the offer, redraws on every recharge response, and sends the offer's claim
 * operation when the button is tapped.
 */
#include "client/shop/newcomer/DayGifts.h"

#include "client/config/StaticDataPool.h"
#include "client/config/StaticShouChongPool.h"
#include "client/core/forms/MyDateTime.h"
#include "client/model/DataPool.h"
#include "client/model/PayModel.h"
#include "client/net/Opcodes.h"
#include "client/net/ShopPackets.h"
#include "client/prelude.h"
#include "client/ui/lists/EndlessScrollView.h"
#include "client/ui/lists/ListTool.h"

// One payment of whatever kind in allPays activates this offer; the seven-day one has a flag of
// its own.
const DayOffer DayOffer::FirstPurchase{[](const PayModel& pay) { return !pay.allPays->IsEmpty(); },
                                       &PayModel::shouChongIndex,
                                       &PayModel::shouChongLingQuTime,
                                       3,
                                       19,
                                       &StaticDataPool::staticShouChongPool,
                                       "UI/ChongZhiPanel/ShouChongPanel/ShouChongBar"};
const DayOffer DayOffer::SevenDays{[](const PayModel& pay) { return pay.ifQiRiLiBao; },
                                   &PayModel::qiRiIndex,
                                   &PayModel::qiRiLingQuTime,
                                   7,
                                   20,
                                   &StaticDataPool::staticQiRiShouChongPool,
                                   "UI/ChongZhiPanel/ShouChongPanel/QiRiBar"};

bool DayOffer::IsActive() const { return isActive(*Data().payModel); }
int DayOffer::ClaimedDays() const { return (*Data().payModel).*claimedDays; }
// The comparison is with the calendar day, not with 24 hours: after a claim at 23:00 the next is
// possible from midnight on. A claim at midnight sharp already belongs to the new day.
bool DayOffer::IsNewDay() const { return (*Data().payModel).*lastClaim < MyDateTime::ServerMidnight(); }
bool DayOffer::CanClaim() const { return IsActive() && ClaimedDays() < dayCount && IsNewDay(); }

void DayGifts::OnStart() {
    listening.Add(Opcodes::RESPONSE_CHONGZHI, Bind(this, &DayGifts::OnChongZhi));
    OnClick(Bind(this, &DayGifts::BtnClick), btnLingQu, btnChongZhi);
    // Draws the page once without waiting for a response. The call is virtual, so a subclass's
    // additions run here too.
    OnChongZhi({});
}

void DayGifts::OnChongZhi(Value) {
    // The response ends the open claim, so the button can send again.
    claiming.Close();
    const DayOffer& offer = Offer();
    // One of the three buttons shows at a time: recharge while the offer is inactive, claim when a
    // gift is due, and otherwise the claimed mark. The last covers both today's gift being taken
    // and all days being used up.
    btnChongZhi->Active(!offer.IsActive());
    btnLingQu->Active(offer.CanClaim());
    btnYiLingQu->Active(offer.IsActive() && !offer.CanClaim());
    ListTool::Refill(scrollView, offer.row, (Tables().*offer.days)->datapool);
}

void DayGifts::BtnClick(Ref<Node> clicked) {
    // TryOpen lets a single claim through until the next response closes it, so quick taps don't
    // send several.
    if (clicked == btnLingQu && claiming.TryOpen()) Send<ShouChongPacket>(Offer().claim);
}
