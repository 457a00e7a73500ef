#include "client/ui/controls/BaseDropMenuPanel.h"

#include "client/core/EventCenter.h"
#include "client/core/constants/GameEventTypeDefine.h"
#include "client/ui/UIManager.h"

namespace {
CallBackFunctionWithObject Closing(BaseDropMenuPanel* menu) {
    return {menu, static_cast<void (BaseDropMenuPanel::*)(Value)>(&BaseDropMenuPanel::ClosePanel)};
}
}

void BaseDropMenuPanel::Create(std::string menuType) { this->menuType = menuType; }

void BaseDropMenuPanel::ShowView() {}

void BaseDropMenuPanel::ClosePanel(Value) { UIManager::instance->Destroy(intPanelId); }

void BaseDropMenuPanel::OnStart() {
    EventCenter::instance->AddListener(GameEventTypeDefine::ClickStage, Closing(this));
    ShowView();
}

void BaseDropMenuPanel::OnDestroy() {
    EventCenter::instance->RemoveListener(GameEventTypeDefine::ClickStage, Closing(this));
    BasePanel::OnDestroy();
}
