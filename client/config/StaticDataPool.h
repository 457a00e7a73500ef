/*
 * Holds one shared object through which the client reaches its configuration tables by field, as
 * in Tables().staticItemPool. The tables of the start screen come first, through calls of their
 * own. CreateData then hands out two lists in matching order, the files and the objects to fill,
 * and the text loaded for a file comes back together with its target through LoadedAsset. Fields
 * without LOADED_FROM take no part in that. The shared object has to exist before Tables() is
 * called.
 */
#pragma once

#include "client/core/Registry.h"
#include "engine/prelude.h"
#include "engine/reflect/State.h"

// Forward declarations are enough because both types appear here only as the target of a Ref. A
// source that calls into them needs their own headers.
class StaticPool;
class TextAsset;

/// All tables of the game. Each is loaded once in a run, one per frame, by the loading screen.
///
/// A new table is one field here, behind the others that have a file. It is made by its class and filled from its file.
class REGISTRY(Tables()) StaticDataPool : public Object {
public:
    StaticDataPool();

    // Code that keeps a Ref to a single table does not follow a change of this reference; going
    // through Tables() each time does.
    static Ref<StaticDataPool> instance;

    // What the start screen needs before the other tables. Each call fills a new table.
    void InitFirtTable();
    // As a call fills a new table, a reference to the old one that was taken before the call still
    // shows the old rows. Ask Tables() again afterwards.
    void LoadLanguage();
    void LoadLanguageList();

    /// Makes the tables and appends each one's file and the table itself, in the order of the fields. Only once in a
    /// run: later calls leave both lists as they are.
    void CreateData(Ref<List<std::string>> dataUrl, RefList<Object> dataPool);
    /// Fills a table, or the blocked words, with the text that was loaded for it.
    void LoadedAsset(Ref<Asset> asset, Value loadPool);
    /// The lines of a table's text. Only CR LF ends a line.
    Ref<List<std::string>> LoadData(Ref<TextAsset> textAsset);
    void AddPbz(std::string word);

    bool hadLoad = false;

