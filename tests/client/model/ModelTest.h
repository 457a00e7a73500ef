#pragma once

#include "client/config/StaticDataPool.h"
#include "client/model/DataPool.h"
#include "client/net/BasePacket.h"
#include "tests/client/ClientTest.h"

/// The running client with its tables still empty, and notes of all that it sends and reports.
class ModelTest : public ClientTest {
public:
    ModelTest();

    /// A message: the keys of a whole one, some of them changed. A key that is changed to "-" is left out.
    static Ref<Json> Message(const char* whole, const char* changes = "{}");
    /// Writes the payloads of an event down from now on.
    std::vector<Value>& Listen(int event);
    /// Lets the server's clock show this time.
    void Now(int64_t milliseconds);

    Ref<DataPool> data;
    Ref<StaticDataPool> tables;
    std::vector<Ref<BasePacket>> sent;
    std::vector<std::string> reported;  // to the publisher: the method and what it was given

private:
    void NoteReports(const std::string& method);
    std::map<int, std::vector<Value>> heard_;
};
