#pragma once

#include "client/ui/lists/EndlessScrollerBar.h"

class DropItem;
class StaticShouChongVo;

/// One day of an offer that is handed out day by day.
class DayGiftBar : public EndlessScrollerBar {
public:
    CHILDREN(3) RefList<Label> txtDay;  // one in each of the three looks
    CHILDREN(3) RefList<DropItem> dropItems;
    CHILD Ref<Node> objDaiLingQu;  // it is tomorrow's
    CHILD Ref<Node> groupYiLingQu;
    CHILD Ref<Node> groupLingQu;
    CHILD Ref<Node> groupDaiLingQu;
    Ref<StaticShouChongVo> staticShouChongVo;

    void SetItemGery(bool grey);

protected:
    void ShowDay(bool offerActive, int claimedDays, bool newDay);
};

/// A day of the gifts for the first purchase.
class TEMPLATE("UI/ChongZhiPanel/ShouChongPanel/ShouChongBar") ShouChongBar : public DayGiftBar {
public:
    void Create(Value data) override;
    void ShowView(Value);
};

/// A day of the seven-day pack.
class TEMPLATE("UI/ChongZhiPanel/ShouChongPanel/QiRiBar") QiRiBar : public DayGiftBar {
public:
    void Create(Value data) override;
    void ShowView(Value);
};
