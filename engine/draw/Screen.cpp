/*
 * Runs the program's one screen, in a window or only in memory, on state that all functions here
 * share. The painter draws a frame into `plan`, and when that differs from `shownPlan` or the
 * window lost its contents, the plan is replayed on the real canvas and shown. Without an
 * accelerated renderer the replay fills a software canvas, whose pixels are then copied to the
 * window. Captures run the same painter on a canvas of their own. Events go the other way, from
 * SDL's queue into `Input`, and some of them mark the shown frame as lost.
 */
#include "engine/draw/Screen.h"

#include "engine/base/Log.h"
#include "engine/draw/DrawPlan.h"
#include "engine/draw/PictureContent.h"
#include "engine/draw/SharedSheet.h"
#include "engine/draw/SoftwareCanvas.h"
#include "engine/draw/WindowCanvas.h"
#include "engine/scene/Input.h"

#include <SDL.h>

#include <cstring>
#include <fstream>

namespace {
// Null while the screen is hidden. An open window has either a `renderer` or a `softwareFallback`,
// not both.
SDL_Window* window = nullptr;
SDL_Renderer* renderer = nullptr;
std::unique_ptr<Canvas> canvas;
SoftwareCanvas* softwareFallback = nullptr;  // the same canvas, when the computer has no graphics card
std::unique_ptr<SharedSheet> sheet;          // only with a graphics card
DrawPlan plan, shownPlan;
bool shownIsLost = true;  // the window no longer shows `shownPlan`
bool inBackground = false, minimized = false;
int screenWidth = Screen::DesignWidth;
int screenHeight = Screen::DesignHeight;
float activeHeight = Screen::DesignHeight;
float pixelsPerUnit = 1;
// `Close` keeps this and the pause listener, so a screen that is opened again goes on with them.
std::function<void(Canvas&)> paint;
std::function<void(bool)> pauseListener;
std::string hiddenClipboard;  // without a window there is no other

/// SDL would also take drivers that show nothing to anybody.
bool StartVideo() {
    // A driver named in the environment is the only one tried, even if the loop below would skip
    // it.
    if (const char* chosen = SDL_getenv("SDL_VIDEODRIVER")) return SDL_VideoInit(chosen) == 0;
    for (int i = 0; i < SDL_GetNumVideoDrivers(); ++i) {
        std::string_view driver = SDL_GetVideoDriver(i);
        if (driver == "dummy" || driver == "offscreen" || driver == "evdev" || driver == "KMSDRM") continue;
        if (SDL_VideoInit(driver.data()) == 0) return true;
    }
    return false;
}

/// Pixels that belong to one unit of the window system, which tells the pointer's place.
float Density() {
    int width = 0, height = 0;
    SDL_GetWindowSize(window, &width, &height);
    // An output 1440 pixels wide in a window of 720 units gives 2. A window without width counts
    // as 1, as there is nothing to divide by.
    return width > 0 ? static_cast<float>(screenWidth) / width : 1;
}

/// A driver that emulates the card on the processor costs several times what our own software canvas does.
bool IsEmulated(SDL_Renderer* candidate) {
    constexpr unsigned RendererName = 0x1F01;
    SDL_RendererInfo info;
    // Only SDL's OpenGL drivers can be asked for the name of the card; any other counts as a real
    // one.
    if (SDL_GetRendererInfo(candidate, &info) != 0 || !std::string_view(info.name).starts_with("opengl")) return false;
    auto getString = reinterpret_cast<const char* (*)(unsigned)>(SDL_GL_GetProcAddress("glGetString"));
    const char* name = getString ? getString(RendererName) : nullptr;
    return name && (std::strstr(name, "llvmpipe") || std::strstr(name, "softpipe"));
}

/// None without a graphics card.
SDL_Renderer* OpenRenderer() {
    // At another rate the display would speed the game up or slow it down.
    SDL_DisplayMode mode{};
    // An unknown rate is reported as 0 and so counts as out of step.
    bool inStep = SDL_GetCurrentDisplayMode(0, &mode) == 0 && mode.refresh_rate >= 59 && mode.refresh_rate <= 61;
    SDL_Renderer* opened =
        SDL_CreateRenderer(window, -1, SDL_RENDERER_ACCELERATED | (inStep ? SDL_RENDERER_PRESENTVSYNC : 0));
    // Whoever names a driver through the hint gets it, emulated or not.
    if (!opened || SDL_GetHint(SDL_HINT_RENDER_DRIVER) || !IsEmulated(opened)) return opened;
    SDL_DestroyRenderer(opened);
    return nullptr;
}

/// Each picture makes itself a new one when it is drawn.
void ForgetTextures() {
    static uint32_t sets = 0;
    // Counted from 1, as 0 stands for no window. A new number makes every texture outdated that
    // names an earlier one.
    Picture::Content::openWindow = ++sets;
    shownIsLost = true;
}

// The smaller ratio wins, so that both sides fit: 1440 x 1280 pixels for 1280 units give min(2, 1)
// = 1, which leaves 360 pixels free on the left and on the right.
void Scale(float heightInUnits) {
    pixelsPerUnit = std::min(static_cast<float>(screenWidth) / Screen::DesignWidth,
                             static_cast<float>(screenHeight) / heightInUnits);
}

/// Templates and panels take their places from this height, and never move when the window changes its size later.
void ChooseActiveHeight() {
    // Scaled for the least height first: 1080 x 2400 pixels give min(1.5, 1.875) = 1.5, and 2400 /
    // 1.5 makes 1600 units. The scale still holds for that height, so it need not be computed
    // again.
    Scale(Screen::DesignHeight);
    activeHeight = static_cast<float>(screenHeight) / pixelsPerUnit;
}

void TakeSize() {
    shownIsLost = true;
    // A renderer's output may have more pixels than the window has units. The software canvas
    // works in the window's units, so there `Density` is 1.
    if (renderer) SDL_GetRendererOutputSize(renderer, &screenWidth, &screenHeight);
    else SDL_GetWindowSize(window, &screenWidth, &screenHeight);
    if (softwareFallback) {
        // The assignment destroys the old canvas, so `softwareFallback` has to be pointed at the
        // new one.
        canvas = std::make_unique<SoftwareCanvas>(screenWidth, screenHeight);
        softwareFallback = static_cast<SoftwareCanvas*>(canvas.get());
    }
    // A side of 0 would make the scale 0, and `ToWorld` and `ChooseActiveHeight` divide by it.
    screenWidth = std::max(screenWidth, 1);
    screenHeight = std::max(screenHeight, 1);
    Scale(activeHeight);
}

void Paint(Canvas& on) {
    on.Begin(Color::Black());
    if (paint) paint(on);
    on.End();
    // `Present` replays its plan only after this, which works because nothing that the frame drew
    // is dropped.
    Picture::Content::Trim();
}

void CopyToWindow(const std::vector<uint32_t>& pixels) {
    // Asked for at each copy, since a change of the window's size makes SDL's earlier surface
    // invalid.
    SDL_Surface* surface = SDL_GetWindowSurface(window);
    if (!surface) return;
    // The surface may have another size than the canvas until the event of a resize is taken, so
    // only the area they share is copied.
    SDL_ConvertPixels(std::min(screenWidth, surface->w), std::min(screenHeight, surface->h), SDL_PIXELFORMAT_ARGB8888,
                      pixels.data(), screenWidth * 4, surface->format->format, surface->pixels, surface->pitch);
    SDL_UpdateWindowSurface(window);
}

void TakeWindowEvent(const SDL_WindowEvent& event) {
    switch (event.event) {
        // SDL sends this for changes by the program as well as by the player.
        case SDL_WINDOWEVENT_SIZE_CHANGED: TakeSize(); break;
        // A finger that leaves with the app is never seen to go up.
        case SDL_WINDOWEVENT_FOCUS_LOST: Input::LosePointer(); break;
        case SDL_WINDOWEVENT_HIDDEN:
        case SDL_WINDOWEVENT_MINIMIZED: minimized = true; break;
        // Each of these ends the pause in `Present` and falls through, so that the next frame is
        // shown even if its plan is the same.
        case SDL_WINDOWEVENT_SHOWN:
        case SDL_WINDOWEVENT_RESTORED:
        case SDL_WINDOWEVENT_MAXIMIZED: minimized = false; [[fallthrough]];
        case SDL_WINDOWEVENT_EXPOSED: shownIsLost = true; break;
        default: break;
    }
}

void MovePointer(int x, int y) {
    float density = Density();
    // SDL counts units from the upper edge, `Input` pixels from the lower one: with a density of 2
    // and 2560 pixels of height, y = 100 becomes 2560 - 200 = 2360.
    Input::MovePointer({x * density, screenHeight - y * density});
}

void TakeKey(const SDL_KeyboardEvent& event) {
    struct Row {
        SDL_Keycode code;
        Input::Key key;
        // Whether holding the key down counts again and again, as for deleting or moving through a
        // text.
        bool repeats;
    };
    using Key = Input::Key;
    static constexpr Row rows[] = {{SDLK_ESCAPE, Key::Back, false},
                                   {SDLK_AC_BACK, Key::Back, false},
                                   {SDLK_RETURN, Key::Enter, false},
                                   {SDLK_KP_ENTER, Key::Enter, false},
                                   {SDLK_BACKSPACE, Key::Backspace, true},
                                   {SDLK_DELETE, Key::Delete, true},
                                   {SDLK_LEFT, Key::Left, true},
                                   {SDLK_RIGHT, Key::Right, true},
                                   {SDLK_HOME, Key::Home, false},
                                   {SDLK_END, Key::End, false},
                                   {SDLK_a, Key::A, false},
                                   {SDLK_s, Key::S, false},
                                   {SDLK_w, Key::W, false}};
    for (const Row& row : rows)
        if (row.code == event.keysym.sym && (row.repeats || !event.repeat)) Input::PressKey(row.key);
}
}

