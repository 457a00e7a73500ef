/*
 * Runs the game and a sandbox of its servers in one process, and leads it through launch, login
 * and lost links. Much of the work happens inside Engine::RunFrames: hooks joined to the frame
 * call Exchange, which waits for requests and answers under way, and then note the messages, tips
 * and panels that came up. The Take methods hand out what was gathered since they were last
 * called. An object is made first, Launch then loads the start scene, and Enter or Reenter leads
 * from there to the main scene.
 */
#include "harness/HeadlessGame.h"

#include "client/config/StaticServerListPool.h"
#include "client/core/DeviceLanguages.h"
#include "client/core/constants/SceneName.h"
#include "client/core/localStorage.h"
#include "client/model/ChuFaLiBaoModel.h"
#include "client/model/DataPool.h"
#include "client/model/FubenModel.h"
#include "client/net/NetWebSocket.h"
#include "client/net/Opcodes.h"
#include "client/prelude.h"
#include "client/stage/GameLevelPanel.h"
#include "client/stage/map/GameLevelMap.h"
#include "client/ui/PanelId.h"
#include "client/ui/popups/TipsPanel.h"
#include "engine/Engine.h"
#include "engine/assets/Resources.h"
#include "engine/assets/Scenes.h"
#include "engine/assets/Template.h"
#include "engine/net/Network.h"
#include "engine/scene/Frame.h"
#include "engine/storage/Settings.h"
#include "harness/StandIns.h"
#include "sandbox/Sandbox.h"

#include <chrono>
#include <filesystem>
#include <thread>

namespace {
// The instance that the frame hooks serve. While it is null they do nothing.
HeadlessGame* current = nullptr;

bool Linked() { return GameMain::instance && GameMain::instance->net->Connected(); }
bool IsOpen(PANEL_ID id) { return UIManager::instance && Panels().HadOpenPanel(static_cast<int>(id)); }

/// Moves the network alone, while the game's time stands still. The limit is for what never arrives. It also counts
/// polls, since a busy machine can let any time pass between two of them.
void PollUntil(const std::function<bool()>& arrived) {
    constexpr int FewestPolls = 10000;
    auto end = std::chrono::steady_clock::now() + std::chrono::seconds(5);
    // A lost link ends the wait as well as an arrival, and giving up is silent. Callers cannot
    // tell these cases apart.
    for (int polls = 0; Linked() && !arrived(); ++polls) {
        if (polls > FewestPolls && std::chrono::steady_clock::now() > end) return;
        Network::Poll();
        std::this_thread::yield();
    }
}
}

// The sandbox is made first, since the settings written here are built from its address.
HeadlessGame::HeadlessGame()
    : servers(New<Sandbox>(Sandbox::Options{Engine::GetOptions().content, Engine::GetOptions().storage + "/servers",
                                            Settings::Text("keySalt")})) {
    const std::pair<const char*, const char*> addresses[] = {
        {"cdnUrl", "/update/"},        {"overseaUrl", "/oversea/"},          {"loginServer", "/login"},
        {"testLoginServer", "/login"}, {"harnothLoginServer", "/publisher"}, {"harnothLogServer", "/publisher"}};
    for (auto [setting, path] : addresses) Settings::Set(setting, servers->Address() + path);
    Template::SetTextComponent("LanguageTool", "id");

    current = this;
    static bool joined = false;
    // The hooks stay joined when an instance goes, and look up `current` each time. Joining them
    // again for a second instance would exchange and note everything twice in a frame.
    if (std::exchange(joined, true)) return;
    Frame::Join(Frame::Stage::Replies, [] {
        if (current) current->Exchange();
    });
    Frame::Join(Frame::Stage::EndOfFrame, [] {
        if (!current) return;
        current->NoteMessages();
        current->NoteTips();
        current->NotePanels();
    });
}

// The hooks outlive the object, so they must not find it any more.
HeadlessGame::~HeadlessGame() { current = nullptr; }

// ---- the way in

void HeadlessGame::Launch(const std::string& situation, const Options& options) {
    servers->game->situation = situation;
    Settings::Set("platId", std::to_string(static_cast<int>(options.platform)));
    localStorage::setItem(DeviceLanguages::ListKey, "[0,1,2]");
    DeviceLanguages::Choose(static_cast<int>(options.language));
    if (options.platform == PlatDefine::Plat_OverSeaAndroid) {  // this store ships the content in a file of its own
        std::string data = Engine::GetOptions().storage + "/main.obb";
        // A link to the content folder takes the place of that file, so nothing is copied, and one
        // left by an earlier launch is used again. The target is made absolute because a relative
        // one would be resolved from the folder of the link.
        if (!std::filesystem::exists(data))
            std::filesystem::create_directory_symlink(std::filesystem::absolute(Engine::GetOptions().content), data);
        Resources::SetFolder(data);
    }
    Scenes::Load(SceneName::StartScene);
    Engine::RunFrames(1);
}