    // The order of the fields is also the order of loading: "/Hero" comes at position 0, "/item"
    // at 1. Writing `class` inside the Ref declares the table's type on the spot, so this header
    // includes none of the table headers, and a source that asks a table something must include
    // that table's header itself.
    LOADED_FROM("/Hero") Ref<class StaticHeroPool> staticHeroPool;
    LOADED_FROM("/item") Ref<class StaticItemPool> staticItemPool;
    LOADED_FROM("/ChouJiang") Ref<class StaticChouJiangPool> staticChouJiangPool;
    LOADED_FROM("/GameLevelSaoDang") Ref<class StaticGameLevelSaoDangPool> staticGameLevelSaoDangPool;
    LOADED_FROM("/BuyGold") Ref<class StaticBuyGoldPool> staticBuyGoldPool;
    LOADED_FROM("/SkillCost") Ref<class StaticSkillCostPool> staticSkillCostPool;
    LOADED_FROM("/EveryDayTask") Ref<class StaticEveryDayTaskPool> staticEveryDayTaskPool;
    LOADED_FROM("/shop") Ref<class StaticShopPool> staticShopPool;
    // Its answers depend on the player's current rebirth count, and UpdateStaticGameLevelVo can
    // replace rows during play. A row that was kept from an earlier lookup may therefore no longer
    // be the one in the table.
    LOADED_FROM("/GameLevel") Ref<class StaticGameLevelPool> staticGameLevelPool;
    // Shares "/exp" with staticExpPool below, so the same text fills two tables of different
    // classes. A change to the columns of that file has to be checked against both.
    LOADED_FROM("/exp") Ref<class StaticLevelUpPool> staticLevelUpPool;
    LOADED_FROM("/Buff") Ref<class StaticBuffPool> staticBuffPool;
    LOADED_FROM("/Skill") Ref<class StaticSkillPool> staticSkillPool;
    LOADED_FROM("/BuZhen") Ref<class StaticBuZhenPool> staticBuZhenPool;
    LOADED_FROM("/HeroStar") Ref<class StaticStarUpPool> staticStarUpPool;
    LOADED_FROM("/Guide") Ref<class StaticGuidePool> staticGuidePool;
    LOADED_FROM("/ChongZhi") Ref<class StaticChongZhiPool> staticChongZhiPool;
    LOADED_FROM("/ShouChong") Ref<class StaticShouChongPool> staticShouChongPool;
    // Same class as the field above but another file, so the type does not tell the two apart; a
    // caller must pick the right field.
    LOADED_FROM("/QiRiShouChong") Ref<class StaticShouChongPool> staticQiRiShouChongPool;
    LOADED_FROM("/Active") Ref<class StaticActivePool> staticActivePool;
    LOADED_FROM("/Vip") Ref<class StaticVipPool> staticVipPool;
    // GetTaoZhuangByPos reads the rebirth count from the player's data, so it needs that model to
    // exist, and its answer changes when the count does.
    LOADED_FROM("/Equip") Ref<class StaticEquipPool> staticEquipPool;
    // Looked up by the taozhuangId of an equipment row. A 0 there means that the piece belongs to
    // no set.
    LOADED_FROM("/EquipTaoZhuang") Ref<class StaticEquipTaoZhuangPool> staticEquipTaoZhuangPool;
    // Looked up by the player's level, while staticEquipStrengPool below is looked up by the level
    // that the piece is strengthened to. Both take a plain int, so the compiler does not notice a
    // mix-up.
    LOADED_FROM("/EquipJianDing") Ref<class StaticEquipJianDingPool> staticEquipJianDingPool;
    LOADED_FROM("/EquipStreng") Ref<class StaticEquipStrengPool> staticEquipStrengPool;
    // The second reader of "/exp". Its rows are found by level and take their values from columns
    // 0 to 2 and 4 to 11.
    LOADED_FROM("/exp") Ref<class StaticExpPool> staticExpPool;
    LOADED_FROM("/HeroTuJian") Ref<class StaticHeroTuJianPool> staticHeroTuJianPool;
    LOADED_FROM("/HeroHeCheng") Ref<class StaticHeroHeChengPool> staticHeroHeChengPool;
    LOADED_FROM("/HeroDanYao") Ref<class StaticHeroDanYaoPool> staticHeroDanYaoPool;
    LOADED_FROM("/JuQingJiBan") Ref<class StaticHeroJuQingJiBanPool> staticHeroJuQingJiBanPool;
    LOADED_FROM("/Enemy") Ref<class StaticEnemyPool> staticEnemyPool;
    LOADED_FROM("/ChapterReward") Ref<class StaticChapterRewardPool> staticChapterRewardPool;
    LOADED_FROM("/ZhouQianDao") Ref<class StaticZhouQianDaoPool> staticZhouQianDaoPool;
    // Needs two keys, the dungeon type and the level in it; the type comes first in the lookup.
    LOADED_FROM("/FuBen") Ref<class StaticFuBenPool> staticFuBenPool;
    LOADED_FROM("/TeShuFuBen") Ref<class StaticSpecialFuBenPool> staticSpecialFuBenPool;
    // The path ends in "Jing" and the field says "Jin". The string names the file, so it must not
    // be adjusted to the field.
    LOADED_FROM("/WuJing") Ref<class StaticWuJinPool> staticWuJinPool;
    LOADED_FROM("/guanqiamiaoshu") Ref<class StaticMiaoShuPool> staticMiaoShuPool;
    LOADED_FROM("/Boss") Ref<class StaticBossBattlePool> staticBossBattlePool;
    // Rows of the same form as those of staticBossBattlePool, kept apart because they come from
    // their own file.
    LOADED_FROM("/BossHuoDong") Ref<class StaticBossBattlePool> staticBossHuoDongPool;
    // Not to be confused with staticBossRewardPool further down: this one is filled from
    // "/BossReward", the other has no file and stays empty.
    LOADED_FROM("/BossReward") Ref<class StaticBossBattleRewardPool> staticBossBattleRewardPool;
    LOADED_FROM("/HeroTianFu") Ref<class StaticTianFuPool> staticTianFuPool;
    LOADED_FROM("/HeroTianFuDian") Ref<class StaticTianFuDianPool> staticTianFuDianPool;
    LOADED_FROM("/HeroTianFuLevelUp") Ref<class StaticTianFuLevelUpPool> staticTianFuLevelUpPool;
    // A different table from staticSystemOpenPool, which reads "/SystemOpen". The two names differ
    // only in the order of their words.
    LOADED_FROM("/OpenSystem") Ref<class StaticOpenSystemPool> staticOpenSystemPool;
    LOADED_FROM("/GuoGuanJuQing") Ref<class StaticGuanKaPool> staticGuanKaPool;
    LOADED_FROM("/Active15") Ref<class StaticActive15Pool> staticActive15Pool;
    // The class is named after 15 but also serves this table, staticJiZiTaskPool and
    // staticZhanLingPool. A change to its columns or lookups affects four files.
    LOADED_FROM("/Active30") Ref<class StaticActive15Pool> staticActive30Pool;
    LOADED_FROM("/Active7") Ref<class StaticActive7Pool> staticActive7Pool;
    LOADED_FROM("/Jjc") Ref<class StaticJjcPool> staticJjcPool;
    LOADED_FROM("/Boxshow") Ref<class StaticBoxShowPool> staticBoxShowPool;
    LOADED_FROM("/ChengJiu") Ref<class StaticAchievementPool> staticAchievementPool;
    LOADED_FROM("/ChengHao") Ref<class StaticTitlePool> staticTitlePool;
    LOADED_FROM("/TanSuo") Ref<class StaticTanSuoPool> staticTanSuoPool;
    LOADED_FROM("/LaXiang") Ref<class StaticLaXiangPool> staticLaXiangPool;
    LOADED_FROM("/LaXiangFuBen") Ref<class StaticLaXiangFuBenPool> staticLaXiangFuBenPool;
    LOADED_FROM("/LaXiangCost") Ref<class StaticLaXiangCostPool> staticLaXiangCostPool;
    LOADED_FROM("/LaXiangRenWu") Ref<class StaticLaXiangRenWuPool> staticLaXiangRenWuPool;
    LOADED_FROM("/LaXiangEXup") Ref<class StaticLaXiangExpUpPool> staticLaXiangExpUpPool;
    LOADED_FROM("/DaTi") Ref<class StaticDaTiPool> staticDaTiPool;
    LOADED_FROM("/YuanZhengDaTi") Ref<class StaticYuanZhengDaTiPool> staticYuanZhengDaTiPool;
    LOADED_FROM("/ShenQiCost") Ref<class StaticShenQiCostExpPool> staticShenQiCostExpPool;
    LOADED_FROM("/ShenQiLevel") Ref<class StaticShenQiLevelPool> staticShenQiLevelPool;
    LOADED_FROM("/ShenQiList") Ref<class StaticShenQiPool> staticShenQiPool;
    LOADED_FROM("/ShenQiShuXing") Ref<class StaticShenQiShuXingPool> staticShenQiShuXingPool;
    LOADED_FROM("/ShenQiTask") Ref<class StaticShenQiTaskPool> staticShenQiTaskPool;
    // The one entry with a file that is a plain list of strings and not a table, so code that
    // walks the list from CreateData cannot treat every object in it as a StaticPool.
    LOADED_FROM("/pbz") Ref<List<std::string>> pbzList;  // words that names and messages must not hold
    LOADED_FROM("/HeroPiFu") Ref<class StaticPiFuPool> staticPiFuPool;
    LOADED_FROM("/ZhuanShen") Ref<class StaticZhuanShenPool> staticZhuanShenPool;
    LOADED_FROM("/XueZhanYaZhu") Ref<class StaticXueZhanYaZhuPool> staticXueZhanYaZhuPool;
    LOADED_FROM("/YuanZhengShiJian") Ref<class StaticYuanZhengEventPool> staticYuanZhengEventPool;
    LOADED_FROM("/YuanZhengXiaoGuo") Ref<class StaticYuanZhengBuffPool> staticYuanZhengBuffPool;
    LOADED_FROM("/CiTy") Ref<class StaticCitySetPool> staticCitySetPool;
    LOADED_FROM("/JueXing") Ref<class StaticJueXingPool> staticJueXingPool;
    LOADED_FROM("/SystemOpen") Ref<class StaticSystemOpenPool> staticSystemOpenPool;
    LOADED_FROM("/GuideTip") Ref<class StaticGuideTipPool> staticGuideTipPool;
    LOADED_FROM("/XinShouJingYan") Ref<class StaticXinShouJingYanPool> staticXinShouJingYanPool;
    LOADED_FROM("/LaoQuReward") Ref<class StaticLaoQuQianDaoPool> staticLaoQuQianDaoPool;
    LOADED_FROM("/ZhuZhan") Ref<class StaticZhuZhanPool> staticZhuZhanPool;
    LOADED_FROM("/ZhuZhanJuQing") Ref<class StaticZhuZhanJuQingPool> staticZhuZhanJuQingPool;
    LOADED_FROM("/XiaoDuiBoss") Ref<class StaticZuDuiBossPool> staticZuDuiBossPool;
    LOADED_FROM("/XiaoDuiEveryDayTask") Ref<class StaticZuDuiTaskPool> staticZuDuiTaskPool;
    LOADED_FROM("/TargetReward") Ref<class StaticTargetRewardPool> staticTargetRewardPool;
    LOADED_FROM("/jiayuanzhuwuzhuansheng") Ref<class StaticJiaYuanZhuWuExpPool> staticJiaYuanZhuWuExpPool;
    LOADED_FROM("/jiayuanfeiqiu") Ref<class StaticJiaYuanFeiQiuPool> staticJiaYuanFeiQiuPool;
    LOADED_FROM("/jiayuannongtian") Ref<class StaticJiaYuanNongTianPool> staticJiaYuanNongTianPool;
    LOADED_FROM("/jiayuanchongwu") Ref<class StaticJiaYuanChongWuPool> staticJiaYuanChongWuPool;
    LOADED_FROM("/jiayuanzhuangban") Ref<class StaticJiaYuanZhuangBanPool> staticJiaYuanZhuangBanPool;
    LOADED_FROM("/jiayuanzhuwu") Ref<class StaticJiaYuanZhuWuPool> staticJiaYuanZhuWuPool;
    LOADED_FROM("/jiayuantalk") Ref<class StaticJiaYuanTalkPool> staticJiaYuanTalkPool;
    LOADED_FROM("/jiayuantalkself") Ref<class StaticJiaYuanTalkSelfPool> staticJiaYuanTalkSelfPool;
    // The paths of this table and the next two are spelled "ZhenYin", the fields "ZhenYing",
    // whereas "/ZhenYingList" has the g in both. Copy the path as it stands when searching for the
    // file.
    LOADED_FROM("/ZhenYinZhanTask") Ref<class StaticZhenYingZhanTaskPool> staticZhenYingZhanTaskPool;
    LOADED_FROM("/ZhenYinZhanYaZhu") Ref<class StaticZhenYingZhanYaZhuPool> staticZhenYingZhanYaZhuPool;
    LOADED_FROM("/ZhenYinZhanJiFen") Ref<class StaticZhenYingZhanJiFenPool> staticZhenYingZhanJiFenPool;
    LOADED_FROM("/ZhenYingList") Ref<class StaticZhenYingListPool> staticZhenYingListPool;
    LOADED_FROM("/ZhuanShen6") Ref<class StaticZhuanSheng6Pool> staticZhuanSheng6Pool;
    LOADED_FROM("/MoNiZhanReward") Ref<class StaticMoNiZhanRewardPool> staticMoNiZhanRewardPool;
    LOADED_FROM("/JiaYuanMap") Ref<class StaticJiaYuanMapPool> staticJiaYuanMapPool;
    LOADED_FROM("/ZhounianRenWu") Ref<class StaticActive15Pool> staticJiZiTaskPool;
    LOADED_FROM("/ZhouNianDuiHuan") Ref<class StaticJiZiDuiHuanPool> staticJiZiDuiHuanPool;
    LOADED_FROM("/WeiMianZhanJiFen") Ref<class StaticWeiMianZhanJiFenPool> staticWeiMianZhanJiFenPool;
    LOADED_FROM("/WeiMianZhanYaZhu") Ref<class StaticWeiMianZhanYaZhuPool> staticWeiMianZhanYaZhuPool;
    LOADED_FROM("/WmzRankReward") Ref<class StaticWeiMianZhanRankRewardPool> staticWeiMianZhanRankRewardPool;
    LOADED_FROM("/BiaoQing") Ref<class StaticBiaoQingPool> staticBiaoQingPool;
    LOADED_FROM("/Music") Ref<class StaticMusicPool> staticMusicPool;
    LOADED_FROM("/RandomName") Ref<class StaticRandomNamePool> staticRandomNamePool;
    LOADED_FROM("/ChuFaLiBao") Ref<class StaticChuFaLiBaoPool> staticChuFaLiBaoPool;
    LOADED_FROM("/MengXinRewardFanLi") Ref<class StaticMengXinRewardFanLiPool> staticMengXinRewardFanLiPool;
    LOADED_FROM("/MengXinRewardKaiFu") Ref<class StaticMengXinRewardPool> staticMengXinRewardKaiFuPool;
    LOADED_FROM("/MengXinRewardMeiRi") Ref<class StaticMengXinRewardPool> staticMengXinRewardMeiRiPool;
    LOADED_FROM("/XinYuanHero") Ref<class StaticXinYuanHeroPool> staticXinYuanHeroPool;
    // Uses the same row form as the two MengXin tables for KaiFu and MeiRi, so a change to
    // StaticMengXinRewardPool has to suit all three files.
    LOADED_FROM("/TeHuiBox") Ref<class StaticMengXinRewardPool> staticTeHuiPool;
    LOADED_FROM("/ActiveZhanLing") Ref<class StaticActive15Pool> staticZhanLingPool;