// ---- opening

bool Screen::OpenWindow(int width, int height, const std::string& title) {
    Close();
    if (SDL_InitSubSystem(SDL_INIT_EVENTS) != 0 || !StartVideo()) {
        SDL_QuitSubSystem(SDL_INIT_EVENTS);
        return false;
    }
    SDL_Rect room;
    // On a display with 1040 usable rows, 720 x 1280 becomes 563 x 1000; a width of 562 would give
    // 1281 units of height. The width is computed first because it needs the old height.
    if (SDL_GetDisplayUsableBounds(0, &room) == 0 && room.h > 100 && height > room.h - 40) {
        // A title bar needs room as well. Rounded up, since a narrower window would show a longer screen.
        width = (width * (room.h - 40) + height - 1) / height;
        height = room.h - 40;
    }
    window = SDL_CreateWindow(title.c_str(), SDL_WINDOWPOS_CENTERED, SDL_WINDOWPOS_CENTERED, width, height,
                              SDL_WINDOW_RESIZABLE | SDL_WINDOW_ALLOW_HIGHDPI);
    if (!window) {
        // The message is read before `Close`, whose calls to SDL could replace it.
        Log::Warning(std::string("no window: ") + SDL_GetError());
        Close();
        return false;
    }
    renderer = OpenRenderer();
    if (renderer) {
        ForgetTextures();
        canvas = std::make_unique<WindowCanvas>(renderer);
        sheet = std::make_unique<SharedSheet>();
        plan = shownPlan = DrawPlan(sheet.get());
    } else {
        SDL_SetHint(SDL_HINT_FRAMEBUFFER_ACCELERATION, "0");  // or the emulated card would show the pixels
        // The size is provisional: `TakeSize` below makes the real canvas, because
        // `softwareFallback` is set.
        canvas = std::make_unique<SoftwareCanvas>(1, 1);
        softwareFallback = static_cast<SoftwareCanvas*>(canvas.get());
    }
    SDL_PumpEvents();  // a window manager may have chosen another size
    TakeSize();
    // Needs the size that `TakeSize` has just read, and replaces the height left from an earlier
    // screen.
    ChooseActiveHeight();
    // With a real keyboard, text is taken all the time; otherwise `ShowKeyboard` decides.
    if (!SDL_HasScreenKeyboardSupport()) SDL_StartTextInput();
    return true;
}

