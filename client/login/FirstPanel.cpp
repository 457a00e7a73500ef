/*
 * Takes the player from the splash to a login request. A first start waits out the splash, looks
 * for the store's data file, fetches the review flags and the newest package version, and runs the
 * updater, possibly a second time for a language. Then the buttons appear and the server list
 * loads. After a logout the same path runs without the splash and the updater. Many steps are
 * started by timers or by the updater's events, so the order lives in those callbacks. StartGame
 * finally works with the chosen serverVo and the stored login data.
 */
#include "client/login/FirstPanel.h"

#include "client/config/StaticDataPool.h"
#include "client/config/StaticLanguagePool.h"
#include "client/config/StaticServerListPool.h"
#include "client/core/DeviceLanguages.h"
#include "client/core/TimeLine.h"
#include "client/core/constants/GameEventTypeDefine.h"
#include "client/core/forms/LanguageTool.h"
#include "client/core/localStorage.h"
#include "client/core/resources/ResourceManager.h"
#include "client/core/update/PackageCopyTool.h"
#include "client/core/update/UpdateBundleTool.h"
#include "client/core/update/UrlTool.h"
#include "client/login/FangChenMiHelper.h"
#include "client/login/LoginTalkComponent.h"
#include "client/login/ServerSelectPanel.h"
#include "client/login/accounts/Login.h"
#include "client/model/ConfigVo.h"
#include "client/model/DataPool.h"
#include "client/net/LoginManager.h"
#include "client/net/MobileMessageTool.h"
#include "client/net/Opcodes.h"
#include "client/net/PlatConfig.h"
#include "client/prelude.h"
#include "client/ui/PanelId.h"
#include "client/ui/audio/AudioManager.h"
#include "client/ui/controls/RateBar.h"
#include "client/ui/controls/SelfCheckBox.h"
#include "engine/net/HttpRequest.h"
#include "engine/storage/Settings.h"

#include <algorithm>

namespace {
/// So that no server on the way answers from its memory.
std::string Fresh() { return "?a=" + std::to_string(Random::Int(0, 99999999)); }

// The panel id under which the script tests are opened and destroyed again.
constexpr int ScriptTests = 1100;
constexpr double TimeAgainSeconds = 2;
}

void FirstPanel::OnStart() {
    checkAgreement->Selected(true);
    OnClick(Bind(this, &FirstPanel::BtnClick), btnStart, btnSwitch, btnAgreement, btnTest, txt, btnCode1, btnCode2);
    // Hidden until a later step needs them: UpdateProgress brings the rate bar, ShowButtons brings
    // txt or the two buttons, and ShowLinking brings linking.
    for (const Ref<Node>& hidden : {bg0, bg1, txt, btnStart, btnSwitch, rateBar->GetNode(), logo, linking})
        hidden->Active(false);
    listening.Add(Opcodes::RESPONSE_LOGIN_MSG, Bind(this, &FirstPanel::LoginAnswered));
    listening.Add(GameEventTypeDefine::ShowLoginEft, Bind(this, &FirstPanel::ShowLinking));
    btnTest->Active(GameMain::instance->platId == PlatDefine::Plat_Test);
    objTobrisk->Active(GameMain::instance->firstInit);
    // The splash leaves time to press the code buttons. Later starts go straight to the update,
    // without the SDK request and without CheckCode.
    if (GameMain::instance->firstInit)
        TimeLine::GetInstance()->AddTimeEvent(Bind(this, &FirstPanel::AfterSplash), 3, {}, GetNode());
    else StartGetUpdate();
}

void FirstPanel::AfterSplash(Value) {
    MobileMessageTool::SendMessage(MobileMessageTool::Request_InitSDK, "");
    CheckCode();
    StartGetUpdate();
}

