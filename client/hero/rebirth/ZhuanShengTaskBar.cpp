/*
 * Shows a task with its text, its progress and a button that leads to where it is done. `Create`
 * takes either an `Active7Vo` with its count or a bare task id, which shows the task as not begun
 * and without a button. Both ways share `ShowProgress`.
 */
#include "client/hero/rebirth/ZhuanShengTaskBar.h"

#include "client/config/StaticDataPool.h"
#include "client/config/StaticShenQiTaskPool.h"
#include "client/core/forms/OutOf.h"
#include "client/hero/widgets/HeroLook.h"
#include "client/mainhub/JumpTool.h"
#include "client/model/Active7Vo.h"
#include "client/prelude.h"
#include "client/ui/PanelId.h"

namespace {
constexpr int UncountedTask = 1;
constexpr int TypeWithoutLink = 45;
}

void ZhuanShengTaskBar::OnStart() {
    EndlessScrollerBar::OnStart();
    OnClick(Bind(this, &ZhuanShengTaskBar::BtnClick), btnGo);
}

void ZhuanShengTaskBar::Create(Value data) {
    EndlessScrollerBar::Create(data);
    taskVo = data.As<Active7Vo>();
    staticVo = Tables().staticShenQiTaskPool->GetStaticDataVo(taskVo ? taskVo->id : data.Convert<int>());
    if (staticVo) return taskVo ? Show() : ShowStatic();
    // Nothing of the row's last task may stay.
    txtDesc->SetText("");
    txtProgress->SetText("");
    imgProgress->FillAmount(0);
    btnGo->Active(false);
    imgFinish->Active(false);
}

void ZhuanShengTaskBar::Show() {
    ShowProgress(taskVo->num);
    bool complete = taskVo->num >= staticVo->target;
    imgFinish->Active(complete);
    // At a target of 10, a count of 9 keeps the button, and 10 swaps it for the finish mark.
    btnGo->Active(!complete && staticVo->type != TypeWithoutLink);
}

void ZhuanShengTaskBar::ShowStatic() {
    ShowProgress(0);
    imgFinish->Active(false);
    btnGo->Active(false);
}

void ZhuanShengTaskBar::ShowProgress(int done) {
    txtDesc->SetText(Text::Replace(staticVo->desc, "\\，", ","));
    txtProgress->SetText(OutOf(done, staticVo->target));
    // Hides only the numbers; the bar below is filled all the same.
    txtProgress->GetNode()->Active(staticVo->id != UncountedTask);
    imgProgress->FillAmount(HeroLook::Share(done, staticVo->target));
}

void ZhuanShengTaskBar::BtnClick(Ref<Node> clicked) {
    EndlessScrollerBar::BtnClick(clicked);
    if (clicked != btnGo) return;
    // `Create` hides the button when there is no static row, so `staticVo` is set when a tap gets
    // here.
    JumpTool::Jump(staticVo->type);
    Panels().Destroy(PANEL_ID::ZhuanShengTaskPanel);
    Panels().Destroy(PANEL_ID::ShenQiTaskMainPanel);
}
