#pragma once

#include "client/ui/BasePanel.h"

/// The verdict on an answer, with its points and the time that it took.
class PANEL(DaTiResultPanel, "UI/DaTiPanel/DaTiResultPanel") DaTiResultPanel : public BasePanel {
public:
    CHILD Ref<Node> objWin;
    CHILD Ref<Node> objLose;
    CHILD Ref<Label> txtJiFen;
    CHILD Ref<Label> txtJiFen1;
    CHILD Ref<Label> txtTime;
    CHILD Ref<Label> txtTime1;

    void SuperAwake() override;
};
