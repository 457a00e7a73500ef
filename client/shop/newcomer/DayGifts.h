#pragma once

#include "client/config/StaticDataPool.h"
#include "client/core/ListeningComponent.h"
#include "client/core/OpenRequest.h"
#include "engine/prelude.h"

class EndlessScrollView;
class PayModel;
class StaticDataPool;
class StaticShouChongPool;

/// An offer that hands out one gift a day.
struct DayOffer {
    bool (*isActive)(const PayModel& pay);
    int PayModel::*claimedDays;
    int64_t PayModel::*lastClaim;
    int dayCount;
    int claim;  // the request's operation
    Ref<StaticShouChongPool> StaticDataPool::*days;
    const char* row;

    bool IsActive() const;
    int ClaimedDays() const;
    /// The last claim was on an earlier day of the server's calendar.
    bool IsNewDay() const;
    bool CanClaim() const;

    static const DayOffer FirstPurchase, SevenDays;
};

/// The page of such an offer: its days, and the button for today's gift.
class DayGifts : public ListeningComponent {
public:
    CHILD Ref<Node> btnLingQu;
    CHILD Ref<Node> btnYiLingQu;
    CHILD Ref<Node> btnChongZhi;
    CHILD Ref<EndlessScrollView> scrollView;

    virtual void OnChongZhi(Value message);
    virtual void BtnClick(Ref<Node> clicked);

    void OnStart() override;

protected:
    NOT_FOR_SCRIPTS virtual const DayOffer& Offer() = 0;

private:
    OpenRequest claiming;
};
