/*
 * Collects what is fed between frames and shows it one frame at a time. The feeding functions
 * write to the waiting side only; `NextFrame` moves on at most one pointer switch and one press of
 * each key, and the rest waits.
 */
#include "engine/scene/Input.h"

#include <algorithm>
#include <deque>
#include <utility>
#include <vector>

namespace {
struct Switch {
    enum { Down, Up, Lost } to;
    Vector2 pixel;
};

// Fed since the last frame.
std::deque<Switch> switches;
Vector2 latestPixel;
std::vector<Input::Key> nextKeys;
std::string nextTyped;

// Shown in this frame.
Vector2 pointer;
bool held = false, pressed = false, released = false, lost = false;
std::vector<Input::Key> keys;
std::string typed;

void Feed(bool down) {
    // Compares with the last queued switch, or with the shown state when none waits, so a repeated
    // press adds nothing. After `Lost` the pointer counts as up.
    bool last = switches.empty() ? held : switches.back().to == Switch::Down;
    if (down != last) switches.push_back({down ? Switch::Down : Switch::Up, latestPixel});
}
}

Vector2 Input::Pointer() { return pointer; }
bool Input::PointerPressed() { return pressed; }
bool Input::PointerHeld() { return held; }
bool Input::PointerReleased() { return released; }
bool Input::PointerLost() { return lost; }
bool Input::KeyPressed(Key key) { return std::find(keys.begin(), keys.end(), key) != keys.end(); }
const std::string& Input::Typed() { return typed; }

void Input::MovePointer(Vector2 pixel) { latestPixel = pixel; }
void Input::PressPointer() { Feed(true); }
void Input::ReleasePointer() { Feed(false); }
void Input::LosePointer() { switches.push_back({Switch::Lost, latestPixel}); }
void Input::PressKey(Key key) { nextKeys.push_back(key); }
void Input::Type(const std::string& text) { nextTyped += text; }

void Input::NextFrame() {
    pressed = released = lost = false;
    pointer = latestPixel;
    if (!switches.empty()) {
        // The finger is where it went down or up, even if it moved on since.
        pointer = switches.front().pixel;
        held = switches.front().to == Switch::Down;
        (held ? pressed : switches.front().to == Switch::Up ? released : lost) = true;
        switches.pop_front();
    }
    // A key that was pressed twice shows in two frames as well.
    keys.clear();
    std::vector<Key> later;
    // `KeyPressed` looks at `keys` while it fills. If A, A, Enter were fed, this frame shows A and
    // Enter, and the second A waits.
    for (Key key : nextKeys) (KeyPressed(key) ? later : keys).push_back(key);
    nextKeys = std::move(later);
    typed = std::exchange(nextTyped, {});
}
