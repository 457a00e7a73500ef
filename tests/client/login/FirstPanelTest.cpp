/*
 * Plays through the start of the game as a player would, from the first login to entering the game
 * server, and with update servers that answer oddly or not at all. Tests prepare saved records,
 * settings and a small local web server before the start scene loads, then press buttons and read
 * what is on the screen. Answers take time, so most steps wait for a panel or a value to appear.
 * What finally counts is often the account name that reached the game server.
 */
#include "client/config/StaticServerListPool.h"
#include "client/core/localStorage.h"
#include "client/core/update/UrlTool.h"
#include "client/login/FangChenMiHelper.h"
#include "client/login/FirstPanel.h"
#include "client/model/DataPool.h"
#include "client/prelude.h"
#include "client/ui/PanelId.h"
#include "engine/assets/Scenes.h"
#include "engine/net/TcpClient.h"
#include "engine/net/TcpListener.h"
#include "engine/storage/Settings.h"
#include "harness/ScriptDriver.h"
#include "tests/client/login/StartTest.h"

namespace {
class FirstPanelTest : public StartTest {
public:
    /// The account with which the client enters the game server.
    std::string Entered() {
        std::string account;
        // Asks again until a name has been sent. If the time runs out, the empty text is returned
        // and the caller's comparison fails.
        Until([&] { return !(account = Sent({"userName"})).empty(); });
        return account;
    }
    void LogOut() {
        game->LogOut({});
        // A failed ASSERT leaves this helper but not the test that called it.
        ASSERT_TRUE(SoonSees("SystemGongGaoPanel"));
        Panels().Destroy(PANEL_ID::SystemGongGaoPanel);
        Seconds(1);
    }
};
}

TEST_F(FirstPanelTest, FromTheFirstStartToTheStartButtonAfterALogout) {
    // The account has the & in its escaped form %26, while the player types a plain &.
    MakeAccount("ann", "secret%261");
    StartGame();
    EXPECT_FALSE(Sees("btnStart"));
    Press("FirstPanel/txt");
    Press("NewLoginPanel/btnLogin");
    Type("LoginPanel/roleName", "ann");
    Type("LoginPanel/passWord", "wrong&1");
    Press("LoginPanel/BtnLogin");
    EXPECT_TRUE(SoonReads("The name or the password is wrong."));
    Type("LoginPanel/passWord", "secret&1");
    Press("LoginPanel/BtnLogin");
    ASSERT_TRUE(SoonSees("LoginPanel2"));
    EXPECT_TRUE(SoonReads(game->serverVo->serverName));
    Press("LoginPanel2/BtnLogin");
    EXPECT_EQ(Entered(), "ann");
    // The record names the account and contains nothing of the password.
    EXPECT_EQ(Record(), "ann||2|\r\n\r\n1\r\n0\r\n0\n");

    LogOut();
    EXPECT_FALSE(Sees("FirstPanel/txt"));
    EXPECT_FALSE(Sees("objTobrisk"));
    Ref<FirstPanel> start = Frame::SceneRoot()->GetFirstBelow<FirstPanel>();
    start->BtnClick(start->btnStart);
    // Two clicks follow each other with no frame between them. The login must go through to
    // LoginPanel2, and the second click must not open NewLoginPanel.
    start->BtnClick(start->btnSwitch);  // before the answer
    ASSERT_TRUE(SoonSees("LoginPanel2"));
    EXPECT_FALSE(Sees("NewLoginPanel"));
    Press("LoginPanel2/BtnLogin");
    EXPECT_EQ(Entered(), "ann");
    // No logged problem may give away what was typed as the password.
    for (const std::string& problem : problems) EXPECT_EQ(problem.find("secret"), std::string::npos) << problem;
}

TEST_F(FirstPanelTest, TheAgreementComesFirst) {
    // A saved name is enough to bring up the start button.
    WriteRecord("ann||1|\r\n");
    StartGame();
    // The box is ticked at first, so this press withdraws the consent and the next one gives it
    // back.
    Press("FirstPanel/checkAgreement");
    Press("FirstPanel/btnStart");
    EXPECT_TRUE(Reads("Please agree to the terms of use"));
    Press("FirstPanel/checkAgreement");
    Press("FirstPanel/btnStart");
    EXPECT_EQ(Entered(), "ann");  // no password is known: the game server decides
}

