/*
 * Turns the two frame numbers into parts of a round, then follows the figure's progress and
 * switches the trail whenever a frame's step passes one of them.
 */
#include "client/legacy/SwooshTest.h"

#include "engine/figure/Figure.h"
#include "engine/figure/ParticleEffect.h"

void SwooshTest::OnStart() {
    _animationState = GetNode()->Get<Figure>();
    float frames = FigureData::FramesPerSecond * _animationState->LengthOf(_animation);
    // In a round of 30 frames, a `_start` of 6 becomes 0.2.
    _startN = static_cast<float>(_start) / frames;
    _endN = static_cast<float>(_end) / frames;
    _trail->Stop();
}

void SwooshTest::OnFrame() {
    if (_animationState->Playing() != _animation) return;
    float rounds = _animationState->Rounds();
    _time += rounds - _prevAnimTime;
    // Brings the time back into the round, but not in the first frame counted. The exchange stands
    // first so that the flag is cleared in any case.
    if (!std::exchange(_firstFrame, false) && _time > 1) _time -= 1;

    // One side of the comparison is open, so a mark counts in a single step: from 0.18 to 0.22
    // passes 0.2, and the next step from 0.22 doesn't.
    if (_prevTime < _startN && _startN <= _time) _trail->Play();
    else if (_prevTime < _endN && _endN <= _time) _trail->Stop();
    _prevTime = _time;
    _prevAnimTime = rounds;
}
