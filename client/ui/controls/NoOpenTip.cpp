#include "client/ui/controls/NoOpenTip.h"

#include "client/core/forms/Tr.h"
#include "client/ui/UIManager.h"

void NoOpenTip::OnStart() { Listener::Of(btn)->onClick = Bind(this, &NoOpenTip::BtnClick); }
void NoOpenTip::BtnClick(Ref<Node>) { UIManager::instance->CreateTipsPanel(Tr("dishiwupi0253"), 0); }

void ClickClose::OnStart() { Listener::Of(btnClose)->onClick = Bind(this, &ClickClose::BtnClick); }
void ClickClose::BtnClick(Ref<Node>) { GetNode()->Destroy(); }

void TipsPointManager::OnStart() {}
void TipsPointManager::OnFrame() {}
