#include "client/core/update/UpdateBundleTool.h"

#include "client/config/SkillAttributeVo.h"
#include "client/core/constants/GameEventTypeDefine.h"
#include "client/core/forms/AITool.h"
#include "client/core/localStorage.h"
#include "client/core/update/UrlTool.h"
#include "client/prelude.h"
#include "engine/assets/Resources.h"
#include "engine/base/Digest.h"
#include "engine/script/Scripts.h"
#include "engine/storage/KeyValueStore.h"
#include "engine/storage/Settings.h"
#include "sandbox/LocalServer.h"
#include "tests/Thrown.h"
#include "tests/client/ClientTest.h"
#include "tests/client/core/PackageFolder.h"
#include "tests/engine/storage/KilledWriter.h"

namespace {
const std::string mainFolder = "/playerTest/1/", englishFolder = "/playerTest/LanguageBundle/1/English/";

/// An update server whose files the test sets, and a client that was installed a moment ago.
class UpdateBundleToolTest : public ClientTest {
public:
    UpdateBundleToolTest() {
        Resources::SetFolder(storage + "/app");
        Settings::Set("scriptKey", keys.publicKey);
        server->onRequest = [this](ServerRequest request) {
            asked.push_back(request.path);
            queries.push_back(request.query);
            auto answer = answers.find(request.path);
            return answer == answers.end() ? ServerAnswer{.status = 404, .body = "no such file"} : answer->second;
        };
        UrlTool::cdnUrl = "http://" + server->Host() + "/";
        tool = Node::Make("start screen")->Add<UpdateBundleTool>();
        Events().AddListener(GameEventTypeDefine::UPDATE_FINISH, finished);
        Events().AddListener(GameEventTypeDefine::UPDATE_PROGRESS, progressed);
    }

    void Serve(const std::string& path, const std::string& text) {
        answers[path] = {.body = path.ends_with(".ab") ? PackageFolder::Bytes(text) : text};
    }
    void Run(const std::string& tag = "") {
        asked.clear();
        int before = runs;
        tool->StartUpdate(tag);
        EXPECT_TRUE(Until([&] { return runs > before; }, 600));
    }
    /// The text of a package, or the bytes of any other file.
    std::string Downloaded(const std::string& path) {
        std::string bytes = Files::Read(storage + "/" + path).value_or("-");
        return bytes.starts_with("PK") ? Package::FromBytes(bytes, path)->Read("asset.txt").value() : bytes;
    }
    std::string Stored(const std::string& key) { return localStorage::getItem(key); }
    int Asked(const std::string& path) { return static_cast<int>(std::count(asked.begin(), asked.end(), path)); }

    const Digest::KeyPair keys = Digest::MakeKeyPair();
    Ref<LocalServer> server = New<LocalServer>();
    std::map<std::string, ServerAnswer> answers;
    std::vector<std::string> asked, queries;
    Ref<UpdateBundleTool> tool;
    int runs = 0;
    std::string progress;
    CallBackFunctionWithObject finished = [this](Value) { ++runs; };
    CallBackFunctionWithObject progressed = [this](Value text) { progress += text.Get<std::string>() + " "; };
};
}

TEST_F(UpdateBundleToolTest, FetchesWhatIsNewerThanWhatWasStored) {
    Serve(mainFolder + "versiontable.txt",
          "version1000000000001.txt\r\nversion1000000000002.txt\r\nversion1000000000003.txt");
    for (int i = 1; i <= 3; ++i)
        Serve(mainFolder + "version100000000000" + std::to_string(i) + ".txt",
              "a.ab\r\nx/" + std::to_string(i) + ".ab\r\n\r\n");
    for (const char* path : {"a.ab", "x/1.ab", "x/2.ab", "x/3.ab"}) Serve(mainFolder + "VersionBundle/" + path, path);

    UpdateBundleTool::SetVersionCopyed("", 1);
    UpdateBundleTool::SetMaxVersion("", "version1000000000001");
    Run();
    EXPECT_EQ(asked,
              (std::vector<std::string>{mainFolder + "versiontable.txt", mainFolder + "version1000000000002.txt",
                                        mainFolder + "version1000000000003.txt", mainFolder + "VersionBundle/a.ab",
                                        mainFolder + "VersionBundle/x/2.ab", mainFolder + "VersionBundle/x/3.ab"}));
    EXPECT_EQ(queries.back(), "version=1000000000003");
    EXPECT_EQ(progress, "0#0#2 0#1#2 1#0#3 1#1#3 1#2#3 1#3#3 ");
    EXPECT_EQ(Downloaded("bundle/x/3.ab"), "x/3.ab");
    EXPECT_EQ(Stored("maxVersionJson"), R"({"patch":"version1000000000003"})");

    progress.clear();
    Run();
    EXPECT_EQ(asked.size(), 1u);
    EXPECT_EQ(progress, "1#0#0 ");
}

