#pragma once

#include "engine/prelude.h"

/// A point of view in the scene. A new one looks at the middle of the screen.
class ViewCamera : public Object {
public:
    Vector3 position;
    Vector3 right{1, 0, 0};
    Vector3 up{0, 1, 0};
    Vector3 forward{0, 0, 1};
    float fieldOfView = 60;  // degrees from top to bottom
    float aspect = static_cast<float>(Screen::DesignWidth) / Screen::DesignHeight;
};
