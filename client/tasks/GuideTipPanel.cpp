#include "client/tasks/GuideTipPanel.h"

#include "client/battle/BattleResultPanel.h"
#include "client/config/StaticDataPool.h"
#include "client/config/StaticGuideTipPool.h"
#include "client/core/constants/GameEventTypeDefine.h"
#include "client/model/DataPool.h"
#include "client/model/OpenSystemModel.h"
#include "client/net/Opcodes.h"
#include "client/net/RolePackets.h"
#include "client/prelude.h"
#include "client/stage/StageRules.h"
#include "client/tasks/GuideIconFlyPanel.h"
#include "client/tasks/GuideManager.h"
#include "client/tasks/GuideMaskPanel.h"

#include <cmath>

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

/// The buttons of a bar are closer together than the words of their bubbles are wide, and one button can have several.
/// The last one shows; the others wait until it has folded or gone. All of them let the guide finish first.
void GuideTipPanel::OnLateFrame() {
    if (bobbing && bubble) bobbing->Active(!IsCovered());
}

bool GuideTipPanel::IsCovered() {
    Ref<GuideMaskPanel> guide = GuideManager::Instance()->guideMaskPanel;
    if (guide && guide->IsSpeaking()) return true;
    Ref<Node> parent = GetNode()->Parent();
    for (int i = parent->ChildCount() - 1; i > GetNode()->Place(); --i) {
        Ref<Node> node = parent->Child(i);
        Ref<GuideTipPanel> other = node->Active() ? node->Get<GuideTipPanel>() : nullptr;
        if (other && other->bubble && other->bobbing->Active() && !other->IsFolded() && Touches(other)) return true;
    }
    return false;
}

/// After a while the template leaves nothing of it but the pointer.
bool GuideTipPanel::IsFolded() { return fold->Scale().x < 0.5f; }

bool GuideTipPanel::Touches(Ref<GuideTipPanel> other) {
    auto place = [](GuideTipPanel& tip) { return tip.GetNode()->Position() + tip.bubble->GetNode()->Position(); };
    Vector3 apart = place(*this) - place(*other);
    return std::abs(apart.x) * 2 < static_cast<float>(bubble->Width() + other->bubble->Width()) &&
           std::abs(apart.y) * 2 < static_cast<float>(bubble->Height() + other->bubble->Height());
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
    const OpenSystemModel& followed = *Data().openSystemModel;
    return vo && vo->level < StageRules::Stage() && !followed.openBtns->Contains(id) &&
           !followed.repeatingAway->Contains(id);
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
    if (auto notice = Panels().Open<GuideIconFlyPanel>()) notice->Create(vo);
}

void GuideTipPanel::ClickTip() {
    if (!GetNode()->Active() || !IsDue()) return;
    OpenSystemModel& followed = *Data().openSystemModel;
    followed.openBtns->Add(id);
    if (vo->repeatLevel == 0) Send<BtnTipsPacket>(id);
    else if (!followed.openBtnsTemp->Contains(id)) followed.openBtnsTemp->Add(id);
    if (vo->repeatLevel != 0) followed.repeatingAway->Add(id);
    GetNode()->Active(false);
    active = false;
    Events().CallEvent(Opcodes::RESPONSE_OPENSYSTEM, id);
}

void GuideTipPanel::SettleRepeating(bool won) {
    OpenSystemModel& followed = *Data().openSystemModel;
    for (int id : *followed.openBtnsTemp->Copy()) {
        Ref<StaticGuideTipVo> row = Tables().staticGuideTipPool->GetStaticDataVo(id);
        if (!won) followed.repeatingAway->Remove(id);
        if (row && row->repeatLevel < StageRules::Stage()) {
            followed.openBtnsTemp->Remove(id);
            Send<BtnTipsPacket>(id);
        } else if (!won) {
            followed.openBtns->Remove(id);
        }
    }
    Events().CallEvent(Opcodes::RESPONSE_OPENSYSTEM, 1);
}
