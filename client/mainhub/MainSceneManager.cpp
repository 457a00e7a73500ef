#include "client/mainhub/MainSceneManager.h"

#include "client/core/EventCenter.h"
#include "client/core/Tools.h"
#include "client/net/Opcodes.h"
#include "client/ui/popups/WaitingPanel.h"

Ref<MainSceneManager> MainSceneManager::mainSceneInstance;

/// The bar at the bottom is none of the manager's panels: nothing closes it.
void MainSceneManager::OnCreate() {
    instance = this;
    mainSceneInstance = this;
    Tools::CreateGameObject("UI/MainPanel/MainDownPanel", bottom, {}, {1, 1, 1});
}

void MainSceneManager::OnStart() {
    Create(PANEL_ID::MainPanel);
    EventCenter::instance->AddListener(Opcodes::RESPONSE_SUCCESS_PACKAGE, Bind(this, &UIManager::SuccessTip));
}

void MainSceneManager::OnDestroy() {
    EventCenter::instance->RemoveListener(Opcodes::RESPONSE_SUCCESS_PACKAGE, Bind(this, &UIManager::SuccessTip));
}

void MainSceneManager::ShowWaitingPanel() { waitingPanel->Show(); }
void MainSceneManager::HideWaitingPanel() { waitingPanel->Hide({}); }
