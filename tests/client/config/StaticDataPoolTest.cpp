/*
 * Checks the pool that owns all static tables, from the load list to the lookups. CreateData fills
 * two parallel lists, files and their tables, and LoadedAsset parses a loaded text into the table
 * handed to it. Most tests feed a small text through Load, at a place of the load list, and then
 * look at the tables and at the problems logged on the way. The last test loads the game's own
 * language files instead.
 */
#include "client/config/StaticDataPool.h"

#include "client/config/StaticBossBattlePool.h"
#include "client/config/StaticBuffPool.h"
#include "client/config/StaticExpPool.h"
#include "client/config/StaticHelpPool.h"
#include "client/config/StaticLanguagePool.h"
#include "client/config/StaticLevelUpPool.h"
#include "client/config/StaticStringPool.h"
#include "client/core/forms/Tr.h"
#include "engine/assets/Asset.h"
#include "engine/script/Scripts.h"
#include "tests/client/ClientTest.h"

// Holds a fresh set of tables with the load list already created. The member initializers run
// before the constructor body, so the lists exist when CreateData fills them, and clearing the
// problems leaves only those a test causes itself.
class StaticDataPoolTest : public GameTest {
public:
    StaticDataPoolTest() {
        tables->CreateData(files, pools);
        problems.clear();
    }

    /// As if the file were loaded for the table at this place of the load list.
    void Load(int order, const std::string& text) {
        // The order counts from 1 while the lists count from 0. The asset's name is the file's
        // path without its leading slash, and it is the name that appears in logged problems.
        Ref<TextAsset> asset = New<TextAsset>();
        asset->name = files->At(order - 1).substr(1);
        asset->text = text;
        tables->LoadedAsset(asset, pools->At(order - 1));
    }

    Ref<StaticDataPool> tables = New<StaticDataPool>();
    Ref<List<std::string>> files = NewList();
    RefList<Object> pools = NewList();
};

TEST_F(StaticDataPoolTest, EachFileHasATableOfItsOwn) {
    const int count = files->Count();
    ASSERT_EQ(pools->Count(), count);
    for (int i = 0; i < count; ++i) {
        EXPECT_TRUE(pools->At(i)) << files->At(i);
        // IndexOf returns the first place of an object, so a table used twice would give a smaller
        // index at its second place.
        EXPECT_EQ(pools->IndexOf(pools->At(i)), i) << files->At(i) << " shares its table";
    }
    for (auto [order, file] :
         {std::pair(1, "/Hero"), {10, "/exp"}, {25, "/exp"}, {65, "/pbz"}, {111, "/ActiveZhanLing"}})
        EXPECT_EQ(files->At(order - 1), file) << "a new table stands behind the others";
    EXPECT_EQ(pools->At(64), tables->pbzList);
    EXPECT_EQ(tables->staticHelpPool->GetStaticDataVo(1)->Count(), 0) << "no file, but a table";

    Ref<Object> heroes = pools->At(0);
    // A second call must neither append to the lists nor replace the tables, or references already
    // taken would point to old ones.
    tables->CreateData(files, pools);
    EXPECT_EQ(files->Count(), count) << "only once in a run";
    EXPECT_EQ(tables->staticHeroPool, heroes);
}

TEST_F(StaticDataPoolTest, ATextFillsItsTableOnly) {
    std::string boss = "h\r\n3,81000042,100,1,1,1,1,1,1,1,r,r,r,a,b,c\r\n";
    Load(38, boss);
    // The event bosses have the same line format as the normal ones, so the second check makes
    // sure that the row did not land in the wrong table.
    EXPECT_TRUE(tables->staticBossHuoDongPool->GetStaticDataVo(81000042, 3));
    EXPECT_EQ(tables->staticBossBattlePool->datapool->Count(), 0);

    for (int order : {10, 25}) Load(order, "h\r\n7,100,50,x,1,2,3,4,5,6,7,8\r\n");
    EXPECT_EQ(tables->staticExpPool->GetStaticDataVo(7)->exp1, 1);
    EXPECT_EQ(tables->staticLevelUpPool->datapool->Count(), 1);

    // An asset that is not a text, or a text without a table, is ignored without a logged problem.
    tables->LoadedAsset(New<Asset>(), pools->At(0));
    tables->LoadedAsset(New<TextAsset>(), nullptr);
    EXPECT_TRUE(problems.empty());
}

