/*
 * Runs the hub of the camp war: both camps' points, the phase of the day with its countdown, and a
 * mascot that talks. OnStart requests fresh data, starts listening and draws what is already held;
 * each state message then runs ShowView, which redraws nearly everything and sets targetTime anew.
 * OnFrame only turns targetTime into text. The mascot's bubble is a small state of its own, kept
 * by talking and one timer, which OpenTalk starts and CancelTalkTimer ends.
 */
#include "client/campwar/ZhenYingZhanPanel.h"

#include "client/campwar/CampLook.h"
#include "client/campwar/CampWar.h"
#include "client/config/StaticZhenYingListPool.h"
#include "client/core/TimeLine.h"
#include "client/core/constants/GameEventTypeDefine.h"
#include "client/core/forms/MyDateTime.h"
#include "client/core/forms/ServerTime.h"
#include "client/core/resources/ResourceManager.h"
#include "client/mainhub/RedPointTool.h"
#include "client/model/DataPool.h"
#include "client/model/RoleVo.h"
#include "client/model/ZhenYingData.h"
#include "client/net/Opcodes.h"
#include "client/prelude.h"
#include "client/ui/PanelId.h"

namespace {
constexpr int64_t Evening = CampWar::FightingHour * ServerTime::Hour;
// Five minutes before the fights, so 19:55.
constexpr int64_t BattlefieldOpens = Evening - 5 * ServerTime::Minute;

bool IsRoadDay(int day) { return day >= CampWar::FirstRoadDay && day <= CampWar::LastRoadDay; }
bool IsFinalsDay(int day) { return day >= CampWar::FirstFinalsDay && day <= CampWar::LastFinalsDay; }

std::string DayText(int day) {
    // Roads and finals last three days each and share these texts: day 3 and day 7 both take the
    // second.
    constexpr const char* nights[] = {"dishiwupi0112", "dishiwupi0113", "dishiwupi0114"};
    if (IsRoadDay(day)) return Tr(nights[day - CampWar::FirstRoadDay]);
    return IsFinalsDay(day) ? Tr(nights[day - CampWar::FirstFinalsDay]) : "";
}
}

int64_t ZhenYingZhanPanel::GetTargetTime() {
    int day = CampWar::State()->day;
    // The rest day looks ahead to the first evening of the finals.
    if (day == CampWar::RestDay) day = CampWar::FirstFinalsDay;
    if (IsRoadDay(day)) return CampWar::Midnight(day) + BattlefieldOpens;
    // Days without fights get 0, a moment long past, so neither the countdown nor the waiting
    // phase applies.
    return IsFinalsDay(day) ? CampWar::Midnight(day) + Evening : 0;
}

void ZhenYingZhanPanel::OnStart() {
    OnClick(Bind(this, &ZhenYingZhanPanel::BtnClick), btnInfo, btnRank, btnTask, btnShop, imgHero->GetNode(),
            tweenScaleBubble->GetNode());
    targetTime = GetTargetTime();
    // Zone 0 keeps the remaining seconds from being shifted by a time zone when they're read as a
    // time of day.
    tm = New<MyDateTime>(Data().GetServerTime() / 1000, 0);
    CampWar::AskForState();
    CampWar::AskForRanking();
    listening.Add(Opcodes::RESPONSE_ZHENYINGZHAN, Bind(this, &ZhenYingZhanPanel::ShowView));
    listening.Add(Opcodes::RESPONSE_RANK, Bind(this, &ZhenYingZhanPanel::ShowRank));
    listening.Add(Opcodes::RESPONSE_ZHENYINGZHEN_TASK, Bind(this, &ZhenYingZhanPanel::UpdateTaskPoint));
    listening.Add(Opcodes::RESPONSE_ROLE_INFO, Bind(this, &ZhenYingZhanPanel::ShowRoleVo));
    // Drawn once per opening, so that someone without a camp sees the same mascot at each redraw.
    randomCamp = Random::Int(0, 2);
    OpenTalk();
    ShowView({});
    UpdateTaskPoint({});
    ShowRoleVo({});
}

void ZhenYingZhanPanel::Remove() {
    // The timer would otherwise call OnCloseTalk on a panel that is being removed.
    CancelTalkTimer();
    Events().CallEvent(GameEventTypeDefine::CloseMainBtns, this);
}

void ZhenYingZhanPanel::OnFrame() {
    int64_t seconds = targetTime / 1000 - Data().GetServerTime() / 1000;
    // Once the target has passed, the last text stays.
    if (seconds >= 0) txtTime->SetText(CampLook::TimeLeft(tm, seconds));
}

