/*
 * Ties the menu's life to an event: on start it subscribes to stage clicks, and the handler
 * destroys the panel by its id.
 */
#include "client/ui/controls/BaseDropMenuPanel.h"

#include "client/core/constants/GameEventTypeDefine.h"
#include "client/prelude.h"

namespace {
CallBackFunctionWithObject Closing(BaseDropMenuPanel* menu) {
    return {menu, static_cast<void (BaseDropMenuPanel::*)(Value)>(&BaseDropMenuPanel::ClosePanel)};
}
}

void BaseDropMenuPanel::Create(std::string menuType) { this->menuType = menuType; }

// Empty by default. `OnStart` calls it, so an override that reads `menuType` needs `Create` to
// have run before.
void BaseDropMenuPanel::ShowView() {}

void BaseDropMenuPanel::ClosePanel(Value) { Panels().Destroy(intPanelId); }

void BaseDropMenuPanel::OnStart() {
    listening.Add(GameEventTypeDefine::ClickStage, Closing(this));
    ShowView();
}