void Screen::OpenHidden(int width, int height) {
    Close();
    // No window is left after `Close`, so this only sets the measures.
    Resize(width, height);
    ChooseActiveHeight();
}

// Both ways of opening call this first, so it must also work when nothing is open.
void Screen::Close() {
    // Before the sheet goes, since the plans were made with a pointer to it. The canvas likewise
    // goes before the renderer it was given.
    plan = shownPlan = DrawPlan();
    sheet.reset();
    inBackground = minimized = false;
    canvas.reset();
    softwareFallback = nullptr;
    Picture::Content::openWindow = 0;  // the renderer takes its textures along
    if (renderer) SDL_DestroyRenderer(renderer);
    if (window) SDL_DestroyWindow(window);
    renderer = nullptr;
    window = nullptr;
    // Without a driver no video was started, and there is nothing to quit.
    if (SDL_GetCurrentVideoDriver()) {
        SDL_VideoQuit();
        SDL_QuitSubSystem(SDL_INIT_EVENTS);
    }
}

// ---- measures

int Screen::Width() { return screenWidth; }
int Screen::Height() { return screenHeight; }

void Screen::Resize(int width, int height) {
    if (window) {
        float density = Density();
        // The wish is in pixels but SDL takes units: 1440 pixels at a density of 2 ask for 720.
        SDL_SetWindowSize(window, static_cast<int>(width / density), static_cast<int>(height / density));
        // Read back at once instead of at the next event, as the window may have got another size
        // than it was asked for.
        TakeSize();
    } else {
        screenWidth = std::max(width, 1);
        screenHeight = std::max(height, 1);
        Scale(activeHeight);
    }
}

