/*
 * Drives the whole client against local servers, from the first scene through the account forms
 * and the loading screen into MainScene. The tests then drop the link, silence the server, damage
 * the store or log out, and check what the player sees. LogIn stops before the loading screen,
 * while Enter waits until the main scene stands; Models turns the player's data into text, so that
 * two logins can be compared. Faults come through servers->game or as packets handed in with
 * Receive. The steps of a test build on each other, because the client's state in game, Data(),
 * Tables() and Panels() carries over from one to the next.
 */
#include "client/config/StaticDataPool.h"
#include "client/config/StaticHeroPool.h"
#include "client/config/StaticServerListPool.h"
#include "client/config/StaticSystemOpenPool.h"
#include "client/core/LoadManager.h"
#include "client/core/LoadingPanel.h"
#include "client/core/localStorage.h"
#include "client/model/DataPool.h"
#include "client/model/EmailModel.h"
#include "client/model/EquipModel.h"
#include "client/model/FriendModel.h"
#include "client/model/HeroModel.h"
#include "client/model/OpenSystemModel.h"
#include "client/net/LoginManager.h"
#include "client/net/NetWebSocket.h"
#include "client/net/Opcodes.h"
#include "client/net/RolePackets.h"
#include "client/prelude.h"
#include "client/ui/PanelId.h"
#include "engine/assets/Scenes.h"
#include "engine/scene/Input.h"
#include "engine/storage/Files.h"
#include "engine/storage/Settings.h"
#include "tests/Thrown.h"
#include "tests/client/login/StartTest.h"
#include "tests/engine/storage/LogLines.h"

#include <regex>
#include <set>

namespace {
/// From the first scene through login and loading screen into the game.
class WholeLoginTest : public StartTest {
public:
    /// Ends with the loading screen still to come.
    void LogIn(const std::string& name, const std::string& password) {
        MakeAccount(name, password);
        StartGame();
        Press("FirstPanel/txt");
        Press("NewLoginPanel/btnLogin");
        Type("LoginPanel/roleName", name);
        Type("LoginPanel/passWord", password);
        Press("LoginPanel/BtnLogin");
        // A failed ASSERT returns from this method only, so Enter would still go on to its own
        // wait.
        ASSERT_TRUE(SoonSees("LoginPanel2"));
        Press("LoginPanel2/BtnLogin");
    }
    void Enter(const std::string& name, const std::string& password) {
        LogIn(name, password);
        EXPECT_TRUE(Until([] { return Scenes::Current() == "MainScene"; }, 120));
        Seconds(2);
    }
    /// What an object holds, and what the records in it hold.
    static std::string Content(const Ref<Object>& object, int depth = 2) {
        // An absent object reads differently from an empty list, which gives "[]".
        if (!object) return "none";
        std::string text;
        if (auto list = Cast<ListBase>(object)) {
            // The elements keep the depth of their list. For a model at depth 2, its list is
            // written at 1 and the list's records at 0, so their plain fields still appear, but
            // objects inside them become empty text.
            for (int i = 0; i < list->Count(); ++i) text += Part(list->ValueAt(i), depth) + ", ";
            return "[" + text + "]";
        }
        // Of a dictionary only the number of entries enters the text, so a comparison does not
        // notice changed values.
        if (auto dictionary = Cast<DictionaryBase>(object)) return std::to_string(dictionary->Count());
        // Begins with the object's real type and climbs through its bases, so inherited fields are
        // written too. The leading :: is needed because StartTest has a method called Type, which
        // hides the type of that name here.
        for (const ::Type* type = &object->GetType(); type && type->Table(); type = type->Base())
            for (const Field& field : type->Table()->fields)
                if (field.name != std::string_view("nowTime"))  // the server's clock
                    text += std::string(field.name) + "=" + Part(field.kind->read(field.In(*object)), depth) + " ";
        return text;
    }
    /// The models of the player's data by their names.
    static std::map<std::string, std::string> Models() {
        // The bottom bar notes these two tips by itself, and during a relink before the server's list is there.
        for (int outgrown : {133, 134})
            while (Data().openSystemModel->openBtns->Remove(outgrown)) {
            }
        // The two numbers are now gone from openBtns itself, not just from the text: calling
        // Models changes the data that it describes.
        std::map<std::string, std::string> models;
        // The models are found by reflection: a field of DataPool joins the comparison as soon as
        // its name ends with "Model".
        for (const Field& field : TypeOf<DataPool>().Table()->fields)
            if (std::string name = field.name; name.ends_with("Model"))
                models[name] = Content(field.kind->read(field.In(*DataPool::instance)).As<Object>());
        return models;
    }

private:
    // A value that is no object, or a null one, gives its own text. An object is described with
    // one level less, and at depth 0 it gives nothing, which also ends the recursion where records
    // point at each other.
    static std::string Part(const Value& value, int depth) {
        Ref<Object> part = value.As<Object>();
        return !part ? value.ToText() : depth ? Content(part, depth - 1) : "";
    }
};
}

