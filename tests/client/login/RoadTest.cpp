/*
 * Plays whole journeys against local servers: choosing an account, logging in, entering the main
 * scene, changing settings, losing connections and leaving again. The RoadTest helpers each press
 * or type one stretch of the way and wait for the screen that ends it, so tests chain them in that
 * order: a start, LogIn, Enter, then Name for a new role. Trace searches the game's reflected
 * static fields and what they lead to, which lets a test prove that a former player is gone. Each
 * section covers one theme: ways in, obstacles, and players in succession.
 */
#include "tests/client/login/RoadTest.h"

#include "client/config/StaticHeroPool.h"
#include "client/core/constants/SceneName.h"
#include "client/core/forms/Tr.h"
#include "client/core/localStorage.h"
#include "client/login/settings/HeadIconCell.h"
#include "client/model/DataPool.h"
#include "client/model/RoleVo.h"
#include "client/net/Opcodes.h"
#include "client/prelude.h"
#include "client/ui/PanelId.h"
#include "engine/assets/Scenes.h"
#include "engine/script/Scripts.h"
#include "engine/storage/Files.h"
#include "engine/storage/Settings.h"
#include "harness/ScriptDriver.h"
#include "harness/StandIns.h"

#include <set>

void RoadTest::TypeAccount(const std::string& name, const std::string& password) {
    Type("LoginPanel/roleName", name);
    Type("LoginPanel/passWord", password);
    Press("LoginPanel/BtnLogin");
}

// The form must already be on its way when this is called. The code is requested and its message
// awaited before anything else is typed. A failed ASSERT leaves just this function and the calling
// test runs on, so later failures may be mere consequences of the first.
void RoadTest::TypePhone(const std::string& phone) {
    ASSERT_TRUE(SoonSees("RegisterMobilePanel"));
    Type("inputPhone", phone);
    Press("btnCode");
    ASSERT_TRUE(SoonReads(Tr("denglu0137")));
    Type("inputPassword", "secret");
    Type("inputConfirm", "secret");
    Type("inputCode", LoginServer::phoneCode);
    Press("RegisterMobilePanel/btnReg");
    ASSERT_TRUE(Until([] { return !IsOpen(PANEL_ID::RegisterMobilePanel); }, 10));
    Seconds(1);
}

// Starts at FirstPanel and ends when LoginPanel2 shows its button. The kinds part at
// NewLoginPanel: Visitor and OtherApp go through btnYouKe, OwnName and Phone through btnLogin.
// Publisher skips all of that and just waits for the end.
void RoadTest::LogIn(Account kind, const std::string& name) {
    if (kind != Account::Publisher) {  // else the publisher's own screen has asked
        // Whichever of the two FirstPanel offers leads to NewLoginPanel; btnSwitch has precedence
        // when it can be seen.
        Press(Sees("FirstPanel/btnSwitch") ? "FirstPanel/btnSwitch" : "FirstPanel/txt");
        ASSERT_TRUE(SoonSees("NewLoginPanel"));
        Press(kind == Account::Visitor || kind == Account::OtherApp ? "NewLoginPanel/btnYouKe"
                                                                    : "NewLoginPanel/btnLogin");
    }
    if (kind == Account::Visitor) {
        ASSERT_TRUE(SoonSees("btnVisitorLogin"));
        Press("btnVisitorLogin");
        ASSERT_TRUE(SoonSees("LoginPanel/BtnLogin"));
        Press("LoginPanel/BtnLogin");
    } else if (kind == Account::OtherApp) {
        ASSERT_TRUE(SoonSees("btnFill"));
        Press("btnFill");
        ASSERT_TRUE(SoonSees("VisitorLoginPanel"));
        Frames();
        Press("btnRegQQ");
    } else if (kind == Account::OwnName) {
        // The account is made at the login server directly, so this road tests logging in and not
        // registering.
        MakeAccount(name, "secret");
        ASSERT_TRUE(SoonSees("LoginPanel/BtnLogin"));
        TypeAccount(name, "secret");
    } else if (kind == Account::Phone) {
        ASSERT_TRUE(SoonSees("LoginPanel/BtnReg"));
        Press("LoginPanel/BtnReg");
        TypePhone("13800000000");
        Press("LoginPanel/BtnLogin");  // the form shows the new account
    }
    ASSERT_TRUE(SoonSees("LoginPanel2/BtnLogin"));
}

