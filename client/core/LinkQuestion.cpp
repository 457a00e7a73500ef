#include "client/core/LinkQuestion.h"

#include "client/prelude.h"
#include "client/ui/popups/ConfirmPanel.h"

#include <optional>

namespace {
struct Question {
    std::string text;
    Callback<void(Value)> ok, cancel;
};
std::optional<Question> unanswered;
}

void LinkQuestion::Ask(const std::string& text, const Callback<void(Value)>& ok, const Callback<void(Value)>& cancel) {
    Panels().CreateConfirmPanel(text, ok, {}, cancel, {});
    if (Panels().nowConfirmPanel) unanswered = {text, ok, cancel};
}

void LinkQuestion::Insist() {
    if (!unanswered || !UIManager::instance || Panels().nowConfirmPanel) return;
    Question again = *unanswered;
    Ask(again.text, again.ok, again.cancel);
}

void LinkQuestion::Forget() { unanswered.reset(); }
