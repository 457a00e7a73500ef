/*
 * Declares the store of the red dot flags, a single shared object that panels reach through
 * `Dots`. Flags start out false and get their first real values when `Init` runs the handlers.
 * After that each message refreshes just the flags its handler names. The `blMain` flags describe
 * the main role, and the `blHero` flags the formation; several of the latter are worked out from
 * the former. A new flag needs a handler that sets it, and that handler a row in the subscription
 * table.
 */
#pragma once

#include "engine/prelude.h"

/// Which features have something for the player to do: one flag for each red dot. It hears the messages that
/// change them; panels read the flags.
class RedPointManager : public Object {
public:
    // Never returns null, since the first call creates the manager.
    static Ref<RedPointManager> Instance();

    // The one member here that is no dot. `Init` clears it and nothing sets it again.
    bool firstInit = true;  // the handlers are still to be subscribed
    bool blLaoQu = false;
    bool blMiGong = false;
    bool blTuJian = false;
    bool blYouXiang = false;
    bool blRenWu = false;
    // Set by `OnFuBen` and by `OnChongZhi`.
    bool blQianDao = false;
    bool blActive15 = false;
    bool blActive30 = false;
    bool blActive7 = false;
    bool blZhaoHuan = false;
    bool blJJC = false;
    bool blFuBen = false;
    bool blTeShuFuBen = false;
    bool blWuJin = false;
    bool blYueKa = false;
    bool blShouChong = false;
    bool blBoss = false;
    bool blHuoDongBoss = false;
    bool blLeiChong = false;
    bool blLaXiang = false;
    bool blLaXiangFuBen = false;
    bool blDati = false;
    bool blTanSuo = false;
    bool blShenQi = false;
    bool blJueXing = false;
    bool blLianZhi = false;
    bool blXueZhan = false;
    bool blXueZhanEmail = false;
    bool blXueZhanBiWu = false;
    bool blFriend = false;
    bool blXinShouJingYan = false;
    bool blTianFu = false;
    bool blBuZhen = false;
    bool blZhuZhanZhuCheng = false;
    // Three handlers keep this one: `OnBuZhen`, `OnZhuZhan` and `OnZhuZhanTask`.
    bool blZhuZhanBuZhen = false;
    bool blZuDuiZhan = false;
    bool blZuDuiZhanInfo = false;
    bool blZuDuiZhanTask = false;
    bool blZuDuiZhanRequest = false;
    bool blJiaYuan = false;
    bool blZhenYingZhanTask = false;
    bool blZhenYingZhan = false;
    bool blZhenYingZhanEmail = false;
    bool blMoNiZhan = false;
    bool blJiZi = false;
    bool blShuangMianHuoDongBoss = false;
    bool blWeiMianZhan = false;
    bool blWeiMianZhanXuanBa = false;
    bool blWeiMianZhanJueZhan = false;
    bool blWeiMianZhanEmail = false;
    // Also the answer for `blHeroSkill` when the main role stands in the formation and no partner
    // before him passes.
    bool blMainRoleSkill = false;
    bool blHeroSkill = false;
    bool blHeroZhuangBeiStrength = false;
    bool blHeroZhuangBeiUp = false;
    // Looks at partners only, as does `blHeroZhuanSheng6`.
    bool blHeroJiBan = false;
    bool blHeroDanYao = false;
    // Computed in one pass together with `blHeroShengJie` and `blHeroShengJi`; different partners
    // may account for each.
    bool blHeroShengXing = false;
    bool blHeroShengJie = false;
    bool blHeroShenQi = false;
    bool blHeroZhuanSheng6 = false;
    bool blZhuanSheng = false;
    // Enters `blHeroShenQi` only while the main role is in the formation.
    bool blMainShenQi = false;
    bool blMainDanYao = false;
    bool blMainZhuangBeiUp = false;
    bool blMainZhuangBeiStrength = false;
    bool blVip = false;
    bool blFanLi = false;
    bool blLuckyBox = false;
    bool blTeHui = false;
    bool blJiJin = false;
    bool blZhanLing = false;
    bool blXinYuan = false;
    bool blHeroShengJi = false;

