#include "bench/Yardstick.h"
#include "client/core/GameMain.h"
#include "client/model/DataPool.h"
#include "engine/Engine.h"

/// As after a login: a burst of messages, most of them small.
void BenchTraffic() {
    Ref<Node> root = Node::Make("GameMain");
    root->Add<GameMain>();
    double frame = Yardstick::Best(20, [] { Engine::RunFrames(1); }, [] {
        for (int i = 0; i < 1000; ++i)
            DataPool::instance->AddServerData(R"({"pd":1114,"a":)" + std::to_string(i) + R"(,"name":"a small message","list":[1,2,3]})");
    });
    Yardstick::Tell("a frame that takes in 1,000 small messages", frame / 1000, "ms", 2);
    root->Destroy();
    Engine::RunFrames(1);
}
