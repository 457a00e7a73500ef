/*
 * Packs small content folders and compares the result with what the sources ask for. Put changes
 * the sources, Pack runs the packer and returns what it told on the error stream, and All reads a
 * packed folder into a map for comparison. Sources stay in place within a test, so a later Put
 * builds on the earlier ones and a second Pack shows what a change causes. Some tests load the
 * packed files through Resources, which shows that the engine can read them.
 */
#include "tools/pack/AppContent.h"

#include "engine/assets/Resources.h"
#include "engine/assets/Template.h"
#include "engine/audio/AudioClip.h"
#include "engine/draw/Font.h"
#include "tests/tools/pack/PackFolder.h"

#include <sys/resource.h>
#include <sys/wait.h>
#include <unistd.h>

class AppContentTest : public PackFolder {};

TEST_F(AppContentTest, PacksTheSameBytesAndOnlyWhatChanged) {
    Put("tables/Hero.csv", "id,name\n1,灯\n");
    // The picture is made once per row of Hero, with $0 standing for the row's first cell: the row
    // "1,灯" makes hero1.png.
    Put("art/heroes.art", "PicRes: folder\n    heroIcon: folder\n        hero$0: portrait table=Hero who=$1\n");
    Put("music/songs.sounds", "songs: sounds\n    lake: chords=\"C Am\" brush notes=1 pluck notes=\"1 3*2\"\n");
    EXPECT_EQ(Pack(out), "");
    EXPECT_EQ(Pack(storage + "/again"), "");
    auto first = All(out);
    EXPECT_EQ(first, All(storage + "/again"));
    EXPECT_TRUE(first.contains("PicRes/heroIcon/hero1.png"));
    EXPECT_FALSE(first.contains("art/heroes.art"));

    // Nothing changed since the last run into this folder, so nothing may be written.
    Pack(out);
    EXPECT_NE(told.find(" 0 written, 0 removed"), std::string::npos) << told;
    // The row with id 1 gives way to one with id 2, so hero1.png has lost its source and is the
    // one file removed.
    Put("tables/Hero.csv", "id,name\n2,火焰\n");
    Pack(out);
    EXPECT_NE(told.find(" 2 written, 1 removed"), std::string::npos) << told;  // the table and the new picture
    EXPECT_FALSE(Files::Exists(out + "/PicRes/heroIcon/hero1.png"));
}

TEST_F(AppContentTest, WhatAnInterruptedRunWroteIsWrittenAgain) {
    // Makes a file of 2000 rows, about 12,900 bytes, well above the limit set below. Prices 1 and
    // 2 have the same length, so the size of the file does not tell the versions apart.
    auto table = [](int price) {
        std::string text = "id,price\n";
        for (int id = 0; id < 2000; ++id) text += std::to_string(id) + "," + std::to_string(price) + "\n";
        return text;
    };
    Put("tables/Shop.csv", table(1));
    Pack(out);
    auto whole = All(out);

    Put("tables/Shop.csv", table(2));
    // The packer runs in a child process, because passing the file size limit raises a signal that
    // ends the whole process. The parent waits for it and goes on with the folder it left behind.
    if (pid_t run = fork()) {
        int end;
        waitpid(run, &end, 0);
        // An ordinary exit would mean that the limit was not reached and nothing was interrupted,
        // and the rest of the test would prove nothing.
        EXPECT_TRUE(WIFSIGNALED(end));
    } else {
        rlimit size{2000, 2000};  // ends the program in the middle of a longer file
        setrlimit(RLIMIT_FSIZE, &size);
        AppContent(content, out).Pack();
        // Reached if the limit did not strike. _exit leaves without running the destructors and
        // exit handlers that the child has copied from the test program.
        _exit(0);
    }
    // The source is back to what the first run packed. A packer that relied on its record of that
    // run would take the broken file for finished.
    Put("tables/Shop.csv", table(1));
    Pack(out);
    // Compared inside EXPECT_TRUE so that a failure does not print both folders.
    EXPECT_TRUE(All(out) == whole);
}