// The scene's name alone is not enough: it may be current before its panels stand, and a button
// pressed then would not be found.
bool RoadTest::Arrives() {
    return Until([] { return Scenes::Current() == SceneName::MainScene && Sees("MainDownPanel"); }, 60);
}

void RoadTest::Enter() {
    Press("LoginPanel2/BtnLogin");
    ASSERT_TRUE(Arrives());
}

void RoadTest::Name(const std::string& name) {
    ASSERT_TRUE(SoonSees("CreateRolePanel"));
    Type("txtUserName", name);
    Press("btnCreate");
    // The panel goes away when the name is accepted, so a refused name fails here and not at some
    // later step.
    ASSERT_TRUE(Until([] { return !Sees("CreateRolePanel"); }, 5));
    Seconds(1);
}

void RoadTest::AwaitStartScreen() {
    ASSERT_TRUE(SoonSees("SystemGongGaoPanel"));
    Panels().Destroy(PANEL_ID::SystemGongGaoPanel);
    Seconds(1);
}

std::string RoadTest::RoleName() { return Data().roleVo->roleName; }

namespace {
/// Looks through objects, lists and texts as far as the type tables lead. Tables of the game and nodes hold no player.
class Search {
public:
    explicit Search(std::string text) : text_(std::move(text)) {}

    // Goes depth first and returns the path of the first text that contains text_, or "" when
    // there is none. A path reads like Type::field.field[], where [] stands for some element of a
    // list.
    std::string In(const Value& value, const std::string& path) {
        if (value.Is<std::string>()) return value.Get<std::string>().find(text_) == std::string::npos ? "" : path;
        Object* object = value.ObjectOrNull();
        // Objects can refer to each other in circles, so each is entered once. Meeting one again
        // may count as empty: had it held the text, the search would have ended there.
        if (!object || !seen_.insert(object).second || object->GetType().Name().starts_with("Static")) return "";
        // A list is searched by its elements and not by its fields, so this has to come before the
        // walk over the type tables.
        if (Ref<ListBase> list = value.As<ListBase>()) {
            for (int i = 0; i < list->Count(); ++i)
                if (std::string found = In(list->ValueAt(i), path + "[]"); !found.empty()) return found;
            return "";
        }
        // Inherited fields count too. The climb through the base types ends at the first one
        // without a table.
        for (const ::Type* type = &object->GetType(); type && type->Table(); type = type->Base())
            for (const Field& field : type->Table()->fields) {
                std::string found = In(field.kind->read(field.In(*object)), path + "." + field.name);
                if (!found.empty()) return found;
            }
        return "";
    }

private:
    std::string text_;
    std::set<Object*> seen_;
};
}

std::string RoadTest::Trace(const std::string& text) {
    // One Search serves all static fields, so an object reachable from several of them is looked
    // through once, and the path names the first way that led there.
    Search search(text);
    for (const ::Type* type : ::Type::All()) {
        if (!type->Table() || type->Name().starts_with("Static")) continue;
        for (const StaticField& field : type->Table()->statics) {
            // Constants are the same for every player and can be passed over.
            if (field.constant) continue;
            std::string found =
                search.In(field.kind->read(field.address), std::string(type->Name()) + "::" + field.name);
            if (!found.empty()) return found;
        }
    }
    return "";
}

// ---- into the game

namespace {
struct Way {
    PlatDefine platform;
    LanguageDefine language;
    RoadTest::Account account;
    const char* server;  // the newest one
};
}

class WaysTest : public RoadTest, public testing::WithParamInterface<Way> {};

TEST_P(WaysTest, LeadIntoTheGame) {
    const Way& way = GetParam();
    StartOn(way.platform, way.language);
    EXPECT_TRUE(game->platId == way.platform && game->nowLanguage == way.language);
    LogIn(way.account);
    EXPECT_TRUE(SoonReads(way.server));
    Enter();
    // No name has been given yet, and until then the role bears the account's login name.
    EXPECT_EQ(RoleName(), game->loginName);
}

