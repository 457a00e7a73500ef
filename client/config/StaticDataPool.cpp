#include "client/config/StaticDataPool.h"

#include "client/config/StaticLanguagePool.h"
#include "client/config/StaticLoginTalkPool.h"
#include "client/config/StaticStringPool.h"
#include "client/core/resources/ResourceManager.h"
#include "client/prelude.h"

Ref<StaticDataPool> StaticDataPool::instance;

namespace {
template <auto Table>
Ref<Object> Held(const StaticDataPool& tables) {
    return Ref<Object>::Known((tables.*Table).Raw());
}

struct File {
    const char* name;
    Ref<Object> (*table)(const StaticDataPool& tables);
};

/// The files in the order of loading. "/exp" fills two tables.
constexpr File files[] = {
    {"/Hero", &Held<&StaticDataPool::staticHeroPool>},
    {"/item", &Held<&StaticDataPool::staticItemPool>},
    {"/ChouJiang", &Held<&StaticDataPool::staticChouJiangPool>},
    {"/GameLevelSaoDang", &Held<&StaticDataPool::staticGameLevelSaoDangPool>},
    {"/BuyGold", &Held<&StaticDataPool::staticBuyGoldPool>},
    {"/SkillCost", &Held<&StaticDataPool::staticSkillCostPool>},
    {"/EveryDayTask", &Held<&StaticDataPool::staticEveryDayTaskPool>},
    {"/shop", &Held<&StaticDataPool::staticShopPool>},
    {"/GameLevel", &Held<&StaticDataPool::staticGameLevelPool>},
    {"/exp", &Held<&StaticDataPool::staticLevelUpPool>},
    {"/Buff", &Held<&StaticDataPool::staticBuffPool>},
    {"/Skill", &Held<&StaticDataPool::staticSkillPool>},
    {"/BuZhen", &Held<&StaticDataPool::staticBuZhenPool>},
    {"/HeroStar", &Held<&StaticDataPool::staticStarUpPool>},
    {"/Guide", &Held<&StaticDataPool::staticGuidePool>},
    {"/ChongZhi", &Held<&StaticDataPool::staticChongZhiPool>},
    {"/ShouChong", &Held<&StaticDataPool::staticShouChongPool>},
    {"/QiRiShouChong", &Held<&StaticDataPool::staticQiRiShouChongPool>},
    {"/Active", &Held<&StaticDataPool::staticActivePool>},
    {"/Vip", &Held<&StaticDataPool::staticVipPool>},
    {"/Equip", &Held<&StaticDataPool::staticEquipPool>},
    {"/EquipTaoZhuang", &Held<&StaticDataPool::staticEquipTaoZhuangPool>},
    {"/EquipJianDing", &Held<&StaticDataPool::staticEquipJianDingPool>},
    {"/EquipStreng", &Held<&StaticDataPool::staticEquipStrengPool>},
    {"/exp", &Held<&StaticDataPool::staticExpPool>},
    {"/HeroTuJian", &Held<&StaticDataPool::staticHeroTuJianPool>},
    {"/HeroHeCheng", &Held<&StaticDataPool::staticHeroHeChengPool>},
    {"/HeroDanYao", &Held<&StaticDataPool::staticHeroDanYaoPool>},
    {"/JuQingJiBan", &Held<&StaticDataPool::staticHeroJuQingJiBanPool>},
    {"/Enemy", &Held<&StaticDataPool::staticEnemyPool>},
    {"/ChapterReward", &Held<&StaticDataPool::staticChapterRewardPool>},
    {"/ZhouQianDao", &Held<&StaticDataPool::staticZhouQianDaoPool>},
    {"/FuBen", &Held<&StaticDataPool::staticFuBenPool>},
    {"/TeShuFuBen", &Held<&StaticDataPool::staticSpecialFuBenPool>},
    {"/WuJing", &Held<&StaticDataPool::staticWuJinPool>},
    {"/guanqiamiaoshu", &Held<&StaticDataPool::staticMiaoShuPool>},
    {"/Boss", &Held<&StaticDataPool::staticBossBattlePool>},
    {"/BossHuoDong", &Held<&StaticDataPool::staticBossHuoDongPool>},
    {"/BossReward", &Held<&StaticDataPool::staticBossBattleRewardPool>},
    {"/HeroTianFu", &Held<&StaticDataPool::staticTianFuPool>},
    {"/HeroTianFuDian", &Held<&StaticDataPool::staticTianFuDianPool>},
    {"/HeroTianFuLevelUp", &Held<&StaticDataPool::staticTianFuLevelUpPool>},
    {"/OpenSystem", &Held<&StaticDataPool::staticOpenSystemPool>},
    {"/GuoGuanJuQing", &Held<&StaticDataPool::staticGuanKaPool>},
    {"/Active15", &Held<&StaticDataPool::staticActive15Pool>},
    {"/Active30", &Held<&StaticDataPool::staticActive30Pool>},
    {"/Active7", &Held<&StaticDataPool::staticActive7Pool>},
    {"/Jjc", &Held<&StaticDataPool::staticJjcPool>},
    {"/Boxshow", &Held<&StaticDataPool::staticBoxShowPool>},
    {"/ChengJiu", &Held<&StaticDataPool::staticAchievementPool>},
    {"/ChengHao", &Held<&StaticDataPool::staticTitlePool>},
    {"/TanSuo", &Held<&StaticDataPool::staticTanSuoPool>},
    {"/LaXiang", &Held<&StaticDataPool::staticLaXiangPool>},
    {"/LaXiangFuBen", &Held<&StaticDataPool::staticLaXiangFuBenPool>},
    {"/LaXiangCost", &Held<&StaticDataPool::staticLaXiangCostPool>},
    {"/LaXiangRenWu", &Held<&StaticDataPool::staticLaXiangRenWuPool>},
    {"/LaXiangEXup", &Held<&StaticDataPool::staticLaXiangExpUpPool>},
    {"/DaTi", &Held<&StaticDataPool::staticDaTiPool>},
    {"/YuanZhengDaTi", &Held<&StaticDataPool::staticYuanZhengDaTiPool>},
    {"/ShenQiCost", &Held<&StaticDataPool::staticShenQiCostExpPool>},
    {"/ShenQiLevel", &Held<&StaticDataPool::staticShenQiLevelPool>},
    {"/ShenQiList", &Held<&StaticDataPool::staticShenQiPool>},
    {"/ShenQiShuXing", &Held<&StaticDataPool::staticShenQiShuXingPool>},
    {"/ShenQiTask", &Held<&StaticDataPool::staticShenQiTaskPool>},
    {"/pbz", &Held<&StaticDataPool::pbzList>},
    {"/HeroPiFu", &Held<&StaticDataPool::staticPiFuPool>},
    {"/ZhuanShen", &Held<&StaticDataPool::staticZhuanShenPool>},
    {"/XueZhanYaZhu", &Held<&StaticDataPool::staticXueZhanYaZhuPool>},
    {"/YuanZhengShiJian", &Held<&StaticDataPool::staticYuanZhengEventPool>},
    {"/YuanZhengXiaoGuo", &Held<&StaticDataPool::staticYuanZhengBuffPool>},
    {"/CiTy", &Held<&StaticDataPool::staticCitySetPool>},
    {"/JueXing", &Held<&StaticDataPool::staticJueXingPool>},
    {"/SystemOpen", &Held<&StaticDataPool::staticSystemOpenPool>},
    {"/GuideTip", &Held<&StaticDataPool::staticGuideTipPool>},
    {"/XinShouJingYan", &Held<&StaticDataPool::staticXinShouJingYanPool>},
    {"/LaoQuReward", &Held<&StaticDataPool::staticLaoQuQianDaoPool>},
    {"/ZhuZhan", &Held<&StaticDataPool::staticZhuZhanPool>},
    {"/ZhuZhanJuQing", &Held<&StaticDataPool::staticZhuZhanJuQingPool>},
    {"/XiaoDuiBoss", &Held<&StaticDataPool::staticZuDuiBossPool>},
    {"/XiaoDuiEveryDayTask", &Held<&StaticDataPool::staticZuDuiTaskPool>},
    {"/TargetReward", &Held<&StaticDataPool::staticTargetRewardPool>},
    {"/jiayuanzhuwuzhuansheng", &Held<&StaticDataPool::staticJiaYuanZhuWuExpPool>},
    {"/jiayuanfeiqiu", &Held<&StaticDataPool::staticJiaYuanFeiQiuPool>},
    {"/jiayuannongtian", &Held<&StaticDataPool::staticJiaYuanNongTianPool>},
    {"/jiayuanchongwu", &Held<&StaticDataPool::staticJiaYuanChongWuPool>},
    {"/jiayuanzhuangban", &Held<&StaticDataPool::staticJiaYuanZhuangBanPool>},
    {"/jiayuanzhuwu", &Held<&StaticDataPool::staticJiaYuanZhuWuPool>},
    {"/jiayuantalk", &Held<&StaticDataPool::staticJiaYuanTalkPool>},
    {"/jiayuantalkself", &Held<&StaticDataPool::staticJiaYuanTalkSelfPool>},
    {"/ZhenYinZhanTask", &Held<&StaticDataPool::staticZhenYingZhanTaskPool>},
    {"/ZhenYinZhanYaZhu", &Held<&StaticDataPool::staticZhenYingZhanYaZhuPool>},
    {"/ZhenYinZhanJiFen", &Held<&StaticDataPool::staticZhenYingZhanJiFenPool>},
    {"/ZhenYingList", &Held<&StaticDataPool::staticZhenYingListPool>},
    {"/ZhuanShen6", &Held<&StaticDataPool::staticZhuanSheng6Pool>},
    {"/MoNiZhanReward", &Held<&StaticDataPool::staticMoNiZhanRewardPool>},
    {"/JiaYuanMap", &Held<&StaticDataPool::staticJiaYuanMapPool>},
    {"/ZhounianRenWu", &Held<&StaticDataPool::staticJiZiTaskPool>},
    {"/ZhouNianDuiHuan", &Held<&StaticDataPool::staticJiZiDuiHuanPool>},
    {"/WeiMianZhanJiFen", &Held<&StaticDataPool::staticWeiMianZhanJiFenPool>},
    {"/WeiMianZhanYaZhu", &Held<&StaticDataPool::staticWeiMianZhanYaZhuPool>},
    {"/WmzRankReward", &Held<&StaticDataPool::staticWeiMianZhanRankRewardPool>},
    {"/BiaoQing", &Held<&StaticDataPool::staticBiaoQingPool>},
    {"/Music", &Held<&StaticDataPool::staticMusicPool>},
    {"/RandomName", &Held<&StaticDataPool::staticRandomNamePool>},
    {"/ChuFaLiBao", &Held<&StaticDataPool::staticChuFaLiBaoPool>},
    {"/MengXinRewardFanLi", &Held<&StaticDataPool::staticMengXinRewardFanLiPool>},
    {"/MengXinRewardKaiFu", &Held<&StaticDataPool::staticMengXinRewardKaiFuPool>},
    {"/MengXinRewardMeiRi", &Held<&StaticDataPool::staticMengXinRewardMeiRiPool>},
    {"/XinYuanHero", &Held<&StaticDataPool::staticXinYuanHeroPool>},
    {"/TeHuiBox", &Held<&StaticDataPool::staticTeHuiPool>},
    {"/ActiveZhanLing", &Held<&StaticDataPool::staticZhanLingPool>},
};

/// The fields that hold a table.
std::vector<const Field*> TableFields() {
    std::vector<const Field*> tables;
    for (const Field& field : TypeOf<StaticDataPool>().Table()->fields)
        if (field.kind->target && field.kind->target->Is(TypeOf<StaticPool>())) tables.push_back(&field);
    return tables;
}

}