/// The question whether to link again must outlive the loading screen: without a link the game is dead.
TEST_F(WholeLoginTest, ALinkThatDropsOnTheLoadingScreenCanBeMadeAgain) {
    LogIn("ann", "sesame4711");
    // Reports an error on the client's own socket, so the client takes the link for lost without
    // the server doing anything.
    auto drop = [this] { game->net->OnError(game->net->webSocket, "gone"); };
    ASSERT_TRUE(Until([] { return Scenes::Current() == "PreLoadScene"; }));
    Frames(5);
    drop();
    Frames(2);
    Press("ConfirmPanel/btnOK");
    // The data are complete while the loading screen still stands. The second drop falls into this
    // gap, and its question has to be there in MainScene, where it is answered.
    ASSERT_TRUE(Until([] { return Data().loadfinished; }));
    ASSERT_EQ(Scenes::Current(), "PreLoadScene");
    drop();
    ASSERT_TRUE(Until([] { return Scenes::Current() == "MainScene"; }));
    Frames(2);
    Press("ConfirmPanel/btnOK");
    EXPECT_TRUE(Until([this] { return game->net->Connected() && Data().loadfinished; }));
    EXPECT_EQ(problems, std::vector<std::string>());
}

TEST_F(WholeLoginTest, ARelinkAndASecondLoginBringTheSameData) {
    Enter("ann", "sesame4711");
    EXPECT_EQ(problems, std::vector<std::string>());
    Ref<DataPool> pool = DataPool::instance;
    // These counts show that the first snapshot holds data. Two empty pools would be equal as
    // well, and the comparisons below would prove nothing.
    EXPECT_EQ(pool->heroModel->cells->Count(), 5);
    EXPECT_EQ(pool->equipModel->items->Count(), 12);
    EXPECT_EQ(pool->emailModel->cells->Count(), 2);
    EXPECT_EQ(pool->friendModel->friends->Count(), 2);
    std::map<std::string, std::string> first = Models();

    servers->game->Drop();
    Seconds(1);
    // Links again directly, without the question and its button.
    game->LinkAgain({});
    Seconds(5);
    for (const auto& [name, content] : Models()) EXPECT_EQ(content, first[name]) << name;

    game->LogOut({});
    ASSERT_TRUE(SoonSees("SystemGongGaoPanel"));
    Panels().Destroy(PANEL_ID::SystemGongGaoPanel);
    Seconds(1);
    // Nothing is typed this time: after a logout the start button alone leads back into the game
    // with the same account.
    Press("FirstPanel/btnStart");
    EXPECT_TRUE(Until([] { return Scenes::Current() == "MainScene"; }, 120));
    Seconds(2);
    for (const auto& [name, content] : Models()) EXPECT_EQ(content, first[name]) << name;
}

