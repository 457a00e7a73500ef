/*
 * Sells the growth fund, pays its first reward through a button and lists the remaining steps as
 * bars. ShowView derives the buttons from the pay model and the pending claim, then ShowSteps
 * sorts the steps and pairs them with their predecessors. It runs on opening and on
 * RESPONSE_CHONGZHI, and is handed to the claim request as its callback.
 */
#include "client/shop/recharge/ChengZhanJiJinPanel.h"

#include "client/config/StaticActivePool.h"
#include "client/config/StaticDataPool.h"
#include "client/core/forms/AITool.h"
#include "client/model/DataPool.h"
#include "client/model/PayModel.h"
#include "client/model/RoleVo.h"
#include "client/net/Opcodes.h"
#include "client/net/ShopPackets.h"
#include "client/prelude.h"
#include "client/shop/Offers.h"
#include "client/shop/PayTool.h"
#include "client/ui/lists/EndlessScrollView.h"
#include "client/ui/lists/ListTool.h"
#include "engine/ui/TouchArea.h"

namespace {
constexpr int FundProduct = 101, FundSteps = 4;

// RankOf values are subtracted in Sort, so their numeric order is the order of the list.
enum Rank { Reached = 1, Ahead, Last };

/// The claimed list holds levels, but is searched for the step's id: were the step that is paid at once sorted last,
/// another step would come first and lose its row.
Rank RankOf(const Ref<StaticActiveVo>& step) {
    if (Data().payModel->jijinReward->Contains(step->id)) return Last;
    return Data().roleVo->level < step->week ? Ahead : Reached;
}
}

void ChengZhanJiJinPanel::OnStart() {
    listening.Add(Opcodes::RESPONSE_CHONGZHI, Bind(this, &ChengZhanJiJinPanel::ShowView));
    OnClick(Bind(this, &ChengZhanJiJinPanel::BtnClick), BtnTouZi, btnLiJiLingQu);
    staticShopVo = Offers::Product(FundProduct);
    txtPrice->SetText(Tr("dishierpi0040", Offers::PriceOf(staticShopVo)));
    ShowView({});
}

void ChengZhanJiJinPanel::ShowView(Value) {
    const bool bought = Data().payModel->jijin, claimed = bought && Data().payModel->jijinReward->Contains(AtOnce);
    Offers::ShowEither(bought, BtnYiTouZi, BtnTouZi);
    btnYiLingQu->Active(claimed);
    if (claimed) claiming.Close();
    // A redraw while the claim is still pending must not make the button usable again, or the same
    // claim could be sent twice.
    SetBtnLiJiLingQu(bought && !claimed && !claiming.IsOpen());
    ShowSteps();
}

void ChengZhanJiJinPanel::ShowSteps() {
    // The copy is sorted in place, so the list obtained from the pool keeps its order.
    RefList<StaticActiveVo> steps = Tables().staticActivePool->GetStaticDataVoByType(FundSteps)->Copy();
    steps->Sort([this](const Ref<StaticActiveVo>& a, const Ref<StaticActiveVo>& b) { return Sort(a, b); });
    Ref<List<Value>> rows = NewList();
    // Counting starts at 1 because the first step has no row of its own and serves as the
    // predecessor of the second: four steps give three rows.
    for (int i = 1; i < steps->Count(); ++i) rows->Add(Pack(steps->At(i - 1), steps->At(i)));
    ListTool::Refill(myScroller, ifScroll ? Scroll::ToStart : Scroll::KeepPosition,
                     "UI/ChengZhanJiJinPanel/ChengZhanJiJinBar", rows);
}

int ChengZhanJiJinPanel::Sort(Ref<StaticActiveVo> a, Ref<StaticActiveVo> b) {
    // Before the purchase the steps go by level, afterwards by rank. At player level 25, unclaimed
    // steps for 20 and 30 compare as 1 - 2 = -1, so the reached one comes first.
    return Data().payModel->jijin ? RankOf(a) - RankOf(b) : a->week - b->week;
}

void ChengZhanJiJinPanel::SetBtnLiJiLingQu(bool usable) {
    AITool::SetImgGrey(btnLiJiLingQu, !usable);
    // The grey look and the touch area are switched together, so the button takes touches just
    // when it looks usable.
    btnLiJiLingQuBox->Enabled(usable);
}

void ChengZhanJiJinPanel::BtnClick(Ref<Node> clicked) {
    if (clicked == BtnTouZi) {
        PayTool::StartPay(staticShopVo, PayButton::ChengZhanJiJinPanel);
    } else if (clicked == btnLiJiLingQu && Data().payModel->jijin) {
        Send<ShouChongPacket>(ShouChongPacket::JIJINREWARD, AtOnce);
        SetBtnLiJiLingQu(false);
        claiming.Open(Bind(this, &ChengZhanJiJinPanel::ShowView));
    }
}
