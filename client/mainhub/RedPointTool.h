#pragma once

#include "engine/prelude.h"

class HeroVo;
class StaticHeroVo;

/// The rules behind the red dots: whether a feature has something for the player to do. They read the models and
/// tables and send nothing. A missing hero or table row does not count. Many walk long lists: read the flags of
/// `RedPointManager` where there is one, and never ask per frame.
class RedPointTool : public Object {
public:
    // ---- one hero

    static bool LevelUp(Ref<HeroVo> hero);
    /// Always two entries: whether his star can be raised, and his grade.
    static Ref<List<bool>> ShengXingShengJie(Ref<HeroVo> hero);
    /// The next bond level.
    static bool JiBan(Ref<StaticHeroVo> staticVo, Ref<HeroVo> hero);
    static bool SkillLevelUp(Ref<HeroVo> hero);
    /// Of the skills in the main role's slots.
    static bool MainRoleSkill(Ref<HeroVo> hero);
    /// A mastery can be begun or finished.
    static bool SkillZhuanJing(Ref<HeroVo> hero);
    static bool ZhuangBeiStrength(Ref<HeroVo> hero);
    /// An empty equipment slot can be filled.
    static bool ZhuangBeiUp(Ref<HeroVo> hero);
    /// Elixirs.
    static bool DanYao(Ref<HeroVo> hero);
    /// The artifact.
    static bool ShenQi(int templateId);
    /// The awakening.
    static bool JueXing(int templateId);
    /// The assist slots. Stores the main role's `taskProgress`, which the server does not tell.
    static bool ZhuZhanCell(int templateId);

    // ---- all heroes

    static bool ShenQi();
    static bool JueXing();
    static bool ZhuZhanBuZhen();    // assists of the main formation
    static bool ZhuZhanZhuCheng();  // assists of the best heroes
    static bool BuZhen();           // a free slot in the main formation
    static bool TianFu();           // talents
    static bool ZhuanSheng();       // rebirth
    static bool TuJian();           // collection hall

    // ---- the town and its challenges

    static bool FuBen();       // daily dungeons
    static bool TeShuFuBen();  // special dungeons
    static bool WuJin();       // endless tower
    static bool JJC();         // arena
    static bool Boss();
    static bool MiGong();    // expedition
    static bool ZhaoHuan();  // recruiting
    static bool TanSuo();    // exploration
    static bool LaXiang();   // figure hall
    static bool LaXiangFuBen();
    static bool LianZhi();   // refining
    static bool RenWu();     // daily tasks
    static bool YouXiang();  // mail
    static bool Friend();
    static bool ZuDuiZhan();  // teams
    static bool ZuDuiZhanTask();
    static bool ZuDuiZhanInfo();
    static bool ZuDuiZhanRequest();
    static bool JiaYuan();  // home

    // ---- timed events

    /// The words for `IsSeenToday`.
    static inline const std::string LuckyBoxSeen = "LuckyBoxFirstLogin";
    static inline const std::string TeHuiSeen = "TeHuiBoxFirstLogin";

    static bool Active7();
    static bool Active15();
    static bool Active30();
    static bool XinShouJingYan();  // level rewards of new players
    static bool LaoQu();           // sign-in of old servers
    static bool ZhanLing();        // battle pass
    static bool XinYuan();         // wishes
    static bool LuckyBox();
    static bool TeHuiLiBao();  // special offers
    static bool JiZi();        // word collecting
    static bool Dati();        // quiz
    static bool HuoDongBoss();
    static bool ShuangMianHuoDongBoss();
    static bool MoNiZhan();  // simulated battle

    // ---- sign-in and recharge

    static bool QianDao();
    static bool YueKa();      // cards
    static bool ShouChong();  // first recharge and seven-day pack
    static bool LeiChong();   // recharge total
    static bool Vip();
    static bool FanLi();    // rebate on spending
    static bool JiJin();    // growth fund
    static bool ChaoZhi();  // free value boxes
    static bool ChaoZhiDay();
    static bool ChaoZhiWeek();
    static bool ChaoZhiMonth();

    // ---- wars

    static bool XueZhan();  // blood war
    static bool XueZhanEmail();
    static bool XueZhanBiWu();
    static bool ZhenYingZhan();  // camp war
    static bool ZhenYingZhanTask();
    static bool ZhenYingZhanEmail();
    static bool WeiMianZhan();  // plane war
    static bool WeiMianZhanBaoMing();
    static bool WeiMianZhanXuanBa();
    static bool WeiMianZhanJueZhan();
    static bool WeiMianZhanEmail();
    /// The device's key for "the player looked at tonight's finals of the plane war"; empty outside those evenings.
    static std::string FinalsSeenKey();
};
