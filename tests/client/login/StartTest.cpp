#include "tests/client/login/StartTest.h"

#include "client/core/update/PackageCopyTool.h"
#include "client/prelude.h"
#include "engine/assets/Scenes.h"
#include "engine/assets/Template.h"
#include "engine/base/Digest.h"
#include "engine/scene/Frame.h"
#include "engine/script/ScriptDriver.h"
#include "engine/storage/Files.h"
#include "engine/storage/Settings.h"
#include "engine/ui/InputField.h"
#include "engine/ui/TouchArea.h"

StartTest::StartTest() : ClientTest(Start::Later) { StartServers(); }

void StartTest::StartServers() {
    const std::string salt = Settings::Text("keySalt");
    servers = New<Sandbox>(Sandbox::Options{Engine::GetOptions().content, storage + "/servers", salt, 0, "settler"});
    Settings::Set("cdnUrl", servers->Address() + "/update/");
    Settings::Set("overseaUrl", servers->Address() + "/oversea/");
    for (const char* key : {"loginServer", "testLoginServer"}) Settings::Set(key, servers->Address() + "/login");
    for (const char* key : {"harnothLoginServer", "harnothLogServer"})
        Settings::Set(key, servers->Address() + "/publisher");
    Template::SetTextComponent("LanguageTool", "id");
}

void StartTest::StartGame() {
    Scenes::Load("StartScene");
    ASSERT_TRUE(SoonSees("SystemGongGaoPanel"));
    game = GameMain::instance;
    if (Ref<Node> marker = ScriptDriver::Find("testLua")) marker->Active(false);  // developers show it
    Panels().Destroy(PANEL_ID::SystemGongGaoPanel);
    ASSERT_TRUE(Until([&] { return game->serverVo != nullptr; }));
    Seconds(1);
}

void StartTest::Restart() {
    const Engine::Options options = Engine::GetOptions();
    game = nullptr;
    servers = nullptr;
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

void StartTest::MakeAccount(const std::string& name, const std::string& password) {
    ServerRequest request;
    request.path = "/login";
    request.query = "nickName=" + name + "&password=" + password +
                    "&quickReg=reg&keyTime=0&sign=" + Digest::Sha1Hex(Settings::Text("keySalt") + "0").substr(1, 6);
    servers->login->Answer(request);
}

std::string StartTest::Record() const {
    return Files::Read(PackageCopyTool::GetPersistentPathForIO() + "/roleData").value_or("");
}

void StartTest::WriteRecord(const std::string& text) const {
    Files::Write(PackageCopyTool::GetPersistentPathForIO() + "/roleData", text);
}
