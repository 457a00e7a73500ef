/*
 * Works the remaining time out anew in every frame from the server's time, so missed frames don't
 * make the countdown drift. `SetStartTime` only stores the goal and texts and switches the
 * component on; `OnFrame` does the rest.
 */
#include "client/legacy/TimeWarch.h"

#include "client/model/DataPool.h"
#include "client/prelude.h"

void TimeWarch::OnCreate() {
    if (!txt_time) txt_time = GetNode()->Get<Label>();
}

void TimeWarch::SetStartTime(int64_t endTime, EndTimeCallBack callBack, std::string left, std::string right) {
    this->endTime = endTime;
    this->callBack = callBack;
    leftAddString = left;
    rightAddString = right;
    Enabled(true);
}

void TimeWarch::OnFrame() {
    // Drops the part of a second, so the end is reached when less than one full second is left.
    int64_t left = (endTime - Data().GetServerTime()) / 1000;
    if (left < 1) {
        txt_time->SetText("00:00");
        // Taken out before it is called: later frames find nothing to call, and a callback that
        // starts a new countdown keeps the one it sets.
        if (EndTimeCallBack ended = std::exchange(callBack, nullptr)) ended();
        return;
    }
    int inHour = static_cast<int>(left % 3600);
    second = inHour % 60;
    minute = inHour / 60;
    hour = static_cast<int>(left / 3600);
    printTime = second > 9 ? ":" : ":0";
    printTime2 = minute > 9 ? ":" : ":0";
    // 36000 seconds are ten hours; below that a zero goes in front.
    std::string hours = left < 36000 ? "0" + std::to_string(hour) : std::to_string(hour);
    // From one day on, days are split off and the hours lose their zero: 90061 seconds give
    // "1天1:01:01".
    if (left >= 86400) {
        hour %= 24;
        hours = std::to_string(left / 86400) + "天" + std::to_string(hour);
    }
    stringEndTime = hours + printTime2 + std::to_string(minute) + printTime + std::to_string(second);
    txt_time->SetText(leftAddString + stringEndTime + rightAddString);
}
