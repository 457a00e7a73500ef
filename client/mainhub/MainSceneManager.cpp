/*
 * Sets up the main scene: it publishes the manager through two static references, makes the bottom
 * bar, and on start opens the main panel and listens for success messages until it is destroyed.
 */
#include "client/mainhub/MainSceneManager.h"

#include "client/events/words/JiZiHuiShouPanel.h"
#include "client/net/Opcodes.h"
#include "client/prelude.h"
#include "client/ui/PanelId.h"
#include "client/ui/popups/WaitingPanel.h"

Ref<MainSceneManager> MainSceneManager::mainSceneInstance;

/// The bar at the bottom is none of the manager's panels: nothing closes it.
void MainSceneManager::OnCreate() {
    // Set first, so that the bar made below can already find its manager.
    instance = this;
    mainSceneInstance = this;
    Make("UI/MainPanel/MainDownPanel", bottom);
}

void MainSceneManager::OnStart() {
    Create(PANEL_ID::MainPanel);
    listening.Add(Opcodes::RESPONSE_SUCCESS_PACKAGE, Bind(this, &UIManager::SuccessTip));
    JiZiHuiShouPanel::ShowUntold();
}

void MainSceneManager::OnDestroy() { listening.RemoveAll(); }

void MainSceneManager::ShowWaitingPanel() { waitingPanel->Show(); }
void MainSceneManager::HideWaitingPanel() { waitingPanel->Hide({}); }
