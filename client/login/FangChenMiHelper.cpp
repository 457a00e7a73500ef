/*
 * Derives a limit on playing time and a night window from an age, and ends the session of a minor
 * who breaks either. SetAge computes both from the server's clock and KickOut only compares
 * against them, so KickOut does nothing until SetAge has brought a minor's age. The payment caps
 * are a separate lookup by age.
 */
#include "client/login/FangChenMiHelper.h"

#include "client/core/LinkQuestion.h"
#include "client/core/constants/GameEventTypeDefine.h"
#include "client/core/forms/MyDateTime.h"
#include "client/core/forms/ServerTime.h"
#include "client/model/DataPool.h"
#include "client/model/RoleVo.h"
#include "client/prelude.h"

#include <algorithm>
#include <iterator>
#include <limits>

Ref<FangChenMiHelper> FangChenMiHelper::instance;

namespace {
constexpr int64_t Hour = ServerTime::Hour, Day = ServerTime::Day, ChinaTime = 8 * Hour;
constexpr int NoCap = std::numeric_limits<int>::max();

/// Holidays of 2020, the last year that was announced: month, first and last day.
constexpr struct {
    int month, first, last;
} holidays[] = {{1, 1, 1}, {1, 24, 30}, {4, 4, 6}, {5, 1, 5}, {6, 25, 27}, {10, 1, 8}};

/// What a player may pay up to an age.
constexpr struct {
    int age, once, month;
} caps[] = {{0, 0, NoCap}, {7, 0, 0}, {15, 50, 200}, {17, 100, 400}, {NoCap, NoCap, NoCap}};

bool IsMinor(int age) { return age >= 1 && age <= 17; }
// The first row whose age is not below the asked one wins, so the rows must stay in rising order
// and the last must take any int. Age 16 passes 0, 7 and 15 and stops at 17: 100 at once, 400 a
// month.
const auto& CapAt(int age) {
    return *std::find_if(std::begin(caps), std::end(caps), [age](const auto& cap) { return age <= cap.age; });
}
}

void FangChenMiHelper::OnCreate() {
    instance = this;
    listening.Add(GameEventTypeDefine::RealNameVerify, Bind(this, &FangChenMiHelper::OnRealNameResult));
}

void FangChenMiHelper::SetAge(int age) {
    this->age = age;
    // Multiplying before dividing keeps the half hour; 3 / 2 on its own would be 1.
    onlineTimeLimit = !IsMinor(age) ? std::numeric_limits<int64_t>::max() : ifJieJiaRi() ? 3 * Hour : Hour * 3 / 2;
    int64_t now = Data().GetServerTime();
    // Shifts to China's time, cuts to whole days and shifts back, which gives midnight in China.
    // At 20:00 UTC it is already 04:00 there, so the result is 16:00 UTC.
    int64_t today = (now + ChinaTime) / Day * Day - ChinaTime;
    tick22 = today + 22 * Hour;
    tick8 = today + Day + 8 * Hour;
}

void FangChenMiHelper::KickOut() {
    if (!realNameEnable || !IsMinor(age)) return;
    int64_t now = Data().GetServerTime();
    bool night = tick22 < now && now < tick8;
    bool tooLong = Data().roleVo->onlineTime > onlineTimeLimit;
    if (!night && !tooLong) return;
    Ref<GameMain> game = GameMain::instance;
    game->ifLinkAgain = false;
    game->DestroyLogicNet();
    LinkQuestion::Ask(Tr(night ? "dishiwupi0207" : "dishiwupi0208"), Bind(game, &GameMain::Quit),
                      Bind(game, &GameMain::Quit));
}

bool FangChenMiHelper::GetPayEnabe(int) { return true; }
int FangChenMiHelper::GetMaxPayOnce(int age) { return CapAt(age).once; }
int FangChenMiHelper::GetMaxPayMonth(int age) { return CapAt(age).month; }

bool FangChenMiHelper::ifJieJiaRi() {
    Ref<MyDateTime> today = Data().GetNowDate();
    return today->Year() == 2020 && std::any_of(std::begin(holidays), std::end(holidays), [&](const auto& holiday) {
               return today->Month() == holiday.month && today->Day() >= holiday.first && today->Day() <= holiday.last;
           });
}

void FangChenMiHelper::CheckRealName(CallBackFunctionWithObject cbSuccess, int) {
    this->cbSuccess = cbSuccess;
    OnRealNameResult({});
}

void FangChenMiHelper::OnRealNameResult(Value) {
    if (cbSuccess) cbSuccess({});
}
