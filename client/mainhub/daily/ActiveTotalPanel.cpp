/*
 * Runs the tab of events and offers: it decides which entries are there, lays them out, opens what
 * is tapped and draws the dots. The tables at the top drive this: fixedEntries and grid say what a
 * tap opens, grid also when an entry is there, and dots which method answers which message.
 * UpdateBtnState fills the strip and the grid and then places the grid's buttons, storing end
 * times that both the rules and the countdowns in OnFrame read. EnterPanel brings entries and dots
 * up to date each time, because the entries are not refreshed while the tab is hidden.
 */
#include "client/mainhub/daily/ActiveTotalPanel.h"

#include "client/campwar/CampWar.h"
#include "client/config/StaticDataPool.h"
#include "client/config/StaticXinShouJingYanPool.h"
#include "client/core/SeenToday.h"
#include "client/core/forms/AITool.h"
#include "client/core/forms/ServerTime.h"
#include "client/events/bonus/LuckyBoxPanel.h"
#include "client/events/offers/TeHuiGiftPanel.h"
#include "client/events/offers/XiaoFeiFanLiPanel.h"
#include "client/mainhub/Entrances.h"
#include "client/mainhub/RedPointManager.h"
#include "client/mainhub/RedPointTool.h"
#include "client/model/Active15Model.h"
#include "client/model/Active7Model.h"
#include "client/model/ActiveXueJingModel.h"
#include "client/model/BossHuoDongModel.h"
#include "client/model/ChuFaLiBaoModel.h"
#include "client/model/DaTiModel.h"
#include "client/model/DataPool.h"
#include "client/model/GuangGaoModel.h"
#include "client/model/LaoQuVo.h"
#include "client/model/MoNiZhanModel.h"
#include "client/model/PackageModel.h"
#include "client/model/PayModel.h"
#include "client/model/TeHuiModel.h"
#include "client/model/XinYuanModel.h"
#include "client/model/XinYunBoxModel.h"
#include "client/model/XingShouJingYanModel.h"
#include "client/model/ZhanLingModel.h"
#include "client/model/ZhenYingData.h"
#include "client/model/ZhenYingModel.h"
#include "client/net/Opcodes.h"
#include "client/prelude.h"
#include "client/shop/ads/ChaoZhiLiBaoPanel.h"
#include "client/stage/StageRules.h"
#include "client/ui/PanelId.h"
#include "client/ui/UITool.h"

namespace {
using Tab = ActiveTotalPanel;

constexpr int Columns = 3;

// Both ends count as inside. A period of 0 to 0, as in a model not yet filled, is over for any
// real time.
bool Within(int64_t start, int64_t end) {
    const int64_t now = Data().GetServerTime();
    return start <= now && now <= end;
}

// Takes any reference whose target has a startTime and an endTime, so one rule serves several
// models that share no base class here.
template <class Event>
bool IsRunning(const Event& event) {
    return ServerTime::IsBetween(event->startTime, event->endTime);
}

/// The entry's dot stays away for the rest of the day.
void MarkSeen(const std::string& word, int message) {
    // The mark is stored before the event goes out, so that the handlers which draw the dot again
    // already find it. The event uses a server message's number but carries no data.
    MarkSeenToday(word);
    Events().CallEvent(message, {});
}

// The tab is not needed here; the parameter is there so that the function fits Target's pointer
// type.
void OpenCards(Tab&) { Entrances::OpenCards(); }

void OpenRebate(Tab&) {
    // The panel is filled only if opening it gave one.
    if (auto rebate = Panels().Open<XiaoFeiFanLiPanel>()) rebate->Create(0);
}

void OpenOffers(Tab&) {
    Panels().Open<TeHuiGiftPanel>();
    MarkSeen(RedPointTool::TeHuiSeen, Opcodes::RESPONSE_TEHUI_REWARD);
}

void OpenLuckyBoxes(Tab&) {
    Panels().Open<LuckyBoxPanel>();
    MarkSeen(RedPointTool::LuckyBoxSeen, Opcodes::RESPONSE_XINYUN_BOX);
}

void OpenCampWar(Tab&) {
    // The entry is there until the war's end time, even before the war is open to the player, so
    // the tap has to check and may only show a tip.
    if (CampWar::IsOpen()) Entrances::OpenCampWar();
    else Tip(Tr("dishiyipi0125"));
}

void OpenValuePacks(Tab& tab) {
    if (auto packs = Panels().Open<ChaoZhiLiBaoPanel>()) packs->Create(1);
    // Nothing is stored for this dot. It goes out at once and is worked out again by
    // UpdateChongZhiPt, at the next payment message or the next time the tab is shown.
    tab.ptChaoZhi->Active(false);
}

/// What a tap on an entry opens: a panel, or what a function does.
struct Target {
    // Neither constructor is explicit, so that a table row can simply name a panel or a function.
    Target(PANEL_ID id) : panel(id) {}
    Target(void (*action)(Tab&)) : open(action) {}

