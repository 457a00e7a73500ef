/*
 * Runs the quiz page: asking for a question, answering it, collecting points and buying more
 * attempts. Requests go out from the click handlers, and the quiz response comes back through
 * ShowView, which closes pending requests, unlocks the buttons and redraws score and question from
 * the model. Role and package responses refresh just the balances through UpdateRoleInfo, which
 * also closes the panel once the event is over. The currency table drives the five purchase
 * buttons, from their prices to their requests.
 */
#include "client/events/quiz/DaTiPanel.h"

#include "client/config/StaticDaTiPool.h"
#include "client/config/StaticDataPool.h"
#include "client/core/constants/ResourceType.h"
#include "client/core/forms/AITool.h"
#include "client/core/forms/OutOf.h"
#include "client/core/forms/ServerTime.h"
#include "client/core/forms/TimeText.h"
#include "client/events/EventTool.h"
#include "client/events/quiz/DaTiBox.h"
#include "client/events/quiz/YaoCaoChoosePanel.h"
#include "client/hero/widgets/HeroLook.h"
#include "client/model/DaTiModel.h"
#include "client/model/DataPool.h"
#include "client/model/RoleVo.h"
#include "client/model/UIDataModel.h"
#include "client/net/Opcodes.h"
#include "client/net/ShopPackets.h"
#include "client/prelude.h"
#include "client/ui/PanelId.h"
#include "client/ui/WidgetTool.h"
#include "client/ui/popups/BuyDaTiTimePanel.h"
#include "client/ui/rewards/DropItem.h"
#include "client/ui/rewards/Reward.h"

namespace {
// One way to pay for attempts. The member pointers reach this currency's widgets and flag in the
// panel, so that one loop can serve all five.
struct Currency {
    int kind;  // in the request
    int type;
    int StaticDaTiVo::*price;
    const char* lackingTip;
    Ref<Node> DaTiPanel::*button;
    Ref<DropItem> DaTiPanel::*icon;
    // Written by UpdateRoleInfo and read by OfferAttempts.
    bool DaTiPanel::*enough;

