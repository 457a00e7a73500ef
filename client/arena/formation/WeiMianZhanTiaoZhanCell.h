#pragma once

#include "client/arena/formation/WarHeroCell.h"
#include "client/arena/formation/WarSlotIcon.h"
#include "client/ui/lists/EndlessScrollerBar.h"

/// A slot of either side in a challenge of the plane war. A tap tells about the hero; only the player's own move.
class WeiMianZhanTiaoZhanCellIcon : public WarSlotIcon {
public:
    static constexpr int OpponentIndex = -1;  // the `index` of an opponent's hero

    Ref<StaticHeroVo> staticHeroVo;

    void Show() override;
    void OnDragStart() override;
    void OnDragRelease() override;

protected:
    bool MayMove() override;
    void Tapped() override;
    int Lift() override;
};

/// A hero of the challenge's picker, with the team that he is in.
class WeiMianZhanTiaoZhanCell : public WarHeroCell {
public:
    CHILD Ref<Node> HeroIcon;
    CHILD Ref<Sprite> colorBg;
    CHILD Ref<Label> LabelshangZhen;

    void Create(Ref<HeroVo> vo) override;
    void Show() override;
};

/// Five heroes; its data is a row of `GridRows`.
class TEMPLATE("UI/WeiMianZhanPanel/WeiMianZhanTiaoZhanPanel/WeiMianZhanTiaoZhanHeroBar") WeiMianZhanTiaoZhanHeroBar
    : public EndlessScrollerBar {
public:
    static constexpr int Columns = 5;

    CHILD Ref<WeiMianZhanTiaoZhanCell> cell1;
    CHILD Ref<WeiMianZhanTiaoZhanCell> cell2;
    CHILD Ref<WeiMianZhanTiaoZhanCell> cell3;
    CHILD Ref<WeiMianZhanTiaoZhanCell> cell4;
    CHILD Ref<WeiMianZhanTiaoZhanCell> cell5;

    void Create(Value data) override;
};
