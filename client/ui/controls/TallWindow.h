#pragma once

#include "engine/prelude.h"

/// Part of every `Window`: gives a long screen's spare room to its largest list or text. The window and the grounds
/// behind grow with it, what stands above rises, what stands below sinks. With `fits`, the window of a short text or
/// list shrinks.
class TallWindow : public Component {
public:
    bool grows = true;
    bool fits = false;

    void OnCreate() override;
    void OnStart() override;
};
