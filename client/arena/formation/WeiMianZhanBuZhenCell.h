#pragma once

#include "client/arena/formation/WarHeroCell.h"
#include "client/arena/formation/WarSlotIcon.h"
#include "client/ui/lists/SelfScrollBar.h"

/// A slot of the three teams that sign up for the plane war. It is locked once they have signed up.
class WeiMianZhanBuZhenCellIcon : public WarSlotIcon {
public:
    bool isFinal = false;  // in the finals the heroes change places, but no others come in

    void Create(int pos, int index, Ref<HeroVo> heroVo, bool isFinal);
    void Show() override;

protected:
    bool Locked() override;
    bool MayMove() override;
    void Tapped() override;
};

/// A hero of the plane war's picker.
class WeiMianZhanBuZhenCell : public WarHeroCell {
public:
    CHILD Ref<Node> HeroIcon;
    CHILD_OR_NONE Ref<Node> btnShangZhen;
    CHILD_OR_NONE Ref<Node> btnPeiYang;

    void Show() override;
    void BtnClick(Ref<Node> clicked) override;
};

/// Five heroes; its data is a row of `GridRows`.
class TEMPLATE("UI/WeiMianZhanPanel/WeiMianZhanBuZhenPanel/WeiMianZhanBuZhenHeroBar") WeiMianZhanBuZhenHeroBar
    : public SelfScrollBar {
public:
    static constexpr int Columns = 5;

    CHILD Ref<WeiMianZhanBuZhenCell> cell1;
    CHILD Ref<WeiMianZhanBuZhenCell> cell2;
    CHILD Ref<WeiMianZhanBuZhenCell> cell3;
    CHILD Ref<WeiMianZhanBuZhenCell> cell4;
    CHILD Ref<WeiMianZhanBuZhenCell> cell5;

    void Create(Value data) override;
};
