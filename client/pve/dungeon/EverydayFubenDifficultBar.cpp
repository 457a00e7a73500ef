/*
 * Supplies the unfolded row of a daily dungeon with its data and packets. Show reads the progress
 * from the model, finds the cleared and the next level in the static tables and passes them to the
 * shared drawing code. Attack, sweep and purchase each send the dungeon's kind, without a level.
 */
#include "client/pve/dungeon/EverydayFubenDifficultBar.h"

#include "client/config/StaticDataPool.h"
#include "client/config/StaticFuBenPool.h"
#include "client/core/constants/ResourceType.h"
#include "client/core/forms/LanguageTool.h"
#include "client/core/resources/ResourceManager.h"
#include "client/model/DataPool.h"
#include "client/model/FubenHuoDongModel.h"
#include "client/model/LaoQuVo.h"
#include "client/net/Opcodes.h"
#include "client/net/StagePackets.h"
#include "client/prelude.h"
#include "client/pve/Challenge.h"
#include "client/ui/PanelId.h"
#include "client/ui/rewards/DropItem.h"
#include "client/ui/rewards/Reward.h"

void EverydayFubenDifficultBar::OnStart() { Start(Opcodes::RESPONSE_FUBEN_HUODONG, PANEL_ID::EverydayFuBenPanel); }

void EverydayFubenDifficultBar::Show(Value) {
    FubenHuoDongModel& dungeons = *Data().fubenHuoDongModel;
    buyTime = dungeons.GetBuyTimeByType(fubenType);
    level = dungeons.GetLevelByType(fubenType);
    time = dungeons.GetTimeByType(fubenType);
    txtTime->SetText(Challenge::AttemptsText(time));

    Ref<StaticFuBenVo> cleared = Tables().staticFuBenPool->GetStaticDataVo(fubenType, level);
    vo = Tables().staticFuBenPool->GetStaticDataVo(fubenType, level + 1);
    // Past the last level there is no next one, so the cleared level is offered again. With 5
    // cleared, `vo` is level 6 if the table has it and level 5 if not.
    if (!vo) vo = cleared;
    // Once level 1 is all there is to offer, the cleared part is left out. If neither level was
    // found, `cleared` is null and `vo` is not read.
    const bool both = cleared && vo->level != 1;
    ShowLevels(Tr("fuben0006") + " ", vo ? vo->level : 0, vo ? vo->firstDrop : "", both ? level : 0,
               both ? cleared->firstDrop : "");
    // Follows ShowLevels because the badges are placed by the width of the counts it fills in.
    ShowBadges(Challenge::IsDoubled(Challenge::DailyDungeons), 0);
}

void EverydayFubenDifficultBar::ShowReward(Ref<DropItem> icon, std::string firstDrop) {
    constexpr int HerbDungeon = 5;
    std::vector<Reward> rewards = Reward::ParseAll(firstDrop);
    if (rewards.empty()) return icon->Create("");
    // Only the first reward of the drop is shown.
    Reward first = rewards.front();
    // Role experience is shown with the player's own bonus added; other rewards keep the table's
    // count.
    if (first.type == ResourceType::DROP_ROLE_EXP) first.count = Challenge::Raised(first.count, Data().laoquVo->addExp);
    icon->Create(first.ToText());
    // Uses the same picture as the fifth entry of the table in EverydayFuBenBar.
    if (fubenType == HerbDungeon) icon->icon->SetPicture(ResourceManager::instance->GetPublicIcon("yaocao"));
}

void EverydayFubenDifficultBar::Attack() {
    Send<FuBenHuoDongPacket>(FuBenHuoDongPacket::Operate_Attack, fubenType);
    BeginFight(LanguageTool::GetFuBenName(fubenType));
}

void EverydayFubenDifficultBar::OnSaoDangConfirm(Value) {
    Send<FuBenHuoDongPacket>(FuBenHuoDongPacket::Operate_SaoDang, fubenType);
}

void EverydayFubenDifficultBar::OnBuyConfirm(Value count) { BuyDaily(fubenType, count.Convert<int>()); }
