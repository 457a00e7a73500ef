/*
 * Counts a label upwards by as many steps as the time since the last change allows. `Begin` reuses
 * the component on the label's node, so a new run replaces one that is still rolling.
 */
#include "client/legacy/TweenNumber.h"

#include <algorithm>

void TweenNumber::Begin(Ref<Label> label, int start, int end) {
    label->GetNode()->GetOrAdd<TweenNumber>()->Create(label, start, end);
}

void TweenNumber::Create(Ref<Label> label, int start, int end) {
    txtNumber = label;
    startNumber = start;
    endNumber = end;
    label->SetText(std::to_string(start));
    // From 0 to 100 this is 0.015 seconds a step. With nothing to count it is 0, and `OnFrame`
    // returns before dividing by it.
    cdTime = end > start ? 1.5f / (static_cast<float>(end) - start) : 0;
    lastTime = Clock::Time();
}

void TweenNumber::OnFrame() {
    float now = Clock::Time();
    if (startNumber >= endNumber || now < lastTime + cdTime) return;
    // One is due, even when the division comes out a hair below it.
    int64_t gained = std::max<int64_t>(1, Number::ToLong((now - lastTime) / cdTime));
    // A frame of 0.05 seconds at 0.015 a step gains 3. The sum is made in 64 bits and capped at
    // the end number before it is narrowed.
    startNumber = static_cast<int>(std::min<int64_t>(endNumber, startNumber + gained));
    // The plus comes with the first step; `Create` shows the start number without it.
    txtNumber->SetText("+" + std::to_string(startNumber));
    lastTime = now;
}
