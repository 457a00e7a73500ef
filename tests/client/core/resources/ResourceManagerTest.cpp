#include "client/core/resources/ResourceManager.h"

#include "client/core/localStorage.h"
#include "client/core/resources/BundleResManager.h"
#include "client/core/update/UpdateBundleTool.h"
#include "engine/assets/Resources.h"
#include "engine/assets/Scenes.h"
#include "engine/base/Digest.h"
#include "engine/draw/Picture.h"
#include "engine/storage/Settings.h"
#include "tests/client/ClientTest.h"
#include "tests/client/core/PackageFolder.h"

namespace {
class ResourceManagerTest : public ClientTest {
public:
    ResourceManagerTest() {
        Resources::SetFolder(storage + "/app");
        resources->bundle->LoadManifest("");
        resources->bundleLanguage->LoadManifest("English");
    }
    /// The text found under a path; "-" for none.
    std::string Find(const std::string& path) {
        Ref<TextAsset> found = Cast<TextAsset>(resources->StartLoadResource(path));
        return found ? found->text : "-";
    }

    Ref<ResourceManager> resources = ResourceManager::instance;
    PackageFolder shipped{storage + "/app/bundle"}, updated{storage + "/bundle"}, english{storage + "/bundleEnglish"};
};
}

TEST_F(ResourceManagerTest, LooksInUpdatesThenInTheAppsPackagesThenInTheApp) {
    for (const char* name : {"config/a.ab", "config/b.ab"}) shipped.Add(name, "shipped");
    updated.Add("config/a.ab", "updated");
    for (const char* name : {"a", "b", "c"}) Files::Write(storage + "/app/Config/" + name + ".txt", "built in");

    EXPECT_EQ(Find("Config/A"), "updated");
    EXPECT_EQ(Find("config/b.ab"), "shipped");
    EXPECT_EQ(Find("Config/c"), "built in");
    EXPECT_EQ(Find("Config/d"), "-");
    EXPECT_EQ(Find("../bundleEnglish/x"), "-");

    // An open package keeps its content; one that was missing is looked for again.
    updated.Add("config/a.ab", "newer");
    updated.Add("config/d.ab", "came later");
    EXPECT_EQ(Find("Config/A"), "updated");
    resources->bundle->UnloadAll(true);
    EXPECT_EQ(Find("Config/A"), "newer");
}

TEST_F(ResourceManagerTest, OnlySignedTemplatesAndScenesReplaceThoseOfTheApp) {
    Digest::KeyPair keys = Digest::MakeKeyPair();
    Settings::Set("scriptKey", keys.publicKey);
    const std::string text = "downloaded: Widget\n";
    auto sign = [&](const std::string& package, const std::string& signedText) {
        return Digest::SignFile(keys.privateKey, "1/" + package, "version1000000000001", signedText);
    };
    const struct {
        std::string name, entry, signature, shown;
    } cases[] = {{"signed", "a.ui", sign("signed.ab", text), "downloaded"},
                 {"unsigned", "a.ui", "", "shipped"},
                 {"capitals", "A.UI", "", "shipped"},
                 {"changed", "a.ui", sign("changed.ab", "other: Widget\n"), "shipped"},
                 {"renamed", "a.ui", sign("signed.ab", text), "shipped"}};
    for (const auto& test : cases) {
        for (const char* folder : {"/app/", "/app/scenes/"})
            Files::Write(storage + folder + test.name + ".ui", "shipped: Widget\n");
        PackageWriter writer;
        writer.Add(test.entry, text);
        if (!test.signature.empty()) writer.Add("a.sig", test.signature);
        Files::Write(updated.path + "/" + test.name + ".ab", writer.Write());

        problems.clear();
        EXPECT_EQ(Cast<Template>(resources->StartLoadResource(test.name))->Original()->Name(), test.shown) << test.name;
        EXPECT_EQ(problems.empty(), test.shown == "downloaded") << test.name;
    }
    Ref<BundleResManager> bundle = resources->bundle;
    for (const auto& test : cases) {
        bundle->LoadScene(test.name);
        Frames();
        EXPECT_TRUE(Frame::SceneRoot()->Find(test.shown)) << test.name;
    }
}

TEST_F(ResourceManagerTest, TheCallbackHearsOfFoundAssetsOnly) {
    updated.Add("a.ab", "text");
    std::string heard;
    ResourceCallBack callback = [&](Ref<Asset> asset, Value param) {
        heard += Cast<TextAsset>(asset)->text + param.ToText();
    };
    resources->StartLoadResource("a", callback, 7);
    resources->StartLoadResource("b", callback, 8);
    EXPECT_EQ(heard, "text7");
}

TEST_F(ResourceManagerTest, OpensWhatAPackageNeedsAlsoInACircle) {
    PackageManifest manifest;
    manifest.Add("ui/panel.ab", {"atlas/common.ab", "missing/one.ab"});
    manifest.Add("missing/one.ab", {"missing/two.ab"});
    manifest.Add("missing/two.ab", {"missing/one.ab", "atlas/deep.ab"});
    updated.AddManifest(manifest);
    for (const char* name : {"ui/panel.ab", "atlas/common.ab", "atlas/deep.ab"}) updated.Add(name, name);
    resources->bundle->LoadManifest("");

    EXPECT_EQ(Find("UI/Panel"), "ui/panel.ab");
    // What is open no longer needs its file.
    Files::RemoveTree(updated.path);
    EXPECT_EQ(Find("atlas/common"), "atlas/common.ab");
    EXPECT_EQ(Find("atlas/deep"), "atlas/deep.ab");
}

TEST_F(ResourceManagerTest, LanguagePathsNeedADownloadedLanguage) {
    Files::Write(storage + "/app/LanguageEnglish/Config/Strings.txt", "built in");
    english.Add("languageenglish/config/strings.ab", "downloaded");
    const std::string path = "LanguageEnglish/Config/Strings";
    EXPECT_EQ(Find(path), "built in");  // the versions are not known yet

    auto versions = [&](const std::string& version) {
        resources->languageBundleVersion = New<MyDictionary<LanguageDefine, std::string>>();
        resources->languageBundleVersion->Set(LanguageDefine::English, version);
    };
    versions(UpdateBundleTool::NeverUpdated);
    EXPECT_EQ(Find(path), "built in");
    versions("version1000000000001");
    EXPECT_EQ(Find(path), "downloaded");
}

TEST_F(ResourceManagerTest, PicturesComeFromTheirFolders) {
    auto draw = [&](const std::string& path, int width) {
        Files::Write(storage + "/app/" + path + ".png",
                     Picture::FromPixels(width, 1, std::string(width * 4, '\xff'), "")->EncodePng());
    };
    draw(
        "PicRes/heroName/anna"
        "name",
        1);
    draw("PicRes/Icon/duanwei/-3", 2);
    draw("PicRes/chengjiu/1", 3);
    draw("LanguageEnglish/PicRes/chengjiu/1", 4);
    draw("PicRes/chengjiu/2", 5);
    Files::Write(storage + "/app/PicRes/VIP/1.txt", "no picture");
    EXPECT_EQ(resources->GetHeroName("anna")->Width(), 1);
    EXPECT_EQ(resources->GetDuanWei(-3)->Width(), 2);
    EXPECT_EQ(resources->GetChengJiu("1")->Width(), 4);
    EXPECT_EQ(resources->GetChengJiu("2")->Width(), 5);
    EXPECT_FALSE(resources->GetVIP("1"));
    EXPECT_EQ(resources->GetColor(6), "fenhong_kuang");
    EXPECT_EQ(resources->GetColor(7), "lanse_kuang");
}
