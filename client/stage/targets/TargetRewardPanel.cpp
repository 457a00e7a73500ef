/*
 * Lists the stage targets in sorted order and remembers a checkbox per role in local storage.
 * ShowView rebuilds the list and reads the checkbox state back; Select stores it.
 */
#include "client/stage/targets/TargetRewardPanel.h"

#include "client/config/StaticDataPool.h"
#include "client/config/StaticTargetRewardPool.h"
#include "client/core/localStorage.h"
#include "client/model/DataPool.h"
#include "client/model/RoleVo.h"
#include "client/prelude.h"
#include "client/stage/StageRules.h"
#include "client/ui/controls/SelfCheckBox.h"
#include "client/ui/lists/EndlessScrollView.h"

namespace {
std::string HideKey() { return Data().roleVo->roleId + "TargetRewardHide"; }
}

void TargetRewardPanel::OnStart() {
    selfCheckBox->callback = Bind(this, &TargetRewardPanel::Select);
    ShowView();
}

void TargetRewardPanel::ShowView() {
    // Sorting works in place, so a copy keeps the shared table in its own order.
    RefList<StaticTargetRewardVo> targets = Tables().staticTargetRewardPool->datapool->Copy();
    targets->Sort([this](const auto& a, const auto& b) { return Sort(a, b); });
    scroller->Remove();
    for (const Ref<StaticTargetRewardVo>& target : *targets)
        scroller->AddChild("UI/GameLevelPanel/TargetRewardBar", target);
    scroller->Init();
    selfCheckBox->Selected(!localStorage::getItem(HideKey()).empty());
}

int TargetRewardPanel::Sort(Ref<StaticTargetRewardVo> a, Ref<StaticTargetRewardVo> b) {
    // At stage 10, levels 5 and 12 give 1 - 0 = 1, which puts 5 last; two on the same side compare
    // by level.
    int reached = (a->level < StageRules::Stage()) - (b->level < StageRules::Stage());
    return reached != 0 ? reached : a->level - b->level;
}

void TargetRewardPanel::Select(int) { localStorage::setItem(HideKey(), selfCheckBox->Selected() ? "true" : ""); }
