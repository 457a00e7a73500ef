#pragma once

#include "client/legacy/Serializer.h"

class BasePacket;
class TcpClient;

/// A second way to a game server, for scripts: the same requests over plain TCP, each behind its length.
/// Everything happens on the main thread.
class SelfNetwork : public Object {
public:
    explicit SelfNetwork(std::string sName = "");

    static constexpr int buffSize = 10485760;

    std::string serverName;
    Ref<TcpClient> socket;
    std::string allReceiveByte;  // received and not read yet
    int nowPktLength = -1;       // of the text that is awaited; -1 while its length is
    bool runThread = false;      // an attempt to connect has ended
    bool startLink = false;      // one is under way
    float heatTime = 0;
    Ref<Serializer> des = New<Serializer>();
    // What was sent, for finding faults.
    bool copyDataToFile = false;
    std::string copyByte;

    /// Takes a numeric address.
    void LinkGame(std::string ip, int port);
    void SendPacket(Ref<BasePacket> pkt);
    void SendPacket(std::string pkt);
    void HeatUpdate();
    void Destroy();
    void SaveData();

private:
    void OnOpen();
    void OnReceive(std::string bytes);
    void OnClose();
    void OnError(std::string reason);
    bool Ready();
    void SendFrame(const std::string& text, const std::string& copy);
    void Decode();
};
