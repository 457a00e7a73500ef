/*
 * Shows a daily task as a list row and acts on its button. Create takes the player's entry, and
 * Show finds the table row for it and picks the one button that fits the progress. Claiming sends
 * a packet with the task's id, sharing opens a panel, and going looks up the id in the two tables
 * below, which lead to a main menu page or to a panel.
 */
#include "client/tasks/daily/EverydayTaskBar.h"

#include "client/config/StaticDataPool.h"
#include "client/config/StaticEveryDayTaskPool.h"
#include "client/core/constants/GameEventTypeDefine.h"
#include "client/model/TaskVo.h"
#include "client/net/PlatConfig.h"
#include "client/net/RolePackets.h"
#include "client/prelude.h"
#include "client/stage/StageRules.h"
#include "client/tasks/TaskLook.h"
#include "client/ui/PanelId.h"
#include "client/ui/audio/AudioManager.h"
#include "client/ui/rewards/DropItem.h"
#include "client/ui/rewards/RewardText.h"

namespace {
// These numbers travel with ChangeMainMenu, so they must match what its listeners expect.
enum Page { StageMap = 2, MainRole = 3, Forge = 5 };

// Where each task is done, by its id.
constexpr std::pair<int, int> pages[] = {{1, Forge},    {2, Forge},    {3, StageMap},
                                         {9, StageMap}, {4, MainRole}, {5, MainRole}};
constexpr int ShareTask = 10, VideoTask = 12;
// Tasks that open a panel instead of a menu page. No id stands in both tables, so Go does one
// thing or the other.
constexpr std::pair<int, PANEL_ID> panels[] = {{6, PANEL_ID::HERO_TIQUJIBAN_Panel},
                                               {7, PANEL_ID::LianZhiPanel},
                                               {8, PANEL_ID::ShopPanel},
                                               {VideoTask, PANEL_ID::GuangGaoPanel}};
}

bool EverydayTaskBar::IsOffered(int taskId) { return taskId != ShareTask || PlatConfig::ShowShare(); }

void EverydayTaskBar::OnStart() {
    EndlessScrollerBar::OnStart();
    OnClick(Bind(this, &EverydayTaskBar::BtnClick), btnGo, btnShare, btnLingQu);
}

void EverydayTaskBar::Create(Value data) {
    EndlessScrollerBar::Create(data);
    taskVo = data.As<EveryDayTaskVo>();
    // The row may have claimed another task before; its request must not block this one.
    claiming.Close();
    Show();
}

void EverydayTaskBar::Show() {
    staticVo = Tables().staticEveryDayTaskPool->GetStaticDataVo(taskVo->taskId);
    dropItem->Create(RewardText::First(staticVo->reward));
    txtDesc->SetText(staticVo->taskName);
    TaskLook::ShowProgress(txtTime, imgProgress, taskVo->complateTimes, staticVo->needTimes);
    // Exactly one button is active. With 3 needed, 3 done shows btnLingQu, and 2 done shows btnGo,
    // or btnShare if the task is number 10.
    const bool complete = taskVo->complateTimes >= staticVo->needTimes, shares = taskVo->taskId == ShareTask;
    btnLingQu->Active(complete);
    btnShare->Active(!complete && shares);
    btnGo->Active(!complete && !shares);
}

void EverydayTaskBar::BtnClick(Ref<Node> clicked) {
    EndlessScrollerBar::BtnClick(clicked);
    if (clicked == btnLingQu) Claim();
    else if (clicked == btnShare) Panels().Create(PANEL_ID::SharePanel);
    else if (clicked == btnGo) Go();
}

void EverydayTaskBar::Claim() {
    // A further tap while a claim is pending stops here, before the sound and a second packet.
    if (!claiming.TryOpen()) return;
    AudioManager::instance->PlayYinXiao("2_ReceiveTaskReward");
    Send<EveryDayTaskPacket>(taskVo->taskId);
}

void EverydayTaskBar::Go() {
    const int id = staticVo->templeteId;
    // The video task needs a passed stage first. Until then the tap brings the text of the lock
    // and opens nothing.
    if (id == VideoTask && !StageRules::Passed(StageRules::VideoStage))
        return Tip(StageRules::LockedText(StageRules::VideoStage));
    // The loops do not stop at a match, but an id occurs at most once, so at most one action
    // follows: id 3 changes to page 2, id 8 opens the shop, and id 10 does nothing here.
    for (auto [task, page] : pages)
        if (task == id) Events().CallEvent(GameEventTypeDefine::ChangeMainMenu, page);
    for (auto [task, panel] : panels)
        if (task == id) Panels().Create(panel);
}
