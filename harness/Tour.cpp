/*
 * Plays one Lua script against a game without a window and gathers what goes wrong. Play starts
 * the engine, defines the functions that scripts call, runs the shared helpers and then the file,
 * and takes everything down again in a fixed order. Problems arrive by two ways, log lines through
 * Note and thrown errors through Fail, and both end in the same list of failures. Each look at the
 * screen also records the panels on it and is the place where a mishap can strike. The recorded
 * panels feed the file from which Unseen later finds the gaps.
 */
#include "harness/Tour.h"

#include "client/core/Notch.h"
#include "client/core/constants/SceneName.h"
#include "client/net/NetWebSocket.h"
#include "client/prelude.h"
#include "client/ui/PanelTemplates.h"
#include "engine/Engine.h"
#include "engine/assets/Scenes.h"
#include "engine/draw/Screen.h"
#include "engine/native/NativeHost.h"
#include "engine/script/Scripts.h"
#include "engine/storage/Files.h"
#include "harness/Folders.h"
#include "harness/ScriptDriver.h"
#include "harness/StandIns.h"
#include "sandbox/Sandbox.h"

#include <filesystem>
#include <fstream>

namespace {
/// Pools and caches differ by some dozens of objects from one login to the next.
constexpr int MostObjectsKept = 300;

std::string ToursFolder() { return Folders::Source() + "/content/tours"; }
std::string Stem(const std::string& file) { return std::filesystem::path(file).stem(); }

void RunFile(const std::string& file, const std::string& chunk) {
    std::optional<std::string> text = Files::Read(file);
    if (!text) throw ScriptError("there is no " + file);
    Scripts::Run(*text, chunk);
}

void RunShared(const std::string& name) {
    RunFile(ToursFolder() + "/shared/" + name + ".lua", "shared/" + name + ".lua");
}

/// Keys and values in turn, from which Lua makes a table; an array's keys count from 1.
Value Entries(const Ref<Json>& json) {
    // An object {"a": 5} becomes "a", 5 and an array [7, 8] becomes 1, 7, 2, 8.
    Ref<List<Value>> entries = New<List<Value>>();
    for (int i = 0; i < json->Count(); ++i) {
        entries->Add(json->IsArray() ? Value(i + 1) : Value(json->KeyAt(i)));
        entries->Add(json->IsArray() ? json->Get(i) : json->Get(json->KeyAt(i)));
    }
    return entries;
}

template <class T>
Value ListOf(const std::vector<T>& items) {
    Ref<List<Value>> list = New<List<Value>>();
    for (const T& item : items) list->Add(item);
    return list;
}
}

// The file "shop-refresh.lua" is found by "shop", "shop-refresh" and "shop-refresh.lua", while
// "shop.lua" as a name finds only itself.
std::vector<std::string> Tour::FilesOf(const std::string& name) {
    std::vector<std::string> files;
    for (const std::string& file : Files::List(ToursFolder(), Files::Depth::OneFolder))
        if (file.ends_with(".lua") && (name.empty() || name == file || name == Stem(file) || name == NameOf(file)))
            files.push_back(ToursFolder() + "/" + file);
    return files;
}

std::string Tour::NameOf(const std::string& file) { return Text::Split(Stem(file), "-")[0]; }

// The chunk name is made from the member file_, since the parameter has been moved from by then.
// This relies on file_ being declared before chunk_.
Tour::Tour(std::string file, Options options)
    : file_(std::move(file)), chunk_(Stem(file_) + ".lua"), options_(std::move(options)) {}

/// Tells the pictures of a tour's files and languages apart: "refresh-zh-".
std::string Tour::Prefix() const {
    // The numeric value of LanguageDefine is the index, so the order here must follow the enum,
    // and a new language needs its own entry.
    constexpr const char* languages[] = {"zh-", "", "tw-"};
    // For "shop-refresh" this cuts off "shop" and leaves "-refresh"; the next line drops the
    // hyphen and puts one behind. For plain "shop" nothing is left, and only the language remains.
    std::string part = Stem(file_).substr(NameOf(file_).size());
    return (part.empty() ? "" : part.substr(1) + "-") + languages[static_cast<int>(options_.language)];
}

std::string Tour::Place() const {
    int line = Scripts::LineIn(chunk_);
    std::string place = line > 0 ? chunk_ + ":" + std::to_string(line) : chunk_;
    return player_ ? place + ", " + player_->Trail() : place;
}