StaticDataPool::StaticDataPool() { instance = this; }

void StaticDataPool::InitFirtTable() {
    staticLoginTalkPool = New<StaticLoginTalkPool>();
    Load(staticLoginTalkPool, "LoginTalk");
}

void StaticDataPool::LoadLanguage() {
    staticStringPool = New<StaticStringPool>();
    Load(staticStringPool, "Strings");
}

void StaticDataPool::LoadLanguageList() {
    staticLanguagePool = New<StaticLanguagePool>();
    Fill(staticLanguagePool, ResourceManager::instance->StartLoadResource("Config/Language"));
    ResourceManager::instance->SetLanguageVersion();
}

void StaticDataPool::Load(Ref<StaticPool> table, std::string file) {
    Ref<ResourceManager> resources = ResourceManager::instance;
    std::string folder = "Language" + NameOf(GameMain::instance->nowLanguage) + "/Config/";
    Ref<TextAsset> text = Cast<TextAsset>(resources->StartLoadResource(folder + file));
    if (!text) text = Cast<TextAsset>(resources->StartLoadResource("Config/" + file));
    Fill(table, text);
}

void StaticDataPool::CreateData(Ref<List<std::string>> dataUrl, RefList<Object> dataPool) {
    if (hadLoad) return;
    pbzList = New<List<std::string>>();
    // The texts and the languages are there already.
    for (const Field* field : TableFields())
        if (!field->kind->read(field->In(*this)))
            field->kind->write(field->In(*this), field->kind->target->Table()->make());
    for (const File& file : files) {
        dataUrl->Add(file.name);
        dataPool->Add(file.table(*this));
    }
    hadLoad = true;
}

