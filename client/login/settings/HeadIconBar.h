/*
 * One row of the head grid, whose width HeadSelectPanel also uses to cut its list.
 */
#pragma once

#include "client/ui/lists/EndlessScrollerBar.h"

class HeadIconCell;
class StaticHeroVo;

/// Five heads.
class TEMPLATE("UI/SetPanel/HeadIconBar") HeadIconBar : public EndlessScrollerBar {
public:
    // Has to match the number in CHILDREN below, or heroes would find no cell.
    static constexpr int InRow = 5;

    CHILDREN(5) RefList<HeadIconCell> cells;
    RefList<StaticHeroVo> vos;

    void Create(Value data) override;
};
