/*
 * Sells three cards and claims their daily rewards, with one table row per card for its PayModel
 * fields, claim code and widget group. Create, OnStart and a recharge response all lead to
 * ShowView, which reads the state from PayModel afresh and redraws. A price button starts a
 * payment for the card's product, and the claim button goes through the shown cards that are due.
 * nowType decides which cards are drawn, counted and claimed.
 */
#include "client/shop/recharge/YueKaPanel.h"

#include "client/core/forms/MyDateTime.h"
#include "client/model/DataPool.h"
#include "client/model/PayModel.h"
#include "client/net/Opcodes.h"
#include "client/net/ShopPackets.h"
#include "client/prelude.h"
#include "client/shop/Offers.h"
#include "client/shop/PayTool.h"
#include "client/ui/UITool.h"

namespace {
constexpr int SecondsPerDay = 86400;
constexpr float ButtonsBelowOneCard = 325;

struct Card {
    int number;
    int64_t PayModel::*end;
    bool PayModel::*claimed;
    int claim;
    Ref<Widget> YueKaPanel::*group;
};

// Rows must stay in the order of the card numbers, because CardOf finds a row by number minus one.
constexpr Card cards[] = {
    {YueKaPanel::Monthly, &PayModel::yuekaEndTime, &PayModel::yuekaGet, ShouChongPacket::YUEKA,
     &YueKaPanel::groupYueKa},
    {YueKaPanel::Quarterly, &PayModel::jikaEndTime, &PayModel::jikaGet, ShouChongPacket::JIKA, &YueKaPanel::groupJiKa},
    {YueKaPanel::Lifetime, &PayModel::zskaEndTime, &PayModel::zskaGet, ShouChongPacket::ZSKA, &YueKaPanel::groupZsKa},
};

// A number outside 1 to 3 is pulled to the nearest card, so 0 gives the monthly one and the index
// stays within the table.
const Card& CardOf(int number) { return cards[std::clamp(number, YueKaPanel::Monthly, YueKaPanel::Lifetime) - 1]; }
int64_t EndOf(int card) { return (*Data().payModel).*CardOf(card).end; }
bool IsOwned(int card) { return EndOf(card) >= Data().GetServerTime(); }
std::string PriceOf(int card) { return Offers::PriceOf(Offers::Product(card)); }
void Buy(int card) { PayTool::StartPay(Offers::Product(card), PayButton::YueKaPanel); }
}

bool YueKaPanel::CanClaim(int card) {
    return Data().GetServerTime() < EndOf(card) && !((*Data().payModel).*CardOf(card).claimed);
}

void YueKaPanel::Create(int nowType) {
    this->nowType = nowType;
    tsBtn->Position({0, nowType == AllCards ? 0 : ButtonsBelowOneCard, 0});
    ShowView({});
}

void YueKaPanel::OnStart() {
    OnClick(Bind(this, &YueKaPanel::BtnClick), btnQianDing0, btnQianDing1, btnQianDing2, btnYiJianLingQu);
    listening.Add(Opcodes::RESPONSE_CHONGZHI, Bind(this, &YueKaPanel::ShowView));
    ShowView({});
}

bool YueKaPanel::Shows(int card) { return nowType == AllCards || nowType == card; }

void YueKaPanel::ShowView(Value) {
    claiming.Keep(CanClaim);
    yuekaTm = ShowTimedCard(Monthly, btnQianDing0, txtTimeYueKa);
    jikaTm = ShowTimedCard(Quarterly, btnQianDing1, txtTimeJiKa);
    btnQianDing2->SetText(Tr("yonghengqiyue0010", PriceOf(Lifetime)));
    Offers::ShowEither(IsOwned(Lifetime), btnYongJiuShengXiao, btnQianDing2->GetNode());
    StackCards();

    // Cards that are not shown do not count: the monthly view ignores a lifetime reward that is
    // due.
    const bool due =
        std::ranges::any_of(cards, [this](const Card& card) { return Shows(card.number) && CanClaim(card.number); });
    Offers::ShowEither(due, btnYiJianLingQu, btnYiLingQu);
    lingQuPt->Active(due);
}

Ref<MyDateTime> YueKaPanel::ShowTimedCard(int card, Ref<Label> button, Ref<Label> days) {
    button->SetText(IsOwned(card) ? Text::Replace(Tr("diwupi0049"), " ", PriceOf(card))
                                  : Tr("yonghengqiyue0010", PriceOf(card)));
    // The times are in milliseconds. An end of 172805000 at time 5000 leaves 172800 seconds, shown
    // as 2 days; one second less shows 1, and a card that has run out gives 0.
    const int64_t seconds = std::max<int64_t>(0, EndOf(card) / 1000 - Data().GetServerTime() / 1000);
    days->SetText(Tr("yonghengqiyue0020", seconds / SecondsPerDay));
    days->GetNode()->Active(EndOf(card) > 0);
    return New<MyDateTime>(seconds);
}

void YueKaPanel::StackCards() {
    RefList<Widget> shown = NewList();
    for (const Card& card : cards) {
        (this->*card.group)->GetNode()->Active(Shows(card.number));
        if (Shows(card.number)) shown->Add(this->*card.group);
    }
    UITool::SetWidgetTop(container, shown, 0);
}

// The lifetime card cannot be bought again once owned, but the two timed cards can be bought while
// they still run.
void YueKaPanel::BtnClick(Ref<Node> clicked) {
    if (clicked == btnQianDing0->GetNode()) Buy(Monthly);
    else if (clicked == btnQianDing1->GetNode()) Buy(Quarterly);
    else if (clicked == btnQianDing2->GetNode() && !IsOwned(Lifetime)) Buy(Lifetime);
    else if (clicked == btnYiJianLingQu) ClaimAll();
}

void YueKaPanel::ClaimAll() {
    // TryOpen comes last in the test, so a card that is hidden or not due never opens a request.
    for (const Card& card : cards)
        if (Shows(card.number) && CanClaim(card.number) && claiming.TryOpen(card.number))
            Send<ShouChongPacket>(card.claim);
}
