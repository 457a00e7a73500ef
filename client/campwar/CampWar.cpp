/*
 * Answers questions about the camp war from the shared state in the data pool and from the
 * server's clock, and sends the two requests that refresh state and ranking. Nothing is cached
 * here, so each answer follows the latest state.
 */
#include "client/campwar/CampWar.h"

#include "client/config/StaticDataPool.h"
#include "client/config/StaticZhenYingListPool.h"
#include "client/core/forms/AITool.h"
#include "client/core/forms/MyDateTime.h"
#include "client/core/forms/ServerTime.h"
#include "client/model/DataPool.h"
#include "client/model/ZhenYingData.h"
#include "client/model/ZhenYingModel.h"
#include "client/net/RolePackets.h"
#include "client/net/WarPackets.h"
#include "client/prelude.h"
#include "client/stage/StageRules.h"

namespace {
constexpr int MinutesBetweenFights = 5;
}

bool CampWar::IsOpen() { return StageRules::Passed(OpeningStage - 1); }

Ref<ZhenYingData> CampWar::State() { return Data().zhenYingModel->zhenYingData; }

Ref<StaticZhenYingListVo> CampWar::Camp(int id) { return Tables().staticZhenYingListPool->GetStaticDataVo(id); }

int64_t CampWar::FirstCampTotal() {
    const ZhenYingData& war = *State();
    return war.zhenying1jifen + war.road1Camp1JiFen + war.road2Camp1JiFen;
}

int64_t CampWar::SecondCampTotal() {
    const ZhenYingData& war = *State();
    return war.zhenying2jifen + war.road1Camp2JiFen + war.road2Camp2JiFen;
}

// Days count from 1: day 1 begins at startTime itself, day 3 two whole days later.
int64_t CampWar::Midnight(int day) { return State()->startTime + (day - 1) * ServerTime::Day; }

Ref<MyDateTime> CampWar::LocalTime() { return MyDateTime::OfServer(Data().GetServerTime()); }

bool CampWar::AreFighting(int day) {
    // The rest day lies inside the range of fighting days and has to be left out by name. The hour
    // is that of the server's zone.
    return day >= FirstRoadDay && day <= LastFinalsDay && day != RestDay && LocalTime()->Hour() == FightingHour;
}

std::string CampWar::NextFight(Ref<MyDateTime> clock) {
    clock->UpdateTime(Data().GetServerTime() / 1000);
    // The next full step of five minutes, strictly after the current one: minute 32 gives 6 + 1
    // steps, so "20:35", and minute 35 already gives "20:40". From minute 55 on the result is 60,
    // which means that the evening has no further fight.
    int minute = (clock->_minute / MinutesBetweenFights + 1) * MinutesBetweenFights;
    if (clock->_hour != FightingHour || minute >= 60) return "";
    return std::to_string(FightingHour) + ":" + AITool::SetNumTo2Lenth(minute);
}

void CampWar::AskForState() { Send<ZhenYingBiWuPacket>(ZhenYingBiWuPacket::GETZHENYINGDATA); }

void CampWar::AskForRanking() { Send<RankPacket>(RankPacket::ZHENYING, RankPacket::RANKTYPE_ALL); }