TEST_F(WholeLoginTest, ThePlayerWaitsWhileANewLinkIsMade) {
    Enter("ann", "sesame4711");
    // Loses the link, agrees to a new one and presses Back while the client waits. The waiting
    // panel must survive the key, and the game must not quit. A failed ASSERT leaves only the
    // lambda.
    auto relink = [this] {
        servers->game->Drop();
        ASSERT_TRUE(SoonSees("ConfirmPanel"));
        Press("ConfirmPanel/btnOK");
        Input::PressKey(Input::Key::Back);
        Frames(1);
        EXPECT_TRUE(Sees("ReLinkPanel"));
        EXPECT_FALSE(Engine::Quitting());
    };
    relink();
    // Ends at whichever comes first. If the panel went before the data were complete, the wait
    // would end with loadfinished still false, and the next check would fail.
    EXPECT_TRUE(Until([] { return Data().loadfinished || !Sees("ReLinkPanel"); }));
    EXPECT_TRUE(Data().loadfinished);
    Frames(2);
    EXPECT_FALSE(Sees("ReLinkPanel"));

    // The end of a login that never comes, in a busy channel.
    Data().loadfinished = false;
    // Puts the client by hand into the middle of a relink: the data are incomplete, the waiting
    // time starts now and the panel is up.
    game->net->linkStartTime = Clock::Time();
    Panels().AddRelinkPanel();
    int told = 0;
    Events().AddListener(Opcodes::RESPONSE_PACKET_INDEX, [&](Value) { ++told; });
    Receive(Opcodes::RESPONSE_LOGIN_MSG, R"("a":true,"roleName":"ann")");
    // One packet a second for 18 seconds. The panel must stay, and the listener must not hear of a
    // single packet, so they are held back while the login is incomplete.
    for (int second = 0; second < 18; ++second, Seconds(1)) Receive(Opcodes::RESPONSE_PACKET_INDEX, R"("a":1)");
    EXPECT_TRUE(Sees("ReLinkPanel"));
    EXPECT_EQ(told, 0);
    // Three more seconds make 21, so the limit lies between 18 and 21 seconds after linkStartTime,
    // however many packets arrive meanwhile.
    for (int second = 0; second < 3; ++second, Seconds(1)) Receive(Opcodes::RESPONSE_PACKET_INDEX, R"("a":1)");
    EXPECT_FALSE(Sees("ReLinkPanel"));
    // 18 and 3 packets were sent. At least 20 can only be reached if those held back are delivered
    // in the end and not dropped.
    EXPECT_GE(told, 20);

    // Now the server takes the link but answers nothing, so the waiting must end in the question
    // again and not in an endless panel.
    servers->game->silent = true;
    relink();
    EXPECT_TRUE(SoonSees("ConfirmPanel"));
    EXPECT_FALSE(Sees("ReLinkPanel"));
}

/// An empty game looks like that of a new player, whom the opening story and the tutorial await.
TEST_F(WholeLoginTest, APlayerWhoseDataComeLateIsNotTakenForANewOne) {
    servers->game->situation = "settler+welcomed";
    Enter("ann", "sesame4711");
    ASSERT_TRUE(IsOpen(PANEL_ID::OffLinePanel));
    servers->game->Drop();
    ASSERT_TRUE(SoonSees("ConfirmPanel"));
    // Silenced after the drop and before the button, so that the new link is the one that gets no
    // answers.
    servers->game->silent = true;
    Press("ConfirmPanel/btnOK");
    Seconds(1);
    servers->game->AnswerLate();  // the login itself
    // Longer than the limit that the test above finds between 18 and 21 seconds, so the client has
    // stopped waiting although its data are not there.
    Seconds(22);
    EXPECT_FALSE(Sees("ReLinkPanel"));
    // A copy, because goList itself changes as panels open and close.
    const RefList<Node> open = Panels().goList->Copy();
    // A panel that is open now must have been open at the copy or carry the name "OfflinePanel".
    // Any other one would be a greeting for a new player.
    auto expectNoGreeting = [&] {
        for (const Ref<Node>& panel : *Panels().goList)
            EXPECT_TRUE(open->Contains(panel) || panel->Name() == "OfflinePanel") << panel->Name();
    };
    // Called for its effect and not its result: the last check then concerns only requests sent
    // from here on.
    Sent();
    Panels().Destroy(PANEL_ID::OffLinePanel);  // the tutorial of a new player begins when it closes
    Seconds(2);
    expectNoGreeting();

    // The remaining data arrive only after the panel has closed. They must complete the loading
    // without opening the story or the tutorial afterwards.
    servers->game->AnswerLate();
    servers->game->silent = false;
    Seconds(5);
    EXPECT_TRUE(Data().loadfinished);
    expectNoGreeting();
    EXPECT_EQ(Sent().find("REQUEST_GUIDE"), std::string::npos);
}

namespace {
// A language, and the name that the first record of the hero table has in it.
struct Translation {
    LanguageDefine language;
    const char* firstHero;
};
class LanguagesTest : public WholeLoginTest, public testing::WithParamInterface<Translation> {};
}
INSTANTIATE_TEST_SUITE_P(All, LanguagesTest,
                         testing::Values(Translation{LanguageDefine::SimplifiedChinese, "执灯人"},
                                         Translation{LanguageDefine::TraditionalChinese, "執燈人"},
                                         Translation{LanguageDefine::English, "Lampkeeper"}));

