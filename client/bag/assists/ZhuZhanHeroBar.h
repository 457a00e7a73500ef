#pragma once

#include "client/ui/lists/EndlessScrollerBar.h"

class ZhuZhanHeroCell;

/// A row of candidates for an assist slot. Its data is the data of its five cells.
class TEMPLATE("UI/ZhuZhanPanel/ZhuZhanHeroBar") ZhuZhanHeroBar : public EndlessScrollerBar {
public:
    CHILDREN(5) RefList<ZhuZhanHeroCell> cells = NewList();

    void Create(Value data) override;
};
