/*
 * Keeps one web socket to the game server and turns its callbacks into game events. LinkGame opens
 * it, OnOpen starts the login countdown, and HeatUpdate checks that countdown, reports an
 * outstanding loss and sends the heartbeat. A close or an error ends in Destroy, which drops the
 * socket and marks the loss as untold until TellClosed takes it up or a new LinkGame cancels it.
 */
#include "client/net/NetWebSocket.h"

#include "client/core/constants/GameEventTypeDefine.h"
#include "client/core/update/PackageCopyTool.h"
#include "client/model/DataPool.h"
#include "client/net/LoginPackets.h"
#include "client/net/Secrets.h"
#include "client/prelude.h"
#include "engine/net/WebSocketClient.h"
#include "engine/storage/Files.h"

namespace {
constexpr float LoginSeconds = 15;
}

NetWebSocket::NetWebSocket(std::string sName) : serverName(std::move(sName)) {}

void NetWebSocket::LinkGame(std::string ip, int port) {
    if (webSocket) return;
    closedUntold = false;
    webSocket = New<WebSocketClient>();
    // The handlers hold weak references, as this object owns the socket and the socket owns them.
    // Each passes its socket on, so that late calls from a replaced one can be told apart.
    Weak<NetWebSocket> self = this;
    Weak<WebSocketClient> socket = webSocket;
    webSocket->onOpen = [self, socket] { self->OnOpen(socket.Lock()); };
    webSocket->onMessage = [self, socket](std::string text) { self->OnMessage(socket.Lock(), std::move(text)); };
    webSocket->onClose = [self, socket](int code, std::string text) { self->OnClose(socket.Lock(), code, text); };
    webSocket->onError = [self, socket](std::string reason) { self->OnError(socket.Lock(), reason); };
    webSocket->Connect("ws://" + ip + ":" + Number::ToText(port));
}

bool NetWebSocket::Connected() { return connected; }

void NetWebSocket::SendPacket(Ref<BasePacket> pkt) {
    if (!connected) return;
    Ref<Json> data = pkt->GetData();
    if (saveData) {
        if (!sendDatas.empty()) sendDatas += "#";
        sendDatas += Number::ToText(Clock::Time() - linkStartTime) + "|" + Secrets::TextWithout(data);
    }
    webSocket->Send(data->ToText());
}

void NetWebSocket::SendPacket(std::string text) {
    if (connected) webSocket->Send(std::move(text));
}

void NetWebSocket::HeatUpdate() {
    // The time counts from the opening of the connection, not from LinkGame.
    if (awaitsLogin && Clock::Time() - linkStartTime > LoginSeconds) OnError(webSocket, "the login was not answered");
    TellClosed();
    // With the last beat at 100, the next goes out in the first frame past 110; other packets do
    // not shift it.
    if (!connected || Clock::Time() - heatTime <= 10) return;
    heatTime = Clock::Time();
    SendPacket(New<HeatPacket>());
}

void NetWebSocket::LoginAnswered() { awaitsLogin = false; }

void NetWebSocket::Destroy() {
    if (webSocket) {
        webSocket->Close();
        // Set only when a socket existed, so destroying twice does not cause a second report.
        closedUntold = true;
    }
    webSocket = nullptr;
    connected = awaitsLogin = false;
}

void NetWebSocket::SaveData() {
    if (saveData)
        Files::Write(PackageCopyTool::GetPackagedPathForFile() + "/copydata.txt", sendDatas, Files::Readers::OwnerOnly);
}

void NetWebSocket::OnOpen(Ref<WebSocketClient> socket) {
    if (socket != webSocket) return;
    connected = awaitsLogin = true;
    linkStartTime = Clock::Time();
    Log::Info("网络连接成功");
    GameMain::instance->evt->CallEvent(GameEventTypeDefine::NetConnect, serverName);
}

void NetWebSocket::OnMessage(Ref<WebSocketClient> socket, std::string message) {
    if (socket == webSocket) Data().AddServerData(std::move(message));
}

void NetWebSocket::OnClose(Ref<WebSocketClient> socket, int, std::string message) {
    if (socket != webSocket) return;
    Log::Info("网络连接关闭:" + message);
    Lost();
}

void NetWebSocket::OnError(Ref<WebSocketClient> socket, std::string reason) {
    if (socket != webSocket) return;
    Log::Info("网络错误:" + reason);
    Lost();
}

void NetWebSocket::Lost() {
    // Comes first, so that listeners find the connection closed and may link again at once.
    Destroy();
    TellClosed();
}

void NetWebSocket::TellClosed() {
    // The flag is cleared before the event, so a listener that comes back here does not report
    // twice. With forceOut it is used up without a report.
    if (!std::exchange(closedUntold, false)) return;
    Ref<GameMain> game = GameMain::instance;
    if (game->forceOut) return;
    game->evt->CallEvent(GameEventTypeDefine::NetConnectError, serverName);
    game->UpdateNet(true, serverName);
}
