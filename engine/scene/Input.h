#pragma once

#include "engine/base/Geometry.h"

#include <string>

/// What the player does with finger, keys and keyboard, as of this frame. A window, a test or a script
/// feeds it; whoever comes first in a frame sees the same as whoever comes last.
namespace Input {

/// The pointer in pixels from the lower left corner of the screen.
Vector2 Pointer();
bool PointerPressed();  // went down in this frame
bool PointerHeld();
bool PointerReleased();
/// The program lost the finger, for example to another window: the gesture is cancelled, not completed.
bool PointerLost();

enum class Key { Back, Enter, Backspace, Delete, Left, Right, Home, End, A, S, W };
/// Went down in this frame.
bool KeyPressed(Key key);
/// What was typed in this frame.
const std::string& Typed();

// Injects input between two frames:
void MovePointer(Vector2 pixel);
void PressPointer();
void ReleasePointer();
void LosePointer();
void PressKey(Key key);
void Type(const std::string& text);
/// Called by the frame loop: takes over what was fed since the last frame. A press and a release that
/// came together are shown in two frames.
void NextFrame();

}