std::vector<std::string> Tour::Play() {
    // The storage is emptied before the play as well as after it, so that what a broken-off play
    // left behind cannot change this one.
    std::string storage = Folders::Scratch();
    Files::RemoveTree(storage);
    Log::ShowOnConsole(options_.verbose);
    // The listener captures this tour, so the one before it is kept and must be put back before
    // Play returns.
    Log::Listener before = Log::Listen([this](Log::Level level, const std::string& line) {
        if (level != Log::Level::Info) Note(line);
    });
    // Time that moves only by hand and a fixed seed let a tour take the same course again. Both
    // are set before the engine starts, so its start falls under them too.
    Clock::DriveByHand();
    Random::Seed(1);
    Engine::Start({.content = Folders::Content(),
                   .storage = storage,
                   .settings = Folders::Content() + "/settings.json",
                   .silent = true,
                   .width = options_.width,
                   .height = options_.height});
    if (options_.notch > 0) NativeHost::Answer("GetNotchSize", {"OnGetNotchSize%%" + std::to_string(options_.notch)});
    screen_.notch = static_cast<float>(options_.notch) / Screen::PixelsPerUnit();
    if (!options_.pictures.empty()) {
        if (!options_.onlyFailures) Files::MakeFolders(Folder());
        // A picture is removed only if a digit, "sheet-" or "failed.png" follows the prefix. With
        // the empty prefix of "shop.lua" in English, "refresh-1.png" also matches the prefix, but
        // its rest begins with a letter, so the picture of "shop-refresh.lua" stays. The minimum
        // keeps substr from throwing on names shorter than the prefix.
        for (const std::string& old : Files::List(Folder(), Files::Depth::OneFolder))
            if (std::string rest = old.substr(std::min(Prefix().size(), old.size()));
                old.starts_with(Prefix()) &&
                (std::isdigit(rest[0]) || rest.starts_with("sheet-") || rest == "failed.png"))
                Files::Remove(Folder() + "/" + old);
        album_.emplace(options_.onlyFailures ? "" : Folder(), Prefix());
    }
    // The game is created inside the try, so an error in its start is reported like one in the
    // script.
    try {
        game_.emplace();
        DefineFunctions();
        RunShared("helpers");
        RunFile(file_, chunk_);
        // Set before the last check of the screen: an error there is a failure, but the script did
        // get to its end.
        finished_ = true;
        screen_.Run();
    } catch (const std::exception& error) {
        // A script that quits the engine with code 0 and stops with this message has ended on
        // purpose, as after SufferMishap. Any other error is a failure, even when the engine is
        // quitting.
        if (!Engine::Quitting() || Engine::ExitCode() != 0 ||
            !std::string_view(error.what()).starts_with("the script ends"))
            Fail(error.what());
    }
    if (!options_.seen.empty()) {
        std::string ids;
        // The game is missing here if its construction threw; the panels noted by Look are still
        // written.
        if (game_) seen_.insert(game_->OpenedPanels().begin(), game_->OpenedPanels().end());
        for (int id : seen_) ids += std::to_string(id) + " ";
        std::ofstream(options_.seen, std::ios::app) << ids + "\n";
    }
    // The player refers to the game and has to go first. The listener is put back before the game
    // is destroyed, so what the log says during the teardown is not counted. Resetting the statics
    // and freeing objects matters because one process may play several tours in a row.
    album_.reset();
    player_.reset();
    Log::Listen(before);
    game_.reset();
    Engine::End();
    Type::ResetStatics();
    Object::FreeUnused();
    Files::RemoveTree(storage);
    return failures_;
}

// ---- what goes wrong

void Tour::Note(const std::string& line) {
    if (StandIns::Excuses(line)) return;
    // A piece matches anywhere in the line, so an empty piece excuses every line.
    for (const std::string& piece : expected_)
        if (line.find(piece) != line.npos) return;
    // Failures are compared without their place: a line that comes again elsewhere is kept once,
    // with the place where it first appeared.
    for (const std::string& known : failures_)
        if (known.ends_with(": " + line)) return;
    failures_.push_back(Place() + ": " + line);
}