void ZhenYingZhanPanel::BtnClick(Ref<Node> btn) {
    if (btn == btnRank) Panels().Create(PANEL_ID::ZhenYingZhanRankPanel);
    else if (btn == btnTask) Panels().Create(PANEL_ID::ZhenYingZhanTaskPanel);
    else if (btn == btnShop) Panels().Create(PANEL_ID::ZhenYingZhanShopPanel);
    else if (btn == btnInfo) Panels().Create(PANEL_ID::ZhenYingZhanInfoPanel);
    else if (btn == imgHero->GetNode() && !talking) {
        // The new line is chosen before the bubble opens; while one is open, further taps on the
        // mascot do nothing.
        ChooseTalk();
        OpenTalk();
    } else if (btn == tweenScaleBubble->GetNode()) {
        // The bubble closes now, so its timer must not close it again later.
        CancelTalkTimer();
        OnCloseTalk({});
    }
}

// ---- drawing

void ZhenYingZhanPanel::ShowView(Value) {
    const ZhenYingData& war = *CampWar::State();
    txtJiFen->SetText(std::to_string(war.zhenyingJiFen));
    int64_t own = CampWar::FirstCampTotal(), other = CampWar::SecondCampTotal();
    int ownCamp = war.camp1, otherCamp = war.camp2;
    // Scores and camps are swapped together to keep each name beside its own points. A player with
    // NoCamp matches neither and gets the second camp in the first place.
    if (war.camp != war.camp1) {
        std::swap(own, other);
        std::swap(ownCamp, otherCamp);
    }
    CampLook::ShowShares(txtJiFenWoFang, own, txtJiFenDiFang, other);
    // Who only watches has no side.
    txtWoFang->SetText(war.baoming ? Tr("dishipi0195") : CampLook::NameOf(ownCamp));
    txtDiFang->SetText(war.baoming ? Tr("dishipi0196") : CampLook::NameOf(otherCamp));
    ShowCamp();
    // After ShowCamp, which sets the camp whose lines are used here.
    ChooseTalk();
    targetTime = GetTargetTime();
    ShowJieDuan({});
    txtDay->SetText(DayText(war.day));
}

void ZhenYingZhanPanel::ShowCamp() {
    const ZhenYingData& war = *CampWar::State();
    // The player's own camp if he has signed up and been given one, else the one drawn at random.
    int camp = war.baoming && war.camp != CampWar::NoCamp ? war.camp : randomCamp == 0 ? war.camp1 : war.camp2;
    staticZhenYingListVo = CampWar::Camp(camp);
    if (war.baoming) {
        CampLook::ShowPicture(imgZhenYing, camp, CampLook::Emblem);
    } else {
        imgZhenYing->SetPicture(ResourceManager::instance->GetPicRes("zhenYing/weibaoming"));
        imgZhenYing->MakePixelPerfect();
    }
    CampLook::ShowPicture(imgFlag, camp, CampLook::Flag);
    // ShowView runs at each state message, so the mascot is made only while its node is still
    // empty.
    if (staticZhenYingListVo && imgHero->GetNode()->ChildCount() == 0)
        Make("Effects/zhenyingzhan/" + staticZhenYingListVo->icon, imgHero->GetNode());
}

void ZhenYingZhanPanel::ShowJieDuan(Value) {
    int day = CampWar::State()->day;
    // The rest day is left out because its target can be up to 44 hours away, and TimeLeft drops
    // whole days: 44 hours would read as 20.
    bool waits = day != CampWar::RestDay && Data().GetServerTime() < GetTargetTime();
    txtJieDuan->SetText(Tr(day == CampWar::RestDay   ? "dishiyipi0091"
                           : day == CampWar::LastDay ? "zhenyingzhan0044"
                           : waits                   ? "dishiyipi0089"
                                                     : "dishiyipi0090"));
    txtTime->GetNode()->Active(waits);
}

void ZhenYingZhanPanel::ShowRoleVo(Value) { txtZhenYingBi->SetText(std::to_string(Data().roleVo->zhengying)); }

void ZhenYingZhanPanel::ShowRank(Value) {}

void ZhenYingZhanPanel::UpdateTaskPoint(Value) { taskPoint->Active(RedPointTool::ZhenYingZhanTask()); }

// ---- the mascot's talk

void ZhenYingZhanPanel::ChooseTalk() {
    // Without a camp or any lines the old text stays; an empty list has no entry to draw.
    if (!staticZhenYingListVo || staticZhenYingListVo->talks->IsEmpty()) return;
    Ref<List<std::string>> talks = staticZhenYingListVo->talks;
    txtDesc->SetText(talks->At(Random::Int(0, talks->Count())));
}

void ZhenYingZhanPanel::OpenTalk() {
    // An earlier timer would close the new bubble too soon.
    CancelTalkTimer();
    tweenScaleBubble->PlayForward();
    TimeLine::GetInstance()->AddTimeEvent(Bind(this, &ZhenYingZhanPanel::OnCloseTalk), talkCloseTime, {}, GetNode());
    talking = true;
}

void ZhenYingZhanPanel::OnCloseTalk(Value) {
    tweenScaleBubble->PlayReverse();
    talking = false;
}

void ZhenYingZhanPanel::CancelTalkTimer() {
    // The event is found by its callback, so this must bind the same method as OpenTalk does.
    TimeLine::GetInstance()->RemoveTimeEvent(Bind(this, &ZhenYingZhanPanel::OnCloseTalk));
}
