/*
 * Runs the older socket client against a real listener on the local machine, and checks the byte
 * helpers beneath it. The listener's side is held in peer and what it receives piles up in got, so
 * tests can compare raw bytes going out and feed raw bytes coming in. Connect has to succeed
 * before peer can be used. Received texts arrive as events, and connection trouble shows in the
 * questions recorded by panels.
 */
#include "client/legacy/SelfNetwork.h"

#include "client/core/constants/GameEventTypeDefine.h"
#include "client/legacy/ByteCode.h"
#include "client/legacy/Deserializer.h"
#include "engine/assets/Resources.h"
#include "engine/net/TcpClient.h"
#include "engine/net/TcpListener.h"
#include "engine/storage/Files.h"
#include "tests/client/net/NetTest.h"

namespace {
std::string Int(int number) {
    std::string bytes(4, '\0');
    ByteCode::putInt(bytes, number, 0);
    return bytes;
}
// The length counts bytes, not characters, and does not include its own four.
std::string Framed(const std::string& text) { return Int(static_cast<int>(text.size())) + text; }

class SelfNetworkTest : public NetTest {
public:
    SelfNetworkTest() {
        listener->onConnect = [this](Ref<TcpClient> line) {
            peer = line;
            line->onReceive = [this](std::string bytes) { got += bytes; };
        };
    }
    void Connect() {
        network->LinkGame("127.0.0.1", listener->Port());
        // Both ends are awaited, since the client may be running before the listener has handed
        // over its side.
        ASSERT_TRUE(Until([&] { return network->runThread && peer; }));
    }
    // Port 0 lets the system choose a free port, which Connect then asks for.
    Ref<TcpListener> listener = New<TcpListener>(0);
    Ref<TcpClient> peer;
    std::string got;
    Ref<SelfNetwork> network = New<SelfNetwork>("old");
};
}

TEST_F(SelfNetworkTest, TextsTravelBehindTheirLengths) {
    // Without a connection the text is dropped and not kept for later: got below holds the second
    // text alone.
    network->SendPacket("too early");
    std::vector<Value>& opened = Listen(GameEventTypeDefine::NetConnect);
    Connect();
    EXPECT_EQ(opened, std::vector<Value>{"old"});
    std::string text(100, 'x');
    network->SendPacket(text);
    EXPECT_TRUE(Until([&] { return got.size() >= 108; }));
    // The outer length covers the inner one as well: 4 + 100 = 104, and 108 bytes in all.
    EXPECT_EQ(got, Int(104) + Int(100) + text);
    EXPECT_THROW(network->SendPacket(std::string(Serializer::buffSize, 'x')), std::out_of_range);

    std::vector<Value>& heard = Listen(999);
    // The length -1 and the empty text must both be passed over without an event. The value of pd
    // is the number of the event that is raised.
    std::string stream = Int(-1) + Framed(R"({"pd":999,"a":1})") + Framed("") + Framed(R"({"pd":999,"a":2})");
    // The cut falls inside the second JSON text, whose 16 bytes start at 32. The client has to
    // keep the 8 that came until the rest follows.
    peer->Send(stream.substr(0, 40));
    Until([&] { return heard.size() == 1; });
    EXPECT_EQ(heard.size(), 1u);
    peer->Send(stream.substr(40));
    EXPECT_TRUE(Until([&] { return heard.size() == 2; }));
    EXPECT_EQ(heard[1].As<Json>()->ToText(), R"({"pd":999,"a":2})");
}

TEST_F(SelfNetworkTest, TheCaptureLiesBesideTheAppsOwnFiles) {
    network->copyDataToFile = true;
    Connect();
    network->SendPacket("{}");
    Resources::SetFolder(storage + "/app");
    network->SaveData();
    // The first four bytes of the file are left out of the comparison. After them comes the packet
    // just as it was sent, with both lengths.
    EXPECT_EQ(Files::Read(storage + "/app/copydata.byte").value().substr(4), Int(6) + Int(2) + "{}");
}

