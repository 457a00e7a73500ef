#pragma once

#include "client/ui/BasePanel.h"

class JiaYuanWorkCell;

/// The work places of one building.
class JiaYuanWorkBar : public Component {
public:
    int type = 0;                                   // the building
    RefList<JiaYuanWorkCell> workCell = NewList();  // all below its node
    CHILD Ref<Label> txtTitle;

    void OnCreate() override;
    void OnStart() override;
    void ShowView();
};

/// Who works where in the player's home.
class PANEL(JiaYuanWorkPanel, "UI/JiaYuanPanel/JiaYuanWorkPanel/JiaYuanWorkPanel") JiaYuanWorkPanel : public BasePanel {
public:
    CHILD Ref<JiaYuanWorkBar> bar0;
    CHILD Ref<JiaYuanWorkBar> bar1;
    CHILD Ref<JiaYuanWorkBar> bar2;
    CHILD Ref<JiaYuanWorkBar> bar3;

    void OnStart() override;
    void ShowView(Value message);
    void SelectHero(Value picked);
};
