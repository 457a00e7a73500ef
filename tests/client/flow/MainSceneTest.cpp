/*
 * Brings a new player to the main screen, then records the tutorial requests instead of sending
 * them. Receive stands in for the server, while Sent and NativeCalls hand out only what is new
 * since their last call.
 */
#include "tests/client/flow/MainSceneTest.h"

#include "client/net/RolePackets.h"
#include "client/prelude.h"
#include "engine/native/NativeHost.h"
#include "engine/script/Scripts.h"

MainSceneTest::MainSceneTest() {
    StartOn(PlatDefine::Plat_OverSeaAndroid, LanguageDefine::English);
    LogIn(Account::Publisher);
    Enter();
    Name("Ann");
    Scripts::Define("noteSent", [this](std::span<Value> arguments) {
        if (auto guide = arguments[0].As<GuidePacket>())
            sent_.push_back("33 guideId=" + std::to_string(guide->guideId));
        if (auto tip = arguments[0].As<BtnTipsPacket>()) sent_.push_back("248 id=" + std::to_string(tip->id));
        return Value();
    });
    // Hooked in after login and naming, so their packets are not recorded. noteSent must already
    // be defined, and it ignores packets of other types.
    Scripts::Run("hotfix(GameMain, 'Send', function(pkt) noteSent(pkt) end)", "sent");
    problems.clear();
}

void MainSceneTest::TearDown() { EXPECT_EQ(problems, std::vector<std::string>()); }

void MainSceneTest::Receive(int id, const std::string& keys) {
    Data().AddServerData("{\"pd\":" + std::to_string(id) + "," + keys + "}");
    Frames(2);
}

std::string MainSceneTest::Sent() { return Text::Join(std::exchange(sent_, {}), "; "); }

std::string MainSceneTest::NativeCalls() {
    std::vector<std::string> calls;
    // The host's list is never emptied here; the counter remembers how far it was read.
    for (const auto& requests = NativeHost::Requests(); nativeCallsTaken_ < requests.size(); ++nativeCallsTaken_)
        calls.push_back(requests[nativeCallsTaken_].type + " " + requests[nativeCallsTaken_].message);
    return Text::Join(calls, "; ");
}

void MainSceneTest::Tap(const Ref<Node>& node) {
    Click(node);
    Frames(2);
}