void HeadlessGame::Await(const char* what, const std::function<bool()>& reached) {
    // The first 7200 frames run at full speed. Up to 1000 more follow with a pause of 10 ms before
    // each, so a connection gets at least ten more seconds of real time before this throws.
    constexpr int Patience = 120 * 60, SlowFrames = 1000;
    // Connections are made in the machine's time, in which a busy machine lets any number of frames pass.
    for (int frame = 0; !reached(); ++frame) {
        if (frame >= Patience) std::this_thread::sleep_for(std::chrono::milliseconds(10));
        if (frame >= Patience + SlowFrames || !Engine::RunFrames(1))
            throw std::runtime_error(std::string("the game does not get to ") + what);
    }
}

// Accounts are numbered within this object: player1, player2 and so on. The situation is set
// before the login, because the sandbox makes the new account from it.
void HeadlessGame::Enter(const std::string& situation, Greetings greetings) {
    servers->game->situation = greetings == Greetings::Skip ? situation + "+welcomed" : situation;
    account_ = "player" + std::to_string(++accounts_);
    LogIn(greetings);
}

void HeadlessGame::Reenter(Greetings greetings) {
    // Without an earlier Enter, the login name that the game already holds is used.
    if (account_.empty()) account_ = GameMain::instance->loginName;
    LogIn(greetings);
}

/// Past the account forms, which have a tour of their own.
void HeadlessGame::LogIn(Greetings greetings) {
    Ref<GameMain> game = GameMain::instance;
    // The main scene can still stand after the link was lost, so either sign of a session leads to
    // a logout first.
    if (Linked() || Scenes::Current() == SceneName::MainScene) game->LogOut({});
    // The server entry is awaited too, since its address and port are read below.
    Await("its start screen", [&] { return IsOpen(PANEL_ID::SystemGongGaoPanel) && game->serverVo; });
    Panels().Destroy(PANEL_ID::SystemGongGaoPanel);
    if (game->platId == PlatDefine::Plat_OverSeaAndroid || game->platId == PlatDefine::Plat_OverSeaIOS)
        Await("the publisher's login", [] { return IsOpen(PANEL_ID::LoginPanel2); });

    Ref<DataPool> data = DataPool::instance;
    game->loginName = account_;
    data->logicIp = game->serverVo->ip;
    data->logicPort = game->serverVo->port;
    game->LinkServer();
    // The condition is tested before each frame, so it also serves to set these flags again and
    // again until the main scene is there. Setting them once could come too early, before the data
    // they belong to has arrived.
    Await("the main scene", [&] {
        // All that follows a login begins with the offline income.
        if (greetings == Greetings::Skip) data->fubenModel->openGuaJi = true;
        // An event's gift pack would introduce itself.
        if (greetings == Greetings::Skip && data->chuFaLiBaoModel->CheckHuoDongLiBao())
            data->chuFaLiBaoModel->showHuoDongLiBaoPanel = false;
        return Scenes::Current() == SceneName::MainScene;
    });
    Engine::RunFrames(5);
    // Idle fights would send requests and change gold and level behind every check.
    if (greetings == Greetings::Skip) GameLevelPanel::instance->map->speed = 0;
    if (greetings == Greetings::Skip) Panels().Destroy(PANEL_ID::ConfirmPanel);  // about a full bag
    // Drops the tips of the login, so that the next call gives only what came up after it.
    TakeTips();
}

// The condition is never true, so the wait ends when the link is seen to be gone, or at the time
// limit. No frame of the game runs meanwhile.
void HeadlessGame::DropLink() {
    servers->game->Drop();
    PollUntil([] { return false; });
}

// ---- the sandbox

