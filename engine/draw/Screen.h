#pragma once

#include "engine/base/Geometry.h"
#include "engine/draw/Canvas.h"

#include <cstdint>
#include <functional>
#include <string>
#include <vector>

/// The phone's screen, or a window, or a picture in memory. The game is laid out 720 units wide and at
/// least 1280 high, with the origin in the middle and y upwards; a longer screen only gets higher, and a
/// wider one is pillarboxed. Pixels are counted from the lower left corner, as `Input` does.
class Screen {
public:
    static constexpr int DesignWidth = 720;
    static constexpr int DesignHeight = 1280;

    /// Opens a window, smaller when the display is; false when there is no display.
    static bool OpenWindow(int width, int height, const std::string& title);
    /// Without a window: the scene is drawn only when somebody wants a picture of it.
    static void OpenHidden(int width, int height);
    static void Close();

    static int Width();   // pixels
    static int Height();  // pixels
    static void Resize(int width, int height);

    /// Units that are visible from top to bottom, and from side to side.
    static float ActiveHeight();
    static float ActiveWidth();
    static float PixelsPerUnit();
    static Vector2 ToWorld(Vector2 pixel);
    static Vector2 ToPixel(Vector2 world);

    /// What draws the scene; the user interface sets it.
    static void SetPainter(std::function<void(Canvas&)> painter);
    /// Draws the window, when there is one and the picture has changed.
    static void Present();
    /// The scene as it is now. Works without a window and looks the same with and without.
    static Ref<Picture> Capture();
    /// Shows `look` the pixels of the last frame, in ARGB8888. A window has them still, so this costs far less than
    /// `Capture`, which steps in off screen and while the window shows nothing.
    static void ReadBack(const std::function<void(const std::vector<uint32_t>& pixels)>& look);
    static bool Save(const std::string& file);

    /// Takes the window's events into `Input`; false when the player closed it.
    static bool PumpEvents();
    /// Hears when the phone puts the app into the background (true) and when it comes back.
    static void SetPauseListener(std::function<void(bool paused)> listener);
    /// A phone shows its keyboard while a text is typed.
    static void ShowKeyboard(bool show);
    static std::string Clipboard();
    static void Clipboard(const std::string& text);
};
