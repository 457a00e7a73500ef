#pragma once

#include "engine/script/ScriptDriver.h"
#include "tests/client/flow/RoadTest.h"

/// A player on the main screen of the real game. The test plays the server, and any problem in the log fails it.
class MainSceneTest : public RoadTest {
public:
    MainSceneTest();

    /// The message `{"pd":id, keys}` arrives.
    void Receive(int id, const std::string& keys);
    /// Takes the tutorial's requests since the last call: "33 guideId=5; 248 id=60".
    std::string Sent();
    /// Takes the calls to the phone's native side since the last call, each as "type message".
    std::string NativeCalls();

    static Ref<Node> Find(const std::string& path) { return ScriptDriver::Find(path); }
    void Tap(const std::string& path) { Tap(Find(path)); }
    void Tap(const Ref<Node>& node);

protected:
    void TearDown() override;

private:
    std::vector<std::string> sent_;
    size_t nativeCallsTaken_ = 0;
};