TEST_F(AppContentTest, SpritesHaveAnyNameAndKeepTheirDistance) {
    Pack(out);
    Resources::SetFolder(out);
    Ref<Atlas> atlas = Cast<Atlas>(Resources::Load("public"));
    ASSERT_TRUE(atlas);
    std::vector<PictureArea> areas;
    // The names hold a space, parentheses, Chinese characters and a plus sign, and must be found
    // unchanged.
    for (const char* name : {"card", "shezhi (17)", "破防+"}) {
        ASSERT_TRUE(atlas->Find(name)) << name;
        areas.push_back(atlas->Find(name)->area);
    }
    // Any two different areas need a gap of 2 pixels in at least one direction: beside an area at
    // x 0 with width 40, the next may begin at x 42.
    for (const PictureArea& a : areas)
        for (const PictureArea& b : areas)
            EXPECT_TRUE(a == b || a.x + a.width + 2 <= b.x || b.x + b.width + 2 <= a.x || a.y + a.height + 2 <= b.y ||
                        b.y + b.height + 2 <= a.y);
    EXPECT_GT(atlas->Find("card")->left, 0);
    // The card is 40 by 40, so this is a pixel in its middle, which must be opaque.
    EXPECT_EQ(atlas->GetPicture()->At(areas[0].x + 20, areas[0].y + 20).a, 1);
}

TEST_F(AppContentTest, TheCacheServesOtherCheckoutsAndKnowsWhatAPictureShows) {
    auto symbols = [](const std::string& radius) {
        return "symbols: symbols\n    ball:\n        circle: at=50,50 radius=" + radius + "\n";
    };
    // The ball is drawn by a symbol from another file. A new radius thus changes the picture
    // Toys/ball.png while toys.art stays the same.
    Put("art/own.art", symbols("30"));
    Put("art/toys.art", "Toys: folder\n    ball: symbol symbol=ball\n    board: plate\n");
    Put("music/a.sounds", "a: sounds\n    ding: bell notes=c5\n");
    EXPECT_EQ(Pack(storage + "/uncached"), "");
    // The pack above ran before the cache was set. The first pack from here fills the cache, the
    // second goes to another folder, and its files must equal those made without a cache.
    cache = storage + "/cache";
    Pack(storage + "/first");
    Pack(out);
    EXPECT_EQ(All(out), All(storage + "/uncached"));

    size_t kept = All(cache).size();
    Put("art/own.art", symbols("40"));
    Put("art/more.art", "public: atlas\n    badge: dot\n");
    Pack(out);
    EXPECT_EQ(All(cache).size(), kept + 2);  // the ball and the badge, not the rest of its atlas
    EXPECT_NE(All(out)["Toys/ball.png"], All(storage + "/first")["Toys/ball.png"]);

    // Ogg files begin with "OggS". Their cached copies are replaced by a text, so finding this
    // text in a fresh folder proves that the sound was taken from the cache and not made again.
    for (const auto& [file, bytes] : All(cache))
        if (bytes.starts_with("OggS")) Files::Write(cache + "/" + file, "from the cache");
    Pack(storage + "/last");
    EXPECT_EQ(Files::Read(storage + "/last/music/ding.ogg"), "from the cache");
}

TEST_F(AppContentTest, WritesTextsAndTablesInThreeLanguages) {
    // The correction settles which of two characters the traditional text uses: the expected
    // result has 背包滿了, with the character on the right of the bar.
    Put("texts/traditional.corrections", "揹 | 背\n");
    // A line is key, English, Chinese. "\|" puts a bar into a text, and a comma comes out as a
    // backslash with a full-width comma, since plain commas part the cells of the packed table.
    Put("texts/bag.txt", "# The bag\nbag1 | Bag, \"full\" \\| empty | 背包满了\n");
    // The quotes keep the space after the colon, which is expected in the English file.
    Put("texts/time.txt", "left | \"Left: \" | 还剩：\n");
    Put("tables/item.csv", "id,name:zh,name:en,price\n1,灯,Lamp\\, lit,10\n");
    // A second file adds rows to the table item; its columns have to be the same.
    Put("tables/item.bag.csv", "id,name:zh,name:en,price\n9,门,Door,1\n");
    // The new row takes from rows[1] what it does not set: both names stay those of the lamp,
    // while the price is 10 * 1.5 = 15.
    Put("tables/item.lua", "row({id = 2, price = rows[1].price * 1.5}, rows[1])");
    // Shop is computed from the finished item table, rows of the second file and the script
    // included: 10, 15 and 1 become 5, 7.5 and 0.5. It has no translated column, so no English
    // copy is expected.
    Put("tables/Shop.lua",
        "columns('id,price')\nfor _, item in ipairs(table_rows('item')) do row(item.id, item.price / 2) end");
    EXPECT_EQ(Pack(out), "");
    auto files = All(out);
    EXPECT_EQ(files["Config/Strings.txt"], "key,text\r\nbag1,背包满了\r\nleft,还剩：\r\n");
    EXPECT_EQ(files["LanguageEnglish/Config/Strings.txt"],
              "key,text\r\nbag1,Bag\\， \"full\" | empty\r\nleft,Left: \r\n");
    EXPECT_EQ(files["LanguageTraditionalChinese/Config/Strings.txt"], "key,text\r\nbag1,背包滿了\r\nleft,還剩：\r\n");
    EXPECT_EQ(files["Config/item.txt"], "id,name,price\r\n1,灯,10\r\n2,灯,15\r\n9,门,1\r\n");
    EXPECT_EQ(files["LanguageEnglish/Config/item.txt"],
              "id,name,price\r\n1,Lamp\\， lit,10\r\n2,Lamp\\， lit,15\r\n9,Door,1\r\n");
    EXPECT_EQ(files["Config/Shop.txt"], "id,price\r\n1,5\r\n2,7.5\r\n9,0.5\r\n");
    EXPECT_FALSE(files.contains("LanguageEnglish/Config/Shop.txt"));
    EXPECT_FALSE(files.contains("tables/item.csv"));
}

