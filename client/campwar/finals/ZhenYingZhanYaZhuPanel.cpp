/*
 * Takes a bet on one match of the finals. Create stores the match and its stakes, offers the tiers
 * and asks the server for the match's current data; the response runs Show, which fills in teams,
 * stars and betting times. The base class calls back through PlaceBet and RememberTier. The
 * remembered tier is static, so the next panel offers its stakes with it.
 */
#include "client/campwar/finals/ZhenYingZhanYaZhuPanel.h"

#include "client/arena/wars/WarLook.h"
#include "client/campwar/finals/Finals.h"
#include "client/config/StaticDataPool.h"
#include "client/config/StaticZhenYingZhanYaZhuPool.h"
#include "client/core/constants/ResourceType.h"
#include "client/core/resources/ResourceManager.h"
#include "client/hero/widgets/HeroIcon.h"
#include "client/hero/widgets/HeroStarComponent.h"
#include "client/model/DataPool.h"
#include "client/model/ZhenYingModel.h"
#include "client/net/AnalyticsManager.h"
#include "client/net/Opcodes.h"
#include "client/net/WarPackets.h"
#include "client/prelude.h"

int ZhenYingZhanYaZhuPanel::lastChoose = 0;

void ZhenYingZhanYaZhuPanel::SuperAwake() {
    BettingPanel::SuperAwake();
    listening.Add(Opcodes::RESPONSE_ZHENYINGZHAN_BIWU, Bind(this, &ZhenYingZhanYaZhuPanel::Show));
}

void ZhenYingZhanYaZhuPanel::Create(Ref<ZhenYingBiWuVo> match) {
    zhenYingVo = match;
    rank = match->rank;
    staticZhenYingZhanYaZhuVo = Tables().staticZhenYingZhanYaZhuPool->GetStaticDataVo(rank);
    // Without stakes nothing is requested, and the null left here makes Show return early on any
    // later match message.
    if (!staticZhenYingZhanYaZhuVo)
        return Log::Warning("ZhenYinZhanYaZhu: no stakes for match " + std::to_string(rank));
    const StaticZhenYingZhanYaZhuVo& stakes = *staticZhenYingZhanYaZhuVo;
    OfferStakes(stakes.yaZhuType, stakes.price1, stakes.price2, stakes.price3, lastChoose);
    // Sent last, because Show relies on the match, its number and the stakes being set.
    Send<ZhenYingBiWuPacket>(ZhenYingBiWuPacket::GETONEDATA, rank);
}

void ZhenYingZhanYaZhuPanel::Show(Value) {
    if (!zhenYingVo || !staticZhenYingZhanYaZhuVo) return;
    // A full list of matches replaces the records.
    if (Ref<ZhenYingBiWuVo> current = Data().zhenYingModel->GetBiWuVo(rank)) zhenYingVo = current;
    // From here on zhenYingVo is the model's latest record, or still the one from Create if the
    // model no longer finds the number.
    group->Active(true);
    ShowCurrency();
    heroStar1->Create(zhenYingVo->zhuanshen1);
    heroStar2->Create(zhenYingVo->zhuanshen2);
    ShowTeams();
    ShowMatch(zhenYingVo, Finals::Moment(rank, Finals::BetsOpen), Finals::Moment(rank, Finals::BetsClose));
}

void ZhenYingZhanYaZhuPanel::ShowCurrency() {
    if (!KnowsCurrency()) return;
    // Any known currency other than DROP_RMB gets the second icon.
    const char* name = resourceType == ResourceType::DROP_RMB ? "xiaozhuanshi" : "xiaoxuejing";
    for (const Ref<Image>& sign : *spriteLst) {
        sign->SetPicture(ResourceManager::instance->GetPublicIcon(name));
        // Has to follow SetPicture, as the size is taken from the picture.
        sign->MakePixelPerfect();
    }
}

void ZhenYingZhanYaZhuPanel::ShowTeams() {
    const ZhenYingBiWuVo& match = *zhenYingVo;
    ShowPowers(match);
    // Each side brings three teams, dw11 to dw13 against dw21 to dw23, and all three of a side are
    // drawn with that side's one jx value.
    WarLook::ShowTeam(heroIconLst1a, match.dw11, match.jx1);
    WarLook::ShowTeam(heroIconLst1b, match.dw12, match.jx1);
    WarLook::ShowTeam(heroIconLst1c, match.dw13, match.jx1);
    WarLook::ShowTeam(heroIconLst2a, match.dw21, match.jx2);
    WarLook::ShowTeam(heroIconLst2b, match.dw22, match.jx2);
    WarLook::ShowTeam(heroIconLst2c, match.dw23, match.jx2);
}

void ZhenYingZhanYaZhuPanel::PlaceBet(Ref<BetSide> side, int stake) {
    Send<ZhenYingBiWuPacket>(ZhenYingBiWuPacket::XIAZHU, rank, stake, side->roleId);
    // The bet is sent in any case; only the purchase report depends on a known currency.
    if (KnowsCurrency()) AnalyticsManager::instance->OnPurchase(Tr("dishiwupi0110"), 1, stake);
}

void ZhenYingZhanYaZhuPanel::RememberTier(int tier) { lastChoose = tier; }
