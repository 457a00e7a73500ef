#pragma once

#include "engine/prelude.h"

/// What all mailboxes of the game write about a mail.
class MailText {
public:
    /// A title or body as the player reads it. Players who read English get the server's own English text when the
    /// string table lacks it.
    static std::string Local(std::string text, std::string english);
    /// "2024/3/5 9:7:3", in the server's time zone.
    static std::string DateFirstYear(int64_t milliseconds);
    /// "3/5/2024 9:7:3"
    static std::string DateFirstMonth(int64_t milliseconds);
};
