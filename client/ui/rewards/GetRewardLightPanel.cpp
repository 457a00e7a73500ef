/*
 * Shows won rewards in rows for a moment, then sends their icons off and closes. Create merges the
 * entries, builds the rows and sets two timers, one for ItemFly and a later one for DestroyPanel.
 * While rows stand, another Create joins its rewards to them and starts both timers again; after
 * they have flown, it begins with fresh rows.
 */
#include "client/ui/rewards/GetRewardLightPanel.h"

#include "client/config/StaticDataPool.h"
#include "client/config/StaticHeroPool.h"
#include "client/core/TimeLine.h"
#include "client/core/constants/ResourceType.h"
#include "client/hero/reveal/HeroFirstGetManager.h"
#include "client/model/DataPool.h"
#include "client/model/ResponseSuccessData.h"
#include "client/net/Opcodes.h"
#include "client/prelude.h"
#include "client/ui/audio/AudioManager.h"
#include "client/ui/rewards/BattleResultBar.h"
#include "client/ui/rewards/DropItem.h"
#include "client/ui/rewards/Reward.h"
#include "client/ui/rewards/RewardRows.h"

namespace {
/// A bought hero of the highest rarity, which gets a screen of its own.
Ref<StaticHeroVo> BoughtStar(List<std::string>& merged) {
    if (Data().tipData->requestId != Opcodes::REQUEST_SHOP || merged.Count() != 1) return nullptr;
    Reward bought = Reward::Parse(merged.At(0)).value_or(Reward());
    if (bought.type != ResourceType::DROP_HERO) return nullptr;
    Ref<StaticHeroVo> hero = Tables().staticHeroPool->GetStaticDataVo(bought.id);
    return hero && hero->color >= 6 ? hero : nullptr;
}
}

void GetRewardLightPanel::Create(std::string drop) {
    // The old text is saved first, since it is needed below if its rows still stand.
    const std::string before = std::exchange(dropReward, drop);
    Ref<List<std::string>> merged = RewardRows::Merge(drop);
    if (Ref<StaticHeroVo> hero = BoughtStar(*merged)) {
        Panels().Destroy(intPanelId);
        HeroFirstGetManager::Instance()->ShowGetHero(hero);
        return;
    }
    Ref<TimeLine> time = TimeLine::GetInstance();
    // The pending call carries the list of old rows, so it has to go before those rows are
    // destroyed.
    time->RemoveTimeEvent(Bind(this, &GetRewardLightPanel::ItemFly));
    // What comes while others still stand joins them.
    if (!standing->IsEmpty()) {
        dropReward = before + "#" + drop;
        // Merges old and new text together, so the rows are built again from the joined whole.
        merged = RewardRows::Merge(dropReward);
        for (const Ref<BattleResultBar>& row : *standing) row->GetNode()->Destroy();
    }
    standing = RewardRows::Show(merged, "UI/PublicPanel/GetRewardLightBar", rewardGroup->GetNode(), true);
    // Two rows make a height of 240 and a band of 280.
    rewardGroup->Height(standing->Count() * 120);
    band->GetNode()->Active(true);
    band->Height(rewardGroup->Height() + 40);
    time->AddTimeEvent(Bind(this, &GetRewardLightPanel::ItemFly), flyTime, standing, GetNode());
    time->RemoveTimeEvent(Bind(this, &GetRewardLightPanel::DestroyPanel));
    time->AddTimeEvent(Bind(this, &GetRewardLightPanel::DestroyPanel), 2, {}, GetNode());
}

void GetRewardLightPanel::ItemFly(Value bars) {
    for (const Ref<BattleResultBar>& row : *bars.Get<RefList<BattleResultBar>>()) {
        // Must come before the row is destroyed, because the flight starts from the icon's place
        // in the world.
        for (const Ref<DropItem>& item : *row->items) item->ShowFlyEft({50, -50, 0});
        row->GetNode()->Destroy();
    }
    // The empty list tells the next Create that nothing is left to join.
    standing = NewList();
    band->GetNode()->Active(false);
    AudioManager::instance->PlayYinXiao("4_ReceiveReward");
}

void GetRewardLightPanel::DestroyPanel(Value) { Panels().Destroy(intPanelId); }
