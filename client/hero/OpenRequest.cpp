/*
 * Holds a request open for 3000 ms of server time, and reads from a reply which request it
 * answers, or -1 when it carries no such number.
 */
#include "client/hero/OpenRequest.h"

#include "client/prelude.h"

namespace {
constexpr int64_t PatienceMillis = 3000;
}

int AnsweredRequest(const Value& heroReport) {
    Ref<Json> message = heroReport.As<Json>();
    return message && message->Has("rId") ? message->Int("rId") : -1;
}

bool OpenRequest::IsOpen() const { return Data().GetServerTime() < until; }

void OpenRequest::Open() { until = Data().GetServerTime() + PatienceMillis; }

// A second call within that time returns false and does not extend the wait.
bool OpenRequest::TryOpen() {
    if (IsOpen()) return false;
    Open();
    return true;
}
