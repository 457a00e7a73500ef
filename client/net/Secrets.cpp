/*
 * Keeps one list of sensitive keys for both jobs: blanking them in a text copy and hiding their
 * values from the log.
 */
#include "client/net/Secrets.h"

namespace {
constexpr const char* keys[] = {"passWord", "token", "sign", "sfz", "sfzName", "IdCard", "RealName", "mac", "imei"};
}

std::string Secrets::TextWithout(const Ref<Json>& message) {
    // Parsing the text again gives a separate copy, so the caller's message keeps its real values.
    Ref<Json> copy = Json::Parse(message->ToText());
    if (copy->IsObject())
        for (const char* key : keys)
            if (copy->Has(key)) copy->Set(key, "");
    return copy->ToText();
}

void Secrets::HideFromLog(const Ref<Json>& message) {
    if (!message->IsObject()) return;
    for (const char* key : keys)
        if (message->Has(key)) Log::Hide(message->Get(key).ToText());
}
