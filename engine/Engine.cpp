/*
 * Brings the engine up, drives its frames and takes it down. Start loads the settings before
 * anything that reads them, then opens stores, content and screen. Run paces frames by real time,
 * while RunFrames steps the clock by hand without waiting. Quit only sets a flag that both loops
 * look at between frames, and End closes things after the nodes are gone.
 */
#include "engine/Engine.h"

#include "engine/assets/Resources.h"
#include "engine/assets/Scenes.h"
#include "engine/assets/Template.h"
#include "engine/audio/AudioSource.h"
#include "engine/audio/Speaker.h"
#include "engine/draw/Font.h"
#include "engine/draw/PictureFiles.h"
#include "engine/draw/Screen.h"
#include "engine/figure/Figure.h"
#include "engine/native/NativeHost.h"
#include "engine/native/RewardedVideos.h"
#include "engine/net/Network.h"
#include "engine/scene/Clock.h"
#include "engine/scene/Frame.h"
#include "engine/scene/Input.h"
#include "engine/scene/Task.h"
#include "engine/script/Scripts.h"
#include "engine/storage/CredentialStore.h"
#include "engine/storage/Files.h"
#include "engine/storage/KeyValueStore.h"
#include "engine/storage/Settings.h"
#include "engine/ui/Anchor.h"
#include "engine/ui/ClipPanel.h"
#include "engine/ui/Touches.h"
#include "engine/ui/Tween.h"

#include <malloc.h>
#include <chrono>
#include <thread>

namespace {
Engine::Options options;
bool quitting = false;
int exitCode = 0;

/// Left to itself, the allocator soon puts even the largest pictures into the heap, which keeps their memory when they
/// are dropped.
void ReturnLargeBlocks() {
#ifdef __GLIBC__
    // Blocks from 512 KiB up get a mapping of their own, which goes back to the system when freed.
    // Setting a threshold also stops the allocator from raising it by itself.
    mallopt(M_MMAP_THRESHOLD, 512 << 10);
    mallopt(M_TRIM_THRESHOLD, 16 << 20);
#endif
}

/// The objects of a scene that has ended lie scattered over the heap, which keeps their memory unless it is told.
void ReturnMemory() {
#ifdef __GLIBC__
    static std::string scene;
    // This is called in each frame, but the heap is trimmed only when the scene's name has
    // changed, as trimming walks through all of it.
    if (scene == Scenes::Current()) return;
    scene = Scenes::Current();
    malloc_trim(0);
#endif
}

/// What joins the frame does so once in a run, however often a test starts the engine.
void JoinFrames() {
    static bool joined = false;
    if (joined) return;
    joined = true;
    Frame::Join(Frame::Stage::Input, &ReturnMemory);
    Frame::Join(Frame::Stage::Input, &Input::NextFrame);
    Frame::Join(Frame::Stage::Replies, &Network::Poll);
    Frame::Join(Frame::Stage::Replies, &NativeHost::Deliver);
    Frame::Join(Frame::Stage::Replies, &RewardedVideos::Deliver);
    Frame::Join(Frame::Stage::Draw, &Screen::Present);
    Resources::Start();
    PictureFiles::Start();
    AudioClip::Start();
    AudioSource::Start();
    Speaker::Start();
    FigureData::Start();
    Figure::Start();
    Template::Start();
    Scenes::Start();
    Task::Start();
    Touches::Start();
    ClipPanel::Start();
    Tween::Start();
    Anchor::Start();
    Type::KeepFirstStatics();
}
}

void Engine::Start(const Options& given) {
    options = given;
    // Left over from an earlier run, the flag would stop the new one before its first frame.
    quitting = false;
    exitCode = 0;
    ReturnLargeBlocks();
    JoinFrames();
    Settings::Load(options.settings);
    Font::SetFile(Settings::Text("fontFile"));
    Screen::SetPainter(&ClipPanel::PaintAll);
    NativeHost::Start();
    RewardedVideos::Start();
    // The folder must be there before the two stores open their files in it.
    Files::MakeFolders(options.storage);
    KeyValueStore::Open(options.storage + "/values.db");
    CredentialStore::Open(options.storage + "/private");
    Resources::SetFolder(options.content);
    // The hidden screen serves both when no window is wanted and when one cannot be opened.
    if (!options.window || !Screen::OpenWindow(options.width, options.height, Settings::Text("title", "game")))
        Screen::OpenHidden(options.width, options.height);
}

const Engine::Options& Engine::GetOptions() { return options; }

int Engine::Run() {
    using Clocks = std::chrono::steady_clock;
    constexpr auto frame = std::chrono::microseconds(16667);
    auto next = Clocks::now();
    while (!quitting) {
        // A closed window still gets this frame to its end; the loop stops after it.
        if (!Screen::PumpEvents()) Quit();
        Clock::StepByRealTime();
        Frame::Run();
        // Frames that are late may catch up by one frame at most. After a stall of 100 ms the next
        // time is set to about 17 ms ago, so there is no long rush of frames without sleep.
        next = std::max(next + frame, Clocks::now() - frame);
        std::this_thread::sleep_until(next);
    }
    return exitCode;
}

bool Engine::RunFrames(int count) {
    for (int i = 0; i < count && !quitting; ++i) {
        Clock::Step(1.0 / 60);
        Frame::Run();
    }
    // False also when the last of the frames was the one that quit.
    return !quitting;
}

void Engine::Quit(int code) {
    quitting = true;
    exitCode = code;
}
bool Engine::Quitting() { return quitting; }
int Engine::ExitCode() { return exitCode; }

void Engine::End() {
    // Nodes end first, while scripts, content and screen are still open to them.
    Frame::EndAll();
    Task::DropAll();
    Scripts::Close();
    Resources::SetFolder("");
    KeyValueStore::Close();
    Screen::Close();
    Object::FreeUnused();
    Frame::EndAll();  // the trees of the templates that were just freed
}