    void Open(Tab& tab) const {
        // A function takes precedence; the panel id counts only where no function was given.
        if (open) open(tab);
        else Panels().Create(panel);
    }

    PANEL_ID panel{};
    void (*open)(Tab&) = nullptr;
};

/// The entries that keep their places, by name.
const std::pair<std::string_view, Target> fixedEntries[] = {
    {"btnShouChong", PANEL_ID::NewShouChongPanel},
    {"btnLeiChong", PANEL_ID::LeiChongPanel},
    {"btnYueKa", OpenCards},
    {"btnZhanLing", PANEL_ID::ZhanLingPanel},
    {"btnPackage", PANEL_ID::PackagePanel},
    {"btnRank", PANEL_ID::RankingPanel},
    {"btnFriend", PANEL_ID::FriendPanel},
    {"btnEmail", PANEL_ID::EMAILPANEL},
};

/// The grid, in its order: what opens, and when it is there. Without a rule it always is.
const struct {
    // Points to a member of the tab, since the table is built before there is a tab whose buttons
    // it could hold.
    Ref<Node> Tab::*button;
    Target target;
    // Rules are plain function pointers, so their lambdas must not capture anything; what they
    // need comes from the tab or the data pool.
    bool (*isThere)(const Tab&) = nullptr;
} grid[] = {
    {&Tab::btnXiaoFeiFanLi, OpenRebate,
     [](const Tab&) { return Within(Data().payModel->ljxfStartTime, Data().payModel->ljxfEndTime); }},
    {&Tab::btnTeHuiActive, OpenOffers,
     [](const Tab&) { return Within(Data().teHuiModel->startTime, Data().teHuiModel->endTime); }},
    {&Tab::btnLuckyBox, OpenLuckyBoxes,
     [](const Tab&) { return Within(Data().xinYunBoxModel->startTime, Data().xinYunBoxModel->endTime); }},
    {&Tab::btnChengZhanJiJin, PANEL_ID::ChengZhanJiJin},
    {&Tab::btnXueJingUp, PANEL_ID::XueJingUpPanel, [](const Tab&) { return IsRunning(Data().activeXueJingModel); }},
    {&Tab::btnLaXiangDuiHuan, PANEL_ID::LaXiangExchangePanel,
     [](const Tab&) { return IsRunning(Data().activeXueJingModel); }},
    {&Tab::btnDoubleSystem, PANEL_ID::DoubleSystemPanel,
     [](const Tab&) { return Data().activeXueJingModel->DoubleSystem(-1); }},  // any of them
    {&Tab::btnQianDao, PANEL_ID::QianDaoPanel, [](const Tab&) { return Data().payModel->lastQianDaoDay < 7; }},
    {&Tab::btnActive15, PANEL_ID::Active15PanelMenu,
     [](const Tab&) { return Data().GetServerTime() < Data().active15Model->EndTime(); }},
    {&Tab::btnActive30, PANEL_ID::Active30Panel},
    {&Tab::btnDaTiHuoDong, PANEL_ID::DaTiPanel, [](const Tab&) { return IsRunning(Data().datiModel); }},
    {&Tab::btnActive7, PANEL_ID::Active7Panel, [](const Tab&) { return IsRunning(Data().active7Model); }},
    {&Tab::btnBossHuoDong, PANEL_ID::BossHuoDongPanel, [](const Tab&) { return IsRunning(Data().bossHuoDongModel); }},
    {&Tab::btnXinShouJingYan, PANEL_ID::XinShouJingYanPanel,
     [](const Tab&) {
         // The entry goes once as many rewards have been taken as the table has rows: with 10 rows
         // it is there at 9 taken and gone at 10.
         return Data().xingshouJingYanModel->hadGetRewards->Count() <
                Tables().staticXinShouJingYanPool->datapool->Count();
     }},
    {&Tab::btnLaoQuReward, PANEL_ID::LaoQuQianDaoPanel,
     [](const Tab&) { return Data().laoquVo->openLaoQuReward && Data().laoquVo->rewardTimes < 15; }},
    {&Tab::btnZhenYingZhan, OpenCampWar,
     [](const Tab&) { return Data().GetServerTime() < Data().zhenYingModel->zhenYingData->endTime; }},
    {&Tab::btnMoNiZhan, PANEL_ID::MoNiZhanPanel,
     [](const Tab&) { return Data().moNiZhanModel->week >= 2 && Data().moNiZhanModel->week <= 4; }},
    {&Tab::btnJiZi, PANEL_ID::JiZiPanel,
     [](const Tab&) {
         // This event has its own dates within the model, apart from the startTime and endTime
         // that IsRunning would read.
         const ActiveXueJingModel& events = *Data().activeXueJingModel;
         return ServerTime::IsBetween(events.jiziStartTime, events.jiziEndTime);
     }},
    {&Tab::btnShuangMianBoss, PANEL_ID::ShuangMianBossPanel,
     [](const Tab&) {
         // Here too the event's own pair of dates decides.
         const ActiveXueJingModel& events = *Data().activeXueJingModel;
         return ServerTime::IsBetween(events.shuangmianBossStartTime, events.shuangmianBossEndTime);
     }},
    {&Tab::btnGongLve, PANEL_ID::GongLvePanel, [](const Tab&) { return !GameMain::instance->inReview; }},
    {&Tab::btnZhiChong, PANEL_ID::ChongZhiPanel},
    {&Tab::btnTaoZhuangDuiHuan, PANEL_ID::EquipChangePanel},
    {&Tab::btnChaoZhiLiBao, OpenValuePacks, [](const Tab&) { return true; }},
    {&Tab::btnZhuangBeiLiBao, PANEL_ID::ZhuangBeiLiBaoPanel,
     [](const Tab& tab) { return tab.zhuangBeiLiBaoTime >= 1; }},
    {&Tab::btnZhengYiLiBao, PANEL_ID::ZhengYiLiBaoPanel, [](const Tab& tab) { return tab.zhengYiLiBaoTime >= 1; }},
    {&Tab::btnXinYuan, PANEL_ID::XinYuanPanel, [](const Tab& tab) { return tab.xinYuanEndTime > 0; }},
    {&Tab::btnSSLiBao, PANEL_ID::SSLiBaoPanel, [](const Tab& tab) { return tab.sslibaoTargetTime >= 1; }},
    {&Tab::btnSSsuiJiLiBao, PANEL_ID::SSsuiJiLiBaoPanel,
     [](const Tab& tab) { return tab.ssSuiJilibaoTargetTime >= 1; }},
    {&Tab::btnGuangGao, PANEL_ID::GuangGaoPanel, [](const Tab&) { return StageRules::Passed(StageRules::VideoStage); }},
};

/// What draws the dots, each time that the tab is shown and at these messages.
const std::pair<void (Tab::*)(Value), std::vector<int>> dots[] = {
    {&Tab::UpdateChongZhiPt, {Opcodes::RESPONSE_CHONGZHI}},
    {&Tab::UpdateDaTiHuoDongPt, {}},
    {&Tab::UpdateActive15Pt, {Opcodes::RESPONSE_ACTIVE15}},
    {&Tab::UpdateActive30Pt, {Opcodes::RESPONSE_ACTIVE30}},
    {&Tab::UpdateZhanLingPt, {Opcodes::RESPONSE_ZHANLING}},
    {&Tab::UpdateXinShouJingYanPt, {Opcodes::RESPONSE_XINGSHOUJINGYAN}},
    {&Tab::UpdateActive7Pt, {Opcodes::RESPONSE_ACTIVE7}},
    {&Tab::UpdateBossHuoDongPt, {Opcodes::RESPONSE_BOSS_HUODONG_DATA, Opcodes::RESPONSE_BOSS_HUODONG_ME_INFO}},
    {&Tab::UpdateShuangMianBossPt, {Opcodes::RESPONSE_BOSS_HUODONG_DATA2, Opcodes::RESPONSE_BOSS_HUODONG_ME_INFO2}},
    {&Tab::UpdateLaoQuRewardPt, {Opcodes::RESPONSE_LAOQU_REWARD}},
    {&Tab::UpdateZhenYingZhanPt, {Opcodes::RESPONSE_ZHENYINGZHAN}},
    {&Tab::UpdateMoNiZhanPt, {Opcodes::RESPONSE_MONIZHAN}},
    {&Tab::UpdateJiZiPt, {Opcodes::RESPONSE_JIZI}},
    {&Tab::UpdateFriendPt, {Opcodes::RESPONSE_FRIEND_IFNO}},
    {&Tab::UpdateEmailPt, {Opcodes::RESPONSE_EMAIL}},
    {&Tab::UpdateXinYuanPt, {Opcodes::RESPONSE_XINYUAN}},
    {&Tab::OnXinYunBox, {Opcodes::RESPONSE_XINYUN_BOX}},
    {&Tab::OnTeHuiReward, {Opcodes::RESPONSE_TEHUI_REWARD}},
    {&Tab::UpdateGuangGaoPt, {Opcodes::RESPONSE_GUANGGAO}},
};
}

