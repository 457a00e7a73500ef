/*
 * Fills the rows of a shop for paid packs and hands a click on one to PayTool. A row looks up its
 * product, shows its rewards and price, and works out from its id and the purchase counts in
 * PayModel whether it can still be bought. The panel redraws its rows at each recharge response
 * and sorts by that flag, so the rows must be updated before they are sorted.
 */
#include "client/events/wish/XinYuanLiBaoPanel.h"

#include "client/config/StaticChongZhiPool.h"
#include "client/config/StaticDataPool.h"
#include "client/core/constants/ResourceType.h"
#include "client/core/forms/AITool.h"
#include "client/model/DataPool.h"
#include "client/model/PayModel.h"
#include "client/net/Opcodes.h"
#include "client/prelude.h"
#include "client/shop/PayTool.h"
#include "client/ui/rewards/Reward.h"
#include "client/ui/rewards/RewardText.h"

namespace {
// Packs are sold once a day, once an event, or without a limit, in this order of their products.
constexpr int FirstDaily = 10082, FirstOfEvent = 10084, FirstUnlimited = 10087, LastPack = 10088;
}

void XinYuanLiBaoBar::OnStart() { OnClick(Bind(this, &XinYuanLiBaoBar::BtnClick), btnBuy); }

bool XinYuanLiBaoBar::UpdateShowView() {
    staticVo = Tables().staticChongZhiPool->GetStaticDataVo(liBaoID);
    // A product that is not in the table leaves the texts as they were and returns the flag of the
    // last update.
    if (!staticVo) return ifCouldBy;
    RewardText::Show(items,
                     Reward{ResourceType::DROP_RMB, 0, staticVo->zuanshi}.ToText() + "#" + staticVo->extraReward);
    txtPrice->SetText(staticVo->showPriceStr);
    ShowLimit();
    AITool::SetImgGrey(btnBuy, !ifCouldBy);
    return ifCouldBy;
}

void XinYuanLiBaoBar::ShowLimit() {
    // An id outside the range leaves the flag alone; it starts as false, so such a pack stays
    // grey.
    if (liBaoID < FirstDaily || liBaoID > LastPack) return;
    if (liBaoID >= FirstUnlimited) {
        ifCouldBy = true;
        return txtXianGou->SetText("[44FFD0]" + Tr("fenhang0379") + "[-]");
    }
    Ref<PayModel> pay = Data().payModel;
    // 10082 and 10083 count as daily, 10084 to 10086 as once an event. With nothing bought the
    // label shows 1, after one purchase 0.
    const bool daily = liBaoID < FirstOfEvent;
    const int bought = daily ? pay->GetHadBuyXinYuanLiBaoMeiRi(liBaoID) : pay->GetHadBuyXinYuanLiBaoMeiQi(liBaoID);
    ifCouldBy = bought == 0;
    txtXianGou->SetText(
        "[bfb7eb]" + Tr(daily ? "fenhang0377" : "fenhang0378", ":[-] [44FFD0]" + Number::ToText(1 - bought)) + "[-]");
}

void XinYuanLiBaoBar::BtnClick(Ref<Node>) {
    if (ifCouldBy) PayTool::StartPay(staticVo, PayButton::XinYuanLiBaoBar);
}

void XinYuanLiBaoPanel::Create(bool lacking) {
    bol = lacking;
    // Before the first ShowView there is no height to lay out with; OnStart then draws with the
    // flag just stored.
    if (h != 0) ShowView({});
}

void XinYuanLiBaoPanel::OnStart() {
    listening.Add(Opcodes::RESPONSE_CHONGZHI, Bind(this, &XinYuanLiBaoPanel::ShowView));
    ShowView({});
}

void XinYuanLiBaoPanel::ShowView(Value) {
    constexpr int Recommended = 4;
    constexpr float Pitch = 160;
    h = scrollView->Height();
    // A copy is reordered, because Recommended is an index into the original order and must mean
    // the same row at each redraw.
    RefList<XinYuanLiBaoBar> rows = xinYuanLiBaoBars->Copy();
    if (bol) {
        rows->RemoveAt(Recommended);
        rows->Insert(0, xinYuanLiBaoBars->At(Recommended));
    }
    for (const Ref<XinYuanLiBaoBar>& row : *rows) row->UpdateShowView();
    rows->Sort([](const auto& a, const auto& b) { return b->ifCouldBy - a->ifCouldBy; });
    // The middle of the list is 0. At a height of 640 the rows stand at 240, 80, -80 and so on, so
    // the first one touches the upper edge.
    for (int i = 0; i < rows->Count(); ++i)
        rows->At(i)->GetNode()->Position({0, (h - Pitch) / 2 - Pitch * static_cast<float>(i), 0});
}
