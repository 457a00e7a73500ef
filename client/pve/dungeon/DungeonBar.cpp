/*
 * Sells extra dungeon attempts: it offers what is left of the daily limit, then sends the purchase
 * and reports it to analytics.
 */
#include "client/pve/dungeon/DungeonBar.h"

#include "client/net/AnalyticsManager.h"
#include "client/net/StagePackets.h"
#include "client/prelude.h"
#include "client/ui/popups/BuyTimePanel.h"

namespace {
constexpr int AttemptPrice = 50, MostBought = 3;
}

void DungeonBar::OfferAttempts(Callback<void(Value)> onBuy) {
    if (buyTime >= MostBought) return Tip(Tr("diwupi0053"));
    // With 1 attempt bought, the dialog is given 3 - 1 = 2 as its limit.
    if (Ref<BuyTimePanel> dialog = Panels().Open<BuyTimePanel>())
        dialog->CreateConfirm(AttemptPrice, onBuy, MostBought - buyTime);
}

void DungeonBar::BuyDaily(int kind, int count) {
    // The packet carries no count, so each attempt needs its own.
    for (int i = 0; i < count; ++i) Send<FuBenHuoDongPacket>(FuBenHuoDongPacket::Operate_Buy, kind);
    AnalyticsManager::instance->OnPurchase("每日副本购买次数", count, AttemptPrice);
}

void DungeonBar::BuySpecial(int kind, int count) {
    for (int i = 0; i < count; ++i) Send<FuBenTeShuPacket>(kind, FuBenTeShuPacket::Operate_Buy);
    AnalyticsManager::instance->OnPurchase(FillMarks("特殊副本^购买次数", {kind}), count, AttemptPrice);
}
