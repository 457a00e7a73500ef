#include "client/config/StaticAchievementPool.h"
#include "client/config/StaticBossBattlePool.h"
#include "client/config/StaticChongZhiPool.h"
#include "client/config/StaticChuFaLiBaoPool.h"
#include "client/config/StaticDataPool.h"
#include "client/config/StaticEnemyConfigVo.h"
#include "client/config/StaticEnemyPool.h"
#include "client/config/StaticEquipPool.h"
#include "client/config/StaticEquipTaoZhuangPool.h"
#include "client/config/StaticGameLevelPool.h"
#include "client/config/StaticGuanKaPool.h"
#include "client/config/StaticHeroJuQingJiBanPool.h"
#include "client/config/StaticHeroPool.h"
#include "client/config/StaticItemPool.h"
#include "client/config/StaticJueXingPool.h"
#include "client/config/StaticLaXiangCostPool.h"
#include "client/config/StaticLaXiangPool.h"
#include "client/config/StaticLoginTalkPool.h"
#include "client/config/StaticMusicPool.h"
#include "client/config/StaticOpenSystemPool.h"
#include "client/config/StaticPiFuPool.h"
#include "client/config/StaticShenQiPool.h"
#include "client/config/StaticShenQiTaskPool.h"
#include "client/config/StaticShopPool.h"
#include "client/config/StaticSkillCostPool.h"
#include "client/config/StaticSkillPool.h"
#include "client/config/StaticStringPool.h"
#include "client/config/StaticSystemOpenPool.h"
#include "client/config/StaticTianFuLevelUpPool.h"
#include "client/config/StaticTianFuPool.h"
#include "client/config/StaticTitlePool.h"
#include "client/config/StaticXinYuanHeroPool.h"
#include "client/config/StaticZhuZhanPool.h"
#include "client/config/StaticZhuanShenPool.h"
#include "client/config/StaticZhuanSheng6Pool.h"
#include "engine/assets/Asset.h"
#include "engine/assets/Resources.h"
#include "engine/audio/AudioClip.h"
#include "engine/storage/Files.h"
#include "tests/client/model/ModelTest.h"

#include <regex>
#include <set>

/// The tables that ship with the game.
class Content : public ModelTest {
protected:
    /// As the loading screen does it: a language's own file, else the common one.
    void LoadTables(const std::string& language) {
        tables = New<StaticDataPool>();
        Ref<List<std::string>> files = NewList();
        RefList<Object> pools = NewList();
        tables->CreateData(files, pools);
        for (int i = 0; i < files->Count(); ++i) {
            Ref<Asset> file = TextOf(language, files->At(i));
            ASSERT_TRUE(file) << files->At(i);
            tables->LoadedAsset(file, Value(pools->At(i)));
        }
        texts = New<StaticStringPool>();
        texts->AddData(tables->LoadData(TextOf(language, "/Strings")));
    }
    static Ref<TextAsset> TextOf(const std::string& language, const std::string& file) {
        Ref<Asset> own = language.empty() ? nullptr : Resources::Load("Language" + language + "/Config" + file);
        return Cast<TextAsset>(own ? own : Resources::Load("Config" + file));
    }

    static std::vector<std::string> SourceFiles() {
        std::vector<std::string> files = Files::List(CLIENT_SOURCES, Files::Depth::WholeTree);
        EXPECT_FALSE(files.empty()) << "no sources in " CLIENT_SOURCES;
        return files;
    }

    bool HasHero(int id) { return static_cast<bool>(tables->staticHeroPool->GetStaticDataVo(id)); }
    bool HasSkill(int id) { return static_cast<bool>(tables->staticSkillPool->GetStaticDataVo(id)); }
    bool HasTask(int id) { return static_cast<bool>(tables->staticShenQiTaskPool->GetStaticDataVo(id)); }

    Ref<StaticStringPool> texts;
};