/// Waits until the sandbox has all requests, and the game all answers. An empty text, which the game skips, marks their
/// end.
void HeadlessGame::Exchange() {
    if (!Linked()) return;
    Ref<DataPool> data = DataPool::instance;
    // There is nothing to wait for when the game sent no request since the last exchange and no
    // Lua ran in the sandbox. The flag is cleared by the same test.
    if (!std::exchange(pushed_, false) && data->pktIndex == exchanged_) return;
    exchanged_ = data->pktIndex;
    const auto& requests = servers->game->requests;
    // Requests arrive in the order in which they were sent, so the newest number stands for all
    // before it. If the counter went from 11 to 12, this waits until the last request has pIn 12.
    PollUntil([&] { return requests->Count() > 0 && requests->Last()->Int("pIn") == exchanged_; });
    // The link keeps the order of messages. Once the empty text is in the game's queue, the
    // answers sent before it are there too. Remove takes it out again as soon as it is found.
    servers->game->Send("");
    PollUntil([&] { return data->serverData->Remove(""); });
}

std::string HeadlessGame::RunInSandbox(const std::string& lua) {
    // Lets the sandbox handle the requests under way first, so that the Lua code sees their
    // effect.
    Exchange();
    std::string result = servers->game->Run(lua);
    // Lua may send messages that no request asked for. The flag makes Exchange wait for them in
    // the frame that follows, though the request counter has not moved.
    pushed_ = true;
    Engine::RunFrames(1);
    return result;
}

std::vector<Ref<Json>> HeadlessGame::TakeRequests() {
    Exchange();
    std::vector<Ref<Json>> taken;
    // The sandbox keeps its list, so an index remembers how far it was read. ForgetRequests has to
    // reset it together with the list.
    for (const auto& requests = servers->game->requests; requestsTaken_ < requests->Count(); ++requestsTaken_)
        AddBare(taken, requests->At(requestsTaken_));
    return taken;
}

void HeadlessGame::AddBare(std::vector<Ref<Json>>& requests, const Ref<Json>& request) {
    if (request->Int("pktId") == Opcodes::REQUEST_HEAT) return;
    // A copy is filled, because Exchange still reads pIn from the sandbox's own request.
    Ref<Json> bare = Json::MakeObject();
    for (int i = 0; i < request->Count(); ++i)
        if (std::string key = request->KeyAt(i); key != "keyTime" && key != "key" && key != "pIn")
            bare->Set(key, request->Get(key));
    requests.push_back(bare);
}

void HeadlessGame::ForgetRequests() {
    // Without this, a request under way would arrive after the clearing and be counted as a new
    // one.
    Exchange();
    servers->game->requests->Clear();
    requestsTaken_ = 0;
    Object::FreeUnused();
}

// ---- what comes up

namespace {
/// True the first time that it is asked about a node.
bool IsNew(std::vector<Ref<Node>>& noted, const Ref<Node>& node) {
    if (std::find(noted.begin(), noted.end(), node) != noted.end()) return false;
    // Clears out entries that have become null, so the list does not grow with each node ever
    // seen.
    std::erase_if(noted, [](const Ref<Node>& old) { return !old; });
    noted.push_back(node);
    return true;
}
}

void HeadlessGame::NoteMessages() {
    constexpr std::string_view Key = R"("pd":)";
    if (!DataPool::instance) return;
    // Reads the number from the text without parsing the whole message: atoi stops at the first
    // character that is no digit, so `"pd":1008,` gives 1008. A later message of the same number
    // replaces the earlier one.
    for (const std::string& text : *Data().serverDataClone)
        if (size_t at = text.find(Key); at != text.npos) messages_[std::atoi(&text[at + Key.size()])] = text;
}

void HeadlessGame::NoteTips() {
    Ref<Node> center = UIManager::instance ? Panels().center : nullptr;
    for (int i = 0; center && i < center->ChildCount(); ++i) {
        Ref<Node> node = center->Child(i);
        // The text is read once, when the toast is first seen.
        if (Ref<TipsPanel> toast = node ? node->Get<TipsPanel>() : nullptr; toast && IsNew(toasts_, node))
            tips_.push_back(toast->txtDesc->PrintedText());
    }
}

void HeadlessGame::NotePanels() {
    if (!UIManager::instance) return;
    for (const Ref<Node>& node : *Panels().goList) {
        // A panel opened again has a new node, so it is checked again, while its id stays in the
        // set once.
        if (!node || !IsNew(panels_, node)) continue;
        const int id = node->Get<BasePanel>()->intPanelId;
        opened_.insert(id);
        StandIns::Check(id);
    }
}

std::vector<std::string> HeadlessGame::TakeTips() {
    // Also catches tips that came up after the last end of a frame.
    NoteTips();
    return std::exchange(tips_, {});
}
