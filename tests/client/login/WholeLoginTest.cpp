#include "client/net/RolePackets.h"
#include "engine/assets/Scenes.h"
#include "engine/storage/Files.h"
#include "engine/storage/Settings.h"
#include "tests/client/login/StartTest.h"

#include <regex>
#include <set>

namespace {
/// From the first scene through login and loading screen into the game.
class WholeLoginTest : public StartTest {
public:
    void Enter(const std::string& name, const std::string& password) {
        MakeAccount(name, password);
        StartGame();
        Press("FirstPanel/txt");
        Press("NewLoginPanel/btnLogin");
        Type("LoginPanel/roleName", name);
        Type("LoginPanel/passWord", password);
        Press("LoginPanel/btnLogin");
        ASSERT_TRUE(SoonSees("LoginPanel2"));
        Press("LoginPanel2/btnLogin");
        EXPECT_TRUE(Until([] { return Scenes::Current() == "MainScene"; }, 120));
        Seconds(2);
    }
};
}

TEST_F(WholeLoginTest, LeavesNoSecretsBehind) {
    std::string left;
    Log::Listen([&](Log::Level, const std::string& line) { left += line + "\n"; });
    Settings::Set("loginPassword", "gate2087");
    Enter("ann", "sesame4711");
    Ref<FcmPacket> identity = New<FcmPacket>();
    identity->sfzName = "Ann Example";
    identity->sfz = "110105199003070017";
    GameMain::Send(identity);
    Seconds(1);
    servers->game->Send(R"({"pd":1001,"sfz":"110105199003070017","passWord":"sesame4711"})");  // its reader fails
    servers->game->Send(R"({"pd":1001,"sfz":"110105199003070017")");
    Seconds(1);
    servers->game->Drop();
    Seconds(1);
    game->LinkAgain({});
    Seconds(2);
    game->LogOut({});
    ASSERT_TRUE(SoonSees("SystemGongGaoPanel"));
    EXPECT_NE(left.find("1001"), std::string::npos);

    for (const std::string& file : Files::List(storage, Files::Depth::WholeTree))
        if (!file.starts_with("servers/")) left += Files::Read(storage + "/" + file).value_or("") + "\n";
    std::set<std::string> secrets = {"sesame4711", "gate2087", "110105199003070017", "Ann Example", Settings::Text("keySalt")};
    for (const Ref<Json>& request : *servers->game->requests) secrets.insert("\"" + request->Text("key") + "\"");
    EXPECT_GT(secrets.size(), 6u);
    for (const std::string& secret : secrets) {
        size_t at = left.find(secret);
        EXPECT_EQ(at, std::string::npos) << left.substr(at < 100 ? 0 : at - 100, 200);
    }
    std::smatch signature;
    EXPECT_FALSE(std::regex_search(left, signature, std::regex("(sign|password|token)=[A-Za-z0-9]+", std::regex::icase))) << signature.str();
}