TEST_F(Content, EveryTableReadsInEveryLanguage) {
    std::map<std::string, int> marks;  // in the texts, by key: a translation must have as many
    for (const char* language : {"", "English", "TraditionalChinese"}) {
        LoadTables(language);
        EXPECT_EQ(problems, std::vector<std::string>()) << language;
        for (const auto& text : *texts->datapool->value) {
            const std::string& key = text->id;
            int count = static_cast<int>(std::count(text->str.begin(), text->str.end(), '^'));
            EXPECT_EQ(marks.emplace(key, count).first->second, count) << language << " " << key;
            EXPECT_FALSE(text->str.empty()) << language << " " << key;
        }
        EXPECT_EQ(static_cast<int>(marks.size()), texts->datapool->Count()) << language;
    }
}

TEST_F(Content, EveryTextThatTheCodeAsksForIsThere) {
    LoadTables("");
    std::regex asked("Tr\\(\"([A-Za-z0-9_]+)\"[,)]");
    for (const std::string& file : SourceFiles()) {
        std::string source = *Files::Read(CLIENT_SOURCES "/" + file);
        for (std::sregex_iterator found(source.begin(), source.end(), asked), end; found != end; ++found)
            EXPECT_TRUE(texts->datapool->Has((*found)[1])) << file << " " << (*found)[1];
    }
}

TEST_F(Content, EverySoundThatTheGameAsksForIsThere) {
    LoadTables("");
    auto isThere = [](const std::string& name) {
        return static_cast<bool>(Cast<AudioClip>(Resources::Load("music/" + name)));
    };
    std::map<std::string, std::set<std::string>> effects;
    for (const char* scene : {"ConfigStartScene", "ConfigMainScene"}) {
        Ref<TextAsset> list = Cast<TextAsset>(Resources::Load(std::string("music/") + scene));
        ASSERT_TRUE(list) << scene;
        std::vector<std::string> names = Text::Split(list->text, "\r\n");
        effects[scene].insert(names.begin() + 1, names.end());
        for (const std::string& name : effects[scene]) EXPECT_TRUE(isThere(name)) << name;
    }
    // By name, by folder and name, and names that are kept for later.
    std::regex asked("(PlayYinXiao\\(|PlayYinYue\\(|audioName = )\"([^\"]+)\"(?:, \"([^\"]+)\")?");
    int found = 0;
    for (const std::string& file : SourceFiles()) {
        std::string source = *Files::Read(CLIENT_SOURCES "/" + file);
        for (std::sregex_iterator call(source.begin(), source.end(), asked), end; call != end; ++call, ++found) {
            std::string name = (*call)[2].str() + (*call)[3].str();
            bool byPath = (*call)[1] == "PlayYinYue(" || (*call)[3].matched;
            EXPECT_TRUE(byPath ? isThere(name) : effects["ConfigMainScene"].contains(name)) << file << " " << name;
        }
    }
    EXPECT_GT(found, 3);
    for (const auto& hero : *tables->staticLoginTalkPool->datapool)
        for (const std::string& voice : *hero->audios)
            EXPECT_TRUE(effects["ConfigStartScene"].contains(voice)) << voice;
    for (const auto& track : *tables->staticMusicPool->datapool) EXPECT_TRUE(isThere(track->path)) << track->name;
    for (const auto& skill : *tables->staticSkillPool->datapool)
        for (const std::string& name : {skill->yinxiao1, skill->yinxiao2, skill->yinxiao3})
            EXPECT_TRUE(name.empty() || isThere("jinengyinxiao/" + name)) << skill->templateId << " " << name;
}

