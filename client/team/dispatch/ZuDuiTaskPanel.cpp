/*
 * Shows the daily tasks under the current boss and lets the player plan, send and claim them in
 * bulk. The three buttons work on two sources: the task list in the model and the plan that the
 * panel creates when it starts. Requests go out as packets, and the model's answer comes back as
 * the everyday-task event, which redraws the panel through ShowView. PlanAll raises that same
 * event itself, since planning changes nothing on the server. Once the current map differs from
 * the one at the start, the next redraw closes the panel instead.
 */
#include "client/team/dispatch/ZuDuiTaskPanel.h"

#include "client/config/StaticZuDuiBossPool.h"
#include "client/core/Any.h"
#include "client/core/forms/OutOf.h"
#include "client/hero/widgets/HeroLook.h"
#include "client/model/DataPool.h"
#include "client/model/RoleVo.h"
#include "client/model/ZuDuiInfoVo.h"
#include "client/model/ZuDuiModel.h"
#include "client/net/Opcodes.h"
#include "client/net/WarPackets.h"
#include "client/prelude.h"
#include "client/team/BossMaps.h"
#include "client/team/TeamRules.h"
#include "client/team/dispatch/DispatchRules.h"
#include "client/team/dispatch/ZuDuiTaskTaskTempData.h"
#include "client/ui/PanelId.h"
#include "client/ui/lists/EndlessScrollView.h"
#include "client/ui/lists/ListTool.h"

namespace {
constexpr int FigureDepth = 20;
constexpr int MostOwnDamage = 2700;
constexpr int TasksInView = 4;
const Vector3 HitPlace{0, 71, 0};

// Ranks a task for SortTask: 1 when it has ended, -1 while it runs, 0 for the rest.
int Urgency(const Ref<ZuDuiTaskVo>& task) {
    if (DispatchRules::HasEnded(task)) return 1;
    return DispatchRules::IsRunning(task) ? -1 : 0;
}
}

void ZuDuiTaskPanel::OnStart() {
    // Both values stay as they are now for the panel's whole life. ShowView compares the map with
    // lastMapId to notice that the boss has changed, and ShowBoss compares the hp with lastHp.
    lastHp = Data().zuDuiModel->hp;
    lastMapId = BossMaps::Current();
    listening.Add(Opcodes::RESPONSE_GROUP_EVERYDAYTASK, Bind(this, &ZuDuiTaskPanel::ShowView));
    // The player's damage comes with the team, which may arrive after the tasks.
    listening.Add(Opcodes::RESPONSE_GROUP_INFO, Bind(this, &ZuDuiTaskPanel::ShowOwnDamage));
    // The constructor also makes this plan the shared instance and empties the one before it.
    plan = New<ZuDuiTaskTaskTempData>();
    OnClick(Bind(this, &ZuDuiTaskPanel::BtnClick), btnXuanZe, btnPaiQian, btnLingQu);
    ShowView({});
}

/// The panel may have been opened again, with a plan of its own, before this one is gone.
void ZuDuiTaskPanel::Remove() {
    if (ZuDuiTaskTaskTempData::instance == plan) ZuDuiTaskTaskTempData::ClearZuDuiTaskData();
}

void ZuDuiTaskPanel::ShowView(Value) {
    if (BossMaps::Current() != lastMapId) return Panels().Destroy(PANEL_ID::ZuDuiTaskPanel);
    // A claim stays open while its task is still in the model and still ended. Any other claim is
    // dropped here, so that ClaimAll can ask for that task id again.
    claiming.Keep([](int taskId) {
        Ref<ZuDuiTaskVo> task = Data().zuDuiModel->GetTask(taskId);
        return task && DispatchRules::HasEnded(task);
    });
    ShowTasks();
    ShowBoss();
    ShowOwnDamage({});
    redPoint->Active(Any(Data().zuDuiModel->cells, DispatchRules::HasEnded));
}

// A negative result puts a first: for an ended a and a running b it is -1 - 1 = -2.
int ZuDuiTaskPanel::SortTask(Ref<ZuDuiTaskVo> a, Ref<ZuDuiTaskVo> b) { return Urgency(b) - Urgency(a); }

