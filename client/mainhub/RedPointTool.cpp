/*
 * Decides the red dots of the town's challenges, daily tasks, mail, friends, teams and home. Each
 * method stands alone: it first asks `StageRules` whether the feature is open, where it has such a
 * gate, then reads one or two models and returns at the first reason it finds. Where a rule needs
 * a limit from the tables, the model entry's id leads to the row and an entry without a row is
 * passed over. Nothing is kept between calls, so an answer is only as fresh as the models and the
 * server time behind it.
 */
#include "client/mainhub/RedPointTool.h"

#include "client/config/StaticDataPool.h"
#include "client/config/StaticEveryDayTaskPool.h"
#include "client/config/StaticLaXiangPool.h"
#include "client/config/StaticLaXiangRenWuPool.h"
#include "client/core/Any.h"
#include "client/core/forms/ServerTime.h"
#include "client/model/BossModel.h"
#include "client/model/ChouJiangCellVo.h"
#include "client/model/DataPool.h"
#include "client/model/EmailModel.h"
#include "client/model/EveryDayTaskModel.h"
#include "client/model/FriendModel.h"
#include "client/model/FubenHuoDongModel.h"
#include "client/model/FubenTeShuModel.h"
#include "client/model/JiaYuanModel.h"
#include "client/model/JjcModel.h"
#include "client/model/LaXiangModel.h"
#include "client/model/LianZhiModel.h"
#include "client/model/PackageModel.h"
#include "client/model/RoleVo.h"
#include "client/model/TanSuoModel.h"
#include "client/model/TaskVo.h"
#include "client/model/WuJingModel.h"
#include "client/model/YuanZhengModel.h"
#include "client/model/ZuDuiModel.h"
#include "client/prelude.h"
#include "client/stage/StageRules.h"
#include "client/tasks/daily/EverydayTaskBar.h"
#include "client/ui/PanelId.h"

namespace {
// An id of -1 stands for "no team". The record itself must exist even then, since it is read
// without a test.
bool InTeam() { return Data().zuDuiModel->junTuanInfoVo->id != -1; }
}

bool RedPointTool::FuBen() {
    FubenHuoDongModel& dungeons = *Data().fubenHuoDongModel;
    return StageRules::IsOpen(PANEL_ID::EverydayFuBenPanel) && dungeons.GetTodayTime() >= 1 &&
           dungeons.GetTodayLevel() > 0;
}

bool RedPointTool::TeShuFuBen() {
    return StageRules::IsOpen(PANEL_ID::SpecialFuBenPanel) && Data().fubenTeShuModel->getTodayTime() >= 1;
}

bool RedPointTool::WuJin() {
    return StageRules::IsOpen(PANEL_ID::WuJinPanel) && Data().wuJingModel->saodangTime >= 1 &&
           Data().wuJingModel->level > 0;
}

// Two separate reasons: with one attack made the dot stays on even if `todayReward` is set, and
// after the third it stays on until `todayReward` is set.
bool RedPointTool::JJC() {
    return StageRules::IsOpen(PANEL_ID::PVPPanel) &&
           (Data().jjcModel->todayAttackTimes < 3 || !Data().jjcModel->todayReward);
}

bool RedPointTool::Boss() {
    BossModel& boss = *Data().bossModel;
    // Both the time and a remaining attack are needed. The comparison is strict, so at exactly
    // `bossAttackTime` the dot is still off. A due chest counts without either.
    bool ready = Data().GetServerTime() > boss.bossAttackTime && boss.canAttackTime > 0;
    return StageRules::IsOpen(PANEL_ID::BossBattlePanel) && (ready || boss.ChestDue());
}

bool RedPointTool::MiGong() {
    if (!StageRules::IsOpen(PANEL_ID::YuanZhengPanel)) return false;
    YuanZhengModel& maze = *Data().yuanzhengModel;
    // A missing `hps` list means no survivors. That blocks only a run already started, because a
    // new run does not ask for them.
    bool survivors = maze.hps && Any(maze.hps, [](int hp) { return hp != 0; });
    bool canRun = maze.times >= 1 && (!maze.start || survivors);
    // Integer division compares whole hundreds of steps: step 250 against hadStep 199 gives 2 > 1
    // and lights the dot, while 250 against 200 gives 2 > 2 and does not. This holds even when no
    // run is possible.
    return canRun || maze.step / 100 > maze.hadStep / 100;
}

bool RedPointTool::ZhaoHuan() { return StageRules::Passed(10) && Data().choujiangVo->tip; }

bool RedPointTool::TanSuo() {
    return StageRules::IsOpen(PANEL_ID::TanSuoPanel) && Any(Data().tansuoModel->cells, [](auto& slot) {
               // A start time of 0 marks an idle slot, which counts if it is open. A busy slot
               // counts once more than half a day has passed since its start.
               return slot->startTime == 0 ? slot->ifOpen()
                                           : Data().GetServerTime() - slot->startTime > ServerTime::Day / 2;
           });
}

bool RedPointTool::LaXiang() {
    constexpr int TopGrade = 15;
    return StageRules::IsOpen(PANEL_ID::LaXiangGuanPanel) && Any(Data().laxiangModel->laxiangs, [](auto& figure) {
               Ref<StaticLaXiangVo> row = Tables().staticLaXiangPool->GetStaticDataVo(figure->id);
               // A figure not yet open counts whatever its `jie`; an open one drops out at 15. The
               // item is only looked for, its amount is not compared.
               return row && (!figure->open || figure->jie < TopGrade) &&
                      Data().packageModel->GetItemByTemplateId(row->itemId);
           });
}

