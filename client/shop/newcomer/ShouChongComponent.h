#pragma once

#include "client/shop/newcomer/DayGifts.h"

/// The gifts for the player's first purchase, one a day.
class ShouChongComponent : public DayGifts {
public:
    CHILD Ref<Node> groupDay1;
    CHILD Ref<Node> groupDay2;
    CHILD Ref<Node> groupDay3;

    static bool CheckTime();

    void OnChongZhi(Value message) override;
    void BtnClick(Ref<Node> clicked) override;

protected:
    NOT_FOR_SCRIPTS const DayOffer& Offer() override;
};
