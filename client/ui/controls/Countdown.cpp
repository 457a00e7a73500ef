/*
 * Compares the seconds left with those shown in each frame while it runs, and rewrites the label
 * only when they differ.
 */
#include "client/ui/controls/Countdown.h"

#include "client/model/DataPool.h"
#include "client/prelude.h"

#include <limits>

void Countdown::Until(int64_t end, std::string sentence) {
    this->end = end;
    this->sentence = std::move(sentence);
    running = true;
    Show(SecondsLeft());
}

void Countdown::Stop() { running = false; }

int Countdown::SecondsLeft() {
    // Adding 999 rounds up: 1 ms left gives 1000 / 1000 = 1, and 0 ms gives 999 / 1000 = 0. An end
    // in the past is held at 0.
    return static_cast<int>(
        std::clamp<int64_t>((end - Data().GetServerTime() + 999) / 1000, 0, std::numeric_limits<int>::max()));
}

void Countdown::OnFrame() {
    if (!running) return;
    int left = SecondsLeft();
    if (left != shown) Show(left);
    if (left > 0) return;
    // Cleared before the call, so that `onEnd` can start the next countdown with `Until`.
    running = false;
    if (onEnd) onEnd();
}

void Countdown::Show(int seconds) {
    shown = seconds;
    std::string time = format ? format(seconds) : Tools::GetTimeString(seconds);
    GetNode()->Get<Label>()->SetText(FillMarks(sentence, {Value(time)}));
}
