#include "client/config/StaticServerListPool.h"
#include "client/core/LoadManager.h"
#include "client/core/LoadingPanel.h"
#include "client/core/OpenRequest.h"
#include "client/core/constants/SceneName.h"
#include "client/hero/reveal/HeroFirstGetManager.h"
#include "client/mainhub/RedPointManager.h"
#include "client/model/ChatModel.h"
#include "client/model/DataPool.h"
#include "client/model/PayModel.h"
#include "client/model/RoleVo.h"
#include "client/model/UIDataModel.h"
#include "client/net/AnalyticsManager.h"
#include "client/net/HarnothSDKManager.h"
#include "client/net/LoginPackets.h"
#include "client/net/NetWebSocket.h"
#include "client/net/StagePackets.h"
#include "client/net/WarPackets.h"
#include "client/prelude.h"
#include "client/tasks/GuideManager.h"

// The pool's login sequence: the login is accepted, the role comes, the start requests go out and are answered.

void DataPool::TakeLogin(Ref<Json> message) {
    CallLogin(message);
    GameMain::instance->net->LoginAnswered();  // one that cannot be read is no answer
    // After a refusal the player may choose another account or server, whose messages are others.
    if (message->Bool("a")) {
        inLogin = true;
        const std::string account = GameMain::instance->loginName;
        const int server = GameMain::instance->serverVo->serverId;
        if (lastAccount != account || lastServer != server) End(Lifetime::Player);
        lastAccount = account;
        lastServer = server;
        chatModel->InitPivateChat();
    }
    AnalyticsManager::instance->InitAccount();
}

void DataPool::CallLogin(Ref<Json> al) {
    bool accepted = al->Bool("a");
    if (!al->IsNull("roleName")) roleName = al->Text("roleName");
    if (!accepted) {
        // The start screen opens its way in again. Elsewhere the player is asked whether to try once more or to leave.
        if (GameMain::CurLoadLevelName == SceneName::MainScene) GameMain::instance->DestroyNet();
        return;
    }
    callLogin = true;
    Ref<GameMain> game = GameMain::instance;
    if (GameMain::CurLoadLevelName == SceneName::MainScene) {
        if (LoadingPanel::EntersWorldLater()) return;  // the link dropped while the tables were read
        game->reOnline = true;
        Send<LoginWorldPacket>();
    } else {
        End(Lifetime::Scene);
        game->LoadTimesConfig();
        LoadManager::LoadSceen(SceneName::MainScene);
    }
}

void DataPool::TakeRole(Ref<Json>) {
    if (std::exchange(getRoleConfig, true)) return;
    uiData->GetNowBattleSpeed();
    uiData->LoadBlackList();
    SendStartPacket();
}

namespace {
template <class P>
void Ask(int operate) {
    Ref<P> pkt = New<P>();
    pkt->operate = operate;
    GameMain::Send(pkt);
}
}

void DataPool::SendStartPacket() {
    Ask<BossHuoDongPacket>(BossHuoDongPacket::GET_DATA);
    Ask<BossPacket>(BossPacket::GET_DATA);
    Ask<JjcPacket>(JjcPacket::JJC_DATA);
    Ask<XueZhanEmailPacket>(XueZhanEmailPacket::GETALLDATA);
    Ask<XueZhanBiWuPacket>(XueZhanBiWuPacket::GETALLDATA);
    Ask<XueZhanQuanMingPacket>(XueZhanQuanMingPacket::GETALLDATA);
    Ask<ZhenYingBiWuPacket>(ZhenYingBiWuPacket::GETZHENYINGDATA);
    Ask<ZhenYingBiWuPacket>(ZhenYingBiWuPacket::GETALLDATA);
    Send<WeiMianZhanDataPacket>();
    Ask<WeiMianZhanBiWuPacket>(WeiMianZhanBiWuPacket::GETALLDATA);
    Ask<WeiMianZhanEmailPacket>(WeiMianZhanEmailPacket::GETALLDATA);
    chatModel->AddLanguageChannel();
    Ref<StaticServerListVo> server = GameMain::instance->serverVo;
    HarnothSDKManager::GetInstance()->ReportLogin(Number::ToText(server->serverId), GameMain::instance->loginName,
                                                  roleVo->roleName, Number::ToText(roleVo->level), server->serverName,
                                                  payModel->pays->IsEmpty() ? 2 : 1);
}

void DataPool::CreateRole(Ref<List<Value>>) { LoadManager::LoadSceen(SceneName::CreateRoleScene); }

/// By `loadfinished` panels tell a login's messages from later ones.
void DataPool::EndStart(Ref<Json>) {
    RedPointManager::Instance()->Init();
    HeroFirstGetManager::Instance()->Start();
    GuideManager::Instance()->Init();
    PostLogin();
    loadfinished = true;
}

void DataPool::PostLogin() {
    // A listener may start everything over: the rest is gone then.
    for (int i = 0; i < loginPosts->Count(); ++i) {
        Ref<Json> message = loginPosts->At(i);
        Events().CallEvent(message->Int("pd"), message);
    }
    loginPosts->Clear();
    inLogin = false;
    OpenRequest::OnLoginTold();
}