bool RedPointTool::LaXiangFuBen() {
    if (!StageRules::IsOpen(PANEL_ID::LaXiangGuanPanel)) return false;
    return Data().laxiangModel->canAttackTime > 0 || Any(Data().laxiangModel->tasks, [](auto& task) {
               Ref<StaticLaXiangRenWuVo> row = Tables().staticLaXiangRenWuPool->GetStaticDataVo(task->taskId);
               return row && task->complateTimes >= row->maxNum;
           });
}

bool RedPointTool::LianZhi() {
    constexpr int Slots = 4, Herbs = 2, Batch = 10;
    if (!StageRules::IsOpen(PANEL_ID::LianZhiPanel)) return false;
    LianZhiModel& refinery = *Data().lianzhiModel;
    for (int id = 1; id <= Slots; ++id)
        if (Ref<LianZhiVo> slot = refinery.GetLianZhi(id); slot && slot->itemId > 0 && slot->tip) return true;
    // The ten must lie in a single stack, so two stacks of 6 do not count. The model must also
    // name a position above 0 for that stack's record.
    return Any(Data().packageModel->GetItemByTypeint(Herbs),
               [&](auto& stack) { return stack->num >= Batch && refinery.GetLianZhiNonePos(stack->recordId) > 0; });
}

bool RedPointTool::RenWu() {
    // Accepts null because the chests are looked up by id and may have no entry. Chests and
    // ordinary tasks go through the same test, so both must also be offered by the task bar.
    auto done = [](const Ref<EveryDayTaskVo>& task) {
        Ref<StaticEveryDayTaskVo> row = task ? Tables().staticEveryDayTaskPool->GetStaticDataVo(task->taskId) : nullptr;
        return row && task->complateTimes >= row->needTimes && EverydayTaskBar::IsOffered(task->taskId);
    };
    for (int chest : {1001, 1002, 1003, 1004})
        if (done(Data().everyDayTaskModel->GetTaskById(chest))) return true;
    return Any(Data().everyDayTaskModel->GetTask(), done);
}

bool RedPointTool::YouXiang() {
    return Any(Data().emailModel->cells, [](auto& mail) { return !mail->read; });
}

bool RedPointTool::Friend() { return !Data().friendModel->applyIds->IsEmpty(); }

bool RedPointTool::ZuDuiZhan() {
    if (!StageRules::IsOpen(PANEL_ID::ZuDuiZhanPanel)) return false;
    // Only maps below `mapId` are checked: with `mapId` 4 these are 1, 2 and 3, with 1 there are
    // none. A hero value of 0 marks a map nobody was sent to.
    for (int map = 1; map < Data().zuDuiModel->mapId; ++map)
        if (Data().zuDuiModel->GetMapHero(map) == 0) return true;
    return false;
}

bool RedPointTool::ZuDuiZhanTask() {
    return StageRules::IsOpen(PANEL_ID::ZuDuiZhanPanel) && InTeam() && Any(Data().zuDuiModel->cells, [](auto& task) {
               // A 0 among the working heroes is an unfilled place and lights the dot by itself;
               // the reward and the end time matter only for the second reason.
               return task->workHeros->Contains(0) || (!task->reward && task->endTime < Data().GetServerTime());
           });
}

bool RedPointTool::ZuDuiZhanInfo() {
    // For players without a team, and only when more than a full day has passed since
    // `outGroupTime`.
    return StageRules::IsOpen(PANEL_ID::ZuDuiZhanPanel) && !InTeam() &&
           Data().zuDuiModel->outGroupTime + ServerTime::Day < Data().GetServerTime();
}

bool RedPointTool::ZuDuiZhanRequest() {
    ZuDuiInfoVo& team = *Data().zuDuiModel->junTuanInfoVo;
    if (!StageRules::IsOpen(PANEL_ID::ZuDuiZhanPanel) || !InTeam() || team.requests->IsEmpty()) return false;
    // Only the leader gets this dot. He is recognised by comparing his name with the player's role
    // name, and a team without a leader record gives none.
    Ref<ZuDuiRoleVo> leader = team.GetLeader();
    return leader && leader->name == Data().roleVo->roleName;
}

bool RedPointTool::JiaYuan() {
    constexpr int House = 1, Visit = 4;
    if (!StageRules::IsOpen(PANEL_ID::JiaYuanPanel)) return false;
    JiaYuanModel& home = *Data().jiaYuanModel;
    const int64_t now = Data().GetServerTime();
    if (Any(home.hbList,
            [&](auto& worker) { return worker->buildType == House && now - worker->startTime > ServerTime::Day / 2; }))
        return true;
    // An end time of 0 counts just like one that has been reached.
    if (Any(home.ntEndTimes, [&](int64_t ripe) { return ripe == 0 || now >= ripe; })) return true;
    // For `chongwuEndTime`, 0 means there is no time to wait for, so it is excluded before the
    // comparison; `chongwuTime` at 0 is a reason of its own.
    if ((home.chongwuEndTime != 0 && home.chongwuEndTime < now) || home.chongwuTime == 0) return true;
    return Any(home.logList, [&](auto& entry) {
        // Visits count for one day. A log entry is matched with the read ones by its time alone,
        // so two entries with the same time become read together.
        return entry->logType == Visit && now < entry->time + ServerTime::Day &&
               !Any(home.readLogList, [&](auto& read) { return read->time == entry->time; });
    });
}