float Screen::PixelsPerUnit() { return pixelsPerUnit; }
float Screen::ActiveHeight() { return activeHeight; }
float Screen::ActiveWidth() { return DesignWidth; }

// On 1080 x 1920 pixels at 1.5 per unit, the pixel (1080, 960) is (540 / 1.5, 0) = (360, 0), the
// middle of the right edge. `ToPixel` is the inverse.
Vector2 Screen::ToWorld(Vector2 pixel) {
    float unit = PixelsPerUnit();
    return {(pixel.x - screenWidth / 2.0f) / unit, (pixel.y - screenHeight / 2.0f) / unit};
}
Vector2 Screen::ToPixel(Vector2 world) {
    float unit = PixelsPerUnit();
    return {world.x * unit + screenWidth / 2.0f, world.y * unit + screenHeight / 2.0f};
}

// ---- drawing

void Screen::SetPainter(std::function<void(Canvas&)> painter) { paint = std::move(painter); }
void Screen::SetPauseListener(std::function<void(bool)> listener) { pauseListener = std::move(listener); }

void Screen::Present() {
    // The painter is not even called while nobody can see the window.
    if (!window || inBackground || minimized) return;
    Paint(plan);
    // The exchange stands first so that the flag is cleared in every case; a lost frame is
    // replayed even when the plans are equal.
    if (!std::exchange(shownIsLost, false) && plan == shownPlan) return;
    plan.Replay(*canvas);
    // The new plan becomes the one to compare with, and the old one is painted over in the next
    // frame.
    std::swap(plan, shownPlan);
    if (softwareFallback) CopyToWindow(softwareFallback->Pixels());
    else SDL_RenderPresent(renderer);
}

