/*
 * Shows the packs of one period, or the video page, under a row of tabs. Create and ChangeSelect
 * set `nowType`, and ShowView redraws everything from it, also after each payment or ad response.
 * SortPacks splits the period's products by whether they can still be had, and ShowPacks lists the
 * available ones first. One button buys the whole daily set at once.
 */
#include "client/shop/ads/ChaoZhiLiBaoPanel.h"

#include "client/config/StaticChongZhiPool.h"
#include "client/config/StaticDataPool.h"
#include "client/core/forms/AITool.h"
#include "client/mainhub/RedPointTool.h"
#include "client/model/DataPool.h"
#include "client/model/GuangGaoModel.h"
#include "client/model/PayModel.h"
#include "client/net/Opcodes.h"
#include "client/prelude.h"
#include "client/shop/Offers.h"
#include "client/shop/PayTool.h"
#include "client/ui/controls/SelectGroup.h"
#include "client/ui/lists/EndlessScrollView.h"
#include "client/ui/lists/ListTool.h"

namespace {
/// All of the day's packs at once.
constexpr int DailySet = 20000;
}

void ChaoZhiLiBaoPanel::OnStart() {
    listening.Add({Opcodes::RESPONSE_CHONGZHI, Opcodes::RESPONSE_GUANGGAO}, Bind(this, &ChaoZhiLiBaoPanel::ShowView));
    OnClick(Bind(this, &ChaoZhiLiBaoPanel::BtnClick), btnRiLiBaoYiJian);
    textYiJianPrice->SetText(Tr("fenhang0401") + ": " + Offers::PriceOf(Offers::Product(DailySet)));
    // A callback already set means that Create has run with a chosen tab, which the default must
    // not replace.
    if (!selectGroup->callBack) Create(nowType);
}

void ChaoZhiLiBaoPanel::Create(int tab) {
    selectGroup->callBack = Bind(this, &ChaoZhiLiBaoPanel::ChangeSelect);
    selectGroup->SetIndex(tab);
    // Called outright, so the page is drawn whether or not SetIndex calls back.
    ChangeSelect(tab);
}

void ChaoZhiLiBaoPanel::ChangeSelect(int tab) {
    nowType = tab;
    ShowView({});
}

void ChaoZhiLiBaoPanel::ShowView(Value) {
    btnRiLiBaoYiJian->Active(nowType == DayTab);
    AITool::SetImgGrey(btnRiLiBaoYiJian, Data().payModel->IfByRiLiBao());
    Offers::ShowEither(nowType == VideoTab, videoPage, scrollView->GetNode());
    // The video tab has no packs, and SortPacks would make a free box for it.
    if (nowType != VideoTab) ShowPacks();
    ptDay->Active(RedPointTool::ChaoZhiDay());
    ptWeek->Active(RedPointTool::ChaoZhiWeek());
    ptMonth->Active(RedPointTool::ChaoZhiMonth());
}

void ChaoZhiLiBaoPanel::ShowPacks() {
    SortPacks();
    Ref<List<Value>> rows = NewList();
    // The flag tells the row whether its product can still be had.
    for (const Ref<StaticChongZhiVo>& pack : *tempVos1) rows->Add(Pack(pack, true));
    for (const Ref<StaticChongZhiVo>& pack : *tempVos2) rows->Add(Pack(pack, false));
    ListTool::Fill(scrollView, "UI/ChongZhiPanel/ChaoZhiPanel/ChaoZhiLiBaoBar", rows);
}

void ChaoZhiLiBaoPanel::SortPacks() {
    staticVos = Tables().staticChongZhiPool->GetStaticDWMVo(nowType);
    tempVos1->Clear();
    tempVos2->Clear();
    PayModel& pay = *Data().payModel;
    // Buying the daily set counts as buying each pack of the day, so all of them move to the
    // second list.
    const bool wholeSet = nowType == DayTab && pay.GetHadBuyChaoZhiLiBao(DailySet, DayTab);
    for (const Ref<StaticChongZhiVo>& pack : *staticVos)
        (wholeSet || pay.GetHadBuyChaoZhiLiBao(pack->id, nowType) ? tempVos2 : tempVos1)->Add(pack);

    // The box is no product of the pool: it carries the tab, 1 to 3, as its id, which
    // ChaoZhiLiBaoBar recognises by `maxFreeId`.
    Ref<StaticChongZhiVo> freeBox = New<StaticChongZhiVo>(nowType);
    // An unclaimed box heads the whole list; a claimed one comes last, after the bought packs.
    if (Data().guangGaoModel->GetFiHadLingQu(nowType)) tempVos2->Add(freeBox);
    else tempVos1->Insert(0, freeBox);
}

void ChaoZhiLiBaoPanel::BtnClick(Ref<Node> clicked) {
    if (clicked != btnRiLiBaoYiJian) return;
    // The button is greyed but still takes clicks, so a second purchase is turned down here.
    if (Data().payModel->IfByRiLiBao()) Tip(Tr("fenhang0412"));
    else PayTool::StartPay(Offers::Product(DailySet), PayButton::ChaoZhiLiBaoPanel);
}