/// The script has ended by now; its traceback still knows the tour's lines, the innermost first.
void Tour::Fail(const std::string& error) {
    // Without a traceback the position is npos: the whole error becomes the message, and the loop
    // below finds nothing.
    size_t trace = error.find("\nstack traceback:");
    std::string message = error.substr(0, trace), places;
    // A traceback line such as "\tshop.lua:12: in function" gives "shop.lua:12", taken from behind
    // the tab up to the next colon and space. Frames of other chunks are passed over.
    for (size_t at = trace; (at = error.find("\t" + chunk_ + ":", at)) != error.npos; ++at)
        places += (places.empty() ? "" : ", called at ") + error.substr(at + 1, error.find(": ", at) - at - 1);
    // A message that starts with the chunk already has its place. One from a shared helper gets
    // the tour's own lines put in front, so that it shows which step called the helper.
    if (!message.starts_with(chunk_)) message = (places.empty() ? chunk_ : places) + ": " + message;
    failures_.push_back(player_ ? message + ", at " + player_->Trail() : message);
    PictureFailure();
}

void Tour::PictureFailure() {
    if (options_.pictures.empty()) return;
    std::string file = Folder() + "/" + Prefix() + "failed.png";
    // Play has removed the old picture, so an existing file comes from an earlier failure of this
    // play, and the first one is kept.
    if (Files::Exists(file) || !Files::MakeFolders(Folder()) || !Screen::Save(file)) return;
    failures_.push_back("the screen at that moment: " + file);
}

// ---- what the helpers stand on

void Tour::Launch(std::optional<PlatDefine> platform, const std::string& situation) {
    // Only the first call launches. A random play can therefore ask for a launch whether or not
    // the script has made one.
    if (std::exchange(launched_, true)) return;
    HeadlessGame::Options options{options_.language};
    // The platform of the command line wins over the script's, and that over the default of the
    // game.
    options.platform = options_.platform.value_or(platform.value_or(options.platform));
    game_->Launch(situation, options);
}

/// Growth is measured between two logins of new accounts, each after half of the play. The first half loads what stays
/// loaded.
void Tour::PlayAtRandom(const std::string& situation) {
    Launch({}, situation);
    // With an empty ExitGame the random player cannot end the game through it in the middle of the
    // play.
    Scripts::Run("hotfix(GameMain, 'ExitGame', function() end)", "random play");
    player_.emplace(*game_, situation, options_.seed);
    int64_t objects = 0;
    for (int half = 0; half < 2; ++half) {
        game_->Enter(situation, HeadlessGame::Greetings::Keep);
        player_->Play(options_.actions / 2);
        game_->Enter("new");
        // Requests gathered so far would otherwise weigh in the count of live objects.
        game_->ForgetRequests();
        // The first round stores the count itself, the second the difference. With 50000 and then
        // 50120 live objects this gives 50000 - 0, then 50120 - 50000 = 120.
        objects = Object::LiveCount() - objects;
    }
    std::printf("%s: %d actions in %zu kinds of panel; the second half left %lld more objects\n", situation.c_str(),
                options_.actions, player_->PanelsSeen().size(), static_cast<long long>(objects));
    // From here on Place names the script's line alone, without the player's trail. The script
    // goes on afterwards, so the screen gets its size back.
    player_.reset();
    Screen::Resize(options_.width, options_.height);
    // The player may have chosen a smaller notch in the settings.
    screen_.notch = std::min(screen_.notch, Notch::StoredHeight());
    if (objects > MostObjectsKept) Note("random play leaves " + std::to_string(objects) + " objects behind");
}

std::vector<std::string> Tour::Unseen(const std::string& seen) {
    std::set<std::string> ids;
    for (const std::string& line : Text::Lines(Files::Read(seen).value_or("")))
        for (const std::string& id : Text::Split(line, " ")) ids.insert(id);
    std::vector<std::string> unseen;
    for (int id : PanelTemplates::All())
        if (std::string name = std::to_string(id); !ids.contains(name) && !StandIns::Listed().contains(id))
            unseen.push_back(name + " " + PanelTemplates::Path(id));
    return unseen;
}

/// Some are parts of a scene or of another panel: their classes have the names of their templates.
void Tour::NotePanels() {
    // A panel with an id is noted directly. For one with id 0 the class names of its node's
    // components are compared with the ends of the template paths; the slash in front keeps
    // "MailPanel" from matching "UI/EmailPanel".
    for (const Ref<BasePanel>& panel : *Frame::SceneRoot()->GetBelow<BasePanel>(Node::Include::Active)) {
        if (panel->intPanelId != 0) seen_.insert(panel->intPanelId);
        else
            for (const Ref<Component>& component : panel->GetNode()->Components())
                for (int id : PanelTemplates::All())
                    if (std::string_view(PanelTemplates::Path(id))
                            .ends_with("/" + std::string(component->GetType().Name())))
                        seen_.insert(id);
    }
}

