/*
 * Checks how labels measure, break, shrink and colour their text. Write makes a label in the
 * middle of the screen, and most sizes are expected as counts of Chinese letters, each as wide as
 * the font size. Sizes are read straight after a setter, without a capture in between. Colours are
 * read from captured pixels through Ink, which relies on the label standing in the middle.
 */
#include "engine/ui/Label.h"

#include "engine/ui/TouchArea.h"
#include "tests/engine/storage/LogLines.h"
#include "tests/engine/ui/DrawnTest.h"

namespace {
class LabelTest : public DrawnTest {
protected:
    Ref<Label> Write(const std::string& text, int fontSize = 20) {
        Ref<Label> label = Make<Label>("label", root);
        label->FontSize(fontSize);
        label->SetText(text);
        return label;
    }
    /// The strongest colour between two places on a label's line: that of the letters there.
    static std::string Ink(const Ref<Picture>& picture, const Ref<Label>& label, int from, int to, float fromTop = 0,
                           float toTop = 1) {
        std::string strongest = "000000";
        int best = 0;
        for (int x = from; x < to; ++x) {
            for (auto y = static_cast<int>(label->Height() * fromTop); y < label->Height() * toTop; ++y) {
                Vector2 pixel = Screen::ToPixel({x - label->Width() / 2.0f, label->Height() / 2.0f - y});
                Color color = picture->At(static_cast<int>(pixel.x), picture->Height() - static_cast<int>(pixel.y));
                int strength = static_cast<int>((color.r + color.g + color.b) * 255);
                if (strength <= best) continue;
                best = strength;
                // The 1 taken off here makes Shown read the row that was just measured, as Shown
                // looks one row further up.
                strongest = Shown(picture, {x - label->Width() / 2.0f, label->Height() / 2.0f - y - 1});
            }
        }
        return strongest;
    }
};
}

TEST_F(LabelTest, ItsSizeIsRightAsSoonAsTheTextIsSet) {
    Ref<Label> label = Write("");
    // An empty text still has the height of one line, which serves as the measure for the others.
    int line = label->Height();
    EXPECT_EQ(label->Width(), 0);
    EXPECT_GE(line, 20);
    struct Case {
        const char* text;
        int width, lines;
    };
    // Sizes have to be right for hidden labels too.
    for (bool shown : {true, false}) {
        root->Active(shown);
        for (const Case& text :
             {Case{"英雄", 40, 1}, Case{"英雄\n之家的", 60, 2}, Case{"\n", 0, 2}, Case{"[FF00aa]英[-]雄", 40, 1},
              Case{"[ff00AA80]英[u]雄[/u]", 40, 1}, Case{"[-]英[s]雄", 40, 1}, Case{"", 0, 1}}) {
            label->SetText(text.text);
            EXPECT_EQ(label->Width(), text.width) << text.text;
            EXPECT_EQ(label->Height(), text.lines * line) << text.text;
            EXPECT_EQ(label->LineCount(), text.lines) << text.text;
        }
    }
    label->SetText("英雄");
    label->FontSize(30);
    EXPECT_EQ(label->Width(), 60);
    label->Spacing({10, 0});
    // Two letters of 30 and one gap of 10.
    EXPECT_EQ(label->Width(), 70) << "only between letters";
}

TEST_F(LabelTest, OnlyTrueMarksAreTakenOut) {
    Ref<Label> label = Write("");
    for (auto [text, printed] : std::vector<std::pair<std::string, std::string>>{{"[FFEA96]a[-][2dff90]b", "ab"},
                                                                                 {"[F5C8AD]x[23DD83]1", "x1"},
                                                                                 {"[u]队[/u][s]5[/s]", "队5"},
                                                                                 {"[FFEA9]a", "[FFEA9]a"},
                                                                                 {"[GGEA96]a", "[GGEA96]a"},
                                                                                 {"[神剑 R.12]", "[神剑 R.12]"},
                                                                                 {"a[", "a["},
                                                                                 {"[[FF0000]]", "[]"}}) {
        label->SetText(text);
        EXPECT_EQ(label->PrintedText(), printed);
        int width = label->Width();
        label->Encoding(false);
        EXPECT_EQ(label->PrintedText(), text);
        // Written without marks while marks are off, the text must be as wide as before, so the
        // marks took no width.
        label->SetText(printed);
        EXPECT_EQ(label->Width(), width) << text;
        label->Encoding(true);
    }
}

TEST_F(LabelTest, BreaksLinesAtItsWidth) {
    Ref<Label> label = Write("");
    // The width is now given from outside and the height follows the lines.
    label->SetOverflow(Label::Overflow::Height);
    // Measures a piece of text on a label of its own, as Latin letters have no width that could be
    // written down here.
    auto shortest = [&](const std::string& text) {
        Ref<Label> alone = Write(text);
        return alone->Width();
    };
    struct Case {
        std::string text;
        int width, lines;
        float printed;
    };
    for (const Case& text :
         {Case{"一二三四五六七", 60, 3, 60}, Case{"一二三，四五", 60, 3, 60},  // a comma never begins a line
          Case{"一二 ，三", 60, 3, 45}, Case{"一二“三四”", 70, 3, 40},         // nor does a quote end one when it opens
          Case{"brave heroes", shortest("heroes") + 1, 2, static_cast<float>(shortest("heroes"))},
          Case{"brave      heroes", shortest("heroes") + 1, 2, static_cast<float>(shortest("heroes"))},
          Case{"mmmmmmmm", shortest("mmm"), 3, static_cast<float>(shortest("mmm"))},
          Case{"英雄heroes", shortest("heroes"), 2, static_cast<float>(shortest("heroes"))},
          Case{"一二\n三", 60, 2, 40}, Case{"一", 5, 1, 20}}) {
        label->SetText(text.text);
        label->Width(text.width);
        EXPECT_EQ(label->LineCount(), text.lines) << text.text;
        EXPECT_EQ(label->PrintedSize().x, text.printed) << text.text;
        EXPECT_EQ(label->Width(), text.width);
        EXPECT_EQ(label->Height(), label->PrintedSize().y);
    }
}

