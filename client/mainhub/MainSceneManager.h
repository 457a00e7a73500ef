#pragma once

#include "client/core/Listening.h"
#include "client/ui/UIManager.h"

class WaitingPanel;

/// The panel manager of the main scene, where the player stays until he logs out.
class MainSceneManager : public UIManager {
public:
    static Ref<MainSceneManager> mainSceneInstance;

    CHILD_OR_NONE Ref<WaitingPanel> waitingPanel;

    void ShowWaitingPanel();
    void HideWaitingPanel();

    void OnCreate() override;
    void OnStart() override;
    void OnDestroy() override;

private:
    Listening listening;
};
