#pragma once

#include "engine/ui/Label.h"

/// A text of one line that the player types. A touch on its node gives it the focus and one elsewhere takes
/// it away; `Listener::onFocus` of the node hears of both.
class InputField : public Component {
public:
    enum class Kind : uint8_t { Any, Integer, Password };

    /// Shows the value; found below the node when the template sets none. Its own text and colour are those
    /// of the default text.
    Ref<Label> label;
    Kind kind = Kind::Any;
    /// In UTF-16 units, as the servers count; 0 for no limit.
    int characterLimit = 0;
    /// Shown while the value is empty and the field has no focus.
    std::string defaultText;
    /// The colour of a value; fully transparent: the label's own.
    Color activeTextColor{0, 0, 0, 0};

    const std::string& GetValue() const { return value_; }
    /// Drops what the kind and the limit don't allow and calls the change handler, as typing does.
    void SetValue(const std::string& value);

    bool IsSelected() const;
    void Select(bool select);

    /// After every change of the value, also one made by code.
    Callback<void()> onChange;
    /// The enter key, which also ends the typing.
    Callback<void()> onSubmit;

    void OnCreate() override;
    void OnFrame() override;
    void OnDisable() override;

    /// The player touched that node, or none: the focus follows.
    static void FocusOn(const Ref<Node>& touched);

private:
    bool Allows(const std::u32string& text) const;
    /// Inserts the allowed characters of `typed` at the cursor.
    void Insert(std::u32string& text, const std::u32string& typed);
    void Take(const std::u32string& text);
    void Show();
    void ShowCursor(const std::u32string& before);
    Ref<Font> UsedFont() const;
    float WidthOf(std::u32string_view text) const;

    std::string value_;
    int cursor_ = 0;  // index of the character after the cursor
    int first_ = 0;   // the first visible character: a long text scrolls
    Color ownColor_;
    bool knowsLabel_ = false;
};
