#pragma once

#include "client/core/Registry.h"
#include "engine/prelude.h"

class StaticAchievementPool;
class StaticActive15Pool;
class StaticActive7Pool;
class StaticActivePool;
class StaticBiWuPool;
class StaticBiaoQingPool;
class StaticBingFaPool;
class StaticBossBattlePool;
class StaticBossBattleRewardPool;
class StaticBossRewardPool;
class StaticBoxShowPool;
class StaticBuZhenPool;
class StaticBuffPool;
class StaticBuyGoldPool;
class StaticChapterRewardPool;
class StaticChengChiPool;
class StaticChongZhiPool;
class StaticChouJiangPool;
class StaticChuFaLiBaoPool;
class StaticChuanQiPool;
class StaticCitySetPool;
class StaticCommonPool;
class StaticDaTiPool;
class StaticEnemyPool;
class StaticEquipJianDingPool;
class StaticEquipPool;
class StaticEquipStrengPool;
class StaticEquipTaoZhuangPool;
class StaticEveryDayTaskPool;
class StaticExpPool;
class StaticFuBenPool;
class StaticGameLevelPool;
class StaticGameLevelSaoDangPool;
class StaticGroupBattleConfigPool;
class StaticGuanKaPool;
class StaticGuidePool;
class StaticGuideTipPool;
class StaticHelpPool;
class StaticHeroDanYaoPool;
class StaticHeroHeChengPool;
class StaticHeroJuQingJiBanPool;
class StaticHeroPool;
class StaticHeroTuJianPool;
class StaticItemPool;
class StaticJiZiDuiHuanPool;
class StaticJiaYuanChongWuPool;
class StaticJiaYuanFeiQiuPool;
class StaticJiaYuanMapPool;
class StaticJiaYuanNongTianPool;
class StaticJiaYuanTalkPool;
class StaticJiaYuanTalkSelfPool;
class StaticJiaYuanZhuWuExpPool;
class StaticJiaYuanZhuWuPool;
class StaticJiaYuanZhuangBanPool;
class StaticJjcPool;
class StaticJueXingPool;
class StaticLaXiangCostPool;
class StaticLaXiangExpUpPool;
class StaticLaXiangFuBenPool;
class StaticLaXiangPool;
class StaticLaXiangRenWuPool;
class StaticLanguagePool;
class StaticLaoQuQianDaoPool;
class StaticLevelUpPool;
class StaticLoginTalkPool;
class StaticMengXinRewardFanLiPool;
class StaticMengXinRewardPool;
class StaticMiJingPool;
class StaticMiaoShuPool;
class StaticMoNiZhanRewardPool;
class StaticMusicPool;
class StaticNpcPool;
class StaticOpenSystemPool;
class StaticPiFuPool;
class StaticPool;
class StaticQianDaoPool;
class StaticRandomNamePool;
class StaticShenQiCostExpPool;
class StaticShenQiLevelPool;
class StaticShenQiPool;
class StaticShenQiShuXingPool;
class StaticShenQiTaskPool;
class StaticShopPool;
class StaticShouChongPool;
class StaticSkillCostPool;
class StaticSkillPool;
class StaticSpecialFuBenPool;
class StaticStarPool;
class StaticStarUpPool;
class StaticStringPool;
class StaticSystemOpenPool;
class StaticTanSuoPool;
class StaticTargetRewardPool;
class StaticTaskPool;
class StaticTianFuDianPool;
class StaticTianFuLevelUpPool;
class StaticTianFuPool;
class StaticTianXiaPool;
class StaticTitlePool;
class StaticVipPool;
class StaticWeiMianZhanJiFenPool;
class StaticWeiMianZhanRankRewardPool;
class StaticWeiMianZhanYaZhuPool;
class StaticWuJinPool;
class StaticXinShouJingYanPool;
class StaticXinYuanHeroPool;
class StaticXueZhanYaZhuPool;
class StaticYuanZhengBuffPool;
class StaticYuanZhengDaTiPool;
class StaticYuanZhengEventPool;
class StaticZhaoYuZhanPool;
class StaticZhenYingListPool;
class StaticZhenYingZhanJiFenPool;
class StaticZhenYingZhanTaskPool;
class StaticZhenYingZhanYaZhuPool;
class StaticZhouQianDaoPool;
class StaticZhuZhanJuQingPool;
class StaticZhuZhanPool;
class StaticZhuanShenPool;
class StaticZhuanSheng6Pool;
class StaticZuDuiBossPool;
class StaticZuDuiTaskPool;
class TextAsset;

