#pragma once

#include "engine/prelude.h"

/// Which features have something for the player to do: one flag for each red dot. It hears the messages that
/// change them; panels read the flags.
class RedPointManager : public Object {
public:
    static Ref<RedPointManager> Instance();

    bool firstInit = true;  // the handlers are still to be subscribed
    bool blLaoQu = false;
    bool blMiGong = false;
    bool blTuJian = false;
    bool blYouXiang = false;
    bool blRenWu = false;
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
    bool blMainRoleSkill = false;
    bool blHeroSkill = false;
    bool blHeroZhuangBeiStrength = false;
    bool blHeroZhuangBeiUp = false;
    bool blHeroJiBan = false;
    bool blHeroDanYao = false;
    bool blHeroShengXing = false;
    bool blHeroShengJie = false;
    bool blHeroShenQi = false;
    bool blHeroZhuanSheng6 = false;
    bool blZhuanSheng = false;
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

    /// After every login.
    void Init();
    /// Computes every flag.
    void Start();
    /// The flags stay until the next `Init`.
    void Destroy();

private:
    static Ref<RedPointManager> _instance;
};
