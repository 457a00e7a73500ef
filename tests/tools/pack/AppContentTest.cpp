#include "tools/pack/AppContent.h"

#include "engine/assets/Resources.h"
#include "engine/assets/Template.h"
#include "engine/audio/AudioClip.h"
#include "engine/draw/Font.h"
#include "tests/tools/pack/PackFolder.h"

class AppContentTest : public PackFolder {};

TEST_F(AppContentTest, PacksTheSameBytesAndOnlyWhatChanged) {
    Put("Config/Hero.txt", "id,name\n1,灯\n");
    Put("art/heroes.art", "PicRes: folder\n    heroIcon: folder\n        hero$0: portrait table=Hero who=$1\n");
    Put("music/songs.sounds", "songs: sounds\n    lake: chords=\"C Am\" brush notes=1 pluck notes=\"1 3*2\"\n");
    EXPECT_EQ(Pack(out), "");
    EXPECT_EQ(Pack(storage + "/again"), "");
    auto first = All(out);
    EXPECT_EQ(first, All(storage + "/again"));
    EXPECT_TRUE(first.contains("PicRes/heroIcon/hero1.png"));
    EXPECT_FALSE(first.contains("art/heroes.art"));

    Pack(out);
    EXPECT_NE(told.find(" 0 written, 0 removed"), std::string::npos) << told;
    Put("Config/Hero.txt", "id,name\n2,火焰\n");
    Pack(out);
    EXPECT_NE(told.find(" 2 written, 1 removed"), std::string::npos) << told;  // the table and the new picture
    EXPECT_FALSE(Files::Exists(out + "/PicRes/heroIcon/hero1.png"));
}

TEST_F(AppContentTest, SpritesHaveAnyNameAndKeepTheirDistance) {
    Pack(out);
    Resources::SetFolder(out);
    Ref<Atlas> atlas = Cast<Atlas>(Resources::Load("public"));
    ASSERT_TRUE(atlas);
    std::vector<PictureArea> areas;
    for (const char* name : {"card", "shezhi (17)", "破防+"}) {
        ASSERT_TRUE(atlas->Find(name)) << name;
        areas.push_back(atlas->Find(name)->area);
    }
    for (const PictureArea& a : areas)
        for (const PictureArea& b : areas)
            EXPECT_TRUE(a == b || a.x + a.width + 2 <= b.x || b.x + b.width + 2 <= a.x || a.y + a.height + 2 <= b.y ||
                        b.y + b.height + 2 <= a.y);
    EXPECT_GT(atlas->Find("card")->left, 0);
    EXPECT_EQ(atlas->GetPicture()->At(areas[0].x + 20, areas[0].y + 20).a, 1);
}

TEST_F(AppContentTest, DrawsWhatTemplatesNameAlsoThroughBlocks) {
    Put("blocks/Key.ui",
        "params color=red\nKey: Sprite atlas=keys spriteName=btn_$color\n    sign: Sprite atlas=keys\n");
    Put("UI/Test.ui",
        "Test: Widget\n    one: Key\n    two: Key color=blue sign/spriteName=\"灯 (2)\"\n    back: Image "
        "picture=Walls/stone\n");
    EXPECT_EQ(Pack(out), "");
    Resources::SetFolder(out);
    Ref<Atlas> keys = Cast<Atlas>(Resources::Load("keys"));
    ASSERT_TRUE(keys);
    for (const char* name : {"btn_red", "btn_blue", "灯 (2)"}) EXPECT_TRUE(keys->Find(name)) << name;
    EXPECT_TRUE(Cast<Picture>(Resources::Load("Walls/stone")));
}

TEST_F(AppContentTest, NumberFontsAreReadAsFonts) {
    Put("art/fonts.art", "Fonts: folder\n    gold: font\n        {0..9}: letters text=$\n");
    Pack(out);
    Resources::SetFolder(out);
    Ref<Font> font = Cast<Font>(Resources::Load("Fonts/gold"));
    ASSERT_TRUE(font);
    EXPECT_GT(font->Advance('8'), font->Advance('1'));
    EXPECT_EQ(font->Advance('x'), 0);
    Ref<Node> sum = Template::Read("sum: Label font=Fonts/gold text=88", "Sum.ui")->Instantiate(nullptr);
    EXPECT_EQ(sum->Get<Label>()->PrintedSize().x, 2 * font->Advance('8'));
}

TEST_F(AppContentTest, SoundsLastAsLongAsTheirNotes) {
    Put("music/Scene.sounds",
        "Scene: scene\n    song: beat=0.25 bar=8 chords=\"C Am F\" loop=yes pluck notes=\"1 3 5\"\n"
        "    call: beat=0.5 flute notes=\"a4 - c5+e5*2\"\n");
    EXPECT_EQ(Pack(out), "");
    Resources::SetFolder(out);
    auto length = [](const char* name) { return Cast<AudioClip>(Resources::Load(name))->Length(); };
    EXPECT_NEAR(length("music/song"), 6, 0.001);
    EXPECT_NEAR(length("music/call"), 2, 0.2);  // the last note fades
    EXPECT_EQ(Files::Read(out + "/music/Scene.txt"), "name\r\nsong\r\ncall");
    EXPECT_FALSE(Files::Exists(out + "/music/Scene.sounds"));
}

TEST_F(AppContentTest, TellsWhatIsBrokenAndPacksTheRest) {
    struct Case {
        const char *file, *text, *told;
    };
    for (const Case& broken : std::vector<Case>{
             {"UI/Bad.ui", "One: Widget\n    a: Label text=\"open\nTwo: Widget\n",
              "UI/Bad.ui, line 2: a quote is missing"},
             {"art/bad.art", "public: atlas\n    card: plate\n", "public/card has another look already"},
             {"art/bad.art", "loose: plate\n", "art/bad.art, line 1: the root is a folder, an atlas or a font"},
             {"art/bad.art", "x: atlas\n    a: cloud\n", "\"a\": there is no kind of picture \"cloud\""},
             {"art/bad.art", "x: atlas\n    a: plate color=warm\n", "\"a\": \"warm\" is no colour"},
             {"art/bad.art", "x: folder\n    $1: plate table=None\n", "there is no table None"},
             {"music/a.sounds", "a: sounds\n    x: bell notes=c5\n    y: bel notes=c5\n",
              "music/a.sounds, line 3: there is no instrument \"bel\""},
             {"music/a.sounds", "a: sounds\n    x: beat=0.1\n        low: bell notes=\"c5 h5\"\n",
              "music/a.sounds, line 3: \"h5\" is no note"},
             {"music/a.sounds", "a: sounds\n    x: bell notes=c5 speed=2\n", "line 2: nobody knows \"speed\" here"},
             {"music/a.sounds", "a: sounds\n    x: bell notes=c5*1000000\n", "line 2: it lasts too long"}}) {
        Put(broken.file, broken.text);
        std::string said = Pack(out);
        EXPECT_NE(said.find(broken.told), std::string::npos) << said;
        EXPECT_FALSE(sound);
        EXPECT_TRUE(Files::Exists(out + "/public.atlas"));
        Files::Remove(content + "/" + broken.file);
    }
    EXPECT_EQ(Pack(out), "");
    EXPECT_TRUE(sound);
}
