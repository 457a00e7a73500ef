/*
 * Follows the loading screen from its opening to the entry into the main scene, with a local
 * server in place of the download address. The bar runs to 100 while the downloaded lists and the
 * tables are read, and a login that is due is then sent. The scene itself waits for the event that
 * ends the start packets; a retry button appears when it does not come. Open must run first in a
 * test, since it puts the panel on the screen.
 */
#include "client/config/StaticDataPool.h"
#include "client/core/LoadingPanel.h"
#include "client/net/Opcodes.h"

#include "client/config/StaticServerListPool.h"
#include "client/core/LoadManager.h"
#include "client/core/TimeLine.h"
#include "client/core/update/UrlTool.h"
#include "client/model/DataPool.h"
#include "client/model/UIDataModel.h"
#include "client/prelude.h"
#include "client/ui/controls/RateBar.h"
#include "engine/assets/Resources.h"
#include "engine/assets/Scenes.h"
#include "sandbox/LocalServer.h"
#include "tests/client/ClientTest.h"

namespace {
class LoadingPanelTest : public ClientTest {
public:
    LoadingPanelTest() {
        game->serverVo = Data().staticServerListVo = New<StaticServerListVo>();
        server->onRequest = [this](ServerRequest request) {
            // The body comes with status 500 and is read all the same. A path without an entry
            // gets an empty body.
            return ServerAnswer{.status = 500, .body = files[request.path]};
        };
        UrlTool::cdnUrl = "http://" + server->Host() + "/";
    }
    Ref<LoadingPanel> Open() {
        // The main scene is not entered directly: a scene with the loading panel comes first, and
        // the panel is there after two frames.
        LoadManager::LoadSceen("MainScene");
        Frames(2);
        return Frame::SceneRoot()->GetFirstBelow<LoadingPanel>();
    }

    Ref<LocalServer> server = New<LocalServer>();
    std::map<std::string, std::string> files;
};
}

TEST_F(LoadingPanelTest, HoldsTheSceneBackUntilThePlayersDataIsThere) {
    // The words are parted by the enumeration comma. Two in a row make an empty word, which must
    // not get into the list.
    files["/playerTest/pbz.txt"] = "坏、、词、x";
    // The length is given because the text holds a zero byte, where a plain literal would end; 35
    // leaves off the last newline. The line of xiaodui turns its feature on, while that of
    // jiayuan, with the zero byte and capitals, does not count as true.
    files["/playerTest/openSystem.txt"] = std::string("xiaodui,true\r\n\0jiayuan,TRUE\r\nother\r\n", 35);
    Data().callLogin = true;
    // Set beforehand, so that the check below proves the list turns it off.
    Data().uiData->showJiaYuan = true;
    game->forceOut = true;
    game->timeLine->AddTimeEvent([](Value) { ADD_FAILURE() << "a timer of the old scene"; }, 0.1f, {}, game->GetNode());

    Ref<LoadingPanel> loading = Open();
    ASSERT_TRUE(loading);
    int shown = 0;
    bool full = Until([&] {
        // The bar may stand still but never go back.
        EXPECT_GE(loading->rateBar->now, shown);
        shown = loading->rateBar->now;
        return shown == 100;
    });
    EXPECT_TRUE(full);
    EXPECT_FALSE(Data().callLogin);
    EXPECT_GT(game->sendPktTime, 0);
    EXPECT_TRUE(Tables().pbzList->Contains("词"));
    EXPECT_FALSE(Tables().pbzList->Contains(""));
    EXPECT_TRUE(Data().uiData->showXiaoDui);
    EXPECT_FALSE(Data().uiData->showJiaYuan);

    // The wait for the start packets lasts about twenty seconds from the full bar: after 19 the
    // button is hidden, after 21 it is there.
    Seconds(19);
    EXPECT_FALSE(loading->btnRetry->Active());
    Seconds(2);
    EXPECT_TRUE(loading->btnRetry->Active());
    EXPECT_EQ(Scenes::Current(), "PreLoadScene");
    EXPECT_TRUE(game->forceOut);

    Events().CallEvent(Opcodes::RESPONSE_STARTPACKET_END, {});
    Frames(3);
    EXPECT_EQ(Scenes::Current(), "MainScene");
    EXPECT_FALSE(loading);
    EXPECT_FALSE(game->forceOut);
}

TEST_F(LoadingPanelTest, ARelinkInItsMiddleEntersTheWorldOnlyAfterTheTables) {
    Ref<Json> accepted = Json::Parse(R"({"a":true,"roleName":"Ann"})");
    Ref<LoadingPanel> loading = Open();
    Data().CallLogin(accepted);
    // The login is accepted while tables are still missing, so nothing is sent yet. Sending begins
    // when loadIndex has reached the end of the list.
    EXPECT_EQ(game->sendPktTime, 0);
    EXPECT_TRUE(Until([&] { return game->sendPktTime > 0; }));
    EXPECT_EQ(loading->loadIndex, loading->dataUrl->Count());

    // From now on nothing else would enter it.
    Seconds(1);
    // With the tables loaded, another accepted login sends at once, which shows as a later time.
    float first = game->sendPktTime;
    Data().CallLogin(accepted);
    EXPECT_GT(game->sendPktTime, first);
}

TEST_F(LoadingPanelTest, AMissingTableIsToldAndTheGameStarts) {
    Ref<LoadingPanel> loading = Open();
    // From here on the tables are looked for in an empty place. The bar must still fill, and a
    // missing table is reported once.
    Resources::SetFolder(storage);
    EXPECT_TRUE(Until([&] { return loading->rateBar->now == 100; }));
    EXPECT_EQ(std::count(problems.begin(), problems.end(), "there is no table Config/Skill"), 1);
    Events().CallEvent(Opcodes::RESPONSE_STARTPACKET_END, {});
    // The main scene needs the real content again, so the folder is put back before the frames
    // that load it.
    Resources::SetFolder(Engine::GetOptions().content);
    Frames(3);
    EXPECT_EQ(Scenes::Current(), "MainScene");
}

TEST_F(LoadingPanelTest, TheRetryButtonLeadsBackToTheStart) {
    Ref<LoadingPanel> loading = Open();
    Ref<Node> retry = loading->btnRetry;
    EXPECT_TRUE(Until([&] { return retry->Active(); }, 120));  // no login was due, so nothing is waited for
    Click(retry);
    EXPECT_EQ(Scenes::Current(), "RestartScene");

    // The next visit starts from nothing.
    Ref<LoadingPanel> again = Open();
    // Either the list is not built yet or nothing of it has been loaded; both mean that no
    // progress was carried over.
    EXPECT_TRUE(again->dataUrl->IsEmpty() || again->loadIndex == 0);
    EXPECT_FALSE(again->blStartPacketEnd);
}