// Each platform here meets each of the three languages, and each kind of account occurs at least
// once. Publisher goes with Plat_OverSeaAndroid alone, where LogIn has no buttons to press before
// LoginPanel2.
INSTANTIATE_TEST_SUITE_P(
    Every, WaysTest,
    testing::Values(
        Way{PlatDefine::Plat_IOS_Offical, LanguageDefine::SimplifiedChinese, RoadTest::Account::Phone, "万灯桥"},
        Way{PlatDefine::Plat_IOS_Offical, LanguageDefine::TraditionalChinese, RoadTest::Account::Visitor, "萬燈橋"},
        Way{PlatDefine::Plat_IOS_Offical, LanguageDefine::English, RoadTest::Account::OwnName, "Lantern Bridge"},
        Way{PlatDefine::Plat_IOS_Offical, LanguageDefine::English, RoadTest::Account::OtherApp, "Lantern Bridge"},
        Way{PlatDefine::Plat_Test, LanguageDefine::SimplifiedChinese, RoadTest::Account::OwnName, "万灯桥"},
        Way{PlatDefine::Plat_Test, LanguageDefine::TraditionalChinese, RoadTest::Account::Phone, "萬燈橋"},
        Way{PlatDefine::Plat_Test, LanguageDefine::English, RoadTest::Account::Visitor, "Lantern Bridge"},
        Way{PlatDefine::Plat_OverSeaAndroid, LanguageDefine::SimplifiedChinese, RoadTest::Account::Publisher, "万灯桥"},
        Way{PlatDefine::Plat_OverSeaAndroid, LanguageDefine::TraditionalChinese, RoadTest::Account::Publisher,
            "萬燈橋"},
        Way{PlatDefine::Plat_OverSeaAndroid, LanguageDefine::English, RoadTest::Account::Publisher, "Lantern Bridge"}));

TEST_F(RoadTest, TheSecondStartTakesOneTap) {
    StartOn(PlatDefine::Plat_Test, LanguageDefine::SimplifiedChinese);
    LogIn(Account::Visitor);
    Enter();
    Name("Fourteen_signs");
    // Restart clears the game's statics and builds new servers, so the account and the role's name
    // can come back only from what was stored.
    Restart();
    StartGame();
    Press("FirstPanel/btnStart");
    ASSERT_TRUE(Arrives());
    Seconds(1);
    EXPECT_EQ(RoleName(), "Fourteen_signs");
    EXPECT_FALSE(Sees("CreateRolePanel"));
}

TEST_F(RoadTest, AVisitorKeepsHisRoleUnderAnotherName) {
    StartOn(PlatDefine::Plat_Test, LanguageDefine::English);
    LogIn(Account::Visitor);
    Enter();
    Name("Ann");
    ASSERT_TRUE(SoonSees("OfflinePanel/btnCloseBg"));
    const std::string guest = game->loginName;
    // Each button opens the screen on which the next one is found, so the order is fixed. The last
    // one leads to the form that TypePhone waits for.
    for (const char* button : {"OfflinePanel/btnCloseBg", "headIcon", "btnBangDing", "btnRegMobile"}) Press(button);
    TypePhone("13800000000");
    EXPECT_EQ(Data().roleVo->platUserId, "13800000000");  // which pays from now on
    // For the rest of this run the login name stays the guest's and just userName changes. After
    // the restart below, loginName is the phone number too, and the role is still Ann.
    EXPECT_EQ(game->loginName + " " + game->userName, guest + " 13800000000");
    game->LinkAgain({});
    ASSERT_TRUE(Until([] { return Data().loadfinished; }));
    EXPECT_EQ(RoleName(), "Ann");
    Restart();
    StartGame();
    Press("FirstPanel/btnStart");
    ASSERT_TRUE(Arrives());
    EXPECT_EQ(game->loginName + " " + RoleName(), "13800000000 Ann");
}

