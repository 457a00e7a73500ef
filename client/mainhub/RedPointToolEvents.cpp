/*
 * Decides the red dots of the timed events, the sign-in and the recharge rewards. Most event
 * methods first compare the server time with the event's window, then look for something to claim
 * or a try that is left. Reward lines come from the tables and the claimed ones from the models;
 * `AnyDue` and `Claimable` hold the tests that several methods share. `Active15` is the one method
 * here that calls on its model to adjust itself before reading it, so the order of its steps
 * matters.
 */
#include "client/config/StaticDataPool.h"
#include "client/mainhub/RedPointTool.h"

#include "client/config/StaticActive15Pool.h"
#include "client/config/StaticActivePool.h"
#include "client/config/StaticDaTiPool.h"
#include "client/config/StaticJiZiDuiHuanPool.h"
#include "client/config/StaticVipPool.h"
#include "client/config/StaticXinShouJingYanPool.h"
#include "client/core/Any.h"
#include "client/core/SeenToday.h"
#include "client/core/forms/ServerTime.h"
#include "client/core/forms/VipTool.h"
#include "client/model/Active15Model.h"
#include "client/model/Active30Model.h"
#include "client/model/Active7Model.h"
#include "client/model/Active7Vo.h"
#include "client/model/ActiveXueJingModel.h"
#include "client/model/BossHuoDongModel.h"
#include "client/model/DaTiModel.h"
#include "client/model/DataPool.h"
#include "client/model/GuangGaoModel.h"
#include "client/model/JiZiModel.h"
#include "client/model/LaoQuVo.h"
#include "client/model/MoNiZhanModel.h"
#include "client/model/PackageModel.h"
#include "client/model/PayModel.h"
#include "client/model/RoleVo.h"
#include "client/model/ShuangMianBossHuoDongModel.h"
#include "client/model/TeHuiModel.h"
#include "client/model/XinYuanModel.h"
#include "client/model/XinYunBoxModel.h"
#include "client/model/XingShouJingYanModel.h"
#include "client/model/ZhanLingModel.h"
#include "client/prelude.h"
#include "client/shop/newcomer/DayGifts.h"
#include "client/stage/StageRules.h"

namespace {
constexpr auto Claimable = [](auto& task) { return task->tip; };

bool CanExchange(const StaticJiZiDuiHuanVo& exchange) {
    JiZiModel& event = *Data().jiziModel;
    // The two lists run in parallel: the count at an index belongs to the id at the same index.
    // The loop stops at the shorter list, and an exchange that is not listed counts as unused.
    // With a `limitTime` of 3, a count of 3 rules it out.
    for (int i = 0; i < event.jiziIds->Count() && i < event.jiziTimes->Count(); ++i)
        if (event.jiziIds->At(i) == exchange.id && event.jiziTimes->At(i) >= exchange.limitTime) return false;
    auto held = [](int word) { return Data().packageModel->GetItemNumByTemplateId(word); };
    // All four words are needed at once, each in its own number; a requirement of 0 is met without
    // holding the word.
    return held(JiZiModel::ZI1) >= exchange.gunum && held(JiZiModel::ZI2) >= exchange.dainum &&
           held(JiZiModel::ZI3) >= exchange.zhannum && held(JiZiModel::ZI4) >= exchange.zhengnum;
}

/// Whether a reward line is reached by `amount` and not among the claimed.
bool AnyDue(const RefList<StaticActiveVo>& lines, int amount, const Ref<List<int>>& claimed) {
    // `week` serves as the threshold here, and `claimed` holds thresholds, not row ids. With an
    // amount of 120, a line of 100 is due unless 100 is in the list; a line of 150 is not.
    return Any(lines, [&](auto& line) { return line->week <= amount && !claimed->Contains(line->week); });
}
}

bool RedPointTool::Active7() {
    Active7Model& event = *Data().active7Model;
    return Data().GetServerTime() < event.endTime && Any(event.cells, Claimable);
}

bool RedPointTool::Active15() {
    Active15Model& event = *Data().active15Model;
    // The end is tested first, so after the event the model's day is left untouched.
    if (Data().GetServerTime() >= event.EndTime()) return false;
    event.OverDay();  // caps the model's day
    return Any(event.cells, Claimable);
}

bool RedPointTool::Active30() { return Any(Data().active30Model->cells, Claimable); }

