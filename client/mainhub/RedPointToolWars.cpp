/*
 * Answers, for three wars, whether something is waiting for the player, as the reason for a red
 * dot. The methods read the models in the data pool and the server's time, return a bool and
 * change nothing, so a caller has to ask again after a message. Each war has its own gate: an open
 * panel for XueZhan, the camp war's opening, level and dates for ZhenYingZhan, and a passed stage
 * for WeiMianZhan. WeiMianZhan() joins its four partial answers, and ZhenYingZhan() takes in the
 * answer of its tasks.
 */
#include "client/config/StaticDataPool.h"
#include "client/mainhub/RedPointTool.h"

#include "client/arena/bloodwar/BloodWar.h"
#include "client/arena/knockout/Knockout.h"
#include "client/arena/wars/BetMails.h"
#include "client/campwar/CampWar.h"
#include "client/campwar/ZhenYingZhanShopPanel.h"
#include "client/campwar/finals/Finals.h"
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
#include "client/planewar/PlaneWar.h"
#include "client/prelude.h"
#include "client/stage/StageRules.h"
#include "client/ui/PanelId.h"

namespace {
constexpr int PlaneWarStage = 599;

bool BloodWarIsOpen() { return StageRules::IsOpen(PANEL_ID::XueZhanJJCPanel); }
}

bool RedPointTool::XueZhan() {
    // From the start of the knockout on, this dot stays off even if fights or the daily reward are
    // left.
    if (!BloodWarIsOpen() || Data().GetServerTime() >= Knockout::Start()) return false;
    XueZhanModel& war = *Data().xueZhanModel;
    return war.todayAttackTimes < BloodWar::DailyFights || !war.todayReward;
}

bool RedPointTool::XueZhanEmail() { return BloodWarIsOpen() && BetMails::AnyClaimable(Data().xueZhanEmail); }

bool RedPointTool::XueZhanBiWu() { return BloodWarIsOpen() && Knockout::AwaitsBet(Data().xueZhanModel); }

bool RedPointTool::ZhenYingZhanTask() {
    ZhenYingModel& war = *Data().zhenYingModel;
    if (Data().roleVo->level <= 100 || StageRules::Rebirths() >= 1) return false;
    return ServerTime::IsBetween(war.zhenYingData->startTime, war.zhenYingData->endTime) &&
           Any(war.taskList, [](auto& task) {
               // A task whose row is not in the table does not count. With a target of 10, a task
               // at 10 counts until its reward is taken, and one at 9 does not.
               Ref<StaticZhenYingZhanTaskVo> row = Tables().staticZhenYingZhanTaskPool->GetStaticDataVo(task->id);
               return row && task->num >= row->targetNum && !task->hadGetReward;
           });
}

bool RedPointTool::ZhenYingZhan() {
    ZhenYingModel& war = *Data().zhenYingModel;
    ZhenYingData& own = *war.zhenYingData;
    // A reborn player passes at any level; others must be above CallLevel.
    if (!CampWar::IsOpen() || (Data().roleVo->level <= CampWar::CallLevel && !StageRules::Reborn()) ||
        !ServerTime::IsBetween(own.startTime, own.endTime))
        return false;
    // A finished task lights the dot on whatever day of the war it is, so it is asked before the
    // rules of the single days, which return at once.
    if (ZhenYingZhanTask()) return true;

    const bool fighting = CampWar::AreFighting(war.day);
    if (war.day == CampWar::SignUpDay) return !own.baoming;
    if (war.day >= CampWar::FirstRoadDay && war.day <= CampWar::LastRoadDay)
        return fighting || (own.baoming && own.road == 0);
    if (war.day >= CampWar::RestDay && war.day <= CampWar::LastFinalsDay)
        return fighting || Any(war.biwuList, Finals::AwaitsBet);
    return war.day == CampWar::LastDay && ZhenYingZhanShopPanel::AnyAffordable();
}

bool RedPointTool::ZhenYingZhanEmail() { return BetMails::AnyClaimable(Data().zhenYingModel->zhenYingEmailData); }

bool RedPointTool::WeiMianZhan() {
    return WeiMianZhanBaoMing() || WeiMianZhanXuanBa() || WeiMianZhanJueZhan() || WeiMianZhanEmail();
}

bool RedPointTool::WeiMianZhanBaoMing() { return StageRules::Passed(PlaneWarStage) && PlaneWar::AwaitsSignUp(); }

bool RedPointTool::WeiMianZhanXuanBa() {
    WeiMianZhanData& own = *PlaneWar::Own();
    if (!StageRules::Passed(PlaneWarStage) || !own.baoming || !PlaneWar::InSelection()) return false;
    // Box n needs n challenges. With 2 used and box 1 taken, box 2 lights the dot; with boxes 1
    // and 2 taken, box 3 has to wait for the third challenge.
    for (int box : {1, 2, 3})  // for as many challenges
        if (PlaneWar::ChallengesUsed() >= box && !own.rewards->Contains(box)) return true;
    return own.battleTime > 0 && own.jifens->Contains(0);
}

bool RedPointTool::WeiMianZhanJueZhan() {
    if (!StageRules::Passed(PlaneWarStage)) return false;
    // An open bet lights the dot whether or not the finals have been looked at.
    if (Any(PlaneWar::Model()->biwuList, PlaneWar::AwaitsBet)) return true;
    std::string key = FinalsSeenKey();
    // An empty key means that no evening is under way, so there is no mark to look up. Otherwise
    // the dot stays until something is stored under the key.
    return !key.empty() && localStorage::getItem(key).empty();
}

// Names the mark for the evening now under way, or gives an empty string between evenings and
// while serverVo is null. An evening lasts for six matches from its start: with a juezhanDuration
// of 600 it ends at start + 3600. The number in the key is one above the loop's, so evening 2 with
// index 4 passes "weimianzhan3JueZhan4" to PlayerKey. Code that stores the mark must use the same
// key, or the dot will not go out.
std::string RedPointTool::FinalsSeenKey() {
    constexpr int MostMatches = 6;
    for (int evening = 1; GameMain::instance->serverVo && evening <= PlaneWar::Evenings; ++evening) {
        const int64_t start = PlaneWar::EveningStart(evening);
        if (ServerTime::IsBetween(start, start + MostMatches * PlaneWar::Model()->juezhanDuration))
            return PlayerKey("weimianzhan" + std::to_string(evening + 1) + "JueZhan" +
                             std::to_string(PlaneWar::Own()->index));
    }
    return "";
}

bool RedPointTool::WeiMianZhanEmail() {
    return StageRules::Passed(PlaneWarStage) && BetMails::AnyClaimable(Data().weiMianZhanModel->weiMianEmailData);
}
