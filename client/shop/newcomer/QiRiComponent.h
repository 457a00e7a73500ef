#pragma once

#include "client/shop/newcomer/DayGifts.h"

class StaticChongZhiVo;

/// The seven-day pack: bought once, it gives one gift a day.
class QiRiComponent : public DayGifts {
public:
    CHILD Ref<Label> txtPrice;
    Ref<StaticChongZhiVo> staticChongZhiVo;
    bool init = true;  // a redraw scrolls to the next gift

    static bool CheckTime();

    void OnChongZhi(Value message) override;
    void ShowView();
    void BtnClick(Ref<Node> clicked) override;

    void OnStart() override;

protected:
    NOT_FOR_SCRIPTS const DayOffer& Offer() override;
};
