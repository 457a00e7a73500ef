#include "client/core/OpenRequest.h"

#include "client/core/TimeLine.h"

namespace {
std::vector<Weak<AwaitedAnswer>> answers;  // the oldest first
std::vector<Weak<AwaitedAnswer>> lost;     // with the link, and to be told after the next login

/// The numbers of the requests that go out in this frame.
const std::shared_ptr<std::set<int>>& SentNow() {
    static int frame = -1;
    static std::shared_ptr<std::set<int>> sent;
    if (std::exchange(frame, Clock::Frames()) != Clock::Frames()) sent = std::make_shared<std::set<int>>();
    return sent;
}

bool Waits(const Ref<AwaitedAnswer>& answer) { return answer && !answer->over && Clock::Time() < answer->until; }

void LoseAll(const std::shared_ptr<std::set<int>>& but = nullptr) {
    for (const Weak<AwaitedAnswer>& answer : answers) {
        if (!Waits(answer.Lock()) || answer->sent == but) continue;
        answer->over = true;
        if (answer->timer && TimeLine::GetInstance()->list->Remove(answer->timer)) lost.push_back(answer);
    }
}
}

/// By the frame clock: the server's may be set back, and the button would then stay blocked for as long.
bool OpenRequest::IsOpen() const { return Waits(awaited); }

void OpenRequest::Open(const Callback<void(Value)>& freed) {
    Close();
    awaited = New<AwaitedAnswer>();
    awaited->sent = SentNow();
    awaited->until = Clock::Time() + Patience;
    if (freed) Follow(freed);
    std::erase_if(answers, [](const Weak<AwaitedAnswer>& answer) { return !answer; });
    answers.push_back(awaited);
}

bool OpenRequest::TryOpen(const Callback<void(Value)>& freed) {
    if (IsOpen()) return false;
    Open(freed);
    return true;
}

void OpenRequest::Follow(const Callback<void(Value)>& freed) {
    const Ref<TimeLine>& timers = TimeLine::GetInstance();
    if (awaited->timer) timers->list->Remove(awaited->timer);
    timers->AddTimeEvent(freed, 0, {}, static_cast<Component*>(freed.Target())->GetNode());
    awaited->timer = timers->list->Last();
    awaited->timer->runTime = awaited->until;
}

/// The answer itself lives until the end of the frame, in which a refusal may follow that is for another one.
void OpenRequest::Close() {
    if (!awaited) return;
    awaited->over = true;
    if (awaited->timer) TimeLine::GetInstance()->list->Remove(awaited->timer);
    awaited->timer = nullptr;
    awaited = nullptr;
}

void OpenRequest::OnSent(int request) { SentNow()->insert(request); }

/// The server answers in order: of several with this number, the first that still waits was refused.
void OpenRequest::OnRefused(int request) {
    for (const Weak<AwaitedAnswer>& answer : answers) {
        if (!Waits(answer.Lock()) || !answer->sent->contains(request)) continue;
        answer->over = true;
        if (answer->timer) answer->timer->runTime = Clock::Time();
        return;
    }
}

/// Until the next login was told the models are empty, so nobody is called.
void OpenRequest::OnLinkEnd() { LoseAll(); }

/// What went out without a link is lost too, but not what those ask for who have just been told.
void OpenRequest::OnLoginTold() {
    LoseAll(SentNow());
    for (const Weak<AwaitedAnswer>& answer : std::exchange(lost, {})) {
        if (!answer || !answer->timer) continue;
        answer->timer->runTime = Clock::Time();
        TimeLine::GetInstance()->list->Add(answer->timer);
    }
}