/// All tables of the game. Each is loaded once in a run, one per frame, by the loading screen.
class REGISTRY(Tables()) StaticDataPool : public Object {
public:
    StaticDataPool();

    static Ref<StaticDataPool> instance;

    // What the start screen needs before the other tables. Each call fills a new table.
    void InitFirtTable();
    void LoadLanguage();
    void LoadLanguageList();

    /// Makes the tables and appends each one's file and the table itself, in the order of loading. Only once in a
    /// run: later calls leave both lists as they are.
    void CreateData(Ref<List<std::string>> dataUrl, RefList<Object> dataPool);
    /// Fills a table, or the blocked words, with the text that was loaded for it.
    void LoadedAsset(Ref<Asset> asset, Value loadPool);
    /// The lines of a table's text. Only CR LF ends a line.
    Ref<List<std::string>> LoadData(Ref<TextAsset> textAsset);
    void AddPbz(std::string word);

    bool hadLoad = false;

    Ref<StaticHeroPool> staticHeroPool;
    Ref<StaticItemPool> staticItemPool;
    Ref<StaticChouJiangPool> staticChouJiangPool;
    Ref<StaticGameLevelSaoDangPool> staticGameLevelSaoDangPool;
    Ref<StaticBuyGoldPool> staticBuyGoldPool;
    Ref<StaticSkillCostPool> staticSkillCostPool;
    Ref<StaticEveryDayTaskPool> staticEveryDayTaskPool;
    Ref<StaticShopPool> staticShopPool;
    Ref<StaticGameLevelPool> staticGameLevelPool;
    Ref<StaticLevelUpPool> staticLevelUpPool;
    Ref<StaticBuffPool> staticBuffPool;
    Ref<StaticSkillPool> staticSkillPool;
    Ref<StaticBuZhenPool> staticBuZhenPool;
    Ref<StaticStarUpPool> staticStarUpPool;
    Ref<StaticGuidePool> staticGuidePool;
    Ref<StaticChongZhiPool> staticChongZhiPool;
    Ref<StaticShouChongPool> staticShouChongPool;
    Ref<StaticShouChongPool> staticQiRiShouChongPool;
    Ref<StaticActivePool> staticActivePool;
    Ref<StaticVipPool> staticVipPool;
    Ref<StaticEquipPool> staticEquipPool;
    Ref<StaticEquipTaoZhuangPool> staticEquipTaoZhuangPool;
    Ref<StaticEquipJianDingPool> staticEquipJianDingPool;
    Ref<StaticEquipStrengPool> staticEquipStrengPool;
    Ref<StaticExpPool> staticExpPool;
    Ref<StaticHeroTuJianPool> staticHeroTuJianPool;
    Ref<StaticHeroHeChengPool> staticHeroHeChengPool;
    Ref<StaticHeroDanYaoPool> staticHeroDanYaoPool;
    Ref<StaticHeroJuQingJiBanPool> staticHeroJuQingJiBanPool;
    Ref<StaticEnemyPool> staticEnemyPool;
    Ref<StaticChapterRewardPool> staticChapterRewardPool;
    Ref<StaticZhouQianDaoPool> staticZhouQianDaoPool;
    Ref<StaticFuBenPool> staticFuBenPool;
    Ref<StaticSpecialFuBenPool> staticSpecialFuBenPool;
    Ref<StaticWuJinPool> staticWuJinPool;
    Ref<StaticMiaoShuPool> staticMiaoShuPool;
    Ref<StaticBossBattlePool> staticBossBattlePool;
    Ref<StaticBossBattlePool> staticBossHuoDongPool;
    Ref<StaticBossBattleRewardPool> staticBossBattleRewardPool;
    Ref<StaticTianFuPool> staticTianFuPool;
    Ref<StaticTianFuDianPool> staticTianFuDianPool;
    Ref<StaticTianFuLevelUpPool> staticTianFuLevelUpPool;
    Ref<StaticOpenSystemPool> staticOpenSystemPool;
    Ref<StaticGuanKaPool> staticGuanKaPool;
    Ref<StaticActive15Pool> staticActive15Pool;
    Ref<StaticActive15Pool> staticActive30Pool;
    Ref<StaticActive7Pool> staticActive7Pool;
    Ref<StaticJjcPool> staticJjcPool;
    Ref<StaticBoxShowPool> staticBoxShowPool;
    Ref<StaticAchievementPool> staticAchievementPool;
    Ref<StaticTitlePool> staticTitlePool;
    Ref<StaticTanSuoPool> staticTanSuoPool;
    Ref<StaticLaXiangPool> staticLaXiangPool;
    Ref<StaticLaXiangFuBenPool> staticLaXiangFuBenPool;
    Ref<StaticLaXiangCostPool> staticLaXiangCostPool;
    Ref<StaticLaXiangRenWuPool> staticLaXiangRenWuPool;
    Ref<StaticLaXiangExpUpPool> staticLaXiangExpUpPool;
    Ref<StaticDaTiPool> staticDaTiPool;
    Ref<StaticYuanZhengDaTiPool> staticYuanZhengDaTiPool;
    Ref<StaticShenQiCostExpPool> staticShenQiCostExpPool;
    Ref<StaticShenQiLevelPool> staticShenQiLevelPool;
    Ref<StaticShenQiPool> staticShenQiPool;
    Ref<StaticShenQiShuXingPool> staticShenQiShuXingPool;
    Ref<StaticShenQiTaskPool> staticShenQiTaskPool;
    Ref<StaticPiFuPool> staticPiFuPool;
    Ref<StaticZhuanShenPool> staticZhuanShenPool;
    Ref<StaticXueZhanYaZhuPool> staticXueZhanYaZhuPool;
    Ref<StaticYuanZhengEventPool> staticYuanZhengEventPool;
    Ref<StaticYuanZhengBuffPool> staticYuanZhengBuffPool;
    Ref<StaticCitySetPool> staticCitySetPool;
    Ref<StaticJueXingPool> staticJueXingPool;
    Ref<StaticSystemOpenPool> staticSystemOpenPool;
    Ref<StaticGuideTipPool> staticGuideTipPool;
    Ref<StaticXinShouJingYanPool> staticXinShouJingYanPool;
    Ref<StaticLaoQuQianDaoPool> staticLaoQuQianDaoPool;
    Ref<StaticZhuZhanPool> staticZhuZhanPool;
    Ref<StaticZhuZhanJuQingPool> staticZhuZhanJuQingPool;
    Ref<StaticZuDuiBossPool> staticZuDuiBossPool;
    Ref<StaticZuDuiTaskPool> staticZuDuiTaskPool;
    Ref<StaticTargetRewardPool> staticTargetRewardPool;
    Ref<StaticJiaYuanZhuWuExpPool> staticJiaYuanZhuWuExpPool;
    Ref<StaticJiaYuanFeiQiuPool> staticJiaYuanFeiQiuPool;
    Ref<StaticJiaYuanNongTianPool> staticJiaYuanNongTianPool;
    Ref<StaticJiaYuanChongWuPool> staticJiaYuanChongWuPool;
    Ref<StaticJiaYuanZhuangBanPool> staticJiaYuanZhuangBanPool;
    Ref<StaticJiaYuanZhuWuPool> staticJiaYuanZhuWuPool;
    Ref<StaticJiaYuanTalkPool> staticJiaYuanTalkPool;
    Ref<StaticJiaYuanTalkSelfPool> staticJiaYuanTalkSelfPool;
    Ref<StaticZhenYingZhanTaskPool> staticZhenYingZhanTaskPool;
    Ref<StaticZhenYingZhanYaZhuPool> staticZhenYingZhanYaZhuPool;
    Ref<StaticZhenYingZhanJiFenPool> staticZhenYingZhanJiFenPool;
    Ref<StaticZhenYingListPool> staticZhenYingListPool;
    Ref<StaticZhuanSheng6Pool> staticZhuanSheng6Pool;
    Ref<StaticMoNiZhanRewardPool> staticMoNiZhanRewardPool;
    Ref<StaticJiaYuanMapPool> staticJiaYuanMapPool;
    Ref<StaticActive15Pool> staticJiZiTaskPool;
    Ref<StaticJiZiDuiHuanPool> staticJiZiDuiHuanPool;
    Ref<StaticWeiMianZhanJiFenPool> staticWeiMianZhanJiFenPool;
    Ref<StaticWeiMianZhanYaZhuPool> staticWeiMianZhanYaZhuPool;
    Ref<StaticWeiMianZhanRankRewardPool> staticWeiMianZhanRankRewardPool;
    Ref<StaticBiaoQingPool> staticBiaoQingPool;
    Ref<StaticMusicPool> staticMusicPool;
    Ref<StaticRandomNamePool> staticRandomNamePool;
    Ref<StaticChuFaLiBaoPool> staticChuFaLiBaoPool;
    Ref<StaticMengXinRewardFanLiPool> staticMengXinRewardFanLiPool;
    Ref<StaticMengXinRewardPool> staticMengXinRewardKaiFuPool;
    Ref<StaticMengXinRewardPool> staticMengXinRewardMeiRiPool;
    Ref<StaticXinYuanHeroPool> staticXinYuanHeroPool;
    Ref<StaticMengXinRewardPool> staticTeHuiPool;
    Ref<StaticActive15Pool> staticZhanLingPool;
    Ref<List<std::string>> pbzList;  // words that names and messages must not hold