TEST_F(AppContentTest, NumberFontsAreReadAsFonts) {
    Put("art/fonts.art", "Fonts: folder\n    gold: font\n        {0..9}: letters text=$\n");
    Pack(out);
    Resources::SetFolder(out);
    Ref<Font> font = Cast<Font>(Resources::Load("Fonts/gold"));
    ASSERT_TRUE(font);
    EXPECT_GT(font->Advance('8'), font->Advance('1'));
    // A character that the font lacks takes no room.
    EXPECT_EQ(font->Advance('x'), 0);
    Ref<Node> sum = Template::Read("sum: Label font=Fonts/gold text=88", "Sum.ui")->Instantiate(nullptr);
    // The label adds nothing between letters: two eights are exactly two advances wide.
    EXPECT_EQ(sum->Get<Label>()->PrintedSize().x, 2 * font->Advance('8'));
}

TEST_F(AppContentTest, SoundsLastAsLongAsTheirNotes) {
    Put("music/Scene.sounds",
        "Scene: scene\n    song: beat=0.25 bar=8 chords=\"C Am F\" loop=yes pluck notes=\"1 3 5\"\n"
        "    call: beat=0.5 flute notes=\"a4 - c5+e5*2\"\n");
    Put("music/shop.sounds", "Scene: scene\n    coin: bell notes=c6\n");
    EXPECT_EQ(Pack(out), "");
    Resources::SetFolder(out);
    auto length = [](const char* name) { return Cast<AudioClip>(Resources::Load(name))->Length(); };
    // Three chords of 8 beats at 0.25 seconds each make 6 seconds, and a looped song may have no
    // tail after them.
    EXPECT_NEAR(length("music/song"), 6, 0.001);
    // One beat for a4, one for the rest and two for the chord are 4 beats of 0.5 seconds.
    EXPECT_NEAR(length("music/call"), 2, 0.2);  // the last note fades
    // Both sources have the root Scene, so their names share one list.
    EXPECT_EQ(Files::Read(out + "/music/Scene.txt"), "name\r\nsong\r\ncall\r\ncoin");
    EXPECT_FALSE(Files::Exists(out + "/music/Scene.sounds"));
}

TEST_F(AppContentTest, TemplatesGetTheColoursThatTheyName) {
    Put("blocks/Note.ui", "params color=#dim\nNote: Label textColor=$color\n");
    Put("UI/Sky.ui", "Sky: Label textColor=#dim effectColor=#ink text=\"# 1\"\n");
    // The second round changes colors.txt alone, yet both templates must be packed anew. $color
    // stays for whoever uses the block, and "# 1" stays because it is quoted text.
    for (const char* dim : {"d9b98e", "d9b98ea0"}) {
        Put("colors.txt", "# shared\ndim " + std::string(dim) + "  # less important\nink 2a1408\n");
        EXPECT_EQ(Pack(out), "");
        EXPECT_EQ(Files::Read(out + "/blocks/Note.ui"),
                  "params color=" + std::string(dim) + "\nNote: Label textColor=$color\n");
        EXPECT_EQ(Files::Read(out + "/UI/Sky.ui"),
                  "Sky: Label textColor=" + std::string(dim) + " effectColor=2a1408 text=\"# 1\"\n");
    }
}

