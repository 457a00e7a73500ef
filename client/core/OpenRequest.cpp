#include "client/core/OpenRequest.h"

#include "client/prelude.h"

namespace {
constexpr int64_t PatienceMillis = 3000;
}

bool OpenRequest::IsOpen() const { return Data().GetServerTime() < until; }

void OpenRequest::Open() { until = Data().GetServerTime() + PatienceMillis; }

bool OpenRequest::TryOpen() {
    if (IsOpen()) return false;
    Open();
    return true;
}
