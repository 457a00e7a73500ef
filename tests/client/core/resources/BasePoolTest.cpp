#include "client/core/resources/ActivePool.h"
#include "engine/assets/Resources.h"
#include "engine/storage/Files.h"
#include "tests/client/ClientTest.h"
#include "tests/client/core/PackageFolder.h"

namespace {
class BasePoolTest : public ClientTest {
public:
    BasePoolTest() {
        Files::Write(storage + "/app/Effects/fly.ui", "fly: Widget rotation=30\n");
        Resources::SetFolder(storage + "/app");
    }
    Ref<Node> Get() { return pool->GetRes(path, parent, {1, 2, 0}, {3, 3, 1}); }

    const std::string path = "Effects/fly";
    Ref<ActivePool> pool = ActivePool::instance;
    Ref<Node> parent = Node::Make("parent");
};
}

TEST_F(BasePoolTest, ParkedInstancesComeBackInTheirOrderAsIfNew) {
    Ref<Node> a = Get(), b = Get();
    pool->PutRes(path, a);
    pool->PutRes(path, b);
    EXPECT_FALSE(a->ActiveInTree());
    a->Rotation(90);
    a->Position({9, 9, 0});
    EXPECT_EQ(Get(), a);
    EXPECT_EQ(a->Parent(), parent);
    EXPECT_TRUE(a->ActiveInTree());
    EXPECT_EQ(a->Position(), Vector3(1, 2, 0));
    EXPECT_EQ(a->Scale(), Vector3(3, 3, 1));
    EXPECT_EQ(a->Rotation(), 0);
    EXPECT_EQ(Get(), b);
    EXPECT_NE(Get(), b);
}

TEST_F(BasePoolTest, ClearingEndsOnlyWhatIsParked) {
    Ref<Node> used = Get(), parked = Get();
    pool->PutRes(path, parked);
    pool->PutRes("", Node::Make("thrown away"));
    pool->ClearRes();
    Frames();
    EXPECT_TRUE(used);
    EXPECT_FALSE(parked);
    EXPECT_EQ(pool->dicArray->Count(), 0);
    pool->PutRes(path, used);
    EXPECT_EQ(Get(), used);
}

TEST_F(BasePoolTest, AMissingTemplateIsTriedAgain) {
    int called = 0;
    PoolCallBack callback = [&](Ref<Node> instance, Value) { called += instance ? 10 : 1; };
    EXPECT_FALSE(pool->GetRes("Effects/none", parent, {}, {}, {}, callback));
    EXPECT_EQ(called, 1);
    EXPECT_TRUE(Logged("Effects/none no url res"));
    PackageFolder(storage + "/bundle").AddTemplate("effects/none.ab", "none.ui", "none: Widget\n");
    EXPECT_TRUE(pool->GetRes("Effects/none", parent, {}, {}, {}, callback));
    EXPECT_EQ(called, 11);
}
