/*
 * Runs the client from its root node: it creates the services, drives them in each frame, looks
 * after the link to the server and keeps settings in files on the device. OnCreate makes the first
 * root the instance, and OnStart begins to listen for the connection. NetConnect and UpdateNet
 * merely raise flags, which OnFrame picks up to send the login or to ask about a new link. Leaving
 * goes through LeaveToRestartScene, which resets the pool and loads the restart scene. The files
 * hold bare lines without names, so the order of the lines is their format.
 */
#include "client/core/GameMain.h"

#include "client/config/StaticDataPool.h"
#include "client/config/StaticServerListPool.h"
#include "client/core/DeviceLanguages.h"
#include "client/core/FrameCenterManager.h"
#include "client/core/LinkQuestion.h"
#include "client/core/OpenRequest.h"
#include "client/core/TimeLine.h"
#include "client/core/constants/GameEventTypeDefine.h"
#include "client/core/constants/SceneName.h"
#include "client/core/forms/MyDateTime.h"
#include "client/core/localStorage.h"
#include "client/core/resources/ActivePool.h"
#include "client/core/resources/BundleResManager.h"
#include "client/core/resources/ResloadPool.h"
#include "client/core/resources/ResourceManager.h"
#include "client/core/update/PackageCopyTool.h"
#include "client/core/update/UrlTool.h"
#include "client/model/ConfigVo.h"
#include "client/model/DataPool.h"
#include "client/model/PayModel.h"
#include "client/model/RoleVo.h"
#include "client/net/AnalyticsManager.h"
#include "client/net/HarnothSDKManager.h"
#include "client/net/LoginPackets.h"
#include "client/net/MobileMessageTool.h"
#include "client/net/NetWebSocket.h"
#include "client/prelude.h"
#include "client/shop/ads/AdVideoHelper.h"
#include "client/tasks/GuideManager.h"
#include "client/ui/popups/ConfirmPanel.h"
#include "engine/Engine.h"
#include "engine/assets/Scenes.h"
#include "engine/native/Device.h"
#include "engine/net/HttpRequest.h"
#include "engine/scene/Input.h"
#include "engine/storage/Settings.h"
#include "engine/ui/Anchor.h"

Ref<GameMain> GameMain::instance;
std::string GameMain::CurLoadLevelName;

namespace {
/// How long quitting waits for reports that are on their way.
constexpr float ReportSeconds = 2;
/// A login that takes longer must not keep the player out.
constexpr float LoginSeconds = 20;

/// The player waits until the whole login is there: what he opened before would be empty. A link that fails ends the
/// wait too, and he is asked anew.
void EndWaiting(const GameMain& game) {
    if (!UIManager::instance || !Panels().relinkPanel) return;
    bool late = Clock::Time() - game.net->linkStartTime > LoginSeconds;
    bool inWorld = GameMain::CurLoadLevelName == SceneName::MainScene;
    // Outside the main scene a connection is enough. Inside it the data must be loaded too, unless
    // the time is up: 21 seconds after linkStartTime an unfinished login no longer holds the
    // player.
    bool linked = game.net->Connected() && (game.dataPool->loadfinished || late || !inWorld);
    if (linked || !game.net->webSocket) Panels().RemoveRelinkPanel();
}
}

/// The order matters: everything speaks through the event bus, and the models ask the pool for each other.
/// A second root, such as that of the start scene's template when it is read again, must not replace the services.
GameMain::GameMain() {
    // The instance is set in OnCreate, not here, so this holds back only roots that are built
    // after the first one has been created.
    if (instance) return;
    evt = New<EventCenter>();
    dataPool = New<DataPool>();
    frameCenter = New<FrameCenterManager>();
    staticDataPool = New<StaticDataPool>();
    activePool = New<ActivePool>();
    resloadPool = New<ResloadPool>();
    timeLine = New<TimeLine>();
    analyticsManager = New<AnalyticsManager>();
    net = New<NetWebSocket>("logicserver");
}

// ---- life

