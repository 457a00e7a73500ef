/*
 * Keeps suspended coroutines in two lists and resumes them from two stages of the frame. Awaiting
 * calls Wait, which stores the handle with an optional condition; Step then takes the whole list,
 * resumes what is ready and puts the rest back. Tasks that finish, fail in their condition or lose
 * their owner go to ended, and their frames are destroyed once the step's loop is over.
 */
#include "engine/scene/Task.h"

#include "engine/base/Guard.h"
#include "engine/scene/Frame.h"

namespace {
using Handle = std::coroutine_handle<Task::promise_type>;

struct Waiting {
    Handle task;
    std::function<bool()> ready;
};
std::vector<Waiting> nextFrame, endOfFrame;
/// Ended tasks are destroyed after the step, never from inside themselves.
std::vector<Handle> ended;

void DestroyEnded() {
    // Destroying a frame runs the destructors of its locals, which may end further tasks, hence
    // the loop.
    while (!ended.empty()) {
        std::vector<Handle> now;
        now.swap(ended);
        for (Handle task : now) task.destroy();
    }
}

void Step(std::vector<Waiting>& list) {
    std::vector<Waiting> now;
    // A task that waits again while it runs lands in the emptied list, so it goes on in the next
    // step and not in this one.
    now.swap(list);
    for (Waiting& waiting : now) {
        Task::promise_type& promise = waiting.task.promise();
        // A task whose first argument was no Object has owned false and goes on without an owner.
        if (promise.owned && !promise.owner) {
            ended.push_back(waiting.task);
            continue;
        }
        bool ready = !waiting.ready;
        if (!ready && !Guarded([&] { ready = waiting.ready(); }, [] { return std::string("task"); })) {
            ended.push_back(waiting.task);
            continue;
        }
        if (ready) waiting.task.resume();
        else list.push_back(std::move(waiting));
    }
    DestroyEnded();
}
}

void detail::Wait(Handle task, WaitFor what, std::function<bool()> ready) {
    (what == WaitFor::NextFrame ? nextFrame : endOfFrame).push_back({task, std::move(ready)});
}

std::suspend_always Task::promise_type::final_suspend() noexcept {
    progress->done_ = true;
    ended.push_back(Handle::from_promise(*this));
    return {};
}

void Task::promise_type::unhandled_exception() {
    Ref<Object> object = owner.Lock();
    LogFailure("task of " + (object ? std::string(object->GetType().Name()) : "nobody"));
}

void Task::Start() {
    Frame::Join(Frame::Stage::Tasks, [] { Step(nextFrame); });
    Frame::Join(Frame::Stage::EndOfFrame, [] { Step(endOfFrame); });
}

void Task::DropAll() {
    for (auto* list : {&nextFrame, &endOfFrame}) {
        std::vector<Waiting> now;
        now.swap(*list);
        for (Waiting& waiting : now) ended.push_back(waiting.task);
    }
    DestroyEnded();
}
