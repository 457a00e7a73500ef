/*
 * Shows the question and keeps a copy while a confirm panel stands or the scene has no panels.
 * Once panels exist and no confirm panel is up, the copy is asked again each frame until it is
 * forgotten.
 */
#include "client/core/LinkQuestion.h"

#include "client/prelude.h"

#include <optional>

namespace {
struct Question {
    std::string text;
    Callback<void(Value)> ok, cancel;
};
std::optional<Question> unanswered;
}

void LinkQuestion::Ask(const std::string& text, const Callback<void(Value)>& ok, const Callback<void(Value)>& cancel) {
    // A scene without panels leaves the question to the next one.
    if (UIManager::instance) Panels().CreateConfirmPanel(text, ok, {}, cancel, {});
    if (!UIManager::instance || Panels().nowConfirmPanel) unanswered = {text, ok, cancel};
}

void LinkQuestion::Insist() {
    if (!unanswered || !UIManager::instance || Panels().nowConfirmPanel) return;
    // Emptied before asking, because Ask stores the question anew.
    Question again = *std::exchange(unanswered, std::nullopt);
    Ask(again.text, again.ok, again.cancel);
}

void LinkQuestion::Forget() { unanswered.reset(); }