void GameMain::OnCreate() {
    if (instance) return GetNode()->Destroy();
    instance = this;
    channelId = "0";
    TakeSettings();
    // Replaces the frame center from the constructor, so that the one OnFrame updates and the one
    // others reach through the static instance are the same object.
    frameCenter = FrameCenterManager::instance = New<FrameCenterManager>();
    Scenes::Keep(GetNode());
    Screen::SetPauseListener([](bool paused) {
        // The callback holds no pointer to this object but goes through instance, which may be
        // gone when it is called.
        if (!instance) return;
        instance->OnApplicationPause(paused);
        if (Ref<AdVideoHelper> ads = instance->GetNode()->Get<AdVideoHelper>()) ads->OnApplicationPause(paused);
    });
    Anchor::AskNotch([] { return instance ? instance->notchSize.y : 0; });
    LoadMusicConfig();
    SetLanguage();
    for (const std::string& question :
         {MobileMessageTool::Request_GetNotchSize, MobileMessageTool::Request_GetQQInstalled,
          MobileMessageTool::Request_GetWeiXinInstalled, MobileMessageTool::Request_GetDeviceID,
          MobileMessageTool::Request_GetAndroidID, MobileMessageTool::Request_GetMac})
        MobileMessageTool::SendMessage(question, "");
}

void GameMain::TakeSettings() {
    // The present value of each field is passed as the fallback, so a missing entry changes
    // nothing. The two addresses at the end are read without one.
    debugMode = Settings::Bool("debugMode", debugMode);
    loadServerFromServer = Settings::Bool("loadServerFromServer", loadServerFromServer);
    platId = static_cast<PlatDefine>(Settings::Int("platId", static_cast<int>(platId)));
    tag = Settings::Text("tag", tag);
    serverType = Settings::Int("serverType", serverType);
    updateInterval = static_cast<float>(Settings::Number("updateInterval", static_cast<double>(updateInterval)));
    packageVersion = Settings::Int("packageVersion", packageVersion);
    iosSmallVersion = Settings::Int("iosSmallVersion", iosSmallVersion);
    reconnectTime = static_cast<float>(Settings::Number("reconnectTime", static_cast<double>(reconnectTime)));
    UrlTool::cdnUrl = Settings::Text("cdnUrl");
    UrlTool::overseaUrl = Settings::Text("overseaUrl");
}

void GameMain::OnStart() {
    Frame::GoesFirst(this);
    lastInterval = static_cast<float>(Clock::RealTime());
    frames = 0;
    instance->evt->AddListener(GameEventTypeDefine::NetConnect, Bind(this, &GameMain::NetConnect));
    Ref<ResourceManager> resources = ResourceManager::instance;
    resources->bundle->LoadManifest("");
    // Needs nowLanguage, which SetLanguage has settled in OnCreate. There may be no separate
    // bundle for languages.
    if (resources->bundleLanguage) resources->bundleLanguage->LoadManifest(NameOf(nowLanguage));
    staticDataPool->LoadLanguage();
}

void GameMain::OnFrame() {
    ++frames;
    timeLine->Update();
    frameCenter->Update();
    CountFrames();
    if (Input::KeyPressed(Input::Key::Back)) HandleBackKey();
    if (Input::KeyPressed(Input::Key::S)) net->SaveData();
    dataPool->Update();
    net->HeatUpdate();
    CheckNet();
    if (!connected) return;
    // Lowered before the login is sent, so each connection leads to one login.
    connected = false;
    Log::Info("Go Login");
    Ref<LoginPacket> login = New<LoginPacket>();
    login->userName = loginName;
    login->plat = serverType;
    login->year = age;
    // A tag from the settings goes before the channel id.
    login->chanelId = tag.empty() ? channelId : tag;
    Send(login);
}

void GameMain::OnLateFrame() { OnGUI(); }

void GameMain::CountFrames() {
    float now = static_cast<float>(Clock::RealTime());
    // The rate is an average over a little more than updateInterval, not that of a single frame:
    // with an interval of 0.5, 30 frames in 0.6 seconds give 50.
    if (now <= lastInterval + updateInterval) return;
    fps = static_cast<float>(frames) / (now - lastInterval);
    frames = 0;
    lastInterval = now;
}

/// While a new link is being made the key does nothing.
void GameMain::HandleBackKey() {
    Ref<UIManager> panels = UIManager::instance;
    // The key does the first thing that applies: it closes the top panel, else it cancels an open
    // question, else it leaves the game. The relink panel is tested first so that it is not closed
    // as a top panel.
    if (panels && (panels->relinkPanel || panels->DestroyTopPanel())) return;
    Ref<ConfirmPanel> question = panels ? panels->nowConfirmPanel : nullptr;
    if (question) question->BtnClick(question->btnCancel);
    else ExitGame();
}