TEST_F(SelfNetworkTest, AnImpossibleLengthEndsTheConnection) {
    for (int length : {-2, SelfNetwork::buffSize + 1}) {
        // Without this, Connect would be content with the peer of the round before.
        peer = nullptr;
        Connect();
        panels->asked.clear();
        peer->Send(Int(length) + "rest");
        EXPECT_TRUE(Until([&] { return !network->socket; }));
        Frames(2);
        EXPECT_EQ(panels->asked.size(), 1u);
    }
}

TEST_F(SelfNetworkTest, ALostConnectionIsNoticedByTheNextRequest) {
    Connect();
    peer->Close();
    peer = nullptr;
    EXPECT_TRUE(Until([&] { return !network->socket; }));
    Frames(2);
    // The loss alone asks the player nothing. The question comes with the next SendPacket.
    EXPECT_TRUE(panels->asked.empty());
    network->SendPacket("{}");
    Frames(2);
    EXPECT_EQ(panels->asked.size(), 1u);
}

TEST_F(SelfNetworkTest, ValuesByASchema) {
    Ref<Deserializer> reader = New<Deserializer>();
    reader->ReadBuff = Int(7) + Int(2) + Framed("a") + Framed("bc");
    // An Array takes two places in the result: its count, and then a list with that many items of
    // the type that follows.
    Ref<List<Value>> schema = Pack(DataType::INT32, DataType::Array, DataType::String);
    Ref<List<Value>> values = reader->DeserializerData(schema);
    ASSERT_EQ(values->Count(), 3);
    EXPECT_EQ(values->At(0), Value(7));
    EXPECT_EQ(values->At(1), Value(2));
    Ref<List<Value>> items = values->At(2).As<List<Value>>();
    EXPECT_EQ(items->At(0).ToText() + "," + items->At(1).ToText(), "a,bc");
    // Lengths that lie.
    for (int length : {-5, 3, 0x7fffffff}) {
        reader->ReadBuff = Int(1) + Int(length) + "x";
        // Reading moves this index on, so it goes back to the start for each new buffer.
        reader->nowReadIndex = 0;
        EXPECT_EQ(reader->DeserializerData(schema)->At(2).As<List<Value>>()->Count(), 0);
        reader->nowReadIndex = 4;
        // From index 4 the false length is read as that of a text, and the single byte behind it
        // cannot satisfy it.
        EXPECT_EQ(reader->ReadLongString(), "");
    }

    Ref<Serializer> writer = New<Serializer>();
    // The empty value and the float leave no bytes, and the inner list is written without a count,
    // so its 3 is read back as a plain INT32.
    writer->WriteData(Pack(1, int64_t{2}, 0.1 + 0.2, true, "字", Value(), 1.5f, Pack(3)));
    reader->ReadBuff = writer->sendBuff.substr(0, writer->nowWriteIndex);
    reader->nowReadIndex = 0;
    values = reader->DeserializerData(
        Pack(DataType::INT32, DataType::INT64, DataType::Number, DataType::Boolean, DataType::String, DataType::INT32));
    EXPECT_EQ(values->At(2), Value(0.3));  // 15 digits
    EXPECT_EQ(values->At(4), Value("字"));
    EXPECT_EQ(values->At(5), Value(3));
    EXPECT_EQ(reader->nowReadIndex, writer->nowWriteIndex);
}

TEST_F(SelfNetworkTest, BytesOfNumbers) {
    EXPECT_EQ(ByteCode::getShort("\xff\xff", 0), -1);
    // The size is given because the literal would otherwise end at its first zero byte.
    EXPECT_EQ(ByteCode::getInt(std::string("\x01\0\0\0", 4), 0), 1);
    EXPECT_EQ(ByteCode::getChar("\xff\xff", 0), 0xffff);
    std::string bytes(9, '\0');
    ByteCode::putDouble(bytes, -2.5, 1);
    EXPECT_EQ(ByteCode::getDouble(bytes, 1), -2.5);
    // Nine bytes hold a double at 1, in bytes 1 to 8, but not at 2.
    EXPECT_THROW(ByteCode::getDouble(bytes, 2), std::out_of_range);
    EXPECT_THROW(ByteCode::putInt(bytes, 1, -1), std::out_of_range);
}
