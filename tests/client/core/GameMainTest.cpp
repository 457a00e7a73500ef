/*
 * Runs the client's root object through its start, its settings files, a lost connection and the
 * ways out of the game. The first tests plant settings and then start the client themselves; the
 * later ones find it running. Files are compared as raw text in the storage folder, and questions
 * to the player are read from the list the panels keep. Frames and Seconds move the game on, so
 * what it does in its updates can be checked only after them.
 */
#include "client/core/GameMain.h"

#include "client/config/StaticGuidePool.h"
#include "client/core/LoadManager.h"
#include "client/core/TimeLine.h"
#include "client/core/Tools.h"
#include "client/core/localStorage.h"
#include "client/model/ConfigVo.h"
#include "client/model/DataPool.h"
#include "client/net/NetWebSocket.h"
#include "client/prelude.h"
#include "client/tasks/GuideManager.h"
#include "engine/assets/Scenes.h"
#include "engine/scene/Input.h"
#include "engine/storage/Files.h"
#include "engine/storage/Settings.h"
#include "tests/Thrown.h"
#include "tests/client/ClientTest.h"

// ---- a start

namespace {
// The client does not start with the fixture, so a test can set what the start reads and then call
// StartClient.
class FirstStartTest : public ClientTest {
public:
    FirstStartTest() : ClientTest(Start::Later) {}
};
}

TEST_F(FirstStartTest, ChoosesTheLanguage) {
    struct Case {
        const char *device, *list, *stored;  // what the device has and remembers
        LanguageDefine chosen;
        const char* listAfter;
    };
    // A remembered 0 is taken in the fourth row, where a list is stored too, but not in the
    // second, where the list is empty. The values 3 and none do not count, and the device decides:
    // fr leads to English and zh-Hans to traditional Chinese. An empty list is filled with 0, 1
    // and 2, and a stored one is left as it was.
    const Case cases[] = {{"zh-Hans", "", "", LanguageDefine::TraditionalChinese, "[0,1,2]"},
                          {"zh-Hant", "", "0", LanguageDefine::TraditionalChinese, "[0,1,2]"},
                          {"fr", "", "", LanguageDefine::English, "[0,1,2]"},
                          {"fr", "[0,2]", "0", LanguageDefine::SimplifiedChinese, "[0,2]"},
                          {"fr", "[0]", "3", LanguageDefine::English, "[0]"},
                          {"zh-Hans", "[0]", "none", LanguageDefine::TraditionalChinese, "[0]"}};
    StartClient();
    // One client goes through the whole table, so a case must set all three inputs or it would see
    // those of the case before.
    for (const Case& test : cases) {
        Settings::Set("systemLanguage", test.device);
        localStorage::setItem("LanguageList", test.list);
        localStorage::setItem("nowLanguage", test.stored);
        game->SetLanguage();
        EXPECT_EQ(game->nowLanguage, test.chosen) << test.device << test.list << test.stored;
        EXPECT_EQ(localStorage::getItem("LanguageList"), test.listAfter);
        // The choice is written back as a number, also where the remembered text was unusable.
        EXPECT_EQ(localStorage::getItem("nowLanguage"), std::to_string(static_cast<int>(test.chosen)));
    }
}

TEST_F(FirstStartTest, TakesTheDeploymentsValuesAndReadsTheSettings) {
    Settings::Set("platId", "2");
    Settings::Set("packageVersion", "7");
    Settings::Set("tag", "shop");
    // The files must be there before StartClient, which reads them. Lines are parted by a carriage
    // return and a newline, and their order is their only key: music first, sounds second.
    Tools::CreateFile(storage, "musicConfig", "close\r\nopen");
    Tools::CreateFile(storage, "eftConfig", "close\r\nclose");
    // There is just one line here, and the microphone, which would be the second, stays open.
    Tools::CreateFile(storage, "yuyinConfig", "close");
    StartClient();
    EXPECT_EQ(game->platId, PlatDefine::Plat_IOS_Offical);
    EXPECT_EQ(game->packageVersion, 7);
    EXPECT_EQ(game->tag, "shop");
    ConfigVo& config = *Data().configVo;
    EXPECT_EQ(config.yinyue + config.yinxiao, "closeopen");
    EXPECT_EQ(config.showeffect + config.showhp + config.showHpText, "closecloseclose");
    EXPECT_EQ(config.maikefeng, "open");
}

// ---- settings files

class GameMainTest : public ClientTest {};

