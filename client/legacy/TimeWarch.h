#pragma once

#include "engine/prelude.h"

using EndTimeCallBack = Callback<void()>;

/// A label that counts down to a time of the server.
class TimeWarch : public Component {
public:
    CHILD_OR_NONE Ref<Label> txt_time;  // its own node's, when there is no such child
    int64_t endTime = 0;                // in milliseconds
    int second = 0;
    int minute = 0;
    int hour = 0;
    std::string printTime;   // before the seconds
    std::string printTime2;  // before the minutes
    std::string stringEndTime;
    std::string leftAddString;
    std::string rightAddString;
    EndTimeCallBack callBack;

    /// The callback comes once, at the end.
    void SetStartTime(int64_t endTime, EndTimeCallBack callBack = nullptr, std::string left = "",
                      std::string right = "");

    void OnCreate() override;
    void OnFrame() override;
};