TEST_F(RoadTest, ANewDeviceLearnsWhereTheAccountPlays) {
    StartOn(PlatDefine::Plat_Test, LanguageDefine::English);
    LogIn(Account::OwnName);
    Enter();
    Name("Annabel");
    game->LogOut({});
    AwaitStartScreen();
    // Empties this device's own note of the servers played on, so that the role shown in the list
    // cannot come from there.
    localStorage::setItem("myServer1", "");
    LogIn(Account::OwnName);
    Press("LoginPanel2/ServerList");
    EXPECT_TRUE(SoonReads("Annabel"));
    EXPECT_TRUE(Reads("Lv.24"));
}

TEST_F(RoadTest, APlayerRegistersANameOfHisOwn) {
    StartOn(PlatDefine::Plat_Test, LanguageDefine::English);
    for (const char* button : {"FirstPanel/txt", "btnYouKe", "btnRegNormal"}) Press(button);
    Type("inputUserName", "ann");
    Type("inputPassword", "secret");
    Type("inputConfirm", "secret");
    Press("btnZhuChe");
    ASSERT_TRUE(SoonSees("LoginPanel/BtnLogin"));
    Frames();
    // Nothing has been typed into LoginPanel, so the form must have taken over the account just
    // registered.
    Press("LoginPanel/BtnLogin");
    ASSERT_TRUE(SoonSees("LoginPanel2/BtnLogin"));
    Enter();
    EXPECT_EQ(game->loginName, "ann");
}

TEST_F(RoadTest, TheSettingsChangeNameFaceAndMusic) {
    StartOn(PlatDefine::Plat_Test, LanguageDefine::English);
    LogIn(Account::OwnName);
    Enter();
    Name("Ann");
    ASSERT_TRUE(SoonSees("OfflinePanel/btnCloseBg"));
    for (const char* button : {"OfflinePanel/btnCloseBg", "headIcon", "btnEditName"}) Press(button);
    Type("inputName", "Annabel");
    // Read before the renaming is confirmed, as the price of 100 is checked against it.
    const int diamonds = Data().roleVo->rmb;
    Press("RenamePanel/btnOK");
    Press("ConfirmPanel/btnOK");
    ASSERT_TRUE(SoonReads(Tr("diqipi0083")));
    EXPECT_EQ(Data().roleVo->rmb, diamonds - 100);
    Frames();

    Press("SetPanel/headIcon");
    // Looks for a hero the player has, other than 80000001. Cells without a hero must be ruled out
    // by haveHero first, since heroVo is read right after it.
    Ref<HeadIconCell> face =
        Frame::SceneRoot()->GetBelow<HeadIconCell>(Node::Include::Active)->Find([](const Ref<HeadIconCell>& cell) {
            return cell->haveHero && cell->heroVo->templeteId != 80000001;
        });
    ASSERT_TRUE(face);
    const int hero = face->heroVo->templeteId;
    Click(face->GetNode());
    EXPECT_TRUE(Until([&] { return Data().roleVo->templateId == hero; }, 5));
    EXPECT_EQ(RoleName(), "Annabel");

    Press("btnMusic");
    Press("2: MusicSelectBar");
    EXPECT_EQ(localStorage::getItem("backgroundMusic"), "3");
    std::erase_if(problems, StandIns::Excuses);
    EXPECT_EQ(problems, std::vector<std::string>());
}

// ---- what stands in the way

TEST_F(RoadTest, ARefusedAccountCanTryAgain) {
    MakeAccount("banned1", "secret");
    MakeAccount("ann", "secret");
    StartOn(PlatDefine::Plat_Test, LanguageDefine::SimplifiedChinese);
    Press("FirstPanel/txt");
    Press("NewLoginPanel/btnLogin");
    // Both refusals must leave LoginPanel open with its fields usable, because the next
    // TypeAccount fills in the same form.
    TypeAccount("ann", "guess");
    EXPECT_TRUE(SoonReads("账号密码错误"));
    TypeAccount("banned1", "secret");
    EXPECT_TRUE(SoonReads("该账户已被封号"));
    TypeAccount("ann", "secret");
    ASSERT_TRUE(SoonSees("LoginPanel2/BtnLogin"));
    Enter();
    EXPECT_EQ(RoleName(), "ann");
}

