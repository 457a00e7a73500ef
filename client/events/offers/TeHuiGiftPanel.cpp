/*
 * Shows the special offers as a scrolling list and starts the payment for a chosen one. The panel
 * refills its list at the start and on each reward response, handing every bar one table row
 * through Create. The bar looks up the payment product under the same id as the pack, then Show
 * picks between the buy button and the finished mark.
 */
#include "client/events/offers/TeHuiGiftPanel.h"

#include "client/config/StaticChongZhiPool.h"
#include "client/config/StaticDataPool.h"
#include "client/config/StaticMengXinRewardPool.h"
#include "client/core/forms/ServerTime.h"
#include "client/core/forms/TimeText.h"
#include "client/model/DataPool.h"
#include "client/model/TeHuiModel.h"
#include "client/net/Opcodes.h"
#include "client/prelude.h"
#include "client/shop/PayTool.h"
#include "client/ui/lists/EndlessScrollView.h"
#include "client/ui/lists/EndlessScrollerBar.h"
#include "client/ui/lists/ListTool.h"
#include "client/ui/rewards/RewardText.h"

void TeHuiGiftBar::OnStart() {
    EndlessScrollerBar::OnStart();
    OnClick(Bind(this, &TeHuiGiftBar::ClickBtn), btnBuy);
}

void TeHuiGiftBar::Create(Value data) {
    staticVo = data.As<StaticMengXinRewardVo>();
    // A pack may have no product; ShowPrice then leaves both labels empty.
    staticChongZhiVo = staticVo ? Tables().staticChongZhiPool->GetStaticDataVo(staticVo->id) : nullptr;
    Show();
}

void TeHuiGiftBar::Show() {
    if (!staticVo) return;
    ShowPictures(staticVo);
    ShowPrice(staticChongZhiVo, priceLabel, txtVIPPoint);
    RewardText::Show(dropItemLst, staticVo->reward);
    // Today's purchases are listed by pack id, and exactly one of the two nodes below is visible.
    const bool bought = Data().teHuiModel->todayCzs->Contains(staticVo->id);
    btnBuy->Active(!bought);
    btnFinish->Active(bought);
}

void TeHuiGiftBar::ClickBtn(Ref<Node>) {
    if (GameMain::instance->platId == PlatDefine::Plat_OverSeaAndroid) Log::Info("buy");
    PayTool::StartPay(staticChongZhiVo, PayButton::TeHuiGiftBar);
}

void TeHuiGiftPanel::OnStart() {
    listening.Add(Opcodes::RESPONSE_TEHUI_REWARD, Bind(this, &TeHuiGiftPanel::RefreshUI));
    RefreshUI({});
}

void TeHuiGiftPanel::RefreshUI(Value) {
    const TeHuiModel& model = *Data().teHuiModel;
    // A minute is taken off so that an event ending at 00:00 names its last full day instead of
    // the next one.
    LabelActiveTime->SetText(TimeText::Date(model.startTime) + " -" +
                             TimeText::Date(model.endTime - ServerTime::Minute));
    ListTool::Refill(myScroller, "UI/ActivePanel/TeHuiGiftPanel/TeHuiGiftBar", Tables().staticTeHuiPool->datapool);
}
