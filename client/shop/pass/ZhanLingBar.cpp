/*
 * Draws one tier of the pass, with a free reward and up to two paid ones, and handles its claim
 * button. Create takes the tier and its predecessor from the row data and finds the player's entry
 * for it; ShowView then fills in the rewards, the state and the progress bar. The state follows
 * from three things: whether the points are reached, how much is claimed, and whether the pass is
 * bought.
 */
#include "client/shop/pass/ZhanLingBar.h"

#include "client/config/StaticActive15Pool.h"
#include "client/core/forms/AITool.h"
#include "client/hero/widgets/HeroLook.h"
#include "client/model/DataPool.h"
#include "client/model/ZhanLingModel.h"
#include "client/net/ShopPackets.h"
#include "client/prelude.h"
#include "client/shop/Offers.h"
#include "client/shop/PayTool.h"
#include "client/shop/pass/ZhanLingPanel.h"
#include "client/ui/lists/GridRows.h"
#include "client/ui/rewards/DropItem.h"

namespace {
// Values of lingqu. For a tier that has been reached, whatever is neither of these counts as fully
// claimed.
constexpr int NothingClaimed = 0, FreeClaimed = 1;
constexpr Color PointsWithPass = Color::Bytes(141, 125, 177), PointsWithoutPass = Color::Bytes(255, 227, 96);
}

void ZhanLingBar::OnStart() {
    EndlessScrollerBar::OnStart();
    OnClick(Bind(this, &ZhanLingBar::BtnClick), btnLingQu, btnJiXuLingQu);
}

void ZhanLingBar::Create(Value data) {
    staticActive15Vo = GridRows::At(data, 0).As<StaticActive15Vo>();
    // The tier before this one, or null if there is none; ShowProgress then counts from 0.
    lastStaticActive15Vo = GridRows::At(data, 1).As<StaticActive15Vo>();
    zhanLingVo = ZhanLingPanel::EntryOf(staticActive15Vo->id);
    // The row may now stand for another tier or a new state, so a claim from before must not block
    // its button.
    claiming.Close();
    ShowView();
}

void ZhanLingBar::ShowView() {
    const bool bought = Data().zhanLingModel->pay;
    txtJiFen->SetText(std::to_string(staticActive15Vo->targetNum));
    txtJiFen->TextColor(bought ? PointsWithPass : PointsWithoutPass);
    const Ref<List<std::string>> paid = staticActive15Vo->reward2;
    drop0->Create(staticActive15Vo->reward);
    // The paid list may hold fewer than two rewards; a slot without one gets an empty text instead
    // of a read past the end.
    drop1->Create(paid->Count() > 0 ? paid->At(0) : "");
    drop2->Create(paid->Count() > 1 ? paid->At(1) : "");
    objSuo->Active(!bought);
    ShowState();
    ShowProgress();
}

void ZhanLingBar::ShowState() {
    const bool bought = Data().zhanLingModel->pay, reached = zhanLingVo->num >= staticActive15Vo->targetNum;
    // A reached tier is in exactly one of three states: free reward due, free part claimed, or
    // done. With the pass, paid rewards are due in both of the first two, so btnLingQu stays on
    // after the free claim. Without it, btnJiXuLingQu takes over there.
    const bool freeDue = reached && zhanLingVo->lingqu == NothingClaimed;
    const bool halfDone = reached && zhanLingVo->lingqu == FreeClaimed;
    const bool done = reached && !freeDue && !halfDone, paidDue = bought && (freeDue || halfDone);

    for (const Ref<Node>& ahead : {btnWeiJieSuo, objWeiJieSuo, barWeiLingQu}) ahead->Active(!reached);
    objYiJieSuo->Active(reached);
    barLingQu1->Active(freeDue);
    barLingQu2->Active(paidDue);
    btnLingQu->Active(freeDue || paidDue);
    btnJiXuLingQu->Active(halfDone && !bought);
    btnYiLingQu1->Active(halfDone);
    btnYiLingQu->Active(done);
    AITool::SetImgGrey(btnJiXuLingQu, !Data().zhanLingModel->huodongBool);
    // The free reward greys as soon as it is claimed, the paid ones only when the whole tier is
    // done.
    AITool::SetImgGrey(drop0->GetNode(), halfDone || done);
    AITool::SetImgGrey(drop1->GetNode(), done);
    AITool::SetImgGrey(drop2->GetNode(), done);
}

void ZhanLingBar::ShowProgress() {
    const int from = lastStaticActive15Vo ? lastStaticActive15Vo->targetNum : 0, target = staticActive15Vo->targetNum;
    imgProgress->GetNode()->Active(target != 0);
    // The bar covers only the stretch from the previous tier. Between 100 and 200 points, 150
    // gives the share of 50 in 100. Fewer than 100 points count as 0, and from 200 on the bar is
    // full, without a division.
    imgProgress->FillAmount(
        zhanLingVo->num >= target ? 1 : HeroLook::Share(std::max(0, zhanLingVo->num - from), target - from));
}

void ZhanLingBar::BtnClick(Ref<Node> clicked) {
    EndlessScrollerBar::BtnClick(clicked);
    if (clicked != btnLingQu && clicked != btnJiXuLingQu) return;
    const ZhanLingModel& pass = *Data().zhanLingModel;
    // btnJiXuLingQu claims too if the pass has been bought since the row was drawn. Otherwise it
    // starts buying the pass while huodongBool holds, and after that only shows a tip.
    if (clicked == btnLingQu || pass.pay) {
        // The same request serves free and paid rewards: it carries just the entry's id. Further
        // taps send nothing until Create closes the claim.
        if (claiming.TryOpen()) Send<ZhanLingPacket>(zhanLingVo->id);
    } else if (pass.huodongBool) {
        PayTool::StartPay(Offers::Product(ZhanLingPanel::PassProduct), PayButton::ZhanLingBar);
    } else {
        Tip(Tr("dishiwupi0253"));
    }
}
