/*
 * Drives a figure through a table of turns. `nowType` is what runs and `needType` what is wanted;
 * when they differ, a frame starts the new animation and restarts the clock. After `waitTime` the
 * table names the next one, so it goes from run to walk to grapple and back to run.
 */
#include "client/legacy/TestChangeAnimation.h"

#include "engine/figure/Figure.h"
#include "engine/scene/Input.h"

namespace {
struct Turn {
    AnimationType type;
    const char* animation;
    Input::Key key;
    AnimationType next;
};
constexpr Turn turns[] = {{AnimationType::WALK, "walk", Input::Key::S, AnimationType::QINA},
                          {AnimationType::QINA, "qinna_a", Input::Key::W, AnimationType::RUN},
                          {AnimationType::RUN, "run", Input::Key::A, AnimationType::WALK}};
}

void TestChangeAnimation::OnStart() {
    for (const FigureData::Animation& animation : GetNode()->Get<Figure>()->Data()->animations)
        Log::Info(animation.name + ":" + Number::ToText(animation.length));
    Play("walk");
    // As `needType` begins as `RUN`, the first frame already changes from walking to running.
    nowType = AnimationType::WALK;
}

void TestChangeAnimation::OnFrame() {
    // A key plays its animation without touching the types, so the cycle goes on underneath and
    // replaces it at the next change.
    for (const Turn& turn : turns)
        if (Input::KeyPressed(turn.key)) Play(turn.animation);
    bool changes = nowType != needType;
    if (changes) lastTime = Clock::Time();
    nowType = needType;
    for (const Turn& turn : turns) {
        // A type that the table lacks, such as `IDLE`, matches nothing: no animation starts and
        // the cycle stands still.
        if (turn.type != nowType) continue;
        if (changes) Play(turn.animation);
        // Only states the wish; the change itself happens in the next frame.
        if (Clock::Time() - lastTime > waitTime) needType = turn.next;
    }
}

void TestChangeAnimation::Play(std::string animation) { GetNode()->Get<Figure>()->Play(animation, true); }