// Compares what btnCode1 and btnCode2 have added to nowCode by the end of the splash. Presses
// after that still lengthen nowCode, but the comparison is already over.
void FirstPanel::CheckCode() {
    // An empty nowCode matches no setting, so a player who pressed nothing cannot switch the mode.
    auto matches = [this](const char* setting) { return !nowCode.empty() && nowCode == Settings::Text(setting); };
    bool on = matches("testModeOnCode");
    if (on || matches("testModeOffCode")) {
        localStorage::setItem("debugMode", on ? "true" : "false");
        Tip(Tr(on ? "denglu0110" : "denglu0111"));
    }
    // Read back on a first start even when no code was entered, so a mode that was switched once
    // lasts over restarts. Any stored text but the two words leaves debugMode as it is.
    std::string mode = localStorage::getItem("debugMode");
    if (mode == "true" || mode == "false") GameMain::instance->debugMode = mode == "true";
}

// ---- the data file of a store, which the game must have been started from

bool FirstPanel::HasObb() {
    // Only the overseas Android platform has to pass the path test; the others are let through by
    // the first half.
    return GameMain::instance->platId != PlatDefine::Plat_OverSeaAndroid ||
           PackageCopyTool::GetPackagedPathForFile().find("obb") != std::string::npos;
}

void FirstPanel::StartGetUpdate() {
    if (HasObb()) GetUpdate();
    else AskToRestart({});
}

/// The question that led here has to be gone before the next one.
void FirstPanel::CheckObb(Value) {
    if (HasObb()) GetUpdate();
    else TimeLine::GetInstance()->AddTimeEvent(Bind(this, &FirstPanel::AskToRestart), 0.3f, {}, GetNode());
}

void FirstPanel::AskToRestart(Value) {
    Panels().CreateConfirmPanel(Tr("dijiupi0017"), Bind(this, &FirstPanel::ObbRetry), {},
                                Bind(this, &FirstPanel::ObbRetry), {});
}

// Both callbacks of the question lead here. The restart is requested, and if the game is still
// running half a second later, CheckObb looks again. It either goes on to the update or asks anew,
// so the circle ends only with the file in place or the game gone.
void FirstPanel::ObbRetry(Value) {
    MobileMessageTool::SendMessage(MobileMessageTool::Request_RebootActivity, "");
    TimeLine::GetInstance()->AddTimeEvent(Bind(this, &FirstPanel::CheckObb), 0.5f, {}, GetNode());
}

// ---- the update

Task FirstPanel::GetUpdate() {
    Ref<HttpRequest> review = HttpRequest::Get(UrlTool::GetUpdateUrl() + "inReview" +
                                               std::to_string(GameMain::instance->iosSmallVersion) + ".txt" + Fresh());
    co_await review;
    // A review file that did not arrive leaves the flags as they were, and the start goes on.
    if (review->DataFailure().empty()) TakeReviewFile(review->Body());
    Ref<HttpRequest> newest = HttpRequest::Get(UrlTool::GetPackageUrl() + "packageVersion.txt" + Fresh());
    co_await newest;
    // An unreadable number counts as version 1, and UpdateFinish then asks no package numbered 1
    // or higher to update.
    if (!Number::TryInt(newest->Body(), version)) version = 1;
    NoteVersion();
    Init();
}

// The flags stand on the second line, split by a comma: true,false sets inReview and clears if18.
// A text that is too short, or has no second flag, changes nothing, and any word other than true
// counts as false.
void FirstPanel::TakeReviewFile(const std::string& text) {
    std::vector<std::string> lines = Text::Split(text, "\r\n");
    if (Text::Length(text) <= 3 || lines.size() < 2) return;
    std::vector<std::string> flags = Text::Split(lines[1], ",");
    if (flags.size() < 2) return;
    GameMain::instance->inReview = flags[0] == "true";
    GameMain::instance->if18 = flags[1] == "true";
    // With realNameEnable off KickOut returns at once, so neither the night nor the playing time
    // ends a session during a review.
    if (FangChenMiHelper::instance) FangChenMiHelper::instance->realNameEnable = !GameMain::instance->inReview;
}

