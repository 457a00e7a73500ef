#pragma once

#include "client/core/EventCenter.h"
#include "client/core/ListeningComponent.h"

/// Keeps minors to the hours and the spending that the law allows them, by the age from the identity check.
class FangChenMiHelper : public ListeningComponent {
public:
    static Ref<FangChenMiHelper> instance;

    bool realNameEnable = true;  // the limits apply
    bool testMode = false;
    CallBackFunctionWithObject cbSuccess;
    int age = 0;                  // 1 to 17 is a minor, 0 unknown
    int64_t onlineTimeLimit = 0;  // today's, in milliseconds
    // The night in which minors may not play, in the server's time.
    int64_t tick22 = 0;
    int64_t tick8 = 0;

    void SetAge(int age);
    /// Sends a minor whose time is up back to the start.
    void KickOut();
    bool GetPayEnabe(int rmb);
    int GetMaxPayOnce(int age);
    int GetMaxPayMonth(int age);
    /// Whether today is a holiday.
    bool ifJieJiaRi();
    void CheckRealName(CallBackFunctionWithObject cbSuccess, int age);
    void OnRealNameResult(Value message);

    void OnCreate() override;
};
