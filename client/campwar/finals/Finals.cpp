/*
 * Answers questions about the finals from match numbers, bets and the player's name; the moments
 * themselves come from the main panel.
 */
#include "client/campwar/finals/Finals.h"

#include "client/campwar/finals/ZhenYingZhanJueZhanMainPanel.h"
#include "client/core/forms/ServerTime.h"
#include "client/model/DataPool.h"
#include "client/model/RoleVo.h"
#include "client/model/ZhenYingModel.h"
#include "client/prelude.h"

namespace {
// Evening 1 has matches 41 to 25, evening 2 has 24 to 6, and evening 3 has 5 to 1.
constexpr int firstMatches[Finals::Evenings] = {Finals::Matches, 24, 5};
}

int Finals::EveningOf(int rank) {
    // Match 24 passes 24 <= 24 for evening 2 but fails 24 <= 5 for evening 3, so it stays at 2.
    int evening = 1;
    while (evening < Evenings && rank <= FirstMatchOf(evening + 1)) ++evening;
    return evening;
}

int Finals::FirstMatchOf(int evening) { return firstMatches[std::clamp(evening, 1, Evenings) - 1]; }

int64_t Finals::Moment(int rank, int type) { return ZhenYingZhanJueZhanMainPanel::GetYaZhuTime(rank, type); }

bool Finals::HasBet(Ref<ZhenYingBiWuVo> match) { return match->ya1 != 0 || match->ya2 != 0; }

bool Finals::AwaitsBet(Ref<ZhenYingBiWuVo> match) {
    return !HasBet(match) && ServerTime::IsBetween(Moment(match->rank, BetsOpen), Moment(match->rank, BetsClose));
}

Ref<ZhenYingBiWuVo> Finals::OwnMatch() {
    const std::string& name = Data().roleVo->roleName;
    return Data().zhenYingModel->biwuList->Find(
        [&name](const Ref<ZhenYingBiWuVo>& match) { return match->roleName1 == name || match->roleName2 == name; });
}