TEST_F(RoadTest, AClosedGameServerCanBeTriedAgain) {
    StartOn(PlatDefine::Plat_Test, LanguageDefine::SimplifiedChinese);
    LogIn(Account::OwnName);
    // The real port is kept, as it has to be put back before the last attempt.
    const int open = Data().logicPort;
    Data().logicPort = 1;
    Press("LoginPanel2/BtnLogin");
    // The first round confirms with port 1 still set, so the connection fails again and the
    // question must return. The second round restores the port before confirming, and that attempt
    // gets through.
    for (int attempt = 0; attempt < 2; ++attempt) {
        ASSERT_TRUE(SoonSees("ConfirmPanel/btnOK"));
        EXPECT_TRUE(Reads(Tr("dijiupi0021")));
        if (attempt == 1) Data().logicPort = open;
        Seconds(1);
        Press("ConfirmPanel/btnOK");
        Seconds(1);
    }
    ASSERT_TRUE(Arrives());
    EXPECT_EQ(RoleName(), "ann");
}

TEST_F(RoadTest, AFullServerSaysSoAndCanBeTriedAgain) {
    StartOn(PlatDefine::Plat_Test, LanguageDefine::English);
    LogIn(Account::OwnName);
    // The server turns the player away while this is set. The login screen has to come back by
    // itself, and Enter then presses the same button once more.
    servers->game->full = true;
    Press("LoginPanel2/BtnLogin");
    EXPECT_TRUE(SoonReads(Tr("denglu0054")));
    ASSERT_TRUE(SoonSees("LoginPanel2/BtnLogin"));
    Frames();
    servers->game->full = false;
    Enter();
    EXPECT_FALSE(Sees("ConfirmPanel"));
}

TEST_F(RoadTest, TheBackKeyGoesBackToTheKindsOfAccountAndNoFurther) {
    StartOn(PlatDefine::Plat_Test, LanguageDefine::English);
    Press("FirstPanel/txt");
    Press("NewLoginPanel/btnLogin");
    Press("btnForget");
    // The first call closes what btnForget opened, the second closes LoginPanel, and the third
    // must be refused with false while NewLoginPanel stays open.
    EXPECT_TRUE(Panels().DestroyTopPanel());
    EXPECT_TRUE(IsOpen(PANEL_ID::LoginPanel));
    EXPECT_TRUE(Panels().DestroyTopPanel());
    EXPECT_TRUE(SoonSees("NewLoginPanel/btnLogin"));
    EXPECT_FALSE(Panels().DestroyTopPanel());  // no button would be left to go on with
    EXPECT_TRUE(IsOpen(PANEL_ID::NewLoginPanel));
}

TEST_F(RoadTest, WithoutANetworkTheGameStartsAndThePlayerGoesOnLater) {
    const std::string address = Settings::Text("testLoginServer");
    // Both addresses are set before the start, so the update and the login server are out of reach
    // from the first request on.
    for (const char* key : {"cdnUrl", "testLoginServer"}) Settings::Set(key, "http://127.0.0.1:1/");
    MakeAccount("ann", "secret");
    StartOn(PlatDefine::Plat_Test, LanguageDefine::SimplifiedChinese);
    Press("FirstPanel/txt");
    Press("NewLoginPanel/btnLogin");
    Seconds(5);
    // Failing in the background must not bother the player; a tip appears once he tries to log in
    // himself.
    EXPECT_FALSE(Sees("TipsPanel"));
    TypeAccount("ann", "secret");
    EXPECT_TRUE(SoonSees("TipsPanel"));

    Settings::Set("testLoginServer", address);  // the update server stays away
    Seconds(3);
    TypeAccount("ann", "secret");
    ASSERT_TRUE(SoonSees("LoginPanel2/BtnLogin"));
    Data().logicPort = servers->Port();  // the built-in list names the usual one
    Enter();
}

class EmptyListTest : public RoadTest, public testing::WithParamInterface<bool> {};
INSTANTIATE_TEST_SUITE_P(ForKnownAndNewPlayers, EmptyListTest, testing::Bool());

