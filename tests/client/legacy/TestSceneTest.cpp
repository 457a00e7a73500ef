/*
 * Starts a developers' scene with a handful of tiny files and checks what it builds and what its
 * scripts change. The constructor writes loose files and packages first, then gives the scene its
 * sprite and image, and lets a frame pass so that it can start. The tests call the scene's methods
 * in pairs: one installs a script, and the next one runs the code that the script alters.
 */
#include "client/legacy/Test.h"
#include "client/battle/HeroActiveView.h"
#include "client/config/SkillAttributeVo.h"
#include "client/config/SkillEffectVo.h"
#include "client/core/forms/AITool.h"
#include "client/core/update/UpdateBundleTool.h"
#include "client/hero/SkillDefine.h"
#include "engine/figure/Figure.h"
#include "engine/storage/Files.h"
#include "tests/client/core/PackageFolder.h"
#include "tests/client/ui/PanelsTest.h"
#include "tools/pack/PackageWriter.h"

namespace {
/// The developers' scene with the few files that it asks for.
class TestSceneTest : public PanelsTest {
public:
    TestSceneTest() {
        std::string picture = Picture::FromPixels(1, 1, "\xff\xff\xff\xff", "white")->EncodePng();
        // The atlas has one sprite covering the 1x1 picture, described in a text line ahead of the
        // PNG bytes.
        std::string atlas = "BOSSjianbian\t0 0 1 1\n" + picture;
        Files::Write(storage + "/app/Atlas/t2.atlas", atlas);
        Files::Write(storage + "/app/Heros/hero0001/hero0001_ske.figure",
                     "hero:\n    Idle: length=1\n    Run: length=1\n");
        UpdateBundleTool::SetVersionCopyed("", 1);  // else the first copy empties the packages' folder
        Pack("atlas/t2.ab", "t2.atlas", atlas);
        Pack("t2/duishouxinxitiao.ab", "duishouxinxitiao.png", picture);
        PackageFolder(storage + "/bundle").AddTemplate("prefabs/test2.ab", "test2.ui", "test2: Widget\n");
        scene->sp1 = scene->GetNode()->Add<Sprite>();
        scene->texture = scene->GetNode()->Add<Image>();
        // Comes last, so that the files, the sprite and the image are there when the scene first
        // runs.
        Frames();
    }
    // Writes a package with a single entry into the bundle folder.
    void Pack(const std::string& path, const std::string& entry, const std::string& bytes) {
        PackageWriter package;
        package.Add(entry, bytes);
        Files::Write(storage + "/bundle/" + path, package.Write());
    }

    // The leading colons are needed, as a plain Test inside a fixture means the base class from
    // the test library.
    Ref<::Test> scene = Node::Make("scene")->Add<::Test>();
};
}

TEST_F(TestSceneTest, BringsATemplateFromAPackageAndTenHeroes) {
    EXPECT_TRUE(scene->GetNode()->Find("test2"));
    RefList<HeroActiveView> heroes = scene->GetNode()->GetBelow<HeroActiveView>();
    ASSERT_EQ(heroes->Count(), 10);
    EXPECT_EQ(heroes->At(4)->armatureComponent->Playing(), "Run");
}

TEST_F(TestSceneTest, ScriptsChangeItsPictures) {
    // Two scripts should lead to the same sprite. It is emptied before each, so the second round
    // cannot pass on what the first left behind.
    for (auto install : {&::Test::TestLuaEnv, &::Test::TestLuaChangeSprite}) {
        scene->sp1->SetAtlas(nullptr);
        scene->sp1->SpriteName("");
        (*scene.*install)();
        scene->UpdateSprite();
        scene->sp1->Size(50, 50);
        scene->sp1->MakePixelPerfect();
        // The width falls from 50 to the sprite's own 1, which needs both the atlas and the sprite
        // name to be set.
        EXPECT_EQ(scene->sp1->Width(), 1);
    }
    scene->TestLuaChangeTexture();
    scene->UpdateTexture();
    EXPECT_TRUE(scene->texture->GetPicture());
    // The picture is 1 wide, so the 100 does not come from its own size.
    EXPECT_EQ(scene->texture->Width(), 100);
}

TEST_F(TestSceneTest, ScriptsGiveWordsToUnknownSkills) {
    scene->UpdateSkill();
    Ref<SkillEffectVo> effect = New<SkillEffectVo>();
    // The 2 in the expected words matches the last entry here. With no eftType set, the same
    // effect has no words from GetOtherEftString.
    effect->param = New<List<float>>(std::initializer_list<float>{3, 66, 0, 0, 2});
    EXPECT_EQ(SkillDefine::GetOtherEftBuffString(effect, 1), "附加2回合禁止治疗");
    EXPECT_EQ(SkillDefine::GetOtherEftString(effect, 1), "");
    effect->eftType = 26;
    EXPECT_TRUE(SkillDefine::GetOtherEftString(effect, 1).starts_with("若攻击暴击"));
    Ref<SkillAttributeVo> attribute = New<SkillAttributeVo>();
    attribute->type = 70;
    EXPECT_TRUE(AITool::GetOtherStaticAttribute(attribute).starts_with("每损失1%的血量"));
}
