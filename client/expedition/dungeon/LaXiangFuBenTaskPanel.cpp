/*
 * Lists the figure dungeon's tasks and sends the claim of a finished one. The static row gives the
 * target and the model's TaskVo the progress; a row without a TaskVo counts as claimed. A claim
 * changes nothing on screen by itself: the panel sorts and refills its list when
 * RESPONSE_LAXIANG_FUBEN arrives, and the bars read their tasks again in Create.
 */
#include "client/expedition/dungeon/LaXiangFuBenTaskPanel.h"

#include "client/config/StaticDataPool.h"
#include "client/config/StaticLaXiangRenWuPool.h"
#include "client/core/forms/OutOf.h"
#include "client/expedition/figures/FigureHall.h"
#include "client/model/DataPool.h"
#include "client/model/LaXiangModel.h"
#include "client/model/TaskVo.h"
#include "client/net/ExpeditionPackets.h"
#include "client/net/Opcodes.h"
#include "client/prelude.h"
#include "client/ui/lists/EndlessScrollView.h"
#include "client/ui/rewards/Reward.h"

namespace {
/// The tasks that count challenges and wins.
constexpr int ChallengesTask = 3, WinsTask = 6;
/// What such a task shows as its progress once it is claimed.
constexpr int ClaimedProgress = 3;

int StateOf(const Ref<StaticLaXiangRenWuVo>& row) {
    // 2 can be claimed, 1 is under way, 0 was claimed; SortTask relies on this ranking.
    return LaXiangFuBenTaskPanel::CanClaim(row) ? 2 : Data().laxiangModel->GetTask(row->id) ? 1 : 0;
}

std::string ProgressOf(int taskId) {
    Ref<StaticLaXiangRenWuVo> row = Tables().staticLaXiangRenWuPool->GetStaticDataVo(taskId);
    Ref<TaskVo> task = Data().laxiangModel->GetTask(taskId);
    // A claimed task has no TaskVo left to count from, so the fixed 3 stands in as its progress.
    // Without a static row the text stays empty.
    return row ? OutOf(task ? task->complateTimes : ClaimedProgress, row->maxNum) : "";
}
}

void LaXiangFuBenTaskBar::OnStart() { OnClick(Bind(this, &LaXiangFuBenTaskBar::Claim), btnGet); }

void LaXiangFuBenTaskBar::Create(Value row) {
    EndlessScrollerBar::Create(row);
    staticVo = row.As<StaticLaXiangRenWuVo>();
    // A claim still pending from the previous filling would block the button for the row shown
    // now.
    claiming.Close();
    taskVo = Data().laxiangModel->GetTask(staticVo->id);
    imgTitle->SetText(staticVo->desc);
    for (const Ref<Node>& part : {btnGet, imgPt}) part->Active(LaXiangFuBenTaskPanel::CanClaim(staticVo));
    yilingqu->Active(!taskVo);
    // Only the first drop is shown, and only its count; a drop that cannot be parsed leaves the
    // label empty.
    std::optional<Reward> reward = Reward::Parse(staticVo->drop->IsEmpty() ? "" : staticVo->drop->First());
    dropNum->SetText(reward ? std::to_string(reward->count) : "");
}

void LaXiangFuBenTaskBar::Claim(Ref<Node>) {
    // A second tap while the claim is pending fails TryOpen, so it sends no second packet.
    if (claiming.TryOpen()) Send<LaXiangFuBenPacket>(0, LaXiangFuBenPacket::OPERATE_TASK, 0, staticVo->id);
}

// ---- the panel

void LaXiangFuBenTaskPanel::OnStart() {
    listening.Add(Opcodes::RESPONSE_LAXIANG_FUBEN, Bind(this, &LaXiangFuBenTaskPanel::Show));
    Show({});
}

bool LaXiangFuBenTaskPanel::CanClaim(Ref<StaticLaXiangRenWuVo> row) {
    Ref<TaskVo> task = Data().laxiangModel->GetTask(row->id);
    return task && task->complateTimes >= row->maxNum;
}

int LaXiangFuBenTaskPanel::SortTask(Ref<StaticLaXiangRenWuVo> a, Ref<StaticLaXiangRenWuVo> b) {
    // The higher state goes first: a claimable a against a claimed b gives 0 - 2 = -2, which puts
    // a ahead. Equal states fall back to the smaller id, which keeps the order stable between
    // refreshes.
    int order = StateOf(b) - StateOf(a);
    return order != 0 ? order : a->id - b->id;
}

void LaXiangFuBenTaskPanel::Show(Value) {
    FigureHall::ShowCoins(txtCoin);
    RefList<StaticLaXiangRenWuVo> rows = Tables().staticLaXiangRenWuPool->datapool;
    rows->Sort(SortTask);
    // The old rows have to go before the new ones are added, or each reply would lengthen the
    // list.
    scroller->Remove();
    for (const Ref<StaticLaXiangRenWuVo>& row : *rows)
        scroller->AddChild("UI/LaXiangGuanPanel/LaXiangFuBenTaskBar", row);
    scroller->Init();
    txtFuBenTime->SetText(ProgressOf(ChallengesTask));
    txtWinTime->SetText(ProgressOf(WinsTask));
}
