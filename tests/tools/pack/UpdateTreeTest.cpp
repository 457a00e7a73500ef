/*
 * Publishes patches as a signed update tree and lets a client update itself from it over a local
 * server. Pack builds the app and then the tree from the content folder; Update runs the client's
 * update tool and waits for its final event. What arrived is then read from the script global
 * greeting, the files in the bundle folder and the recorded version. The key file ties the two
 * sides together: its public half goes into the app, and the tree is signed with the file itself.
 */
#include "tools/pack/UpdateTree.h"

#include "client/core/constants/GameEventTypeDefine.h"
#include "client/core/localStorage.h"
#include "client/core/resources/BundleResManager.h"
#include "client/core/resources/ResourceManager.h"
#include "client/core/update/UpdateBundleTool.h"
#include "client/core/update/UrlTool.h"
#include "client/prelude.h"
#include "engine/assets/Resources.h"
#include "engine/assets/Template.h"
#include "engine/script/Scripts.h"
#include "engine/storage/Files.h"
#include "engine/storage/Settings.h"
#include "sandbox/LocalServer.h"
#include "tests/Thrown.h"
#include "tests/client/ClientTest.h"
#include "tests/client/core/PackageFolder.h"
#include "tools/pack/AppContent.h"
#include "tools/pack/SigningKey.h"

#include <sys/stat.h>
#include <filesystem>

/// A client that updates itself from a packed tree.
class UpdateTreeTest : public ClientTest {
public:
    UpdateTreeTest() {
        // Requests are answered from the folder on disk, so a test changes what clients get by
        // packing again or by overwriting a file there.
        server->onRequest = [this](ServerRequest request) {
            return LocalServer::File(storage + "/update", request.path);
        };
        UrlTool::cdnUrl = "http://" + server->Host() + "/";
        Events().AddListener(GameEventTypeDefine::UPDATE_FINISH, finished);
        Put("settings.json", "{}");
        Put("art/none.art", "x: atlas\n");
    }
    void Put(const std::string& file, const std::string& text) { Files::Write(content + "/" + file, text); }
    bool Pack() {
        testing::internal::CaptureStdout();
        // Loading a key whose file does not exist makes a new pair, so the first Pack of a test
        // creates the publisher.
        std::string publicKey = SigningKey::Load(key).publicKey;
        // The app comes first because the tree is made from it, and if packing the app fails no
        // tree is written. The 1 given to Write becomes the folder playerTest/1.
        bool sound = AppContent(content, storage + "/app", publicKey).Pack() &&
                     UpdateTree(content, storage + "/app", storage + "/update/playerTest", key).Write(1);
        testing::internal::GetCapturedStdout();
        Settings::Load(storage + "/app/settings.json");
        Resources::SetFolder(storage + "/app");
        return sound;
    }
    /// As at the start of a run: no package is open yet.
    void Update(const std::string& tag = "") {
        ResourceManager::instance->bundle->UnloadAll(true);
        // Counted before the start, so an update that finishes within StartUpdate is noticed too.
        int before = runs;
        tool->StartUpdate(tag);
        ASSERT_TRUE(Until([&] { return runs > before; }));
        Frames();
    }

    // Scripts change this global and it outlives an update. A test that must know whether a script
    // ran again sets it to "none" first.
    static std::string Greeting() { return ScriptTable::Globals()->Get("greeting").Get<std::string>(); }

    std::string content = storage + "/content", key = storage + "/publisher.key";
    Ref<LocalServer> server = New<LocalServer>();
    Ref<UpdateBundleTool> tool = Node::Make("start screen")->Add<UpdateBundleTool>();
    int runs = 0;
    CallBackFunctionWithObject finished = [this](Value) { ++runs; };
};

TEST_F(UpdateTreeTest, ClientsTakeEachVersionAndRunItsSignedScripts) {
    Thrown::Expect("no valid signature");
    Put("patch/version1000000000001/luaHotFix/1 Greeting.lua", "greeting = '你好'");
    Put("patch/version1000000000001/Notes/灯 (1).txt", "first");
    Put("patch/version1000000000001/Panels/a.lua", "return 1");
    ASSERT_TRUE(Pack());
    Update();
    EXPECT_EQ(Greeting(), "你好");
    EXPECT_EQ(Cast<TextAsset>(ResourceManager::instance->StartLoadResource("Notes/灯 (1)"))->text, "first");
    EXPECT_EQ(UpdateBundleTool::GetMaxVersion(""), "version1000000000001");

    // With a new script come words for it, and a text takes the place of a panel's script.
    Put("patch/version1000000000002/luaHotFix/2 More.lua", "greeting = greeting .. '！'");
    Put("patch/version1000000000002/luaHotFix/words.txt", "hello");
    Put("patch/version1000000000002/Panels/a.txt", "none");
    ASSERT_TRUE(Pack());
    Update();
    EXPECT_EQ(Greeting(), "你好！");
    EXPECT_EQ(UpdateBundleTool::GetMaxVersion(""), "version1000000000002");

    // Another publisher's script is not run.
    Files::Remove(key);
    Settings::Set("scriptKey", SigningKey::Load(key).publicKey);
    Scripts::Run("greeting = 'none'", "test");
    Update();
    EXPECT_EQ(Greeting(), "none");
    EXPECT_TRUE(Logged("no valid signature"));
}

