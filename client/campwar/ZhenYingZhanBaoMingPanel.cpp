/*
 * Counts down to the start of the camp war, then through its first day, and at the end of that day
 * replaces itself with the hub. OnStart asks for the state and draws what is already known;
 * ShowView redraws at each answer and decides whether the countdown runs. OnFrame recomputes the
 * time from the server's clock and hands over to ShowWait or ShowSignUp. The deltaSeconds it
 * stores is what SignUp later checks.
 */
#include "client/campwar/ZhenYingZhanBaoMingPanel.h"

#include "client/campwar/CampLook.h"
#include "client/campwar/CampWar.h"
#include "client/campwar/ZhenYingZhanBuZhenPanel.h"
#include "client/config/StaticZhenYingListPool.h"
#include "client/core/forms/TimeText.h"
#include "client/core/resources/ResourceManager.h"
#include "client/model/DataPool.h"
#include "client/model/RoleVo.h"
#include "client/model/ZhenYingData.h"
#include "client/net/Opcodes.h"
#include "client/prelude.h"
#include "client/stage/StageRules.h"
#include "client/ui/PanelId.h"

namespace {
constexpr int SecondsPerHour = 3600, SecondsPerDay = 24 * SecondsPerHour;

// The sign-up lasts for the whole first day, so a day is added to the start: two hours after the
// start, 79200 seconds remain.
int64_t SecondsToSignUp() { return CampWar::State()->startTime / 1000 - Data().GetServerTime() / 1000 + SecondsPerDay; }
}

void ZhenYingZhanBaoMingPanel::OnStart() {
    CampWar::AskForState();
    OnClick(Bind(this, &ZhenYingZhanBaoMingPanel::BtnClick), btnBaoMing, btnYiBaoMing, btnInfo);
    listening.Add(Opcodes::RESPONSE_ZHENYINGZHAN, Bind(this, &ZhenYingZhanBaoMingPanel::ShowView));
    ShowButtons(false);
    ShowPairing();
}

void ZhenYingZhanBaoMingPanel::ShowView(Value) {
    ShowButtons(true);
    ShowPairing();
    deltaSeconds = SecondsToSignUp();
    // The news of the second day must not stop a countdown that is about to open the hub.
    answeredInTime = answeredInTime || Data().GetServerTime() < CampWar::Midnight(CampWar::FirstRoadDay);
    // If the first answer comes only on the second day, the countdown stays off. OnFrame then
    // holds deltaSeconds at 0, and SignUp doesn't open the teams.
    ifUpdate = answeredInTime;
}

void ZhenYingZhanBaoMingPanel::ShowPairing() {
    Ref<StaticZhenYingListVo> first = CampWar::Camp(CampWar::State()->camp1);
    Ref<StaticZhenYingListVo> second = CampWar::Camp(CampWar::State()->camp2);
    if (!first || !second) return;
    // One picture serves the pair, named by both icons in the order camp1, camp2, so both rows
    // must exist.
    img->SetPicture(ResourceManager::instance->GetPicRes("zhenying/" + first->icon + "vs" + second->icon));
    for (int side : {0, 1}) {
        Ref<StaticZhenYingListVo> camp = side == 0 ? first : second;
        CampLook::ShowPicture(imgCamp->At(side), camp->id, CampLook::Emblem);
        txtCamp->At(side)->SetText(camp->name);
    }
}

void ZhenYingZhanBaoMingPanel::ShowButtons(bool open) {
    btnBaoMing->Active(open && !CampWar::State()->baoming);
    btnYiBaoMing->Active(open && CampWar::State()->baoming);
}

void ZhenYingZhanBaoMingPanel::OnFrame() {
    deltaSeconds = ifUpdate ? SecondsToSignUp() : 0;
    if (!ifUpdate) return;
    int untilStart = Number::ToInt(static_cast<float>(CampWar::State()->startTime - Data().GetServerTime()) / 1000);
    // Before the start deltaSeconds is positive too and wouldn't stop SignUp, so the buttons are
    // hidden until the day begins.
    ShowButtons(untilStart < 1);
    // After the start untilStart runs below zero, and adding a day gives what is left of the
    // first: an hour in, -3600 becomes 82800.
    if (untilStart >= 1) ShowWait(untilStart);
    else ShowSignUp(untilStart + SecondsPerDay);
}

void ZhenYingZhanBaoMingPanel::ShowWait(int seconds) {
    int days = seconds / SecondsPerDay, hours = seconds % SecondsPerDay / SecondsPerHour;
    // 90000 seconds read as 1 day and 1 hour, 86400 as 1 day alone, and anything under a day as a
    // running clock.
    txtTime->SetText(days == 0    ? TimeText::Hours(seconds)
                     : hours == 0 ? Tr("dishiyipi0084", days)
                                  : Tr("dishiyipi0083", days, hours));
    txtBaoMing->SetText(Tr("dishiyipi0085"));
}

void ZhenYingZhanBaoMingPanel::ShowSignUp(int secondsLeft) {
    // Not a copy: the day written here is the one the teams' sheet reads to tell whether it may be
    // filled.
    ZhenYingData& war = *CampWar::State();
    // The war may have begun since the server told the day, and the teams can only be filled on the first.
    war.day = std::max(war.day, CampWar::SignUpDay);
    txtTime->SetText(TimeText::Hours(secondsLeft));
    txtBaoMing->SetText(Tr("dishiyipi0086"));
    // A startTime of 0 also makes the countdown negative, and must not open the hub for a war
    // without a start.
    if (secondsLeft >= 0 || war.startTime == 0) return;
    Panels().Destroy(PANEL_ID::ZhenYingZhanBuZhenPanel);  // its teams can no longer sign up
    Panels().Create(PANEL_ID::ZhenYingZhanHuiZhanMainPanel);
    Panels().Destroy(PANEL_ID::ZhenYingZhanBaoMingPanel);
}

void ZhenYingZhanBaoMingPanel::BtnClick(Ref<Node> btn) {
    if (btn == btnBaoMing) SignUp();
    else if (btn == btnYiBaoMing) Tip(Tr("dishipi0230"));
    else if (btn == btnInfo) Panels().Create(PANEL_ID::ZhenYingZhanInfoPanel);
}

void ZhenYingZhanBaoMingPanel::SignUp() {
    // A rebirth lifts the level limit; without one, level 49 is refused and 50 passes.
    if (Data().roleVo->level < CampWar::LowestLevel && !StageRules::Reborn()) return Tip(Tr("dishiwupi0111"));
    if (CampWar::State()->baoming) return Tip(Tr("dishipi0230"));
    if (deltaSeconds <= 0) return Tip(Tr("dishipi0229"));
    ZhenYingZhanBuZhenPanel::OpenAt(ZhenYingZhanBuZhenPanel::WithHeroes);
}
