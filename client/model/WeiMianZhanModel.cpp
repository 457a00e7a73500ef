/*
 * Applies the plane war's messages to the records held here and works out the dates of the
 * schedule. Matches are merged by rank from one message to the next, while a fight replaces the
 * one before it. UpdateData must read the data before it sets the schedule, which depends on the
 * day in it.
 */
#include "client/model/WeiMianZhanModel.h"

#include "client/model/DataPool.h"
#include "client/model/RankModel.h"
#include "client/model/WeiMianZhanBiWuVo.h"
#include "client/model/WeiMianZhanData.h"
#include "client/model/WeiMianZhanMingRenTangVo.h"
#include "client/model/XueZhanEmailModel.h"
#include "client/prelude.h"
#include "engine/reflect/Records.h"

#include <chrono>

void WeiMianZhanBattleVo::Update(Ref<Json> message) {
    ReadBattles(message);
    ReadKeys(this, message);
}

WeiMianZhanModel::WeiMianZhanModel()
    : data(New<WeiMianZhanData>()),
      weiMianEmailData(New<XueZhanEmailModel>()),
      mingRenTang(New<WeiMianZhanMingRenTangVo>()),
      weiMianBenFuRankModel(New<RankModel>()) {}

void WeiMianZhanModel::UpdateBattle(Ref<Json> message) {
    weiMianBattle = New<WeiMianZhanBattleVo>();
    weiMianBattle->Update(message);
}

void WeiMianZhanModel::UpdateEmail(Ref<Json> message) { weiMianEmailData->Update(message); }

void WeiMianZhanModel::UpdateBiWu(Ref<Json> message) {
    // Only a message with all matches starts from an empty list. Any other one is merged into the
    // matches already held, paired by the rank under key "i".
    if (message->Int("operate") == BIWU_ALL) biwuList = New<List<Ref<WeiMianZhanBiWuVo>>>();
    JsonReader in(message);
    in.Merge("biwuList", biwuList, &WeiMianZhanBiWuVo::rank, "i");
    in.Read("day", day);
}

void WeiMianZhanModel::UpdateData(Ref<Json> message) {
    data->Update(message);
    SetSchedule();
}

/// Dates are those of the servers, which count in UTC+8. From the 26th on it is about the next month.
void WeiMianZhanModel::SetSchedule() {
    using namespace std::chrono;
    constexpr int SIGN_UP_DAY = 26;
    constexpr milliseconds ZONE = hours(8);
    // Midnight in UTC+8 is 16:00 UTC of the day before, hence the subtraction.
    auto midnight = [&](sys_days date) { return (milliseconds(date.time_since_epoch()) - ZONE).count(); };

    // The zone is added before rounding down to days, or the first eight hours of a month would
    // still count as the month before.
    year_month_day today(floor<days>(sys_time<milliseconds>(milliseconds(Data().GetServerTime()) + ZONE)));
    year_month month = today.year() / today.month();
    // On 10 March the sign-up start is 26 February and day1Time the last of February. With day 26
    // in March they move to 26 and 31 March. In December the step also carries into the next year.
    if (data->day >= SIGN_UP_DAY) month += months(1);
    baomingStartTime = midnight((month - months(1)) / SIGN_UP_DAY);
    day1Time = midnight((month - months(1)) / last);
}

void WeiMianZhanModel::UpdateMingRenTang(Ref<Json> message) { mingRenTang->Update(message); }

void WeiMianZhanModel::UpdateIndexTime(Ref<Json> message) {
    Ref<Json> logs = JsonReader(message).Items("logs");
    indexs->Clear();
    times->Clear();
    for (int i = 0; i < logs->Count(); ++i) {
        indexs->Add(logs->At(i)->Int("a"));
        times->Add(logs->At(i)->Long("b"));
    }
}

Ref<WeiMianZhanBiWuVo> WeiMianZhanModel::GetBiWuVo(int rank) {
    return biwuList->Find([&](const Ref<WeiMianZhanBiWuVo>& match) { return match->rank == rank; });
}
