#pragma once

#include "engine/scene/Component.h"

#include <coroutine>
#include <functional>
#include <string_view>

/// The state of a task, for `co_await`. A task is done when it returned, threw, or was cancelled with its owner.
class TaskProgress : public Object {
public:
    bool Done() const { return done_; }

private:
    friend class Task;
    bool done_ = false;
};

/// A coroutine: a method that returns `Task` runs at once to its first wait and goes on in later
/// frames. It belongs to the object whose method it is and ends with it, and also when a component's
/// node is destroyed. Its parameters are values: a reference or a view would dangle after the first wait, and does
/// not compile. Name the arguments of an awaited call in variables first; braces and lambdas
/// with captured objects inside a `co_await` expression are miscompiled by some compilers.
class Task {
public:
    struct promise_type {
        promise_type() = default;
        /// The compiler hands the method's object over as first argument. g++ 12 makes `T` a reference then, and
        /// takes the empty constructor without a word when a constraint forbids that.
        template <class T, class... A>
        explicit promise_type(T& first, A&...) {
            if constexpr (std::is_base_of_v<Object, std::remove_reference_t<T>>) {
                owner = Ref<Object>(&first);
                owned = true;
            }
        }

        ~promise_type() { progress->done_ = true; }

        Task get_return_object() { return Task(progress); }
        std::suspend_never initial_suspend() noexcept { return {}; }
        std::suspend_always final_suspend() noexcept;
        void return_void() {}
        void unhandled_exception();

        Weak<Object> owner;
        bool owned = false;
        Ref<TaskProgress> progress = New<TaskProgress>();
    };

    const Ref<TaskProgress>& Progress() const { return progress_; }
    bool Done() const { return progress_->Done(); }

    /// Joins the frame loop; called once at the start of the program.
    static void Start();
    /// Drops everything that waits.
    static void DropAll();

private:
    explicit Task(Ref<TaskProgress> progress) : progress_(std::move(progress)) {}
    Ref<TaskProgress> progress_;
};

namespace detail {
template <class T>
constexpr bool survivesWait = !std::is_reference_v<T> && !std::is_pointer_v<T> && !std::is_same_v<T, std::string_view>;
}

/// For a method, `First` is a reference to its object, which owns the task.
template <class First, class... A>
struct std::coroutine_traits<Task, First, A...> {
    static_assert((::detail::survivesWait<First> ||
                   std::is_base_of_v<Object, std::remove_cvref_t<First>>)&&(::detail::survivesWait<A> && ...),
                  "a task takes its parameters by value: references and views dangle after the first wait");
    using promise_type = Task::promise_type;
};

namespace detail {
enum class WaitFor { NextFrame, EndOfFrame };
void Wait(std::coroutine_handle<Task::promise_type> task, WaitFor what, std::function<bool()> ready = nullptr);

struct FrameWait {
    WaitFor what;
    explicit FrameWait(WaitFor what) : what(what) {}
    bool await_ready() const { return false; }
    void await_suspend(std::coroutine_handle<Task::promise_type> task) const { Wait(task, what); }
    void await_resume() const {}
};

/// Waits for anything that can say `Done()`: a request, a scene, another task.
template <class T>
struct DoneWait {
    Ref<T> awaited;
    explicit DoneWait(Ref<T> awaited) : awaited(std::move(awaited)) {}
    bool await_ready() const { return awaited->Done(); }
    void await_suspend(std::coroutine_handle<Task::promise_type> task) const {
        Wait(task, WaitFor::NextFrame, [held = awaited] { return held->Done(); });
    }
    void await_resume() const {}
};
template <class T>
concept Awaited = std::convertible_to<decltype(std::declval<const T&>().Done()), bool>;
}

/// `co_await NextFrame()` goes on in the next frame's task step.
inline detail::FrameWait NextFrame() { return detail::FrameWait(detail::WaitFor::NextFrame); }
/// `co_await EndOfFrame()` goes on after this frame was drawn.
inline detail::FrameWait EndOfFrame() { return detail::FrameWait(detail::WaitFor::EndOfFrame); }
/// `co_await request` asks once a frame whether it is done.
template <detail::Awaited T>
detail::DoneWait<T> operator co_await(const Ref<T>& awaited) {
    return detail::DoneWait<T>(awaited);
}
inline detail::DoneWait<TaskProgress> operator co_await(const Task& task) {
    return detail::DoneWait<TaskProgress>(task.Progress());
}
