/*
 * Supplies the ground for tests that begin at the start screen. The servers run from the
 * constructor on, while the game waits for StartGame or StartOn, so a test can prepare accounts,
 * settings and storage in between. Both ways end in AwaitPlayersTurn, which closes the notice and
 * sets game. The remaining helpers find nodes by name, press and type, or reach the servers and
 * the stored record directly.
 */
#include "tests/client/login/StartTest.h"

#include "client/core/update/PackageCopyTool.h"
#include "client/model/DataPool.h"
#include "client/net/NetWebSocket.h"
#include "client/prelude.h"
#include "client/ui/PanelId.h"
#include "engine/assets/Scenes.h"
#include "engine/base/Digest.h"
#include "engine/scene/Frame.h"
#include "engine/storage/Files.h"
#include "engine/storage/Settings.h"
#include "engine/ui/InputField.h"
#include "engine/ui/TouchArea.h"
#include "harness/ScriptDriver.h"

StartTest::StartTest() : ClientTest(Start::Later) { StartServers(); }

void StartTest::StartServers() {
    app_.emplace();
    servers = app_->servers;
    servers->game->situation = "settler";
}

void StartTest::StartGame() {
    Scenes::Load("StartScene");
    AwaitPlayersTurn();
}

void StartTest::StartOn(PlatDefine platform, LanguageDefine language) {
    app_->Launch(servers->game->situation, {.language = language, .platform = platform});
    AwaitPlayersTurn();
}

void StartTest::AwaitPlayersTurn() {
    ASSERT_TRUE(SoonSees("SystemGongGaoPanel"));
    game = GameMain::instance;
    if (Ref<Node> marker = ScriptDriver::Find("testLua")) marker->Active(false);  // developers show it
    Panels().Destroy(PANEL_ID::SystemGongGaoPanel);
    // Needs a server list with at least one entry; without a chosen server this wait fails the
    // test.
    ASSERT_TRUE(Until([&] { return game->serverVo != nullptr; }));
    Seconds(1);
}

void StartTest::Deliver(const std::vector<std::string>& messages) {
    // Without a connection the messages go straight into the data pool; otherwise they travel
    // through the game server like real ones.
    if (!GameMain::instance->net->Connected()) {
        for (const std::string& message : messages) Data().AddServerData(message);
        return Frames(2);
    }
    for (const std::string& message : messages) servers->game->Send(message);
    app_->RunInSandbox("");  // which waits for all that was sent
    Frames();
}

void StartTest::Restart() {
    // The options are read while the engine still runs. The references are dropped before the
    // statics are reset and unused objects freed, as they would keep old objects alive. Just the
    // servers run afterwards; the caller has to start the game.
    const Engine::Options options = Engine::GetOptions();
    game = nullptr;
    servers = nullptr;
    app_.reset();
    Engine::End();
    ::Type::ResetStatics();
    Object::FreeUnused();
    Engine::Start(options);
    StartServers();
}

void StartTest::Press(const std::string& name) {
    Ref<Node> node = ScriptDriver::Find(name);
    ASSERT_TRUE(node) << name << " is not to be seen";
    Click(node);
}

void StartTest::Type(const std::string& name, const std::string& text) {
    Ref<Node> node = ScriptDriver::Find(name);
    ASSERT_TRUE(node) << name << " is not to be seen";
    node->Get<InputField>()->SetValue(text);
}

bool StartTest::Reads(const std::string& text) {
    for (const Ref<Label>& label : *Frame::SceneRoot()->GetBelow<Label>(Node::Include::Active))
        if (label->GetText().find(text) != std::string::npos) return true;
    return false;
}

bool StartTest::Sees(const std::string& name) { return ScriptDriver::Find(name) != nullptr; }

// Asks the login server without any network. The sign has to fit keyTime 0: six characters of the
// digest, leaving out the first. The name goes into the query as it is, so it must not contain &
// or =.
void StartTest::MakeAccount(const std::string& name, const std::string& password) {
    ServerRequest request;
    request.path = "/login";
    request.query = "nickName=" + name + "&password=" + password +
                    "&quickReg=reg&keyTime=0&sign=" + Digest::Sha1Hex(Settings::Text("keySalt") + "0").substr(1, 6);
    servers->login->Answer(request);
}

std::string StartTest::Record() const {
    // A record that does not exist reads as an empty text, so the two cannot be told apart here.
    return Files::Read(PackageCopyTool::GetPersistentPathForIO() + "/roleData").value_or("");
}

void StartTest::WriteRecord(const std::string& text) const {
    Files::Write(PackageCopyTool::GetPersistentPathForIO() + "/roleData", text);
}
