/*
 * Declares one scroller row with five cell slots, filled from the data its Create receives.
 */
#pragma once

#include "client/ui/lists/EndlessScrollerBar.h"

class JueXingHeroCell;

/// A row of five heroes who can awaken.
class TEMPLATE("UI/JueXingPanel/JueXingHeroBar") JueXingHeroBar : public EndlessScrollerBar {
public:
    // Create lists these one by one, so another column needs a change there too.
    CHILD Ref<JueXingHeroCell> cell0;
    CHILD Ref<JueXingHeroCell> cell1;
    CHILD Ref<JueXingHeroCell> cell2;
    CHILD Ref<JueXingHeroCell> cell3;
    CHILD Ref<JueXingHeroCell> cell4;

    void Create(Value data) override;
};