void ZuDuiTaskPanel::ShowTasks() {
    RefList<ZuDuiTaskVo> tasks = Data().zuDuiModel->cells;
    // This sorts the model's own list, not a copy, so PlanAll and ClaimAll walk the tasks in this
    // order too.
    tasks->Sort(SortTask);
    ListTool::Refill(scrollView, "UI/ZuDuiZhanPanel/ZuDuiTaskBar", tasks);
    // Four tasks or fewer call Init after the refill; from the fifth on, it is left out.
    if (tasks->Count() <= TasksInView) scrollView->Init();
}

void ZuDuiTaskPanel::ShowBoss() {
    txtMapName->SetText(BossMaps::MapName(lastMapId));
    bossVo = BossMaps::Boss(lastMapId);
    // Without a boss entry the map name is already set, while life, name and figure stay as they
    // were.
    if (!bossVo) return;
    BossMaps::ShowLife(txtProgress, imgProgress, bossVo);
    txtName->SetText("BOSS:  " + BossMaps::BossName(lastMapId));
    // The figure is made anew on every redraw, so the old one has to go first.
    Tools::ClearTransFormChild(tsHero);
    HeroLook::MakeFigure(tsHero, bossVo->templateId, 0, FigureDepth);
    if (Data().zuDuiModel->hp < lastHp) Make("Effects/zudui/gongjiBoss", tsHero, HitPlace);
}

void ZuDuiTaskPanel::ShowOwnDamage(Value) {
    Ref<ZuDuiRoleVo> own = TeamRules::Team()->roles->Find(
        [](const Ref<ZuDuiRoleVo>& member) { return member->name == Data().roleVo->roleName; });
    // Damage is capped for display: 3100 shows as 2700 of 2700. A player who is not found among
    // the members shows 0.
    txtTeamDamage->SetText(OutOf(std::min(own ? own->roleDamage : 0, MostOwnDamage), MostOwnDamage));
}

void ZuDuiTaskPanel::BtnClick(Ref<Node> clicked) {
    // The buttons are told apart by node name, so renaming a node in the layout breaks its button
    // without a compile error.
    const std::string& name = clicked->Name();
    if (name == "btnXuanZe") PlanAll();
    else if (name == "btnPaiQian") DispatchAll();
    else if (name == "btnLingQu") ClaimAll();
}

void ZuDuiTaskPanel::PlanAll() {
    plan->ToolCreateAllWaitHero();
    if (!plan->ZuDuiTaskList->IsEmpty()) Events().CallEvent(Opcodes::RESPONSE_GROUP_EVERYDAYTASK, {});
}

void ZuDuiTaskPanel::DispatchAll() {
    bool sent = false;
    for (int taskId : *plan->ZuDuiTaskList) {
        // A task that was planned while its request was under way has left meanwhile.
        Ref<ZuDuiTaskVo> task = Data().zuDuiModel->GetTask(taskId);
        // Skipped tasks send nothing, and if all are skipped the second tip below appears.
        if (!task || !DispatchRules::IsOpen(task)) continue;
        Send<ZuDuiTaskPacket>(ZuDuiTaskPacket::START_TASK, taskId, ZuDuiTaskTaskTempData::PartyOf(taskId));
        sent = true;
    }
    Tip(Tr(sent ? "dishiwupi0094" : "dishiwupi0095") + "！");
    // Cleared after the loop, which walks this very list and reads each party from the plan
    // through PartyOf.
    plan->ClearList();
}

void ZuDuiTaskPanel::ClaimAll() {
    RefList<ZuDuiTaskVo> tasks = Data().zuDuiModel->cells;
    if (!Any(tasks, DispatchRules::HasEnded)) return Tip(Tr("dishiwupi0097"));
    bool sent = false;
    for (const Ref<ZuDuiTaskVo>& task : *tasks) {
        // HasEnded comes first, so no claim is opened for an unfinished task. TryOpen then refuses
        // a task whose claim is still under way, which keeps a second click from asking twice.
        if (!DispatchRules::HasEnded(task) || !claiming.TryOpen(task->taskId)) continue;
        Send<ZuDuiTaskPacket>(ZuDuiTaskPacket::GET_REWARD, task->taskId);
        sent = true;
    }
    // Silent when tasks have ended but all their claims are already under way.
    if (sent) Tip(Tr("dishiwupi0096"));
}
