/*
 * Sets up a client that tests feed with server messages and whose outgoing traffic they can read
 * back. The constructor fixes the account and server, then overrides script functions so that
 * packets and publisher reports end in lists here. A test builds a message, delivers it and can
 * look at the models right after, as delivery includes the update.
 */
#include "tests/client/model/ModelTest.h"

#include "client/config/StaticDataPool.h"
#include "client/config/StaticServerListPool.h"
#include "client/model/DataPool.h"
#include "client/net/BasePacket.h"
#include "client/prelude.h"
#include "engine/script/Scripts.h"
#include "harness/HeadlessGame.h"

ModelTest::ModelTest() {
    game->serverVo = New<StaticServerListVo>();
    game->serverVo->serverId = 7;
    game->serverVo->serverName = "Seven";
    game->loginName = "ann";
    data = DataPool::instance;
    tables = StaticDataPool::instance;

    Scripts::Define("noteSent", [this](std::span<Value> arguments) {
        HeadlessGame::AddBare(sent_, arguments[0].As<BasePacket>()->GetData());
        return Value();
    });
    Scripts::Run("hotfix(GameMain, 'Send', function(pkt) noteSent(pkt) end)", "sent");
    for (const char* method : {"ReportEvent", "ReportPay", "ReportLevelUp"}) NoteReports(method);
}

// The script wrapper drops self, so a line is the method and its arguments parted by spaces, such
// as "ReportEvent Buy49.99,Buy49.99 10". The callback is used after this call has returned and
// therefore holds its own copy of method.
void ModelTest::NoteReports(const std::string& method) {
    Scripts::Define("note" + method, [this, method](std::span<Value> arguments) {
        std::string line = method;
        for (const Value& argument : arguments) line += " " + argument.ToText();
        reported.push_back(line);
        return Value();
    });
    Scripts::Run("hotfix(HarnothSDKManager, '" + method + "', function(self, ...) note" + method + "(...) end)",
                 method);
}

Ref<Json> ModelTest::Message(const char* whole, const char* changes) {
    Ref<Json> all = Json::Parse(whole), changed = Json::Parse(changes), message = Json::MakeObject();
    for (const Ref<Json>& part : {all, changed})
        for (int i = 0; i < part->Count(); ++i) {
            std::string key = part->KeyAt(i);
            // ToText gives JSON text, so the mark is compared with its quotes. Other changed keys
            // are set in the second pass and win.
            if (part == all && changed->Has(key) && changed->At(key)->ToText() == "\"-\"") continue;
            if (part->At(key)->ToText() != "\"-\"") message->Set(key, part->Get(key));
        }
    return message;
}

void ModelTest::Deliver(const std::vector<std::string>& messages) {
    for (const std::string& message : messages) data->AddServerData(message);
    data->Update();
}

void ModelTest::Now(int64_t milliseconds) { data->SetServerTime(milliseconds); }
