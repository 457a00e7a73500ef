#pragma once

#include "client/ui/BasePanel.h"

class EndlessScrollView;

/// All heads that a player can have.
class PANEL(HeadSelectPanel, "UI/SetPanel/HeadSelectPanel") HeadSelectPanel : public BasePanel {
public:
    CHILD Ref<EndlessScrollView> myscroller;

    void OnStart() override;
};
