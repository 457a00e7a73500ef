/*
 * Leads the player through the tasks that come before an artifact's activation: starting, giving
 * up, finishing with a scroll and activating. A task response redraws everything through `Show`,
 * which compares the model's running artifact with `heroTemplatedId`, so that id must be set
 * beforehand. `finish` and `itemNum` are refreshed there and decide what the buttons do. `request`
 * holds back another finish or activation while one is open.
 */
#include "client/bag/artifacts/ArtifactTasks.h"

#include "client/bag/artifacts/Artifacts.h"
#include "client/bag/artifacts/ShenQiConfirmPanel.h"
#include "client/config/StaticDataPool.h"
#include "client/config/StaticShenQiPool.h"
#include "client/core/forms/AITool.h"
#include "client/hero/HeroDefine.h"
#include "client/model/Active7Vo.h"
#include "client/model/DataPool.h"
#include "client/model/HeroModel.h"
#include "client/model/PackageModel.h"
#include "client/model/PayModel.h"
#include "client/model/RoleVo.h"
#include "client/model/ShenQiModel.h"
#include "client/net/AnalyticsManager.h"
#include "client/net/EquipPackets.h"
#include "client/net/Opcodes.h"
#include "client/prelude.h"
#include "client/shop/ads/ChaoZhiLiBaoPanel.h"
#include "client/ui/WidgetTool.h"
#include "client/ui/lists/EndlessScrollView.h"

namespace {
constexpr int NoTask = -1;
constexpr int ScrollOfCompletion = 4300035;
constexpr int WeekPack = 20101, MonthPack = 20201;  // they hold such scrolls
constexpr int WeekTab = 2, MonthTab = 3;
constexpr const char* TaskRow = "UI/ShenQiPanel/ShenQiTaskBar";

void OfferScrolls() {
    // The month pack is offered first and the week pack only once the month pack is bought; with
    // both bought there is just a toast.
    bool monthBought = Data().payModel->monthPays->Contains(MonthPack);
    if (monthBought && Data().payModel->weekPays->Contains(WeekPack)) return Tip(Tr("fenhang0358"));
    if (auto packs = Panels().Open<ChaoZhiLiBaoPanel>()) packs->Create(monthBought ? WeekTab : MonthTab);
}
}

void ArtifactTasks::OnStart() {
    OnClick(Bind(this, &ArtifactTasks::BtnClick), btnStart->GetNode(), btnFangQi, btnLiJiWanCheng, btnJiHuo->GetNode());
    listening.Add(Opcodes::RESPONSE_SHENQITASK, Bind(this, &ArtifactTasks::Show));
    listening.Add(Opcodes::RESPONSE_ROLE_INFO, Bind(this, &ArtifactTasks::ShowRoleInfo));
    listening.Add(Opcodes::RESPONSE_PACKAGE, Bind(this, &ArtifactTasks::CountScrolls));
    // The listener brings later changes only, so the present amount is drawn here.
    ShowRoleInfo({});
}

void ArtifactTasks::Show(Value) {
    // Comes before the early return, so that a response frees the buttons even if the table row is
    // missing.
    request.Close();
    staticVo = Tables().staticShenQiPool->GetStaticDataVo(heroTemplatedId);
    if (!staticVo) return Log::Error("the artifact table has no row " + std::to_string(heroTemplatedId));
    Ref<ShenQiModel> model = Data().shenQiModel;
    bool running = model->id == heroTemplatedId;
    scroller->Remove();
    // A running task brings its progress along; otherwise the table gives bare task ids, and the
    // rows receive those instead.
    if (running) {
        for (const Ref<Active7Vo>& task : *model->tasks) scroller->AddChild(TaskRow, task);
    } else {
        for (int task : *staticVo->task) scroller->AddChild(TaskRow, task);
    }
    scroller->Init();

    // `TasksDone` looks at whichever artifact's tasks are in the model, so its answer counts only
    // when that is this one.
    finish = running && Artifacts::TasksDone();
    btnStart->GetNode()->Active(!running);
    // The start button stays visible but dim while another artifact's task runs; `AskToStart` then
    // tells the player why.
    WidgetTool::Light(btnStart, model->id == NoTask);
    btnJiHuo->GetNode()->Active(finish);
    btnFangQi->Active(running && !finish);
    btnLiJiWanCheng->Active(running && !finish);
    txtJiHuo->SetText(std::to_string(staticVo->jihuoCost));
    CountScrolls({});
}

