/*
 * Pins down the small helpers of Tools for times, files, objects and effects, and then the file
 * download. The object tests write a template into the test's storage folder and point Resources
 * at it, so SetFolder has to come before anything is loaded. The download test runs against a
 * local server and compares the target file before and after.
 */
#include "client/core/Tools.h"

#include "client/core/paths/AStarPath.h"
#include "client/legacy/HttpDownLoad.h"
#include "engine/assets/Resources.h"
#include "engine/assets/Template.h"
#include "engine/figure/ParticleEffect.h"
#include "engine/storage/Files.h"
#include "engine/ui/TouchArea.h"
#include "sandbox/LocalServer.h"
#include "tests/client/ClientTest.h"

class ToolsTest : public ClientTest {};

TEST_F(ToolsTest, WritesTimes) {
    // Hours appear from 3600 seconds on, with two digits. Behind a day count they have one again:
    // 90061 is 86400 + 3600 + 60 + 1 and reads 1天1:01:01. Negative times read as zero.
    const std::pair<int, const char*> cases[] = {
        {-5, "0:00"},          {0, "0:00"},           {59, "0:59"},           {307, "5:07"},       {3599, "59:59"},
        {3600, "01:00:00"},    {3725, "01:02:05"},    {35999, "09:59:59"},    {36000, "10:00:00"}, {43200, "12:00:00"},
        {86400, "1天0:00:00"}, {90061, "1天1:01:01"}, {212399, "2天10:59:59"}};
    for (const auto& [seconds, text] : cases) EXPECT_EQ(Tools::GetTimeString(seconds), text);
    // In UTC this is 00:04:09 on that day. The eight hours on top are the zone, and the parts are
    // not padded.
    EXPECT_EQ(Tools::SecondsToString(1709597049), "2024年3月5日 8:4:9");
    EXPECT_EQ(Tools::GetHour(1709597049), 8);
}

TEST_F(ToolsTest, KeepsSmallFiles) {
    // The bar closes every line, so an empty last line can be told from none.
    auto lines = [&](const std::string& name) {
        std::string text;
        for (const std::string& line : *Tools::LoadFile(storage, name)) text += line + "|";
        return text;
    };
    Tools::CreateFile(storage, "a", "1\r\n2\r\n");
    // CreateFile adds a line end of its own, which is why three lines come back, the last one
    // empty. LoadFile drops the carriage returns.
    EXPECT_EQ(Files::Read(storage + "/a"), "1\r\n2\r\n\n");
    EXPECT_EQ(lines("a"), "1|2||");
    Tools::CreateByteFile(storage, "b", "12345", 3);
    EXPECT_EQ(lines("b"), "123|");
    Tools::DeleteFile(storage, "b");
    // A missing file gives an empty list here, whereas LoadData below gives null and keeps the
    // carriage return.
    EXPECT_EQ(lines("b"), "");
    Tools::CreateFile(storage, "../outside-of-it", "");
    EXPECT_FALSE(Files::Exists(storage + "/../outside-of-it"));

    Files::Write(storage + "/app/Config/x.txt", "a\r\nb");
    Resources::SetFolder(storage + "/app");
    Ref<List<std::string>> data = Tools::LoadData("Config/x");
    ASSERT_EQ(data->Count(), 2);
    EXPECT_EQ(data->At(0), "a\r");
    EXPECT_FALSE(Tools::LoadData("Config/y"));
}

