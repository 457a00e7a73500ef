/*
 * Prepares a tab with its mark hidden and writes its name into both labels.
 */
#include "client/login/ServerTabBar.h"

void ServerTabBar::OnCreate() {
    if (!widget) widget = GetNode()->Get<Widget>();
    objNew->Active(false);
}

void ServerTabBar::SetName(const std::string& name) {
    txt->SetText(name);
    txt1->SetText(name);
}
