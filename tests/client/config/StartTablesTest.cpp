/*
 * Checks the tables used around the start of the game: texts, the talk of the start screen, the
 * server list and random names. The first three tests need nothing but a filled pool. The others
 * run on the game fixture, because the extra servers depend on the platform and on stored
 * settings, and the joining of names on the language. Some lookups leave a result behind in the
 * pool or in their argument, so the order of calls matters.
 */
#include "client/config/StaticLanguagePool.h"
#include "client/config/StaticLoginTalkPool.h"
#include "client/config/StaticRandomNamePool.h"
#include "client/config/StaticServerListPool.h"
#include "client/config/StaticStringPool.h"
#include "engine/storage/KeyValueStore.h"
#include "engine/storage/Settings.h"
#include "tests/client/config/Filled.h"
#include "tests/client/model/ModelTest.h"

TEST(StartTables, TextsResolveTheirEscapes) {
    // A key that comes twice keeps its last text, and cells after the second are ignored. A
    // full-width comma is replaced only behind a backslash, so "a，b" stays as it is.
    auto texts = Filled<StaticStringPool>({"greeting,Hello", "greeting,Hi\\，you\\n\\“ok\\”,more", "plain,a，b"});
    EXPECT_EQ(texts->GetStaticDataVo("greeting"), "Hi,you\n\"ok\"");
    EXPECT_EQ(texts->GetStaticDataVo("plain"), "a，b");
    EXPECT_EQ(texts->GetStaticDataVo("missing"), "");
}

TEST(StartTables, TheTalkOfTheStartScreenTurnsAround) {
    auto talk = Filled<StaticLoginTalkPool>({"0,Ann,12,,Hello#Bye,true", "1,Bo,13,a#b,Hi,True", "2,Cy,14,,Hey,1"});
    int index = 3;
    // The index is passed by reference: the row count itself, 3, wraps to 0 and the caller's
    // variable is changed. Any step further, or a negative index, gives null, and 4 is left as it
    // was.
    EXPECT_EQ(talk->GetStaticDataVoByIndex(index), talk->datapool->At(0));
    EXPECT_EQ(index, 0);
    index = 4;
    EXPECT_FALSE(talk->GetStaticDataVoByIndex(index));
    EXPECT_EQ(index, 4);
    index = -1;
    EXPECT_FALSE(talk->GetStaticDataVoByIndex(index));

    EXPECT_EQ(talk->GetStaticDataVoById(0)->talks->Count(), 2);
    // Only a lower-case "true" mirrors the speaker; "True" and "1" do not.
    EXPECT_TRUE(talk->GetStaticDataVoById(0)->talkMirror);
    EXPECT_FALSE(talk->GetStaticDataVoById(1)->talkMirror);
    EXPECT_FALSE(talk->GetStaticDataVoById(2)->talkMirror);
}

TEST(StartTables, ServersAreListedByTheirGroupNewestFirst) {
    auto servers = Filled<StaticServerListPool>({"1,1,One,a.example,1000,2000", "1,2,Two,b.example,1001,2001,x,y,2",
                                                 "0,9,Other,c.example,1002,2002", "1,3,Three,d.example,1003,2003"});
    // The lookup returns its result through the pool's serverList, so this call must come before
    // the loop.
    servers->GetStaticDataListVo(1);
    std::string names;
    for (const auto& server : *servers->serverList) names += server->serverName + " ";
    EXPECT_EQ(names, "Three Two One ");
    EXPECT_EQ(servers->GetStaticDataVo(1, 1)->zhenying, 0);
    EXPECT_EQ(servers->GetStaticDataVo(1, 2)->zhenying, 2);
    EXPECT_FALSE(servers->GetStaticDataVo(0, 1));

    // The highest id is remembered between calls. Group 1 has 3 at first, but after group 0 raised
    // it to 9, group 1 answers 9 as well, so the order of these three checks matters. A new pool
    // starts at 1.
    EXPECT_EQ(servers->GetStaticDataMaxId(1), 3);
    EXPECT_EQ(servers->GetStaticDataMaxId(0), 9);
    EXPECT_EQ(servers->GetStaticDataMaxId(1), 9) << "it is never lowered";
    EXPECT_EQ(New<StaticServerListPool>()->GetStaticDataMaxId(1), 1);
}

/// What depends on the build, the device and the language.
class StartTablesInGame : public ModelTest {};

TEST_F(StartTablesInGame, OldZonesComeFirstForThoseWhoKnowTheWord) {
    Settings::Set("oldZoneHost6", "old.example");
    // Each call builds a new pool, so servers added for one platform do not carry over into the
    // next check. AddExServer reads the platform and the stored values when it runs, hence both
    // are set beforehand.
    auto serversOf = [&](PlatDefine platform) {
        game->platId = platform;
        Ref<StaticServerListPool> servers = New<StaticServerListPool>();
        servers->AddExServer();
        return servers;
    };
    EXPECT_EQ(serversOf(PlatDefine::Plat_IOS_Offical)->datapool->Count(), 0);
    KeyValueStore::Set("qirvemtobak", "true");
    // The first stored value opens the zones on the official iOS build alone; the other platform
    // stays empty until the second value is set as well.
    EXPECT_EQ(serversOf(PlatDefine::Plat_NONE)->datapool->Count(), 0);
    Ref<StaticServerListPool> servers = serversOf(PlatDefine::Plat_IOS_Offical);
    ASSERT_EQ(servers->datapool->Count(), 4);
    EXPECT_EQ(servers->androidServer->serverId, 6);
    EXPECT_EQ(servers->androidServer->ip, "old.example");
    EXPECT_EQ(servers->GetStaticDataVo(0, 10)->payport, 36003);
    KeyValueStore::Set("dowsenkuplix", "true");
    EXPECT_EQ(serversOf(PlatDefine::Plat_NONE)->androidServer->serverName, "zodu(IOS)");
}

TEST_F(StartTablesInGame, NamesAreJoinedAsTheLanguageDoes) {
    // The names are drawn at random, but each column has just one cell that is not empty, so the
    // outcome is fixed as long as empty cells are never drawn.
    auto names = Filled<StaticRandomNamePool>({",Fox", "Quiet,"});
    game->nowLanguage = LanguageDefine::English;
    EXPECT_EQ(names->GetName(), "Quiet_Fox");
    game->nowLanguage = LanguageDefine::TraditionalChinese;
    EXPECT_EQ(names->GetName(), "QuietFox");
    EXPECT_EQ(New<StaticRandomNamePool>()->GetName(), "");
}