TEST_F(UpdateTreeTest, ATemplateArrivesWithTheColoursThatItNames) {
    Put("colors.txt", "dim d9b98e\n");
    Put("patch/version1000000000001/UI/Note.ui", "Note: Label textColor=#dim\n");
    ASSERT_TRUE(Pack());
    Update();
    Ref<Node> note = Cast<Template>(ResourceManager::instance->StartLoadResource("UI/Note"))->Instantiate(nullptr);
    // The patch names #dim, but the client gets the digits d9b98e in its place and needs no
    // colors.txt.
    EXPECT_EQ(note->Get<Label>()->TextColor(), Color::Bytes(0xd9, 0xb9, 0x8e));
}

/// A server that gives out the wrong file, or somebody in its place, keeps no player from the rest.
TEST_F(UpdateTreeTest, AScriptThatIsNotSignedForItsPlaceIsAwaitedWhileTheGameGoesOn) {
    // Each version puts its script package at this same path, in lower case. The test therefore
    // keeps the bytes of each version to serve them again later.
    const std::string served = storage + "/update/playerTest/1/VersionBundle/luahotfix/fix.ab",
                      unsignedScript = PackageFolder::Bytes("greeting = 'unsigned'");
    auto publish = [&](const std::string& number) {
        Put("patch/version100000000000" + number + "/luaHotFix/Fix.lua", "greeting = '" + number + "'");
        // The note shows whether the rest of a version arrived, independently of the script.
        Put("patch/version100000000000" + number + "/Notes/" + number + ".txt", number);
        ASSERT_TRUE(Pack());
    };
    // What the script says after the next start, which brings the rest of the version.
    auto start = [&](const std::string& number) {
        Scripts::Run("greeting = 'none'", "test");
        Update();
        // The player must not be asked anything, and the version counts as reached even when its
        // script was refused.
        EXPECT_TRUE(panels->asked.empty());
        EXPECT_EQ(UpdateBundleTool::GetMaxVersion(""), "version100000000000" + number);
        EXPECT_TRUE(Files::Exists(storage + "/bundle/notes/" + number + ".ab"));
        return Greeting();
    };
    publish("1");
    const std::string first = Files::Read(served).value();
    EXPECT_EQ(start("1"), "1");

    publish("2");
    const std::string second = Files::Read(served).value();
    // One is a real package without a signature, the other no package at all. Both times the
    // script of version 1 keeps running although version 2 is recorded.
    for (const std::string& wrong : {unsignedScript, std::string("no package")}) {
        Files::Write(served, wrong);
        EXPECT_EQ(start("2"), "1");
    }
    Files::Write(served, second);
    // The version number is the same as before, so the script must have been awaited and fetched
    // on its own.
    EXPECT_EQ(start("2"), "2");

    publish("3");
    const std::string third = Files::Read(served).value();
    // This script has the publisher's signature, but for version 1. The client must stay with the
    // script of version 2 and not step back.
    Files::Write(served, first);
    EXPECT_EQ(start("3"), "2");
    Files::Write(served, third);
    EXPECT_EQ(start("3"), "3");

    // By a second name for its package, and under another name in there, the old script comes no better.
    Files::Write(served, PackageFolder::Bytes("greeting = '1'", Package::FromBytes(first, "first")->Signature()));
    // The entry spells the path of the package with "./" in front, so that the same file is asked
    // for under a second name.
    localStorage::setItem("RetryPath[1]", R"(["./luahotfix/fix.ab"])");
    EXPECT_EQ(start("3"), "3");

    // A device without any version takes whatever the publisher signed, and nothing else.
    for (const char* record : {"maxVersionJson", "versionCopyed", "RetryPath[1]"}) localStorage::setItem(record, "");
    Thrown::Expect("script luahotfix/fix.ab");
    Files::Write(served, unsignedScript);
    EXPECT_EQ(start("3"), "none");
    // The same bytes were refused above, when a newer version was on record. With the records
    // emptied there is nothing to compare with, and the signature is enough.
    Files::Write(served, first);
    EXPECT_EQ(start("3"), "1");
}