void GameMain::OnDestroy() {
    // A second root that OnCreate turned away comes through here as well and must not take down
    // the link of the real one.
    if (instance != Ref<GameMain>(this)) return;
    LinkQuestion::Forget();
    DestroyNet();
    instance->evt->RemoveListener(GameEventTypeDefine::NetConnect, Bind(this, &GameMain::NetConnect));
}

void GameMain::OnApplicationQuit() {
    // An empty roleId means that no role is in play whose logout could be reported.
    if (!dataPool->roleVo->roleId.empty()) ReportLogout();
    DestroyNet();
    Network::Flush(ReportSeconds);  // no frame follows that would send it
}

// For scripts.
void GameMain::OnApplicationPause(bool) {}
void GameMain::OnGUI() {}
void GameMain::SendLogPkt(std::string) {}

// ---- the connection

void GameMain::Send(Ref<BasePacket> pkt) {
    OpenRequest::OnSent(pkt->pktId);
    instance->net->SendPacket(pkt);
    // CheckReconnect measures the silence of the server from this moment. SendStringPacket does
    // not set it.
    instance->sendPktTime = Clock::Time();
}

void GameMain::SendStringPacket(std::string text) { net->SendPacket(text); }

void GameMain::NetConnect(Value) { connected = true; }

void GameMain::UpdateNet(bool tip, std::string server) {
    // Shares the lock with CheckNet, so that the flag is not taken while it is being set. The
    // question itself waits for the next frame.
    std::lock_guard lock(*lockObject);
    neterrorserver = server;
    tipNetError = tip;
}

void GameMain::CheckNet() {
    EndWaiting(*this);
    {
        std::lock_guard lock(*lockObject);
        // The flag is cleared as it is read, so one reported error leads to one check.
        if (std::exchange(tipNetError, false)) CheckRelink({});
    }
    LinkQuestion::Insist();
    CheckReconnect();
}

void GameMain::CheckRelink(Value) {
    if (dataPool->tixiaxian) return;
    // The old value decides, and true is left behind. So a false set beforehand silences one loss
    // of the link but not the next.
    if (std::exchange(ifLinkAgain, true)) {
        Ref<GuideManager> guide = GuideManager::Instance();
        // A tutorial step cannot be taken up again in its middle.
        LinkQuestion::Ask(Tr("dijiupi0021"), Bind(this, guide->nowGuideVo ? &GameMain::Quit : &GameMain::LinkAgain),
                          Bind(this, &GameMain::Quit));
        // Comes after the question, because the choice above still reads nowGuideVo.
        guide->Destroy();
    }
}

void GameMain::CheckReconnect() {
    // A time of 0 means that this link has not yet both sent and received something, so there is
    // nothing to measure.
    if (!net->Connected() || platId != PlatDefine::Plat_IOS_Offical || sendPktTime == 0 || receivePktTime == 0) return;
    // Only a packet without a later receipt counts. With a reconnectTime of 10, a packet sent at
    // 100 and the last receipt at 95, the link is cut after 110; a receipt at 101 prevents that.
    if (Clock::Time() - sendPktTime > reconnectTime && sendPktTime > receivePktTime) DestroyNet();
}

/// What kept the end of the last link quiet does not count for this one.
void GameMain::LinkServer() {
    LinkQuestion::Forget();
    forceOut = false;
    ifLinkAgain = true;
    if (serverVo) dataPool->staticServerListVo = serverVo;  // payments go to the server that is played on
    net->LinkGame(dataPool->logicIp, dataPool->logicPort);
}

void GameMain::LinkAgain(Value) {
    // The old link goes before the data is reset. LinkServer reads logicIp and logicPort after
    // dataPool->Init, so Init must not lose them.
    DestroyNet();
    firstInit = false;
    dataPool->Init();
    LinkServer();
    // The panel stays up until EndWaiting takes it down.
    Panels().AddRelinkPanel();
}