TEST_F(UpdateBundleToolTest, AFailingVersionFileIsAskedForAgainAndNeverSkipped) {
    Serve(mainFolder + "versiontable.txt", "version1000000000001.txt");
    UpdateBundleTool::SetVersionCopyed("", 1);
    tool->StartUpdate("");
    const std::string file = mainFolder + "version1000000000001.txt";
    EXPECT_TRUE(Until([&] { return Asked(file) == 11; }));
    Frames(60);
    EXPECT_EQ(Asked(file), 11);
    EXPECT_EQ(runs, 0);
    EXPECT_EQ(Stored("maxVersionJson"), "");

    Serve(file, "a.ab");
    Serve(mainFolder + "VersionBundle/a.ab", "a");
    ASSERT_EQ(panels->asked.size(), 1u);
    EXPECT_EQ(panels->asked[0].text, Tr("denglu0141"));
    panels->asked[0].ok();
    EXPECT_TRUE(Until([&] { return runs == 1; }));
    EXPECT_EQ(Downloaded("bundle/a.ab"), "a");
    EXPECT_EQ(Stored("maxVersionJson"), R"({"patch":"version1000000000001"})");
}

TEST_F(UpdateBundleToolTest, ASignInPageIsNoVersionNoListAndNoPackage) {
    const ServerAnswer page{.body = "<html>\nwindow.location = 'wifi';\nversionX.txt\n</html>"};
    const std::string list = mainFolder + "version1000000000001.txt", package = mainFolder + "VersionBundle/a.ab";
    UpdateBundleTool::SetVersionCopyed("", 1);
    answers[mainFolder + "versiontable.txt"] = page;
    Run();
    EXPECT_EQ(asked.size(), 1u);
    EXPECT_EQ(Stored("maxVersionJson"), R"({"patch":"version1000000000000"})");

    UpdateBundleTool::SetMaxVersion("", "window");  // as an earlier release stored it
    Serve(mainFolder + "versiontable.txt", "version1000000000001.txt");
    answers[list] = answers[package] = page;
    tool->StartUpdate("");
    ASSERT_TRUE(Until([&] { return panels->asked.size() == 1; }));
    Serve(list, "a.ab");
    panels->asked[0].ok();
    ASSERT_TRUE(Until([&] { return panels->asked.size() == 2; }));
    EXPECT_EQ(Downloaded("bundle/a.ab"), "-");
    Serve(package, "a");
    panels->asked[1].ok();
    EXPECT_TRUE(Until([&] { return runs == 2; }));
    EXPECT_EQ(Downloaded("bundle/a.ab"), "a");
}

TEST_F(UpdateBundleToolTest, ASilentPackageIsLeftForTheNextStart) {
    Serve(mainFolder + "versiontable.txt", "version1000000000001.txt");
    Serve(mainFolder + "version1000000000001.txt", "a/x.ab\nb.ab");
    const std::string silent = mainFolder + "VersionBundle/a/x.ab";
    answers[silent] = {.delay = ServerAnswer::never};
    Serve(mainFolder + "VersionBundle/b.ab", "b");
    UpdateBundleTool::SetVersionCopyed("", 1);

    float start = Clock::Time();
    Run();
    EXPECT_EQ(Asked(silent), 11);
    EXPECT_NEAR(Clock::Time() - start, 33, 2);
    EXPECT_EQ(Stored("RetryPath[1]"), R"(["a/x.ab"])");
    EXPECT_EQ(Downloaded("bundle/b.ab"), "b");

    // A language has its own list and never asks for what the main set lacks.
    Serve(englishFolder + "versiontable.txt", "");
    UpdateBundleTool::SetVersionCopyed("English", 1);
    Run("English");
    EXPECT_EQ(asked, std::vector<std::string>{englishFolder + "versiontable.txt"});

    // Nor does it keep anybody out when the server has it no more.
    answers.erase(silent);
    Run();
    EXPECT_EQ(Stored("RetryPath[1]"), R"(["a/x.ab"])");

    Serve(silent, "x");
    Run();
    EXPECT_EQ(Asked(silent), 1);
    EXPECT_EQ(Downloaded("bundle/a/x.ab"), "x");
    EXPECT_EQ(Stored("RetryPath[1]"), "[]");
}

