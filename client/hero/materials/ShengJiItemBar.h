/*
 * Declares the list row that hands its stacks to five cells and forwards selection changes to
 * them.
 */
#pragma once

#include "client/ui/lists/EndlessScrollerBar.h"

class ShengJiItemCell;

/// A row of five stacks of EXP items.
class TEMPLATE("UI/HeroPanel/shengjiPanel/ShengJiItemBar") ShengJiItemBar : public EndlessScrollerBar {
public:
    CHILD Ref<ShengJiItemCell> cell1;
    CHILD Ref<ShengJiItemCell> cell2;
    CHILD Ref<ShengJiItemCell> cell3;
    CHILD Ref<ShengJiItemCell> cell4;
    CHILD Ref<ShengJiItemCell> cell5;
    // The row last passed to `Create`; `UpdateYiJian` does nothing while it is empty.
    Value data;

    void Create(Value row) override;
    void Updated(Value changedEntry);
    void UpdateView(Value changedEntry);
    void UpdateYiJian(Value payload);
};