TEST_F(LabelTest, ShrinksOrCutsWhatDoesNotFit) {
    Ref<Label> label = Write("一二三四五六七八九十");
    int line = label->Height();
    label->SetOverflow(Label::Overflow::Shrink);
    label->Size(100, line);
    EXPECT_LE(label->PrintedSize().x, 100);
    // Ten letters of 20 need 200, so half the font size fits exactly; the lower bound leaves room
    // for rounding.
    EXPECT_GE(label->PrintedSize().x, 80) << "no smaller than needed";
    EXPECT_EQ(label->Height(), line);
    label->Size(200, line);
    // Shrinking starts from the font size that was set, not from the last smaller one.
    EXPECT_EQ(label->PrintedSize().x, 200) << "grows again";

    label->SetOverflow(Label::Overflow::Clamp);
    label->Size(60, 2 * line);
    // Three letters fit a line, so the text would need four lines; the last two are dropped.
    EXPECT_EQ(label->LineCount(), 2);
    EXPECT_EQ(label->Height(), 2 * line);
}

TEST_F(LabelTest, ColoursNestAndMultiply) {
    Ref<Label> label = Write("国[FF0000]国[00ff00]国[-]国[-]国", 30);
    Ref<Picture> picture = Screen::Capture();
    const char* expected[] = {"ffffff", "ff0000", "00ff00", "ff0000", "ffffff"};
    // Each letter is 30 wide, so the steps of 30 look at one letter at a time. A closing mark goes
    // back to the colour around it.
    for (int i = 0; i < 5; ++i) EXPECT_EQ(Ink(picture, label, i * 30, i * 30 + 30), expected[i]) << i;

    label->Alpha(0.5f);
    picture = Screen::Capture();
    EXPECT_EQ(Ink(picture, label, 30, 60), "800000");

    label->SetText("国");
    label->TextColor(Color::White());
    label->Gradient(true);
    label->GradientTop({1, 1, 0, 1});
    label->GradientBottom({0, 0, 1, 1});
    picture = Screen::Capture();
    std::string upper = Ink(picture, label, 0, 30, 0, 0.3f), lower = Ink(picture, label, 0, 30, 0.7f, 1);
    // Two lowercase hexadecimal digits compare as text just as their numbers do. The top is yellow
    // with little blue, the bottom the reverse.
    EXPECT_GT(upper.substr(0, 2), "c0");
    EXPECT_LT(upper.substr(4, 2), "40");
    EXPECT_LT(lower.substr(0, 2), "40");
    EXPECT_GT(lower.substr(4, 2), "c0");
}

TEST_F(LabelTest, TheTouchAreaFollowsTheText) {
    Ref<Label> label = Write("英雄");
    Ref<TouchArea> area = label->GetNode()->Add<TouchArea>();
    label->ResizesTouchArea(true);
    label->SetPivot(Pivot::Left);
    label->SetText("英雄之家");
    // Four letters are 80 wide, and with the left edge on the node their middle lies at 40.
    EXPECT_EQ(area->GetArea(), (Region{40, 0, 80, static_cast<float>(label->Height())}));
}

TEST_F(LabelTest, NumbersMadeOfPicturesKeepTheirColours) {
    Ref<Atlas> atlas =
        Atlas::Make(Plain(40, 30, {0, 0, 1, 1}), "1\t0 0 10 30\n2\t10 0 20 30\nother\t0 0 40 30\n", "digits");
    Ref<Label> label = Write("12x1");
    label->SetFont(Font::OfPictures(atlas, "digits"));
    label->TextColor({1, 0, 0, 1});
    // The digits are 10, 20 and 10 wide, and the x adds nothing.
    EXPECT_EQ(label->Width(), 40) << "a letter without a picture takes no room";
    EXPECT_EQ(label->Height(), 30);
    // Blue multiplied by the red text colour would be black, so the colour was not applied. The
    // place lies in the first digit, which spans -20 to -10.
    EXPECT_EQ(Shown({-19, 0}), "0000ff");
}

TEST_F(LabelTest, WithoutAFontTextsAreEmptyButSized) {
    struct Restore {
        // The font file is shared by all labels, so it is set back however the test ends.
        ~Restore() { Font::SetFile(""); }
    } restore;
    LogLines log;
    Font::SetFile("missing.ttf");
    Ref<Label> label = Write("英雄 12");
    EXPECT_GT(label->Width(), 40);
    EXPECT_GE(label->Height(), 20);
    // A second font size asks for the missing file again, yet the log must hold a single line.
    Write("other size", 30)->Width();
    Ref<Picture> picture = Screen::Capture();
    EXPECT_EQ(Ink(picture, label, 0, label->Width()), "000000");
    EXPECT_EQ(std::count(log.Text().begin(), log.Text().end(), '\n'), 1) << log.Text();
    EXPECT_TRUE(log.Has("missing.ttf"));
}