void ArtifactTasks::CountScrolls(Value) {
    itemNum = Data().packageModel->GetItemNumByTemplateId(ScrollOfCompletion);
    txtItemNum->SetText(std::to_string(itemNum));
    // Without a scroll the button turns grey, and a click leads to `OfferScrolls`.
    AITool::SetImgGrey(btnLiJiWanCheng, itemNum < 1);
}

void ArtifactTasks::ShowRoleInfo(Value) { txtShenQiSuiPian->SetText(std::to_string(Data().roleVo->shenqiSuiPian)); }

void ArtifactTasks::BtnClick(Ref<Node> clicked) {
    if (clicked == btnStart->GetNode()) AskToStart();
    else if (clicked == btnFangQi) Confirm(Tr("dishiwupi0204"), Bind(this, &ArtifactTasks::OK));
    else if (clicked == btnLiJiWanCheng) AskToFinish();
    else if (clicked == btnJiHuo->GetNode()) Activate();
}

void ArtifactTasks::AskToStart() {
    // The main role is not looked up among the heroes; any other hero must be owned.
    if (heroTemplatedId != HeroDefine::MainRole && !Data().heroModel->HaveHero(heroTemplatedId))
        return Tip(Tr("diwupi0067"));
    if (Data().shenQiModel->id != NoTask) {
        Log::Info("the task of artifact " + std::to_string(Data().shenQiModel->id) + " is running");
        return Tip(Tr("shenqi0001"));
    }
    if (auto question = Panels().Open<ShenQiConfirmPanel>()) question->Create(heroTemplatedId);
}

void ArtifactTasks::OK(Value) {
    Send<ShenQiPacket>(ShenQiPacket::OPERATE_FANGQI, heroTemplatedId);
    Panels().Destroy(intPanelId);
    if (std::string quest = Artifacts::QuestName(heroTemplatedId); !quest.empty())
        AnalyticsManager::instance->FailQuest(quest);
}

void ArtifactTasks::AskToFinish() {
    // `itemNum` is the count from the last `CountScrolls`, which runs again with each package
    // response.
    if (itemNum < 1) OfferScrolls();
    else if (!request.IsOpen()) Confirm(Tr("fenhang0360"), Bind(this, &ArtifactTasks::FinishNow));
}

void ArtifactTasks::FinishNow(Value) {
    Send<ShenQiPacket>(ShenQiPacket::OPERATE_USEITEM, heroTemplatedId);
    request.Open();
}

bool ArtifactTasks::Activate() {
    if (request.IsOpen()) return false;
    // `finish` is tested first: it is false until `Show` has run, so the cost is not read while
    // `staticVo` is still unset. If both conditions fail, the toast is the one for unfinished
    // tasks.
    if (!finish || Data().roleVo->shenqiSuiPian < staticVo->jihuoCost) {
        Tip(Tr(finish ? "diwupi0068" : "diwupi0069"));
        return false;
    }
    Send<ShenQiPacket>(ShenQiPacket::OPERATE_JIHUO, heroTemplatedId);
    request.Open();
    if (std::string quest = Artifacts::QuestName(heroTemplatedId); !quest.empty())
        AnalyticsManager::instance->SuccessQuest(quest);
    return true;
}

void ArtifactTasks::OnShenQiJiHuo(Value) {
    // Ignores news that leaves this artifact inactive, so the panel closes only when there is a
    // view to open in its place.
    if (!Artifacts::IsActive(heroTemplatedId)) return;
    Panels().Destroy(intPanelId);
    Artifacts::Open(heroTemplatedId);
}
