#include "client/core/OpenRequest.h"

#include "client/core/TimeLine.h"

namespace {
std::vector<Weak<AwaitedAnswer>> answers;
std::map<int, int> sentIn;  // the latest frame of each request
}

/// By the frame clock: the server's may be set back, and the button would then stay blocked for as long.
bool OpenRequest::IsOpen() const { return awaited && !awaited->refused && Clock::Time() < awaited->until; }

void OpenRequest::Open(const Callback<void(Value)>& freed, float patience) {
    Close();
    awaited = New<AwaitedAnswer>();
    awaited->frame = Clock::Frames();
    awaited->until = Clock::Time() + patience;
    if (freed) {
        const Ref<TimeLine>& timers = TimeLine::GetInstance();
        timers->AddTimeEvent(freed, patience, {}, static_cast<Component*>(freed.Target())->GetNode());
        awaited->timer = timers->list->Last();
    }
    std::erase_if(answers, [](const Weak<AwaitedAnswer>& answer) { return !answer; });
    answers.push_back(awaited);
}

bool OpenRequest::TryOpen(const Callback<void(Value)>& freed, float patience) {
    if (IsOpen()) return false;
    Open(freed, patience);
    return true;
}

void OpenRequest::Close() {
    if (awaited && awaited->timer) TimeLine::GetInstance()->list->Remove(awaited->timer);
    awaited = nullptr;
}

void OpenRequest::OnSent(int request) { sentIn[request] = Clock::Frames(); }

/// The server answers in order: of several that went out together, the first that still waits was refused.
void OpenRequest::OnRefused(int request) {
    auto sent = sentIn.find(request);
    if (sent == sentIn.end()) return;
    for (const Weak<AwaitedAnswer>& answer : answers) {
        if (!answer || answer->refused || answer->frame != sent->second) continue;
        answer->refused = true;
        if (answer->timer) answer->timer->runTime = Clock::Time();
        return;
    }
}

void OpenRequest::OnLinkEnd() {
    for (const Weak<AwaitedAnswer>& answer : answers)
        if (answer) answer->refused = true;
}
