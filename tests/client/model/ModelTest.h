#pragma once

#include "client/config/StaticDataPool.h"
#include "client/core/GameMain.h"
#include "client/model/DataPool.h"
#include "client/net/BasePacket.h"
#include "tests/GameTest.h"

/// The player's data with the bus, the tables that a test fills, and notes of all that goes out.
class ModelTest : public GameTest {
public:
    ModelTest();

    /// A message: the keys of a whole one, some of them changed. A key that is changed to "-" is left out.
    static Ref<Json> Message(const char* whole, const char* changes = "{}");
    /// Writes the payloads of an event down from now on.
    std::vector<Value>& Listen(int event);
    /// Lets the server's clock show this time.
    void Now(int64_t milliseconds);

    Ref<GameMain> game;
    Ref<DataPool> data;
    Ref<StaticDataPool> tables;
    std::vector<Ref<BasePacket>> sent;
    std::vector<std::string> reported; // to the publisher: the method and what it was given

private:
    void NoteReports(const std::string& method);
    std::map<int, std::vector<Value>> heard_;
};
