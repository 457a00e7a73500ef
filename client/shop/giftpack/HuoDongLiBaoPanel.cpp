/*
 * Sells the running event's pack, and in the second class also presents the hero it contains. The
 * pack's id and end come from chuFaLiBaoModel, and the purchase count from chufalibaoPays. A
 * successful payment is added to that list locally and drawn at once, without waiting for the
 * server's answer.
 */
#include "client/shop/giftpack/HuoDongLiBaoPanel.h"

#include "client/battle/SpineHeroView.h"
#include "client/config/StaticChongZhiPool.h"
#include "client/config/StaticDataPool.h"
#include "client/config/StaticHeroPool.h"
#include "client/core/forms/AITool.h"
#include "client/model/ChuFaLiBaoModel.h"
#include "client/model/DataPool.h"
#include "client/model/PayModel.h"
#include "client/prelude.h"
#include "client/shop/Offers.h"
#include "client/ui/Shortcuts.h"
#include "client/ui/UITool.h"
#include "client/ui/rewards/DropItem.h"

namespace {
constexpr int RewardGap = 10, FigureDepth = 5;
}

void HuoDongLiBaoPanel::OnStart() {
    PlayTitle(anim);
    OnClick(Bind(this, &HuoDongLiBaoPanel::BtnClick), btnHeroShow);
    targetTime = Data().chuFaLiBaoModel->libaoEndTime;
    GiftPackPanel::OnStart();
}

void HuoDongLiBaoPanel::OnFrame() {
    txtCountDown->SetText("[FFFFFF]" + Tr("fenhang0344") + " [-][44FFD0]" + AITool::GetCountDownString(targetTime) +
                          "[-]");
}

void HuoDongLiBaoPanel::ShowView(Value) {
    ShowPack(Data().chuFaLiBaoModel->libaoId);
    // Counted by product id, not pack id; without a product it is 0.
    buyNum = staticChongZhiVo ? Offers::TimesIn(Data().payModel->chufalibaoPays, staticChongZhiVo->id) : 0;
    ShowBought(buyNum > 0, btnYiGouMai);
    // Must follow ShowPack, which fills the cells that are measured here.
    CentreRewards();
    if (txtXianGou) txtXianGou->SetText("[FFFFFF]" + Tr("fenhang0347") + "[-][44FFD0]1[-]");
}

void HuoDongLiBaoPanel::CentreRewards() {
    RefList<Widget> filled = NewList();
    // Only cells with a drop take part, so blank ones don't push the row off centre.
    for (const Ref<DropItem>& cell : *dropItems)
        if (!cell->drop.empty()) filled->Add(cell->GetNode()->Get<Widget>());
    UITool::SetWidgetCenter(itemParnet, filled, true, RewardGap);
}

void HuoDongLiBaoPanel::OnPaySuccess(Value) {
    // The product has to be in the list before the redraw, because ShowView counts it there to set
    // buyNum.
    if (PayTool::IsOrdered(staticChongZhiVo)) Data().payModel->chufalibaoPays->Add(staticChongZhiVo->id);
    ShowView({});
}

void HuoDongLiBaoPanel::BtnClick(Ref<Node> clicked) {
    if (clicked == btnBuy && buyNum > 0) Tip(Tr("dishiwupi0003"));
    else if (clicked == btnBuy) BuyBefore(targetTime, staticChongZhiVo, PayButton::HuoDongLiBaoPanel);
    else if (clicked == btnHeroShow) OpenFirstReward();
}

void HuoDongHuoBanLiBaoPanel::OnStart() {
    HuoDongLiBaoPanel::OnStart();
    OnClick(Bind(this, &HuoDongHuoBanLiBaoPanel::BtnClick), btnStroy);
    // The base OnStart has already drawn the pack, so the first cell holds its item id by now.
    // That id is looked up as a hero's.
    if (!dropItems->IsEmpty()) staticHeroVo = Tables().staticHeroPool->GetStaticDataVo(dropItems->First()->itemId);
    btnStroy->Active(static_cast<bool>(staticHeroVo));
    // When the first reward is no hero, the story button stays hidden and the figure and texts are
    // left as they are.
    if (!staticHeroVo) return;
    spineHeroView->Create(staticHeroVo, nullptr);
    spineHeroView->ChangeRanderQ(FigureDepth);
    spineHeroView->ChangeAnimate("Attack02");
    txtName->SetText(staticHeroVo->heroName);
    // Line breaks become spaces, so the duty reads as running text.
    txtDesc->SetText(Text::Replace(staticHeroVo->battleDuty, "\n", " "));
}

void HuoDongHuoBanLiBaoPanel::BtnClick(Ref<Node> clicked) {
    // The base handles buying and the reward preview; only the story button is added here.
    HuoDongLiBaoPanel::BtnClick(clicked);
    if (clicked == btnStroy) Shortcuts::OpenStory(staticHeroVo);
}
