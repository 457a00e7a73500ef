/*
 * Connects click handlers on start: one component answers with a translated tip, another destroys
 * its own node, and the third does nothing in its hooks.
 */
#include "client/ui/controls/NoOpenTip.h"

#include "client/prelude.h"

void NoOpenTip::OnStart() { OnClick(Bind(this, &NoOpenTip::BtnClick), btn); }
void NoOpenTip::BtnClick(Ref<Node>) { Tip(Tr("dishiwupi0253")); }

void ClickClose::OnStart() { OnClick(Bind(this, &ClickClose::BtnClick), btnClose); }
void ClickClose::BtnClick(Ref<Node>) { GetNode()->Destroy(); }

void TipsPointManager::OnStart() {}
void TipsPointManager::OnFrame() {}
