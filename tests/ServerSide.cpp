/*
 * Turns short notations of a test into server messages, and the client's requests into lines that
 * a test can compare. Both forms of Sent take the requests through SentRequests, so what one has
 * returned is gone for the next.
 */
#include "tests/ServerSide.h"

#include "client/net/Opcodes.h"
#include "client/prelude.h"
#include "client/ui/TipTypeDefine.h"

namespace {
// Searches the static fields of Opcodes by reflection. The prefix keeps out other constants with
// the same number; an unknown number is given as digits.
std::string RequestName(int number) {
    for (const StaticField& field : TypeOf<Opcodes>().Table()->statics)
        if (std::string_view(field.name).starts_with("REQUEST_") && *static_cast<const int*>(field.address) == number)
            return field.name;
    return std::to_string(number);
}

std::string Written(const Value& value) { return value.As<Json>() ? value.As<Json>()->ToText() : value.ToText(); }
}

void ServerSide::Receive(int id, const std::string& keys) {
    // The comma is written only when keys follow: with 5 and no keys this gives {"pd":5}.
    Receive("{\"pd\":" + std::to_string(id) + (keys.empty() ? "" : ",") + keys + "}");
}

void ServerSide::Refuse(int request, const std::string& text) {
    Receive(Opcodes::RESPONSE_SUCCESS_PACKAGE,
            FillMarks(R"("a":^1,"b":1,"c":"^2","d":^3)",
                      {static_cast<int>(TipTypeDefine::GROUP_BATTLE_TIP), text, request}));
}

std::string ServerSide::Sent() {
    std::vector<std::string> lines;
    for (const Ref<Json>& request : SentRequests()) {
        std::string& line = lines.emplace_back(RequestName(request->Int("pktId")));
        for (int i = 0; i < request->Count(); ++i)
            if (std::string key = request->KeyAt(i), value = Written(request->Get(key));
                key != "pktId" && !value.empty())
                line += " " + key + "=" + value;
    }
    return Text::Join(lines, "; ");
}

std::string ServerSide::Sent(std::initializer_list<const char*> keys) {
    std::vector<std::string> lines;
    for (const Ref<Json>& request : SentRequests()) {
        std::vector<std::string> values;
        // A missing key gives "-", so the values after it keep their places.
        for (const char* key : keys) values.push_back(request->Has(key) ? Written(request->Get(key)) : "-");
        lines.push_back(Text::Join(values, " "));
    }
    return Text::Join(lines, "; ");
}
