#pragma once

#include "client/ui/figures/ViewCamera.h"

/// Follows the corners of what a camera sees, a little widened.
class CameraView : public Component {
public:
    Ref<ViewCamera> theCamera;  // one that shows the screen, when nobody sets another
    float upperDistance = 180;
    Ref<List<Vector3>> corners = NewList();  // top left, top right, bottom left, bottom right

    void GetCorners(float distance);

    void OnStart() override;
    void OnFrame() override;
};