TEST_F(FirstPanelTest, TheUpdateServerSaysWhatCounts) {
    struct Page {
        const char *name, *text;
    };
    // The texts contain padding, an empty line and both kinds of line ends, which the client has
    // to cope with. In the first, the second line carries the two switches: true for inReview and
    // false for if18.
    constexpr Page pages[] = {
        {"inReview0.txt", "any\r\ntrue,false"},
        {"packageVersion.txt", " 7\r\n"},
        {"/ServerListInReview/", "header line\r\n0,1,One,h1,1,0\n\n0,2,Two,h2,2,0\r\n0,3,Three,h3,3,0\r\n"}};
    Ref<LocalServer> web = New<LocalServer>();
    web->onRequest = [&](ServerRequest request) {
        // Part of the path is enough for a match, and anything else gets a 404.
        for (const Page& page : pages)
            if (request.path.find(page.name) != std::string::npos) return ServerAnswer{.body = page.text};
        return ServerAnswer{.status = 404};
    };
    Settings::Set("cdnUrl", "http://" + web->Host() + "/");
    localStorage::setItem("lastVersion", "5");
    localStorage::setItem("streamVersion", "old");
    StartGame();
    EXPECT_TRUE(game->inReview);
    EXPECT_FALSE(game->if18);
    EXPECT_FALSE(FangChenMiHelper::instance->realNameEnable);
    EXPECT_TRUE(IsOpen(PANEL_ID::CheckUpdatePanel));  // a newer package is there
    // The stored 5 has become 1 and the old streamVersion is emptied.
    EXPECT_EQ(localStorage::getItem("lastVersion") + "/" + localStorage::getItem("streamVersion"), "1/");
    // The last server in the list is the one chosen.
    EXPECT_EQ(game->serverVo->serverName, "Three");
    EXPECT_EQ(Data().logicIp, "h3");
}

/// A Wi-Fi that wants a sign-in answers every request with its own page.
TEST_F(FirstPanelTest, BehindASignInPageTheGameAsksAgain) {
    bool signedIn = false;
    Ref<LocalServer> web = New<LocalServer>();
    web->onRequest = [&](ServerRequest request) {
        // The third line has six fields, as a line of the server list does, and would pass for a
        // server called Welcome if the page were not recognised.
        if (!signedIn) return ServerAnswer{.body = "\r\n<!DOCTYPE html 1.0>\r\n<p>1,2,Welcome,3,4,5\r\n</html>"};
        if (request.path != "/ServerTime") return ServerAnswer{.status = 404};
        return ServerAnswer{.body = R"({"code":"GetServerTime","serverTime":1700000000000})"};
    };
    Settings::Set("testLoginServer", "http://" + web->Host());
    Settings::Set("cdnUrl", "http://" + web->Host() + "/");
    Scenes::Load("StartScene");
    ASSERT_TRUE(SoonSees("SystemGongGaoPanel"));
    Seconds(3);
    EXPECT_FALSE(Reads("Welcome"));
    EXPECT_FALSE(IsOpen(PANEL_ID::ServerStatePanel));
    EXPECT_TRUE(GameMain::instance->serverVo) << "the list that came with the game";
    // The page must not be taken for a time either.
    EXPECT_EQ(Data().serverTime, 0);
    signedIn = true;
    // Nothing is pressed or reloaded here: the game has to repeat its request by itself.
    EXPECT_TRUE(Until([&] { return Data().serverTime == 1700000000000; }));
}

TEST_F(FirstPanelTest, WithoutAnyServerTheGameSaysSo) {
    WriteRecord("ann||1|\r\n");
    Ref<LocalServer> web = New<LocalServer>();
    web->onRequest = [&](ServerRequest request) {
        bool review = request.path.find("inReview") != std::string::npos;
        // The list has a header and no servers, which is a valid answer, unlike a failed request.
        return ServerAnswer{.body = review ? "any\r\ntrue,true" : "header line\r\n"};
    };
    Settings::Set("cdnUrl", "http://" + web->Host() + "/");
    Scenes::Load("StartScene");
    ASSERT_TRUE(SoonSees("SystemGongGaoPanel"));
    Panels().Destroy(PANEL_ID::SystemGongGaoPanel);
    Seconds(2);
    Press("FirstPanel/btnStart");
    EXPECT_TRUE(Reads("No server is available."));
}

TEST_F(FirstPanelTest, ANoticeThatDoesNotComeHoldsNobodyUp) {
    StartGame();
    Ref<TcpListener> mute = New<TcpListener>(0);
    // Holding the connections keeps them open, so the client waits for an answer that never comes.
    std::vector<Ref<TcpClient>> held;
    mute->onConnect = [&](Ref<TcpClient> line) { held.push_back(line); };
    // Port 1 stands for a server that cannot be reached, the listener for one that accepts and
    // stays silent.
    for (int port : {1, mute->Port()}) {
        UrlTool::cdnUrl = "http://127.0.0.1:" + std::to_string(port) + "/";
        Panels().Create(PANEL_ID::SystemGongGaoPanel);
        Frames();
        EXPECT_FALSE(Sees("btnRead"));
        // The button is hidden at first and must be there after about two seconds, even though the
        // text is still empty.
        Seconds(2.2f);
        EXPECT_EQ(ScriptDriver::Find("SystemGongGaoPanel/txtMsg")->Get<Label>()->GetText(), "");
        Press("btnRead");
        Seconds(1);
        EXPECT_FALSE(IsOpen(PANEL_ID::SystemGongGaoPanel));
    }
}
