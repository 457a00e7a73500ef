#include "tests/ServerSide.h"

#include "engine/prelude.h"

namespace {
std::string Written(const Value& value) { return value.As<Json>() ? value.As<Json>()->ToText() : value.ToText(); }
}

void ServerSide::Receive(int id, const std::string& keys) {
    Receive("{\"pd\":" + std::to_string(id) + (keys.empty() ? "" : ",") + keys + "}");
}

std::string ServerSide::Sent() {
    std::vector<std::string> lines;
    for (const Ref<Json>& request : SentRequests()) {
        std::string& line = lines.emplace_back(std::to_string(request->Int("pktId")));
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
        for (const char* key : keys) values.push_back(request->Has(key) ? Written(request->Get(key)) : "-");
        lines.push_back(Text::Join(values, " "));
    }
    return Text::Join(lines, "; ");
}