    /// Subscribes the handlers at the first login, before any panel does, and computes every flag at each.
    void Init();
    /// Computes every flag.
    void Start();
    /// The flags stay until the next `Init`.
    void Destroy();

    // One for each message: they compute the flags that it can change.
    void OnLaoQu(Value);
    // The handlers take a `Value` to fit the event system but do not read it, so they can be
    // called directly with an empty one.
    void OnFuBen(Value);
    void OnYuanZheng(Value);
    void OnYanZhengBuZhen(Value);
    void OnTuJian(Value);
    void OnTanSuo(Value);
    void OnEmail(Value);
    void OnEveryTask(Value);
    void OnActive15(Value);
    void OnActive30(Value);
    void OnActive7(Value);
    void OnChouJiang(Value);
    void OnJJCData(Value);
    void OnFuBenHuoDong(Value);
    void OnTeShuFuBen(Value);
    void OnWuJin(Value);
    void OnChongZhi(Value);
    void OnBossData(Value);
    void OnBossMeInfo(Value);
    void OnBossHuoDongData(Value);
    void OnBossHuoDongMeInfo(Value);
    void OnLaXiang(Value);
    void OnLaXiangFuBen(Value);
    void OnPackage(Value);
    void OnDaTi(Value);
    void OnShenQi(Value);
    void OnMainShenQi(Value);
    void OnShenQiTask(Value);
    // The widest of the handlers: it refreshes the main role's flags first and then those of the
    // partners that depend on them.
    void OnRoleHeroInfo(Value);
    void OnJueXing(Value);
    void OnLianZhi(Value);
    void OnXueZhan(Value);
    void OnXueZhanEmail(Value);
    void OnXueZhanBiWu(Value);
    void OnFriendInfo(Value);
    void OnXinShouJingYan(Value);
    void OnTianFu(Value);
    void OnRoleInfo(Value);
    void OnBuZhen(Value);
    void OnZhuZhan(Value);
    void OnZhuZhanTask(Value);
    void OnGroupEveryTask(Value);
    void OnGroupInfo(Value);
    void OnJiaYuan(Value);
    void OnZhenYingZhan(Value);
    void OnZhenYingZhanEmail(Value);
    void OnZhenYingZhanTask(Value);
    void OnMoNiZhan(Value);
    void OnJiZi(Value);
    void OnBossHuoDongData2(Value);
    void OnBossHuoDongMeInfo2(Value);
    void OnWeiMianZhanData(Value);
    void OnWeiMianZhanEmail(Value);
    void OnWeiMianZhanBiWu(Value);
    void OnEquip(Value);
    void OnZhuanSheng6(Value);
    void OnTeHuiReward(Value);
    void OnXinYunBox(Value);
    void OnZhanLing(Value);
    void OnXinYuan(Value);

    // The flags of the main formation's partners.
    void UpdateHuoBanDanYaoPt();
    // Reads `blMainShenQi`, so call it after that flag is set.
    void UpdateHuoBanShenQiPt();
    void UpdateHuoBanZhuangBeiStrengthPt();
    void UpdateHuoBanZhuangBeiUpPt();
    void UpdateHuoBanJiBanPt();
    // Clears its three flags before it looks at the partners, so they can go out again.
    void UpdateHuoBanShengXingShengJieShengJiPt();
    void UpdateHuoBanSkillPt();
    void UpdateHuoBanZhuanSheng6Pt();

private:
    // Holds the manager from the first `Instance` call on; `Destroy` does not release it.
    static Ref<RedPointManager> _instance;
};

// Short form for panels that read flags. It may be used before `Init`, when the flags are still
// false.
inline RedPointManager& Dots() { return *RedPointManager::Instance(); }
