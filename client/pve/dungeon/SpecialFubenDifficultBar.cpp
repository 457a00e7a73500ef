/*
 * Shows the cleared level and the next one of a special dungeon, and sends its fights, sweeps and
 * purchases. Show reads the counts for fubenType from the model, picks the two table rows and
 * hands them to the base class for drawing. The requests carry the same fubenType.
 */
#include "client/pve/dungeon/SpecialFubenDifficultBar.h"

#include "client/config/StaticDataPool.h"
#include "client/config/StaticSpecialFuBenPool.h"
#include "client/core/constants/ResourceType.h"
#include "client/core/forms/LanguageTool.h"
#include "client/model/DataPool.h"
#include "client/model/FubenTeShuModel.h"
#include "client/net/Opcodes.h"
#include "client/net/StagePackets.h"
#include "client/prelude.h"
#include "client/pve/Challenge.h"
#include "client/ui/PanelId.h"
#include "client/ui/WidgetTool.h"
#include "client/ui/audio/AudioManager.h"
#include "client/ui/rewards/DropItem.h"
#include "client/ui/rewards/RewardText.h"

void SpecialFubenDifficultBar::OnStart() { Start(Opcodes::RESPONSE_FUBEN_TESHU, PANEL_ID::SpecialFuBenPanel); }

void SpecialFubenDifficultBar::Show(Value) {
    constexpr float BadgeGap = 31;
    FubenTeShuModel& dungeons = *Data().fubenTeShuModel;
    buyTime = dungeons.getBuyTimesByType(fubenType);
    level = dungeons.getLevelByType(fubenType);
    time = dungeons.getTimesByType(fubenType);

    // With level 3 stored, cleared is row 3 and vo is row 4. After the last level no row follows,
    // so vo becomes the cleared row itself. If there is no row for the stored level, the cleared
    // side gets level 0 and an empty reward.
    Ref<StaticSpecialFubenVo> cleared = Tables().staticSpecialFuBenPool->GetStaticDataVo(fubenType, level);
    vo = Tables().staticSpecialFuBenPool->GetStaticDataVo(fubenType, level + 1);
    if (!vo) vo = cleared;
    ShowLevels(Tr("fuben0006"), vo ? vo->level : 0, vo ? vo->firstDrop : "", cleared ? level : 0,
               cleared ? cleared->firstDrop : "");
    ShowBadges(Challenge::IsDoubled(Challenge::SpecialDungeons), BadgeGap);
}

void SpecialFubenDifficultBar::ShowReward(Ref<DropItem> icon, std::string firstDrop) {
    icon->Create(RewardText::First(firstDrop));
    // Set on each drawing, since the same icon can pass from a DROP_COMMONITEM, which takes no
    // touch, to a reward that does.
    WidgetTool::SetTappable(icon->GetNode(), icon->itemType != ResourceType::DROP_COMMONITEM);
}

void SpecialFubenDifficultBar::Attack() {
    Send<FuBenTeShuPacket>(fubenType, FuBenTeShuPacket::Operate_Attack);
    BeginFight(LanguageTool::GetTeShuFuBenName(fubenType));
}

void SpecialFubenDifficultBar::OnSaoDangConfirm(Value) {
    Send<FuBenTeShuPacket>(fubenType, FuBenTeShuPacket::Operate_SaoDang);
    AudioManager::instance->PlayYinXiao("25_ContinuousChallenge");
}

void SpecialFubenDifficultBar::OnBuyConfirm(Value count) { BuySpecial(fubenType, count.Convert<int>()); }
