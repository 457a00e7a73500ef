#pragma once

#include "client/ui/BasePanel.h"

/// A notice of the update server, such as that the game servers are being worked on.
class PANEL(ServerStatePanel, "UI/SystemGongGaoPanel/ServerStatePanel") ServerStatePanel : public BasePanel {
public:
    CHILD Ref<Label> txtDesc;

    void Create(std::string msg);
};