TEST_F(GameMainTest, SavesEachSettingsFileInItsOrder) {
    ConfigVo& config = *Data().configVo;
    config.yinyue = "close";
    config.showHpText = "open";
    game->SaveMusicConfig();
    game->SaveEftConfig();
    game->SaveYuYinConfig();
    game->SaveBuZhenConfig("1234");
    // Lines are joined with a carriage return and a newline, while the end of the file is a
    // newline alone. The loader goes by position, so a changed order would swap the settings.
    EXPECT_EQ(Files::Read(storage + "/musicConfig"), "close\r\nopen\n");
    EXPECT_EQ(Files::Read(storage + "/eftConfig"), "open\r\nopen\r\nopen\n");
    EXPECT_EQ(Files::Read(storage + "/yuyinConfig"), "open\r\nopen\n");
    // The text of four characters is turned down and leaves no file behind; the one of five is
    // kept in the config and written.
    EXPECT_FALSE(Files::Exists(storage + "/buzhenConfig"));
    game->SaveBuZhenConfig("阵一二三四");
    EXPECT_EQ(config.buzhen, "阵一二三四");
    EXPECT_EQ(Files::Read(storage + "/buzhenConfig"), "阵一二三四\n");
}

TEST_F(GameMainTest, CountersAreTodaysByDayAndYear) {
    const std::string saved = "1709622000000";  // 2024-03-05 15:00 of the server
    struct Case {
        std::string file;
        int64_t now;
        const char* left;
    };
    // The fourth line of the file is the time of saving, with three counters before it and three
    // after. The first row is read a month later on the same day of the month and keeps its
    // counters, since the month is not compared. A day later they go back to 20 and 3. Where the
    // time fits, a missing or unreadable line gives 3 for that counter alone; without the time
    // line everything is reset.
    const Case cases[] = {{"1\r\n2\r\n0\r\n" + saved + "\r\n1\r\n2\r\n1", 1712300400000, "1 2 0 1 2 1"},  // 2024-04-05
                          {"1\r\n2\r\n0\r\n" + saved + "\r\n1\r\n2\r\n1", 1709708400000, "20 3 3 3 3 3"},
                          {"1\r\n2\r\n0\r\n" + saved + "\r\n1\r\n2", 1709622000000, "1 2 0 1 2 3"},
                          {"1\r\nx\r\n0\r\n" + saved, 1709622000000, "1 3 0 3 3 3"},
                          {"1\r\n2", 1709622000000, "20 3 3 3 3 3"}};
    DataPool& pool = *DataPool::instance;
    ConfigVo& config = *pool.configVo;
    // The role's id is the beginning of the file name, so that roles on one device keep separate
    // counters.
    pool.roleId = 12;
    for (const Case& test : cases) {
        Tools::CreateFile(storage, "12timesConfig", test.file);
        pool.SetServerTime(test.now);
        game->LoadTimesConfig();
        std::string left;
        for (int count : {config.shuaxinTimes, config.chouquGoldTimes, config.chouquRmbTimes, config.chouquGoldOneTimes,
                          config.chouquRmbOneTimes, config.lingdiGouMaiTimes})
            left += (left.empty() ? "" : " ") + std::to_string(count);
        EXPECT_EQ(left, test.left);
    }
    // Saving writes the server's time as the fourth line, the one that loading compares.
    game->SaveTimesConfig();
    EXPECT_EQ(Tools::LoadFile(storage, "12timesConfig")->At(3), "1709622000000");
}

// ---- the connection

TEST_F(GameMainTest, AsksToRelinkUnlessThePlayerWasPutOut) {
    struct Case {
        bool kickedOff, linkAgain, guided;  // when the connection drops
        int asked;
        bool linkAgainAfter, okRelinks;
    };
    // With ifLinkAgain off one drop passes without a question, and the flag is on again
    // afterwards. A player who was put out is not asked, and the flag stays off. During a guide
    // the question comes, but agreeing to it quits the game instead of linking again.
    for (const Case& test : {Case{false, true, false, 1, true, true},
                             {false, false, false, 0, true, false},
                             {true, false, false, 0, false, false},
                             {false, true, true, 1, true, false}}) {
        panels->asked.clear();
        Data().tixiaxian = test.kickedOff;
        game->ifLinkAgain = test.linkAgain;
        GuideManager::Instance()->nowGuideVo = test.guided ? New<StaticGuideVo>() : nullptr;
        // This is read below as the sign of quitting, so it must not carry over from another case.
        game->forceOut = false;
        game->UpdateNet(true, "logicserver");
        Frames(2);
        ASSERT_EQ(panels->asked.size(), static_cast<size_t>(test.asked));
        EXPECT_EQ(game->ifLinkAgain, test.linkAgainAfter);
        if (!test.asked) continue;
        panels->asked[0].ok();
        EXPECT_EQ(game->forceOut, !test.okRelinks);  // only quitting forces the player out
    }
}

