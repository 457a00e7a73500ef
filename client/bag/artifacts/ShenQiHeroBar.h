#pragma once

#include "client/ui/lists/EndlessScrollerBar.h"

class ShenQiHeroCell;

/// A row of the artifacts' heroes. Its data is five artifact rows and the callback that moves the strip.
class TEMPLATE("UI/ShenQiPanel/ShenQiHeroBar") ShenQiHeroBar : public EndlessScrollerBar {
public:
    CHILD Ref<ShenQiHeroCell> cell0;
    CHILD Ref<ShenQiHeroCell> cell1;
    CHILD Ref<ShenQiHeroCell> cell2;
    CHILD Ref<ShenQiHeroCell> cell3;
    CHILD Ref<ShenQiHeroCell> cell4;

    void Create(Value data) override;
};