TEST_F(AppContentTest, TellsWhatIsBrokenAndPacksTheRest) {
    // One broken file and a part of the message it must cause. The part is searched for within the
    // output, so a case may leave out the file and line.
    struct Case {
        const char *file, *text, *told;
    };
    Put("texts/a.txt", "yes | Yes | 是\n");
    Put("tables/item.csv", "id,name:zh,name:en\n1,灯,Lamp\n");
    Put("music/songs.sounds", "songs: sounds\n    ding: bell notes=c5\n");
    Put("UI/Doors/blocks/Key.ui", "params look=card\nKey: Widget\n    face: Sprite atlas=public spriteName=$look\n");
    // The sound is called ding in its source and Ding here. The last Pack of this test must tell
    // nothing, so the difference in case has to be accepted.
    Put("UI/Good.ui", "Good: Key\n    a: Label text=@yes\n    b: Label text=3/5\n    c: Bell sound=music/Ding\n");
    // A broken file must not have the name of a good one above, because it is removed after its
    // round and the good one would be gone for the rounds that follow.
    for (const Case& broken : std::vector<Case>{
             {"texts/b.txt", "\nyes | Sure | 好\n", "texts/b.txt, line 2: the key yes stands in texts/a.txt, line 1"},
             {"texts/b.txt", "no | No\n", "texts/b.txt, line 1: no has no Chinese text"},
             {"texts/b.txt", "no | | 不\n", "no has no English text"},
             {"tables/item.b.csv", "id,name:zh,name:en\n2,门,\n", "tables/item.b.csv, line 2: name:en is missing"},
             {"tables/item.b.csv", "id,name:zh,name:en\n2,门,Door, open\n", "4 cells for 3 columns"},
             {"tables/item.b.csv", "id,name:zh,name:en\n1,门,Door\n", "the id 1 stands in tables/item.csv, line 2"},
             {"tables/item.b.csv", "id,name\n", "the columns are not those of the table's first file"},
             {"tables/Hero.csv", "id,name:zh\n", "a translated column is \"name:zh,name:en\""},
             {"tables/Hero.csv", "id,voice@music/*\n1,ding#dong\n", "Hero.csv, line 2: there is no \"music/dong\""},
             {"tables/Hero.csv", "id,frame@public:*\n1,cart\n", "there is no sprite \"cart\" in public"},
             {"tables/Hero.csv", "id,name@text\n1,no\n", "there is no text no"},
             {"tables/item.lua", "\nrow({id = 2, nmae = 1}, rows[1])",
              "tables/item.lua, line 2: there is no column nmae"},
             {"tables/item.lua", "table_rows('item')", "tables/item.lua: the table item is made from itself"},
             {"tables/item.lua", "row(1 + nil)", "tables/item.lua:1: attempt to perform arithmetic"},
             {"UI/Bad.ui", "Bad: Widget\n\n\n\n    a: Key look=cart\n",
              "UI/Bad.ui, line 5: there is no sprite \"cart\""},
             {"blocks/Key.ui", "Key: Widget\n", "blocks/Key.ui: the block Key stands in UI/Doors/blocks/Key.ui"},
             {"UI/Bad.ui", "Bad: Key face/spriteName=cart\n", "there is no sprite \"cart\" in public"},
             {"UI/Bad.ui", "Bad: Sprite atlas=private spriteName=card\n", "there is no \"private\""},
             {"UI/Bad.ui", "Bad: Image picture=Walls/stone\n", "UI/Bad.ui, line 1: there is no \"Walls/stone\""},
             {"UI/Bad.ui", "Bad: Bell sound=music/dong\n", "there is no \"music/dong\""},
             {"UI/Bad.ui", "Bad: Label text=@no\n", "UI/Bad.ui, line 1: there is no text no"},
             {"UI/Bad.ui", "One: Widget\n    a: Label text=\"open\nTwo: Widget\n",
              "UI/Bad.ui, line 2: a quote is missing"},
             {"UI/Bad.ui", "Bad: Widget\n    a: Label textColor=#dimm\n",
              "UI/Bad.ui: line 2: there is no colour \"dimm\""},
             {"colors.txt", "\ndim d9b98\n", "colors.txt, line 2: \"d9b98\" is no colour"},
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
        // The next case must meet sound content again, or its message could come from this one.
        Files::Remove(content + "/" + broken.file);
    }
    // With the broken files gone, no complaint may linger from the earlier runs.
    EXPECT_EQ(Pack(out), "");
    EXPECT_TRUE(sound);
}
