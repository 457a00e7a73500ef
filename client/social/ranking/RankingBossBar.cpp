/*
 * Draws a row of a damage ranking and shortens large damage numbers for the player's language.
 * Create stores the entry, restarts the frame count and draws. ZipNum is static because other
 * views write damage the same way.
 */
#include "client/social/ranking/RankingBossBar.h"

#include "client/model/DataPool.h"
#include "client/model/RankModel.h"
#include "client/net/RolePackets.h"
#include "client/prelude.h"

namespace {
/// English has no word for ten thousand: 179,990,000 reads "179.9M".
std::string InThousands(int64_t value) {
    constexpr std::string_view Units = "KMBT";
    size_t unit = 0;
    int64_t tenths = value / 100;
    // Works in tenths of a unit and cuts off without rounding: 179,990,000 starts as 1,799,900
    // tenths of K and becomes 1,799 tenths of M. The last unit takes whatever is left, however
    // large.
    for (; tenths >= 10'000 && unit + 1 < Units.size(); ++unit) tenths /= 1000;
    return std::to_string(tenths / 10) + (tenths % 10 ? "." + std::to_string(tenths % 10) : "") + Units[unit];
}
}

void RankingBossBar::Create(Value entry) {
    rankVo = entry.As<RankVo>();
    numFrame = 0;
    Show();
}

void RankingBossBar::OnFrame() { numFrame = std::min(numFrame + 1, 2); }

void RankingBossBar::Show() {
    if (!rankVo) return;
    nowDamage->SetText(ZipNum(rankVo->bossTotalDamage));
    allDamage->SetText(ZipNum(rankVo->bossNowDamage));
    // The type comes from the model's last answer, not from RankingPanel::nowRankType. The three
    // types below hide the total and leave the damage of the present fight.
    int type = Data().rankModel->rankType;
    nowDamage->GetNode()->Active(type != RankPacket::BOSS_HUODONG && type != RankPacket::SHUANGMIANBOSS_FASHU &&
                                 type != RankPacket::SHUANGMIANBOSS_WULI);
    ShowPlayer();
}

std::string RankingBossBar::ZipNum(int64_t value) {
    constexpr int64_t Small = 10'000, Large = 100'000'000;
    if (value < 10 * Small) return std::to_string(value);
    if (GameMain::instance->nowLanguage == LanguageDefine::English) return InThousands(value);
    std::string text = value >= Large ? std::to_string(value / Large) + Tr("dishiwupi0221") : "";
    // 123,456,789 gives 1 of the large unit and 2345 of the small one; the last 6,789 are dropped.
    // A remainder below 10,000 adds nothing.
    if (value % Large >= Small) text += std::to_string(value % Large / Small) + Tr("dishiwupi0220");
    return text;
}
