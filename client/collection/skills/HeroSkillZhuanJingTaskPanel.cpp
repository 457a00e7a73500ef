/*
 * Shows the tasks towards one hero's mastery and asks to start, activate or abandon them. Create
 * stores the template id, and ShowView works out the buttons, the cost and the list from the
 * model. It runs again on each RESPONSE_ZHUANSHEN6, so a started run appears through the model and
 * not through the click. Start, activation and abandoning go through a confirmation to Request.
 */
#include "client/collection/skills/HeroSkillZhuanJingTaskPanel.h"

#include "client/config/StaticDataPool.h"
#include "client/config/StaticShenQiTaskPool.h"
#include "client/config/StaticZhuanSheng6Pool.h"
#include "client/core/Any.h"
#include "client/core/forms/OutOf.h"
#include "client/hero/widgets/HeroLook.h"
#include "client/model/Active7Vo.h"
#include "client/model/DataPool.h"
#include "client/model/RoleVo.h"
#include "client/model/SkillZhuanJingModel.h"
#include "client/net/HeroPackets.h"
#include "client/net/Opcodes.h"
#include "client/prelude.h"
#include "client/ui/PanelId.h"
#include "client/ui/lists/EndlessScrollView.h"
#include "client/ui/lists/ListTool.h"

namespace {
constexpr const char* TaskRow = "UI/SkillPanel/HeroSkillZhuanJingTaskBar";

// A heroId of -1 means that no run is under way for any hero.
bool AnyTasksRun() { return Data().skillZhuanJingModel->heroId != -1; }

bool IsIncomplete(const Ref<Active7Vo>& task) {
    Ref<StaticShenQiTaskVo> row = Tables().staticShenQiTaskPool->GetStaticDataVo(task->id);
    // With a target of 10, a task at 9 is incomplete and one at 10 is done. A task without a table
    // row counts as incomplete, so it holds back activation.
    return !row || task->num < row->target;
}
}

void HeroSkillZhuanJingTaskPanel::SuperAwake() {
    OnClick(Bind(this, &HeroSkillZhuanJingTaskPanel::BtnClick), btnRule, btnStart, btnJiHuo, btnFangQi);
    listening.Add(Opcodes::RESPONSE_ZHUANSHEN6, Bind(this, &HeroSkillZhuanJingTaskPanel::ShowView));
}

void HeroSkillZhuanJingTaskPanel::Create(int templateId) {
    heroTemplatedId = templateId;
    ShowView({});
}

void HeroSkillZhuanJingTaskPanel::ShowView(Value) {
    staticZhuanSheng6Vo = Tables().staticZhuanSheng6Pool->GetStaticDataVo(heroTemplatedId);
    if (!staticZhuanSheng6Vo) return;
    const SkillZhuanJingModel& model = *Data().skillZhuanJingModel;
    bool running = model.heroId == heroTemplatedId;
    // The tasks in the model belong to the running template, so they are only judged when that is
    // the one shown.
    finish = running && !Any(model.tasks, IsIncomplete);
    txtJiBan->SetText(OutOf(staticZhuanSheng6Vo->costJiBan, Data().roleVo->jiban));
    btnStart->Active(!running);
    // If tasks run for template 12 while this panel shows 15, the start button stays visible but
    // dark, and AskStart answers a click with a message.
    HeroLook::Darken(btnStart, AnyTasksRun());
    btnJiHuo->Active(finish);
    btnFangQi->Active(running && !finish);

    ListTool::Refill(scrollView, [&] {
        // A running task brings its progress as an Active7Vo; before the start there are only ids
        // from the table, so the row has to accept both.
        if (running)
            for (const Ref<Active7Vo>& task : *model.tasks) scrollView->AddChild(TaskRow, task);
        else
            for (int id : *staticZhuanSheng6Vo->taskIds) scrollView->AddChild(TaskRow, id);
    });
}

void HeroSkillZhuanJingTaskPanel::BtnClick(Ref<Node> clicked) {
    // The rules need no table row, so they open even when the other buttons have nothing to work
    // on.
    if (clicked == btnRule) Panels().Create(PANEL_ID::HeroSkillZhuanJingRulePanel);
    else if (!staticZhuanSheng6Vo) return;
    else if (clicked == btnStart) AskStart();
    else if (clicked == btnJiHuo) AskActivate();
    else if (clicked == btnFangQi)
        Confirm(Tr("dishiwupi0190"), Bind(this, &HeroSkillZhuanJingTaskPanel::Request),
                SkillZhuanJingPacket::OPERATE_FANGQI);
}

void HeroSkillZhuanJingTaskPanel::AskStart() {
    // Tests for a run of any hero, since ShowView hides the button only during this hero's own
    // run.
    if (AnyTasksRun()) return Tip(Tr("dishiwupi0186"));
    Confirm(Tr("dishiwupi0185"), Bind(this, &HeroSkillZhuanJingTaskPanel::Request),
            SkillZhuanJingPacket::OPERATE_START_TASK);
}

void HeroSkillZhuanJingTaskPanel::AskActivate() {
    // The cost is checked before the question is put, so the player is not asked to confirm what
    // cannot be paid.
    int64_t cost = staticZhuanSheng6Vo->costJiBan;
    if (!finish) Tip(Tr("dishiwupi0189"));
    else if (Data().roleVo->jiban < cost) Tip(Tr("diwupi0078"));
    else Confirm(Tr("dishiwupi0187", cost), Bind(this, &HeroSkillZhuanJingTaskPanel::Activate));
}

void HeroSkillZhuanJingTaskPanel::Request(Value operation) {
    Send<SkillZhuanJingPacket>(operation.Convert<int>(), heroTemplatedId);
}

// The message and the closing follow the request at once, without waiting for its answer. Closing
// comes last because it destroys this very panel.
void HeroSkillZhuanJingTaskPanel::Activate(Value) {
    Request(SkillZhuanJingPacket::OPERATE_JIHUO);
    Tip(Tr("dishiwupi0188"));
    Panels().Destroy(PANEL_ID::HeroSkillZhuanJingTaskPanel);
}