TEST_F(Content, RewardsNameThingsThatExist) {
    LoadTables("");
    std::regex reward("(^|[#,])([568])\\|([0-9]{7,8})\\|[0-9]+");
    int rewards = 0;
    std::string folder = Resources::Folder() + "/Config/";
    for (const std::string& file : Files::List(folder, Files::Depth::OneFolder)) {
        std::string text = *Files::Read(folder + file);
        for (std::sregex_iterator found(text.begin(), text.end(), reward), end; found != end; ++found, ++rewards) {
            int kind = Number::ParseInt((*found)[2].str()), id = Number::ParseInt((*found)[3].str());
            EXPECT_TRUE(kind == 5   ? static_cast<bool>(tables->staticItemPool->GetStaticDataVo(id))
                        : kind == 6 ? static_cast<bool>(tables->staticEquipPool->GetStaticDataVo(id))
                                    : HasHero(id))
                << file << " " << found->str();
        }
    }
    EXPECT_GT(rewards, 500);
    for (const auto& goods : *tables->staticShopPool->datapool) {
        if (goods->itemType == 5) {
            EXPECT_TRUE(tables->staticItemPool->GetStaticDataVo(goods->itemId)) << goods->recordId;
        }
        if (goods->itemType == 6) {
            EXPECT_TRUE(tables->staticEquipPool->GetStaticDataVo(goods->itemId)) << goods->recordId;
        }
        if (goods->itemType == 8) {
            EXPECT_TRUE(HasHero(goods->itemId)) << goods->recordId;
        }
    }
    for (const auto& pack : *tables->staticChuFaLiBaoPool->datapool)
        EXPECT_TRUE(tables->staticChongZhiPool->GetStaticDataVo(pack->chongzhiId)) << pack->id;
}

TEST_F(Content, HeroesHaveWhatBelongsToThem) {
    LoadTables("");
    for (const auto& hero : *tables->staticHeroPool->datapool) {
        for (int skill : *hero->skills) EXPECT_TRUE(HasSkill(skill)) << hero->templeteId << " " << skill;
        if (hero->tjg == 0) continue;
        EXPECT_EQ(hero->skills->Count(), hero->color > 2 ? 5 : 1) << hero->templeteId;
        EXPECT_FALSE(hero->juqing.empty()) << hero->templeteId;
        for (int bond = 1; bond <= 4; ++bond)
            EXPECT_TRUE(tables->staticHeroJuQingJiBanPool->GetStaticDataVo(hero->templeteId, bond)) << hero->templeteId;
    }
    for (const auto& skill : *tables->staticSkillPool->datapool)
        EXPECT_EQ(tables->staticSkillCostPool->GetStaticDataVo(skill->costId, 2)->id, skill->costId)
            << skill->templateId;
    for (const auto& skin : *tables->staticPiFuPool->datapool) {
        EXPECT_TRUE(HasHero(skin->heroId)) << skin->pifuId;
        EXPECT_TRUE(tables->staticItemPool->GetStaticDataVo(skin->templateId)) << skin->templateId;
    }
    for (const auto& awakening : *tables->staticJueXingPool->datapool) {
        EXPECT_TRUE(HasHero(awakening->heroId) && HasSkill(awakening->skillId) && HasTask(awakening->taskId));
        EXPECT_TRUE(tables->staticPiFuPool->GetStaticDataVo(awakening->skinId, awakening->heroId)) << awakening->heroId;
    }
    for (const auto& relic : *tables->staticShenQiPool->datapool) {
        EXPECT_TRUE(HasSkill(relic->skillId)) << relic->templateId;
        for (int task : *relic->task) EXPECT_TRUE(HasTask(task)) << relic->templateId << " " << task;
    }
    for (const auto& mastery : *tables->staticZhuanSheng6Pool->datapool)
        for (int task : *mastery->taskIds) EXPECT_TRUE(HasTask(task)) << mastery->heroTempelateId;
    for (const auto& rebirth : *tables->staticZhuanShenPool->datapool)
        for (int task : *rebirth->taskIds) EXPECT_TRUE(HasTask(task)) << rebirth->id;
    for (const auto& assist : *tables->staticZhuZhanPool->datapool) {
        EXPECT_TRUE(HasTask(assist->taskid1) && HasTask(assist->taskid2) && HasTask(assist->taskid3));
        EXPECT_EQ(assist->zhuanshuID->Count(), 4) << assist->templateId;
        for (int friendly : *assist->zhuanshuID) EXPECT_TRUE(HasHero(friendly)) << assist->templateId;
    }
    for (const auto& figure : *tables->staticLaXiangPool->datapool) {
        EXPECT_TRUE(HasHero(figure->templateId) && tables->staticItemPool->GetStaticDataVo(figure->itemId));
        EXPECT_TRUE(tables->staticLaXiangCostPool->GetStaticDataVo(figure->levelUpId, 1)) << figure->templateId;
    }
    for (const auto& wish : *tables->staticXinYuanHeroPool->datapool)
        EXPECT_TRUE(HasHero(wish->heroId0) && HasHero(wish->heroId1) && HasHero(wish->heroId2)) << wish->id;
    for (const auto& talent : *tables->staticTianFuPool->datapool) {
        if (talent->openSkillId != 0) {
            EXPECT_TRUE(HasSkill(talent->openSkillId)) << talent->id;
        }
        for (int before : *talent->qianzId)
            EXPECT_TRUE(tables->staticTianFuPool->GetStaticDataVo(before)) << talent->id;
        EXPECT_TRUE(tables->staticTianFuLevelUpPool->GetStaticDataVo(talent->levelUpId, 0)) << talent->id;
    }
    for (const auto& gear : *tables->staticEquipPool->datapool)
        if (gear->taozhuangId != 0) {
            EXPECT_TRUE(tables->staticEquipTaoZhuangPool->GetStaticDataVo(gear->taozhuangId)) << gear->id;
        }
    for (const auto& step : *tables->staticAchievementPool->datapool)
        if (step->titleId != 0) {
            EXPECT_TRUE(tables->staticTitlePool->GetStaticDataVo(step->titleId)) << step->id;
        }
}

