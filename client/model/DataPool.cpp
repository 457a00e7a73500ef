#include "client/model/DataPool.h"

#include "client/core/constants/SceneName.h"
#include "client/core/forms/MyDateTime.h"
#include "client/hero/reveal/HeroFirstGetManager.h"
#include "client/login/FangChenMiHelper.h"
#include "client/mainhub/RedPointManager.h"
#include "client/model/XueZhanModel.h"
#include "client/net/Opcodes.h"
#include "client/net/Secrets.h"
#include "client/prelude.h"
#include "engine/assets/Scenes.h"
#include "engine/base/Digest.h"
#include "engine/base/Guard.h"
#include "engine/storage/Settings.h"

#include <mutex>

Ref<DataPool> DataPool::instance;

namespace {
std::recursive_mutex lockObject;  // guards `serverData`

std::span<const Field> Fields() { return TypeOf<DataPool>().Table()->fields; }

/// What is not marked lives with the link.
Lifetime LifetimeOf(const Field& field) {
    return StateTable::Of(TypeOf<DataPool>()).Find(field.name).value_or(Lifetime::Link);
}
}

/// A second pool only shows what a new one holds.
DataPool::DataPool() {
    // A reference without an initializer is to a model, which starts empty.
    for (const Field& field : Fields())
        if (field.kind->target && LifetimeOf(field) != Lifetime::Run && !field.kind->read(field.In(*this)))
            field.kind->write(field.In(*this), field.kind->target->Table()->make());
    xuezhanQuanMingModel->xueZhanType = 1;
    if (instance) return;
    instance = this;
    nowDateTime = MyDateTime::OfServer(0);
    QQGroupKey = Settings::Text("QQGroupKey");
    QQGroupIOSKey = Settings::Text("QQGroupIOSKey");
    QQGroupNumber = Settings::Text("QQGroupNumber");
    ip = Settings::Text("gameServer");
}

void DataPool::Init() {
    End(Lifetime::Link);
    if (FangChenMiHelper::instance) FangChenMiHelper::instance->SetAge(0);
    RedPointManager::Instance()->Destroy();
    HeroFirstGetManager::Instance()->Destroy();
}

void DataPool::End(Lifetime ended) {
    std::lock_guard lock(lockObject);
    Ref<DataPool> fresh = New<DataPool>();
    for (const Field& field : Fields()) {
        Value now = field.kind->read(field.In(*this)), anew = field.kind->read(field.In(*fresh));
        Ref<Object> model = now.As<Object>(), next = anew.As<Object>();
        if (LifetimeOf(field) == ended) {
            // What outlasts its model goes on in the next one.
            if (model && next) CopyState(*model, *next, [&](Lifetime part) { return part > ended; });
            field.kind->write(field.In(*this), anew);
        } else if (model && next) {
            CopyState(*next, *model, [&](Lifetime part) { return part == ended; });
        }
    }
    EndStatics(ended);
}

// ---- the server's clock, the packet counter and the packet key

namespace {
int RunClock() { return Number::ToInt(static_cast<float>(Clock::RealTime()) * 1000.0f); }
}

int64_t DataPool::GetServerTime() { return serverTime - startServerTime + RunClock(); }

void DataPool::SetServerTime(int64_t tm) {
    serverTime = tm;
    startServerTime = RunClock();
}

int DataPool::GetPacketIndex(int) { return ++pktIndex; }

std::string DataPool::GetKey(int64_t tm) { return GetLoginKey(Settings::Text("keySalt"), tm, "", ""); }

std::string DataPool::GetLoginKey(std::string keyCode, int64_t tm, std::string roleName, std::string passWord) {
    return Digest::Sha1Hex(keyCode + roleName + passWord + Number::ToText(tm));
}

Ref<MyDateTime> DataPool::GetNowDate() {
    nowDateTime->UpdateTime(GetServerTime() / 1000);
    return nowDateTime;
}

// ---- messages

namespace {
/// For the log. What a player keeps secret is hidden from the line that follows.
std::string Describe(const std::string& text) {
    try {
        Ref<Json> message = Json::Parse(text);
        Secrets::HideFromLog(message);
        return "server message " + Number::ToText(message->Int("pd"));
    } catch (const BadJson&) {
        return "a text of the server that is no message";
    }
}

/// Whether the player can use the game: "connecting" may have given up before the login was complete.
bool IsPlayed() { return Scenes::Current() == SceneName::MainScene && UIManager::instance && !Panels().relinkPanel; }
}

void DataPool::AddServerData(std::string data) {
    std::lock_guard lock(lockObject);
    serverData->Add(std::move(data));
}

void DataPool::Update() {
    {
        std::lock_guard lock(lockObject);
        std::swap(serverData, serverDataClone);
        serverData->Clear();
    }
    // A message may start everything over: the rest is gone then.
    for (int i = 0; i < serverDataClone->Count(); ++i) {
        std::string text = serverDataClone->At(i);
        if (!text.empty()) Guarded([&] { UpdateModels(text); }, [&] { return Describe(text); });
    }
    // Without the message that ends a login the game is still to be played.
    constexpr float Patience = 5;
    if (inLogin && !loginPosts->IsEmpty() && (Clock::Time() - lastLoginPost > Patience || IsPlayed())) PostLogin();
}

void DataPool::UpdateModels(std::string objs) {
    Ref<Json> message = Json::Parse(objs);
    int pd = message->Int("pd");
    Take(pd, message);
    if (!inLogin || pd == Opcodes::RESPONSE_LOGIN_MSG || pd == Opcodes::RESPONSE_SUCCESS_PACKAGE) {
        Events().CallEvent(pd, message);
    } else {
        loginPosts->Add(message);
        lastLoginPost = Clock::Time();
    }
    GameMain::instance->receivePktTime = Clock::Time();
}

Ref<BattleModel> DataPool::GetBattleModel(bool deletebattle) {
    if (battleModels->IsEmpty()) return nullptr;
    Ref<BattleModel> oldest = battleModels->First();
    if (deletebattle) battleModels->RemoveAt(0);
    return oldest;
}
