/*
 * Ties an event panel to one place on the map, kept as pos and line, and carries the player from
 * it to whatever follows. Open() hands the place to Create(), which starts listening and draws.
 * Show() and the closing code fetch the data again through LookUp(), so the pointers belong to the
 * current state of the map. RemovePanel() sets a mark that Remove() needs before it goes on to
 * Proceed().
 */
#include "client/expedition/events/YuanZhengEventPanel.h"

#include "client/config/StaticDataPool.h"
#include "client/config/StaticYuanZhengEventPool.h"
#include "client/core/Any.h"
#include "client/core/constants/GameEventTypeDefine.h"
#include "client/model/DataPool.h"
#include "client/model/YuanZhengModel.h"
#include "client/net/Opcodes.h"
#include "client/prelude.h"
#include "client/ui/PanelId.h"

void YuanZhengEventPanel::Open(PANEL_ID panel, int pos, int line) {
    if (auto opened = Panels().Open<YuanZhengEventPanel>(panel)) opened->Create(pos, line);
}

bool YuanZhengEventPanel::IsAnyOpen() {
    return Any(Panels().goList, [](const Ref<Node>& panel) { return panel && panel->Get<YuanZhengEventPanel>(); });
}

void YuanZhengEventPanel::Create(int pos, int line) {
    this->pos = pos;
    this->line = line;
    listening.Add(Opcodes::RESPONSE_YUANZHENG, Bind(this, &YuanZhengEventPanel::LeaveEndedRun));
    Show(Value());
}

void YuanZhengEventPanel::Show(Value) { LookUp(); }

bool YuanZhengEventPanel::LookUp() {
    lineVo = Data().yuanzhengModel->GetLine(line);
    eventVo = lineVo ? lineVo->GetEvent(pos) : nullptr;
    staticEventVo = eventVo ? Tables().staticYuanZhengEventPool->GetStaticDataVo(eventVo->evtId) : nullptr;
    return static_cast<bool>(eventVo);
}

int YuanZhengEventPanel::Kind() { return staticEventVo ? staticEventVo->type : 0; }

/// The last attempt may end the run too, but leaves its event to the player. Only a new day brings attempts.
bool YuanZhengEventPanel::IsOver() {
    return LookUp() && !lineVo->over && !Data().yuanzhengModel->start && Data().yuanzhengModel->times > 0;
}

void YuanZhengEventPanel::LeaveEndedRun(Value) {
    if (IsOver()) Panels().Destroy(panelId);
}

void YuanZhengEventPanel::RemovePanel() { closed = true; }

void YuanZhengEventPanel::Remove() {
    listening.RemoveAll();
    // IsOver() is also false when the event is gone, so LookUp() is tested first; Proceed() then
    // finds lineVo and eventVo set.
    if (closed && Panels().GetPanelById(PANEL_ID::YuanZhengPanel) && LookUp() && !IsOver()) Proceed();
}

void YuanZhengEventPanel::Proceed() { Events().CallEvent(GameEventTypeDefine::YuanZhengEventBarUpdate, this); }
