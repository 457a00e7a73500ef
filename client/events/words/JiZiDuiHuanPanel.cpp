/*
 * Exchanges collected items for rewards, with up to four kinds of items as the price of a row. A
 * row compares the price with what the player holds and the uses so far with its limit, and a
 * click leads through a question to the panel's Exchange. The panel sends the request and keeps
 * exchanging open until OnResult sees the matching success. Rows are refilled whenever the event
 * data arrives.
 */
#include "client/events/words/JiZiDuiHuanPanel.h"

#include "client/config/StaticDataPool.h"
#include "client/config/StaticJiZiDuiHuanPool.h"
#include "client/events/EventTool.h"
#include "client/model/DataPool.h"
#include "client/model/JiZiModel.h"
#include "client/model/ResponseSuccessData.h"
#include "client/net/Opcodes.h"
#include "client/net/ShopPackets.h"
#include "client/prelude.h"
#include "client/ui/lists/ListTool.h"
#include "client/ui/lists/SelfScrollView.h"
#include "client/ui/rewards/DropItem.h"
#include "client/ui/rewards/RewardText.h"

namespace {
struct Cost {
    int item;
    int count;
    const char* name;

    // A kind that a row does not ask for has a count of 0 and so is never lacking.
    bool Lacking() const { return EventTool::Held(item) < count; }
};

// The order is that of the icons in drops, which ShowCosts walks through side by side with it. The
// names are text keys, translated only for messages.
std::array<Cost, 4> CostsOf(const Ref<StaticJiZiDuiHuanVo>& row) {
    return {{{row->guid, row->gunum, "dishiwupi0054"},
             {row->daiid, row->dainum, "dishiwupi0055"},
             {row->zhanid, row->zhannum, "dishiwupi0056"},
             {row->zhengid, row->zhengnum, "dishiwupi0057"}}};
}

bool CanPay(const Ref<StaticJiZiDuiHuanVo>& row) { return std::ranges::none_of(CostsOf(row), &Cost::Lacking); }

int TimesUsed(const Ref<StaticJiZiDuiHuanVo>& row) {
    const JiZiModel& model = *Data().jiziModel;
    // The two lists belong together by position. A row that is not listed, or has no number at its
    // place, counts as never used.
    const int place = model.jiziIds->IndexOf(row->id);
    return place >= 0 && place < model.jiziTimes->Count() ? model.jiziTimes->At(place) : 0;
}
}

bool JiZiDuiHuanBar::IsOnOffer(Ref<StaticJiZiDuiHuanVo> row) {
    // A row the server has not listed yet is not used up, whatever its limit says.
    const bool usedUp = Data().jiziModel->jiziIds->Contains(row->id) && TimesUsed(row) >= row->limitTime;
    return !usedUp && CanPay(row);
}

void JiZiDuiHuanBar::OnStart() { OnClick(Bind(this, &JiZiDuiHuanBar::ClickBtn), btnDuiHuan); }

void JiZiDuiHuanBar::Create(Value data) {
    staticVo = data.As<StaticJiZiDuiHuanVo>();
    Show();
}

void JiZiDuiHuanBar::Show() {
    guNum = EventTool::Held(staticVo->guid);
    daiNum = EventTool::Held(staticVo->daiid);
    zhanNum = EventTool::Held(staticVo->zhanid);
    zhengNum = EventTool::Held(staticVo->zhengid);
    // What is left, not what was used: a limit of 5 with 2 uses gives 3. ClickBtn relies on this
    // number.
    count = staticVo->limitTime - TimesUsed(staticVo);
    ObjRedPoint->Active(count > 0 && CanPay(staticVo));
    rewardDrop->Create(RewardText::First(staticVo->reward));
    txtCount->SetText(Number::ToText(count));
    ShowCosts();
}

void JiZiDuiHuanBar::ShowCosts() {
    constexpr float Left = -291, Pitch = 100;
    int slot = 0;
    float x = Left;
    for (const Cost& cost : CostsOf(staticVo)) {
        // The slot advances for each cost, but x only for those shown, so the icons close ranks.
        // Counts of 1, 0, 2 and 1 put the first, third and fourth icon at -291, -191 and -91.
        Ref<DropItem> icon = drops->At(slot++);
        icon->Create(cost.count == 0 ? "" : EventTool::ItemEntry(cost.item, cost.count));
        if (cost.count == 0) continue;
        // The number held goes in front of the text already in the label, so this has to come
        // after the icon's Create: 3 held of 2 needed reads 3/2.
        icon->txtNum->SetText(Number::ToText(EventTool::Held(cost.item)) + "/" + icon->txtNum->GetText());
        icon->GetNode()->Position({x, icon->GetNode()->Position().y});
        x += Pitch;
    }
}

// Missing items are reported before a used-up limit, and all of them in one message. Only when
// both checks pass does the question name the price and the reward.
void JiZiDuiHuanBar::ClickBtn(Ref<Node>) {
    std::string lacking, needed;
    for (const Cost& cost : CostsOf(staticVo)) {
        if (cost.Lacking()) lacking += Tr(cost.name);
        if (cost.count >= 1) needed += Tr(cost.name);
    }
    if (!lacking.empty()) return Tip(Tr("dishiwupi0058", lacking));
    if (count == 0) return Tip(Tr("dishiyipi0008"));
    if (count < 0) return;
    // The panel takes the answer: a message may replace this row while the question is open.
    Confirm(Tr("dishiwupi0059", needed) + Number::ToText(rewardDrop->num) + " " + rewardDrop->txtName->GetText(),
            Bind(GetNode()->GetAbove<JiZiDuiHuanPanel>(), &JiZiDuiHuanPanel::Exchange), staticVo->id);
}

void JiZiDuiHuanPanel::OnStart() {
    // Draws with the data at hand first; the request below brings fresh data, and its response
    // draws again.
    ShowView({});
    listening.Add(Opcodes::RESPONSE_JIZI, Bind(this, &JiZiDuiHuanPanel::ShowView));
    listening.Add(Opcodes::RESPONSE_SUCCESS_PACKAGE, Bind(this, &JiZiDuiHuanPanel::OnResult));
    Send<JiZiPacket>(JiZiPacket::DUIHUAN);
}

void JiZiDuiHuanPanel::ShowView(Value) {
    auto fill = ifScroll ? ListTool::FillRows : ListTool::RefillRows;
    fill(myScroller, "UI/JiZiPanel/JiZiDuiHuanBar", Tables().staticJiZiDuiHuanPool->datapool);
}

void JiZiDuiHuanPanel::Exchange(Value id) {
    // Nothing is sent if exchanging refuses to open, which keeps a repeated confirmation from
    // spending the items twice.
    if (exchanging.TryOpen(id.Convert<int>())) Send<JiZiPacket>(JiZiPacket::DUIHUAN, id.Convert<int>());
}

/// The event's data is no answer: it also comes when the panel opens, and with each task.
void JiZiDuiHuanPanel::OnResult(Value) {
    const ResponseSuccessData& result = *Data().tipData;
    // Both the request and the operation must match, as other successes arrive by the same
    // message.
    if (result.requestId == Opcodes::REQUEST_JIZI && result.param1 == JiZiPacket::DUIHUAN) exchanging = {};
}