/// A new package brings newer files than what was downloaded for the old one.
void FirstPanel::NoteVersion() {
    std::string last = localStorage::getItem("lastVersion"), now = std::to_string(GameMain::instance->packageVersion);
    // An empty last means that no version was noted yet, so there is nothing older to forget.
    if (!last.empty() && last != now) {
        UpdateBundleTool::ClearMaxVersion();
        UpdateBundleTool::ClearVersionCopyed();
        localStorage::setItem("streamVersion", "");
    }
    // Written after the clearing, so that a start cut off in between clears again the next time.
    localStorage::setItem("lastVersion", now);
}

void FirstPanel::Init() {
    if (GameMain::instance->firstInit) {
        // Both listeners are in place before StartUpdate, so that an event raised during that call
        // is not missed.
        listening.Add(GameEventTypeDefine::UPDATE_FINISH, Bind(this, &FirstPanel::UpdateFinish));
        listening.Add(GameEventTypeDefine::UPDATE_PROGRESS, Bind(this, &FirstPanel::UpdateProgress));
        updateTool = GetNode()->Add<UpdateBundleTool>();
        updateTool->StartUpdate("");
        Tables().InitFirtTable();
    } else {
        // After a logout there is no updater, so the step that its event would start is called
        // directly.
        UpdateFinish({});
    }
    AudioManager::instance->InitYinXiao("music/ConfigStartScene");  // after a logout the main scene's are loaded
    AudioManager::instance->PlayYinYue("fenzhan3");
    loginTalkComponent->Init();
}

// The text carries stage, index and count: 0#3#12 fills the bar to 3 of 12, shows 25% and picks
// the first of the two captions. Fewer than three parts are ignored.
void FirstPanel::UpdateProgress(Value progress) {
    std::vector<std::string> numbers = Text::Split(progress.ToText(), "#");
    if (numbers.size() < 3) return;
    int stage = Number::ParseInt(numbers[0]), index = Number::ParseInt(numbers[1]),
        count = Number::ParseInt(numbers[2]);
    rateBar->GetNode()->Active(true);
    rateBar->UpdateView(index, count);
    // The product is taken in 64 bits, since an index above 21474836 times 100 no longer fits an
    // int. A count of 0 shows 0% instead of dividing by it.
    int percent = count > 0 ? static_cast<int>(static_cast<int64_t>(index) * 100 / count) : 0;
    rateBar->txt->SetText(Tr(stage == 0 ? "dishiwupi0077" : "dishiwupi0078") + ": " + std::to_string(percent) + "%");
}

/// Starts the update of the chosen language; false when there is nothing to fetch.
bool FirstPanel::UpdateLanguage() {
    // Set to 1 below, before the second StartUpdate. When that run raises UPDATE_FINISH too, this
    // line returns false and UpdateFinish can go on; without it the language would be fetched over
    // and over.
    if (!GameMain::instance->firstInit || nowUpdateIndex != 0) return false;
    nowUpdateIndex = 1;
    Tables().LoadLanguageList();
    int language = static_cast<int>(GameMain::instance->nowLanguage);
    Ref<StaticLanguageVo> row = Tables().staticLanguagePool->GetStaticDataVo(language);
    // Only a language that is already on the device is brought up to date here. A newly wanted one
    // comes through LanguageDownloadPanel.
    if (row && DeviceLanguages::Has(language)) updateDateList->Add(row->downloadTag);
    if (GameMain::instance->nowLanguage == LanguageDefine::SimplifiedChinese || updateDateList->Count() == 0)
        return false;
    updateTool->StartUpdate(updateDateList->At(0));
    return true;
}