TEST_F(UpdateBundleToolTest, NothingIsWrittenOutsideOfTheSet) {
    Serve(mainFolder + "versiontable.txt", "version1000000000001.txt");
    Serve(mainFolder + "version1000000000001.txt", "../values.db\n/etc/x\na\\..\\..\\b\nc:/d\nfine.ab");
    Serve(mainFolder + "VersionBundle/fine.ab", "fine");
    UpdateBundleTool::SetVersionCopyed("", 1);
    Run();
    EXPECT_EQ(asked.size(), 3u);
    EXPECT_EQ(Downloaded("bundle/fine.ab"), "fine");
    EXPECT_TRUE(Logged("../values.db"));

    UpdateBundleTool::SetVersionCopyed("", 0);
    Run("/../..");
    EXPECT_TRUE(asked.empty());
    EXPECT_EQ(Downloaded("bundle/fine.ab"), "fine");
}

TEST_F(UpdateBundleToolTest, APackageThatCannotBeWrittenCountsAsFailed) {
    Serve(mainFolder + "versiontable.txt", "version1000000000001.txt");
    Serve(mainFolder + "version1000000000001.txt", "a.ab");
    Serve(mainFolder + "VersionBundle/a.ab", "a");
    Files::MakeFolders(storage + "/bundle/a.ab/in the way");
    UpdateBundleTool::SetVersionCopyed("", 1);
    tool->StartUpdate("");
    EXPECT_TRUE(Until([&] { return Asked(mainFolder + "VersionBundle/a.ab") == 11; }));
    Frames(60);
    ASSERT_EQ(panels->asked.size(), 1u);
    EXPECT_EQ(panels->asked[0].text, Tr("denglu0069"));
    EXPECT_EQ(runs, 0);
    EXPECT_EQ(Stored("maxVersionJson"), "");
}

TEST_F(UpdateBundleToolTest, DamagedRecordsAndADeadServerStopNoStart) {
    for (const char* key : {"maxVersionJson", "versionCopyed", "RetryPath[1]"})
        for (const char* text : {"{", "[{}]", "7", R"({"patch":[]})"}) {
            localStorage::setItem(key, text);
            Run();
        }
    UrlTool::cdnUrl = "http://127.0.0.1:1/";
    Run();
    EXPECT_EQ(UpdateBundleTool::GetMaxVersion(""), UpdateBundleTool::NeverUpdated);
}

TEST_F(UpdateBundleToolTest, AReviewedAppAsksNobody) {
    game->inReview = true;
    Run();
    EXPECT_TRUE(asked.empty());
}

// ---- the copy of what came with the app

TEST_F(UpdateBundleToolTest, TheFirstRunCopiesThePackagesOfTheApp) {
    PackageFolder shipped(storage + "/app/bundle");
    for (const char* name : {"a.ab", "deep/er/b.ab"}) shipped.Add(name, "shipped");
    Files::Write(shipped.path + "/filelist.txt", "a.ab\r\nmissing.ab\ndeep/er/b.ab\n../../out.ab\n");
    Files::Write(storage + "/bundle/old.ab", "of an older version");
    UpdateBundleTool::SetMaxVersion("", "version1000000000005");
    Run();
    EXPECT_EQ(Files::List(storage + "/bundle", Files::Depth::WholeTree),
              (std::vector<std::string>{"a.ab", "deep/er/b.ab", "filelist.txt"}));
    EXPECT_EQ(UpdateBundleTool::GetVersionCopyed(""), 1);
    EXPECT_EQ(UpdateBundleTool::GetMaxVersion(""), UpdateBundleTool::NeverUpdated);

    Files::Write(storage + "/bundle/new.ab", "downloaded");
    Run();
    EXPECT_EQ(Downloaded("bundle/new.ab"), "downloaded");
}

TEST_F(UpdateBundleToolTest, ACopyThatWasCutShortBeginsAnew) {
    PackageFolder shipped(storage + "/app/bundle");
    std::string list;
    for (int i = 0; i < 20; ++i) {
        shipped.Add(std::to_string(i) + ".ab", "shipped");
        list += std::to_string(i) + ".ab\n";
    }
    Files::Write(shipped.path + "/filelist.txt", list);
    tool->StartUpdate("");
    EXPECT_TRUE(Until([&] { return Files::Exists(storage + "/bundle/3.ab"); }));
    tool->GetNode()->Destroy();  // the player leaves
    Frames(60);
    EXPECT_FALSE(Files::Exists(storage + "/bundle/19.ab"));

    tool = Node::Make("start screen")->Add<UpdateBundleTool>();
    Run();
    EXPECT_TRUE(Files::Exists(storage + "/bundle/19.ab"));
}

