#pragma once

#include "client/ui/BasePanel.h"

class ScrollView;
class SelectGroup;
class SelfCheckBox;

/// The strategy guide: pages of advice, and whether the stage screen offers it.
class PANEL(GongLvePanel, "UI/GuidePanel/GongLvePanel") GongLvePanel : public BasePanel {
public:
    CHILD Ref<ScrollView> scroller;
    CHILD Ref<SelfCheckBox> checkBox;
    CHILD Ref<SelectGroup> selectGroup;
    RefList<Node> objs = NewList();  // a page for each tab

    /// Stores the choice for this role and tells the stage screen.
    static void OfferInBattle(bool offered);

    void OnStart() override;
    void ChangePage(int index);
    void CheckChange(int);
};
