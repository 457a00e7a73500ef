/*
 * Draws a list row either as a paid pack or as a free box, chosen by the product's id. Create
 * unpacks the product and its availability, then ShowView picks ShowPack or ShowFreeBox and adds
 * the look of the period. BtnClick starts a payment for a pack or sends a claim for a box, using
 * the `freeType` that ShowFreeBox stored.
 */
#include "client/shop/ads/ChaoZhiLiBaoBar.h"

#include "client/config/StaticChongZhiPool.h"
#include "client/core/constants/ResourceType.h"
#include "client/core/forms/AITool.h"
#include "client/net/ShopPackets.h"
#include "client/prelude.h"
#include "client/shop/Offers.h"
#include "client/shop/PayTool.h"
#include "client/shop/ads/ChaoZhiLiBaoPanel.h"
#include "client/ui/audio/AudioManager.h"
#include "client/ui/lists/GridRows.h"
#include "client/ui/rewards/Reward.h"
#include "client/ui/rewards/RewardText.h"

namespace {
// The look of a period, its inclusive range of pack ids and the contents of its free box.
struct Period {
    int number;
    int firstPack;
    int lastPack;
    const char* ground;
    Color nameColor;
    const char* freeRewards;
};

constexpr Period periods[] = {
    {ChaoZhiLiBaoPanel::DayTab, 20001, 20099, "CZHD_bgri", Color::Bytes(210, 140, 255), "18|0|100#32|0|100"},
    {ChaoZhiLiBaoPanel::WeekTab, 20101, 20199, "CZHD_bgzhou", Color::Bytes(255, 206, 130), "5|4300038|1#32|0|500"},
    {ChaoZhiLiBaoPanel::MonthTab, 20201, 20299, "CZHD_bgyue", Color::Bytes(255, 98, 115), "25|0|5#32|0|1000"},
};

/// Of a pack or a free box; none for other products.
const Period* PeriodOf(int id) {
    // Id 2 and id 20105 both give the week. Id 20100 lies between two ranges and gives none.
    for (const Period& period : periods)
        if (id == period.number || (id >= period.firstPack && id <= period.lastPack)) return &period;
    return nullptr;
}
}

void ChaoZhiLiBaoBar::OnStart() {
    EndlessScrollerBar::OnStart();
    OnClick(Bind(this, &ChaoZhiLiBaoBar::BtnClick), btnBuy, btnLingQu);
}

void ChaoZhiLiBaoBar::Create(Value data) {
    // The places follow Pack(pack, available) in ChaoZhiLiBaoPanel::ShowPacks.
    staticVo = GridRows::At(data, 0).As<StaticChongZhiVo>();
    ifCouldBy = GridRows::At(data, 1).Convert<bool>();
    // The row is being filled afresh, so a claim sent for its former content must not block this
    // one.
    claiming.Close();
    ShowView();
}

void ChaoZhiLiBaoBar::ShowView() {
    const bool free = staticVo->id <= maxFreeId;
    Offers::ShowEither(free, groupFreeBox, gourpChongZhi);
    if (free) ShowFreeBox();
    else ShowPack();
    // A product outside the periods keeps the background and name colour that the row already has.
    if (const Period* period = PeriodOf(staticVo->id)) {
        imgBg->SpriteName(period->ground);
        txtName->GradientTop(period->nameColor);
    }
    txtName->Gradient(ifCouldBy);
    AITool::SetImgGrey(allgroup, !ifCouldBy);
}

void ChaoZhiLiBaoBar::ShowPack() {
    std::string rewards;
    // Each part ends with "#", the separator between rewards, so `extraReward` can follow
    // directly. Zero amounts are left out rather than shown as empty rewards.
    if (staticVo->zuanshi != 0) rewards += Reward{ResourceType::DROP_RMB, 0, staticVo->zuanshi}.ToText() + "#";
    if (staticVo->xuejing != 0) rewards += Reward{ResourceType::DROP_XUEJING, 0, staticVo->xuejing}.ToText() + "#";
    RewardText::Show(items, rewards + staticVo->extraReward);
    txtName->SetText(staticVo->desc);
    txtPrice->SetText(staticVo->showPriceStr);
    Offers::ShowEither(ifCouldBy, btnBuy, objYiGouMai);
}

void ChaoZhiLiBaoBar::ShowFreeBox() {
    // Stored for BtnClick, which sends it to say which period's box is claimed.
    freeType = staticVo->id;
    const Period* period = PeriodOf(freeType);
    RewardText::Show(items, period ? period->freeRewards : "");
    txtName->SetText(Tr("guanying0020"));
    Offers::ShowEither(ifCouldBy, btnLingQu, objYiLingQu);
}

void ChaoZhiLiBaoBar::BtnClick(Ref<Node> clicked) {
    EndlessScrollerBar::BtnClick(clicked);
    if (clicked == btnBuy && ifCouldBy) {
        PayTool::StartPay(staticVo, PayButton::ChaoZhiLiBaoBar);
    } else if (clicked == btnLingQu && claiming.TryOpen()) {
        Send<GuangGaoPacket>(GuangGaoPacket::LingQuMianFei, freeType);
        AudioManager::instance->PlayYinXiao("43_ReceiveLeiChongReward");
    }
}
