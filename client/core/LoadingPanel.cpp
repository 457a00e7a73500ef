/*
 * Leads from one scene to the next behind a progress bar. One coroutine, started by OnStart, does
 * the work in order and gives a frame away between the steps. It ends by polling a flag that the
 * event handler sets when the player's data is complete, and only then lets the new scene in.
 * Tables that a panel did not reach stay in static lists, from which the next panel goes on.
 */
#include "client/core/LoadingPanel.h"

#include "client/config/StaticDataPool.h"
#include "client/core/resources/ActivePool.h"
#include "client/core/resources/ResourceManager.h"
#include "client/core/update/UrlTool.h"
#include "client/model/DataPool.h"
#include "client/model/UIDataModel.h"
#include "client/net/LoginPackets.h"
#include "client/prelude.h"
#include "client/ui/audio/AudioManager.h"
#include "client/ui/controls/RateBar.h"
#include "engine/assets/Scenes.h"
#include "engine/net/HttpRequest.h"

namespace {
constexpr int PlayerDataEnd = 1139;  // the message that ends the player's data
constexpr int CountIn = 10;
// The tables share up to 40 points, after at most 10 for the count-in. The four templates add 4,
// and a last loop fills the bar to 100.
constexpr float TablePoints = 40;
constexpr float PatienceSeconds = 20;

Ref<HttpRequest> Fetch(const std::string& file) {
    Ref<HttpRequest> request = HttpRequest::Get(UrlTool::GetPackageUrl() + file);
    // The coroutine awaits these requests, so a server that never answers must not hold up the
    // loading screen.
    request->answerTimeout = request->silenceTimeout = PatienceSeconds;
    return request;
}

constexpr const char* hints[] = {"denglu0080", "denglu0081", "denglu0082", "denglu0083", "denglu0084", "denglu0085"};

constexpr const char* LargeTemplates[] = {"UI/BuZhenPanel/BuZhenPanel", "UI/BuZhenPanel/BuZhenPanel2",
                                          "UI/BuZhenPanel/HeroPanel", "UI/ZuDuiZhanPanel/ZuDuiZhanPanel"};
}

Ref<List<std::string>> LoadingPanel::leftUrls;
RefList<Object> LoadingPanel::leftTables;
bool LoadingPanel::entersWorldLater = false;

void LoadingPanel::OnStart() {
    // Keeps others from entering the world. loadScene lowers it once the tables are read, and
    // OnDestroy does so if the panel goes earlier.
    entersWorldLater = true;
    hint->SetText(Tr(hints[Random::Int(0, std::size(hints))]));
    ShowProgress(0);
    loadScene();
    OnClick(Bind(this, &LoadingPanel::BtnClick), btnRetry);
    btnRetry->Active(false);
    listening.Add(PlayerDataEnd, Bind(this, &LoadingPanel::OnStartPacketEnd));
}

void LoadingPanel::OnDestroy() {
    entersWorldLater = false;
    ListeningComponent::OnDestroy();
}

bool LoadingPanel::EntersWorldLater() { return entersWorldLater; }

void LoadingPanel::OnStartPacketEnd(Value) { blStartPacketEnd = true; }

void LoadingPanel::BtnClick(Ref<Node> clicked) {
    if (clicked == btnRetry) GameMain::instance->Quit({});
}

void LoadingPanel::ShowProgress(int progress) { rateBar->UpdateViewNow(progress, 100); }

