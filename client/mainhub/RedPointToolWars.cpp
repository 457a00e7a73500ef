#include "client/config/StaticDataPool.h"
#include "client/mainhub/RedPointTool.h"

#include "client/arena/knockout/Knockout.h"
#include "client/arena/wars/BetMails.h"
#include "client/campwar/CampWar.h"
#include "client/campwar/ZhenYingZhanShopPanel.h"
#include "client/campwar/finals/Finals.h"
#include "client/config/StaticServerListPool.h"
#include "client/config/StaticZhenYingZhanTaskPool.h"
#include "client/core/Any.h"
#include "client/core/PlayerKey.h"
#include "client/core/forms/MyDateTime.h"
#include "client/core/forms/ServerTime.h"
#include "client/core/localStorage.h"
#include "client/model/DataPool.h"
#include "client/model/RoleVo.h"
#include "client/model/WeiMianZhanBiWuVo.h"
#include "client/model/WeiMianZhanData.h"
#include "client/model/WeiMianZhanModel.h"
#include "client/model/XueZhanModel.h"
#include "client/model/ZhenYingData.h"
#include "client/model/ZhenYingModel.h"
#include "client/planewar/finals/WeiMianZhanYaZhuPanel.h"
#include "client/prelude.h"
#include "client/stage/StageRules.h"

namespace {
constexpr int BloodWarStage = 400, PlaneWarStage = 599;
constexpr int BetsOpen = 1, BetsClose = 2;

constexpr auto HasBet = [](auto& match) { return match->ya1 != 0 || match->ya2 != 0; };
}

bool RedPointTool::XueZhan() {
    if (!StageRules::Passed(BloodWarStage) || Data().GetServerTime() >= Knockout::Start()) return false;
    XueZhanModel& war = *Data().xueZhanModel;
    return war.todayAttackTimes < 10 || !war.todayReward;
}

bool RedPointTool::XueZhanEmail() {
    return StageRules::Passed(BloodWarStage) && BetMails::AnyClaimable(Data().xueZhanEmail);
}

bool RedPointTool::XueZhanBiWu() {
    return StageRules::Passed(BloodWarStage) && Knockout::AwaitsBet(Data().xueZhanModel);
}

bool RedPointTool::ZhenYingZhanTask() {
    ZhenYingModel& war = *Data().zhenYingModel;
    if (Data().roleVo->level <= 100 || StageRules::Rebirths() >= 1) return false;
    return ServerTime::IsBetween(war.zhenYingData->startTime, war.zhenYingData->endTime) &&
           Any(war.taskList, [](auto& task) {
               Ref<StaticZhenYingZhanTaskVo> row = Tables().staticZhenYingZhanTaskPool->GetStaticDataVo(task->id);
               return row && task->num >= row->targetNum && !task->hadGetReward;
           });
}

bool RedPointTool::ZhenYingZhan() {
    ZhenYingModel& war = *Data().zhenYingModel;
    ZhenYingData& own = *war.zhenYingData;
    if ((Data().roleVo->level <= 60 && StageRules::Rebirths() < 1) ||
        !ServerTime::IsBetween(own.startTime, own.endTime))
        return false;
    if (ZhenYingZhanTask()) return true;

    const bool fighting = MyDateTime::OfServer(Data().GetServerTime())->Hour() == CampWar::FightingHour;
    if (war.day == 1) return !own.baoming;
    if (war.day >= 2 && war.day <= 4) return fighting || (own.baoming && own.road == 0);
    if (war.day >= 5 && war.day <= 8) return (fighting && war.day != 5) || Any(war.biwuList, Finals::AwaitsBet);
    return war.day == 9 && ZhenYingZhanShopPanel::AnyAffordable();
}

bool RedPointTool::ZhenYingZhanEmail() { return BetMails::AnyClaimable(Data().zhenYingModel->zhenYingEmailData); }

bool RedPointTool::WeiMianZhan() {
    if (!StageRules::Passed(PlaneWarStage)) return false;
    WeiMianZhanModel& war = *Data().weiMianZhanModel;
    bool canSignUp = ServerTime::IsBetween(war.baomingStartTime, war.day1Time + war.startTime1) && !war.data->baoming &&
                     (Data().roleVo->level > 120 || StageRules::Rebirths() >= 1);
    return canSignUp || WeiMianZhanXuanBa() || WeiMianZhanJueZhan() || WeiMianZhanEmail();
}

bool RedPointTool::WeiMianZhanXuanBa() {
    constexpr int Fights = 20;  // the first three of them earn a box each
    WeiMianZhanModel& war = *Data().weiMianZhanModel;
    WeiMianZhanData& own = *war.data;
    if (!StageRules::Passed(PlaneWarStage) || !own.baoming) return false;
    if (!ServerTime::IsBetween(war.day1Time + war.startTime1, war.day1Time + war.endTime1)) return false;
    for (int box : {1, 2, 3})
        if (own.battleTime <= Fights - box && !own.rewards->Contains(box)) return true;
    return own.battleTime > 0 && own.jifens->Contains(0);
}

bool RedPointTool::WeiMianZhanJueZhan() {
    if (!StageRules::Passed(PlaneWarStage)) return false;
    auto awaitsBet = [](const Ref<WeiMianZhanBiWuVo>& match) {
        return !HasBet(match) && ServerTime::IsBetween(WeiMianZhanYaZhuPanel::GetYaZhuTime(match->rank, BetsOpen),
                                                       WeiMianZhanYaZhuPanel::GetYaZhuTime(match->rank, BetsClose));
    };
    if (Any(Data().weiMianZhanModel->biwuList, awaitsBet)) return true;
    std::string key = FinalsSeenKey();
    return !key.empty() && localStorage::getItem(key).empty();
}

std::string RedPointTool::FinalsSeenKey() {
    WeiMianZhanModel& war = *Data().weiMianZhanModel;
    int day = 2;
    for (int64_t start :
         {war.startTime2, war.startTime3, war.startTime4, war.startTime5, war.startTime6, war.startTime7}) {
        if (GameMain::instance->serverVo &&
            ServerTime::IsBetween(war.day1Time + start, war.day1Time + start + 6 * war.juezhanDuration))
            return PlayerKey("weimianzhan" + std::to_string(day) + "JueZhan" + std::to_string(war.data->index));
        ++day;
    }
    return "";
}

bool RedPointTool::WeiMianZhanEmail() {
    return StageRules::Passed(PlaneWarStage) && BetMails::AnyClaimable(Data().weiMianZhanModel->weiMianEmailData);
}
