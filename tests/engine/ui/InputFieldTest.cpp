/*
 * Drives input fields as a player would, with taps, typed text and keys, and compares their value,
 * their label and the focus events. MakeField builds a touchable node with a label and the field;
 * its focus changes are collected as +name and -name. Type and Keys let frames pass after each
 * input, so the field has dealt with it before a test looks. Text reaches a field only while it is
 * selected.
 */
#include "engine/ui/InputField.h"
#include "engine/ui/Listener.h"
#include "tests/engine/ui/UiTest.h"

namespace {
class InputFieldTest : public UiTest {
protected:
    Ref<InputField> MakeField(const std::string& name, Vector2 place) {
        Ref<Node> node = MakeArea(name, panel, place, 300, 40);
        Ref<Label> label = Node::Make("label", node)->Add<Label>();
        // This text and this grey are what the tests expect back whenever the field is empty and
        // not selected.
        label->SetText("name?");
        label->TextColor({0.5f, 0.5f, 0.5f, 1});
        Ref<InputField> field = node->Add<InputField>();
        Listener::Of(node)->onFocus = [this](Ref<Node> node, bool gained) {
            Hear((gained ? "+" : "-") + node->Name());
        };
        return field;
    }
    void Type(const std::string& text) {
        Input::Type(text);
        Frames();
    }
    void Keys(std::initializer_list<Input::Key> keys) {
        for (Input::Key key : keys) {
            Input::PressKey(key);
            Frames();
        }
    }
};

TEST_F(InputFieldTest, FocusFollowsTheFinger) {
    Ref<InputField> a = MakeField("a", {0, 0}), b = MakeField("b", {0, 100});
    Type("nobody listens");
    Tap({0, 0});
    EXPECT_TRUE(a->IsSelected());
    Type("one");
    Tap({0, 100});
    Type("two");
    // Both fields are 40 high, at 0 and 100, so this tap meets neither and takes the focus away.
    Tap({0, 300});
    Type("three");
    EXPECT_EQ(a->GetValue() + b->GetValue(), "onetwo");
    // The old field reports its loss before the new one reports its gain.
    EXPECT_EQ(TakeHeard(), "+a -a +b -b");

    b->Select(true);
    panel->Active(false);
    // Hiding the panel ends the focus by itself.
    EXPECT_EQ(TakeHeard(), "+b -b");
    a->Select(true);  // hidden
    EXPECT_FALSE(a->IsSelected());
}

TEST_F(InputFieldTest, KeysEditAtTheCursor) {
    using enum Input::Key;
    Ref<InputField> field = MakeField("a", {0, 0});
    int changes = 0, submits = 0;
    field->onChange = [&] { ++changes; };
    field->onSubmit = [&] { ++submits; };
    field->Select(true);
    Type("中文😀x");
    Keys({Left, Backspace});
    // One Backspace takes the whole smiley, though it is four bytes long in UTF-8.
    EXPECT_EQ(field->GetValue(), "中文x");
    // Left at the very beginning does nothing, so Delete takes the first letter.
    Keys({Home, Left, Delete});
    Type("a\nb\t");
    // Line breaks and tabs are dropped, the letters around them stay.
    EXPECT_EQ(field->GetValue(), "ab文x");
    Keys({Right, Right, Right, Backspace, End, Delete});
    EXPECT_EQ(field->GetValue(), "ab文");
    // Two typed texts, two Backspaces and one Delete changed the value; moving the cursor and
    // deleting at the end did not count.
    EXPECT_EQ(changes, 5);
    field->SetValue("ab文");
    EXPECT_EQ(changes, 5);
    field->SetValue("");
    EXPECT_EQ(changes, 6);
    Keys({Enter});
    EXPECT_EQ(submits, 1);
    EXPECT_FALSE(field->IsSelected());
}

TEST_F(InputFieldTest, TakesOnlyWhatKindAndLimitAllow) {
    struct Case {
        InputField::Kind kind;
        int limit;
        const char* typed;
        const char* value;
    } cases[] = {
        {InputField::Kind::Any, 4, "ab😀😀c", "ab😀"},  // the smiley counts twice
        {InputField::Kind::Any, 3, "ab😀c", "abc"},
        {InputField::Kind::Integer, 0, "-1a2-3 ", "-123"},
        {InputField::Kind::Password, 16, "gehe im]", "gehe im]"},
    };
    Ref<InputField> field = MakeField("a", {0, 0});
    for (const Case& sample : cases) {
        field->SetValue("");
        field->kind = sample.kind;
        field->characterLimit = sample.limit;
        field->Select(true);
        Type(sample.typed);
        EXPECT_EQ(field->GetValue(), sample.value);
        // Cleared so that the next check sees what SetValue itself lets through, not what was
        // typed.
        field->SetValue("");
        field->SetValue(sample.typed);
        EXPECT_EQ(field->GetValue(), sample.value);
    }
}

TEST_F(InputFieldTest, ShowsDefaultValueOrStars) {
    Ref<InputField> field = MakeField("a", {0, 0});
    field->activeTextColor = {1, 0, 0, 1};
    Ref<Label> label = field->label;
    EXPECT_EQ(label->GetText(), "name?");
    field->Select(true);
    EXPECT_EQ(label->GetText(), "");
    Type("[FF0000]中");
    // Marks in a typed text are shown as letters and do not colour it.
    EXPECT_EQ(label->PrintedText(), "[FF0000]中");
    EXPECT_EQ(label->TextColor(), (Color{1, 0, 0, 1}));
    field->kind = InputField::Kind::Password;
    field->SetValue("中ab");
    // One star for each letter, not for each of the five bytes.
    EXPECT_EQ(label->GetText(), "***");
    field->SetValue("");
    field->Select(false);
    EXPECT_EQ(label->GetText(), "name?");
    EXPECT_EQ(label->TextColor(), (Color{0.5f, 0.5f, 0.5f, 1}));
}

TEST_F(InputFieldTest, ATextThatCameLaterIsTheDefault) {
    Ref<InputField> field = MakeField("name", {0, 0});
    field->defaultText = "";
    field->label->SetText("Your name");
    Frames();
    field->SetValue("Ann");
    field->SetValue("");
    // The field picks up a text its label was given afterwards and shows it once the value is
    // empty again.
    EXPECT_EQ(field->label->GetText(), "Your name");
}

TEST_F(InputFieldTest, LongTextSlidesSoThatTheCursorIsSeen) {
    Ref<InputField> field = MakeField("a", {0, 0});
    field->label->SetOverflow(Label::Overflow::Clamp);
    field->label->Size(100, 30);
    field->Select(true);
    Type("0123456789abcdefghijklmnopqrstuvwxyz");
    std::string shown = field->label->GetText();
    EXPECT_LT(shown.size(), 20u);
    // The cursor stands behind the z, so the beginning is what gets cut off.
    EXPECT_EQ(shown.back(), 'z');
    Keys({Input::Key::Home});
    EXPECT_EQ(field->label->GetText().front(), '0');
    field->Select(false);
    // Without a cursor to follow, the label gets the whole value back.
    EXPECT_EQ(field->label->GetText(), field->GetValue());
}
}