Task LoadingPanel::loadScene() {
    int progress = 0;
    Log::Info("time:" + Number::ToText(Clock::Time()));
    op = Scenes::LoadLater(GameMain::CurLoadLevelName);
    // Both come while the tables are read.
    Ref<HttpRequest> words = Fetch("pbz.txt"), switches = Fetch("openSystem.txt");
    while (!op->Done() && progress < CountIn) {
        ShowProgress(++progress);
        co_await EndOfFrame();
    }
    while (op->Progress() < 0.5f) co_await EndOfFrame();

    ListTables();
    float tablesPerPoint = static_cast<float>(dataUrl->Count()) / TablePoints, tables = 0;
    for (loadIndex = 0; loadIndex < dataUrl->Count();) {
        // The static lists lose their front entry while loadIndex moves on in the panel's own
        // copies, so both point at the same table. Striking it off before the load means that a
        // panel destroyed between two frames leaves just the unread ones.
        leftUrls->RemoveAt(0);
        leftTables->RemoveAt(0);
        LoadTable(loadIndex++);
        // With 80 tables a point costs 2, so every second table moves the bar. With 20 it costs
        // 0.5, but a table still gives one point at most.
        if (++tables >= tablesPerPoint) {
            tables -= tablesPerPoint;
            ShowProgress(++progress);
        }
        co_await EndOfFrame();
    }

    co_await words;
    TakeBlockedWords(words->Body());
    co_await switches;
    TakeSwitches(switches->Body());

    AudioManager::instance->InitYinXiao("music/ConfigMainScene");
    Log::Info("perLoadPb0:" + Number::ToText(Clock::Time()));
    for (const char* path : LargeTemplates) {
        ResourceManager::instance->StartLoadResource(path);
        ShowProgress(++progress);
        co_await EndOfFrame();
    }

    float startPktTime = 0;
    // The tables are in, so the world may be entered again; no frame passes before the panel's own
    // login below.
    entersWorldLater = false;
    if (Data().callLogin) {
        startPktTime = Clock::Time();
        Send<LoginWorldPacket>();
        Data().callLogin = false;
    }
    while (progress < 100) {
        ShowProgress(++progress);
        co_await EndOfFrame();
    }
    while (!blStartPacketEnd) {
        // The button is only an offer: the loop goes on, and data that comes late still opens the
        // scene.
        if (Clock::Time() - startPktTime > PatienceSeconds) btnRetry->Active(true);
        co_await EndOfFrame();
    }
    // The new scene has been held back until here, where the tables are read and the player's data
    // has come.
    op->Allow();
    ActivePool::instance->ClearRes();
    GameMain::instance->forceOut = false;
    ResourceManager::instance->ReleaseUnused();
}

void LoadingPanel::ListTables() {
    if (!leftUrls) {
        leftUrls = NewList();
        leftTables = NewList();
    }
    Tables().CreateData(leftUrls, leftTables);
    dataUrl->AddAll(leftUrls);
    dataPool->AddAll(leftTables);
}

/// A table that the player's language lacks is read in the game's own.
void LoadingPanel::LoadTable(int index) {
    LanguageDefine language = GameMain::instance->nowLanguage;
    std::string folder =
        language == LanguageDefine::SimplifiedChinese ? "Config" : "Language" + NameOf(language) + "/Config";
    ResourceCallBack loaded = Bind(StaticDataPool::instance, &StaticDataPool::LoadedAsset);
    Ref<ResourceManager> resources = ResourceManager::instance;
    std::string file = dataUrl->At(index);
    Ref<Object> table = dataPool->At(index);
    // The second load is tried only when the first returns false, and the error is logged only
    // when both do.
    if (!resources->StartLoadResource(folder + file, loaded, table) &&
        !resources->StartLoadResource("Config" + file, loaded, table))
        Log::Error("there is no table Config" + file);
}

void LoadingPanel::TakeBlockedWords(const std::string& text) {
    // Doubled or trailing separators give empty pieces, which must not become blocked words.
    for (const std::string& word : Text::Split(text, "、"))
        if (!word.empty()) Tables().AddPbz(word);
}

/// Lines such as "xiaodui,true" switch features on and off; only "true" is on.
void LoadingPanel::TakeSwitches(const std::string& text) {
    Ref<UIDataModel> switches = Data().uiData;
    // Zero characters go first, since one inside a name or value would spoil the comparisons
    // below.
    for (const std::string& line : Text::Split(Text::Replace(text, std::string(1, '\0'), ""), "\r\n")) {
        std::vector<std::string> fields = Text::Split(line, ",");
        if (fields.size() < 2) continue;
        bool open = fields[1] == "true";
        // The name is searched for, so stray characters before it do no harm. The value has to
        // match exactly: "true " with a space means off.
        if (fields[0].find("xiaodui") != std::string::npos) switches->showXiaoDui = open;
        else if (fields[0].find("jiayuan") != std::string::npos) switches->showJiaYuan = open;
    }
}