TEST_P(LanguagesTest, LoadTheirTablesOneInAFrame) {
    // Both entries are written before StartGame, so that the start finds them as an earlier
    // choice.
    localStorage::setItem("LanguageList", "[0,1,2]");
    localStorage::setItem("nowLanguage", Number::ToText(static_cast<int>(GetParam().language)));
    StartGame();
    LoadManager::LoadSceen("MainScene");
    Frames(2);
    Ref<LoadingPanel> loading = Frame::SceneRoot()->GetFirstBelow<LoadingPanel>();
    ASSERT_TRUE(loading);
    int loaded = loading->loadIndex;
    // The index may grow by one at most between two looks: after 4, both 4 and 5 pass, but 6
    // fails. The test for more than 0 keeps the wait from ending at once while the index and the
    // list are both still at zero.
    EXPECT_TRUE(Until([&] {
        EXPECT_LE(loading->loadIndex, loaded + 1);
        loaded = loading->loadIndex;
        return loaded > 0 && loaded == loading->dataUrl->Count();
    }));
    Frames(2);
    EXPECT_EQ(problems, std::vector<std::string>());
    EXPECT_EQ(Tables().staticHeroPool->datapool->First()->heroName, GetParam().firstHero);
}

TEST_F(WholeLoginTest, ADamagedStoreKeepsNobodyOut) {
    // Both texts are valid JSON. Parsing therefore succeeds, and the entries of the wrong kind
    // reach the code that uses them.
    localStorage::setItem("LanguageList", R"([1,"x",null,{},99])");
    localStorage::setItem("myServer1", R"([7,{"serverId":"x"}])");
    StartGame();
    EXPECT_TRUE(game->serverVo);
    EXPECT_EQ(problems, std::vector<std::string>());
}

TEST_F(WholeLoginTest, TheNextLoadingGoesOnWithTheTablesThatWereLeft) {
    StartGame();
    auto load = [this] {
        LoadManager::LoadSceen("MainScene");
        Frames(2);
        return Frame::SceneRoot()->GetFirstBelow<LoadingPanel>();
    };
    Ref<LoadingPanel> loading = load();
    // Interrupts the loading part of the way: more than three steps are done, yet the check after
    // Quit shows that staticSystemOpenPool is still empty.
    ASSERT_TRUE(Until([&] { return loading->loadIndex > 3; }));
    int heroes = Tables().staticHeroPool->datapool->Count();
    game->Quit({});
    Seconds(1);
    ASSERT_TRUE(Tables().staticSystemOpenPool->datapool->IsEmpty());

    load();
    Seconds(4);
    EXPECT_FALSE(Tables().staticSystemOpenPool->datapool->IsEmpty());
    // The same number as before means that the second loading neither lost the heroes nor added
    // them again.
    EXPECT_EQ(Tables().staticHeroPool->datapool->Count(), heroes);
}

TEST_F(WholeLoginTest, AfterALogoutAServerThatIsDownOrMuteIsTold) {
    Enter("ann", "sesame4711");
    // Port 1 is the server that is down, as nothing is expected to listen there. The sandbox's own
    // port is the mute one, which accepts the link and stays silent.
    for (int port : {1, servers->Port()}) {
        game->Quit({});
        ASSERT_TRUE(SoonSees("SystemGongGaoPanel"));
        Seconds(1);
        // Leaving on purpose is no lost link. In the second round this also shows that Quit takes
        // away the question left open by the first.
        EXPECT_FALSE(Sees("ConfirmPanel"));
        Data().logicPort = port;
        servers->game->silent = true;
        game->LinkServer();
        EXPECT_TRUE(SoonSees("ConfirmPanel")) << port;
    }
}

TEST_F(WholeLoginTest, ALinkThatTheGameClosedIsLostLikeAnyOther) {
    Enter("ann", "sesame4711");
    game->DestroyNet();  // as after five silent seconds
    ASSERT_TRUE(SoonSees("ConfirmPanel"));
    Press("ConfirmPanel/btnOK");
    Seconds(3);

    // With the flag off, the closed link raises no question. The flag must be on again afterwards,
    // so it holds for this one closing only.
    game->ifLinkAgain = false;  // a minor's time is up
    game->DestroyLogicNet();
    Seconds(1);
    EXPECT_FALSE(Sees("ConfirmPanel"));
    EXPECT_TRUE(game->ifLinkAgain);
}

TEST_F(WholeLoginTest, AnAccountWhosePasswordIsGoneStartsAndMayPay) {
    // The part for the password is empty and the device's store has none for this name, so only
    // the name and server 1 are known.
    WriteRecord("ann||1");
    StartGame();
    Press("FirstPanel/btnStart");
    EXPECT_TRUE(Until([] { return Scenes::Current() == "MainScene"; }, 120));
    EXPECT_EQ(problems, std::vector<std::string>());
    EXPECT_EQ(Data().staticServerListVo, game->serverVo);
}

