#pragma once

#include "client/stage/buttons/BriefNotice.h"

/// Tells how much the server has weakened a boss at whom the player is stuck.
class PANEL(KaTuBuffPanel, "UI/GameLevelPanel/KaTuBuffPanel") KaTuBuffPanel : public BriefNotice {
public:
    CHILD Ref<Label> txtBuff;
    CHILD Ref<Label> txtDesc;

    void OnStart() override;
};
