#pragma once

#include "client/arena/formation/WarHeroCell.h"
#include "client/arena/formation/WarSlotIcon.h"
#include "client/ui/lists/SelfScrollBar.h"

/// A slot of the camp war's three teams. It answers on the day of the sign-up only.
class ZhenYingZhanBuZhenCellIcon : public WarSlotIcon {
public:
    void UpdateBuZhen(Value);

    void OnStart() override;

protected:
    bool Locked() override;
};

/// A hero beside the camp war's teams.
class ZhenYingZhanBuZhenCell : public WarHeroCell {
public:
    void BtnClick(Ref<Node> clicked) override;
};

/// Six heroes; its data is a row of `GridRows`.
class TEMPLATE("UI/ZhenYingZhanPanel/ZhenYingZhanBuZhenPanel/ZhenYingZhanBuZhenHeroBar") ZhenYingZhanBuZhenBar
    : public SelfScrollBar {
public:
    static constexpr int Columns = 6;

    CHILD Ref<ZhenYingZhanBuZhenCell> cell1;
    CHILD Ref<ZhenYingZhanBuZhenCell> cell2;
    CHILD Ref<ZhenYingZhanBuZhenCell> cell3;
    CHILD Ref<ZhenYingZhanBuZhenCell> cell4;
    CHILD Ref<ZhenYingZhanBuZhenCell> cell5;
    CHILD Ref<ZhenYingZhanBuZhenCell> cell6;

    void Create(Value data) override;
    /// The cells take the taps, not the row.
    void OnStart() override;
};
