#pragma once

#include "engine/prelude.h"

#include <map>
#include <memory>
#include <set>

class TimeLineData;

/// What an `OpenRequest` waits for.
class AwaitedAnswer : public Object {
public:
    std::shared_ptr<const std::set<int>> sent;  // the numbers of the requests that went out in its frame
    float until = 0;
    bool over = false;        // answered, refused, or its link is gone
    Ref<TimeLineData> timer;  // for the callback
};

/// Keeps a second tap from paying twice, also while the answer is late: a button's request is open until its answer
/// closes it, the server refuses it or the link ends. So whatever answers a request has to close it: `Patience` is for
/// answers that never come. Open it in the frame that sends the request.
struct OpenRequest {
    static constexpr float Patience = 15;

    bool IsOpen() const;
    /// `freed` runs when the request ends without its answer, for those who lock buttons or draw while they wait. After
    /// a lost link that is once the new login was told.
    void Open(const Callback<void(Value)>& freed = nullptr);
    /// False while it is open already.
    bool TryOpen(const Callback<void(Value)>& freed = nullptr);
    /// For a panel that opens while its request is on its way: this runs in the place of the callback so far.
    void Follow(const Callback<void(Value)>& freed);
    /// The answer is here.
    void Close();

    /// A request with this number goes out, or one is refused; the link ends, or the next one has told its login.
    /// `GameMain` and `DataPool` tell.
    static void OnSent(int request);
    static void OnRefused(int request);
    static void OnLinkEnd();
    static void OnLoginTold();

private:
    Ref<AwaitedAnswer> awaited;
};

/// For a button that asks for many entries at once, by their ids. Each has an answer of its own, and goes out again
/// only when that was a refusal or got lost.
struct OpenRequests {
    bool TryOpen(int entry) { return requests[entry].TryOpen(); }
    /// After each answer: those that are not `open` any more have theirs.
    template <class Test>
    void Keep(const Test& open) {
        std::erase_if(requests, [&](const auto& asked) { return !open(asked.first); });
    }

private:
    std::map<int, OpenRequest> requests;
};
