/*
 * Holds the common checks and requests of the figure dungeon, all static and working on the shared
 * laxiangModel. Callers run MayChallenge before Challenge, which sends without any check of its
 * own.
 */
#include "client/expedition/dungeon/FigureDungeon.h"

#include "client/model/DataPool.h"
#include "client/model/LaXiangModel.h"
#include "client/net/AnalyticsManager.h"
#include "client/net/ExpeditionPackets.h"
#include "client/prelude.h"
#include "client/pve/Challenge.h"
#include "client/ui/popups/BuyTimePanel.h"

namespace {
constexpr int AttemptPrice = 50, AttemptsForSale = 3;
}

bool FigureDungeon::IsOpen(int kind, int level) {
    // With difficulty 2 and level 3 in the model, kind 1 is open at every level and kind 2 up to
    // level 3.
    return kind < Data().laxiangModel->difficulty || level <= Data().laxiangModel->level;
}

bool FigureDungeon::MayChallenge(int kind, int level) {
    // The level is tested first, so a refusal shows one tip, not two.
    if (IsOpen(kind, level)) return HasAttempt();
    Tip(Tr("diwupi0055"));
    return false;
}

bool FigureDungeon::HasAttempt() {
    if (Data().laxiangModel->canAttackTime > 0) return true;
    Tip(Tr("diwupi0052"));
    return false;
}

void FigureDungeon::Challenge(int kind, int level) {
    Send<LaXiangFuBenPacket>(kind, LaXiangFuBenPacket::OPERATE_ATTACK, level);
    Data().nowlaxiangfuben = kind;
}

void FigureDungeon::OfferAttempts(std::string soldOutKey, Callback<void(Value)> buy) {
    // After 2 purchases, 3 - 2 leaves 1.
    int left = AttemptsForSale - Data().laxiangModel->buyTime;
    if (left <= 0) return Tip(Tr(soldOutKey));
    if (auto dialog = Panels().Open<BuyTimePanel>()) dialog->CreateConfirm(AttemptPrice, buy, left);
}

void FigureDungeon::BuyAttempts(int count) {
    // The packet carries no amount, so each attempt takes its own.
    for (int i = 0; i < count; ++i) Send<LaXiangFuBenPacket>(0, LaXiangFuBenPacket::OPERATE_BUYTIME);
    AnalyticsManager::instance->OnPurchase("蜡像副本购买次数", count, AttemptPrice);
}

void FigureDungeon::ShowAttempts(Ref<Label> label) {
    label->SetText(::Challenge::AttemptsText(Data().laxiangModel->canAttackTime));
}