TEST_F(WholeLoginTest, ARefusedLoginLeavesThePrivateMessagesAlone) {
    StartGame();
    game->loginName = "ann";
    // Gives the key of a stored message, such as "ann1privateChat0" for the first slot on server
    // 1.
    auto stored = [](int server, int slot) {
        return "ann" + std::to_string(server) + "privateChat" + std::to_string(slot);
    };
    auto message = [](const std::string& text) {
        return R"({"a":"bob","b":")" + text + R"(","c":2,"d":0,"e":0,"f":0,"g":0,"h":"ann","i":"7"})";
    };
    // The text names its server, so a message that strayed to the other one would be noticed.
    for (int server : {1, 2}) localStorage::setItem(stored(server, 0), message("on " + std::to_string(server)));
    // Refused on both servers, then accepted twice on the second. Neither may move, change or
    // double a message: slot 0 keeps its text and slot 1 stays empty.
    for (auto [server, accepted] : {std::pair{1, "false"}, {2, "false"}, {2, "true"}, {2, "true"}}) {
        game->serverVo->serverId = server;
        Receive(Opcodes::RESPONSE_LOGIN_MSG, R"("roleName":"ann","a":)" + std::string(accepted));
    }
    for (int server : {1, 2}) {
        EXPECT_EQ(localStorage::getItem(stored(server, 0)), message("on " + std::to_string(server)));
        EXPECT_EQ(localStorage::getItem(stored(server, 1)), "");
    }
}

TEST_F(WholeLoginTest, AnErrorPageOfTheLoginServerIsTold) {
    StartGame();
    Ref<LocalServer> gateway = New<LocalServer>();
    // Status 502 with HTML in place of JSON, as a gateway sends it when the server behind it
    // fails.
    gateway->onRequest = [](ServerRequest) { return ServerAnswer{.status = 502, .body = "<html>"}; };
    Settings::Set("testLoginServer", "http://" + gateway->Host());
    LoginManager::loginInstance->SendLoginPkt("ann", "sesame4711", "login");
    EXPECT_TRUE(SoonReads(Tr("denglu0070")));
}

TEST_F(WholeLoginTest, LeavesNoSecretsBehind) {
    // Both failures are announced before the broken messages below provoke them.
    Thrown::Expect("that is no message");
    Thrown::Expect("server message 1001");
    // Stands before the login, so that its lines are caught too.
    LogLines log;
    Settings::Set("loginPassword", "gate2087");
    Enter("ann", "sesame4711");
    Ref<FcmPacket> identity = New<FcmPacket>();
    identity->sfzName = "Ann Example";
    identity->sfz = "110105199003070017";
    GameMain::Send(identity);
    Seconds(1);
    Receive(Opcodes::RESPONSE_ROLE_INFO, R"("sfz":"110105199003070017","passWord":"sesame4711")");  // its reader fails
    // The closing brace is missing, so the text cannot be parsed. The report of that must not
    // quote it.
    Receive(R"({"pd":1001,"sfz":"110105199003070017")");
    servers->game->Drop();
    Seconds(1);
    game->LinkAgain({});
    Seconds(2);
    game->LogOut({});
    ASSERT_TRUE(SoonSees("SystemGongGaoPanel"));
    // Proves that the failures did reach the log. An empty log would hold no secrets either.
    EXPECT_TRUE(log.Has("1001"));

    std::string left = log.Text();
    // Everything below the storage folder counts as left on the device, except what the servers
    // keep under servers/.
    for (const std::string& file : Files::List(storage, Files::Depth::WholeTree))
        if (!file.starts_with("servers/")) left += Files::Read(storage + "/" + file).value_or("") + "\n";
    std::set<std::string> secrets = {"sesame4711", "gate2087", "110105199003070017", "Ann Example",
                                     Settings::Text("keySalt")};
    // The quotes make the search look for the key as a whole JSON text, not for a piece of
    // something longer.
    for (const Ref<Json>& request : *servers->game->requests) secrets.insert("\"" + request->Text("key") + "\"");
    // Five entries are fixed and the set drops duplicates, so more than six needs at least two
    // different keys from the game server's requests.
    EXPECT_GT(secrets.size(), 6u);
    for (const std::string& secret : secrets) {
        size_t at = left.find(secret);
        // The excerpt is only built on a failure, when the position is real: a hit at 250 shows
        // the text from 150 on, one at 40 from the beginning.
        EXPECT_EQ(at, std::string::npos) << left.substr(at < 100 ? 0 : at - 100, 200);
    }
    std::smatch signature;
    EXPECT_FALSE(
        std::regex_search(left, signature, std::regex("(sign|password|token)=[A-Za-z0-9]+", std::regex::icase)))
        << signature.str();
}