// On a first start this can run twice, once for the common files and once for the language.
// Everything below UpdateLanguage waits for the last run.
void FirstPanel::UpdateFinish(Value) {
    rateBar->GetNode()->Active(false);
    if (UpdateLanguage()) return;
    ResourceManager::instance->SetLanguageVersion();
    updateOk = true;
    Tables().LoadLanguage();
    // These texts were on the screen before the language was loaded, so they have to be shown
    // again.
    for (const Ref<LanguageTool>& text : *GetNode()->GetBelow<LanguageTool>()) text->Show();
    SendServerTimePkt();
    // Comes before ShowButtons and initServerList, which both read configVo.
    LoadConfig();
    Panels().Create(PANEL_ID::SystemGongGaoPanel);
    if (GameMain::instance->packageVersion < version) Panels().Create(PANEL_ID::CheckUpdatePanel);
    ShowButtons();
    // Not awaited, so the start button can be pressed before the list is there. StartGame tests
    // serverVo for that reason.
    initServerList();
}

void FirstPanel::ShowButtons() {
    // When AtHome is false, the three stay hidden as OnStart left them. Otherwise a known login
    // name brings start and switch, and an unknown one brings txt instead.
    if (!PlatConfig::AtHome()) return;
    bool known = !Data().configVo->loginName.empty();
    txt->Active(!known);
    btnStart->Active(known);
    btnSwitch->Active(known);
}

void FirstPanel::LoadConfig() { Login::LoadConfig(); }

// ---- the servers

/// The game server refuses requests that are signed with a wrong time, so a device without a network asks again, and
/// so does one whose Wi-Fi wants a sign-in first. A server that does not know the question is left alone.
Task FirstPanel::SendServerTimePkt() {
    Ref<HttpRequest> request = HttpRequest::Get(LoginManager::GetLoginUrl() + "/ServerTime");
    co_await request;
    // A status from 400 to 499 without a connection error is a real answer, and asking again would
    // not change it. Other failures are repeated for as long as they last.
    auto refused = [&] { return request->Error().empty() && request->Status() >= 400 && request->Status() < 500; };
    while (!request->DataFailure().empty() && !refused()) {
        // Gives way frame by frame until two seconds are over, so the screen keeps running during
        // the wait.
        for (double next = Clock::RealTime() + TimeAgainSeconds; Clock::RealTime() < next;) co_await NextFrame();
        request = HttpRequest::Get(LoginManager::GetLoginUrl() + "/ServerTime");
        co_await request;
    }
    try {
        Ref<Json> reply = Json::Parse(request->Body());
        // A refused request arrives here as well. Its body counts only as an object with the right
        // code; anything else leaves the clock alone.
        if (reply->IsObject() && reply->Has("code") && reply->Text("code") == "GetServerTime")
            Data().SetServerTime(reply->Long("serverTime"));
    } catch (const BadJson&) {  // message 1006 sets the clock later
    }
}

Task FirstPanel::initServerList() {
    bool loaded = false;
    if (GameMain::instance->loadServerFromServer) {
        std::string address = PlatConfig::ServerUrl();
        Log::Info(Log::Address(address));
        Ref<HttpRequest> request = HttpRequest::Get(address);
        co_await request;
        loaded = request->DataFailure().empty();
        if (loaded) strServerList = request->Body();
    } else {
        // Without a download the rest still waits for the end of the frame, when UpdateFinish has
        // already returned.
        co_await EndOfFrame();
    }
    if (!loaded) {
        // The list of the own platform goes first and that of Plat_NONE is the fallback. The first
        // that exists wins; with neither, strServerList stays as it is.
        for (PlatDefine platform : {GameMain::instance->platId, PlatDefine::Plat_NONE}) {
            Ref<TextAsset> builtIn = Cast<TextAsset>(
                ResourceManager::instance->StartLoadResource("ServerLists/ServerList_" + PlatConfig::NameOf(platform)));
            if (!builtIn) continue;
            strServerList = builtIn->text;
            break;
        }
    }
    // A new pool for each run. The static pointer, this panel and, further down, LoginManager
    // share the one object, so what is added below reaches all three.
    StaticServerListPool::downloaded = staticServerListPool = New<StaticServerListPool>();
    staticServerListPool->AddExServer();
    if (!strServerList.empty()) {
        Ref<List<std::string>> lines = NewList();
        for (const std::string& line : Text::Lines(strServerList))
            if (!line.empty()) lines->Add(line);
        staticServerListPool->AddData(lines);
    }
    staticServerListPool->GetStaticDataListVo(GameMain::instance->serverType);
    LoginManager::loginInstance->staticServerListPool = staticServerListPool;
    ChooseServer();
    LoginManager::loginInstance->CheckServerState();
}