    // Loaded on their own: the texts, the languages and the talk of the start screen.
    Ref<class StaticLoginTalkPool> staticLoginTalkPool;
    Ref<class StaticStringPool> staticStringPool;
    Ref<class StaticLanguagePool> staticLanguagePool;

    // Without a file: they stay empty, and every question finds nothing.
    Ref<class StaticCommonPool> staticCommon;
    Ref<class StaticNpcPool> staticNpcPool;
    Ref<class StaticTaskPool> staticTaskPool;
    Ref<class StaticChengChiPool> staticChengChiPool;
    // The table with content from "/HeroStar" is staticStarUpPool, not this one.
    Ref<class StaticStarPool> staticStarPool;
    Ref<class StaticBossRewardPool> staticBossRewardPool;
    Ref<class StaticQianDaoPool> staticQianDaoPool;
    Ref<class StaticZhaoYuZhanPool> staticZhaoYuZhanPool;
    Ref<class StaticBiWuPool> staticBiWuPool;
    Ref<class StaticGroupBattleConfigPool> staticGroupBattleConfigPool;
    Ref<class StaticTianXiaPool> staticTianXiaPool;
    Ref<class StaticMiJingPool> staticMiJingPool;
    Ref<class StaticBingFaPool> staticBingFaPool;
    // Has the class of staticEveryDayTaskPool but none of its rows: an id that is found there is
    // not found here.
    Ref<class StaticEveryDayTaskPool> staticJunTuanEveryDayTaskPool;
    Ref<class StaticChuanQiPool> staticChuanQiPool;
    Ref<class StaticHelpPool> staticHelpPool;

private:
    /// Fills a table that may have a text for the player's language.
    void Load(Ref<StaticPool> table, std::string file);
    /// Appends the rows of a text; an asset of another kind adds none.
    void Fill(Ref<StaticPool> table, Ref<Asset> asset);
};

// Dereferences the instance without a check, so it must not be used before the instance is set,
// for example from the initializer of another static object.
inline StaticDataPool& Tables() { return *StaticDataPool::instance; }