void GameMain::DestroyNet() {
    // Without this, CheckReconnect would judge the next link by the times of the old one.
    sendPktTime = receivePktTime = 0;
    net->Destroy();
    OpenRequest::OnLinkEnd();
}

void GameMain::DestroyLogicNet() {
    net->Destroy();
    // Must be called on the old object, before net is replaced. Unlike DestroyNet, this way leaves
    // the packet times and open requests as they are.
    net->TellClosed();
    net = New<NetWebSocket>("logicserver");
}

// ---- leaving

void GameMain::Quit(Value) { LeaveToRestartScene(); }

void GameMain::LogOut(Value) {
    // Goes first, because the report takes role and payments from the pool, which
    // LeaveToRestartScene resets.
    ReportLogout();
    LeaveToRestartScene();
}

void GameMain::LeaveToRestartScene() {
    LinkQuestion::Forget();
    dataPool->firstLoginIn = true;
    instance->firstInit = false;
    // Set before DestroyNet, so that the end of the link already counts as wanted when it comes.
    // LinkServer takes it back.
    instance->forceOut = true;
    instance->DestroyNet();
    dataPool->Init();
    TimeLine::GetInstance()->Clear();
    // Set before loading, because the name is also read elsewhere, as by EndWaiting to tell
    // whether the player is in the main scene.
    CurLoadLevelName = SceneName::RestartScene;
    Scenes::Load(CurLoadLevelName);
    localStorage::setItem("logoutTime", Number::ToText(dataPool->GetServerTime()));
}

void GameMain::ReportLogout() {
    Ref<RoleVo> role = dataPool->roleVo;
    // Reads serverVo untested, so a server must have been chosen before a logout is reported.
    HarnothSDKManager::GetInstance()->ReportLogout(Number::ToText(serverVo->serverId), loginName, role->roleName,
                                                   Number::ToText(role->level), serverVo->serverName,
                                                   dataPool->payModel->pays->IsEmpty() ? 2 : 1);
}

void GameMain::ExitGame() {
    // On Android the native side is asked to end the game; elsewhere the engine quits by itself.
    if (Device::GetSystem() == Device::System::Android)
        MobileMessageTool::SendMessage(MobileMessageTool::Request_ExitGame, "");
    else Engine::Quit();
}

void GameMain::GetMobileMessage(std::string message) {
    std::vector<std::string> parts = Text::Split(message, "%%");
    // A name and its argument stand around the mark: "A%%1" calls A with "1". Without the mark
    // nothing is called, and a third part is ignored.
    if (parts.size() > 1) MobileMessageTool::CallFunc(parts[0], parts[1]);
}

void GameMain::SetInReview(bool review) { inReview = review; }

Task GameMain::SendPkt(std::string address) {
    Ref<HttpRequest> request = HttpRequest::Get(address);
    // Suspends until the request is done; the answer only goes to the log.
    co_await request;
    Log::Info(request->Error().empty() ? request->Body() : request->Error());
}

// ---- what the device remembers

/// A language that was chosen before counts; else the device's own, of which only the traditional writing exists.
void GameMain::SetLanguage() {
    // The list is written together with the first choice, so its presence shows that there has
    // been one.
    bool chosen = !localStorage::getItem(DeviceLanguages::ListKey).empty();
    int stored = -1;
    // A stored choice that is no number from 0 to 2 falls through to the device's language, which
    // then replaces it; the list stays as it is.
    if (chosen && Number::TryInt(localStorage::getItem(DeviceLanguages::ChosenKey), stored) && stored >= 0 &&
        stored <= 2) {
        nowLanguage = static_cast<LanguageDefine>(stored);
        return;
    }
    nowLanguage =
        Device::GetLanguage() == Device::Language::Other ? LanguageDefine::English : LanguageDefine::TraditionalChinese;
    DeviceLanguages::Choose(static_cast<int>(nowLanguage));
    if (!chosen) localStorage::setItem(DeviceLanguages::ListKey, "[0,1,2]");
}

