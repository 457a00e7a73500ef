/*
 * Answers what the event's pages ask about time, rebates and unbought packs, reading the config
 * tables against the newcomer model on each call without keeping state.
 */
#include "client/events/fifteen/FifteenDays.h"

#include "client/config/StaticDataPool.h"
#include "client/config/StaticMengXinRewardFanLiPool.h"
#include "client/config/StaticMengXinRewardPool.h"
#include "client/core/Any.h"
#include "client/core/SeenToday.h"
#include "client/core/forms/TimeText.h"
#include "client/model/DataPool.h"
#include "client/model/MengXinModel.h"
#include "client/prelude.h"

namespace {
bool AnyLeft(const Ref<StaticMengXinRewardPool>& packs, const Ref<List<int>>& bought) {
    return Any(packs->datapool, [&](const auto& pack) { return !bought->Contains(pack->id); });
}
}

std::string FifteenDays::TimeText(int64_t time) { return TimeText::Date(time, "M/D/YYYY hh:mm"); }

bool FifteenDays::HasRebate() {
    const MengXinModel& model = *Data().mengXinModel;
    return Any(Tables().staticMengXinRewardFanLiPool->datapool, [&](const auto& tier) {
        // Claims are recorded by the tier's cost. With 500 spent and tiers of 300 and 800, just
        // the 300 tier counts, and it stops counting once xfRewardIds holds 300.
        return model.xiaofeiRmb >= tier->cost && !model.xfRewardIds->Contains(tier->cost);
    });
}

void FifteenDays::ShowPackDots(Ref<Node> daily, Ref<Node> opening) {
    // One flag gates both dots, so marking the day as seen hides them even while packs remain.
    const bool unseen = !IsSeenToday(TasksSeen);
    daily->Active(unseen && AnyLeft(Tables().staticMengXinRewardMeiRiPool, Data().mengXinModel->todayCzs));
    opening->Active(unseen && AnyLeft(Tables().staticMengXinRewardKaiFuPool, Data().mengXinModel->kfCzs));
}
