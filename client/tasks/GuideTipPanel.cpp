#include "client/tasks/GuideTipPanel.h"

#include "client/battle/BattleResultPanel.h"
#include "client/config/StaticGuideTipPool.h"
#include "client/model/OpenSystemModel.h"
#include "client/net/RolePackets.h"
#include "client/prelude.h"
#include "client/stage/StageRules.h"
#include "client/tasks/GuideIconFlyPanel.h"

namespace {
/// The later tips, but for three, are only for new players.
bool Outgrown(int id) {
    bool forBeginners = id >= 62 && (id < 70 || id > 72);
    return forBeginners && StageRules::Passed(199);
}
}

/// On a hidden page this runs only when the page is first shown, which may be after its owner has checked it.
void GuideTipPanel::OnCreate() {
    LoadRow();
    GetNode()->Active(active && !awaitsFlight);
}

void GuideTipPanel::OnDestroy() {
    Events().RemoveListener(GameEventTypeDefine::PnClose, Bind(this, &GuideTipPanel::OnPnClose));
}

void GuideTipPanel::Create(int id) {
    this->id = id;
    LoadRow();
}

void GuideTipPanel::LoadRow() {
    Ref<StaticGuideTipPool> tips = Tables().staticGuideTipPool;
    vo = tips ? tips->GetStaticDataVo(id) : nullptr;
    if (vo && txtDesc) txtDesc->SetText(vo->desc);
}

bool GuideTipPanel::IsDue() {
    return vo && vo->level < StageRules::Stage() && !Data().openSystemModel->openBtns->Contains(id);
}

bool GuideTipPanel::CheckActive() {
    LoadRow();
    active = IsDue() && !Outgrown(id);
    awaitsFlight = active && vo->flyId >= 1 && !Data().openSystemModel->openBtnsFirstId->Contains(id);
    if (awaitsFlight) Events().AddListener(GameEventTypeDefine::PnClose, Bind(this, &GuideTipPanel::OnPnClose));
    GetNode()->Active(active && !awaitsFlight);
    return active;
}

/// It goes on listening: leaving during the event would make another listener miss this result.
void GuideTipPanel::OnPnClose(Value panel) {
    Ref<List<int>> flown = Data().openSystemModel->openBtnsFirstId;
    if (!awaitsFlight || !panel.As<BattleResultPanel>() || !IsDue() || flown->Contains(id)) return;
    awaitsFlight = false;
    GetNode()->Active(true);
    flown->Add(id);
    if (auto notice = Panels().Open<GuideIconFlyPanel>(PANEL_ID::GuideIconFlyPanel)) notice->Create(vo);
}

void GuideTipPanel::ClickTip() {
    if (!GetNode()->Active() || !IsDue()) return;
    OpenSystemModel& followed = *Data().openSystemModel;
    followed.openBtns->Add(id);
    if (vo->repeatLevel == 0) Send<BtnTipsPacket>(id);
    else if (!followed.openBtnsTemp->Contains(id)) followed.openBtnsTemp->Add(id);
    GetNode()->Active(false);
    active = false;
    Events().CallEvent(Opcodes::RESPONSE_OPENSYSTEM, id);
}

void GuideTipPanel::SettleRepeating(bool won) {
    OpenSystemModel& followed = *Data().openSystemModel;
    for (int id : *followed.openBtnsTemp->Copy()) {
        Ref<StaticGuideTipVo> row = Tables().staticGuideTipPool->GetStaticDataVo(id);
        if (row && row->repeatLevel < StageRules::Stage()) {
            followed.openBtnsTemp->Remove(id);
            Send<BtnTipsPacket>(id);
        } else if (!won) {
            followed.openBtns->Remove(id);
        }
    }
    Events().CallEvent(Opcodes::RESPONSE_OPENSYSTEM, 1);
}
