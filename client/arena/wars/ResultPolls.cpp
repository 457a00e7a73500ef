/*
 * Schedules result requests by server time: `Plan` enters undecided matches and drops decided
 * ones, and `TakeDue` collects those due.
 */
#include "client/arena/wars/ResultPolls.h"

#include "client/model/DataPool.h"
#include "client/prelude.h"

namespace {
constexpr int64_t FirstDelay = 1000, Interval = 5000;
}

void ResultPolls::Plan(Ref<Moments> polls, int match, bool undecided, int64_t fought) {
    int planned = polls->key->IndexOf(match);
    if (undecided && planned < 0 && Data().GetServerTime() < fought) {
        polls->Set(match, fought + FirstDelay);
    } else if (!undecided && planned >= 0) {
        // Keys and values are parallel lists, so both must lose the same index.
        polls->key->RemoveAt(planned);
        polls->value->RemoveAt(planned);
    }
}

Ref<List<int>> ResultPolls::TakeDue(Ref<Moments> polls, Ref<List<int>> due) {
    int64_t now = Data().GetServerTime();
    due->Clear();
    for (int i = 0; i < polls->Count(); ++i) {
        // A reference, so the schedule itself moves: 1000 seen at 12000 gains 15000 and becomes
        // 16000.
        int64_t& next = polls->value->At(i);
        if (next >= now) continue;
        due->Add(polls->key->At(i));
        // Questions that were missed while the app slept are not made up for.
        next += ((now - next) / Interval + 1) * Interval;
    }
    return due;
}