Ref<Picture> Screen::Capture() {
    SoftwareCanvas picture(screenWidth, screenHeight);
    Paint(picture);
    Ref<Picture> captured = New<Picture>();
    captured->name = "screen";
    captured->GetContent().width = screenWidth;
    captured->GetContent().height = screenHeight;
    captured->GetContent().pixels = std::move(picture.Pixels());
    return captured;
}

void Screen::ReadBack(const std::function<void(const std::vector<uint32_t>&)>& look) {
    // The captured picture lives until `look` returns, but no longer, so `look` must not keep a
    // reference to the pixels.
    if (!window || shownIsLost) return look(Capture()->GetContent().pixels);
    if (softwareFallback) return look(softwareFallback->Pixels());
    // The back buffer is undefined once it was presented, so the card draws the frame again.
    shownPlan.Replay(*canvas);
    std::vector<uint32_t> pixels;
    Picture::Content::Resize(pixels, static_cast<size_t>(screenWidth) * screenHeight);
    const int failed =
        SDL_RenderReadPixels(renderer, nullptr, SDL_PIXELFORMAT_ARGB8888, pixels.data(), screenWidth * 4);
    look(failed ? Capture()->GetContent().pixels : pixels);
}

bool Screen::Save(const std::string& file) {
    std::ofstream out(file, std::ios::binary);
    out << Capture()->EncodePng();
    // Closed before the check, since the last buffered bytes are written only now and may fail. A
    // file that could not be opened ends in the same warning.
    out.close();
    if (!out) Log::Warning("picture of the screen: \"" + file + "\" cannot be written");
    return static_cast<bool>(out);
}

// ---- events

bool Screen::PumpEvents() {
    // A hidden screen has no events and counts as open.
    if (!window) return true;
    bool open = true;
    SDL_Event event;
    while (SDL_PollEvent(&event)) {
        switch (event.type) {
            // The loop goes on, so events behind this one still reach `Input`.
            case SDL_QUIT: open = false; break;
            case SDL_MOUSEMOTION: MovePointer(event.motion.x, event.motion.y); break;
            case SDL_MOUSEBUTTONDOWN:
            case SDL_MOUSEBUTTONUP:
                if (event.button.button != SDL_BUTTON_LEFT) break;
                // The pointer moves first, so that the press or release counts at its own place
                // even if no motion came before.
                MovePointer(event.button.x, event.button.y);
                if (event.type == SDL_MOUSEBUTTONDOWN) Input::PressPointer();
                else Input::ReleasePointer();
                break;
            case SDL_KEYDOWN: TakeKey(event.key); break;
            case SDL_APP_DIDENTERBACKGROUND:
            case SDL_APP_WILLENTERFOREGROUND:
                inBackground = event.type == SDL_APP_DIDENTERBACKGROUND;
                // Set in both directions, so that the first frame after the return is shown even
                // if nothing changed.
                shownIsLost = true;
                if (pauseListener) pauseListener(inBackground);
                break;
            // A phone may take the graphics card's memory away from an app in the background.
            case SDL_RENDER_DEVICE_RESET: ForgetTextures(); break;
            case SDL_TEXTINPUT: Input::Type(event.text.text); break;
            case SDL_WINDOWEVENT: TakeWindowEvent(event.window); break;
            default: break;
        }
    }
    return open;
}

void Screen::ShowKeyboard(bool show) {
    if (!window || !SDL_HasScreenKeyboardSupport()) return;
    if (show) SDL_StartTextInput();
    else SDL_StopTextInput();
}

std::string Screen::Clipboard() {
    if (!window) return hiddenClipboard;
    char* text = SDL_GetClipboardText();
    // Copied because SDL's text has to be freed by SDL; null becomes an empty text.
    std::string copy = text ? text : "";
    SDL_free(text);
    return copy;
}

void Screen::Clipboard(const std::string& text) {
    if (window) SDL_SetClipboardText(text.c_str());
    else hiddenClipboard = text;
}
