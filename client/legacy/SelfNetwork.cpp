/*
 * Sends requests as frames with their length in front over a TCP socket and cuts the received
 * stream back into texts. LinkGame starts an attempt and OnOpen or OnError ends it; Ready lets
 * requests through only on an open socket. Received bytes gather in allReceiveByte until Decode
 * finds a complete text there.
 */
#include "client/legacy/SelfNetwork.h"

#include "client/core/constants/GameEventTypeDefine.h"
#include "client/core/update/PackageCopyTool.h"
#include "client/legacy/ByteCode.h"
#include "client/legacy/Deserializer.h"
#include "client/net/LoginPackets.h"
#include "client/net/Secrets.h"
#include "client/prelude.h"
#include "engine/net/TcpClient.h"
#include "engine/storage/Files.h"

SelfNetwork::SelfNetwork(std::string sName) : serverName(std::move(sName)) {}

void SelfNetwork::LinkGame(std::string ip, int port) {
    if (startLink || (socket && socket->IsOpen())) return;
    // Has to come before startLink is set, since it clears that flag along with half-read bytes of
    // the old connection.
    Destroy();
    startLink = true;
    socket = New<TcpClient>();
    socket->onOpen = Bind(this, &SelfNetwork::OnOpen);
    socket->onReceive = Bind(this, &SelfNetwork::OnReceive);
    socket->onClose = Bind(this, &SelfNetwork::OnClose);
    socket->onError = Bind(this, &SelfNetwork::OnError);
    socket->Connect(ip, port);
}

void SelfNetwork::OnOpen() {
    startLink = false;
    runThread = true;
    Events().CallEvent(GameEventTypeDefine::NetConnect, serverName);
}

/// The next request notices it.
void SelfNetwork::OnClose() { socket = nullptr; }

void SelfNetwork::OnError(std::string) {
    socket = nullptr;
    // Set after a failure too, so that the next request gets past the first check in Ready and the
    // player is asked.
    runThread = true;
    // Only a failed attempt raises the event; an error on an open connection shows at the next
    // request.
    if (std::exchange(startLink, false)) Events().CallEvent(GameEventTypeDefine::NetConnectError, serverName);
}

void SelfNetwork::OnReceive(std::string bytes) {
    allReceiveByte += bytes;
    Decode();
}

void SelfNetwork::Decode() {
    // A text may lead to a new connection: what is left of this one's is dropped then.
    Ref<TcpClient> from = socket;
    std::string bytes = std::exchange(allReceiveByte, {});
    int read = 0;
    auto left = [&] { return static_cast<int>(bytes.size()) - read; };
    while (socket == from) {
        if (nowPktLength == -1) {
            // Length and text may both arrive in pieces. A length once read stays in nowPktLength
            // between calls: with 60 of 100 bytes here, the 60 go back into the buffer.
            if (left() < 4) break;
            nowPktLength = ByteCode::getInt(bytes.substr(read, 4), 0);
            read += 4;
            if (nowPktLength == -1) continue;
        }
        // Behind an impossible length no further text can be found, so the connection is given up.
        if (nowPktLength < 0 || nowPktLength > buffSize) {
            Log::Error(serverName + ": a text of " + Number::ToText(nowPktLength) + " bytes");
            Destroy();
            return GameMain::instance->UpdateNet(true, serverName);
        }
        if (left() < nowPktLength) break;
        std::string text = bytes.substr(read, nowPktLength);
        // Reset before the text is handled, as doing it later could overwrite the state of a
        // connection opened meanwhile.
        read += std::exchange(nowPktLength, -1);
        New<Deserializer>()->DeserializerData(std::move(text));
    }
    if (socket == from) allReceiveByte = bytes.substr(read);
}

/// Before the first connection and while connecting, requests are dropped; when it is lost, the player is asked.
bool SelfNetwork::Ready() {
    if (!runThread || startLink) return false;
    if (socket && socket->IsOpen()) return true;
    // Clears runThread as well, so the player is asked once and later requests are dropped until
    // another attempt ends.
    Destroy();
    GameMain::instance->UpdateNet(true, serverName);
    return false;
}

void SelfNetwork::SendPacket(Ref<BasePacket> pkt) {
    if (!Ready()) return;
    Ref<Json> data = pkt->GetData();
    SendFrame(data->ToText(), copyDataToFile ? Secrets::TextWithout(data) : "");
}

void SelfNetwork::SendPacket(std::string pkt) {
    if (Ready()) SendFrame(pkt, pkt);
}

namespace {
/// The text behind its own length, and both behind theirs.
std::string Framed(Serializer& writer, const std::string& text) {
    writer.nowWriteIndex = 0;
    writer.SendData(text);
    std::string frame(4, '\0');
    ByteCode::putInt(frame, writer.nowWriteIndex, 0);
    return frame + writer.sendBuff.substr(0, writer.nowWriteIndex);
}
}

void SelfNetwork::SendFrame(const std::string& text, const std::string& copy) {
    socket->Send(Framed(*des, text));
    // Checked before appending, so the last entry may carry the copy past buffSize.
    if (!copyDataToFile || copyByte.size() > buffSize) return;
    std::string time(4, '\0');
    ByteCode::putInt(time, Number::ToInt(Clock::Time()), 0);
    copyByte += time + Framed(*des, copy);
}

void SelfNetwork::HeatUpdate() {
    // Looks at the socket itself, because SendPacket on a lost connection would ask the player.
    if (!runThread || !socket || !socket->IsOpen() || Clock::Time() - heatTime <= 10) return;
    heatTime = Clock::Time();
    SendPacket(New<HeatPacket>());
}

void SelfNetwork::Destroy() {
    if (socket) socket->Close();
    socket = nullptr;
    runThread = startLink = false;
    allReceiveByte.clear();
    nowPktLength = -1;
}

void SelfNetwork::SaveData() {
    if (copyDataToFile)
        Files::Write(PackageCopyTool::GetPackagedPathForFile() + "/copydata.byte", copyByte, Files::Readers::OwnerOnly);
}
