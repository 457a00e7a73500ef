/*
 * Tests a window against the server time that the data pool gives.
 */
#include "client/core/forms/ServerTime.h"

#include "client/model/DataPool.h"
#include "client/prelude.h"

bool ServerTime::IsBetween(int64_t start, int64_t end) {
    const int64_t now = Data().GetServerTime();
    return start < now && now < end;
}