bool RedPointTool::XinShouJingYan() {
    return Any(Tables().staticXinShouJingYanPool->datapool, [](auto& row) {
        // Claims are recorded by row id here, not by the level the reward asks for.
        return row->level <= Data().roleVo->level && !Data().xingshouJingYanModel->hadGetRewards->Contains(row->id);
    });
}

bool RedPointTool::LaoQu() {
    LaoQuVo& signIn = *Data().laoquVo;
    // Needs an open event, today's `reward` not set, at least 20 attacks and fewer than 15 rewards
    // taken.
    return signIn.openLaoQuReward && !signIn.reward && signIn.attackTimes >= 20 && signIn.rewardTimes < 15;
}

bool RedPointTool::ZhanLing() {
    constexpr int Chest = 21, Unclaimed = 0, FreePartClaimed = 1;
    ZhanLingModel& pass = *Data().zhanLingModel;
    return Any(Tables().staticZhanLingPool->datapool, [&](auto& row) {
        // Rows of another type yield null and fall out at the next test, as do rows for which the
        // model has no progress.
        Ref<ZhanLingVo> step = row->activeType == Chest ? pass.GetActive(row->id) : nullptr;
        // A finished step with `lingqu` 0 counts for everyone. At 1 it counts only with `pay` set,
        // so a player without the pass sees no dot for the part he cannot take.
        return step && step->num >= row->targetNum &&
               (step->lingqu == Unclaimed || (step->lingqu == FreePartClaimed && pass.pay));
    });
}

bool RedPointTool::XinYuan() { return Data().xinYuanModel->IfShowXinYuanHuoDong() && Data().xinYuanModel->ifFree; }

bool RedPointTool::LuckyBox() {
    XinYunBoxModel& event = *Data().xinYunBoxModel;
    // Boxes in hand keep the dot on all day; without them it goes out once today's visit is
    // recorded under `LuckyBoxSeen`.
    return ServerTime::IsBetween(event.startTime, event.endTime) && (event.boxNums > 0 || !IsSeenToday(LuckyBoxSeen));
}

bool RedPointTool::TeHuiLiBao() {
    return ServerTime::IsBetween(Data().teHuiModel->startTime, Data().teHuiModel->endTime) && !IsSeenToday(TeHuiSeen);
}

bool RedPointTool::JiZi() {
    if (!ServerTime::IsBetween(Data().activeXueJingModel->jiziStartTime, Data().activeXueJingModel->jiziEndTime))
        return false;
    // The limit itself does not count: 100 pieces give no dot, 101 do.
    if (Data().packageModel->GetItemNumByTemplateId(JiZiModel::ZI_SUIPIAN) > 100) return true;
    if (Any(Data().jiziModel->cells, Claimable)) return true;
    // `duihuanTip` switches off only the exchanges. Pieces and claimable cells have been tested
    // before it and count regardless.
    return Data().jiziModel->duihuanTip &&
           Any(Tables().staticJiZiDuiHuanPool->datapool, [](auto& exchange) { return CanExchange(*exchange); });
}

bool RedPointTool::Dati() {
    DaTiModel& quiz = *Data().datiModel;
    if (!ServerTime::IsBetween(quiz.startTime, quiz.endTime)) return false;
    // Without the rules row the five chests are skipped, but remaining tries can still light the
    // dot below.
    if (Ref<StaticDaTiVo> rules = Tables().staticDaTiPool->GetStaticDataVo()) {
        // Pairs each claimed flag with the score its own chest needs; the order must stay in step,
        // or a claimed chest would be judged by another's score.
        const std::pair<bool, int> chests[] = {{quiz.reward1, rules->jifen1},
                                               {quiz.reward2, rules->jifen2},
                                               {quiz.reward3, rules->jifen3},
                                               {quiz.reward4, rules->jifen4},
                                               {quiz.reward5, rules->jifen5}};
        for (auto [claimed, score] : chests)
            if (!claimed && quiz.jifen >= score) return true;
    }
    return quiz.canDaTiTimes > 0;
}

bool RedPointTool::HuoDongBoss() {
    BossHuoDongModel& boss = *Data().bossHuoDongModel;
    // The boss's health gates both reasons: below 1 neither a remaining attack nor a due chest
    // lights the dot.
    return ServerTime::IsBetween(boss.startTime, boss.endTime) && boss.nowHp >= 1 &&
           (boss.canAttackTime > 0 || boss.ChestDue());
}

