#pragma once

#include "engine/prelude.h"

#include <map>

class TimeLineData;

/// What an `OpenRequest` waits for.
class AwaitedAnswer : public Object {
public:
    int frame = 0;  // in which the request went out
    float until = 0;
    bool refused = false;     // or its link is gone
    Ref<TimeLineData> timer;  // for the callback
};

/// Keeps a double tap from paying twice: a button's request is open until its answer closes it, the server refuses it
/// or no answer came for some seconds. Open it in the frame that sends the request.
struct OpenRequest {
    static constexpr float Patience = 3;
    static constexpr float LongPatience = 15;  // for the last of many answers

    bool IsOpen() const;
    /// `freed` runs when the request ends without its answer, for those who lock buttons or draw while they wait.
    void Open(const Callback<void(Value)>& freed = nullptr, float patience = Patience);
    /// False while it is open already.
    bool TryOpen(const Callback<void(Value)>& freed = nullptr, float patience = Patience);
    /// The answer is here.
    void Close();

    /// A request with this number goes out, or is refused, or the link ends. `GameMain` and `DataPool` tell.
    static void OnSent(int request);
    static void OnRefused(int request);
    static void OnLinkEnd();

private:
    Ref<AwaitedAnswer> awaited;
};

/// For a button that asks for many entries at once, by their ids. Each has an answer of its own, and goes out again
/// only when that was a refusal or got lost.
struct OpenRequests {
    bool TryOpen(int entry) { return requests[entry].TryOpen(nullptr, OpenRequest::LongPatience); }
    /// After each answer: those that are not `open` any more have theirs.
    template <class Test>
    void Keep(const Test& open) {
        std::erase_if(requests, [&](const auto& asked) { return !open(asked.first); });
    }

private:
    std::map<int, OpenRequest> requests;
};