void ActiveTotalPanel::OnCreate() {
    // The height available for the grid, less 20, is measured once and serves as the least height
    // of the container.
    ContainerHeight = static_cast<float>(Container2->Parent()->Parent()->Get<Widget>()->Height() - 20);
    strZhenYingZhan1 = strZhenYingZhan2 = Tr("dishiyipi0123");
    // The direct children of the three groups share one handler, which tells them apart by name. A
    // child added later, after this loop, would get no click.
    for (const Ref<Node>& group : {widgetContainer->GetNode(), Container2, Container3})
        for (int i = 0; i < group->ChildCount(); ++i) OnClick(Bind(this, &ActiveTotalPanel::BtnClick), group->Child(i));
    // These messages can change which entries are there. Some of them also stand in the dots
    // table, which adds its own listener for the dot alone.
    listening.Add({Opcodes::RESPONSE_ACTIVE15, Opcodes::RESPONSE_WEIMIANZHAN_DATA, Opcodes::RESPONSE_CHONGZHI,
                   Opcodes::RESPONSE_ROLE_HERO_INFO, Opcodes::RESPONSE_XINGSHOUJINGYAN, Opcodes::RESPONSE_LAOQU_REWARD,
                   Opcodes::RESPONSE_FUBEN, Opcodes::RESPONSE_ACTIVEXUEJING, Opcodes::RESPONSE_MONIZHAN,
                   Opcodes::RESPONSE_BOSS_HUODONG_DATA},
                  Bind(this, &ActiveTotalPanel::UpdateBtnState));
    // A row without messages, such as that of UpdateDaTiHuoDongPt, adds no listener here; its dot
    // is drawn only by EnterPanel.
    for (const auto& [update, messages] : dots)
        for (int message : messages) listening.Add(message, Bind(this, update));
}

