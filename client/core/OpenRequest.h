#pragma once

#include "engine/prelude.h"

class TimeLineData;

/// What an `OpenRequest` waits for.
class AwaitedAnswer : public Object {
public:
    int frame = 0;  // in which the request went out
    float until = 0;
    bool refused = false;
    Ref<TimeLineData> timer;  // for the callback
};

/// Keeps a double tap from paying twice: a button's request is open until its answer closes it, the server refuses it
/// or no answer came for some seconds. Open it in the frame that sends the request.
struct OpenRequest {
    static constexpr float Patience = 3;

    bool IsOpen() const;
    /// `freed` runs when the request ends without its answer, for those who lock buttons or draw while they wait.
    void Open(const Callback<void(Value)>& freed = nullptr, float patience = Patience);
    /// False while it is open already.
    bool TryOpen(const Callback<void(Value)>& freed = nullptr);
    /// The answer is here.
    void Close();

    /// A request with this number goes out, or is refused. `GameMain` and `DataPool` tell.
    static void OnSent(int request);
    static void OnRefused(int request);

private:
    Ref<AwaitedAnswer> awaited;
};