/// The last one that was played on, else the newest.
void FirstPanel::ChooseServer() {
    Ref<GameMain> game = GameMain::instance;
    // A stored server that is no longer listed gives null, and the first of serverList steps in.
    // With an empty list serverVo becomes null, and the logic address keeps its earlier value.
    Ref<StaticServerListVo> server = staticServerListPool->GetStaticDataVo(game->serverType, Data().configVo->serverId);
    if (!server && staticServerListPool->serverList->Count() > 0) server = staticServerListPool->serverList->At(0);
    game->serverVo = server;
    if (!server) return;
    Data().logicIp = server->ip;
    Data().logicPort = server->port;
}

// ---- buttons

void FirstPanel::BtnClick(Ref<Node> clicked) {
    // Dropped on each click and set again in StartGame, so that turning to another button after a
    // start undoes the quick login.
    LoginManager::loginInstance->quickLogin = false;
    if (clicked == btnAgreement) {
        Panels().Create(PANEL_ID::AgreementPanel);
    } else if (clicked == btnStart) {
        StartGame();
    } else if (clicked == btnTest) {
        Events().CallEvent(GameEventTypeDefine::Logout, {});
    } else if (clicked == btnSwitch) {
        Panels().Create(PANEL_ID::NewLoginPanel);
        btnStart->Active(false);
        btnSwitch->Active(false);
    } else if (clicked == btnCode1 || clicked == btnCode2) {
        nowCode += clicked == btnCode1 ? "1" : "2";
    } else if (clicked == txt && testLua->Active()) {
        testLuaPanel = !testLuaPanel;
        if (testLuaPanel) Panels().AddLuaPanel(ScriptTests, "Prefabs/testLuaPanel", UIManager::OwnLayer);
        else Panels().DestroyInt(ScriptTests);
    } else if (clicked == txt && updateOk) {
        txt->Active(false);
        Panels().Create(PANEL_ID::NewLoginPanel);
    }
}

void FirstPanel::StartGame() {
    const ConfigVo& config = *Data().configVo;
    if (!checkAgreement->Selected()) return Tip(Tr("denglu0112"));
    if (!GameMain::instance->serverVo) return ServerSelectPanel::TellNoServer();
    LoginManager::loginInstance->quickLogin = true;
    LoginManager::loginInstance->CheckServerState();
    // Without a stored password the game links after a short pause, with the login name alone.
    // With one, LoginManager sends the login, under openId if there is one and under the name
    // otherwise.
    if (config.loginPassword.empty()) {
        TimeLine::GetInstance()->AddTimeEvent(Bind(this, &FirstPanel::LinkLater), 1, {}, GetNode());
        return;
    }
    if (config.openId.empty())
        LoginManager::loginInstance->SendLoginPkt(config.loginName, config.loginPassword, PlatConfig::LoginMode());
    else LoginManager::loginInstance->SendLoginPkt(config.openId, config.loginPassword, "login");
}

void FirstPanel::LinkLater(Value) {
    GameMain::instance->loginName = Data().configVo->loginName;
    GameMain::instance->LinkServer();
}

void FirstPanel::ShowLinking(Value) {
    for (const Ref<Node>& button : {txt, btnStart, btnSwitch}) button->Active(false);
    linking->Active(true);
}

/// A server that is full says no and keeps the connection. Every button is gone by then, so the way in opens again.
void FirstPanel::LoginAnswered(Value message) {
    // A yes needs nothing more here. After a no the three buttons stay hidden, and LoginPanel2
    // takes their place.
    if (message.Get<Ref<Json>>()->Bool("a")) return;
    linking->Active(false);
    Tip(Tr("denglu0054"));
    Panels().Create(PANEL_ID::LoginPanel2);
}