void ActiveTotalPanel::EnterPanel() {
    // The entries come first, then each row's dot method runs once, whether or not it has
    // messages.
    UpdateBtnState({});
    for (const auto& [update, messages] : dots) (this->*update)({});
}

void ActiveTotalPanel::OnFrame() {
    bool warAhead = Data().GetServerTime() < Data().zhenYingModel->zhenYingData->startTime;
    txtZhenYingZhan->SetText(warAhead ? strZhenYingZhan1 : strZhenYingZhan2);
    // An end of 0 leaves the label as it was, which does not show because the grid's rules hide
    // such an entry. The ends are those FillGrid stored last, so a changed end reaches the label
    // only after the next refresh.
    auto countDown = [](const Ref<Label>& label, int64_t end) {
        if (end > 0) label->SetText(AITool::GetCountDownString2(end));
    };
    countDown(txtZhuangBeiLiBaoTime, zhuangBeiLiBaoTime);
    countDown(txtZhengYiLiBaoTime, zhengYiLiBaoTime);
    countDown(txtXinYuanTime, xinYuanEndTime);
    countDown(txtSSLiBaoTime, sslibaoTargetTime);
    countDown(txtSSsuiJiLiBaoTime, ssSuiJilibaoTargetTime);
}

// ---- entries

void ActiveTotalPanel::UpdateBtnState(Value) {
    // Work is spared while the tab is hidden. EnterPanel makes up for it, and for that the node
    // must already be active when it is called.
    if (!GetNode()->Active()) return;
    FillStrip();
    FillGrid();
    Show();
}