bool RedPointTool::ShuangMianHuoDongBoss() {
    ShuangMianBossHuoDongModel& boss = *Data().shuangMianBossHuoDongModel;
    // Same conditions as `HuoDongBoss`, read from this event's own model.
    return ServerTime::IsBetween(boss.startTime, boss.endTime) && boss.nowHp >= 1 &&
           (boss.canAttackTime > 0 || boss.ChestDue());
}

bool RedPointTool::MoNiZhan() {
    MoNiZhanModel& bets = *Data().moNiZhanModel;
    // Outside weeks 2 to 4 nothing counts, not even an unclaimed win reward.
    if (bets.week < 2 || bets.week > 4) return false;
    // Rewards are recorded by the number of wins they ask for. With 3 wins and only 1 in
    // `rewardIds`, the reward for 3 is due.
    for (int wins : {1, 3, 5})
        if (bets.yazhuWinNum >= wins && !bets.rewardIds->Contains(wins)) return true;
    return bets.battleTime < 3;
}

bool RedPointTool::QianDao() {
    return StageRules::Passed(40) && Data().payModel->lastQianDao == 0 && Data().payModel->lastQianDaoDay != 7;
}

bool RedPointTool::YueKa() {
    PayModel& pay = *Data().payModel;
    const int64_t now = Data().GetServerTime();
    // Each of the three cards is judged alone: it must still run and its reward must not be taken.
    return (now < pay.yuekaEndTime && !pay.yuekaGet) || (now < pay.jikaEndTime && !pay.jikaGet) ||
           (now < pay.zskaEndTime && !pay.zskaGet);
}

bool RedPointTool::ShouChong() { return DayOffer::FirstPurchase.CanClaim() || DayOffer::SevenDays.CanClaim(); }

bool RedPointTool::LeiChong() {
    PayModel& pay = *Data().payModel;
    // The recharge total is used twice: to pick the lines, together with the model's
    // `GetLeiChongDangCi`, and then as the amount they are measured against.
    return AnyDue(Tables().staticActivePool->GetStaticLeiChongVo(pay.rmb, pay.GetLeiChongDangCi()), pay.rmb,
                  pay.leijiChongReward);
}

bool RedPointTool::Vip() {
    PayModel& pay = *Data().payModel;
    Ref<StaticVipVo> vip = VipTool::GetVip(pay.rmb);
    // The dot goes out only when both lists hold the current level. Only the level that belongs to
    // the recharge total is looked at, so earlier levels do not count.
    return vip && !(pay.vipBuyReward->Contains(vip->level) && pay.vipReward->Contains(vip->level));
}

bool RedPointTool::FanLi() {
    constexpr int Rebate = 8;
    PayModel& pay = *Data().payModel;
    // Measured by `ljxfRmb`, a separate total from the `rmb` used for the recharge rewards.
    return ServerTime::IsBetween(pay.ljxfStartTime, pay.ljxfEndTime) &&
           AnyDue(Tables().staticActivePool->GetStaticDataVoByType(Rebate), pay.ljxfRmb, pay.leijiXiaoFeiReward);
}

bool RedPointTool::JiJin() {
    constexpr int Fund = 4;
    if (!Data().payModel->jijin) return false;
    RefList<StaticActiveVo> lines = Tables().staticActivePool->GetStaticDataVoByType(Fund);
    int reached = 0;
    for (const Ref<StaticActiveVo>& line : *lines) reached += line->week <= Data().roleVo->level;
    // Compares numbers, not entries. With lines at levels 10, 20 and 30 and a role of level 25,
    // two are reached; one claim gives 1 < 2 and lights the dot. This relies on the claimed list
    // holding no duplicates and no line that is not yet reached.
    return Data().payModel->jijinReward->Count() < reached;
}

bool RedPointTool::ChaoZhi() { return ChaoZhiDay() || ChaoZhiWeek() || ChaoZhiMonth(); }
// The argument picks the box: 1 for the day, 2 for the week, 3 for the month.
bool RedPointTool::ChaoZhiDay() { return !Data().guangGaoModel->GetFiHadLingQu(1); }
bool RedPointTool::ChaoZhiWeek() { return !Data().guangGaoModel->GetFiHadLingQu(2); }
bool RedPointTool::ChaoZhiMonth() { return !Data().guangGaoModel->GetFiHadLingQu(3); }
