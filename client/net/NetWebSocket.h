#pragma once

#include "engine/prelude.h"

class BasePacket;
class WebSocketClient;

/// The connection to the game server: one JSON object a text, both ways. What is sent while it is closed is
/// dropped. It tells the event bus and the root when it opened or was lost; what arrives waits in the `DataPool`.
class NetWebSocket : public Object {
public:
    explicit NetWebSocket(std::string sName = "");

    std::string serverName;
    Ref<WebSocketClient> webSocket;
    bool connected = false;
    float heatTime = 0;  // of the last heartbeat
    float linkStartTime = 0;
    // What was sent, with the seconds since the connection opened; for finding faults.
    bool saveData = false;
    std::string sendDatas;

    /// Does nothing while there is a connection, be it only opening.
    void LinkGame(std::string ip, int port);
    PROPERTY bool Connected();
    void SendPacket(Ref<BasePacket> pkt);
    void SendPacket(std::string text);
    /// Every frame. The server hears something at least every ten seconds or so.
    void HeatUpdate();
    /// A server that does not answer the login in time counts as lost.
    void LoginAnswered();
    /// Closes it; the same object can link again. Unless it does, the next `HeatUpdate` tells of the loss.
    void Destroy();
    /// Tells the event bus and the root now that it was closed, if that is still due.
    void TellClosed();
    /// Writes `sendDatas` to "copydata.txt" in the app's own folder.
    void SaveData();

    // Only those of the current connection count.
    void OnOpen(Ref<WebSocketClient> socket);
    void OnMessage(Ref<WebSocketClient> socket, std::string message);
    void OnClose(Ref<WebSocketClient> socket, int code, std::string message);
    void OnError(Ref<WebSocketClient> socket, std::string reason);

private:
    void Lost();

    bool awaitsLogin = false;
    bool closedUntold = false;
};