void ActiveTotalPanel::FillStrip() {
    constexpr int Gap = 15;
    const PayModel& pay = *Data().payModel;
    const ZhanLingModel& pass = *Data().zhanLingModel;
    // Both series must be finished: at a shouChongIndex of 3 and a qiRiIndex of 5, packs are still
    // left.
    const bool firstPacksLeft = pay.shouChongIndex < 3 || pay.qiRiIndex < 7;
    RefList<Widget> strip = NewList();
    // Switches an entry on or off and collects those shown. The order of the calls below is the
    // order in the strip.
    auto offer = [&](const Ref<Widget>& entry, bool shown) {
        entry->GetNode()->Active(shown);
        if (shown) strip->Add(entry);
    };
    offer(btnShouChong, firstPacksLeft);
    // Takes the place of the first packs, so the two are not shown together. Once those are
    // finished but rmb is still 0, neither is there.
    offer(btnLeiChong, pay.rmb >= 1 && !firstPacksLeft);
    offer(btnYueKa, true);
    // Needs both time left and cells to show; a pass without cells stays hidden even before its
    // end.
    offer(btnZhanLing, Data().GetServerTime() < pass.nowDisapearTime && !pass.cells->IsEmpty());
    UITool::SetWidgetCenter(widgetContainer, strip, true, Gap);
}

void ActiveTotalPanel::FillGrid() {
    DataPool& data = Data();
    // The five times must be set before the loop below, because several rules of the grid read
    // them from the tab.
    zhuangBeiLiBaoTime = data.chuFaLiBaoModel->GetZhuangBeiLiBaoTime();
    zhengYiLiBaoTime = data.chuFaLiBaoModel->GetZhengYiLiBaoTime();
    // A period that is over becomes 0, which both hides the entry and stops its countdown.
    xinYuanEndTime = data.GetServerTime() < data.xinYuanModel->endTime ? data.xinYuanModel->endTime : 0;
    sslibaoTargetTime = data.chuFaLiBaoModel->GetSSLiBaoTime();
    ssSuiJilibaoTargetTime = data.chuFaLiBaoModel->GetssSuiJiLiBaoTime();

    // The list is built anew at each refresh; without clearing it, buttons would be added again
    // and take up several places.
    activeBtnLst->Clear();
    for (const auto& entry : grid) {
        const Ref<Node>& button = this->*entry.button;
        // An entry without a rule keeps whatever state its node has and still gets a place in the
        // grid.
        if (entry.isThere) button->Active(entry.isThere(*this));
        if (!entry.isThere || button->Active()) activeBtnLst->Add(button);
    }
}

void ActiveTotalPanel::Show() {
    // Places are given by the position in the list of shown buttons and not by the row in the
    // table, so a hidden entry leaves no gap.
    for (int i = 0; i < activeBtnLst->Count(); ++i) activeBtnLst->At(i)->Position(CalcPos(i));
    // Has to follow the loop: it uses the row that CalcPos left behind for the last button.
    SetContainerHeight();
}

// Turns a list index into a place, filling rows from left to right, and keeps column and row,
// counted from 1, in the tab's fields. Index 7 gives column 7 % 3 + 1 = 2 and row 7 / 3 + 1 = 3,
// so the button lies one step right of the first and two steps below it.
Vector3 ActiveTotalPanel::CalcPos(int index) {
    column = index % Columns + 1;
    row = index / Columns + 1;
    return {firstObjPos.x + leftRightDis * static_cast<float>(column - 1),
            firstObjPos.y - upDownDis * static_cast<float>(row - 1), 0};
}

void ActiveTotalPanel::SetContainerHeight() {
    constexpr float Margin = 10;
    float entryHeight = static_cast<float>(Container2->Child(0)->Get<Widget>()->Height());
    // Reaches from the top to the lower edge of the last row, plus a margin. With 3 rows, an
    // upDownDis of 120, a first y of -60 and entries 100 high, that is 240 + 60 + 50 + 10 = 360.
    // Half an entry is added because positions are taken as the entries' middles. The container
    // does not shrink below ContainerHeight.
    height =
        std::max(ContainerHeight, upDownDis * static_cast<float>(row - 1) - firstObjPos.y + entryHeight / 2 + Margin);
    Container2->Get<Widget>()->Height(static_cast<int>(height));
}

