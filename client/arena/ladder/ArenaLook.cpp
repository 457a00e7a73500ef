/*
 * Looks up the tier of an arena score, draws a tier's medal and name, and turns a reward string
 * into the summed list that the result screens show.
 */
#include "client/arena/ladder/ArenaLook.h"

#include "client/config/StaticDataPool.h"
#include "client/config/StaticJjcPool.h"
#include "client/core/constants/ResourceType.h"
#include "client/core/resources/ResourceManager.h"
#include "client/prelude.h"

Ref<StaticJjcVo> ArenaLook::TierOf(int score) {
    Ref<StaticJjcPool> tiers = Tables().staticJjcPool;
    return tiers ? tiers->GetStaticDataVo(score) : nullptr;
}

void ArenaLook::ShowTier(Ref<Image> medal, Ref<Label> name, Ref<StaticJjcVo> tier) {
    if (!tier) return;
    medal->SetPicture(ResourceManager::instance->GetRank(tier->icon));
    medal->MakePixelPerfect();
    name->SetText(tier->duanwei);
}

std::vector<Reward> ArenaLook::Totals(const std::string& rewards) {
    std::vector<Reward> shown = Reward::ParseWhole(rewards);
    // Filtering comes before the merge, so the summed list that callers read holds no experience
    // entry.
    std::erase_if(shown, [](const Reward& reward) { return reward.type == ResourceType::DROP_ROLE_EXP; });
    return Reward::Merge(shown);
}
