#pragma once

#include "client/ui/BasePanel.h"

/// Exploration: three slots whose parties are away for up to twelve hours.
class PANEL(TanSuoPanel, "UI/TanSuoPanel/TanSuoPanel") TanSuoPanel : public BasePanel {
public:
    CHILD Ref<Node> myScroller;  // the rows' parent
    bool firstInit = true;       // the rows are still to be made

    void SuperAwake() override;
    void OnStart() override;
    void ShowView(Value message);

private:
    void MakeRows();
};
