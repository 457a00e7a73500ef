/*
 * Works out the plane war's schedule and the player's standing from the shared model on every
 * call, keeping no state of its own. Start times in the model are offsets that are added to
 * day1Time. For the finals, a match number leads to its evening, and from there to a time slot,
 * through the table of evenings.
 */
#include "client/planewar/PlaneWar.h"

#include "client/config/StaticServerListPool.h"
#include "client/core/forms/ServerTime.h"
#include "client/model/DataPool.h"
#include "client/model/RoleVo.h"
#include "client/model/WeiMianZhanBiWuVo.h"
#include "client/model/WeiMianZhanData.h"
#include "client/model/WeiMianZhanModel.h"
#include "client/planewar/finals/WeiMianZhanYaZhuPanel.h"
#include "client/prelude.h"
#include "client/stage/StageRules.h"
#include "client/ui/BasePanel.h"

namespace {
struct Evening {
    int firstMatch, lastMatch;
    // Points to the model's field rather than holding a time, so the table can be constant while
    // the model's values change.
    int64_t WeiMianZhanModel::*start;
};
// The ranges must run downwards without gaps, since EveningOf compares only with lastMatch.
constexpr Evening evenings[PlaneWar::Evenings] = {
    {32, 27, &WeiMianZhanModel::startTime2}, {26, 21, &WeiMianZhanModel::startTime3},
    {20, 16, &WeiMianZhanModel::startTime4}, {15, 11, &WeiMianZhanModel::startTime5},
    {10, 6, &WeiMianZhanModel::startTime6},  {5, 1, &WeiMianZhanModel::startTime7}};

// Evenings count from 1; numbers outside are clamped, so 0 gives the first and 9 the sixth.
const Evening& EveningAt(int number) { return evenings[std::clamp(number, 1, PlaneWar::Evenings) - 1]; }
}

Ref<WeiMianZhanModel> PlaneWar::Model() { return Data().weiMianZhanModel; }

Ref<WeiMianZhanData> PlaneWar::Own() { return Model()->data; }

bool PlaneWar::IsTianQi() { return Own()->zhenying == TianQi; }

// battleTime counts the challenges left: with 5 left, 20 - 5 = 15 are used.
int PlaneWar::ChallengesUsed() { return Challenges - Own()->battleTime; }

int PlaneWar::ScoreAgainst(int opponent) {
    Ref<List<int>> scores = Own()->jifens;
    return opponent >= 0 && opponent < scores->Count() ? scores->At(opponent) : 0;
}

int PlaneWar::ScoreToday() {
    int sum = 0;
    for (int score : *Own()->jifens) sum += score;
    return sum;
}

int PlaneWar::Score() { return Own()->jifen + ScoreToday(); }

int64_t PlaneWar::SelectionStart() { return Model()->day1Time + Model()->startTime1; }

int64_t PlaneWar::SelectionEnd() { return Model()->day1Time + Model()->endTime1; }

bool PlaneWar::InSelection() { return ServerTime::IsBetween(SelectionStart(), SelectionEnd()); }

int PlaneWar::EveningOf(int match) {
    // Match 18 is below 27 and 21 but not below 16, so it falls on evening 3. The bound on
    // Evenings ends the search at 6 for numbers below 1.
    int evening = 1;
    while (evening < Evenings && match < EveningAt(evening).lastMatch) ++evening;
    return evening;
}

int64_t PlaneWar::EveningStart(int evening) { return Model()->day1Time + (*Model()).*EveningAt(evening).start; }

int64_t PlaneWar::EveningEnd(int evening) {
    // Evening 3 ends with match 16, which starts four slots in, so the evening lasts five slots.
    return MatchStart(EveningAt(evening).lastMatch) + Model()->juezhanDuration;
}

int64_t PlaneWar::MatchStart(int match) {
    int evening = EveningOf(match);
    // Match 18 is the third of evening 3: it starts 20 - 18 = 2 slots after the evening does.
    return EveningStart(evening) + Model()->juezhanDuration * (EveningAt(evening).firstMatch - match);
}

bool PlaneWar::AwaitsSignUp() {
    return !Own()->baoming && ServerTime::IsBetween(Model()->baomingStartTime, SelectionStart()) &&
           (Data().roleVo->level > SignUpLevel || StageRules::Reborn());
}

// A bet on either side counts.
bool PlaneWar::HasBet(Ref<WeiMianZhanBiWuVo> match) { return match->ya1 != 0 || match->ya2 != 0; }

bool PlaneWar::AwaitsBet(Ref<WeiMianZhanBiWuVo> match) {
    auto moment = [&match](int type) { return WeiMianZhanYaZhuPanel::GetYaZhuTime(match->rank, type); };
    return !HasBet(match) &&
           ServerTime::IsBetween(moment(WeiMianZhanYaZhuPanel::BetsOpen), moment(WeiMianZhanYaZhuPanel::BetsClose));
}

Ref<StaticServerListVo> PlaneWar::Server(int serverId) {
    Ref<StaticServerListPool> servers = StaticServerListPool::downloaded;
    return servers ? servers->GetStaticDataVo(GameMain::instance->serverType, serverId) : nullptr;
}

int PlaneWar::OwnServerId() { return GameMain::instance->serverVo ? GameMain::instance->serverVo->serverId : 0; }

bool PlaneWar::StillOpen(Ref<BasePanel> panel) {
    // Compares nodes, so a different panel now registered under the same id also gives false.
    return UIManager::instance && Panels().GetPanelById(panel->intPanelId) == panel->GetNode();
}