TEST_F(UpdateTreeTest, ALanguageHasItsOwnPackages) {
    Put("texts/town.txt", "hello | Hello | 你好\n");
    Put("patch/English/version1000000000002/LanguageEnglish/Config/Extra.txt", "more");
    ASSERT_TRUE(Pack());
    Update("English");
    EXPECT_EQ(UpdateBundleTool::GetMaxVersion("English"), "version1000000000002");
    // The patch holds just Extra.txt. The strings come from texts/town.txt, whose English half was
    // packed with the app.
    for (const char* name : {"strings", "extra"})
        EXPECT_TRUE(Files::Exists(storage + "/bundleEnglish/languageenglish/config/" + name + ".ab")) << name;
}

TEST_F(UpdateTreeTest, TellsWrongNamesAndKeepsTheKeySecret) {
    Put("patch/version7/a.txt", "a");
    Put("patch/version1000000000001/a#b.txt", "b");
    Put("patch/version1000000000001/good.txt", "c");
    testing::internal::CaptureStderr();
    // The tree is written all the same, with the one good file in it. So the failure is told by
    // UpdateTree: had the app failed, Pack would have stopped before the tree.
    EXPECT_FALSE(Pack());
    std::string told = testing::internal::GetCapturedStderr();
    EXPECT_NE(told.find("version7"), std::string::npos) << told;
    EXPECT_NE(told.find("a#b.txt: no package can have that name"), std::string::npos) << told;
    EXPECT_EQ(Files::Read(storage + "/update/playerTest/1/versiontable.txt"), "version1000000000001.txt");
    EXPECT_EQ(Files::Read(storage + "/update/playerTest/1/version1000000000001.txt"), "bundle\ngood.ab\n");

    struct stat status {};
    ASSERT_EQ(stat(key.c_str(), &status), 0);
    // The mask 077 covers the rights of the group and of others. Mode 0600 passes, while 0640
    // would leave 040.
    EXPECT_EQ(status.st_mode & 077, 0u);
    std::string secret = SigningKey::Load(key).privateKey;
    for (const char* folder : {"/app", "/update"})
        for (const std::string& file : Files::List(storage + folder, Files::Depth::WholeTree))
            EXPECT_EQ(Files::Read(storage + folder + "/" + file)->find(secret), std::string::npos) << file;
}

/// Whoever installed the app anew would get nothing that another key signed.
TEST_F(UpdateTreeTest, OnlyTheKeyOfThePackedAppSignsItsUpdates) {
    const std::string another = storage + "/another.key", mistyped = storage + "/publisher.kye", out = storage + "/out";
    // Makes this key file exist. The other path stays without a file, so the loop tries both a
    // wrong key and a missing one.
    SigningKey::Load(another);
    ASSERT_TRUE(Pack());
    for (const std::string& wrong : {another, mistyped})
        EXPECT_THROW(UpdateTree(content, storage + "/app", out, wrong).Write(1), std::runtime_error) << wrong;
    // A mistyped path must not quietly become a new publisher, and a refused run must leave no
    // tree behind.
    EXPECT_FALSE(Files::Exists(mistyped));
    EXPECT_FALSE(Files::Exists(out));

    testing::internal::CaptureStdout();
    // This app is packed without a public key, so there is none that the signing key would have to
    // match.
    EXPECT_TRUE(AppContent(content, storage + "/keyless").Pack());
    EXPECT_TRUE(UpdateTree(content, storage + "/keyless", out, another).Write(1));
    testing::internal::GetCapturedStdout();
}

/// The build packs the content again whenever this file changes.
TEST_F(UpdateTreeTest, TheHalfThatChecksChangesWithTheTextOfTheKeyWhateverItsDate) {
    namespace fs = std::filesystem;
    const std::string half = storage + "/script.key", another = storage + "/another.key";
    const fs::file_time_type longAgo = fs::file_time_type::clock::now() - std::chrono::hours(1000);
    std::string first = SigningKey::Load(key).publicKey, second = SigningKey::Load(another).publicKey;
    EXPECT_TRUE(SigningKey::WritePublic(key, half));
    EXPECT_EQ(Files::Read(half), first);

    // The old date serves as a mark: had the file been written again with the same text, its date
    // would be new.
    fs::last_write_time(half, longAgo);
    EXPECT_TRUE(SigningKey::WritePublic(key, half));
    EXPECT_EQ(fs::last_write_time(half), longAgo);

    // The other key takes the place of the first with a date just as old. A check by date would
    // see no change, so the new text must be what counts.
    fs::last_write_time(another, longAgo);
    fs::rename(another, key);
    EXPECT_TRUE(SigningKey::WritePublic(key, half));
    EXPECT_EQ(Files::Read(half), second);
}
