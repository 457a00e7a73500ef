#pragma once

#include "client/model/TeamBattles.h"
#include "engine/prelude.h"

class RankModel;
class WeiMianZhanBiWuVo;
class WeiMianZhanData;
class WeiMianZhanMingRenTangVo;
class XueZhanEmailModel;

/// The fight of the plane war that was asked for last.
class WeiMianZhanBattleVo : public TeamBattles {
public:
    KEY("i") int jifen = 0;  // points of the fight

    void Update(Ref<Json> message);
};

/// The monthly plane war of two factions: sign-up, selection, six evenings of finals, hall of fame.
class WeiMianZhanModel : public Object {
public:
    WeiMianZhanModel();

    static constexpr int BIWU_ALL = 1;  // the "operate" of a message with all matches

    Ref<WeiMianZhanData> data;
    RefList<WeiMianZhanBiWuVo> biwuList = NewList();  // in the order of first arrival
    int day = 0;
    Ref<XueZhanEmailModel> weiMianEmailData;
    Ref<WeiMianZhanBattleVo> weiMianBattle = New<WeiMianZhanBattleVo>();
    Ref<WeiMianZhanMingRenTangVo> mingRenTang;
    Ref<RankModel> weiMianBenFuRankModel;  // filled by the ranking panel
    // Past plane wars and when they were, side by side.
    Ref<List<int>> indexs = NewList();
    Ref<List<int64_t>> times = NewList();

    // The schedule in milliseconds. `day1Time` is midnight before the last day of the month before, so that as many
    // days later it is that day of the month; the times below are added to it.
    int64_t day1Time = 0;
    int64_t baomingStartTime = 0;       // the sign-up, on the server's clock
    int64_t startTime1 = 1296000000;    // the selection, on the 15th
    int64_t endTime1 = 1728000000;      // to the 20th
    int64_t juezhanDuration = 1200000;  // of one match
    int64_t startTime2 = 1800000000;    // the evenings of the finals, from the 20th on at 20:00
    int64_t startTime3 = 1886400000;
    int64_t startTime4 = 1972800000;
    int64_t startTime5 = 2059200000;
    int64_t startTime6 = 2145600000;
    int64_t startTime7 = 2232000000;
    int64_t endTime = 2246400000;
    int64_t yazhuDuration = 28800000;  // bets open so long before an evening

    void UpdateBattle(Ref<Json> message);
    void UpdateEmail(Ref<Json> message);
    void UpdateBiWu(Ref<Json> message);
    void UpdateData(Ref<Json> message);
    void UpdateMingRenTang(Ref<Json> message);
    void UpdateIndexTime(Ref<Json> message);
    /// By the number of the match, or none.
    Ref<WeiMianZhanBiWuVo> GetBiWuVo(int rank);

private:
    void SetSchedule();
};