TEST_F(StaticDataPoolTest, LinesEndWithBothCharactersAndShortOnesAreSkipped) {
    // Only a carriage return followed by a line feed ends a line. Row 1 hides behind a lone line
    // feed and so is part of the header, which is skipped. Blank lines and the two-character "12"
    // are dropped silently, and the stray characters inside row 2 vanish from its cells.
    Load(11, "id,name\n1,a,0,i,0,0,1\r\n\r\n\r\r\r\n12\r\n2,b\r\r,0,i\n,0,0,1\r\n3,c,0,i,0,0,2");
    EXPECT_EQ(tables->staticBuffPool->datapool->Count(), 2) << "a line feed alone ends no line";
    EXPECT_EQ(tables->staticBuffPool->GetStaticDataVo(2)->name, "b");
    EXPECT_TRUE(tables->staticBuffPool->GetStaticDataVo(2)->canDuiDie);
    EXPECT_FALSE(tables->staticBuffPool->GetStaticDataVo(3)->canDuiDie);
    EXPECT_FALSE(tables->staticBuffPool->GetStaticDataVo(1));
    EXPECT_TRUE(problems.empty());
}

TEST_F(StaticDataPoolTest, ABadLineIsLoggedAndTheRestLoads) {
    Load(11, "h\r\n1,a,0,i,0,0,1\r\n2,b,0\r\n3,c,zero,i,0,0,1\r\n4,d,0,i,0,0,1\r\n");
    EXPECT_EQ(tables->staticBuffPool->datapool->Count(), 2);
    EXPECT_TRUE(tables->staticBuffPool->GetStaticDataVo(4));
    ASSERT_EQ(problems.size(), 2u);
    EXPECT_NE(problems[0].find("Buff, line 3"), std::string::npos) << problems[0];
    EXPECT_NE(problems[1].find("Buff, line 4"), std::string::npos) << problems[1];
}

TEST_F(StaticDataPoolTest, LookupsSeeWhatScriptsChange) {
    std::string text = "h";
    for (int id = 1; id <= 40; ++id) text += "\r\n" + std::to_string(id) + ",buff,0,i,0,0,1";
    Load(11, text);
    Ref<StaticBuffPool> buffs = tables->staticBuffPool;
    EXPECT_EQ(buffs->GetStaticDataVo(30), buffs->datapool->At(29));
    // Scripts can change an id after loading, so a lookup must not trust places noted at load
    // time. Row 9 had id 10 and now has 30, and it wins over row 29 with the same id because it
    // comes first. Id 10 no longer exists.
    Scripts::Run("local rows = StaticDataPool.instance.staticBuffPool.datapool; rows[9].id = 30; rows[10].id = 99",
                 "test");
    EXPECT_EQ(buffs->GetStaticDataVo(30), buffs->datapool->At(9));
    EXPECT_EQ(buffs->GetStaticDataVo(99), buffs->datapool->At(10));
    EXPECT_FALSE(buffs->GetStaticDataVo(10));
}

TEST_F(StaticDataPoolTest, BlockedWordsAreCutAtTheirComma) {
    // Empty and blank pieces between the separators are dropped, while the space inside "three
    // four" stays.
    Load(65, "one、、 、two、  、three four");
    ASSERT_EQ(tables->pbzList->Count(), 3);
    EXPECT_EQ(tables->pbzList->At(2), "three four");
    // AddPbz does not filter as loading does, so even an empty word is added.
    tables->AddPbz("");
    EXPECT_EQ(tables->pbzList->Count(), 4);
}

class TextsOfTheGame : public ClientTest {};

TEST_F(TextsOfTheGame, ComeInThePlayersLanguageElseInTheGamesOwn) {
    Ref<StaticDataPool> tables = game->staticDataPool;
    std::map<LanguageDefine, std::string> texts;
    for (LanguageDefine language : {LanguageDefine::SimplifiedChinese, LanguageDefine::English}) {
        game->nowLanguage = language;
        Ref<StaticStringPool> before = tables->staticStringPool;
        tables->LoadLanguage();
        // Loading a language puts a new table in place of the old one, so code that keeps a
        // reference to the old table goes on reading the former language.
        EXPECT_NE(tables->staticStringPool, before);
        texts[language] = Tr("dijiupi0021");
        EXPECT_NE(texts[language], "");
    }
    EXPECT_NE(texts[LanguageDefine::SimplifiedChinese], texts[LanguageDefine::English]);
    tables->LoadLanguageList();
    EXPECT_EQ(tables->staticLanguagePool->GetStaticDataVo(1)->downloadTag, "English");
}
