/*
 * Lists the camp war's tasks from the static table, sorted by the player's progress, and lets
 * finished ones be claimed. ProgressOf joins a table row with the player's task data and decides
 * both the order and the buttons. A claim is sent from its row; the task answer makes the panel
 * sort and fill again, which also frees the row for another claim.
 */
#include "client/campwar/ZhenYingZhanTaskPanel.h"

#include "client/config/StaticDataPool.h"
#include "client/config/StaticZhenYingZhanTaskPool.h"
#include "client/core/constants/ResourceType.h"
#include "client/core/forms/OutOf.h"
#include "client/model/DataPool.h"
#include "client/model/ZhenYingModel.h"
#include "client/net/Opcodes.h"
#include "client/net/WarPackets.h"
#include "client/prelude.h"
#include "client/ui/lists/ListTool.h"
#include "client/ui/lists/SelfScrollView.h"
#include "client/ui/rewards/DropItem.h"

namespace {
constexpr int IconSize = 84, DecorationSize = 60;

/// In the order of the list.
enum class Progress { Unknown, Reached, UnderWay, Claimed };

Progress ProgressOf(const Ref<StaticZhenYingZhanTaskVo>& row) {
    Ref<ZhenYingTaskVo> task = Data().zhenYingModel->GetZhenYingTaskVo(row->id);
    if (!task) return Progress::Unknown;
    // Asked before the count, since a claimed task has usually still reached its target.
    if (task->hadGetReward) return Progress::Claimed;
    // With a target of 5, a count of 5 is reached and 4 is under way.
    return task->num >= row->targetNum ? Progress::Reached : Progress::UnderWay;
}
}

void ZhenYingZhanTaskBar::OnStart() { OnClick(Bind(this, &ZhenYingZhanTaskBar::ClickBtn), btnLingQu); }

void ZhenYingZhanTaskBar::Create(Value data) {
    SelfScrollBar::Create(data);
    staticVo = data.As<StaticZhenYingZhanTaskVo>();
    // The row may now hold another task, which must not inherit a pending claim.
    claim.Close();
    Show();
}

void ZhenYingZhanTaskBar::Show() {
    if (!staticVo) return;
    txtTitle->SetText(staticVo->desc);
    ShowRewards();
    Ref<ZhenYingTaskVo> task = Data().zhenYingModel->GetZhenYingTaskVo(staticVo->id);
    if (!task) return;
    Progress progress = ProgressOf(staticVo);
    txtTime->SetText(OutOf(task->num, staticVo->targetNum));
    btnDo->Active(progress == Progress::UnderWay);
    btnLingQu->Active(progress == Progress::Reached);
    btnFinish->Active(progress == Progress::Claimed);
}

void ZhenYingZhanTaskBar::ShowRewards() {
    std::vector<std::string> rewards = Text::Split(staticVo->reward, "#");
    // One entry for each drop: missing ones become empty strings, which hide their drop, and extra
    // ones are cut off. Three rewards leave the fourth drop hidden.
    rewards.resize(drops->Count());
    for (int i = 0; i < drops->Count(); ++i) {
        Ref<DropItem> drop = drops->At(i);
        drop->GetNode()->Active(!rewards[i].empty());
        if (rewards[i].empty()) continue;
        drop->Create(rewards[i], false);
        int size = drop->itemType == ResourceType::DROP_ZHUANGBAN ? DecorationSize : IconSize;
        drop->icon->Size(size, size);
    }
}

void ZhenYingZhanTaskBar::ClickBtn(Ref<Node>) {
    if (claim.TryOpen()) Send<ZhenYingTaskPacket>(ZhenYingTaskPacket::GET_REWARD, staticVo->id);
}

void ZhenYingZhanTaskPanel::OnStart() {
    listening.Add(Opcodes::RESPONSE_ZHENYINGZHEN_TASK, Bind(this, &ZhenYingZhanTaskPanel::ShowView));
    ShowView({});
}

void ZhenYingZhanTaskPanel::ShowView(Value) {
    RefList<StaticZhenYingZhanTaskVo> tasks = Tables().staticZhenYingZhanTaskPool->datapool;
    tasks->Sort(Sort);
    ListTool::FillRows(myScroller, "UI/ZhenYingZhanPanel/ZhenYingZhanTaskPanel/ZhenYingZhanTaskBar", tasks);
}

int ZhenYingZhanTaskPanel::Sort(Ref<StaticZhenYingZhanTaskVo> s1, Ref<StaticZhenYingZhanTaskVo> s2) {
    // The enum's values are the sort keys: Reached against Claimed gives 1 - 3 = -2, so the
    // claimable task comes first.
    return static_cast<int>(ProgressOf(s1)) - static_cast<int>(ProgressOf(s2));
}
