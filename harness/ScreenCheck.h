#pragma once

#include <set>
#include <string>

/// Looks over the screen for mistakes that no single call can notice, and logs a warning for each, once:
/// - a click handler on a node without a touch area;
/// - a sprite whose atlas lacks its name;
/// - a text that leaves the sprite that it stands on, or the screen, lies under the notch, or is shrunk below a
///   readable size.
class ScreenCheck {
public:
    static constexpr int SmallestFontSize = 14;

    float notch = 0;  // units at the top of the screen

    /// Lets a frame pass when a text is out of place, since one that moves may be.
    void Run();

private:
    void Tell(const std::string& mistake);

    std::set<std::string> told_;
};
