#include "client/mainhub/MainPanel.h"

void MainPanel::OnCreate() { BasePanel::OnCreate(); }
void MainPanel::OnFrame() {}
void MainPanel::OnDestroy() { BasePanel::OnDestroy(); }