TEST_P(EmptyListTest, IsAskedForAgain) {
    const bool known = GetParam();
    // The record decides which road is taken: with it, FirstPanel offers btnStart at once; without
    // it, the player has to log in first.
    if (known) WriteRecord("ann||1|\r\n");
    std::string list = "header line\r\n";
    Ref<LocalServer> web = New<LocalServer>();
    // The handler holds list by reference, so a line appended later is part of the next answer.
    // Any other path gets a 404.
    web->onRequest = [&](ServerRequest request) {
        bool asked = request.path.find("/ServerList/") != std::string::npos;
        return asked ? ServerAnswer{.body = list} : ServerAnswer{.status = 404};
    };
    Settings::Set("cdnUrl", "http://" + web->Host() + "/");
    // StartGame is of no use here: it waits until a server is chosen, and the list has none yet.
    Scenes::Load(SceneName::StartScene);
    AwaitStartScreen();
    if (!known) LogIn(Account::OwnName, "ann");
    const std::string enter = known ? "FirstPanel/btnStart" : "LoginPanel2/BtnLogin";
    Press(enter);
    EXPECT_TRUE(Reads("No server is available."));
    list += "0,1,Wick,127.0.0.1," + std::to_string(servers->Port()) + ",0,0,0,1\r\n";
    // The first press after the line was added fetches the list again, and the second one enters
    // with the server it now holds.
    Press(enter);
    Seconds(1);
    Press(enter);
    ASSERT_TRUE(Arrives());
    EXPECT_EQ(RoleName(), "ann");
}

// ---- one player after the other

TEST_F(RoadTest, NothingStaysOfAnEarlierPlayer) {
    StartOn(PlatDefine::Plat_Test, LanguageDefine::SimplifiedChinese);
    std::string earlier;
    // Trace finds parts of texts, so no name may be contained in another. Single digits ensure
    // that; with an eleventh round, "player1" would be found inside "player10".
    for (int i = 0; i < 10; ++i) {
        const std::string name = "player" + std::to_string(i);
        LogIn(Account::OwnName, name);
        Enter();
        EXPECT_EQ(RoleName(), name);
        // The present player must be found, else an empty answer for the earlier one would prove
        // nothing. It is the test of the search itself.
        EXPECT_NE(Trace(name), "");
        if (i > 0) {
            EXPECT_EQ(Trace(earlier), "");
        }
        earlier = name;
        // A mail with the name in its text leaves a trace outside the role, which leaving the game
        // must remove as well.
        Receive(Opcodes::RESPONSE_EMAIL, R"("operate":1,"emails":[{"a":1,"b":1,"c":"for )" + name +
                                             R"(","d":"","e":"","f":0,"g":false,"h":"","i":false}])");
        // Even rounds leave by logging out, odd rounds are sent away by the server. Both must end
        // on the start screen and forget the same things.
        if (i % 2 == 0) {
            game->LogOut({});
        } else {  // the same account came in elsewhere
            Receive(Opcodes::RESPONSE_SUCCESS_PACKAGE, R"("a":25,"b":0,"c":"","d":0)");
            ASSERT_TRUE(SoonReads(Tr("diqipi0066")));
            Seconds(1);
            Press("ConfirmPanel/btnOK");
        }
        AwaitStartScreen();
    }
}

TEST_F(RoadTest, ALostConnectionWhileLoadingIsTakenUpAgain) {
    StartOn(PlatDefine::Plat_Test, LanguageDefine::SimplifiedChinese);
    LogIn(Account::OwnName);
    Press("LoginPanel2/BtnLogin");
    ASSERT_TRUE(Until([] { return Scenes::Current() == SceneName::PreLoadScene; }));
    // Lets the loading get under way, so that the connection breaks in the middle of it and not
    // before the first message.
    Seconds(0.5f);
    servers->game->Drop();
    ASSERT_TRUE(SoonSees("ConfirmPanel/btnOK"));
    Seconds(1);
    Press("ConfirmPanel/btnOK");
    // Confirming is enough: the player is not asked to log in again, and the role is the same.
    ASSERT_TRUE(Arrives());
    EXPECT_EQ(RoleName(), "ann");
}
