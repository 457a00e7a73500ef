/*
 * Lists the tiers of one of two rebates and claims their rewards. The panel's type selects the
 * table, the dates and the sorting, and each bar tells from the class of its row which rebate it
 * belongs to. ShowActive and ShowMengXinReward turn either kind into the same few fields, which
 * ShowView then draws. A claim is sent from the bar, and the server's response makes the panel
 * refill the whole list.
 */
#include "client/events/offers/XiaoFeiFanLiPanel.h"

#include "client/config/StaticActivePool.h"
#include "client/config/StaticDataPool.h"
#include "client/config/StaticMengXinRewardFanLiPool.h"
#include "client/core/forms/AITool.h"
#include "client/core/forms/OutOf.h"
#include "client/events/EventTool.h"
#include "client/model/DataPool.h"
#include "client/model/MengXinModel.h"
#include "client/model/PayModel.h"
#include "client/net/Opcodes.h"
#include "client/net/ShopPackets.h"
#include "client/prelude.h"
#include "client/ui/lists/EndlessScrollView.h"
#include "client/ui/lists/ListTool.h"
#include "client/ui/rewards/DropItem.h"

namespace {
constexpr int RebateRows = 8;  // their kind in the table of reward lines

// This rebate records claims by the row's id, the newcomer rebate by the row's cost; the two are
// not interchangeable.
bool Claimed(const Ref<StaticActiveVo>& tier) { return Data().payModel->leijiXiaoFeiReward->Contains(tier->id); }

bool Claimed(const Ref<StaticMengXinRewardFanLiVo>& tier) {
    return Data().mengXinModel->xfRewardIds->Contains(tier->cost);
}

// Pairs compare by the flag first, and false sorts before true. So {false, 900} comes before
// {true, 100}, while {false, 100} comes before {false, 900}.
int Compare(std::pair<bool, int> a, std::pair<bool, int> b) { return (a > b) - (a < b); }
}

void XiaoFeiFanLiBar::OnStart() {
    EndlessScrollerBar::OnStart();
    OnClick(Bind(this, &XiaoFeiFanLiBar::BtnClick), btnGetReward);
}

void XiaoFeiFanLiBar::Create(Value data) {
    // A refill hands the bar new data, so a claim that was pending for the earlier content must
    // not block the button.
    claiming.Close();
    staticActiveVo = data.As<StaticActiveVo>();
    // At most one of the two casts is expected to succeed, and BtnClick later uses the same
    // pointers to choose the packet.
    staticMengXinRewardFanLiVo = data.As<StaticMengXinRewardFanLiVo>();
    if (staticActiveVo) ShowActive();
    else if (staticMengXinRewardFanLiVo) ShowMengXinReward();
}

void XiaoFeiFanLiBar::ShowActive() {
    const int spent = Data().payModel->ljxfRmb;
    txtProgress->SetText(OutOf(spent, staticActiveVo->week));
    payEnough = spent >= staticActiveVo->week;
    // Requiring payEnough here means that ShowView activates exactly one of its three nodes.
    hadGetReward = payEnough && Claimed(staticActiveVo);
    reward = staticActiveVo->reward;
    ShowView();
}

void XiaoFeiFanLiBar::ShowMengXinReward() {
    const int spent = Data().mengXinModel->xiaofeiRmb, cost = staticMengXinRewardFanLiVo->cost;
    txtProgress->SetText(Tr("dishisipi0007", cost) + " (" + OutOf(spent, cost) + ")");
    payEnough = spent >= cost;
    hadGetReward = payEnough && Claimed(staticMengXinRewardFanLiVo);
    reward = staticMengXinRewardFanLiVo->reward;
    ShowView();
}

void XiaoFeiFanLiBar::ShowView() {
    constexpr size_t Columns = 8;
    constexpr float Pitch = 100;
    btnYiLingQu->Active(hadGetReward);
    btnGetReward->Active(payEnough && !hadGetReward);
    btnProgressing->Active(!payEnough);

    // The bar can be filled again, so the icons of the previous tier have to go first.
    Tools::ClearTransFormChild(container->GetNode());
    const std::vector<std::string> entries = Text::Split(reward, "#");
    for (size_t i = 0; i < entries.size(); ++i) {
        if (entries[i].empty()) continue;
        const Vector3 position{Pitch * static_cast<float>(i % Columns), -Pitch * static_cast<float>(i / Columns)};
        Ref<DropItem> icon = Make<DropItem>(container->GetNode(), position);
        icon->Create(entries[i]);
        AITool::SetImgGrey(icon->GetNode(), hadGetReward);
    }
}

void XiaoFeiFanLiBar::BtnClick(Ref<Node> clicked) {
    EndlessScrollerBar::BtnClick(clicked);
    // The base class sees every click first; from here just the claim button matters, and TryOpen
    // keeps a second tap from sending the claim again.
    if (clicked != btnGetReward || !claiming.TryOpen()) return;
    // Each request names the tier by its threshold, even though the first rebate's claims are
    // looked up by id.
    if (staticActiveVo) Send<ShouChongPacket>(ShouChongPacket::LEIXIAO, staticActiveVo->week);
    else Send<MengXinPacket>(staticMengXinRewardFanLiVo->cost, MengXinPacket::OPERATE_LEIJIXIAOFEI);
}

void XiaoFeiFanLiPanel::Create(int kind) { type = kind; }

void XiaoFeiFanLiPanel::OnStart() {
    // Either rebate's response redraws the list, whichever kind is being shown.
    listening.Add({Opcodes::RESPONSE_CHONGZHI, Opcodes::RESPONSE_MXFL}, Bind(this, &XiaoFeiFanLiPanel::ShowView));
    ShowView({});
}

void XiaoFeiFanLiPanel::ShowView(Value) {
    Ref<ListBase> tiers;
    if (type == Accumulated) {
        txtTime->SetText(EventTool::Days(Data().payModel->ljxfStartTime, Data().payModel->ljxfEndTime, "D/M/YYYY"));
        auto rows = Tables().staticActivePool->GetStaticDataVoByType(RebateRows);
        rows->Sort([this](const auto& a, const auto& b) { return SortActive(a, b); });
        tiers = rows;
    } else {
        txtTime->SetText(EventTool::Days(Data().mengXinModel->startTime, Data().mengXinModel->endTime));
        auto rows = Tables().staticMengXinRewardFanLiPool->datapool;
        rows->Sort([this](const auto& a, const auto& b) { return SortMengXin(a, b); });
        tiers = rows;
    }
    // The rows must be sorted by now, since the list is filled in their order.
    ListTool::Refill(scroller, "UI/ActivePanel/XiaoFeiFanLiPanel/XiaoFeiFanLiBar", tiers);
}

int XiaoFeiFanLiPanel::SortActive(Ref<StaticActiveVo> a, Ref<StaticActiveVo> b) {
    return Compare({Claimed(a), a->week}, {Claimed(b), b->week});
}

int XiaoFeiFanLiPanel::SortMengXin(Ref<StaticMengXinRewardFanLiVo> a, Ref<StaticMengXinRewardFanLiVo> b) {
    return Compare({Claimed(a), a->cost}, {Claimed(b), b->cost});
}
