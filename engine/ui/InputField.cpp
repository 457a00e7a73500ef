/*
 * Edits a line of text and shows it in a label. Keys and SetValue both pass new characters through
 * Insert, which keeps to the kind and the limit, and then Take, which stores the value, refreshes
 * the label and reports a change. One weak reference for all fields holds the focus, so at most
 * one has it. Show derives the visible part and the cursor's place from the value and cursor_, so
 * these must be set before it runs.
 */
#include "engine/ui/InputField.h"

#include "engine/base/Guard.h"
#include "engine/base/Text.h"
#include "engine/draw/Screen.h"
#include "engine/scene/Clock.h"
#include "engine/scene/Input.h"
#include "engine/ui/Listener.h"

#include <algorithm>

namespace {
Weak<InputField> selected;
constexpr const char* cursorName = "cursor";
}

void InputField::OnCreate() {
    if (!label) label = GetNode()->GetFirstBelow<Label>();
    if (label && !knowsLabel_) {
        knowsLabel_ = true;
        // Colour and text have to be read before Show below overwrites them.
        ownColor_ = label->TextColor();
        if (defaultText.empty()) defaultText = label->GetText();
        label->Encoding(false);
    }
    Show();
}

// ---- focus

bool InputField::IsSelected() const { return selected.Alive() == this; }

void InputField::Select(bool select) {
    // Only gaining the focus needs a live field; losing it must also work from OnDisable. A call
    // that changes nothing ends here and sends no focus event.
    if (select == IsSelected() || (select && !Live())) return;
    if (select && selected) selected->Select(false);
    selected = select ? Ref<InputField>(this) : nullptr;
    cursor_ = static_cast<int>(Text::Characters(value_).size());
    first_ = 0;
    Show();
    Screen::ShowKeyboard(select);
    if (Ref<Listener> listener = GetNode()->Get<Listener>()) listener->SendFocus(select);
}

void InputField::FocusOn(const Ref<Node>& touched) {
    Ref<InputField> field = touched ? touched->Get<InputField>() : nullptr;
    if (field && field->Live()) field->Select(true);
    else if (selected) selected->Select(false);
}

void InputField::OnDisable() { Select(false); }

// ---- the value

bool InputField::Allows(const std::u32string& text) const {
    if (characterLimit > 0 && Text::Length(Text::FromCharacters(text)) > characterLimit) return false;
    for (size_t i = 0; i < text.size(); ++i) {
        bool digit = text[i] >= '0' && text[i] <= '9';
        // An integer may have a minus at its start only: "-12" passes and "1-2" does not. The
        // other kinds refuse control characters.
        if (kind == Kind::Integer ? !digit && (i > 0 || text[i] != '-') : text[i] < ' ' || text[i] == 0x7f)
            return false;
    }
    return true;
}

// Tries each character in place and takes it out again if the whole text is then not allowed, so
// the rest still gets its turn. In an integer field with "12" and the cursor at 2, typing "3a4"
// gives "1234" and the cursor at 4.
void InputField::Insert(std::u32string& text, const std::u32string& typed) {
    for (char32_t letter : typed) {
        text.insert(text.begin() + cursor_, letter);
        if (Allows(text)) ++cursor_;
        else text.erase(text.begin() + cursor_);
    }
}

void InputField::Take(const std::u32string& text) {
    std::string value = Text::FromCharacters(text);
    bool changed = value != value_;
    value_ = std::move(value);
    Show();
    // Called after the value is stored and shown, so the handler meets the new state.
    if (changed) Guarded([this] { onChange(); }, [this] { return "change of \"" + GetNode()->Name() + "\""; });
}

void InputField::SetValue(const std::string& value) {
    std::u32string text;
    cursor_ = 0;
    Insert(text, Text::Characters(value));
    Take(text);
}

