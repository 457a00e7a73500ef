#pragma once

#include "engine/prelude.h"

/// Shows a text of the string table in the label on its node, and knows the names that come from there.
class LanguageTool : public Component {
public:
    std::string id;  // the text's key

    static std::string GetMapName(int charpterId);
    static std::string GetFuBenName(int fuBenType);
    static std::string GetTeShuFuBenName(int fuBenType);
    /// A text that the server wrote as a key, alone or with arguments joined by "^". `ifGetString` is false when there
    /// is no such key.
    static std::string GetEmailLocalContext(std::string origin, bool& ifGetString);
    static std::string GetEmailLocalContext(std::string origin);

    /// Once more, after the table changed.
    void Show();
    void OnCreate() override;
};