void StaticDataPool::LoadedAsset(Ref<Asset> asset, Value loadPool) {
    if (!loadPool) return;
    if (loadPool.As<List<std::string>>() == pbzList) {
        Ref<TextAsset> words = Cast<TextAsset>(asset);
        if (!words) return;
        for (const std::string& word : Text::Split(words->text, "、"))
            if (!word.empty() && word != " " && word != "  ") AddPbz(word);
        return;
    }
    for (const Field* field : TableFields())
        if (field->kind->read(field->In(*this)) == loadPool) Fill(loadPool.As<StaticPool>(), asset);
}

void StaticDataPool::Fill(Ref<StaticPool> table, Ref<Asset> asset) {
    Ref<TextAsset> text = Cast<TextAsset>(asset);
    if (!text) return;
    StaticPool::nowFile = text->name;
    table->AddData(LoadData(text));
}

Ref<List<std::string>> StaticDataPool::LoadData(Ref<TextAsset> textAsset) {
    std::vector<std::string_view> views = Text::SplitViews(textAsset->text, "\r\n");
    Ref<List<std::string>> lines = NewList();
    lines->Reserve(static_cast<int>(views.size()));
    for (std::string_view line : views) lines->Add(std::string(line));
    return lines;
}

void StaticDataPool::AddPbz(std::string word) { pbzList->Add(word); }
