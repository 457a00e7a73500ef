/*
 * Shows one chapter of the menu and, when touched, hands its number to the callback and closes the
 * menu.
 */
#include "client/stage/review/JuQingHuiGuMenuBar.h"

#include "client/core/forms/LanguageTool.h"
#include "client/prelude.h"
#include "client/ui/PanelId.h"

void JuQingHuiGuMenuBar::Create(Value data) {
    // The order is fixed by ShowMenu of the menu panel: first the chapter, then the callback.
    Ref<List<Value>> entry = data.As<List<Value>>();
    charpterId = entry->At(0).Convert<int>();
    func = entry->At(1).Convert<Callback<void(Value)>>();
    txtTitle->SetText(LanguageTool::GetMapName(charpterId));
    txtCharpter->SetText(Number::ToText(charpterId) + ".");
}

void JuQingHuiGuMenuBar::BtnClick(Ref<Node> clicked) {
    EndlessScrollerBar::BtnClick(clicked);
    func(charpterId);
    Panels().Destroy(PANEL_ID::JuQingHuiGuMenuPanel);
}
