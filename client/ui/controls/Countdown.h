#pragma once

#include "engine/prelude.h"

/// Counts down on the label of its node, by the server's clock. The text is made once a second, not once a frame.
class Countdown : public Component {
public:
    /// The text for so many seconds; without it "5:07" and the like.
    Callback<std::string(int)> format;
    /// Called once when the time is up, in the first frame in which the label is to be seen.
    Callback<void()> onEnd;

    /// `end` is a server time in milliseconds. The time takes the place of the "^" in `sentence`.
    void Until(int64_t end, std::string sentence = "^");
    /// Leaves the label as it is; `onEnd` is not called.
    void Stop();
    /// Rounded up: 0 only when the time is up.
    int SecondsLeft();

    void OnFrame() override;

private:
    void Show(int seconds);

    std::string sentence;
    int64_t end = 0;
    int shown = 0;
    bool running = false;
};
