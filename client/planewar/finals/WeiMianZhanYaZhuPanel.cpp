/*
 * Takes a bet on one match and provides the match times that the rows and the match list also use.
 * Create looks up the stakes for the match and asks the server for its latest state; the answer
 * runs Show, which draws the teams and the betting times. A chosen side and stake then leave as
 * one request through PlaceBet. The chosen tier is kept in a static field, so the next panel can
 * start from it.
 */
#include "client/planewar/finals/WeiMianZhanYaZhuPanel.h"

#include "client/config/StaticDataPool.h"
#include "client/config/StaticWeiMianZhanYaZhuPool.h"
#include "client/core/constants/ResourceType.h"
#include "client/model/WeiMianZhanBiWuVo.h"
#include "client/model/WeiMianZhanModel.h"
#include "client/net/AnalyticsManager.h"
#include "client/net/Opcodes.h"
#include "client/net/WarPackets.h"
#include "client/planewar/PlaneWar.h"
#include "client/planewar/teams/Lineup.h"
#include "client/prelude.h"

int WeiMianZhanYaZhuPanel::lastChoose = 0;

int64_t WeiMianZhanYaZhuPanel::GetYaZhuTime(int rank, int type) {
    // Betting times hang on the evening, not on the single match. With an evening at 10000 and a
    // yazhuDuration of 600, bets open at 9400 and close at 10000, whatever the match's own start.
    int64_t evening = PlaneWar::EveningStart(PlaneWar::EveningOf(rank));
    switch (type) {
        case BetsOpen: return evening - PlaneWar::Model()->yazhuDuration;
        case BetsClose:
        case EveningStarts: return evening;
        case MatchStarts: return PlaneWar::MatchStart(rank);
        default: return 0;
    }
}

void WeiMianZhanYaZhuPanel::SuperAwake() {
    BettingPanel::SuperAwake();
    // Listening begins before Create sends its request, so the answer finds Show ready.
    listening.Add(Opcodes::RESPONSE_WEIMIANZHAN_BIWU, Bind(this, &WeiMianZhanYaZhuPanel::Show));
}

void WeiMianZhanYaZhuPanel::Create(Ref<WeiMianZhanBiWuVo> vo) {
    weiMianVo = vo;
    rank = vo->rank;
    Ref<StaticWeiMianZhanYaZhuVo> row = Tables().staticWeiMianZhanYaZhuPool->GetStaticDataVo(rank);
    staticWeiMianZhanYaZhuVo = row;
    // Without stakes no request is sent, and Show draws nothing because the table row is missing.
    if (!row) return Log::Warning("WeiMianZhanYaZhu: no stakes for match " + std::to_string(rank));
    OfferStakes(row->yaZhuType, row->price1, row->price2, row->price3, lastChoose);
    Send<WeiMianZhanBiWuPacket>(WeiMianZhanBiWuPacket::GETONEDATA, rank);
}

void WeiMianZhanYaZhuPanel::Show(Value) {
    // The message can also arrive before Create has set a match.
    if (!weiMianVo || !staticWeiMianZhanYaZhuVo) return;
    // A message with all matches replaces the records, and the old one would never show the bet.
    if (Ref<WeiMianZhanBiWuVo> latest = PlaneWar::Model()->GetBiWuVo(rank)) weiMianVo = latest;
    group->Active(true);
    ShowCurrency();
    ShowTeams();
    ShowMatch(weiMianVo, GetYaZhuTime(rank, BetsOpen), GetYaZhuTime(rank, BetsClose));
}

void WeiMianZhanYaZhuPanel::ShowCurrency() {
    if (!KnowsCurrency()) return;
    for (const Ref<Sprite>& sign : *spriteLst) {
        sign->SpriteName(resourceType == ResourceType::DROP_XUEJING ? "zhandou (10)" : "zhandou (8)");
        // Fits the sign to the size of its new sprite, which may differ from the last one.
        sign->MakePixelPerfect();
    }
}

void WeiMianZhanYaZhuPanel::ShowTeams() {
    Lineup::OfFirstSide(weiMianVo)->ShowAwakened(heroIconLst1a, heroIconLst1b, heroIconLst1c);
    Lineup::OfSecondSide(weiMianVo)->ShowAwakened(heroIconLst2a, heroIconLst2b, heroIconLst2c);
    ShowPowers(*weiMianVo);
}

/// An empty second place says so at any hour.
std::string WeiMianZhanYaZhuPanel::Refusal(int side) {
    // Sides count from 0, so 1 is the second place. An empty first place is left to the base
    // class.
    return side == 1 && sides->At(side)->roleId.empty() ? "dishiwupi0128" : BettingPanel::Refusal(side);
}

void WeiMianZhanYaZhuPanel::PlaceBet(Ref<BetSide> side, int stake) {
    // The bet names the player by role id and not by side.
    Send<WeiMianZhanBiWuPacket>(WeiMianZhanBiWuPacket::XIAZHU, rank, stake, side->roleId);
    Tip(Tr("dishiwupi0129", Literal(side->roleName)));
    if (KnowsCurrency()) AnalyticsManager::instance->OnPurchase(Tr("dishiwupi0130"), 1, stake);
}

void WeiMianZhanYaZhuPanel::RememberTier(int tier) { lastChoose = tier; }