void ActiveTotalPanel::BtnClick(Ref<Node> clicked) {
    // Fixed names are tried first and the first match ends the search. A child whose name is in
    // neither table does nothing, so renaming a node in the layout cuts it off from its target.
    for (const auto& [name, target] : fixedEntries)
        if (clicked->Name() == name) return target.Open(*this);
    for (const auto& entry : grid)
        if (clicked->Name() == (this->*entry.button)->Name()) return entry.target.Open(*this);
}

// ---- dots

void ActiveTotalPanel::UpdateChongZhiPt(Value) {
    // One payment message can change several offers, so their dots are drawn together. The last
    // one is worked out by RedPointTool on the spot; the others are flags that the manager holds.
    ptShouChong->Active(Dots().blShouChong);
    ptChongZhi->Active(Dots().blLeiChong);
    ptYueKa->Active(Dots().blYueKa);
    ptFanLi->Active(Dots().blFanLi);
    ptJiJin->Active(Dots().blJiJin);
    ptQianDao->Active(Dots().blQianDao);
    ptZhiChong->Active(Dots().blVip);
    ptChaoZhi->Active(RedPointTool::ChaoZhi());
}

void ActiveTotalPanel::UpdateDaTiHuoDongPt(Value) { ptDaTiHuoDong->Active(Dots().blDati); }
void ActiveTotalPanel::UpdateActive15Pt(Value) { ptActive15->Active(Dots().blActive15); }
void ActiveTotalPanel::UpdateActive30Pt(Value) { ptActive30->Active(Dots().blActive30); }
void ActiveTotalPanel::UpdateZhanLingPt(Value) { ptZhanLing->Active(Dots().blZhanLing); }
void ActiveTotalPanel::UpdateXinShouJingYanPt(Value) { ptXinShouJingYan->Active(Dots().blXinShouJingYan); }
void ActiveTotalPanel::UpdateActive7Pt(Value) { ptActive7->Active(Dots().blActive7); }
void ActiveTotalPanel::UpdateBossHuoDongPt(Value) { ptBossHuoDong->Active(Dots().blHuoDongBoss); }
void ActiveTotalPanel::UpdateShuangMianBossPt(Value) { ptShuangMianBoss->Active(Dots().blShuangMianHuoDongBoss); }
void ActiveTotalPanel::UpdateLaoQuRewardPt(Value) { ptLaoQuReward->Active(Dots().blLaoQu); }
void ActiveTotalPanel::UpdateZhenYingZhanPt(Value) { ptZhenYingZhan->Active(Dots().blZhenYingZhan); }
void ActiveTotalPanel::UpdateMoNiZhanPt(Value) { ptMoNiZhan->Active(Dots().blMoNiZhan); }
void ActiveTotalPanel::UpdateJiZiPt(Value) { ptJiZi->Active(Dots().blJiZi); }
void ActiveTotalPanel::UpdateFriendPt(Value) { ptFriend->Active(Dots().blFriend); }
void ActiveTotalPanel::UpdateEmailPt(Value) { ptEmail->Active(Dots().blYouXiang); }
void ActiveTotalPanel::UpdateXinYuanPt(Value) { ptXinYuan->Active(Dots().blXinYuan); }
// This dot and the next are worked out by RedPointTool at the moment of drawing. Opening either
// offer sends the message each listens to, so the dot is drawn again right after the visit was
// noted.
void ActiveTotalPanel::OnXinYunBox(Value) { ptLuckyBox->Active(RedPointTool::LuckyBox()); }
void ActiveTotalPanel::OnTeHuiReward(Value) { ptTeHui->Active(RedPointTool::TeHuiLiBao()); }

void ActiveTotalPanel::UpdateGuangGaoPt(Value) {
    constexpr int VideosADay = 5, Voucher = 4300038, VouchersWorthSpending = 100;
    // Either reason is enough. After 5 videos the dot is off with 99 vouchers and on with 100.
    ptGuangGao->Active(Data().guangGaoModel->seeTimes < VideosADay ||
                       Data().packageModel->GetItemNumByTemplateId(Voucher) >= VouchersWorthSpending);
}