TEST_F(ToolsTest, MakesAndEmptiesObjects) {
    Files::Write(storage + "/app/UI/x.ui",
                 "x: Widget rotation=45 layer=3 touch=yes\n    off: Widget touch=yes active=no\n");
    Resources::SetFolder(storage + "/app");
    Ref<Node> parent = Node::Make("parent");
    parent->Position({100, 0, 0});
    parent->Scale({2, 2, 1});
    // The position is taken relative to the parent, so its place at 100 does not enter, and the
    // template's rotation of 45 is reset.
    Ref<Node> made = Tools::CreateGameObject("UI/x", parent, {1, 2, 0}, {3, 3, 1});
    EXPECT_EQ(made->Position(), Vector3(1, 2, 0));
    EXPECT_EQ(made->Rotation(), 0);
    EXPECT_FALSE(Tools::CreateGameObject("UI/y", parent, {}, {}));
    EXPECT_TRUE(Logged("url:UI/y不存在"));
    EXPECT_FALSE(Tools::CreateGameObject("", parent, {}, {}));
    Ref<Template> original = Cast<Template>(Resources::Load("UI/x"));
    // This one takes a place in the world: (120 - 100) / 2 = 10 and 10 / 2 = 5, from the parent's
    // position and scale.
    EXPECT_EQ(Tools::CreateGameObjectByObjectPosition(original, parent, {120, 10, 0}, {1, 1, 1})->Position(),
              Vector3(10, 5, 0));

    Tools::ChangeMaskLayer(made, 21);
    // The layer reaches the inactive child as well, unlike the switching off of touch below.
    EXPECT_EQ(made->Child(0)->Layer(), 21);
    Tools::DisEnabelBoxCollider(made);
    EXPECT_FALSE(made->Get<TouchArea>()->Enabled());
    EXPECT_TRUE(made->Child(0)->Get<TouchArea>()->Enabled());  // a hidden one keeps its state

    Tools::ClearTransFormChild(parent);
    // Both objects made above are still counted, since destroying takes effect with the next
    // frame.
    EXPECT_EQ(parent->ChildCount(), 2);
    Frames();
    EXPECT_EQ(parent->ChildCount(), 0);
}

TEST_F(ToolsTest, ScalesEffectsButNothingElse) {
    Ref<Node> root = Node::Make("root"), inner = Node::Make("inner", root);
    root->Scale({5, 5, 5});
    Tools::ScaleParticleSystem(root, 2);
    // Without an effect below it the root keeps its scale.
    EXPECT_EQ(root->Scale(), Vector3(5, 5, 5));
    Ref<ParticleEffect> effect = inner->Add<ParticleEffect>();
    effect->startSize = 1;
    effect->startSpeed = 3;
    inner->Scale({2, 3, 1});
    inner->Active(false);
    Tools::ScaleParticleSystem(root, 2);
    // The root is set to the factor in x and y and to 1 in z, whatever it was before. Nodes below
    // are multiplied instead, hidden ones included: (2, 3, 1) becomes (4, 6, 2).
    EXPECT_EQ(root->Scale(), Vector3(2, 2, 1));
    EXPECT_EQ(inner->Scale(), Vector3(4, 6, 2));
    // Size 1 and speed 3 are both doubled, so the sum is 2 + 6.
    EXPECT_EQ(effect->startSize + effect->startSpeed, 8);
}

TEST_F(ToolsTest, DownloadsWholeFilesOrNone) {
    Ref<LocalServer> server = New<LocalServer>();
    server->onRequest = [](ServerRequest request) -> ServerAnswer {
        // Stops halfway through the body, so the client has received a part that must not end up
        // in the file.
        if (request.path == "/slow") return {.body = std::string(5000, 'x'), .stopAfter = 2500};
        return {.status = request.path == "/none" ? 404 : 200, .body = "new"};
    };
    struct Case {
        const char* path;
        bool stops, done;
    };
    // The slow answer comes twice: once the client is left waiting, once it closes the download
    // itself.
    for (const Case& test :
         {Case{"/file", false, true}, {"/none", false, false}, {"/slow", false, false}, {"/slow", true, false}}) {
        Files::Write(storage + "/file", "old");
        int called = 0;
        Ref<HttpDownLoad> download = New<HttpDownLoad>();
        download->DownLoad("http://" + server->Host() + test.path, storage + "/file", [&] { ++called; });
        if (test.stops) {
            // Some data must have arrived before Close, or the case would not test a broken
            // transfer.
            EXPECT_TRUE(Until([&] { return download->progress > 0; }));
            download->Close();
        }
        // The result is ignored because three of the four cases never finish and use up the whole
        // wait.
        Until([&] { return download->isDone; }, 10);
        EXPECT_EQ(download->isDone, test.done) << test.path;
        EXPECT_EQ(called, test.done ? 1 : 0);
        EXPECT_EQ(Files::Read(storage + "/file"), test.done ? "new" : "old");
    }
}