    int Price() const { return (*Tables().staticDaTiPool->GetStaticDataVo()).*price; }
    // Just the herb currency needs an item id, the herb the player has selected; the others use 0.
    int Item() const { return type == ResourceType::DROP_COMMONITEM ? Data().uiData->datiSelectYaoCao : 0; }
    int64_t Owned() const {
        const RoleVo& role = *Data().roleVo;
        switch (type) {
            case ResourceType::DROP_YINGBI: return role.gold;
            case ResourceType::DROP_WUJINGBI: return role.wujingbi;
            case ResourceType::DROP_RONGYU: return role.rongyu;
            case ResourceType::DROP_JIBANZHI: return role.jiban;
            // The herb has no field in the role, so the held amount of the selected item counts.
            default: return EventTool::Held(Item());
        }
    }
};

using Quiz = DaTiPanel;
// The order follows the buttons groupDrop0 to groupDrop4, not the request kinds: the herb is kind
// 2 but stands last.
constexpr Currency currencies[] = {{1, ResourceType::DROP_YINGBI, &StaticDaTiVo::goldNum, "diqipi0007",
                                    &Quiz::groupDrop0, &Quiz::drop0, &Quiz::enoughGold},
                                   {3, ResourceType::DROP_WUJINGBI, &StaticDaTiVo::wujinbiNum, "dishierpi0001",
                                    &Quiz::groupDrop1, &Quiz::drop1, &Quiz::enoughWujinbi},
                                   {4, ResourceType::DROP_RONGYU, &StaticDaTiVo::jingjibiNum, "dishierpi0002",
                                    &Quiz::groupDrop2, &Quiz::drop2, &Quiz::enoughJingjibi},
                                   {5, ResourceType::DROP_JIBANZHI, &StaticDaTiVo::jiBanNum, "diwupi0078",
                                    &Quiz::groupDrop3, &Quiz::drop3, &Quiz::enoughJiBan},
                                   {2, ResourceType::DROP_COMMONITEM, &StaticDaTiVo::caoyaoNum, "dishiyipi0010",
                                    &Quiz::groupDrop4, &Quiz::drop4, &Quiz::enoughCaoyao}};

std::string ShortGold(int64_t gold) {
    // Whole units are cut off, not rounded: 99,999 stays as it is, 123,456 becomes 123K,
    // 99,999,999 becomes 99999K and 100,000,000 becomes 100M.
    if (gold < 100'000) return Number::ToText(gold);
    return gold < 100'000'000 ? Number::ToText(gold / 1000) + "K" : Number::ToText(gold / 1'000'000) + "M";
}
}

void DaTiPanel::OnStart() {
    constexpr const char* Pattern = "MM/DD/YYYY";
    // Has to come before ShowView, because the score's total time is written with these words.
    std::tie(strDay, strHour, strMin, strSec) = EventTool::LongUnits();
    OnClick(Bind(this, &DaTiPanel::BtnClick), btnA, btnB, btnC, btnInfo, btnStart, btnExchange, btnRank);
    for (const Currency& currency : currencies) {
        OnClick(Bind(this, &DaTiPanel::BtnClick), this->*currency.button);
        (this->*currency.icon)->IgnoreTouches();
    }
    listening.Add(Opcodes::RESPONSE_DATI, Bind(this, &DaTiPanel::ShowView));
    listening.Add({Opcodes::RESPONSE_ROLE_INFO, Opcodes::RESPONSE_PACKAGE}, Bind(this, &DaTiPanel::UpdateRoleInfo));
    const DaTiModel& quiz = *Data().datiModel;
    // One second is taken off the end, so an event that ends at midnight shows the day before as
    // its last.
    txtHuoDongTime->SetText(TimeText::Date(quiz.startTime, Pattern) + "-" +
                            TimeText::Date(quiz.endTime - 1000, Pattern));
    ShowView({});
}

std::string DaTiPanel::Duration(int64_t millis) {
    return EventTool::Duration(millis, {strDay, strHour, strMin, strSec});
}

void DaTiPanel::OnFrame() {
    // Elapsed time is taken from the server clock on every frame, so it needs no counter of its
    // own.
    if (ifFrame) txtTimeCount->SetText(Duration(Data().GetServerTime() - Data().datiModel->answerStartime));
}

bool DaTiPanel::IsRunning() { return ServerTime::IsBetween(Data().datiModel->startTime, Data().datiModel->endTime); }

void DaTiPanel::ShowView(Value) {
    // Comes first because it destroys the panel when the event is not running; the check below
    // then stops further drawing.
    UpdateRoleInfo({});
    if (!IsRunning()) return;
    // Any quiz response ends all three kinds of waiting, whichever request it answers.
    for (OpenRequest* request : {&starting, &answering, &buying}) request->Close();
    UnlockButtons({});
    ShowScore();
    ShowQuestion();
}

void DaTiPanel::ShowScore() {
    const DaTiModel& quiz = *Data().datiModel;
    const StaticDaTiVo& rules = *Tables().staticDaTiPool->GetStaticDataVo();
    // Chest numbers start at 1 while the list starts at 0.
    for (int i = 0; i < boxes->Count(); ++i) boxes->At(i)->Create(i + 1);
    txtAll->SetText(Number::ToText(quiz.datiNum));
    txtRight->SetText(Number::ToText(quiz.datiTrueNum));
    // The bar is measured against the fifth chest's threshold.
    imgProgress->FillAmount(HeroLook::Share(quiz.jifen, rules.jifen5));
    txtProgress->SetText(Number::ToText(quiz.jifen));
    txtJiFen->SetText(Number::ToText(quiz.jifen));
    txtTime->SetText(OutOf(quiz.canDaTiTimes, rules.freeTime));
    txtTotalTime->SetText(Duration(quiz.totalTime));
}

void DaTiPanel::ShowQuestion() {
    const DaTiModel& quiz = *Data().datiModel;
    // A start time of 0 means that no question is open. The flag also starts and stops the clock
    // in OnFrame.
    ifFrame = quiz.answerStartime != 0;
    groupQuestion->Active(ifFrame);
    btnStart->Active(!ifFrame);
    if (!ifFrame) return;
    txtQuestion->SetText(quiz.content);
    txtA->SetText(quiz.answer1);
    txtB->SetText(quiz.answer2);
    txtC->SetText(quiz.answer3);
}

void DaTiPanel::UpdateRoleInfo(Value) {
    constexpr int Plain = 1, Red = 6;
    for (const Currency& currency : currencies) {
        Ref<DropItem> icon = this->*currency.icon;
        // Sets the panel's flag and the local copy at once.
        const bool enough = this->*currency.enough = currency.Owned() >= currency.Price();
        icon->Create(Reward{currency.type, currency.Item(), currency.Price()}.ToText());
        // Create comes first, as it fills the icon whose number is coloured here.
        icon->txtNum->TextColor(AITool::GetRareColor(enough ? Plain : Red));
    }
    const RoleVo& role = *Data().roleVo;
    txtJinBi->SetText(ShortGold(role.gold));
    txtJiBan->SetText(Number::ToText(role.jiban));
    txtLaXiangBi->SetText(Number::ToText(role.laxiangbi));
    txtWuJinBi->SetText(Number::ToText(role.wujingbi));
    txtJingJiBi->SetText(Number::ToText(role.rongyu));
    // Balance updates can arrive after the event has ended, so the end is checked here too.
    if (!IsRunning()) Panels().Destroy(PANEL_ID::DaTiPanel);
}

void DaTiPanel::BtnClick(Ref<Node> clicked) {
    if (clicked == btnInfo) Panels().Create(PANEL_ID::DaTiInfoPanel);
    else if (clicked == btnRank) Panels().Create(PANEL_ID::DaTiRankingPanel);
    else if (clicked == btnStart) StartQuestion();
    else if (clicked == btnA) Answer(clicked, 1);
    else if (clicked == btnB) Answer(clicked, 2);
    else if (clicked == btnC) Answer(clicked, 3);
    else if (clicked != btnExchange) OfferAttempts(clicked);
    else if (auto herbs = Panels().Open<YaoCaoChoosePanel>()) herbs->Create(Bind(this, &DaTiPanel::UpdateRoleInfo), {});
}

void DaTiPanel::StartQuestion() {
    // Without attempts left nothing is sent, and the player gets a tip.
    if (Data().datiModel->canDaTiTimes < 1) Tip(Tr("dishiyipi0007"));
    else if (starting.TryOpen()) Send<DaTiPacket>(DaTiPacket::OPERATE_START_ANSWER);
}

void DaTiPanel::Answer(Ref<Node> button, int answer) {
    Send<DaTiPacket>(DaTiPacket::OPERATE_END_ANSWER, answer);
    // Keeps the time the answer took, measured from the start time that is still in the model.
    Data().datiTime = Data().GetServerTime() - Data().datiModel->answerStartime;
    WidgetTool::SetTappable(button, false);
    answering.Open(Bind(this, &DaTiPanel::UnlockButtons));
}

void DaTiPanel::OfferAttempts(Ref<Node> button) {
    // Finds the currency by its button; a node outside the table is ignored.
    const Currency* currency =
        std::ranges::find_if(currencies, [&](const Currency& one) { return this->*one.button == button; });
    if (currency == std::end(currencies)) return;
    const int left = Tables().staticDaTiPool->GetStaticDataVo()->buyTime - Data().datiModel->buyTimes;
    const int price = currency->Price();
    // The order of the checks decides which tip is shown: the purchase limit comes before the lack
    // of money. The price check has to precede the division below.
    if (left <= 0) return Tip(Tr("dishiyipi0008"));
    if (!(this->*currency->enough)) return Tip(Tr(currency->lackingTip));
    if (price <= 0) return Log::Warning("the quiz has no price in currency " + Number::ToText(currency->kind));

    // The lower of what the player can pay for and what the limit allows: with 250 owned, a price
    // of 60 and 3 purchases left, min(250 / 60, 3) = 3. The minimum is taken in 64 bits, so the
    // cast cannot cut off a large balance.
    const int most = static_cast<int>(std::min<int64_t>(currency->Owned() / price, left));
    if (auto dialog = Panels().Open<BuyDaTiTimePanel>())
        dialog->CreateConfirm(price, Bind(this, &DaTiPanel::SeriesChangeConfirm), most,
                              New<List<int>>(std::initializer_list<int>{currency->kind, currency->Item(), 0}),
                              currency->Item());
}

void DaTiPanel::SeriesChangeConfirm(Value choice) {
    Buy(choice.As<ListBase>(), choice.As<ListBase>()->ValueAt(2).Convert<int>());
}

void DaTiPanel::OnChangeConfirm(Value choice) { Buy(choice.As<ListBase>(), 1); }

void DaTiPanel::Buy(Ref<ListBase> choice, int attempts) {
    if (attempts < 1) return;
    const int kind = choice->ValueAt(0).Convert<int>(), herb = choice->ValueAt(1).Convert<int>();
    for (int i = 0; i < attempts; ++i) Send<DaTiPacket>(DaTiPacket::OPERATE_DUIHUAN, kind, herb);
    Tip(Tr("diqipi0015") + " ! ");
    // All five buttons are locked, not just the one used, until UnlockButtons runs.
    for (const Currency& currency : currencies) WidgetTool::SetTappable(this->*currency.button, false);
    buying.Open(Bind(this, &DaTiPanel::UnlockButtons));
}

void DaTiPanel::UnlockButtons(Value) {
    // Frees answers and purchases together, since ShowView and both kinds of pending request share
    // it.
    for (const Ref<Node>& answer : {btnA, btnB, btnC}) WidgetTool::SetTappable(answer, true);
    for (const Currency& currency : currencies) WidgetTool::SetTappable(this->*currency.button, true);
}