namespace {
// A daily counter: its field in ConfigVo, its line in the file and the number it starts each day
// with.
struct Counter {
    int ConfigVo::*field;
    int line;
    int perDay;
};
constexpr Counter counters[] = {{&ConfigVo::shuaxinTimes, 0, 20},     {&ConfigVo::chouquGoldTimes, 1, 3},
                                {&ConfigVo::chouquRmbTimes, 2, 3},    {&ConfigVo::chouquGoldOneTimes, 4, 3},
                                {&ConfigVo::chouquRmbOneTimes, 5, 3}, {&ConfigVo::lingdiGouMaiTimes, 6, 3}};
constexpr int savingTimeLine = 3;

void Save(const std::string& file, const std::vector<std::string>& lines) {
    Tools::CreateFile(PackageCopyTool::GetPersistentPathForIO(), file, Text::Join(lines, "\r\n"));
}

/// Lines into fields in their order; nothing is taken from a file with fewer lines than `least`.
void Read(const std::string& file, int least, std::initializer_list<std::string*> fields) {
    Ref<List<std::string>> lines = Tools::LoadFile(PackageCopyTool::GetPersistentPathForIO(), file);
    // Too short a file leaves all fields untouched. One that has at least `least` lines but fewer
    // than there are fields fills the first ones, and the rest keep their values.
    if (lines->Count() < least) return;
    int line = 0;
    for (std::string* field : fields)
        if (line < lines->Count()) *field = lines->At(line++);
}

// The role id in the name keeps the counters of several roles on one device apart.
std::string CountersFile() { return Number::ToText(Data().roleId) + "timesConfig"; }
}

void GameMain::LoadMusicConfig() {
    ConfigVo& config = *dataPool->configVo;
    Read("musicConfig", 2, {&config.yinyue, &config.yinxiao});
    // Asks for two lines but has three fields: from a file of two lines showHpText keeps its
    // value.
    Read("eftConfig", 2, {&config.showeffect, &config.showhp, &config.showHpText});
    Read("yuyinConfig", 2, {&config.maikefeng, &config.yangshengqi});
    Read("buzhenConfig", 1, {&config.buzhen});
}

// The values must come in the same order as the fields in LoadMusicConfig, here and in the other
// save methods.
void GameMain::SaveMusicConfig() { Save("musicConfig", {dataPool->configVo->yinyue, dataPool->configVo->yinxiao}); }
void GameMain::SaveYuYinConfig() {
    Save("yuyinConfig", {dataPool->configVo->maikefeng, dataPool->configVo->yangshengqi});
}
void GameMain::SaveEftConfig() {
    Save("eftConfig", {dataPool->configVo->showeffect, dataPool->configVo->showhp, dataPool->configVo->showHpText});
}

void GameMain::SaveBuZhenConfig(std::string text) {
    // A text of four characters or fewer is ignored: neither the field nor the file changes.
    if (Text::Length(text) <= 4) return;
    Log::Info(text);
    dataPool->configVo->buzhen = text;
    Save("buzhenConfig", {text});
}

void GameMain::SaveTimesConfig() {
    std::vector<std::string> lines(7);
    lines[savingTimeLine] = Number::ToText(dataPool->GetServerTime());
    for (const Counter& counter : counters) lines[counter.line] = Number::ToText((*dataPool->configVo).*counter.field);
    Save(CountersFile(), lines);
}

/// Day and year decide whether the counters are today's; the month is not looked at.
void GameMain::LoadTimesConfig() {
    Ref<List<std::string>> lines = Tools::LoadFile(PackageCopyTool::GetPersistentPathForIO(), CountersFile());
    // With nothing saved for this role the counters stay as they are, without being set to their
    // daily numbers.
    if (lines->IsEmpty()) return;
    int64_t saved = 0;
    if (lines->Count() > savingTimeLine) Number::TryLong(lines->At(savingTimeLine), saved);
    // Both times are turned into dates by the same server rule, so the day changes with the
    // server's calendar, not the device's.
    Ref<MyDateTime> then = MyDateTime::OfServer(saved), now = MyDateTime::OfServer(dataPool->GetServerTime());
    bool today = then->Day() == now->Day() && then->Year() == now->Year();
    for (const Counter& counter : counters) {
        // Begins with the full daily number, which only a file of today replaces: chouquGoldTimes
        // saved as 1 is 1 again after a restart today, but 3 tomorrow.
        int left = counter.perDay;
        if (today && counter.line < lines->Count()) Number::TryInt(lines->At(counter.line), left);
        (*dataPool->configVo).*counter.field = left;
    }
}