TEST_F(Content, TheStagesCanBePlayed) {
    LoadTables("");
    auto& stages = tables->staticGameLevelPool->datapool;
    for (int stage = 1; stage <= 1700; ++stage) {
        ASSERT_TRUE(stages->Has(stage)) << stage;
        std::string encounters;
        for (const auto& row : *stages->Get(stage)) {
            if (row->zhuanshen == 0) encounters += std::to_string(row->danci);
            EXPECT_EQ(Text::Split(row->name, "-").size(), 3u) << row->name;
            int enemies = 0;
            for (const auto& enemy : *row->enemys) {
                if (!enemy) continue;
                EXPECT_TRUE(HasHero(enemy->enemyHeroId)) << stage;
                ++enemies;
            }
            EXPECT_GT(enemies, 0) << stage;
        }
        EXPECT_EQ(encounters, "1234") << stage;
    }
    for (const auto& gate : *tables->staticSystemOpenPool->datapool)
        if (gate->zhuansheng == 0) {
            EXPECT_TRUE(stages->Has(gate->openLevel)) << gate->desc;
        }
    for (const auto& enemy : *tables->staticEnemyPool->datapool) EXPECT_TRUE(HasHero(enemy->heroId)) << enemy->enemyId;

    // Whom the panels of the bosses ask for.
    for (auto [table, hero] : {std::pair(tables->staticBossBattlePool, 81000042),
                               {tables->staticBossHuoDongPool, 81000052},
                               {tables->staticBossHuoDongPool, 81000055},
                               {tables->staticBossHuoDongPool, 81000056}})
        EXPECT_TRUE(table->GetStaticDataVo(hero, 1) && HasHero(hero)) << hero;

    auto speakers = [&](const Ref<StaticGuanKaJuQingVo>& story) {
        for (const std::string& line : *story->dialog) {
            auto parts = Text::Split(line, "|");
            ASSERT_EQ(parts.size(), 2u) << line;
            EXPECT_TRUE(HasHero(Number::ParseInt(parts[0]))) << line;
        }
    };
    for (const auto& story : *tables->staticGuanKaPool->datapool) speakers(story);
    for (const auto& story : *tables->staticOpenSystemPool->datapool) speakers(story);
}
