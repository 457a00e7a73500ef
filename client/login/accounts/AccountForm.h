#pragma once

#include "client/ui/BasePanel.h"

class AccountRequest;
class InputField;

/// What the forms about accounts share: a password that is typed twice, two warnings beside it, and the wait between
/// two phone codes.
class AccountForm : public BasePanel {
public:
    CHILD_OR_NONE Ref<Label> txtWarn1;  // about the password's length
    CHILD_OR_NONE Ref<Label> txtWarn2;  // about the two passwords

    /// An input gained or lost the focus.
    virtual void InputSelect(Ref<Node> input, bool selected) = 0;
    virtual void BtnClick(Ref<Node> clicked) = 0;

protected:
    static constexpr int PasswordLength = 6;

    /// Tells the reason, a key of the string table, when something is wrong.
    static bool Refused(bool wrong, const std::string& reason);
    /// A minute lies between two codes, whichever form asks for them. Tells the player to wait.
    static bool MustWaitForCode();
    static void CodeWasSent();
    NOT_FOR_SCRIPTS static void Close(std::initializer_list<PANEL_ID> panels);
    static void Show(const Ref<Label>& warning, bool show);

    NOT_FOR_SCRIPTS void Wire(std::initializer_list<Ref<Node>> buttons, std::initializer_list<Ref<InputField>> inputs);
    /// Short passwords are warned of, long ones no longer; in between the warning stays as it is.
    void WarnOfLength(const std::string& password, const std::string& warning);
};
