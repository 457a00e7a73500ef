/*
 * Works out, from the lengths that a subclass reports, how far its window may move and which
 * entries need a row there.
 */
#include "client/ui/lists/RowWindow.h"

#include <algorithm>

float RowWindow::ContentLength() { return StartOf(EntryCount()); }

float RowWindow::Within(float place) {
    return std::clamp(place, 0.0f, std::max(ContentLength() - WindowLength(), 0.0f));
}

RowWindow::Span RowWindow::EntriesAt(float place, float before, float behind) {
    const int first = EntryAt(place - before), count = EntryCount();
    const float end = place + WindowLength() + behind;
    int last = first;
    while (last < count && StartOf(last) <= end) ++last;
    return {first, last};
}

int RowWindow::EntryAt(float place) {
    int first = 0;
    // A binary search, for which `StartOf` must never decrease. With a pitch of 100, place 250
    // gives entry 2, which ends at 300.
    for (int behind = EntryCount(); first < behind;) {
        int between = (first + behind) / 2;
        if (StartOf(between + 1) >= place) behind = between;
        else first = between + 1;
    }
    return first;
}