/// Kills the program again and again, in the first copy and in the update. Each start goes on from there.
TEST_F(UpdateBundleToolTest, AKilledProgramLeavesWholePackagesAndStartsAgain) {
    PackageFolder shipped(storage + "/app/bundle");
    std::string list, versions;
    auto body = [](const std::string& name) { return name + std::string(200000, 'x') + name; };
    for (int i = 1; i < 10; ++i) {
        std::string name = std::to_string(i) + ".ab", version = "version100000000000" + std::to_string(i) + ".txt";
        Files::Write(shipped.path + "/" + name, body(name));
        list += name + "\n";
        versions += (i > 1 ? "\n" : "") + version;
        Files::Write(storage + "/web" + mainFolder + version, "new" + name);
        Files::Write(storage + "/web" + mainFolder + "VersionBundle/new" + name,
                     PackageFolder::Bytes(body("new" + name)));
    }
    Files::Write(shipped.path + "/filelist.txt", list);
    Files::Write(storage + "/web" + mainFolder + "versiontable.txt", versions);
    UrlTool::cdnUrl = "file://" + storage + "/web/";

    auto packages = [&] {
        int count = 0;
        for (const std::string& name : Files::List(storage + "/bundle", Files::Depth::WholeTree)) {
            if (!name.ends_with(".ab")) continue;
            EXPECT_EQ(Downloaded("bundle/" + name), body(name)) << name;
            ++count;
        }
        return count;
    };
    int copied = 0, updated = 0;
    for (int frames = 3; frames < 100; frames += 6) {
        KeyValueStore::Close();
        RunUntilKilled(frames, [&](int frame) {
            if (frame > frames) pause();  // on a busy machine the kill comes late
            if (frame == 0) {
                KeyValueStore::Open(storage + "/values.db");
                tool->StartUpdate("");
            }
            Frames();
        });
        ASSERT_TRUE(KeyValueStore::Open(storage + "/values.db"));
        int found = packages();
        bool copyDone = UpdateBundleTool::GetVersionCopyed("") == 1,
             updateDone = UpdateBundleTool::GetMaxVersion("") == "version1000000000009";
        copied += copyDone;
        updated += updateDone;
        EXPECT_GE(found, updateDone ? 18 : copyDone ? 9 : 0) << frames;
    }
    EXPECT_GT(copied, updated);  // some died in either half
    Run();
    EXPECT_EQ(packages(), 18);
    EXPECT_EQ(UpdateBundleTool::GetMaxVersion(""), "version1000000000009");
}

// ---- downloaded scripts

TEST_F(UpdateBundleToolTest, OnlySignedScriptsRunAndOnlyAfterTheMainSet) {
    Thrown::Expect("script luaHotFix/");
    PackageFolder packages(storage + "/bundle");
    auto script = [&](const std::string& name, const std::string& text, const std::string& signedName,
                      const std::string& signedText) {
        packages.Add(
            "luahotfix/" + name, text,
            Digest::SignFile(keys.privateKey, "1/luahotfix/" + signedName, "version1000000000001", signedText));
    };
    script("a.ab", "ran = (ran or '') .. 'a'", "a.ab", "ran = (ran or '') .. 'b'");  // changed after signing
    script("b.ab", "error('broken')", "b.ab", "error('broken')");
    script("c.ab", "ran = (ran or '') .. 'c'", "d.ab", "ran = (ran or '') .. 'c'");  // another one's signature
    packages.Add("luahotfix/d.ab", "ran = (ran or '') .. 'd'");
    const std::string mended =
        "ran = (ran or '') .. 'e' hotfix(AITool, 'GetOtherStaticAttribute', function() return 'mended' end)";
    script("e.ab", mended, "e.ab", mended);
    const std::string list =
        "luaHotFix/a.ab#a\r\nluaHotFix/b.ab#b\nluaHotFix/c.ab#c\nluaHotFix/d.ab#d\nno entry\nluaHotFix/none.ab#n\n\n"
        "luaHotFix/e.ab#e";
    packages.Add("luahotfix/luatable.ab", list);
    auto ran = [] { return ScriptTable::Globals()->Get("ran").ToText(); };

    for (const char* tag : {"", "English"}) UpdateBundleTool::SetVersionCopyed(tag, 1);
    Run("English");
    EXPECT_NE(ran(), "e");
    Run();
    EXPECT_EQ(ran(), "e");
    RefList<SkillAttributeVo> effects = NewList();
    effects->Add(New<SkillAttributeVo>(New<List<std::string>>(std::initializer_list<std::string>{"45", "1.5", "0.5"})));
    EXPECT_EQ(AITool::GetStaticAttribute(effects, 3), "mended");

    // Without a key nothing runs.
    Settings::Set("scriptKey", "");
    Run();
    EXPECT_EQ(ran(), "e");
}
