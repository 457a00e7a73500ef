#pragma once

#include "client/ui/BasePanel.h"

/// Tells that past stage 400 the heroes' own cast rates count, and leads to them. An offer of equipment follows.
class PANEL(ShiFaLv100Panel, "UI/GameLevelPanel/ShiFaLv100Panel") ShiFaLv100Panel : public BasePanel {
public:
    CHILD Ref<Node> btnOK;

    void BtnClick(Ref<Node> clicked);

    void OnStart() override;
    void RemovePanel() override;
    void Remove() override;

private:
    bool closed = false;  // by the player, not with the scene
};