TEST_F(GameMainTest, ASceneWithoutPanelsLeavesTheQuestionToTheNext) {
    // Without a manager the question cannot be shown. It has to wait until one is back, and is
    // then asked once, although UpdateNet is not called again.
    Ref<UIManager> manager = std::exchange(UIManager::instance, nullptr);
    game->UpdateNet(true, "logicserver");
    Frames(2);
    UIManager::instance = manager;
    Frames(2);
    EXPECT_EQ(panels->asked.size(), 1u);
}

TEST_F(GameMainTest, DropsASilentConnectionOnOnePlatformOnly) {
    struct Case {
        PlatDefine platform;
        float sent, received;  // seconds ago; 0 for never
        bool dropped;
    };
    // Moves the clock far enough from zero that six seconds ago is still a positive time, because
    // a receive time of 0 means never.
    Seconds(20);
    // The connection is dropped when the last sending is long enough ago, with the limit between
    // 4.5 and 5.2 seconds, and nothing was received since. An answer 5.1 seconds ago came after
    // the packet sent 5.2 seconds ago, so that connection lives. One that never received anything
    // is kept too.
    for (const Case& test : {Case{PlatDefine::Plat_IOS_Offical, 5.2f, 6, true},
                             {PlatDefine::Plat_IOS_Offical, 4.5f, 6, false},
                             {PlatDefine::Plat_IOS_Offical, 5.2f, 5.1f, false},
                             {PlatDefine::Plat_IOS_Offical, 5.2f, 0, false},
                             {PlatDefine::Plat_Test, 5.2f, 6, false}}) {
        game->platId = test.platform;
        // Set anew because the first case drops it.
        game->net->connected = true;
        game->sendPktTime = Clock::Time() - test.sent;
        game->receivePktTime = test.received == 0 ? 0 : Clock::Time() - test.received;
        game->CheckReconnect();
        EXPECT_EQ(game->net->connected, !test.dropped);
    }
}

// ---- leaving

TEST_F(GameMainTest, QuittingLeadsToTheRestartSceneWithTheSameRoot) {
    Thrown::Allow("empty reference to StaticLanguagePool");  // this fixture loads no tables
    Ref<DataPool> pool = game->dataPool;
    pool->SetServerTime(1700000000000);
    game->inReview = true;  // the start screen then asks no server
    // The timer hangs on the root's node, which survives the change of scene, so the end of its
    // owner is not what silences it.
    game->timeLine->AddTimeEvent([](Value) { ADD_FAILURE() << "a timer of the old scene"; }, 0.1f, {}, game->GetNode());
    game->Quit({});
    EXPECT_EQ(GameMain::CurLoadLevelName, "RestartScene");
    EXPECT_EQ(Scenes::Current(), "RestartScene");
    Frames(20);
    EXPECT_TRUE(game);
    EXPECT_EQ(GameMain::instance, game);
    EXPECT_EQ(DataPool::instance, pool);
    EXPECT_FALSE(game->firstInit);
    EXPECT_TRUE(game->forceOut);
    // The server's time is in milliseconds and runs on during the frames, so only the ten digits
    // of the seconds are compared.
    EXPECT_EQ(localStorage::getItem("logoutTime").substr(0, 10), "1700000000");
}

TEST_F(GameMainTest, ThereIsOneRootHoweverOftenTheStartSceneComes) {
    Ref<DataPool> pool = DataPool::instance;
    Ref<NetWebSocket> net = game->net;
    game->inReview = true;
    net->connected = true;
    net->heatTime = static_cast<float>(Clock::Time());  // there is no socket to take a heartbeat
    // The start scene brings a root of its own. The newcomer has to give way to the running one,
    // which keeps its data, its event bus and its open connection; a single child under the
    // lasting root shows that no second one stayed.
    Scenes::Load("StartScene");
    Frames(5);
    EXPECT_EQ(GameMain::instance, game);
    EXPECT_EQ(DataPool::instance, pool);
    EXPECT_EQ(EventCenter::instance, game->evt);
    EXPECT_TRUE(net->connected);
    EXPECT_EQ(Frame::LastingRoot()->ChildCount(), 1);
}

TEST_F(GameMainTest, TheBackKeyLeavesTheGameWhenNothingIsOpen) {
    Input::PressKey(Input::Key::Back);
    // The key is noticed in the next update, not at the press.
    Frames();
    EXPECT_TRUE(Engine::Quitting());
}