void Tour::Look(const Value& picture) {
    // The size is taken before the check, because problems logged meanwhile reach failures_
    // through the listener. Only new ones lead to a picture.
    size_t before = failures_.size();
    screen_.Run();
    NotePanels();
    if (failures_.size() > before) PictureFailure();
    // A look without a picture still checks the screen and notes panels, but it is no place for a
    // mishap.
    if (picture.IsNone()) return;
    if (album_) album_->Add(picture.ToText());
    if (Scenes::Current() != SceneName::MainScene || !GameMain::instance->net->Connected()) return;
    // Only the first time a panel is pictured in front counts, and it is counted before the
    // comparison below. With mishapAt 2 the first two new panels pass, as 1 and 2 are not above 2,
    // and the third is struck.
    bool isNew = pictured_.insert(Panels().goList->Last()->Get<BasePanel>()->intPanelId).second;
    if (isNew && options_.mishap != Mishap::None && PanelsPictured() > options_.mishapAt) SufferMishap();
}

void Tour::SufferMishap() {
    // The place is added to the seed, so each place gets its own run of random choices.
    Mishaps mishaps(*game_, options_.seed + options_.mishapAt);
    if (options_.mishap == Mishap::Relinks) {
        // The tour goes on after a relink that succeeds, and while the server is silent none is
        // tried. A failed one falls through to the end of the script, which leaves finished_
        // false.
        if (game_->servers->game->silent || mishaps.Relink()) return;
    } else {
        // The server has to answer again for the change of account. From here on no log line
        // counts, only thrown errors.
        game_->servers->game->silent = false;
        expected_.push_back("");  // any line
        mishaps.DamageMessages();
        mishaps.ChangeAccount("settler");
    }
    Engine::Quit();
    throw ScriptError("the script ends");
}

void Tour::DefineFunctions() {
    using Arguments = std::span<Value>;
    // Wraps a call that takes one value: a missing argument arrives as an empty Value, further
    // ones are ignored, and a call without a result returns an empty Value to Lua.
    auto define = [](const std::string& name, auto call) {
        Scripts::Define(name, [=](Arguments given) -> Value {
            Value first = given.empty() ? Value() : given[0];
            if constexpr (std::is_void_v<decltype(call(first))>) return call(first), Value();
            else return Value(call(first));
        });
    };
    ScriptDriver::DefineFunctions();
    Scripts::Define("launch", [this](Arguments given) {
        std::optional<PlatDefine> platform;
        if (!given.empty() && !given[0].IsNone()) platform = static_cast<PlatDefine>(given[0].Convert<int>());
        Launch(platform, given.size() > 1 ? given[1].ToText() : "new");
        return Value();
    });
    define("use", [](const Value& name) { RunShared(name.ToText()); });
    define("expect_problem", [this](const Value& piece) { expected_.push_back(piece.ToText()); });
    define("drop_link", [this](const Value&) { game_->DropLink(); });
    define("play_at_random", [this](const Value& situation) { PlayAtRandom(situation.ToText()); });
    define("server_silent", [this](const Value& silent) { game_->servers->game->silent = silent.Get<bool>(); });
    // Without a situation the game is entered again as it stands; with one it is entered in that
    // situation.
    define("tour_enter", [this](const Value& situation) {
        if (situation.IsNone()) game_->Reenter();
        else game_->Enter(situation.ToText());
    });
    define("tour_enter_greeted", [this](const Value& situation) {
        if (situation.IsNone()) game_->Reenter(HeadlessGame::Greetings::Keep);
        else game_->Enter(situation.ToText(), HeadlessGame::Greetings::Keep);
    });
    define("tour_text", [](const Value& key) { return Tr(key.ToText()); });
    // The brackets make one array of whatever the sandbox prints: 5 becomes [5], and no output
    // becomes [].
    define("tour_server",
           [this](const Value& lua) { return Json::Parse("[" + game_->RunInSandbox(lua.ToText()) + "]"); });
    define("tour_entries", [](const Value& json) { return Entries(json.As<Json>()); });
    define("tour_requests", [this](const Value&) { return ListOf(game_->TakeRequests()); });
    define("tour_tips", [this](const Value&) { return ListOf(game_->TakeTips()); });
    define("tour_look", [this](const Value& picture) { Look(picture); });
}