    // Loaded on their own: the texts, the languages and the talk of the start screen.
    Ref<StaticLoginTalkPool> staticLoginTalkPool;
    Ref<StaticStringPool> staticStringPool;
    Ref<StaticLanguagePool> staticLanguagePool;

    // Without a file: they stay empty, and every question finds nothing.
    Ref<StaticCommonPool> staticCommon;
    Ref<StaticNpcPool> staticNpcPool;
    Ref<StaticTaskPool> staticTaskPool;
    Ref<StaticChengChiPool> staticChengChiPool;
    Ref<StaticStarPool> staticStarPool;
    Ref<StaticBossRewardPool> staticBossRewardPool;
    Ref<StaticQianDaoPool> staticQianDaoPool;
    Ref<StaticZhaoYuZhanPool> staticZhaoYuZhanPool;
    Ref<StaticBiWuPool> staticBiWuPool;
    Ref<StaticGroupBattleConfigPool> staticGroupBattleConfigPool;
    Ref<StaticTianXiaPool> staticTianXiaPool;
    Ref<StaticMiJingPool> staticMiJingPool;
    Ref<StaticBingFaPool> staticBingFaPool;
    Ref<StaticEveryDayTaskPool> staticJunTuanEveryDayTaskPool;
    Ref<StaticChuanQiPool> staticChuanQiPool;
    Ref<StaticHelpPool> staticHelpPool;

private:
    /// Fills a table that may have a text for the player's language.
    void Load(Ref<StaticPool> table, std::string file);
    /// Appends the rows of a text; an asset of another kind adds none.
    void Fill(Ref<StaticPool> table, Ref<Asset> asset);
};

inline StaticDataPool& Tables() { return *StaticDataPool::instance; }