void InputField::OnFrame() {
    if (!IsSelected()) {
        // A text of the string table comes to the label a little later than the field is made.
        if (defaultText.empty() && value_.empty() && label) defaultText = label->GetText();
        return;
    }
    using Input::Key;
    std::u32string text = Text::Characters(value_);
    int end = static_cast<int>(text.size()), before = cursor_;
    // Insert and erase below need a cursor within the text.
    cursor_ = std::clamp(cursor_, 0, end);
    if (Input::KeyPressed(Key::Home)) cursor_ = 0;
    if (Input::KeyPressed(Key::End)) cursor_ = end;
    if (Input::KeyPressed(Key::Left) && cursor_ > 0) --cursor_;
    if (Input::KeyPressed(Key::Right) && cursor_ < end) ++cursor_;
    // The cursor steps back first and then names the character to erase: from 3 it goes to 2, and
    // character 2 goes.
    if (Input::KeyPressed(Key::Backspace) && cursor_ > 0) text.erase(--cursor_, 1);
    if (Input::KeyPressed(Key::Delete) && cursor_ < static_cast<int>(text.size())) text.erase(cursor_, 1);
    if (!Input::Typed().empty()) Insert(text, Text::Characters(Input::Typed()));
    // Delete shortens the text without moving the cursor, and the arrows move the cursor alone.
    // For the latter Take only refreshes the label.
    if (cursor_ != before || static_cast<int>(text.size()) != end) Take(text);

    if (Input::KeyPressed(Key::Enter)) {
        // The focus goes first, so a handler that selects a field is not undone afterwards.
        Select(false);
        Guarded([this] { onSubmit(); }, [this] { return "enter key in \"" + GetNode()->Name() + "\""; });
    } else if (Ref<Node> mark = label ? label->GetNode()->Find(cursorName) : nullptr) {
        // Shown for the first half of each unit of time and hidden for the second. The focus is
        // checked again because a change handler may have taken it away.
        mark->Active(IsSelected() && static_cast<int>(Clock::Time() * 2) % 2 == 0);
    }
}

// ---- looks

Ref<Font> InputField::UsedFont() const { return label->GetFont() ? label->GetFont() : Font::System(label->FontSize()); }

float InputField::WidthOf(std::u32string_view text) const {
    Ref<Font> font = UsedFont();
    float width = 0;
    for (char32_t letter : text) width += font->Advance(letter) + label->Spacing().x;
    return width;
}

void InputField::Show() {
    if (!label) return;
    bool typing = IsSelected();
    std::u32string text = Text::Characters(value_);
    if (kind == Kind::Password) text.assign(text.size(), '*');

    // A label that cuts what does not fit shows the part around the cursor.
    Label::Overflow overflow = label->GetOverflow();
    if (typing && (overflow == Label::Overflow::Clamp || overflow == Label::Overflow::Shrink)) {
        std::u32string_view all = text;
        // Scrolls back if the cursor went left of the visible part, then forward until the text up
        // to the cursor fits. With letters of equal width, room for 5 of them and the cursor at
        // the end of 8, first_ becomes 3.
        first_ = std::min(first_, cursor_);
        while (first_ < cursor_ && WidthOf(all.substr(first_, cursor_ - first_)) > label->Width()) ++first_;
        size_t count = text.size() - first_;
        while (count > 0 && WidthOf(all.substr(first_, count)) > label->Width()) --count;
        // The view named all looks into text and must not be used after this.
        text = text.substr(first_, count);
    }
    bool empty = value_.empty() && !typing;
    label->TextColor(empty || activeTextColor.a == 0 ? ownColor_ : activeTextColor);
    label->SetText(empty ? defaultText : Text::FromCharacters(text));
    ShowCursor(text.substr(0, std::min<size_t>(cursor_ - first_, text.size())));
}

/// A thin line behind the characters before it, wherever the label puts its text.
void InputField::ShowCursor(const std::u32string& before) {
    Ref<Node> mark = label->GetNode()->Find(cursorName);
    if (!IsSelected()) {
        if (mark) mark->Active(false);
        return;
    }
    if (!mark) {
        mark = Node::Make(cursorName, label->GetNode());
        Ref<Label> line = mark->Add<Label>();
        line->FontSize(label->FontSize());
        line->Depth(label->Depth() + 1);
        line->SetText("|");
    }
    mark->Get<Label>()->TextColor(label->TextColor());

    // The pivot counts three columns to a row, so a value of 5 is column 2 of row 1.
    int column = static_cast<int>(label->GetPivot()) % 3, row = static_cast<int>(label->GetPivot()) / 3;
    if (label->GetAlign() != Label::Align::Automatic) column = static_cast<int>(label->GetAlign()) - 1;
    // The free room goes to the left by halves: a label 100 wide with 40 printed starts its text
    // at -50, -20 or 10 for columns 0, 1 and 2. This needs the text already set, as Show does.
    float left = (label->Width() - label->PrintedSize().x) * column / 2 - label->Width() / 2.0f;
    float up = (label->Height() - UsedFont()->LineHeight()) * (1 - row) / 2;
    mark->Position(label->Middle() + Vector2{left + WidthOf(before), up});
    mark->Active(true);
}
