#pragma once

#include "client/config/StaticDataPool.h"
#include "client/model/DataPool.h"
#include "tests/ServerSide.h"
#include "tests/client/ClientTest.h"

/// The running client without a connection and with its tables still empty. No time passes while it takes a message.
class ModelTest : public ClientTest, public ServerSide {
public:
    ModelTest();

    std::vector<Ref<Json>> SentRequests() override { return std::exchange(sent_, {}); }
    /// A message: the keys of a whole one, some of them changed. A key that is changed to "-" is left out.
    static Ref<Json> Message(const char* whole, const char* changes = "{}");
    /// Lets the server's clock show this time.
    void Now(int64_t milliseconds);

    Ref<DataPool> data;
    Ref<StaticDataPool> tables;
    std::vector<std::string> reported;  // to the publisher: the method and what it was given

protected:
    void Deliver(const std::vector<std::string>& messages) override;

private:
    void NoteReports(const std::string& method);
    std::vector<Ref<Json>> sent_;
};
