#pragma once

#include "client/ui/lists/EndlessScrollerBar.h"

class DropItem;
class StaticShouChongVo;
struct DayOffer;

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

    void Create(Value data) override;
    virtual void ShowView(Value) = 0;
    void SetItemGery(bool grey);

protected:
    NOT_FOR_SCRIPTS void ShowDay(const DayOffer& offer);
};

/// A day of the gifts for the first purchase.
class TEMPLATE("UI/ChongZhiPanel/ShouChongPanel/ShouChongBar") ShouChongBar : public DayGiftBar {
public:
    void ShowView(Value) override;
};

/// A day of the seven-day pack.
class TEMPLATE("UI/ChongZhiPanel/ShouChongPanel/QiRiBar") QiRiBar : public DayGiftBar {
public:
    void ShowView(Value) override;
};
